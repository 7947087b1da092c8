/*
 * Tells the HUD while this panel is holding a show.
 */
#include "room/bosses/pigpick/ZQ_ZhuBaJiePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

const HudHooks kHooks({.holdsShows = IsUp<ZQ_ZhuBaJiePanel>});

}  // namespace
