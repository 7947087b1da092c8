#pragma once

#include "net/Wire.h"

struct LottAwardInfo {
  int32_t iAwardID = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(LottAwardInfo, 8);

struct OnSaleItem {
  int32_t itemId = 0;
  int32_t keepTime = 0;
  int32_t onSale = 0;
};
WIRE_SIZE(OnSaleItem, 12);

// What the gift of one VIP level holds.
struct PrivilegeGiftDef {
  int32_t awardMoney = 0;
  int32_t awardGem = 0;
  int32_t awardLock = 0;
  int32_t awardFreeze = 0;
  int32_t awardCrazy = 0;
  int32_t awardDouble = 0;
};
WIRE_SIZE(PrivilegeGiftDef, 24);
