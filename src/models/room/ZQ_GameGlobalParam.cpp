/*
 * Stores the addresses a room works with and answers questions about the room and about types of
 * fish. The room tests compare m_iRoomType at the time of the call, so they follow a change of
 * room. The fish tests ignore the room and go by the type's number, through fixed ids, ranges with
 * both ends included, or the fish table. Some build on others: GetFishAtlasType on GetFishKind,
 * IsFishNeedSound on IsFishSpe, and IsOutAOE on IsRelatedFish and IsShowFish, so a change to one
 * of the inner tests reaches the outer ones too.
 */
#include "models/room/ZQ_GameGlobalParam.h"

#include "app/CenterServerManage.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/reflect/Replaceable.h"

using global_data::IsOneOf;

namespace {

using enum ZQ_GameGlobalParam::FishKind;

bool IsWithin(int value, int first, int last) { return value >= first && value <= last; }

struct KindRange {
  int first;
  int last;
  ZQ_GameGlobalParam::FishKind kind;
};
// The kinds of fish, by ranges of their type. The first range that holds a type counts.
constexpr KindRange kKindRanges[] = {
    {27, 27, COMMON_SPECIAL},
    {29, 29, COMMON_SPECIAL},
    {55, 55, COMMON_SPECIAL},
    {57, 57, COMMON_SPECIAL},
    {66, 66, COMMON_SPECIAL},
    {79, 79, COMMON_SPECIAL},
    {84, 88, COMMON_BOSS},
    {1, 90, COMMON_NORMAL},
    {91, 199, COMMON_SPECIAL},
    {201, 299, DAN_DAN},
    {400, 499, PLANE},
    {500, 599, HEAVEN_PALACE},
    {692, 692, COMMON_SPECIAL},
    {694, 694, COMMON_SPECIAL},
    {664, 667, MIJING},
    {693, 693, MIJING},
    {600, 699, FOREST},
    {700, 799, RUIN_PALACE},
    {800, 899, PARTY},
    {1000, 1099, RONGYAN},
    {1200, 1299, MACHINE},
    {1505, 1507, COMMON_SPECIAL},
    {1501, 1510, WATER_MARGIN},
    {1521, 1527, FENGSHEN},
    {1571, 1574, PANDA},
    {1578, 1578, PANDA},
    {1575, 1580, COMMON_SPECIAL},
    {3000, INT_MAX, RPG_QUNDAO},
};

// Kinds that are not listed, such as the COMMON ones and MIJING, get atlas 0 from
// GetFishAtlasType.
constexpr std::pair<ZQ_GameGlobalParam::FishKind, int> kIconAtlases[] = {
    {DAN_DAN, 3},  {PLANE, 11},   {HEAVEN_PALACE, 12}, {FOREST, 13}, {RUIN_PALACE, 14}, {PARTY, 15},
    {RONGYAN, 19}, {MACHINE, 17}, {WATER_MARGIN, 18},  {PANDA, 25},  {RPG_QUNDAO, 65},  {FENGSHEN, 20},
};

}  // namespace

void ZQ_GameGlobalParam::SetOnlyGameInfo(const std::string& strIp, uint32_t iPort, const std::string& strIntranetIp,
                                         uint32_t iIntranetPort) {
  REPLACEABLE(this, strIp, iPort, strIntranetIp, iIntranetPort);
  using Run = CenterServerManage;
  // The port types may differ in sign, and cmp_equal compares the true values, so a negative
  // setting never matches a port.
  const bool redirected = std::cmp_equal(iPort, Run::m_test_change_port) && strIp == Run::m_test_change_ip;
  FactoryGlobalParams::SetOnlyGameInfo(strIp, iPort, strIntranetIp, iIntranetPort);
  if (!redirected) return;
  // Written after the base call, so that these values stand whatever it has stored. The bull port
  // is derived from the new port and has to follow it.
  m_strIP = Run::m_test_change_to_ip;
  m_iPort = Run::m_test_change_to_port;
  m_iBullPort = m_iPort + 1;
}

