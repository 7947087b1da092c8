/*
 * Gathers the parsed configuration in one plain struct, grouped by the text that each part comes
 * from. The members are public and nothing here checks a value, so ranges and matching lengths are
 * up to the code that fills them. Lists and maps start empty, numbers start at the defaults
 * written beside them, and the shared pointers start with an object to write into. Clear() resets
 * only part of this, so it does not bring the struct back to its first state.
 */
#pragma once

#include <string>

#include "data/Records.h"

// Declarations are enough here because this header does not look inside a record. Code that reads
// a record's fields has to include the header that defines it.
struct AbDependencesInfo;
struct ActiveSkillAttribute;
struct AquariumBuffAttri;
struct AquariumDebuffAttri;
struct AquariumExchangeInfo;
struct AquariumFriendlyLottAttri;
struct AquariumInfo;
struct ComIdentifyId;
struct FishFoodAttri;
struct FishPetAttri;
struct FreeMatchAttribute;
struct GrabAwardAttribute;
struct IllustratedCardAttribute;
struct InfullAttribute;
struct LottAttribute;
struct LottLevelAttribute;
struct LuckyItemAttribute;
struct MatchAttribute;
struct MatchConfAttribute;
struct MatchPrivilege;
struct MatchRule;
struct MergeAttribute;
struct NewerTaskAttribute;
struct PackageAttribute;
struct PassiveSkillAttribute;
struct PetPropAttri;
struct PrivilegeGiftAttribute;
struct PropDescription;
struct QuibPointItemAttribute;
struct RoomAttribute;
struct ShopBuyItemAttribute;
struct ShopGiftAttribute;
struct ShopGunAttribute;
struct ShopGunBaseAttribute;
struct SpecialGunAttribute;
struct SysBuyAttribute;
struct TimeIntervalAttri;
struct VipAttribute;
struct VipDailyAwardAttribute;
struct VipDailyGiftAttribute;
struct WeekChampionAward;
struct WingAttribute;
struct speedMatchAttri;

// What the configuration texts hold, from their parsing until the profiles take it over.
struct ZQ_ConfGameData {
  // tipsInfo_xml
  std::vector<std::string> m_listTips;

  // roomInfo_xml
  Records<RoomAttribute> m_lis3DRoomConfData;

  // shopInfo_xml
  Records<SysBuyAttribute> m_listSysBuyAttri;

  // levelInfo_xml
  std::vector<int> m_lisPlayerLevelConf;  // the experience that each level needs
  std::vector<std::string> m_lisMilitaryRankConf;

  // skillInfo_xml
  Records<ActiveSkillAttribute> m_listActiveSkillAttri;

  // specialGunInfo_xml
  Records<SpecialGunAttribute> m_listSpecialGunAttri;

  // WingInfo_xml
  Records<WingAttribute> m_listWingAttri;

  // vipInfo_xml
  Records<VipAttribute> m_listVipAttri;

  // operationInfo_xml
  Records<PackageAttribute> m_lisFirstPackageAttri;
  std::vector<int> m_lisContinousLoginAward;
  Records<PackageAttribute> m_lisFirstCrgeAttri;
  int m_iFirstCrgeLimitDays = 0;
  Records<PackageAttribute> m_lisMonthCardAttri;
  Records<VipDailyAwardAttribute> m_lisVipDailyAttri;
  std::vector<int> m_lisReliefTimes;  // the waits before successive relief payments

  // lottInfo_xml
  Records<LottAttribute> m_lisLottAttri;
  // Has the same record type as m_lisLottAttri, so the compiler does not notice when a record goes
  // into the wrong one of the two.
  Records<LottAttribute> m_lisLottAttriSuper;
  // Points to an object from construction on, so it can be filled in place. Copying the struct
  // copies the pointer, and both copies then share that object.
  std::shared_ptr<LottLevelAttribute> m_tLottLevelAttri;

  // infullInfo_xml
  Records<InfullAttribute> m_lisInfullAttribute;
  // The three infull lists also share one record type; only the choice of list tells their entries
  // apart.
  Records<InfullAttribute> m_lisInfullGemAttribute;
  Records<InfullAttribute> m_lisInfullSpeAttribute;
  int m_iMonthCardCost = 0;
  Records<ShopGunAttribute> m_lisShopGunAttribute;
  Records<ShopGiftAttribute> m_lisShopGiftAttribute;
  Records<LuckyItemAttribute> m_lisLuckyItemAttribute;
  Records<ShopGunBaseAttribute> m_lisShopGunBaseAttribute;
  std::vector<int> m_listShowShopGunId;
  std::vector<int> m_listShowGameShopGunId;
  std::vector<int> m_listShowGunBaseId;
  Records<ShopBuyItemAttribute> m_lisShopBuyItem;
  int m_iShopBuyItemMinGunBet = 0;
  int m_iShopBuyItemMinGemNum = 0;
  int m_iShopBuyItemMinGoldNum = 0;
  RecordMap<int, ComIdentifyId> m_dicComIdentifyIds;
  Records<PrivilegeGiftAttribute> m_lisPrivilegeGiftAttributes;
  Records<VipDailyGiftAttribute> m_lisVipDailyGiftAttributes;
  Records<QuibPointItemAttribute> m_lisQuibPointAttributes;

