#include "room/bonus/thor/ZQ_SmallThorPanel.h"
#include "room/bonus/thor/ZQ_ThorPanel.h"
#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  if (const auto panel = ui.Existing<ZQ_SmallThorPanel>()) panel->RemovePlayer(seat);
}

bool HoldsShows(ZQ_UIMediator& ui) {
  const auto panel = ui.Existing<ZQ_ThorPanel>();
  return panel && panel->gameObject->ActiveSelf();
}

const HudHooks kHooks({.seatLeft = SeatLeft, .holdsShows = HoldsShows});

}  // namespace
