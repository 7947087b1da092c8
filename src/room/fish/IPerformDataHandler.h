#pragma once

#include <vector>

struct KillSpecialFishDetailhNoticeDef;

// A fish whose kill is paid in bursts.
class IPerformDataHandler {
 public:
  virtual ~IPerformDataHandler() = default;
  virtual void InitPerformData(const KillSpecialFishDetailhNoticeDef& msg) = 0;
};

// The multiple of each burst that the notice counts, of which it can hold sixteen.
std::vector<int> BurstValuesOf(const KillSpecialFishDetailhNoticeDef& notice);
