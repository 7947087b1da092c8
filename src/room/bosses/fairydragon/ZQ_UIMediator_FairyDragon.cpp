#include "room/bosses/fairydragon/ZQ_FairyDragonTurntablePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  if (const auto panel = ui.Existing<ZQ_FairyDragonTurntablePanel>()) panel->RemovePlayer(seat);
}

bool HoldsShows(ZQ_UIMediator& ui) {
  const auto panel = ui.Existing<ZQ_FairyDragonTurntablePanel>();
  return panel && panel->gameObject->ActiveSelf();
}

const HudHooks kHooks({.seatLeft = SeatLeft, .holdsShows = HoldsShows});

}  // namespace