void ZQ_GameGlobalParam::SetFishChildInfo(const std::string& strIp, uint32_t iPort, const std::string& strIntranetIp,
                                          uint32_t iIntranetPort) {
  REPLACEABLE(this, strIp, iPort, strIntranetIp, iIntranetPort);
  // The key is built from the outer address alone; another intranet address does not change it.
  m_strFishChildKey = fmt::format("{}:{}", strIp, iPort);
  m_strFishChildIp = strIp;
  m_iFishChildPort = iPort;
  m_strFishChildIntranetIp = strIntranetIp;
  m_iFishChildIntranetPort = iIntranetPort;
}

// The room picks one of three sets: seven egg ids, seven for the party room, or six that serve all
// other rooms.
std::vector<int> ZQ_GameGlobalParam::GetAllRelatedFishID() const {
  REPLACEABLE(this);
  if (IsOneOf(m_iRoomType, {ROOM_XINSHOU_DANDAN, ROOM_GAOJI}) || ZQ_GlobalData::isGaoJiChoose(m_iRoomType)) {
    return {g_iEggRelatedMacer,   g_iEggRelatedMulan,  g_iEggRelatedSpearMan, g_iEggRelatedArcher,
            g_iEggRelatedWarrior, g_iEggRelatedHammer, g_iEggRelatedSoldier};
  }
  if (m_iRoomType == ROOM_PARTY) {
    return {m_sc_iHDRelatedBlueElf, m_sc_iHDRelatedShark, m_sc_iHDRelatedJellyFishElf, m_sc_iHDRelatedHippo,
            m_sc_iHDRelatedLion,    m_sc_iHDRelatedCrab,  m_sc_iHDRelatedSquid};
  }
  return {g_iRelatedBatfish,  g_iRelatedCuttlefish, g_iRelatedLegfish,
          g_iRelatedSeaHorse, g_iRelatedSeaTurtle,  g_iRelatedSpottedfish};
}

ZQ_GameGlobalParam::FishKind ZQ_GameGlobalParam::GetFishKind(int iFishType) {
  REPLACEABLE(iFishType);
  // The order of the table decides where ranges overlap, so single exceptions must stand before
  // the wide range around them. Type 27 stops at its own COMMON_SPECIAL row before 1 to 90 is
  // tried, 665 is MIJING and not FOREST, and 1578 is PANDA although 1575 to 1580 is
  // COMMON_SPECIAL. Numbers in the gaps, such as 200 or 300, fall through to UNKONWN.
  for (const auto& [first, last, kind] : kKindRanges) {
    if (IsWithin(iFishType, first, last)) return kind;
  }
  return UNKONWN;
}

int ZQ_GameGlobalParam::GetFishAtlasType(int iFishType) {
  REPLACEABLE(iFishType);
  // Goes through the kind, so the exceptions hold here too: 650 is FOREST and gives 13, while 665
  // is MIJING and gives 0.
  const FishKind own = GetFishKind(iFishType);
  for (const auto& [kind, atlas] : kIconAtlases) {
    if (kind == own) return atlas;
  }
  return 0;
}

bool ZQ_GameGlobalParam::isPlaneRoom() const {
  REPLACEABLE(this);
  return m_iRoomType == ROOM_PLANE;
}

// The same test as isPlaneRoom, so the two have to be kept in step.
bool ZQ_GameGlobalParam::IsPlaneRoom() const {
  REPLACEABLE(this);
  return m_iRoomType == ROOM_PLANE;
}

bool ZQ_GameGlobalParam::IsMatchRoom() const {
  REPLACEABLE(this);
  return m_iRoomType == ROOM_MATCH;
}

bool ZQ_GameGlobalParam::IsFreeMatchRoom() const {
  REPLACEABLE(this);
  return m_iRoomType == ROOM_FREE_MATCH;
}

// Holds for six room types, whatever the name suggests.
bool ZQ_GameGlobalParam::isFirstThreeRoom() const {
  REPLACEABLE(this);
  return IsOneOf(m_iRoomType,
                 {ROOM_XINSHOU_DANDAN, ROOM_XINSHOU, ROOM_CHUJI, ROOM_ZHONGJI, ROOM_GAOJI, ROOM_ZHONGJI_CHOOSE});
}

// Decides which currency counts: SeatPurse takes energy and the pet's bet in these rooms, and
// money elsewhere.
bool ZQ_GameGlobalParam::IsPowerRoom() const {
  REPLACEABLE(this);
  return IsOneOf(m_iRoomType, {ROOM_PARTY, ROOM_MACHINE});
}

