#pragma once

#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

// The bet ladder, and the few settings that many features share.
class ZQ_GlobalInfoProfiles {
 public:
  static inline std::vector<int> m_listAllBets;  // ascending
  static inline std::vector<int> m_listAllBetGolds;
  static inline std::vector<int> m_listDeprecatedBets;  // one for each bet: not 0 when it is no longer offered
  static inline std::vector<int> m_listGiftBets;
  static inline std::vector<int> m_listUpgradeStarNum;  // by star level, the fragments for the next
  static inline int m_iCheckDownLoadTimeGap = 0;
  static inline std::string m_strLumioName;  // the official account on the social platform
  static inline int m_iFreeCardSplitMinGunBet = 0;
  static inline OrderedMap<int, std::string> m_dicSitDownErrorMsg;
  // The life counters with which shots start. The configured values aren't taken over.
  static inline int m_iMySelfInsuranceTime = 750;
  static inline int m_iOtherInsuranceTime = 600;
  static inline int m_iChangeLobbyUI = 0;  // 1: the New Year lobby

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::string GetNotExpectedSitDownError(int iErrorType);

 private:
  static inline bool _loaded = false;
};
