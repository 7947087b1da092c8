#pragma once

#include <cstdint>
#include <vector>

// The JSON of reply 820, about guns and wings and their fragments.
struct UpgradeData {
  enum Kind { kStars = 0, kEffectSwitch = 100, kDecomposed = 200, kChecked = 300, kSold = 400 };

  int resType = kStars;  // as in the request's `tempA`
  int num = 0;           // what is left of the fragments that paid for a star
  int curLevel = 0;
  int curState = 0;  // whether the effect is on
  int propId = 0;    // these two of what decomposing has given
  int incrReforgeBadgeNum = 0;
  std::vector<int> propIds;  // side by side
  std::vector<int> propNums;
  int64_t addGold = 0;
};
