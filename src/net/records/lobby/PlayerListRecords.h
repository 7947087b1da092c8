#pragma once

#include "net/Wire.h"

// The entries of the lists that `ZQ_LbPlayerNode` holds. They stand apart from their replies, because most of the lobby
// includes that class.

// In reply 99.
struct DailyTaskInfoDef {
  int32_t iTaskId = 0;
  int32_t iTaskType = 0;
  int32_t iTaskStep = 0;
  int32_t iSubtaskType = 0;
  int32_t iNeedNum = 0;
  int32_t iTaskProgress = 0;
  int32_t iAwardId = 0;
  int32_t iAwardNum = 0;
  int32_t iFinish = 0;
};
WIRE_SIZE(DailyTaskInfoDef, 36);

// In reply 97.
struct NewerTaskInfoDef {
  int32_t iTaskType = 0;
  int32_t iTaskStep = 0;
  int32_t iNeedNum = 0;
  int32_t iTaskProgress = 0;
  int32_t iAwardId = 0;
  int32_t iAwardNum = 0;
  int32_t iFinish = 0;
};
WIRE_SIZE(NewerTaskInfoDef, 28);

// In reply 109, in reply 27.
struct MailInfo {
  int32_t iRecordID = 0;
  Text<20> szNickName;
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(MailInfo, 32);

// In reply 33, in reply 27.
struct PresentInfo {
  int32_t iRecordID = 0;
  Text<20> szNickName;
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(PresentInfo, 32);

// In reply 11.
struct GoodsInfoDef {
  int32_t iShopType = 0;
  int32_t iGoodsID = 0;
  int32_t iPriceType = 0;
  int32_t iMoneyID = 0;
  int32_t iSellPrice = 0;
  int32_t iState = 0;
  int32_t iSellNum = 0;
};
WIRE_SIZE(GoodsInfoDef, 28);

// In reply 116.
struct LottAwardInfo {
  int32_t iAwardID = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(LottAwardInfo, 8);
