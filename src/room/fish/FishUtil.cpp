/*
 * Ranks fish by gold and lays them out for a serial explosion; the caller's list ends up sorted,
 * and the returned order is a copy.
 */
#include "room/fish/FishUtil.h"

#include <algorithm>

#include "engine/core/MergeSort.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"

int FishUtil::Compare(const IFishEntity& fish1, const IFishEntity& fish2) {
  REPLACEABLE(fish1, fish2);
  const int gold1 = fish1.GetFishEntityData().Gold;
  const int gold2 = fish2.GetFishEntityData().Gold;
  return (gold1 > gold2) - (gold1 < gold2);
}

std::vector<Ref<IFishEntity>> FishUtil::GetFishListByGoldValue(std::vector<Ref<IFishEntity>>& fishList) {
  REPLACEABLE(fishList);
  MergeSort(fishList, [](const auto& a, const auto& b) { return Compare(*a, *b); });
  std::vector<Ref<IFishEntity>> order = fishList;
  const auto middle = order.begin() + order.size() / 2;
  // For gold 1 2 3 4 5 this gives 2 1 3 4 5, and the rotation, if drawn, 3 4 5 2 1.
  std::reverse(order.begin(), middle);
  const bool dearFirst = Random::Range(0, 2) == 0;
  if (dearFirst) std::rotate(order.begin(), middle, order.end());
  return order;
}
