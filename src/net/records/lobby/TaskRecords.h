#pragma once

#include "net/Wire.h"

// The tasks follow it, and then their definitions.
struct GetNewDailyTaskInfoResDef {
  int32_t iResult = 0;
  int32_t iActivityPoint = 0;
  int32_t iBoxIndex = 0;
  int32_t iConfigSize = 0;
  int32_t iTaskSize = 0;
};
WIRE_SIZE(GetNewDailyTaskInfoResDef, 20);

struct GetNewWeekTaskInfoResDef {
  int32_t iResult = 0;
  int32_t iActivityPoint = 0;
  int32_t iBoxIndex = 0;
  int32_t iConfigSize = 0;
  int32_t iTaskSize = 0;
};
WIRE_SIZE(GetNewWeekTaskInfoResDef, 20);

struct NewDailyTaskMsgRender {
  int32_t iTaskId = 0;
  int32_t iTaskState = 0;
  int32_t iTaskProgress = 0;
};
WIRE_SIZE(NewDailyTaskMsgRender, 12);

struct NewWeekTaskMsgRender {
  int32_t iTaskId = 0;
  int32_t iTaskState = 0;
  int32_t iTaskProgress = 0;
};
WIRE_SIZE(NewWeekTaskMsgRender, 12);

// `iConfigLength` definitions follow it.
struct NewPlayerActivityInfoResDef {
  int32_t iResult = 0;
  int32_t iLoginState = 0;
  int32_t iKillFishState = 0;
  int32_t iBetState = 0;
  int32_t iFreeMatchState = 0;
  int32_t iQuickMatchState = 0;
  int32_t iChampionMatchState = 0;
  int32_t iLoginStep = 0;
  int32_t iKillFishStep = 0;
  int32_t iBetStep = 0;
  int32_t iMatchStep = 0;
  int32_t iConfigLength = 0;
};
WIRE_SIZE(NewPlayerActivityInfoResDef, 48);

struct ThreeDayCeremonyRewardDef {
  int32_t iBetToday = 0;
  int32_t iTotalBet = 0;
};
WIRE_SIZE(ThreeDayCeremonyRewardDef, 8);

struct ThreeDayCeremonyRewardOneDayDef {
  int32_t iNum = 0;
};
WIRE_SIZE(ThreeDayCeremonyRewardOneDayDef, 4);

struct ThreeDayCeremonyRewardPropDef {
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(ThreeDayCeremonyRewardPropDef, 8);

struct WeekRewardDef {
  int32_t iProp1ID = 0;
  int32_t iProp2ID = 0;
  int32_t iProp3ID = 0;
  int32_t iProp4ID = 0;
  int32_t iProp5ID = 0;
  int32_t iProp1Num = 0;
  int32_t iProp2Num = 0;
  int32_t iProp3Num = 0;
  int32_t iProp4Num = 0;
  int32_t iProp5Num = 0;
};
WIRE_SIZE(WeekRewardDef, 40);
