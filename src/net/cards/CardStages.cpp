/*
 * Puts the message type into a payload's head and reads it back, and wraps `AesCrypt` as a socket
 * stage that throws where the cipher gives an empty result.
 */
#include "net/cards/CardStages.h"

#include "engine/host/Settings.h"
#include "net/HeadOf.h"
#include "net/cards/AesCrypt.h"

namespace {

Bytes Required(std::optional<Bytes> result) {
  if (!result) throw std::runtime_error("the cipher failed on a message");
  return std::move(*result);
}

}  // namespace

void KXLogicDataPack::Pack(Bytes& pData, int iMsgType) {
  // The head is read first so that its other fields survive the write below.
  auto head = HeadOf<KXMsgHeadDef>(pData);
  head.cVersion = MESSAGE_VER;
  head.iMsgType = iMsgType;
  XConvert::Write(head, pData.data());
}

int KXLogicDataPack::UnPack(const Bytes& pData) { return HeadOf<KXMsgHeadDef>(pData).iMsgType; }

AesDecDefault::AesDecDefault() : key_(Settings::Get("card_cipher_key")) {}

Bytes AesDecDefault::Encrypt(Bytes data) { return Required(AesCrypt::Encrypt(data, key_)); }

Bytes AesDecDefault::Decrypt(Bytes data) { return Required(AesCrypt::Decrypt(data, key_)); }
