// Each of these moves beside its profile when that is built; the file goes with the last.

#include "data/config/Stringutil.h"
#include "engine/core/Log.h"

void Stringutil::parseMatchInfo(const std::string& str) { PENDING(ZQ_MatchProfiles, "reads matchInfo_xml"); }

void Stringutil::parseFreeMatchInfo(const std::string& str) { PENDING(ZQ_FreeMatchProfile, "reads freeMatchInfo_xml"); }

void Stringutil::parseSpeedMatchInfo(const std::string& str) {
  PENDING(ZQ_SpeedMatchProfile, "reads speedMatchInfo_xml");
}

void Stringutil::parseLevelInfo(const std::string& str) { PENDING(ZQ_GameLevelProfiles, "reads levelInfo_xml"); }

void Stringutil::parseSkillInfo(const std::string& str) { PENDING(ZQ_SkillProfiles, "reads skillInfo_xml"); }

void Stringutil::parseArtafictInfo(const std::string& str) { PENDING(ZQ_ArtifactProfiles, "reads artifactInfo_xml"); }

void Stringutil::parseGunInfo(const std::string& str) { PENDING(ZQ_SpecialGunProfiles, "reads specialGunInfo_xml"); }

void Stringutil::parseWingInfo(const std::string& str) { PENDING(ZQ_WingProfiles, "reads WingInfo_xml"); }

void Stringutil::parseInfullInfo(const std::string& str) { PENDING(ZQ_InfullProfiles, "reads infullInfo_xml"); }

void Stringutil::parseShopInfo(const std::string& str) { PENDING(ZQ_ShopProfiles, "reads shopInfo_xml"); }

void Stringutil::parseVipInfo(const std::string& str) { PENDING(ZQ_VipProfiles, "reads vipInfo_xml"); }

void Stringutil::parseLottInfo(const std::string& str) { PENDING(ZQ_LottProfiles, "reads lottInfo_xml"); }

void Stringutil::parseMergeInfo(const std::string& str) { PENDING(ZQ_MergeProfiles, "reads mergeInfo_xml"); }

void Stringutil::parseOperationInfo(const std::string& str) {
  PENDING(ZQ_OperationProfiles, "reads operationInfo_xml");
}

void Stringutil::parseNewerTaskInfo(const std::string& str) {
  PENDING(ZQ_NewerTaskProfiles, "reads newerTaskInfo_xml");
}

void Stringutil::parseTipsInfo(const std::string& str) { PENDING(ZQ_LoadTipsProfiles, "reads tipsInfo_xml"); }

void Stringutil::parseGrabAwardInfo(const std::string& str) {
  PENDING(ZQ_GrabAwardProfiles, "reads grabAwardInfo_xml");
}

void Stringutil::parseAquariumBuffInfo(const std::string& str) {
  PENDING(ZQ_AquariumBuffProfiles, "reads aquariumBuffInfo_xml");
}

void Stringutil::parseAquariumDebuffInfo(const std::string& str) {
  PENDING(ZQ_AquariumDebuffProfiles, "reads aquariumDebuffInfo_xml");
}

void Stringutil::parseAquariumExchangeInfo(const std::string& str) {
  PENDING(ZQ_AquariumExchangeProfiles, "reads aquariumExchangeInfo_xml");
}

void Stringutil::parseAquariumFriendInfo(const std::string& str) {
  PENDING(ZQ_AquariumFriendProfiles, "reads aquariumFriendInfo_xml");
}

void Stringutil::parseAquariumInfo(const std::string& str) {
  PENDING(ZQ_AquariumInfoProfiles, "reads aquariumInfo_xml");
}

void Stringutil::parseFishPetInfo(const std::string& str) { PENDING(ZQ_FishPetProfiles, "reads fishPetInfo_xml"); }

void Stringutil::parsePetPropInfo(const std::string& str) { PENDING(ZQ_PetPropProfiles, "reads petPropInfo_xml"); }

void Stringutil::parseCustomServiceInfo(const std::string& str) {
  PENDING(ZQ_CustomServiceProfiles, "reads customServiceInfo_xml");
}

void Stringutil::parseGlobalInfo(const std::string& str) { PENDING(ZQ_GlobalInfoProfiles, "reads globalInfo_xml"); }

void Stringutil::parseAbDependencesInfo(const std::string& str) {
  PENDING(ZQ_AbDependencesProfiles, "reads abDependence_xml");
}

void Stringutil::parseFairyDragonScoreInfo(const std::string& str) {
  PENDING(ZQ_FairyDragonProfiles, "reads fairyDragonScoreInfo_xml");
}
