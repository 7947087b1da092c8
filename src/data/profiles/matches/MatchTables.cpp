/*
 * Reads the prize tables, opening windows and rule texts that the match profiles have in common,
 * and tells whether a window is open. The readers take their input from the shared config reader,
 * so a caller must first hand over its text with `BeginConfigText`. The window functions depend
 * only on the list they are given and, for `IsOpenNow`, on the server's clock.
 */
#include "data/profiles/matches/MatchTables.h"

#include "app/util/TimeUtil.h"
#include "data/config/ConfSection.h"
#include "data/profiles/TimeOfDay.h"

namespace {

constexpr int kLastPrize = 19;
constexpr int kMostWindows = 10;

MatchAttribute ReadPrize(const ConfSection& section) {
  // The section number is the prize's order, which `ReadPrizes` may still change for a special
  // prize.
  MatchAttribute prize{.m_iOrder = section.number};
  section.Read({
      {"award_type", prize.m_iAwardType},
      {"last_rank", prize.m_iLastRank},
      {"award_describe", prize.m_szAwardDescribe},
      {"agent_id", prize.m_agentType, match_tables::kEveryAgent},
      {"real_num", prize.real_num, -1},
  });
  return prize;
}

}  // namespace

std::vector<MatchAttribute> match_tables::ReadPrizes() {
  std::vector<MatchAttribute> prizes;
  const VacancyRule noPrize = StopAt("award_type", -1);
  ForSections("match_award_{0}", {0, kLastPrize}, noPrize,
              [&](const ConfSection& section) { prizes.push_back(ReadPrize(section)); });
  // A special prize stands in for the usual one of the same rank.
  ForSections("match_award_spe_{0}", {1, kLastPrize}, noPrize, [&](const ConfSection& section) {
    MatchAttribute special = ReadPrize(section);
    for (const MatchAttribute& prize : prizes) {
      // With a usual prize in section 4 and a special one in section 1, both with last rank 10,
      // the special one gets order 4. Without such a match it keeps its own section number. Both
      // prizes stay in the list, and `PrizesFor` later sorts out which agent sees which.
      if (prize.m_iLastRank == special.m_iLastRank) special.m_iOrder = prize.m_iOrder;
    }
    prizes.push_back(special);
  });
  return prizes;
}

void match_tables::ReadWindows(std::string_view pattern, Records<TimeIntervalAttri>& windows) {
  ReadRecords(pattern, {1, kMostWindows}, StopAtEmpty("start_time"), windows,
              [](const ConfSection& section, auto& window) {
                section.Read({{"start_time", window.szStartTime}, {"end_time", window.szEndTime}});
              });
}

void match_tables::ReadRules(const std::string& section, MatchRule& rule) {
  const ConfSection rules{section};
  rule.m_szSignRule = rules.Passage("sign_rule");
  rule.m_szMatchRule = rules.Passage("match_rule");
  rule.m_szAwardRule = rules.Passage("award_rule");
}

bool match_tables::IsOpenNow(const Records<TimeIntervalAttri>& windows) {
  constexpr int kMinuteMs = 60'000;
  const int now = time_of_day::Of(TimeUtil::serverRealTime());
  return std::ranges::any_of(windows, [=](const auto& window) {
    const auto start = time_of_day::Parse(window->szStartTime);
    const auto end = time_of_day::Parse(window->szEndTime);
    // Both ends are cut to the full minute and excluded. For "12:00" to "14:00", `now` must lie
    // strictly between 43,200,000 and 50,400,000 ms. A window with a time that can't be parsed
    // counts as closed, and so does an empty list.
    return start && end && now > *start - *start % kMinuteMs && now < *end - *end % kMinuteMs;
  });
}

std::string match_tables::OpeningText(const Records<TimeIntervalAttri>& windows) {
  const auto text = [&](int i) { return windows[i]->szStartTime + "-" + windows[i]->szEndTime; };
  if (windows.empty()) return "";
  // Two windows give "12:00-14:00", a line break, then "和19:00-21:00"; a third would not be shown.
  return windows.size() == 1 ? text(0) : text(0) + "\n和" + text(1);
}
