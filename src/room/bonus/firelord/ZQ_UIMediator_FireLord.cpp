#include "room/bonus/firelord/ZQ_FireLordZhuaZhuaLePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  if (const auto panel = ui.Existing<ZQ_FireLordZhuaZhuaLePanel>()) panel->RemovePlayer(seat);
}

bool HoldsShows(ZQ_UIMediator& ui) {
  const auto panel = ui.Existing<ZQ_FireLordZhuaZhuaLePanel>();
  return panel && panel->IsClawShown();
}

bool HoldsSmallShows(ZQ_UIMediator& ui) {
  const auto panel = ui.Existing<ZQ_FireLordZhuaZhuaLePanel>();
  return panel && panel->IsBannerShown();
}

const HudHooks kHooks({.seatLeft = SeatLeft, .holdsShows = HoldsShows, .holdsSmallShows = HoldsSmallShows});

}  // namespace
