#pragma once

#include "net/Wire.h"

// What the anti-addiction system has counted.
struct AddictionInfoDef {
  int32_t m_iOnlineTime = 0;
  int32_t m_iWinMoneyXinShou = 0;
  int32_t m_iWinMoneyChuJi = 0;
  int32_t m_iWinMoneyZhongJi = 0;
};
WIRE_SIZE(AddictionInfoDef, 16);

// One of the three friends of the highest level; `icons` is the address of the portrait.
struct TopFriendInfoDef {
  int32_t userId = 0;
  Text<60> nickName;
  Text<200> icons;
};
WIRE_SIZE(TopFriendInfoDef, 264);
