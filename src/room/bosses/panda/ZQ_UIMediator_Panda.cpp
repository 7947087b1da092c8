/*
 * Hooks the panda's panel into the HUD: leaving seats, running shows and the seat shown.
 */
#include "room/bosses/panda/ZQ_PandaFishPanel.h"
#include "room/hud/HudRoutes.h"

namespace {

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_PandaFishPanel>,
                       .holdsShows = IsUp<ZQ_PandaFishPanel>,
                       .shownSeat = ShownSeat<&ZQ_PandaFishPanel::m_iDisplayPos>});

}  // namespace
