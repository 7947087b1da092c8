/*
 * Hooks both panels into the HUD: the small one forgets seats that are left, the large one holds
 * shows while it is up.
 */
#include "room/bonus/thor/ZQ_SmallThorPanel.h"
#include "room/bonus/thor/ZQ_ThorPanel.h"
#include "room/hud/HudRoutes.h"

namespace {

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_SmallThorPanel>, .holdsShows = IsUp<ZQ_ThorPanel>});

}  // namespace
