#pragma once

#include "net/MsgHeads.h"
#include "net/Wire.h"

// The cargo ship's orders. Each reply ends in three lists of `FishPetPropInfoDef`: the goods that are wanted (props or
// kinds of pet), the rewards to choose from, and the extra rewards.

struct AquariumShipTaskReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(AquariumShipTaskReqDef, 40);

struct AquariumShipTaskInfoResDef {
  int32_t iResult = 0;
  int32_t iTaskID = 0;         // below 0 for none
  int32_t iBeginLeftTime = 0;  // seconds until the ship arrives
  int32_t iEndLeftTime = 0;    // and from then until it leaves
  int32_t iLeftRefreshTimes = 0;
  int32_t iRefreshCostCoin = 0;
  int32_t iCostFishTypeNum = 0;
  int32_t iGainPropTypeNum = 0;
  int32_t iExtraGainPropTypeNum = 0;
};
WIRE_SIZE(AquariumShipTaskInfoResDef, 36);

struct AquariumShipTaskFinishReqDef {
  LBMsgHeadDef msgHead;
  int32_t iTaskID = 0;
  int32_t iChosenPropID = 0;
};
WIRE_SIZE(AquariumShipTaskFinishReqDef, 48);

// The pets that were delivered come before the lists of the next order.
struct AquariumShipTaskFinishResDef {
  int32_t iResult = 0;
  int32_t iCostFishNum = 0;
  int32_t iNewTaskId = 0;
  int32_t iBeginLeftTime = 0;
  int32_t iEndLeftTime = 0;
  int32_t iLeftRefreshTimes = 0;
  int32_t iRefreshCostCoin = 0;
  int32_t iCostFishTypeNum = 0;
  int32_t iGainPropTypeNum = 0;
  int32_t iExtraGainPropTypeNum = 0;
};
WIRE_SIZE(AquariumShipTaskFinishResDef, 40);

struct AquariumShipTaskCostFish {
  int32_t iCostFishSeqId = 0;
};
WIRE_SIZE(AquariumShipTaskCostFish, 4);

struct AquariumShipTaskRefreshReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(AquariumShipTaskRefreshReqDef, 40);

struct AquariumShipTaskRefreshResDef {
  int32_t iResult = 0;
  int32_t iLeftRefreshTimes = 0;
  int32_t iRefreshCostCoin = 0;
  int32_t iCostFishTypeNum = 0;
  int32_t iGainPropTypeNum = 0;
  int32_t iExtraGainPropTypeNum = 0;
};
WIRE_SIZE(AquariumShipTaskRefreshResDef, 24);
