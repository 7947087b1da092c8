#pragma once

#include <string>

// A prize by final rank.
struct MatchAttribute {
  int m_iOrder = 0;  // its place in the prize table
  int m_iAwardType = 0;
  int m_iLastRank = 0;            // the last that wins it
  std::string m_szAwardDescribe;  // the count, as it is shown
  int m_agentType = 0;            // -1: for all
  int real_num = 0;

  int CompareTo(const MatchAttribute& other) const {
    return (m_iLastRank > other.m_iLastRank) - (m_iLastRank < other.m_iLastRank);
  }
};

struct FreeMatchAttribute : MatchAttribute {};

struct MatchRule {
  std::string m_szSignRule;
  std::string m_szMatchRule;
  std::string m_szRankRule;
  std::string m_szAwardRule;
};

// A daily opening window, such as "12:00" to "14:00". It doesn't reach past midnight.
struct TimeIntervalAttri {
  std::string szStartTime;
  std::string szEndTime;
};
