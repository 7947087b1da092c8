#pragma once

#include <cstdint>

#include "data/Records.h"
#include "data/profiles/matches/MatchRecords.h"
#include "data/rules/FreeMatch.h"

struct ZQ_ConfGameData;

// The free match. It has no prizes until `reflashLocalData` has picked those of the client's agent type.
class ZQ_FreeMatchProfile {
 public:
  // Scripts may change these, which the server doesn't hear of.
  static inline uint32_t FREE_MATCH_BET = 1;
  static inline int SHOT_NUM_AMOUNT = rules::free_match::kShots;
  static inline int AWARD_GEM_POINT = rules::free_match::kPointsForGems;
  static inline int AWARD_GEM_NUM = rules::free_match::kGemsForPoints;
  static inline int AWARD_GEM_TIP_POINT = 800;
  static inline int RESIGN_UP_COST = rules::free_match::kGemsForMore;
  static inline int RESIGN_UP_ADDITION = rules::free_match::kBonusOfEach;
  static inline int RESIGN_UP_MAX_ADDITION = rules::free_match::kHighestBonus;
  static inline int RESIGN_UP_MAX_NUM = rules::free_match::kMostMoreAttempts;
  static int MIN_GUN_BET() { return rules::free_match::kLeastGunBet; }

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
