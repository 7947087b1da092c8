/*
 * Keeps a table's company in step with the persons there, once a second: it seats newcomers when a
 * countdown ends, asks surplus members to depart, and clears the table when no person is left. The
 * hooks act between those seconds, to free a seat as soon as the table is full and to let a member
 * applaud a win. The members' own habits come back here for a bet and for leave to win greatly.
 */
#include "localserver/room/company/Company.h"

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/core/Clock.h"
#include "engine/host/CheckedSetting.h"
#include "localserver/drive/Controls.h"
#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/company/Cast.h"
#include "localserver/room/company/LeisurelyHabits.h"

namespace localserver {

namespace {

const SwitchSetting kCompany("local_company");

// One person gets two companions and two persons get one, so three of the four seats are taken at
// the most.
constexpr size_t kMostBesidePersons[] = {0, 2, 1, 0, 0};  // by the number of persons
constexpr int kLeastWinToApplaud = 100;                   // in bets
constexpr double kApplause = 0.6;

// In seconds, the second being the first that is too long.
struct Wait {
  int least;
  int most;
};
// That is 6 to 17 seconds.
constexpr Wait kBeforeFirst{6, 18};
constexpr Wait kBeforeNext{60, 200};
constexpr Wait kAfterFarewell{15, 60};
constexpr Wait kBeforeFirstGreatWin{180, 480};
constexpr Wait kBetweenGreatWins{600, 900};

int Draw(Chance& chance, const Wait& wait) { return chance.Range(wait.least, wait.most); }

struct Invitation : State {
  // One switch for all tables of the server; this is its value until `Invite` is called.
  bool stands = !Clock::IsSimulated() && kCompany.IsOn();
};

void InviteForScript(ControlCall& call) { Company::Invite(call.server, call.At<bool>(0)); }

// Nobody plays for points without having signed up.
bool HasCompany(const Player& player) { return player.room.type != ROOM_MATCH && player.room.type != ROOM_FREE_MATCH; }

void Greet(Player& player) {
  if (HasCompany(player)) player.table->Get<Company>().MakeRoom();
}

void Applaud(Player& winner, const Kill& kill) {
  if (HasCompany(winner) && kill.points >= kLeastWinToApplaud) winner.table->Get<Company>().Applaud(winner);
}

const RoomHooks kHooks({.seated = Greet, .fishKilled = Applaud});
const Controls kControls = {{"company", InviteForScript}};

// A list of its own, so that a caller can go through it while its players leave.
std::vector<Player*> PlayersAt(const Table& table, bool company) {
  std::vector<Player*> players = table.Players();
  std::erase_if(players, [=](const Player* player) { return player->IsCompany() != company; });
  return players;
}

}  // namespace

Company::Company(Table& table)
    : table_(table),
      chance_(table.room.server.chance.Of("company")),
      secondsToNext_(Draw(chance_, kBeforeFirst)),
      secondsToGreatWin_(Draw(chance_, kBeforeFirstGreatWin)) {}

void Company::Invite(LocalServer& server, bool comes) { server.Get<Invitation>().stands = comes; }

std::vector<Player*> Company::Members() const { return PlayersAt(table_, true); }
std::vector<Player*> Company::Persons() const { return PlayersAt(table_, false); }

void Company::Tick() {
  if (++ticks_ % kTicksASecond != 0) return;
  const std::vector<Player*> members = Members();
  const size_t persons = Persons().size();
  // Without an audience there is no farewell: they leave at once, even in the middle of a show.
  if (persons == 0) {
    for (Player* member : members) member->Leave();
    return;
  }
  secondsToGreatWin_ = std::max(secondsToGreatWin_ - 1, 0);
  const size_t most = table_.room.server.Get<Invitation>().stands ? kMostBesidePersons[persons] : 0;
  // Repeated each second until the member has gone, which does no harm, as `Depart` just sets its
  // remaining time to zero.
  if (members.size() > most) members.front()->Get<LeisurelyHabits>().Depart();
  // Compares with the count of a second ago. If two have become one, the wait is drawn anew, 15 to
  // 59 seconds.
  if (members.size() < std::exchange(present_, members.size())) secondsToNext_ = Draw(chance_, kAfterFarewell);
  // The countdown stands still while there is no place for another.
  if (members.size() < most && --secondsToNext_ <= 0) SeatSomebody();
}

void Company::SeatSomebody() {
  // Drawn before the call, so that if the whole cast is out, the next attempt waits as well.
  secondsToNext_ = Draw(chance_, kBeforeNext);
  Account* account = table_.room.server.Get<Cast>().CallSomebody();
  if (!account) return;
  const int64_t bets = chance_.Range(800, 5000);
  // The purse is measured in bets: 1000 of them at a bet of 50 make 50'000. Both currencies are
  // filled, as some rooms play for energy.
  account->gold = account->energy = bets * BetFor(Cast::TasteOf(*account));
  StandIn::Seat(table_.room, *account, table_.number).Get<LeisurelyHabits>();
}

void Company::MakeRoom() {
  const std::vector<Player*> members = Members();
  if (!table_.IsFull() || members.empty()) return;
  // Preferably one with nothing under way; otherwise the first has to break off.
  const auto idle = std::ranges::find_if(members, [](Player* member) { return member->Get<StandIn>().IsIdle(); });
  (idle == members.end() ? members.front() : *idle)->Leave();
}

int Company::BetFor(int taste) const {
  const int least = std::max(ZQ_RoomProfiles::GetMinGunBet(table_.room.type), 1);
  const int most = ZQ_RoomProfiles::GetMaxGunBet(table_.room.type);
  int neighbours = least;
  for (Player* person : Persons()) neighbours = std::max(neighbours, person->Get<Gunner>().bet);
  std::vector<int> offered;
  const std::vector<int>& ladder = ZQ_GlobalInfoProfiles::m_listAllBets;
  for (size_t step = 0; step < ladder.size(); ++step) {
    const bool isOffered = ladder[step] >= least && ladder[step] <= most;
    if (isOffered && !ZQ_GlobalInfoProfiles::m_listDeprecatedBets.at(step)) offered.push_back(ladder[step]);
  }
  // With 10, 20, 50 and 100 on offer and a neighbour at 50, the step is 2. A taste of 1 leads to
  // 100, one of -1 to 20, and one of 3 is held at 100. The room must offer at least one bet.
  const int step = std::ranges::lower_bound(offered, neighbours) - offered.begin() + taste;
  return offered.at(std::clamp<int>(step, 0, offered.size() - 1));
}

// A yes starts the next wait of 10 to 15 minutes, so ask last, when all other conditions are met.
bool Company::TakeGreatWin() {
  if (secondsToGreatWin_ > 0 || table_.Get<Bosses>().IsShowWatched()) return false;
  secondsToGreatWin_ = Draw(chance_, kBetweenGreatWins);
  return true;
}

void Company::Applaud(const Player& winner) {
  std::vector<Player*> others = Members();
  // A winner may be one of the company, and nobody applauds himself.
  std::erase(others, &winner);
  if (!others.empty() && chance_.Happens(kApplause)) chance_.OneOf(others)->Get<LeisurelyHabits>().Applaud();
}

}  // namespace localserver
