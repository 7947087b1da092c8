#pragma once

#include <cstdint>
#include <vector>

#include "localserver/economy/Grants.h"

namespace localserver {

class Player;
struct Shot;

// How rooms of some types differ from the usual, in a constant of their feature's file:
//   const RoomRules kRules({.rooms = {ROOM_FREE_MATCH}, .takeFreeShot = UseAllowance, .takeWin = AddPoints});
class RoomRules {
 public:
  struct Row {
    std::vector<int> rooms;
    int currency = kGold;  // of shots and wins
    // Asked besides the limits on the unlocked bet, which stand in the room's row, and the limit on gold.
    bool (*admits)(const Account&) = nullptr;
    // Asked before a shot of that bet is paid for.
    bool (*letsFire)(Player&, int64_t bet) = nullptr;
    // While it is true, the bet can't be changed.
    bool (*locksBet)(Player&) = nullptr;
    // If set, shots cost no currency but what this takes; false refuses the shot.
    bool (*takeFreeShot)(Player&) = nullptr;
    // If set, wins go here and not to the account.
    void (*takeWin)(Player&, int64_t amount) = nullptr;
    // If set, a bullet catches as one of this many times its stake.
    double (*luck)(Player&, const Shot&) = nullptr;
  };

  explicit RoomRules(const Row& row);
  // The usual ones for a type that has none of its own.
  static const Row& Of(int roomType);
};

bool IsTooRich(const Account& account, int roomType);
bool MayEnter(const Account& account, int roomType);

// These go by the rules of the player's room.
bool PlaysForEnergy(const Player& player);
// In the free match shots cost nothing.
bool FiresGold(const Player& player);
// In neither a match nor a power room.
bool PlaysAtLeisure(const Player& player);
int64_t BalanceOf(const Player& player);
[[nodiscard]] bool PayForShot(Player& player, int64_t cost);
void PayWin(Player& player, int64_t amount);

}  // namespace localserver
