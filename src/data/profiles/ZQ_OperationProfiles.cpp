/*
 * Reads prize lists, daily VIP awards and relief times from the configuration text and keeps them
 * for lookups. parseOperationInfo fills a ZQ_ConfGameData; the first ParseConfig call copies from
 * it, and later calls change nothing, so the parsing has to be done before.
 */
#include "data/profiles/ZQ_OperationProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostLoginDays = 100;
constexpr int kMostVipLevels = 100;

// The key of the count varies: first_package and month_card use prop_num_3d, first_crge and the
// VIP rows prop_num.
void ReadPackage(const ConfSection& section, const std::string& countKey, Records<PackageAttribute>& prizes) {
  Guarded("configuration section " + section.name, [&] {
    for (const auto& [id, count] : section.Pairs("prop_id", countKey)) {
      prizes.push_back(std::make_shared<PackageAttribute>(PackageAttribute{id, count}));
    }
  });
}

void ReadVipAward(const ConfSection& section, VipDailyAwardAttribute& award) {
  section.Read({
      {"vip_level", award.iLevel},
      {"gold_limit", award.iGoldLimit},
      {"level_up_max", award.iLevelUpMax},
      {"daily_award_max", award.iDailyAwardMax},
  });
  ReadPackage(section, "prop_num", award.listPackageAttri);
}

}  // namespace

void Stringutil::parseOperationInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  Append(data.m_lisContinousLoginAward,
         ConfSection{"continous_login_award"}.NumberedInts("day_{0}_3d", 1, kMostLoginDays));
  ReadPackage({"first_package"}, "prop_num_3d", data.m_lisFirstPackageAttri);
  ReadPackage({"first_crge"}, "prop_num", data.m_lisFirstCrgeAttri);
  data.m_iFirstCrgeLimitDays = ConfSection{"first_crge"}.Int("first_crge_limit_days");
  ReadPackage({"month_card"}, "prop_num_3d", data.m_lisMonthCardAttri);
  ReadRecords("vip_daily_3d_{0}", {1, kMostVipLevels}, StopAt("vip_level", 0), data.m_lisVipDailyAttri, ReadVipAward);
  ParesSection(data.m_lisReliefTimes, "relief", "relief_time");
}

bool ZQ_OperationProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_lisFirstPackageAttri = data.m_lisFirstPackageAttri;
  m_lisFirstCrgeAttri = data.m_lisFirstCrgeAttri;
  m_lisMonthCardAttri = data.m_lisMonthCardAttri;
  m_lisReliefTimes = data.m_lisReliefTimes;
  m_iFirstCrgeLimitDays = data.m_iFirstCrgeLimitDays;
  // Turns the rows into a map by VIP level, so iLevel has to differ from row to row.
  m_dicVipDailyAttri = IndexBy(data.m_lisVipDailyAttri, &VipDailyAwardAttribute::iLevel, "vip_daily_3d");
  return true;
}

int ZQ_OperationProfiles::GetReliefTimeIndex(int iReliefIndex) {
  REPLACEABLE(iReliefIndex);
  // Without this, std::clamp would get 1 as its lower and 0 as its upper bound, which is
  // undefined.
  if (m_lisReliefTimes.empty()) return 0;
  // The index counts from 1 and is held to the list: with times 60, 120 and 300, index 0 gives 60,
  // 2 gives 120 and 9 gives 300.
  return m_lisReliefTimes[std::clamp<int>(iReliefIndex, 1, m_lisReliefTimes.size()) - 1];
}
