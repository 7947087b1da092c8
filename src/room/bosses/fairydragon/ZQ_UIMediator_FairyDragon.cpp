/*
 * Connects the turntable panel to the HUD's hooks for departing seats, running shows and the seat
 * being shown.
 */
#include "room/bosses/fairydragon/ZQ_FairyDragonTurntablePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_FairyDragonTurntablePanel>,
                       .holdsShows = IsUp<ZQ_FairyDragonTurntablePanel>,
                       .shownSeat = ShownSeat<&ZQ_FairyDragonTurntablePanel::m_iDisplayPos>});

}  // namespace
