/*
 * Registers at static initialisation how the HUD reaches this panel: its seat, its state and
 * departures.
 */
#include "room/bosses/taiyi/ZQ_TaiyiPanel.h"
#include "room/hud/HudRoutes.h"

namespace {

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_TaiyiPanel>,
                       .holdsShows = IsUp<ZQ_TaiyiPanel>,
                       .shownSeat = ShownSeat<&ZQ_TaiyiPanel::m_iDisPlayPos>,
                       .fillsScreen = true});

}  // namespace
