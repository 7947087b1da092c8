#include "room/bosses/taiyi/ZQ_TaiyiPanel.h"
#include "room/hud/HudRoutes.h"

namespace {

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_TaiyiPanel>, .holdsShows = IsUp<ZQ_TaiyiPanel>});

}  // namespace