std::string ZQ_GameGlobalParam::GetCoinStr() const {
  REPLACEABLE(this);
  return IsPowerRoom() ? "魔法石" : "金币";
}

bool ZQ_GameGlobalParam::bLockFishStatus(int iStatus) const {
  REPLACEABLE(this, iStatus);
  return iStatus == GUNBASE_LOCKFISH_STATUS || iStatus == GUNBASE_HIGHT_LOCKFISH_STATUS;
}

bool ZQ_GameGlobalParam::IsFishShoal(int iFishType) const {
  REPLACEABLE(this, iFishType);
  return IsOneOf(iFishType, {g_iClownfish, g_iYellowBackDishFish});
}

// Goes by its own five ids and does not ask GetFishKind, so a type added to a COMMON_BOSS range is
// not a boss here by that alone.
bool ZQ_GameGlobalParam::IsFishBoss(int iFishType) const {
  REPLACEABLE(this, iFishType);
  return IsOneOf(iFishType, {g_iDemonPufferKing, g_iRedDragonKing, g_iDeepSeaFishKing, g_iNagaSiren, g_iPoseidon});
}

bool ZQ_GameGlobalParam::IsloseToGunFish(int iFishType) const {
  REPLACEABLE(this, iFishType);
  return IsOneOf(iFishType, {g_iSeaUrchin, g_iPiranha, g_iDemonPiranha});
}

// The answer comes from the fish table, so it follows the table's data and not the ids in the
// code.
bool ZQ_GameGlobalParam::IsFishGroup(int iFishType) const {
  REPLACEABLE(this, iFishType);
  return TbFishBaseConfig::Instance->IsGroupFish(iFishType);
}

bool ZQ_GameGlobalParam::IsFishEgg(int iFishType) const {
  REPLACEABLE(this, iFishType);
  // The range takes in whatever number lies between its two ends, so a new id placed there counts
  // as an egg without being named.
  return IsWithin(iFishType, g_iEggNewer, g_iEggLiBai) ||
         IsOneOf(iFishType, {g_iMonkeyKing, g_iMagicCattle, g_iZhuGeLiang, g_iLuZhiShen, g_iLiKui, g_iGoldStick,
                             g_iGuanYu, g_iSword, g_iJapanese, g_iChristmasCandy, g_iSanta, g_iRake});
}

bool ZQ_GameGlobalParam::IsTaskFish(int iFishType) const {
  REPLACEABLE(this, iFishType);
  return false;
}

bool ZQ_GameGlobalParam::IsForestEnergyFish(int iFishType) const {
  REPLACEABLE(this, iFishType);
  return IsWithin(iFishType, g_iForestGoldenFatDragon, g_iForestGoldenTitan);
}

bool ZQ_GameGlobalParam::IsFishNeedSound(int iFishType) {
  REPLACEABLE(iFishType);
  // Names three of the five ids in IsFishBoss; the other two pass only if IsFishSpe accepts them.
  return IsOneOf(iFishType, {g_iDeepSeaFishKing, g_iNagaSiren, g_iPoseidon}) || IsFishSpe(iFishType);
}

bool ZQ_GameGlobalParam::IsFishSpe(int iFishType) {
  REPLACEABLE(iFishType);
  // The one id named here passes without a look at the table.
  return iFishType == g_iPartySunWuKun || TbFishBaseConfig::Instance->IsSpeFish(iFishType);
}

bool ZQ_GameGlobalParam::IsRelatedFish(int iFishType) {
  REPLACEABLE(iFishType);
  // Unlike GetAllRelatedFishID, this does not depend on the room: egg ids and the common six pass
  // anywhere.
  return IsWithin(iFishType, g_iEggRelatedMacer, g_iEggRelatedSoldier) ||
         IsOneOf(iFishType, {g_iRelatedCuttlefish, g_iRelatedBatfish, g_iRelatedLegfish, g_iRelatedSpottedfish,
                             g_iRelatedSeaHorse, g_iRelatedSeaTurtle});
}

// Both ids are also written out in IsCanMissFreeze and IsOutAOE, so a fish added here does not
// reach those by itself.
bool ZQ_GameGlobalParam::IsGunBaseFish(int iFishType) {
  REPLACEABLE(iFishType);
  return IsOneOf(iFishType, {g_iRedDrgon, g_iGuanYu});
}

