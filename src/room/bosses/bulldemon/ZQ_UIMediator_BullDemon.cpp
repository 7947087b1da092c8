/*
 * Hooks the bull demon's panel into the HUD, with its seat, its visibility and its handling of
 * leavers.
 */
#include "room/bosses/bulldemon/ZQ_MagicCattlePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_MagicCattlePanel>,
                       .holdsShows = IsUp<ZQ_MagicCattlePanel>,
                       .shownSeat = ShownSeat<&ZQ_MagicCattlePanel::m_iDisplayPos>,
                       .fillsScreen = true});

}  // namespace
