#pragma once

#include "data/Records.h"
#include "data/profiles/matches/MatchRecords.h"

struct ZQ_ConfGameData;

struct WeekChampionAward {
  std::vector<int> awardIds;
  std::vector<int> awardNums;
  int m_agentType = 0;  // -1: for all
};

// A number that the text lacks is -1.
struct MatchConfAttribute {
  int m_iMinBet = 0;
  int m_iMaxSignUpCount = 0;
  int m_iInitRedGemCost = 0;  // a repeated sign-up costs this, and so much more for each one before it, up to a cap
  int m_iRedGemAddOnce = 0;
  int m_iMaxRedGemCost = 0;
  int m_iMaxShotNum = 0;
  int m_iRedGemAward = 0;
  std::string m_szOpenTime;
  int m_iSignScoreAddOnce = 0;  // the score bonus for each repeated sign-up, and its cap
  int m_iMaxSignScoreAdd = 0;
  int m_iMatchChangeBetMin = 0;
  std::vector<int> m_lisOpenRoom;
};

// The score that a high bet earns, in tenths of a percent: from a least bet on, so much for each step, up to a cap,
// which the highest bet of all has in any case.
struct MatchPrivilege {
  int m_iMinBetAdd = 0;
  int m_iPerBetAdd = 0;
  int m_iPerAdd = 0;
  int m_iMaxAdd = 0;

  int BonusOf(int bet, int highestBet) const;
};

// The match for ranking prizes. It has no prizes until `reflashConfig` has picked those of the client's agent type.
class ZQ_MatchProfiles {
 public:
  static bool ParseConf(ZQ_ConfGameData& data);
  static void reflashConfig();
  // The best rank first. The operations on prizes below go by the client's own type of agent.
  static Records<MatchAttribute> PrizesFor(int agentType);
  static std::shared_ptr<WeekChampionAward> WeekAwardFor(int agentType);

  static bool GetIsOpenRoom(int iRoomID);
  // Of a score bonus, which is given in tenths of a percent.
  static std::string BonusText(int tenths);
  static int GetMinBet();
  static std::shared_ptr<MatchConfAttribute> GetMatchConf();
  static std::shared_ptr<MatchRule> GetMatchRule();
  static std::shared_ptr<MatchPrivilege> GetMatchPrivilege();

  static std::shared_ptr<MatchAttribute> GetMatchAttrByOrder(int iOrder);
  static int GetRankLev(int iCurRank);  // the place of the rank's prize, from 0; -1 without one
  static int getLastRank();
  static std::shared_ptr<WeekChampionAward> getWeekAward();

 private:
  static inline bool _loaded = false;
  static inline Records<MatchAttribute> m_lisMatchAttribute;
  static inline Records<MatchAttribute> m_reakMatchAttribute;  // those of the agent type, by rank
  static inline Records<WeekChampionAward> m_listWeekAward;
  static inline std::shared_ptr<WeekChampionAward> weekAward;
  static std::shared_ptr<MatchConfAttribute> m_matchConfAttribute;
  static std::shared_ptr<MatchRule> m_matchRule;
  static std::shared_ptr<MatchPrivilege> m_matchPrivilege;
};
