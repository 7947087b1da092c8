#pragma once

#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

struct VipAttribute {
  int iVipLevel = 0;
  int iCrgeNum = 0;  // the total recharge that reaches the level
  int iGunID = 0;
  int iViolentLevel = 0;
  int iSplitLevel = 0;
  int iMatchScoreAdd = 0;
  std::vector<std::string> listPrivilegeDes;
  int iVipLottTimes = 0;  // draws a day
};

// The VIP levels, which must be listed in rising order. Without any configured, a built-in table serves.
class ZQ_VipProfiles {
 public:
  static constexpr int VIP_NEED_HIDE_LEVEL = 7;

  static inline Records<VipAttribute> m_lisVipAttribute;

  static bool ParseConfig(ZQ_ConfGameData& data);
  static void SetDefaultVipData();
  static void ParseDefaultVipData(const std::string& str);

  static int GetVipLevel(int iCrgeNum);
  static bool GetIsMaxVipLev(int iVipLevel);
  static int GetVipLottTimes(int iVipLevel);
  // These three answer -1 for what isn't in the table.
  static int GetVipLevelByGun(int iGunID);
  static int GetCrgeNum(int iVipLevel);
  static int GetVipGunID(int iVipLevel);

 private:
  static inline bool _loaded = false;
};
