#pragma once

#include <vector>

#include "room/fish/IFishEntity.h"

class FishUtil {
 public:
  // By their gold: -1, 0 or 1.
  static int Compare(const IFishEntity& fish1, const IFishEntity& fish2);
  // Sorts the list by gold, and gives the order of a serial explosion: from the middle to one end, drawn by chance,
  // and then from the middle to the other.
  static std::vector<Ref<IFishEntity>> GetFishListByGoldValue(std::vector<Ref<IFishEntity>>& fishList);
};
