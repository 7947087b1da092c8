// The mermaid, who dances once for each blast, and then opens her shop.

#include "localserver/room/bosses/FishRules.h"
#include "localserver/room/bosses/mermaid/ShellShop.h"

namespace localserver {

namespace {

void OfferShells(Player& player, const Win& win) { player.Get<ShellShop>().Offer(win.bet); }

const FishRules kMermaid({.type = 174,
                          .family = Family::Staged,
                          .draw = Bursts(200, 1200, 2, 5),
                          .killed = OfferShells,
                          .pace = {.firstBlast = 14.5, .betweenBlasts = 6}});

}  // namespace

}  // namespace localserver
