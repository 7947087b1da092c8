/*
 * Picks a room by walking the list from its end and testing the unlocked bet and the gold against
 * each room.
 */
#include "data/profiles/FitRoom.h"

#include "data/profiles/ZQ_RoomProfiles.h"

namespace {

int ExpectedShots(int room) {
  constexpr int kUsualShots = 100;
  const int configured = ZQ_RoomProfiles::GetExpectedShowNum(room);
  return configured < 1 ? kUsualShots : configured;
}

}  // namespace

std::optional<FitRoom> FitRoom::Among(const std::vector<int>& roomTypes, int64_t unlockedBet, int64_t gold) {
  for (auto room = roomTypes.rbegin(); room != roomTypes.rend(); ++room) {
    const int lowestBet = ZQ_RoomProfiles::GetMinGunBet(*room);
    // In 64 bits, so that the product below can't overflow an int.
    const int64_t shots = ExpectedShots(*room);
    if (unlockedBet < lowestBet || gold < lowestBet * shots) continue;
    // With 2500 gold, 100 shots and 50 unlocked, the bet is 25. The test above keeps it from
    // falling below the room's lowest bet.
    return FitRoom{*room, static_cast<int>(std::min(gold / shots, unlockedBet))};
  }
  return std::nullopt;
}
