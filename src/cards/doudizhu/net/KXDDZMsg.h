#pragma once

#include <cstdint>

#include "cards/doudizhu/rules/KXDDZ_CardManage.h"

// The requests of the table. Without a network each shows a tip and sends nothing. Those that are answered put up the
// wait panel, which the answer's handler takes down.
class KXDDZMsg {
 public:
  static void SendGameStartReq(int iBet);
  // There is no message for it.
  static void SendReadyReq();
  static void SendForcePVEReq();

  // These three end the own turn. Without cards, nothing happens.
  static void SendPointMsg(int8_t point);
  static void SendSendCardMsg(KXDDZ::Cards selectCards);
  static void SendPassMsg();

  static void SendUsePropReq(int iPropId);
  static void SendUpBasepointReq();
  static void SendLottAllInfoReq();
  static void SendAwardReq(int lv);
  static void SendInfullReq(int type);
};
