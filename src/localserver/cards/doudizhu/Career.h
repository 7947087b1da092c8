#pragma once

#include <map>

#include "cards/doudizhu/net/Records.h"
#include "cards/doudizhu/rules/Terms.h"
#include "localserver/cards/doudizhu/Round.h"

namespace localserver {
class CardPlayer;
class Chance;
struct Account;
}  // namespace localserver

// What lasts from one game to the next: props, base points, the task, the level and the draw. Gold and rubies are the
// account's own gold and gems.
namespace localserver::doudizhu {

struct DouDizhuCareer {
  std::map<int, int> props{
      {KXDDZ::KXDDZ_PROP_GOODCARD, 1}, {KXDDZ::KXDDZ_PROP_PEEPCARD, 1}, {KXDDZ::KXDDZ_PROP_CARDREADER, 2}};
  int unlockedPoints = 0;  // beyond those that everybody has
  int task = KXDDZ::kWinAsFarmer;
  int games = 0;
  int landlordWins = 0;  // these two since the last draw
  int pool = 0;
};

// BasePoints.cpp
inline constexpr int kLowestPoint = 50;
inline constexpr int kTimesNeeded = 20;  // of the base point, in gold; with the wildcard, too
inline constexpr int kLeastGold = kLowestPoint * kTimesNeeded;
std::vector<int> PointsOnOffer(const Account& account);
int64_t GoldNeededFor(int point, int mode);
// The room's terms, and the purse: the only message that sets the client's gold, and never sent during a game.
void SendTerms(CardPlayer& player);
void SendNextPoint(CardPlayer& player);

// Props.cpp
// In rubies, in the order of a deal's record. Good cards are worth a few base points, and cost accordingly.
std::array<int32_t, 5> PropPricesAt(int basePoint);
void SendProps(CardPlayer& player);

// Draw.cpp
void AddLandlordWin(Account& account, int64_t goldWon);
void SendDrawProgress(CardPlayer& player);

// Awards.cpp
struct Awards {
  int taskRubies = 0;
  int surpriseRubies = 0;
  int newLevel = 0;
};
// Books what a round that is over has earned the seat beside its gold, and sets the next task.
Awards BookAwards(Account& account, const Round& round, int seat, int basePoint, Chance& chance);
void SendTask(CardPlayer& player);

}  // namespace localserver::doudizhu
