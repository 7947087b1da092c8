#pragma once

#include "net/Wire.h"

struct LuckyStarItem {
  int32_t itemId = 0;
  int32_t hasBuy = 0;
  int32_t onSale = 0;
  int32_t propId = 0;
  int32_t propNum = 0;
  int32_t oldPrice = 0;
  int32_t nowPrice = 0;
};
WIRE_SIZE(LuckyStarItem, 28);

struct MonsterGameAwardInfo {
  int32_t iAwardID = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(MonsterGameAwardInfo, 8);
