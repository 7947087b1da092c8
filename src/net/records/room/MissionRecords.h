#pragma once

#include "net/Wire.h"

struct GameDailyTaskInfo {
  int32_t iTaskID = 0;
  int32_t iTaskType = 0;
  int32_t iFishIDORPropID = 0;
  int32_t iNeedNum = 0;
  int32_t iProgressNum = 0;
};
WIRE_SIZE(GameDailyTaskInfo, 20);
