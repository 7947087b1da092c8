/*
 * Passes a vacated seat on to the kylin's panel, if one exists.
 */
#include "room/bosses/kylin/ZQ_KirinUIPanel.h"
#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  if (const auto panel = ui.Existing<ZQ_KirinUIPanel>()) panel->OnRemovePlayer(seat);
}

const HudHooks kHooks({.seatLeft = SeatLeft});

}  // namespace
