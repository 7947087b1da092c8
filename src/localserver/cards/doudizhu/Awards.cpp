// What a game brings beside gold: the rubies of its task, now and then a surprise, and the gifts of a new level.

#include "localserver/cards/doudizhu/DouDizhu.h"
#include "localserver/economy/Grants.h"

using namespace KXDDZ;

namespace localserver::doudizhu {

namespace {

// One entry for each point that can be on offer, two free and three to unlock, in the same order.
constexpr std::array<int32_t, 5> kTaskRubies = {1, 2, 3, 5, 8};  // for each base point on offer
constexpr double kChanceOfASurprise = 0.05;                      // after a win
constexpr int kSurpriseRubies = 5;
constexpr int kGamesForLevel[] = {3, 10, 25, 50};  // from level 2 on

// Checks only how the game was won, not whether: `BookAwards` has to rule out a loss first.
bool Fulfils(const Round& round, int seat, int task) {
  const auto hasPlayed = [&](int firstType, int lastType) {
    // Relies on the types of one family having consecutive numbers.
    return std::ranges::any_of(round.plays, [&](const Play& play) {
      return play.seat == seat && play.type >= firstType && play.type <= lastType;
    });
  };
  switch (task) {
    case kWinAsLandlord:
      return round.landlord == seat;
    case kWinAsFarmer:
      return round.landlord != seat;
    case kWinWithStraight:
      return hasPlayed(Judge::TYPE_SINGLE_SEQUENCE_CARDS, Judge::TYPE_SINGLE_SEQUENCE_TWELVE);
    case kWinWithPairRun:
      return hasPlayed(Judge::TYPE_PAIR_SEQUENCE_CARDS, Judge::TYPE_PAIR_SEQUENCE_TEN);
    case kWinWithBomb:
      return hasPlayed(Judge::TYPE_BOMB_CARD, Judge::TYPE_SUPER_BOMB_CARD);
    case kGoOutWithPair:
      // The round's last play is the one that emptied a hand, so there has to be at least one
      // play.
      return round.plays.back().seat == seat && round.plays.back().type == Judge::TYPE_PAIR_CARDS;
  }
  return false;
}

// The point's place in the list picks the rubies: 500, once unlocked, comes third and gives 3 for
// a task.
int TaskRubiesAt(const Account& account, int basePoint) {
  const std::vector<int> points = PointsOnOffer(account);
  return kTaskRubies.at(std::ranges::find(points, basePoint) - points.begin());
}

// Gives the level that this game has reached, or 0.
int CountGame(Account& account) {
  DouDizhuCareer& career = account.Get<DouDizhuCareer>();
  // Only an exact match counts, so each level's gifts are given once. The tenth game matches at
  // index 1, which makes level 3; the eleventh matches nothing and gives 0.
  const int* reached = std::ranges::find(kGamesForLevel, ++career.games);
  if (reached == std::end(kGamesForLevel)) return 0;
  const int level = reached - kGamesForLevel + 2;
  for (const Gift& gift : GiftsOfLevel(level)) {
    // Rubies are the account's gems and not a prop, so they must not land in `props`.
    if (gift.propId == KXDDZ_PROP_RUBY) {
      Grant(account, kGems, gift.count);
    } else {
      career.props[gift.propId] += gift.count;
    }
  }
  return level;
}

}  // namespace

Awards BookAwards(Account& account, const Round& round, int seat, int basePoint, Chance& chance) {
  Awards awards{.newLevel = CountGame(account)};
  // Comes before the check for a loss, so the task changes after every game, and the old one is
  // kept for judging this one.
  const int task = std::exchange(account.Get<DouDizhuCareer>().task, chance.Range(kWinAsLandlord, kLastTask + 1));
  if (round.WinOf(seat) < 0) return awards;
  if (Fulfils(round, seat, task)) awards.taskRubies = Grant(account, kGems, TaskRubiesAt(account, basePoint));
  if (chance.Happens(kChanceOfASurprise)) awards.surpriseRubies = Grant(account, kGems, kSurpriseRubies);
  return awards;
}

void SendTask(CardPlayer& player) {
  // Sends the whole table of rubies, including those for points that the player has yet to unlock.
  player.Send(KXDDZ_Msg::KXDDZ_TASKINFO_MSG, KXDDZTaskInfoNotice{.iTaskID = player.account.Get<DouDizhuCareer>().task,
                                                                 .iAwardID = KXDDZ_PROP_RUBY,
                                                                 .iAwardValue = kTaskRubies});
}

}  // namespace localserver::doudizhu
