/*
 * Provides the settings, rules, prizes, weekly award and bet bonus of the ranking match.
 * `parseMatchInfo` reads the text into `ZQ_ConfGameData`, and the first `ParseConf` takes the
 * results over. `reflashConfig` must follow, and again after a change of agent type, because it
 * picks the prizes and the weekly award that the getters return. Settings, rules and bonus terms
 * don't depend on the agent and are there right after `ParseConf`.
 */
#include "data/profiles/matches/ZQ_MatchProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/matches/MatchTables.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostWeekAwards = 19;
constexpr int kMostRuleLines = 10;

// The "rank" key isn't stored; `parseMatchInfo` uses it only to tell where the sections end. A
// section without "agent_id" is for all agents.
void ReadWeekAward(const ConfSection& section, WeekChampionAward& award) {
  section.Read({
      {"award_type", award.awardIds},
      {"award_num", award.awardNums},
      {"agent_id", award.m_agentType, match_tables::kEveryAgent},
  });
}

// The -1 given with the numbers is what a missing key leaves, which keeps it apart from a real 0.
void ReadSettings(MatchConfAttribute& conf) {
  ConfSection{"match_conf"}.Read({
      {"min_bet", conf.m_iMinBet, -1},
      {"max_sign_up_count", conf.m_iMaxSignUpCount, -1},
      {"init_red_gem_cost", conf.m_iInitRedGemCost, -1},
      {"red_gem_add_once", conf.m_iRedGemAddOnce, -1},
      {"max_red_gem_cost", conf.m_iMaxRedGemCost, -1},
      {"max_shot_num", conf.m_iMaxShotNum, -1},
      {"red_gem_award", conf.m_iRedGemAward, -1},
      {"open_time", conf.m_szOpenTime},
      {"sign_score_add_once", conf.m_iSignScoreAddOnce, -1},
      {"max_sign_score_add", conf.m_iMaxSignScoreAdd, -1},
      {"match_change_bet_min_bigger", conf.m_iMatchChangeBetMin, -1},
      {"open_room", conf.m_lisOpenRoom},
  });
}

// A passage in which the key of one line ends in "_bigger".
std::string ReadRule(const ConfSection& section, const std::string& keyHead, int biggerLine) {
  std::vector<std::string> lines;
  for (int i = 0; i < kMostRuleLines; ++i) {
    // With the head "match_rule_" and `biggerLine` 1, the keys are "match_rule_0",
    // "match_rule_1_bigger", "match_rule_2" and so on up to 9. The suffix is part of the key, so a
    // wrong `biggerLine` finds no text there and cuts the passage short.
    std::string line = section.Text(keyHead + std::to_string(i) + (i == biggerLine ? "_bigger" : ""));
    // The first empty line ends the passage, so lines after a gap in the numbering are not read.
    if (line.empty()) break;
    lines.push_back(std::move(line));
  }
  return Stringutil::WithBrackets(str::Join(lines, "\n"));
}

void ReadRules(MatchRule& rule) {
  const ConfSection section{"match_rule"};
  rule.m_szSignRule = ReadRule(section, "sign_rule_", 0);
  rule.m_szMatchRule = ReadRule(section, "match_rule_", 1);
  rule.m_szRankRule = ReadRule(section, "rank_rule_", 0);
  rule.m_szAwardRule = section.Passage("award_rule");
}

void ReadPrivilege(MatchPrivilege& privilege) {
  ConfSection{"match_privilege"}.Read({
      {"min_bet_additional_bigger", privilege.m_iMinBetAdd, -1},
      {"add_bet_per_additional_bigger", privilege.m_iPerBetAdd, -1},
      {"additional_per_addbet", privilege.m_iPerAdd, -1},
      {"additional_max", privilege.m_iMaxAdd, -1},
  });
}

}  // namespace

int MatchPrivilege::BonusOf(int bet, int highestBet) const {
  // Comes before the other checks, so the highest bet gets the full bonus even if the steps
  // wouldn't reach it.
  if (bet == highestBet) return m_iMaxAdd;
  // A step below 1 covers both 0, which would divide by zero, and the -1 of a missing key.
  if (bet < m_iMinBetAdd || m_iPerBetAdd < 1) return 0;
  // The division drops an unfinished step. From 1000 on, with 10 for each 500 and a cap of 100, a
  // bet of 2200 has 2 full steps and earns 20, which is 2%. A bet of exactly 1000 earns 0.
  return std::min((bet - m_iMinBetAdd) / m_iPerBetAdd * m_iPerAdd, m_iMaxAdd);
}

// These three start as default objects, so their getters return something usable before
// `ParseConf`.
std::shared_ptr<MatchConfAttribute> ZQ_MatchProfiles::m_matchConfAttribute = std::make_shared<MatchConfAttribute>();
std::shared_ptr<MatchRule> ZQ_MatchProfiles::m_matchRule = std::make_shared<MatchRule>();
std::shared_ptr<MatchPrivilege> ZQ_MatchProfiles::m_matchPrivilege = std::make_shared<MatchPrivilege>();

