#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) { PENDING(ZQ_FireLordZhuaZhuaLePanel, "RemovePlayer(seat), if it exists"); }

bool HoldsShows(ZQ_UIMediator& ui) {
  PENDING(ZQ_FireLordZhuaZhuaLePanel, "true if it exists and its m_objZhuaZi is active");
  return false;
}

bool HoldsSmallShows(ZQ_UIMediator& ui) {
  PENDING(ZQ_FireLordZhuaZhuaLePanel, "true if it exists and its fishBanner shows");
  return false;
}

const HudHooks kHooks({.seatLeft = SeatLeft, .holdsShows = HoldsShows, .holdsSmallShows = HoldsSmallShows});

}  // namespace
