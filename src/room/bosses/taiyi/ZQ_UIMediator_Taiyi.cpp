#include "room/bosses/taiyi/ZQ_TaiyiPanel.h"
#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  if (const auto panel = ui.Existing<ZQ_TaiyiPanel>()) panel->RemovePlayer(seat);
}

bool HoldsShows(ZQ_UIMediator& ui) {
  const auto panel = ui.Existing<ZQ_TaiyiPanel>();
  return panel && panel->gameObject->ActiveSelf();
}

const HudHooks kHooks({.seatLeft = SeatLeft, .holdsShows = HoldsShows});

}  // namespace
