#pragma once

#include "engine/core/Clock.h"

// The time of all that a room's models remember. What happens to the clock on the wall doesn't touch it.
inline int64_t RoomNowMs() { return Clock::SteadyMs(); }
inline int64_t RoomNowSeconds() { return RoomNowMs() / 1000; }

// The steps by which fish, guns, shots and drops move.
inline constexpr int kRoomStepsASecond = 20;
inline constexpr float kRoomStepSeconds = 1.f / kRoomStepsASecond;
