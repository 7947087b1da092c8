#pragma once

#include "data/Records.h"
#include "data/profiles/PackageAttribute.h"

struct ZQ_ConfGameData;

struct VipDailyAwardAttribute {
  int iLevel = 0;
  Records<PackageAttribute> listPackageAttri;
  int iGoldLimit = 0;
  int iLevelUpMax = 0;
  int iDailyAwardMax = 0;
};

// What the game gives away: the contents of packages, the VIPs' daily awards, and relief for those who are broke.
class ZQ_OperationProfiles {
 public:
  static inline Records<PackageAttribute> m_lisFirstPackageAttri;
  static inline Records<PackageAttribute> m_lisFirstCrgeAttri;
  static inline Records<PackageAttribute> m_lisMonthCardAttri;
  static inline RecordMap<int, VipDailyAwardAttribute> m_dicVipDailyAttri;
  static inline int m_iFirstCrgeLimitDays = 0;
  static inline std::vector<int> m_lisReliefTimes;

  static bool ParseConfig(ZQ_ConfGameData& data);

  // The seconds to wait for the day's n-th relief, from 1; beyond the list, those of its nearer end.
  static int GetReliefTimeIndex(int iReliefIndex);

 private:
  static inline bool _loaded = false;
};
