#pragma once

#include <cstdint>
#include <span>
#include <vector>

// What table and server must agree on, though no message says it.
namespace KXDDZ {

// The number of a task, which also names its pictures. Each takes a won game.
enum Task {
  kWinAsLandlord = 1,
  kWinAsFarmer,
  kWinWithStraight,
  kWinWithPairRun,
  kWinWithBomb,  // or with a rocket or a super bomb
  kGoOutWithPair,
  kLastTask = kGoOutWithPair,
};

struct Gift {
  int propId = 0;  // a `KXDDZProp`
  int count = 0;
};

// What comes with a new level. The table adds it by itself when it hears of the level.
std::vector<Gift> GiftsOfLevel(int level);

// The tier of the draw that a pool has reached: the last whose threshold it is above, or the first.
int TierOfPool(int64_t pool, std::span<const int64_t> thresholds);

// What the table shows of a big hand, and for how many seconds it then holds the next messages back.
enum class HandShow { None, Train, TwoTrains, Plane, Bomb, Rocket, SuperBomb };
HandShow ShowOf(int type);
float SecondsOf(HandShow show);
inline constexpr float kLastPlayExtraSeconds = 1;

}  // namespace KXDDZ
