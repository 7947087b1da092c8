#include "data/config/ConfigManager.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/tables/ZQ_AchievementProfiles.h"
#include "data/tables/ZQ_AudioKeyValueProfiles.h"

// The lists are dropped at once: each files its rows into lookups of its own.
void ConfigManager::LoadTabTables() {
  const auto load = [](IConfigList&& list, const std::string& name) { Guarded(name, [&] { list.Load(name); }); };
  load(ZQ_AchievementProfiles(), "achievementInfo");
  load(ZQ_AchievementStepInfoProfiles(), "achievementStepInfo");
  load(ZQ_AudioKeyValueProfiles(), "audioKeyValue");
  PENDING(ZQ_MusselPathProfiles, "loads musselPathInfo");
  PENDING(ZQ_MusselPointProfiles, "loads musselPointInfo");
}

// In this order, since some profiles look into earlier ones. A profile that fails costs only itself.
void ConfigManager::FillProfiles(ZQ_ConfGameData& data) {
  PENDING(ZQ_ArtifactProfiles, "ParseConf");

  PENDING(ZQ_FairyDragonProfiles, "ParseConf");

  PENDING(ZQ_GrabAwardProfiles, "ParseConf");

  PENDING(ZQ_GameLevelProfiles, "ParseConfig");

  PENDING(ZQ_LoadTipsProfiles, "ParseConfig");

  PENDING(ZQ_PropManage, "ParseConfig");

  Guarded("ZQ_RoomProfiles", [&] { ZQ_RoomProfiles::ParseConfig(data); });

  PENDING(ZQ_ShopProfiles, "ParseConfig");

  PENDING(ZQ_InfullProfiles, "ParseConf");

  PENDING(ZQ_SkillProfiles, "ParseConfig");

  PENDING(ZQ_SpecialGunProfiles, "ParseConfig");

  PENDING(ZQ_WingProfiles, "ParseConfig");

  PENDING(ZQ_VipProfiles, "ParseConfig");

  PENDING(ZQ_OperationProfiles, "ParseConfig");

  PENDING(ZQ_LottProfiles, "ParseConf");

  PENDING(ZQ_MatchProfiles, "ParseConf");

  PENDING(ZQ_CustomServiceProfiles, "ParseConfig");

  PENDING(ZQ_SpeedMatchProfile, "ParseConfig");

  PENDING(ZQ_NewerTaskProfiles, "ParseConfig");

  PENDING(ZQ_FreeMatchProfile, "ParseConf");

  PENDING(ZQ_MergeProfiles, "ParseConf");

  PENDING(ZQ_FishPetProfiles, "ParseConfig");

  PENDING(ZQ_PetPropProfiles, "ParseConfig");

  PENDING(ZQ_AquariumInfoProfiles, "ParseConfig");

  PENDING(ZQ_AquariumExchangeProfiles, "ParseConfig");

  PENDING(ZQ_AquariumFriendProfiles, "ParseConfig");

  PENDING(ZQ_AquariumBuffProfiles, "ParseConfig");

  PENDING(ZQ_AquariumDebuffProfiles, "ParseConfig");

  PENDING(ZQ_GlobalInfoProfiles, "ParseConfig");

  PENDING(ZQ_AbDependencesProfiles, "ParseConfig");
}
