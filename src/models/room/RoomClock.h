#pragma once

#include "data/global/Ticks.h"

// The time of all that a room's models remember: UTC, counted from the start of the year 1.
inline int64_t RoomNowMs() { return ticks::UtcNow() / ticks::kPerMs; }
inline int64_t RoomNowSeconds() { return ticks::UtcSeconds(); }

// The steps by which fish, guns, shots and drops move.
inline constexpr int kRoomStepsASecond = 20;
inline constexpr float kRoomStepSeconds = 1.f / kRoomStepsASecond;