  // matchInfo_xml
  Records<MatchAttribute> m_lisMatchAttribute;
  std::shared_ptr<MatchConfAttribute> m_matchConfAttribute;
  std::shared_ptr<MatchRule> m_matchRule;
  std::shared_ptr<MatchPrivilege> m_matchPrivilege;
  Records<WeekChampionAward> m_lisWeekAward;

  // customServiceInfo_xml
  std::vector<std::string> m_listWorkday;
  std::vector<std::string> m_listHoliday;
  // These hours are kept as text. Compared as strings, "9:00" would come after "10:00", so they
  // need parsing before they can be put in order.
  std::string m_szWorkdayStart;
  std::string m_szWorkdayEnd;
  std::string m_szVipWorkdayStart;
  std::string m_szVipWorkdayEnd;
  int m_iVipCustomMinCrge = 0;

  // speedMatchInfo_xml
  Records<speedMatchAttri> m_lisSpeedMatch;
  // The rules below have the type of m_matchRule, but the constructor makes a separate object for
  // each. Filling one therefore leaves the others unchanged.
  std::shared_ptr<MatchRule> m_speedMatchRule;
  std::shared_ptr<MatchRule> m_smallSpeedMatchRule;
  std::shared_ptr<MatchRule> m_propMatchRule;
  Records<TimeIntervalAttri> m_lisSpeedMatchTime;
  Records<TimeIntervalAttri> m_lisSmallSpeedMatchTime;
  int m_iFreeSpeedMatchMaxMoney = 0;

  // artifactInfo_xml
  std::vector<int> m_lisArtafictGold;
  Records<IllustratedCardAttribute> m_listIllustratedCardAttribute;

  // newerTaskInfo_xml
  Records<NewerTaskAttribute> m_lisNewerTaskAttribute;

  // grabAwardInfo_xml
  Records<GrabAwardAttribute> m_listGrapAwardAttribute;

  // fairyDragonScoreInfo_xml
  OrderedMap<int, std::vector<std::vector<int>>> m_dicAllScores;  // outcomes by total award
  // Has the shape of m_dicAllScores: one key leads to several lists of numbers.
  OrderedMap<int, std::vector<std::vector<int>>> m_dicThorScores;
  // The outer position is the layer, so removing an entry from the middle would move all later
  // ones to another layer.
  std::vector<std::vector<int>> m_listAllScores;  // by layer

  // freeMatchInfo_xml
  Records<FreeMatchAttribute> m_lisFreeMatchAttri;
  std::shared_ptr<MatchRule> m_freeMatchRule;
  Records<TimeIntervalAttri> m_lisFreeMatchOpenTime;

  // mergeInfo_xml
  Records<MergeAttribute> m_lisMergeAttri;

  // aquariumInfo_xml
  Records<AquariumInfo> m_lisAquariumInfoAttri;

  // fishPetInfo_xml
  Records<FishPetAttri> m_lisFishPetAttri;

  // petPropInfo_xml
  Records<FishFoodAttri> m_lisFishFoodAttri;
  Records<PetPropAttri> m_lisPetPropAttri;

  // aquariumExchangeInfo_xml
  Records<AquariumExchangeInfo> m_listAquariumExchangeAttri;

  // aquariumBuffInfo_xml
  Records<AquariumBuffAttri> m_listAquariumBuffAttri;

  // aquariumDebuffInfo_xml
  Records<AquariumDebuffAttri> m_listAquariumDebuffAttri;

  // aquariumFriendInfo_xml
  Records<AquariumFriendlyLottAttri> m_listAquariumFriendlyLottAttri;

  // globalInfo_xml
  std::vector<int> m_listAllBets;
  // An entry is a flag and not a bet. It has to stay at its position, since that is all that ties
  // it to a step of the ladder.
  std::vector<int> m_listDeprecatedBets;  // by the position in the ladder: not 0 when no longer offered
  std::vector<int> m_listAllBetGolds;
  std::vector<int> m_listGiftBets;
  std::vector<int> m_listUpgradeStarNum;
  std::string m_strLumioName;
  int m_iCheckDownLoadTimeGap = 0;
  int m_iFreeCardSplitMinGunBet = 0;
  // This and the next are the only numbers here that do not start at 0. They keep 1200 and 600
  // until something writes to them.
  int m_iMySelfInsuranceTime = 1200;
  int m_iOtherInsuranceTime = 600;
  int m_iChangeLobbyUI = 0;
  OrderedMap<int, std::string> m_dicSitDownErrorMsg;  // by refusal code

  // abDependence_xml
  RecordMap<std::string, AbDependencesInfo> m_dicAbDependences;

  // No text fills these.
  Records<PropDescription> m_lisPropConfData;
  // Not to be confused with m_lis3DRoomConfData, which holds the rooms from roomInfo_xml.
  Records<RoomAttribute> m_lisRoomConfData;
  Records<PassiveSkillAttribute> m_listPassiveSkillAttri;

  // Defined in the source file because making the shared objects needs their complete types, which
  // are only declared here.
  ZQ_ConfGameData();

  // Works from a fixed set of names: a list added to this struct is not emptied until it is named
  // there as well.
  void Clear();
  void TestCount() {}
};
