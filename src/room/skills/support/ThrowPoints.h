#pragma once

#include <array>

#include "data/global/RoomTypes.h"
#include "engine/core/Maths.h"

// Where thrown gourds burst, on the plane of the guns, of which every screen shows ten units of height. The server
// names the point, and has the released fish appear there.
namespace throw_points {

using Points = std::array<Vec2, 5>;

inline constexpr int kStepsUntilBurst = 23;
inline constexpr Points kUsual{
    {Vec2(0, 0.35f), Vec2(-1.25f, 1.35f), Vec2(1.25f, 1.35f), Vec2(1.25f, -1.35f), Vec2(-1.25f, -1.35f)}};
inline constexpr Points kOfLavaAndRuin{{Vec2(2, 4), Vec2(-2, 0), Vec2(-3.5f, 0), Vec2(1.6f, 0), Vec2(1.6f, 0)}};

inline const Points& Of(int roomType) {
  return roomType == ROOM_RONGYAN || roomType == ROOM_RUIN_PALACE ? kOfLavaAndRuin : kUsual;
}

// In these rooms it bursts beside the point.
constexpr Vec2 ShiftIn(int roomType) {
  if (roomType == ROOM_FOREST) return {0, -1.75f};
  return roomType == ROOM_MACHINE ? Vec2(-1, -1.75f) : Vec2(0);
}

}  // namespace throw_points
