/*
 * Holds the two closing stages of ConfigManager::LoadConfig as fixed lists of steps. LoadTabTables
 * builds a list object for each tab table and has it load by name. FillProfiles then hands the
 * container, which the parsed texts have filled by now, to one static parse function after
 * another. Each step runs under a guard of its own, so a new table or profile needs its own line
 * here.
 */
#include "data/config/ConfigManager.h"
#include "data/profiles/ZQ_AbDependencesProfiles.h"
#include "data/profiles/ZQ_CustomServiceProfiles.h"
#include "data/profiles/ZQ_GameLevelProfiles.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_LoadTipsProfiles.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/ZQ_ShopProfiles.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/profiles/collecting/ZQ_ArtifactProfiles.h"
#include "data/profiles/collecting/ZQ_MergeProfiles.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "data/profiles/matches/ZQ_SpeedMatchProfile.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "data/profiles/prizes/ZQ_FairyDragonProfiles.h"
#include "data/profiles/prizes/ZQ_GrabAwardProfiles.h"
#include "data/profiles/prizes/ZQ_LottProfiles.h"
#include "data/profiles/prizes/ZQ_MusselPathProfiles.h"
#include "data/profiles/prizes/ZQ_NewerTaskProfiles.h"
#include "data/tables/ZQ_AchievementProfiles.h"
#include "data/tables/ZQ_AudioKeyValueProfiles.h"

// The lists are dropped at once: each files its rows into lookups of its own.
void ConfigManager::LoadTabTables() {
  // The list is a temporary that lives until the end of the call, which covers its Load, and is
  // gone before the next line runs. Taking it as IConfigList lets one lambda serve all the list
  // types.
  const auto load = [](IConfigList&& list, const std::string& name) { Guarded(name, [&] { list.Load(name); }); };
  load(ZQ_AchievementProfiles(), "achievementInfo");
  load(ZQ_AchievementStepInfoProfiles(), "achievementStepInfo");
  load(ZQ_AudioKeyValueProfiles(), "audioKeyValue");
  load(ZQ_MusselPathProfiles(), "musselPathInfo");
  load(ZQ_MusselPointProfiles(), "musselPointInfo");
}

// In this order, since some profiles look into earlier ones. A profile that fails costs only itself.
void ConfigManager::FillProfiles(ZQ_ConfGameData& data) {
  // The bool that a parse function returns is dropped here. Only an exception reaches the guard,
  // so a profile that answers false is treated like one that answers true.
  const auto fill = [&](std::string_view name, bool (*take)(ZQ_ConfGameData&)) { Guarded(name, [&] { take(data); }); };
  // The name is just a label for the guard, and the function pointer does the work. Change both
  // together, or an error is logged under another profile's name. Whether a class says ParseConf
  // or ParseConfig makes no difference, since only the signature has to fit.
  fill("ZQ_ArtifactProfiles", ZQ_ArtifactProfiles::ParseConf);
  fill("ZQ_FairyDragonProfiles", ZQ_FairyDragonProfiles::ParseConf);
  fill("ZQ_GrabAwardProfiles", ZQ_GrabAwardProfiles::ParseConf);
  fill("ZQ_GameLevelProfiles", ZQ_GameLevelProfiles::ParseConfig);
  fill("ZQ_LoadTipsProfiles", ZQ_LoadTipsProfiles::ParseConfig);
  // This parse function takes no container, so it doesn't fit the pointer type of fill and is
  // guarded directly. It still has its place in the order.
  Guarded("ZQ_PropManage", ZQ_PropManage::ParseConfig);
  fill("ZQ_RoomProfiles", ZQ_RoomProfiles::ParseConfig);
  fill("ZQ_ShopProfiles", ZQ_ShopProfiles::ParseConfig);
  fill("ZQ_InfullProfiles", ZQ_InfullProfiles::ParseConf);
  fill("ZQ_SkillProfiles", ZQ_SkillProfiles::ParseConfig);
  fill("ZQ_SpecialGunProfiles", ZQ_SpecialGunProfiles::ParseConfig);
  fill("ZQ_WingProfiles", ZQ_WingProfiles::ParseConfig);
  fill("ZQ_VipProfiles", ZQ_VipProfiles::ParseConfig);
  fill("ZQ_OperationProfiles", ZQ_OperationProfiles::ParseConfig);
  fill("ZQ_LottProfiles", ZQ_LottProfiles::ParseConf);
  fill("ZQ_MatchProfiles", ZQ_MatchProfiles::ParseConf);
  fill("ZQ_CustomServiceProfiles", ZQ_CustomServiceProfiles::ParseConfig);
  fill("ZQ_SpeedMatchProfile", ZQ_SpeedMatchProfile::ParseConfig);
  fill("ZQ_NewerTaskProfiles", ZQ_NewerTaskProfiles::ParseConfig);
  fill("ZQ_FreeMatchProfile", ZQ_FreeMatchProfile::ParseConf);
  fill("ZQ_MergeProfiles", ZQ_MergeProfiles::ParseConf);
  fill("ZQ_FishPetProfiles", ZQ_FishPetProfiles::ParseConfig);
  fill("ZQ_PetPropProfiles", ZQ_PetPropProfiles::ParseConfig);
  fill("ZQ_AquariumInfoProfiles", ZQ_AquariumInfoProfiles::ParseConfig);
  fill("ZQ_AquariumExchangeProfiles", ZQ_AquariumExchangeProfiles::ParseConfig);
  fill("ZQ_AquariumFriendProfiles", ZQ_AquariumFriendProfiles::ParseConfig);
  fill("ZQ_AquariumBuffProfiles", ZQ_AquariumBuffProfiles::ParseConfig);
  fill("ZQ_AquariumDebuffProfiles", ZQ_AquariumDebuffProfiles::ParseConfig);
  fill("ZQ_GlobalInfoProfiles", ZQ_GlobalInfoProfiles::ParseConfig);
  // A profile that looks into others can be added at this end, where all of them have had their
  // turn. One that others look into belongs above the first of those.
  fill("ZQ_AbDependencesProfiles", ZQ_AbDependencesProfiles::ParseConfig);
}
