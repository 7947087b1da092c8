/*
 * Ties the monkey king's score panel to the HUD's seat-left hook.
 */
#include "room/bosses/monkeyking/ZQ_SunWuKongScorePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_SunWuKongScorePanel>});

}  // namespace
