#include "room/bonus/mermaids/ZQ_MakoMermaidsPanel.h"
#include "room/bonus/mermaids/ZQ_MakoMermaidsSmallPanel.h"
#include "room/bonus/mermaids/ZQ_MermaidsTreasurePanel.h"
#include "room/hud/HudRoutes.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  if (const auto panel = ui.Existing<ZQ_MakoMermaidsSmallPanel>()) panel->RemovePlayer(seat);
}

// A shop that was closed while its shell opened still shows the pearl.
bool HoldsShows(ZQ_UIMediator& ui) {
  const auto shop = ui.Existing<ZQ_MakoMermaidsPanel>();
  const auto treasure = ui.Existing<ZQ_MermaidsTreasurePanel>();
  return (shop && (shop->gameObject->ActiveSelf() || shop->IsPending(&ZQ_MakoMermaidsPanel::OpenTreasurePanel))) ||
         (treasure && treasure->gameObject->ActiveSelf());
}

const HudHooks kHooks({.seatLeft = SeatLeft, .holdsShows = HoldsShows});

}  // namespace
