#include "room/bosses/pigpick/ZQ_ZhuBaJiePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

bool HoldsShows(ZQ_UIMediator& ui) {
  const auto panel = ui.Existing<ZQ_ZhuBaJiePanel>();
  return panel && panel->gameObject->ActiveSelf();
}

const HudHooks kHooks({.holdsShows = HoldsShows});

}  // namespace
