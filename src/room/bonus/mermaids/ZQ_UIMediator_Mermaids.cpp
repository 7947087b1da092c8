#include "room/bonus/mermaids/ZQ_MakoMermaidsPanel.h"
#include "room/bonus/mermaids/ZQ_MakoMermaidsSmallPanel.h"
#include "room/bonus/mermaids/ZQ_MermaidsTreasurePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

// A shop that was closed while its shell opened still shows the pearl.
bool HoldsShows(ZQ_UIMediator& ui) {
  const auto shop = ui.Existing<ZQ_MakoMermaidsPanel>();
  const auto treasure = ui.Existing<ZQ_MermaidsTreasurePanel>();
  return (shop && (shop->gameObject->ActiveSelf() || shop->IsPending(&ZQ_MakoMermaidsPanel::OpenTreasurePanel))) ||
         (treasure && treasure->gameObject->ActiveSelf());
}

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_MakoMermaidsSmallPanel>, .holdsShows = HoldsShows});

}  // namespace
