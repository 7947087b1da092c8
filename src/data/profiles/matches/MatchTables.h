#pragma once

#include <algorithm>

#include "data/Records.h"
#include "data/profiles/matches/MatchRecords.h"
#include "engine/core/MergeSort.h"

// What the profiles of the three kinds of match share.
namespace match_tables {

constexpr int kEveryAgent = -1;

inline bool IsFor(int rowAgent, int agent) { return rowAgent == kEveryAgent || rowAgent == agent; }

// From the text in the shared reader.
std::vector<MatchAttribute> ReadPrizes();
void ReadWindows(std::string_view pattern, Records<TimeIntervalAttri>& windows);
void ReadRules(const std::string& section, MatchRule& rule);  // all but the rank rule

// The agent's prizes, the best rank first.
template <class Prize>
Records<Prize> PrizesFor(Records<Prize> prizes, int agent) {
  std::erase_if(prizes, [=](const auto& prize) { return !IsFor(prize->m_agentType, agent); });
  MergeSort(prizes, [](const auto& a, const auto& b) { return a->CompareTo(*b); });
  return prizes;
}

// By the server's time.
bool IsOpenNow(const Records<TimeIntervalAttri>& windows);
// Names the first two.
std::string OpeningText(const Records<TimeIntervalAttri>& windows);

}  // namespace match_tables
