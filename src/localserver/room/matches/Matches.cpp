// The doors of the two matches, and the awards of their rankings.

#include "data/global/Features.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/core/Strings.h"
#include "localserver/GameData.h"
#include "localserver/drive/Controls.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/mail/Mailbox.h"
#include "localserver/room/matches/Ranking.h"
#include "net/records/lobby/MailRecords.h"

namespace localserver {

namespace {

void OpenArena(Caller&, LoginReply& reply) {
  constexpr int kMatches =
      1 << static_cast<int>(FUNC_TYPE_OPEN::MATCH) | 1 << static_cast<int>(FUNC_TYPE_OPEN::ALL_MATCH);
  // Both masks get the two bits by OR, so features that others have opened stay open.
  reply.user.funcOpenType |= kMatches;
  reply.user.appOpenType |= kMatches;
}

// In the rooms, the way there and the match's panel are open only to those who have the right to it.
void AdmitToPrizeMatch(Caller&, AuthenticationReply& reply) {
  reply.parameters.SetSwitch(login_switches::kSecondWord, login_switches::kMayJoinMatch);
}

// The amount is kept as text in the prize record and has to be parsed as a number.
Item AwardOf(const MatchAttribute& prize) { return {prize.m_iAwardType, str::Parse<int64_t>(prize.m_szAwardDescribe)}; }

template <class Prize>
std::optional<Item> AwardFor(const Records<Prize>& prizes, int rank) {
  // Takes the first prize whose last rank reaches this one, which needs the records in rising
  // order. With last ranks 1, 3 and 10, rank 2 wins the second prize and rank 11 none.
  const auto won = std::ranges::find_if(prizes, [=](const auto& prize) { return prize->m_iLastRank >= rank; });
  // Rank 0 means that no points were scored. Without this check it would match the first prize.
  return rank < 1 || won == prizes.end() ? std::nullopt : std::optional(AwardOf(**won));
}

std::optional<Item> AwardFor(MatchKind kind, int rank) {
  // The two lists hold different record types, so each goes through its own instance of the
  // template.
  return kind == MatchKind::Prize ? AwardFor(ZQ_MatchProfiles::PrizesFor(0), rank)
                                  : AwardFor(ZQ_FreeMatchProfile::PrizesFor(0), rank);
}

std::string DateOf(int day) {
  // StartOf counts seconds and DateTime takes milliseconds. The result reads like 2024-03-05.
  const DateTime date = DateTime::Local(calendar::StartOf(day) * 1000);
  return fmt::format("{}-{:02}-{:02}", date.year, date.month, date.day);
}

void AwardDays(Caller& caller, MatchKind kind) {
  // Indexed by the value of MatchKind, so the order here must follow that enum.
  constexpr AwardDataItem::Ranking kRankings[] = {AwardDataItem::kPrizeMatch, AwardDataItem::kFreeMatch};
  Contest& contest = ContestOf(caller.account, kind);
  for (const auto& [day, points] : contest.results) {
    // Today is left out because its ranking can still change. With day 10 settled and today 13,
    // days 11 and 12 are looked at.
    if (day <= contest.settledDay || day >= calendar::Today()) continue;
    const int rank = Ranking::OfDay(caller.server.ledger, kind, day).RankOf(points);
    const std::optional<Item> award = AwardFor(kind, rank);
    if (award) SendRankingAward(caller.account, {DateOf(day), rank, kRankings[static_cast<int>(kind)]}, *award);
  }
  // Moves on even when nothing was won, so the same days aren't ranked again at the next visit.
  contest.settledDay = calendar::Today() - 1;
}

// A week is settled at the first visit after it.
void AwardChampion(Caller& caller) {
  const Contest& contest = ContestOf(caller.account, MatchKind::Prize);
  const auto award = ZQ_MatchProfiles::WeekAwardFor(0);
  if (!award || award->awardIds.empty() || award->awardNums.empty() || contest.results.empty()) return;
  const int monday = calendar::MondayOf(calendar::Today());
  // Steps through whole weeks from that of the oldest remembered result. The running week is left
  // out, since its Monday is the bound.
  for (int first = calendar::MondayOf(contest.results.begin()->first); first < monday; first += calendar::kDaysAWeek) {
    const int lastDay = first + calendar::kDaysAWeek - 1;
    // A week counts as settled once its Sunday is. The mark is the one that AwardDays keeps for
    // single days.
    if (lastDay <= contest.settledDay) continue;
    // A tie at the top still gives rank 1 to each who shares it, as RankOf counts only those with
    // more points. A week without points has rank 0 and wins nothing.
    if (Ranking::OfWeek(caller.server.ledger, MatchKind::Prize, lastDay).RankOf(contest.WeekTotal(lastDay)) != 1)
      continue;
    SendRankingAward(caller.account, {DateOf(lastDay), 1, AwardDataItem::kWeeklyChampion},
                     {award->awardIds.front(), award->awardNums.front()});
  }
}

void AwardRankings(Caller& caller) {
  // The prize tables read below come from the game data, so it has to be there first.
  NeedGameData();
  AwardChampion(caller);  // first, since the days mark what is settled
  for (const MatchKind kind : {MatchKind::Prize, MatchKind::Free}) AwardDays(caller, kind);
}

// A template, so that each match gets a function of its own to put in the table of entries.
template <MatchKind kind>
Value StandingOf(ControlCall& call) {
  const Contest& contest = ContestOf(call.Who(), kind);
  const std::map<std::string, int> standing = {{"runs", contest.isRunning},
                                               {"shots", contest.shotsLeft},
                                               {"points", contest.points},
                                               {"best", contest.Best()},
                                               {"sign_ups", *contest.signUps}};
  return call.TableOf(standing);
}

// set_match(who, "prize" or "free", shots left, points)
void SetStanding(ControlCall& call) {
  const std::string name = call.At<std::string>(1);
  // Checked before the account is touched, so a wrong name changes nothing.
  if (name != "prize" && name != "free") throw std::invalid_argument("there is no match " + name);
  Contest& contest = ContestOf(call.Who(), name == "prize" ? MatchKind::Prize : MatchKind::Free);
  // Starting an attempt this way counts as a sign-up of today, though it costs nothing. One that
  // is running keeps its bonus and only has its shots and points replaced.
  if (!contest.isRunning) contest.Begin(0, 0);
  contest.shotsLeft = call.At<int>(2);
  contest.points = call.At<int>(3);
}

const LedgerEntries kEntries = {{"prize_match", StandingOf<MatchKind::Prize>},
                                {"free_match", StandingOf<MatchKind::Free>}};
const Controls kControls = {{"set_match", SetStanding}};

const ArrivalHooks kHooks({.loggingIn = OpenArena, .dayBegins = AwardRankings, .authenticating = AdmitToPrizeMatch});

}  // namespace

}  // namespace localserver
