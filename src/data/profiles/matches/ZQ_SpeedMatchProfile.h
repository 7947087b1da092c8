/*
 * Declares a class made only of static members, so its limits, tables and rules are shared by the
 * whole program and no object of it is needed. The numeric limits start with usable defaults,
 * while the record lists start empty and the rules null until something fills them.
 */
#pragma once

#include <array>

#include "data/Records.h"
#include "data/profiles/matches/MatchRecords.h"

struct ZQ_ConfGameData;

// One room type of the speed match.
struct speedMatchAttri {
  int iRoomType = 0;
  // These three lists are separate vectors, and nothing in the type keeps their lengths equal, so
  // check each length before using one index for all.
  std::vector<int> lisAwardIDs;
  std::vector<int> lisAwardNums;
  std::vector<std::string> lisAwardDes;
  int iTicketPropId = 0;
  int iTicketPrice = 0;
  int iGunMinBet = 0;
};

// The matches of three turns: the speed match, the small one, and the prop match.
class ZQ_SpeedMatchProfile {
 public:
  // This has four entries where the per-turn arrays below have three, so the last index here is
  // out of range there.
  static inline std::array<int, 4> m_iMatchMaxSignNum{40, 28, 16, 8};
  // Indexes start at 0 but GetGunBetByTurn counts turns from 1, so lower a turn number by one
  // before indexing with it.
  static inline std::array<int, 3> m_iTurnBet{10, 15, 20};
  static inline std::array<int, 3> m_iTurnLeftShotNum{1000, 600, 300};
  static inline std::array<int, 3> m_iSmallTurnLeftShotNum{800, 600, 300};
  static inline std::array<int, 3> m_iPropMatchLefShotNum{500, 300, 150};
  static inline int m_iPropMatchRoomCreateCost = 10;
  static inline int m_iPropMatchSignUpInfullLimit = 50000;
  static inline int m_iFastMatchZhongjiSignUpInfullLimit = 50000;
  static inline Records<speedMatchAttri> m_lisSpeedMatchAttri;
  static inline Records<TimeIntervalAttri> m_lisSpeedMatchTime;
  static inline Records<TimeIntervalAttri> m_lisPropMatchTime;  // no text fills it
  static inline Records<TimeIntervalAttri> m_lisSmallSpeedMatchTime;
  static inline std::shared_ptr<MatchRule> m_speedMatchRule;
  static inline std::shared_ptr<MatchRule> m_smallSpeedMatchRule;
  static inline std::shared_ptr<MatchRule> m_propMatchRule;
  static inline int m_iFreeSpeedMatchMaxMoney = 0;

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::shared_ptr<speedMatchAttri> GetSpeedMatchAttrByRoomType(int iRoomType);
  static int GetFastMatchLastRank(bool bIsSmallFastMatch, bool bPropMatch);
  static int GetFastMatchPromotionRank(bool bIsSmallFastMatch, bool bPropMatch);
  static int GetGunBetByTurn(int iCurTurn);  // from 1

  // The small match keeps the hours of the big one.
  static bool IsSpeedMatchTime();
  static bool IsSmallSpeedMatchTime();
  static std::string GetSpeedMatchOpenTime();
  static std::string GetSmallSpeedMatchOpenTime();

 private:
  static inline bool _loaded = false;
};
