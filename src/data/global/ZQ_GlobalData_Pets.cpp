/*
 * Keeps a harvest reminder and a hungry flag for each user in the preferences. The setters write
 * there and the getters read back from there, so the remaining harvest time is worked out from
 * server time on each call.
 */
#include "data/global/GlobalHelpers.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"

using global_data::ServerTimeMs;
using global_data::StoreForUser;
using global_data::UserKey;

void ZQ_GlobalData::SetPetHarvestTips(int secondsLeft) {
  REPLACEABLE(secondsLeft);
  // A negative count switches the reminder off and leaves the stored harvest time as it was.
  g_bPetHarvestTips = secondsLeft >= 0;
  if (g_bPetHarvestTips) {
    g_dtPetHarvest = DateTime::Local((ServerTimeMs() / 1000 + secondsLeft) * 1000);
    Preferences::SetString(UserKey(KEY_PET_HARVEST_TIME), std::to_string(ticks::Of(g_dtPetHarvest)));
  }
  StoreForUser(KEY_PET_HARVEST_TIPS, g_bPetHarvestTips);
}

bool ZQ_GlobalData::GetPetHarvestTips() {
  REPLACEABLE();
  return Preferences::HasKey(UserKey(KEY_PET_HARVEST_TIME)) && Preferences::GetInt(UserKey(KEY_PET_HARVEST_TIPS)) == 1;
}

int ZQ_GlobalData::GetPetHarvestLeftTime() {
  REPLACEABLE();
  const auto harvest = str::TryParse<int64_t>(Preferences::GetString(UserKey(KEY_PET_HARVEST_TIME)));
  if (!harvest) return 0;
  // Whole seconds only: 1.5 seconds left gives 1. The clamp turns a past harvest into 0 and makes
  // the narrowing to int fit.
  const int64_t seconds = (*harvest - ticks::Of(DateTime::Local(ServerTimeMs()))) / ticks::kPerSecond;
  return std::clamp<int64_t>(seconds, 0, INT32_MAX);
}

void ZQ_GlobalData::SetPetHungryTips(bool hungry) {
  REPLACEABLE(hungry);
  StoreForUser(KEY_PET_HUNGRY_TIPS, hungry);
}

bool ZQ_GlobalData::GetPetHungryTips() {
  REPLACEABLE();
  return Preferences::GetInt(UserKey(KEY_PET_HUNGRY_TIPS)) == 1;
}
