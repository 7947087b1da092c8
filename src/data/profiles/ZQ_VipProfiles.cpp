/*
 * Keeps the table of VIP levels and converts between recharge, level and gun. The levels come from
 * the config text or, if that gives none, from the rows built in here; the first ParseConfig
 * settles which, and later calls keep the table. Lookups by level or gun search for an equal
 * value, while GetVipLevel and GetIsMaxVipLev rely on the order of the rows.
 */
#include "data/profiles/ZQ_VipProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/rules/Guns.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostLevels = 1000;

// Level, recharge, gun, frenzy level, split level, match score bonus, privileges, daily draws.
constexpr const char* kBuiltInLevels[] = {
    "1_10_1101_0_0_0_每日登录抽奖翻倍|_2",   "2_200_1102_1_0_0_解锁1级狂暴技能|_3",
    "3_1000_1103_1_0_0_解锁锁定减速技能|_5", "4_3000_1104_1_1_0_解锁1级分身技能|_5",
    "5_6000_1105_2_1_0_解锁2级狂暴技能|_5",  "6_12000_1201_2_2_3_ 解锁2级分身技能|_6",
    "7_20000_1202_2_2_5_ 提高击杀概率|_6",   "8_50000_1203_2_2_10_ 高级VIP每日福利|_7",
};

void ReadLevel(const ConfSection& section, VipAttribute& vip) {
  section.Read({
      {"vip_level", vip.iVipLevel},
      {"crge_num", vip.iCrgeNum},
      {"gun_id", vip.iGunID},
      {"violent_level", vip.iViolentLevel},
      {"split_level", vip.iSplitLevel},
      {"match_score_add", vip.iMatchScoreAdd},
      {"privilege_des", vip.listPrivilegeDes},
      {"vip_lott_times", vip.iVipLottTimes},
  });
}

std::shared_ptr<VipAttribute> Level(int level) {
  return FindRecord(ZQ_VipProfiles::m_lisVipAttribute, &VipAttribute::iVipLevel, level);
}

}  // namespace

void Stringutil::parseVipInfo(const std::string& str) {
  ReadRecords("vip_{0}", {1, kMostLevels}, StopAt("vip_level", 0), BeginConfigText(str).m_listVipAttri, ReadLevel);
}

bool ZQ_VipProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_lisVipAttribute = data.m_listVipAttri;
  // Must stand between the two copies: it fills the table only if the config gave no levels, and
  // the line after it hands the result back, so that the config data holds the built-in levels
  // too.
  SetDefaultVipData();
  data.m_listVipAttri = m_lisVipAttribute;
  return true;
}

void ZQ_VipProfiles::SetDefaultVipData() {
  REPLACEABLE();
  if (!m_lisVipAttribute.empty()) return;
  Guarded("the built-in VIP table", [] {
    // A row that fails to parse ends the loop, and the levels added before it stay in the table.
    for (const char* row : kBuiltInLevels) ParseDefaultVipData(row);
  });
}

void ZQ_VipProfiles::ParseDefaultVipData(const std::string& str) {
  REPLACEABLE(str);
  // Splits at every underscore, so the privilege texts can't contain one. The row that starts with
  // 2_200_1102 gives level 2 from a recharge of 200, with gun 1102 and, from its last field, 3
  // draws.
  const std::vector<std::string> fields = str::Split(str, '_');
  // With at(), a row that is too short throws instead of reading past the end.
  const auto number = [&](int position) { return str::Parse<int>(fields.at(position)); };
  m_lisVipAttribute.push_back(std::make_shared<VipAttribute>(VipAttribute{
      .iVipLevel = number(0),
      .iCrgeNum = number(1),
      .iGunID = number(2),
      .iViolentLevel = number(3),
      .iSplitLevel = number(4),
      .iMatchScoreAdd = number(5),
      .listPrivilegeDes = str::Split(fields.at(6), '|'),
      .iVipLottTimes = number(7),
  }));
}

int ZQ_VipProfiles::GetVipLevel(int iCrgeNum) {
  REPLACEABLE(iCrgeNum);
  // Looks for the first level that is still out of reach; the player's level is the one below it.
  // In the built-in table a recharge of 1000 stops at level 4, which needs 3000, and gives 3; a
  // recharge of 5 stops at level 1 and gives 0. From 50000 on nothing is found and the last level,
  // 8, applies. This needs rising recharges and level numbers without gaps.
  const auto next = FindRecordIf(m_lisVipAttribute, [=](const VipAttribute& vip) { return vip.iCrgeNum > iCrgeNum; });
  return next ? next->iVipLevel - 1 : FieldOr(LastItem(m_lisVipAttribute), &VipAttribute::iVipLevel);
}

bool ZQ_VipProfiles::GetIsMaxVipLev(int iVipLevel) {
  REPLACEABLE(iVipLevel);
  // A level above the last one also counts as the highest. An empty table has no highest level and
  // answers false.
  return !m_lisVipAttribute.empty() && iVipLevel >= m_lisVipAttribute.back()->iVipLevel;
}

int ZQ_VipProfiles::GetVipLottTimes(int iVipLevel) {
  REPLACEABLE(iVipLevel);
  return FieldOr(Level(iVipLevel), &VipAttribute::iVipLottTimes);
}

int ZQ_VipProfiles::GetVipLevelByGun(int iGunID) {
  REPLACEABLE(iGunID);
  return FieldOr(FindRecord(m_lisVipAttribute, &VipAttribute::iGunID, iGunID), &VipAttribute::iVipLevel, -1);
}

int ZQ_VipProfiles::GetCrgeNum(int iVipLevel) {
  REPLACEABLE(iVipLevel);
  return FieldOr(Level(iVipLevel), &VipAttribute::iCrgeNum, -1);
}

int ZQ_VipProfiles::GetVipGunID(int iVipLevel) {
  REPLACEABLE(iVipLevel);
  // Level 0 is answered before the search, because the table starts at level 1 and a search would
  // end in -1.
  return iVipLevel == 0 ? rules::kFirstGun : FieldOr(Level(iVipLevel), &VipAttribute::iGunID, -1);
}
