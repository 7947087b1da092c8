/*
 * Decodes fish settings from JSON and indexes them by ID, where the first entry with an ID stays
 * and a later one is logged.
 */
#include "data/config/FishConfigs.h"

#include "engine/core/Log.h"
#include "engine/reflect/Json.h"

std::shared_ptr<FishConfigs> FishConfigs::Decode(std::string_view bytes) {
  return std::make_shared<FishConfigs>(ParseJson<FishConfigs>(bytes));
}

OrderedMap<int, FishConfig> FishConfigs::GetFishDic() const {
  OrderedMap<int, FishConfig> fishById;
  for (const FishConfig& fish : fishConfigList) {
    if (!fishById.Add(fish.ID, fish)) Log::Error("有重复ID的鱼，ID为{}", fish.ID);
  }
  return fishById;
}
