/*
 * Registers SeatLeft to run when a player leaves a seat.
 */
#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) { PENDING(ZQ_StormSkillSmallPanel, "RemovePlayer(seat), if it exists"); }

const HudHooks kHooks({.seatLeft = SeatLeft});

}  // namespace