bool ZQ_GameGlobalParam::IsCanMissFreeze(int iFishType) {
  REPLACEABLE(iFishType);
  // Starts at the same id as the range in IsOutAOE but has its own end, so the two sets must be
  // changed separately.
  return IsWithin(iFishType, g_iCornucopia, g_iCritFish) ||
         IsOneOf(iFishType, {g_iRedDrgon, g_iGuanYu, g_iFiveElementFish, g_iCandyFish, g_iFlySnakeFish});
}

bool ZQ_GameGlobalParam::IsOutAOE(int iFishType) {
  REPLACEABLE(iFishType);
  // Related and show fish come in through their own tests, so an id added to either of those is
  // left out of AOE as well.
  return IsWithin(iFishType, g_iCornucopia, g_iCandyFish) || IsRelatedFish(iFishType) || IsShowFish(iFishType) ||
         IsOneOf(iFishType, {g_iNumbFish, g_iBigScreenBomb, g_iMagicCattle, g_iRedDrgon, g_iGuanYu, g_iBlackHole,
                             g_iGaintSeaHorseNew, g_iDingHaiShenZhen, g_iGaintWhale, g_iMechWarrior, g_iForestMedusa,
                             g_iForestGlobinBomb, g_iSmallFlySnakeFish, g_iFlySnakeFish, g_iRuinKingKong, g_iRongYanKun,
                             g_iFireLord, g_iMachineRobotFish});
}

bool ZQ_GameGlobalParam::IsShowFish(int iFishType) {
  REPLACEABLE(iFishType);
  return IsOneOf(iFishType, {g_iBigOctopusNew, g_iWealthGodNew, g_iMagicCattleNew, g_iSunWuKongNew, g_iZhuBaJieNew,
                             g_iZhuGeLiangNew, g_iPandaMan, g_iGoldDragonNew, g_iYinLongQiang, g_iJiuHuanDao,
                             g_iMjollnir, g_iFireGiant, g_iXueBaoDaLang, g_iKongShaoYe});
}

bool ZQ_GameGlobalParam::IsOutFastUpdate(int iFishType) {
  REPLACEABLE(iFishType);
  return iFishType == g_iMachineRobotFish;
}

// Both ids also pass IsOutAOE: g_iRongYanKun by name, g_iGoldDragonNew by way of IsShowFish.
bool ZQ_GameGlobalParam::IsAniFish(int iFishType) {
  REPLACEABLE(iFishType);
  return IsOneOf(iFishType, {g_iGoldDragonNew, g_iRongYanKun});
}

// Kept apart from IsCanMissFreeze; g_iFlySnakeFish is named in both. The six ids here are also
// named in IsOutAOE.
bool ZQ_GameGlobalParam::UnableToFreeze(int iFishType) {
  REPLACEABLE(iFishType);
  return IsOneOf(iFishType, {g_iSmallFlySnakeFish, g_iFlySnakeFish, g_iRuinKingKong, g_iRongYanKun, g_iFireLord,
                             g_iMachineRobotFish});
}

// g_iMachineRobotFish is not named here; it has its place in UnableToFreeze, IsOutFastUpdate and
// IsSpecialBoss.
bool ZQ_GameGlobalParam::CheckIsMachineSpeFish(int iFishType) {
  REPLACEABLE(iFishType);
  return IsOneOf(iFishType, {g_iMachineSpider, g_iMachineFugu, g_iMachineSliverShark, g_iMachineThreeHeadedDragon,
                             g_iMachineOctopus, g_iMachineFrog, g_iMachineGoldShark, g_iMachineCrocodile});
}

bool ZQ_GameGlobalParam::IsUsingDefaultGoldEffectPos(int iFishType) {
  REPLACEABLE(iFishType);
  return IsOneOf(iFishType, {g_iGaintSeaHorseNew, g_iDingHaiShenZhen, g_iGaintWhale, g_iBombCrab});
}

// These three are not named in IsFishBoss, so a caller that means both sorts of boss has to ask
// both. All three are also in UnableToFreeze.
bool ZQ_GameGlobalParam::IsSpecialBoss(int iFishType) {
  REPLACEABLE(iFishType);
  return IsOneOf(iFishType, {g_iRuinKingKong, g_iFireLord, g_iMachineRobotFish});
}
