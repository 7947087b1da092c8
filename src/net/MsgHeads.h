#pragma once

#include "net/Wire.h"

// The first field of every message record. The head stage of the channel fills in version, type and session.

inline constexpr uint8_t MESSAGE_VER = 3;

// Room sockets.
struct MsgHeadDef {
  uint8_t cVersion = 0;
  uint8_t cTemp = 0;
  uint16_t cMsgType = 0;
  int32_t iMsgBodyLen = 0;  // nobody sets or reads it
};
WIRE_SIZE(MsgHeadDef, 8);

// Card-game sockets.
struct KXMsgHeadDef {
  uint8_t cVersion = 0;
  uint8_t cMsgFromType = 0;
  uint8_t cFlag = 0;
  uint8_t cFlag2 = 0;
  uint16_t iMsgType = 0;
  int16_t iSocketIndex = 0;
  int32_t iUserID = 0;
};
WIRE_SIZE(KXMsgHeadDef, 12);

// Requests to the web server; its replies have no head.
struct LBMsgHeadDef {
  int32_t iMsgType = 0;
  int32_t iUserID = 0;
  Text<32> szUserToken;
};
WIRE_SIZE(LBMsgHeadDef, 40);
using RPGMsgHeadDef = LBMsgHeadDef;
