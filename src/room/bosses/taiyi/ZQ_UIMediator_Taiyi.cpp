#include "room/hud/HudRoutes.h"

namespace {

bool HoldsShows(ZQ_UIMediator& ui) {
  PENDING(ZQ_TaiyiPanel, "true if it exists and shows");
  return false;
}

const HudHooks kHooks({.holdsShows = HoldsShows});

}  // namespace
