/*
 * Tells the HUD when the fire lord's panel is busy: its claw counts for `holdsShows`, its banner
 * for `holdsSmallShows`. A panel that doesn't exist yet holds neither.
 */
#include "room/bonus/firelord/ZQ_FireLordZhuaZhuaLePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

bool HoldsShows(ZQ_UIMediator& ui) {
  const auto panel = ui.Existing<ZQ_FireLordZhuaZhuaLePanel>();
  return panel && panel->IsClawShown();
}

bool HoldsSmallShows(ZQ_UIMediator& ui) {
  const auto panel = ui.Existing<ZQ_FireLordZhuaZhuaLePanel>();
  return panel && panel->IsBannerShown();
}

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_FireLordZhuaZhuaLePanel>,
                       .holdsShows = HoldsShows,
                       .holdsSmallShows = HoldsSmallShows});

}  // namespace
