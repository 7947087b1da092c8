#include "room/bosses/panda/ZQ_PandaFishPanel.h"
#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  if (const auto panel = ui.Existing<ZQ_PandaFishPanel>()) panel->RemovePlayer(seat);
}

bool HoldsShows(ZQ_UIMediator& ui) {
  const auto panel = ui.Existing<ZQ_PandaFishPanel>();
  return panel && panel->gameObject->ActiveSelf();
}

const HudHooks kHooks({.seatLeft = SeatLeft, .holdsShows = HoldsShows});

}  // namespace
