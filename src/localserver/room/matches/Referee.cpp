#include "localserver/room/matches/Referee.h"

#include "localserver/economy/Grants.h"
#include "localserver/room/matches/Ranking.h"
#include "localserver/room/missions/Missions.h"
#include "localserver/room/play/Catch.h"

namespace localserver {

namespace {

void TellScore(Player& player, Catch& caught) {
  Contest* contest = RunningContest(player);
  if (!contest) return;
  contest->points += caught.Points();
  caught.head.cIsMatchShot = 0;  // it is one: the field's name is the wrong way round
  caught.head.usCurMatchPoint = std::min<int>(contest->points, UINT16_MAX);
  caught.head.usCurMatchShotNum = contest->shotsLeft;
}

void AddMissionPoints(Player& player, int points) {
  if (Contest* contest = RunningContest(player)) contest->points += points;
}

void CountForMission(Player& player, const Kill& kill) {
  if (RunningContest(player)) player.Get<Missions>().Count(kill);
}

const RoomHooks kHooks({.closingCatch = TellScore, .fishKilled = CountForMission});

}  // namespace

Outcome Conclude(Player& player, MatchKind kind, int moreBonus, const GemAward& award) {
  constexpr int kWhole = 1000;  // bonuses count in tenths of a percent
  Contest& contest = ContestOf(player.account, kind);
  Outcome outcome{.points = contest.points};
  outcome.finalPoints = outcome.points + int64_t{outcome.points} * (contest.bonus + moreBonus) / kWhole;
  const bool isFirst = contest.Best() < award.leastPoints && outcome.finalPoints >= award.leastPoints;
  if (isFirst) outcome.gems = Grant(player.account, kGems, award.gems);
  contest.End(outcome.finalPoints);
  outcome.rank = Ranking::OfDay(player.room.server.ledger, kind).RankOf(contest.Best());
  return outcome;
}

void Referee::BeginMissions() {
  if (RunningContest(player_)) player_.Get<Missions>().Begin(AddMissionPoints);
}

// A client that has just come back to the end of an attempt needs a moment until it can show it.
void Referee::Tick() {
  constexpr int kPatience = 2 * kTicksASecond;
  ticksSinceEnd_ = IsOver() ? ticksSinceEnd_ + 1 : 0;
  if (ticksSinceEnd_ != kPatience) return;
  player_.Get<Missions>().End();
  announceEnd(player_);
}

bool Referee::IsOver() const {
  const Contest* contest = RunningContest(player_);
  const Gunner& gunner = player_.Get<Gunner>();
  return announceEnd && contest && contest->shotsLeft < 1 && gunner.hasSatDown && !gunner.HasShotsInFlight();
}

}  // namespace localserver
