#pragma once

#include <vector>

// Awards on their way from a reply to the panel that presents them.
struct GetAwardStruct {
  enum Type { kOther = 0, kGift = 1, kNothingFlies = 3, kWelfare = 1024 };

  int type = kOther;
  int addPercentSkillType = -1;
  int addPercent = 0;
  int showTipType = 0;
  std::vector<int> awardId;
  std::vector<int> awardNum;
};
