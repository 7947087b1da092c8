/*
 * Provides the prizes, rules, opening hours and sign-up terms of the free match.
 * `parseFreeMatchInfo` fills `ZQ_ConfGameData`, `ParseConf` takes the tables over once, and
 * `reflashLocalData` then picks and sorts the prizes for the current agent type. That order
 * matters, since the prize getters see only the picked list. When the agent type changes,
 * `reflashLocalData` has to run again.
 */
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/matches/MatchTables.h"
#include "engine/reflect/Replaceable.h"

// Starts as an empty rule, so `GetFreeMatchRule` has an object to return even before `ParseConf`.
std::shared_ptr<MatchRule> ZQ_FreeMatchProfile::m_freeMatchRule = std::make_shared<MatchRule>();

void Stringutil::parseFreeMatchInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  for (const MatchAttribute& prize : match_tables::ReadPrizes()) {
    data.m_lisFreeMatchAttri.push_back(std::make_shared<FreeMatchAttribute>(FreeMatchAttribute{prize}));
  }
  match_tables::ReadWindows("free_match_time_{0}", data.m_lisFreeMatchOpenTime);
  match_tables::ReadRules("match_rule", *data.m_freeMatchRule);
  // Read here because `match_tables::ReadRules` leaves out the rank rule.
  data.m_freeMatchRule->m_szRankRule = ConfSection{"match_rule"}.Passage("rank_rule");
}

bool ZQ_FreeMatchProfile::ParseConf(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_lisFreeMatchAttri = data.m_lisFreeMatchAttri;
  m_freeMatchRule = data.m_freeMatchRule;
  m_lisFreeMatchOpenTime = data.m_lisFreeMatchOpenTime;
  return true;
}

void ZQ_FreeMatchProfile::reflashLocalData() {
  REPLACEABLE();
  m_reakFreeMatchAttri = PrizesFor(ZQ_GlobalData::g_freeMatchAgentType);
}

Records<FreeMatchAttribute> ZQ_FreeMatchProfile::PrizesFor(int agentType) {
  // The full table is passed by value, so filtering it for one agent type leaves it whole for the
  // next.
  return match_tables::PrizesFor(m_lisFreeMatchAttri, agentType);
}

Records<FreeMatchAttribute> ZQ_FreeMatchProfile::GetAllFreeMatchAttri() {
  REPLACEABLE();
  return m_reakFreeMatchAttri;
}

std::shared_ptr<FreeMatchAttribute> ZQ_FreeMatchProfile::GetFreeMatchAttrByOrder(int iOrder) {
  REPLACEABLE(iOrder);
  // Order and position agree as long as no prize before it was filtered out or moved, so the
  // position is tried first. The search by order runs only if another prize stands there; with
  // nothing at that position the result is null at once.
  const auto atThatPlace = ItemAt(m_reakFreeMatchAttri, iOrder);
  if (!atThatPlace || atThatPlace->m_iOrder == iOrder) return atThatPlace;
  return FindRecord(m_reakFreeMatchAttri, &FreeMatchAttribute::m_iOrder, iOrder);
}

std::shared_ptr<FreeMatchAttribute> ZQ_FreeMatchProfile::GetFreeMatchAttriByRank(int iCurRank) {
  REPLACEABLE(iCurRank);
  // Relies on the list being sorted by last rank. With last ranks 1, 3 and 10, rank 2 gets the
  // prize for 3, and rank 11 gets none.
  return FindRecordIf(m_reakFreeMatchAttri, [=](const auto& prize) { return prize.m_iLastRank >= iCurRank; });
}

std::shared_ptr<MatchRule> ZQ_FreeMatchProfile::GetFreeMatchRule() {
  REPLACEABLE();
  return m_freeMatchRule;
}

int ZQ_FreeMatchProfile::GetSignUpCost(int iCurSignUpNum) {
  REPLACEABLE(iCurSignUpNum);
  // The price is the same however often the player has signed up.
  return RESIGN_UP_COST;
}

int ZQ_FreeMatchProfile::GetSignUpAddition(int iCurSignUpNum) {
  REPLACEABLE(iCurSignUpNum);
  // Grows by a fixed step up to the cap: with a step of 5 and a cap of 20, 3 sign-ups give 15 and
  // 6 give 20.
  return std::min(RESIGN_UP_MAX_ADDITION, iCurSignUpNum * RESIGN_UP_ADDITION);
}

bool ZQ_FreeMatchProfile::IsCanResignUp(int iCurSignUpNum) {
  REPLACEABLE(iCurSignUpNum);
  // The limit itself still passes: with a limit of 3, a count of 3 is accepted and 4 is not.
  return iCurSignUpNum <= RESIGN_UP_MAX_NUM;
}

bool ZQ_FreeMatchProfile::IsFreeMatchTime() {
  REPLACEABLE();
  return match_tables::IsOpenNow(m_lisFreeMatchOpenTime);
}

std::string ZQ_FreeMatchProfile::GetFreeMatchTime() {
  REPLACEABLE();
  return match_tables::OpeningText(m_lisFreeMatchOpenTime);
}
