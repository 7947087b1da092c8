/*
 * Keeps the state of one match attempt and the best result of each recent day. Begin opens an
 * attempt, TakeShot uses up its allowance and End files the points under today's date, from which
 * Best and WeekTotal read.
 */
#include "localserver/room/matches/Contest.h"

#include "data/global/RoomTypes.h"
#include "localserver/room/session/Room.h"

namespace localserver {

namespace {

constexpr int kDaysRemembered = 30;

}  // namespace

int Contest::Best(int day) const {
  const auto result = results.find(day);
  return result == results.end() ? 0 : result->second;
}

int Contest::WeekTotal(int day) const {
  int total = 0;
  for (int each = calendar::MondayOf(day); each <= day; ++each) total += Best(each);
  return total;
}

void Contest::Begin(int shots, int bonusOnPoints) {
  isRunning = true;
  shotsLeft = shots;
  points = 0;
  bonus = bonusOnPoints;
  // Counted here, so callers must read the number of earlier sign-ups before Begin to price this
  // one.
  ++*signUps;
}

bool Contest::TakeShot() {
  if (!isRunning || shotsLeft < 1) return false;
  --shotsLeft;
  return true;
}

void Contest::End(int finalPoints) {
  isRunning = false;
  points = 0;
  // Creates an entry of 0 for the first attempt of the day, which the comparison then raises.
  int& best = results[calendar::Today()];
  best = std::max(best, finalPoints);
  // With today as day 100, day 70 stays and day 69 goes.
  std::erase_if(results, [](const auto& result) { return result.first < calendar::Today() - kDaysRemembered; });
}

Contest& ContestOf(Account& account, MatchKind kind) {
  return kind == MatchKind::Prize ? account.Get<PrizeMatch>().contest : account.Get<FreeMatch>().contest;
}

const Contest& ContestOf(const Account& account, MatchKind kind) {
  return kind == MatchKind::Prize ? account.Get<PrizeMatch>().contest : account.Get<FreeMatch>().contest;
}

Contest* RunningContest(Player& player) {
  const int room = player.room.type;
  if (room != ROOM_MATCH && room != ROOM_FREE_MATCH) return nullptr;
  Contest& contest = ContestOf(player.account, room == ROOM_MATCH ? MatchKind::Prize : MatchKind::Free);
  return contest.isRunning ? &contest : nullptr;
}

}  // namespace localserver
