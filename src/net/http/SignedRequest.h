#pragma once

#include <optional>

#include "net/Wire.h"

// The client that sends a request.
struct TempArray {
  int32_t msgType = 0;
  int32_t timestamp = 0;  // seconds on the device's local clock since 1970-01-01 08:00
  Text<40> szMac;
  int32_t iPlatform = 0;
  int32_t iAgentID = 0;
  Text<16> szVersion;
};
WIRE_SIZE(TempArray, 72);

struct NewLBMsgHeadDef {
  int32_t iUserID = 0;
  Text<32> szUserToken;
};
WIRE_SIZE(NewLBMsgHeadDef, 36);

// A request to the web server as it travels, behind its signature. Client and server may use it on any thread.
struct SignedRequest {
  static constexpr int SIGN_LEN = 32;

  TempArray client;
  NewLBMsgHeadDef session;
  Bytes body;  // the request record without its head

  Bytes Sign() const;
  // Nothing when the bytes are too few or the signature is wrong.
  static std::optional<SignedRequest> Open(ByteView bytes);
  // The request record's bytes again, with an `LBMsgHeadDef` that holds type, user and token.
  Bytes Record() const;

  // `content` behind the hexadecimal MD5 of itself and the salt.
  static Bytes WithSignature(ByteView content);
  static std::string Salt();
};
