/*
 * Hooks the peach tree's panel into the HUD and marks its show as one that fills the screen.
 */
#include "room/bosses/peachtree/ZQ_PanTaoTreePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_PanTaoTreePanel>,
                       .holdsShows = IsUp<ZQ_PanTaoTreePanel>,
                       .shownSeat = ShownSeat<&ZQ_PanTaoTreePanel::m_iDisplayPos>,
                       .fillsScreen = true});

}  // namespace
