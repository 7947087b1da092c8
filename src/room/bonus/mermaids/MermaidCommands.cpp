/*
 * Applies the messages of the shell shop to the players' money and to the panels. The own seat is
 * served by the full shop, the other seats by the small signs. A price is taken off when the prize
 * is drawn, for whichever seat bought. The win of another seat is added when its shop closes.
 */
#include "models/room/Me.h"
#include "net/records/room/BonusGameRecords.h"
#include "room/bonus/mermaids/ZQ_MakoMermaidsPanel.h"
#include "room/bonus/mermaids/ZQ_MakoMermaidsSmallPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/SeatGains.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

using namespace room_net;

namespace {

// Both are empty while the room has no interface.
Ref<ZQ_MakoMermaidsPanel> OwnShop() {
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  return ui ? ui->MakoMermaidsPanel() : nullptr;
}

Ref<ZQ_MakoMermaidsSmallPanel> ShopSigns() {
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  return ui ? ui->MakoMermaidsSmallPanel() : nullptr;
}

// PrizeDrawn passes -1 for a purchase that failed; OthersShopClosed passes the real win, which may
// be 0.
void EndVisit(int seat, int64_t win) {
  if (const auto signs = ShopSigns()) signs->GetGold(win, seat);
}

struct Mermaids : RoomModels {
  void ShopOpened(const MermaidGameOpenNotice& notice) {
    if (!IsOwnSeat(notice.cPos)) return;
    if (const auto shop = OwnShop()) shop->AddNotice(notice);
    // The counter and the list below grow together, one entry for each own offer, even while there
    // is no interface to show it.
    ++room::Me().m_iMakoMermaidTrigger;
    room::Me().m_lstMakoMermaidMinGold.push_back(notice.uiPrices.back());
  }

  // A result other than 0 means that nothing was sold: no money moves and the own shop goes on.
  void PrizeDrawn(const MermaidGameResultNotice& result) {
    const auto player = PlayerAt(result.cPos);
    if (!player) return;
    const auto ownShop = IsOwnSeat(result.cPos) ? OwnShop() : nullptr;
    if (result.cResult != 0) {
      EndVisit(result.cPos, -1);
      if (ownShop) ownShop->ResumeShop();
      return;
    }
    SpendMoney(*player, result.uiPrice);
    if (ownShop) ownShop->StartLott(result);
  }

  void OthersShopOpened(const MermaidGameBeginNotice& notice) {
    if (!PlayerAt(notice.cPos) || IsOwnSeat(notice.cPos)) return;
    if (const auto signs = ShopSigns()) signs->ShowWait(notice.cPos);
  }

  void OthersShopClosed(const MermaidGameEndBroadcast& notice) {
    const auto player = PlayerAt(notice.cPos);
    // The own win is left out, as the treasure panel credits it.
    if (!player || IsOwnSeat(notice.cPos)) return;
    // The award is a percentage of the price: 300 on a price of 200 gives 600. Widening comes
    // first, so the product is formed in 64 bits.
    const int64_t win = int64_t{notice.usAwardBet} * notice.uiPrice / 100;
    GainMoney(*player, win);
    EndVisit(notice.cPos, win);
  }
};

const UnionRoutes kRoutes = {
    {Main::UDP_ZQ_MERMAID_OPEN_NOTICE, &Mermaids::ShopOpened},
    {Main::UDP_ZQ_MERMAID_RESULT_NOTICE, &Mermaids::PrizeDrawn},
    {Main::UDP_ZQ_MERMAID_BEGIN_BROADCAST, &Mermaids::OthersShopOpened},
    {Main::UDP_ZQ_MERMAID_END_BROADCAST, &Mermaids::OthersShopClosed},
};

}  // namespace
