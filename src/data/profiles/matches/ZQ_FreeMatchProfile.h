#pragma once

#include <cstdint>

#include "data/Records.h"
#include "data/profiles/matches/MatchRecords.h"

struct ZQ_ConfGameData;

// The free match. It has no prizes until `reflashLocalData` has picked those of the client's agent type.
class ZQ_FreeMatchProfile {
 public:
  // Scripts may change these.
  static inline uint32_t FREE_MATCH_BET = 1;
  static inline int SHOT_NUM_AMOUNT = 1500;
  static inline int AWARD_GEM_POINT = 1600;
  static inline int AWARD_GEM_NUM = 20;
  static inline int AWARD_GEM_TIP_POINT = 800;
  static inline int RESIGN_UP_COST = 20;
  static inline int RESIGN_UP_ADDITION = 2;
  static inline int RESIGN_UP_MAX_ADDITION = 6;
  static inline int RESIGN_UP_MAX_NUM = 3;
  static int MIN_GUN_BET() { return 50; }

  static inline Records<TimeIntervalAttri> m_lisFreeMatchOpenTime;

  static bool ParseConf(ZQ_ConfGameData& data);
  static void reflashLocalData();
  // The best rank first. The operations on prizes below go by the client's own type of agent.
  static Records<FreeMatchAttribute> PrizesFor(int agentType);

  static Records<FreeMatchAttribute> GetAllFreeMatchAttri();
  static std::shared_ptr<FreeMatchAttribute> GetFreeMatchAttrByOrder(int iOrder);
  static std::shared_ptr<FreeMatchAttribute> GetFreeMatchAttriByRank(int iCurRank);
  static std::shared_ptr<MatchRule> GetFreeMatchRule();

  static int GetSignUpCost(int iCurSignUpNum);
  static int GetSignUpAddition(int iCurSignUpNum);
  static bool IsCanResignUp(int iCurSignUpNum);

  static bool IsFreeMatchTime();
  static std::string GetFreeMatchTime();

 private:
  static inline bool _loaded = false;
  static inline Records<FreeMatchAttribute> m_lisFreeMatchAttri;
  static inline Records<FreeMatchAttribute> m_reakFreeMatchAttri;  // those of the agent type, by rank
  static std::shared_ptr<MatchRule> m_freeMatchRule;
};