void Stringutil::parseMatchInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  for (const MatchAttribute& prize : match_tables::ReadPrizes()) {
    data.m_lisMatchAttribute.push_back(std::make_shared<MatchAttribute>(prize));
  }
  ReadRecords("week_award_{0}", {1, kMostWeekAwards}, StopAt("rank", -1), data.m_lisWeekAward, ReadWeekAward);
  // The rules, privilege and settings are written into objects that `data` already holds, so these
  // pointers must not be null here.
  ReadRules(*data.m_matchRule);
  ReadPrivilege(*data.m_matchPrivilege);
  ReadSettings(*data.m_matchConfAttribute);
}

bool ZQ_MatchProfiles::ParseConf(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  // The lists are copied, but the records and the three single objects are shared with `data`, so
  // a change made through one side shows on the other.
  m_lisMatchAttribute = data.m_lisMatchAttribute;
  m_listWeekAward = data.m_lisWeekAward;
  m_matchConfAttribute = data.m_matchConfAttribute;
  m_matchRule = data.m_matchRule;
  m_matchPrivilege = data.m_matchPrivilege;
  return true;
}

void ZQ_MatchProfiles::reflashConfig() {
  REPLACEABLE();
  const int agent = ZQ_GlobalData::g_matchAgentType;
  m_reakMatchAttribute = PrizesFor(agent);
  // If no award suits the agent, the one picked earlier stays. The prizes, in contrast, are
  // replaced even by an empty list.
  if (const auto award = WeekAwardFor(agent)) weekAward = award;
}

Records<MatchAttribute> ZQ_MatchProfiles::PrizesFor(int agentType) {
  return match_tables::PrizesFor(m_lisMatchAttribute, agentType);
}

std::shared_ptr<WeekChampionAward> ZQ_MatchProfiles::WeekAwardFor(int agentType) {
  const auto isForIt = [=](const auto& award) { return match_tables::IsFor(award->m_agentType, agentType); };
  // Searches from the back, so the last suitable row wins. With a row for all followed by one for
  // agent 3, agent 3 gets the second and agent 5 the first. A row for all at the end would win for
  // everyone.
  const auto last = std::find_if(m_listWeekAward.rbegin(), m_listWeekAward.rend(), isForIt);
  return last == m_listWeekAward.rend() ? nullptr : *last;
}

bool ZQ_MatchProfiles::GetIsOpenRoom(int iRoomID) {
  REPLACEABLE(iRoomID);
  return m_matchConfAttribute && Holds(m_matchConfAttribute->m_lisOpenRoom, iRoomID);
}

std::string ZQ_MatchProfiles::BonusText(int tenths) {
  // 50 becomes "5%" and 55 becomes "5.5%".
  return tenths % 10 == 0 ? fmt::format("{}%", tenths / 10) : fmt::format("{:.1f}%", tenths / 10.0);
}

int ZQ_MatchProfiles::GetMinBet() {
  REPLACEABLE();
  // Gives 0 before `ParseConf` and -1 if the loaded text has no "min_bet".
  return FieldOr(m_matchConfAttribute, &MatchConfAttribute::m_iMinBet);
}

std::shared_ptr<MatchConfAttribute> ZQ_MatchProfiles::GetMatchConf() {
  REPLACEABLE();
  return m_matchConfAttribute;
}

std::shared_ptr<MatchRule> ZQ_MatchProfiles::GetMatchRule() {
  REPLACEABLE();
  return m_matchRule;
}

std::shared_ptr<MatchPrivilege> ZQ_MatchProfiles::GetMatchPrivilege() {
  REPLACEABLE();
  return m_matchPrivilege;
}

std::shared_ptr<MatchAttribute> ZQ_MatchProfiles::GetMatchAttrByOrder(int iOrder) {
  REPLACEABLE(iOrder);
  // The order comes from the section number in the text, so it can differ from the position that
  // `GetRankLev` returns.
  return FindRecord(m_reakMatchAttribute, &MatchAttribute::m_iOrder, iOrder);
}

int ZQ_MatchProfiles::GetRankLev(int iCurRank) {
  REPLACEABLE(iCurRank);
  // Without this check a rank of 0 or less would match the first prize, since the search below
  // takes the first last rank that isn't smaller.
  if (iCurRank <= 0) return -1;
  const auto won =
      std::ranges::find_if(m_reakMatchAttribute, [=](const auto& prize) { return prize->m_iLastRank >= iCurRank; });
  // With last ranks 1, 3 and 10, rank 4 gives 2 and rank 11 gives -1.
  return won == m_reakMatchAttribute.end() ? -1 : won - m_reakMatchAttribute.begin();
}

int ZQ_MatchProfiles::getLastRank() {
  REPLACEABLE();
  // The prizes are sorted by last rank, so the last item holds the worst rank that still wins
  // something.
  return FieldOr(LastItem(m_reakMatchAttribute), &MatchAttribute::m_iLastRank);
}

std::shared_ptr<WeekChampionAward> ZQ_MatchProfiles::getWeekAward() {
  REPLACEABLE();
  // Null until `reflashConfig` has found an award for the agent.
  return weekAward;
}
