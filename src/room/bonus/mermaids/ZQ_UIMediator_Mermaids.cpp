#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) { PENDING(ZQ_MakoMermaidsSmallPanel, "RemovePlayer(seat), if it exists"); }

bool HoldsShows(ZQ_UIMediator& ui) {
  PENDING(ZQ_MakoMermaidsPanel, "true if it exists and shows");
  PENDING(ZQ_MermaidsTreasurePanel, "true if it exists and shows");
  return false;
}

const HudHooks kHooks({.seatLeft = SeatLeft, .holdsShows = HoldsShows});

}  // namespace
