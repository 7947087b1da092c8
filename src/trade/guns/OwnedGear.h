#pragma once

#include <cstdint>
#include <optional>
#include <vector>

// A gun or wings that the own player has, as the seat in a fishing room tells it, and the lobby's model elsewhere.
struct OwnedGear {
  uint32_t uuid = 0;
  int id = 0;
  bool isWing = false;
  bool isEquipped = false;  // of guns; the player's node names the wings
  int level = 0;
  bool isForEver = false;
  int endsAt = 0;  // Unix seconds
  bool effectIsOn = false;

  // 0 or less once its time is up.
  int SecondsLeft() const;
  bool IsOverdue() const { return !isForEver && SecondsLeft() <= 0; }
};

namespace owned_gear {

// False before the first lobby, when nothing is known of what the player has.
bool IsKnown();
std::vector<OwnedGear> All();
std::optional<OwnedGear> Find(int id);
// By its unique id, else by its own.
std::optional<OwnedGear> Find(uint32_t uuid, int id);
// True also of what the player doesn't have.
bool IsOverdue(int id);

// The ids of what was worn though its time was up, and so was replaced on the way into a room, which then tells of it.
inline std::vector<int> replaced;

}  // namespace owned_gear
