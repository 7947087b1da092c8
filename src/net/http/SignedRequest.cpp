/*
 * Packs a request as signature, client, session and body, and unpacks it only if the signature
 * matches the bytes behind it.
 */
#include "net/http/SignedRequest.h"

#include <openssl/crypto.h>

#include "engine/core/Hashes.h"
#include "engine/host/Settings.h"
#include "net/MsgHeads.h"
#include "net/XConvert.h"

namespace {

std::string SignatureOf(ByteView content) {
  return hex::Encode(digest::Md5(std::string(AsText(content)) + SignedRequest::Salt()));
}

}  // namespace

Bytes SignedRequest::Sign() const { return WithSignature(XConvert::ToByte(client, session, body)); }

std::optional<SignedRequest> SignedRequest::Open(ByteView bytes) {
  // The least size is 32 + 72 + 36 = 140 bytes, so an empty body is accepted.
  if (bytes.size() < SIGN_LEN + sizeof client + sizeof session) return std::nullopt;
  const ByteView content = bytes.subspan(SIGN_LEN);
  // The comparison takes the same time wherever the first difference lies.
  if (CRYPTO_memcmp(SignatureOf(content).data(), bytes.data(), SIGN_LEN) != 0) return std::nullopt;
  RecordReader reader(content);
  // Braces evaluate their items from left to right, which keeps the reads in wire order.
  return SignedRequest{reader.Read<TempArray>(), reader.Read<NewLBMsgHeadDef>(), CopyOf(reader.Rest())};
}

Bytes SignedRequest::Record() const {
  return XConvert::ToByte(LBMsgHeadDef{client.msgType, session.iUserID, session.szUserToken}, body);
}

Bytes SignedRequest::WithSignature(ByteView content) {
  return XConvert::ToByte(AsBytes(SignatureOf(content)), content);
}

std::string SignedRequest::Salt() { return Settings::Get("signing_salt"); }
