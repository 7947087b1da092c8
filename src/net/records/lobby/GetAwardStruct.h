#pragma once

#include <vector>

// Awards on their way from a reply to the panel that presents them.
struct GetAwardStruct {
  int type = 0;
  int addPercentSkillType = -1;
  int addPercent = 0;
  int showTipType = 0;
  std::vector<int> awardId;
  std::vector<int> awardNum;
};
