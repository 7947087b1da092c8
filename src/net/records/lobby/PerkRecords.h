#pragma once

#include "net/MsgHeads.h"

// The perks of the publisher's platforms, which only scripts ask for.

struct ClickBlueDiamondReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(ClickBlueDiamondReqDef, 40);

struct ClickBlueDiamondResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(ClickBlueDiamondResDef, 4);

struct ClickInviteFriendReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(ClickInviteFriendReqDef, 40);

struct ClickInviteFriendResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(ClickInviteFriendResDef, 4);

struct LoginVvpcmgrInfoResDef {
  int32_t iVvpcmgrNovicePack = 0;
  int32_t iVvpcmgrDailyPack = 0;
  int32_t iShowWord = 0;
  Text<200> szWord;
  Text<200> szLink;
  Text<200> szBottomStr;
};
WIRE_SIZE(LoginVvpcmgrInfoResDef, 612);

struct ReceiveBlueDiamondReqDef {
  LBMsgHeadDef msgHead;
  Text<52> szVVOpenId;
  Text<256> szVVOpenKey;
  int32_t iCarvelAwardType = 0;
  int32_t iLevelOrReceiveTimes = 0;
};
WIRE_SIZE(ReceiveBlueDiamondReqDef, 356);

struct ReceiveBlueDiamondResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(ReceiveBlueDiamondResDef, 4);

struct ReceiveKRMGiftReqDef {
  LBMsgHeadDef msgHead;
  int32_t iKRMGiftType = 0;
};
WIRE_SIZE(ReceiveKRMGiftReqDef, 44);

struct ReceiveKRMGiftResDef {
  int32_t iResult = 0;
  int32_t iGiftType = 0;
};
WIRE_SIZE(ReceiveKRMGiftResDef, 8);

struct ReceiveVvpcmgrGiftReqDef {
  LBMsgHeadDef msgHead;
  Text<52> szVVOpenId;
  Text<256> szVVOpenKey;
  int32_t iVvpcmgrGiftType = 0;
};
WIRE_SIZE(ReceiveVvpcmgrGiftReqDef, 352);

struct ReceiveVvpcmgrGiftResDef {
  int32_t iResult = 0;
  int32_t iGiftType = 0;
};
WIRE_SIZE(ReceiveVvpcmgrGiftResDef, 8);

struct ReceiveYellowDiamondReqDef {
  LBMsgHeadDef msgHead;
  int32_t iYellowDiamondAwardType = 0;
  int32_t iLevelOrReceiveTimes = 0;
};
WIRE_SIZE(ReceiveYellowDiamondReqDef, 48);

struct ReceiveYellowDiamondResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(ReceiveYellowDiamondResDef, 4);

struct VvpcmgrInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(VvpcmgrInfoReqDef, 40);

struct VvpcmgrInfoResDef {
  int32_t iResult = 0;
  int32_t iVvpcmgrNovicePack = 0;
  int32_t iVvpcmgrDailyPack = 0;
  int32_t iShowWord = 0;
  Text<200> szWord;
  Text<200> szLink;
  Text<200> szBottomStr;
};
WIRE_SIZE(VvpcmgrInfoResDef, 616);
