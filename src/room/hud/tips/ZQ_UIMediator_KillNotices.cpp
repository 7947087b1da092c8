#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) { PENDING(ZQ_KillFishNoticePanel, "Hide(seat), if it exists"); }

const HudHooks kHooks({.seatLeft = SeatLeft});

}  // namespace
