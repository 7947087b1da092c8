/*
 * Puts the shop and the first-recharge pack behind two functions, so that callers need not deal
 * with the panels.
 */
#include "lobby/shop/OpenShop.h"

#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "trade/shop/ZQ_FirstChargePanel.h"
#include "trade/shop/ZQ_ShopPanel.h"

namespace lobby {

void OpenShop(bool onGems, const MessageCallBackWithParam& onClose) {
  using Page = ZQ_ShopPanel::ShopPanelItem;
  ZQ_ShopPanel::GetInstance()->Display(Player().m_iTotalInfullNum, onGems ? Page::Diamond : Page::GoldCoin);
  // An empty callback leaves the one the shop already has.
  if (onClose) ZQ_ShopPanel::CloseFuncWithParam = onClose;
}

void OfferFirstCharge(Action afterClose) { ZQ_FirstChargePanel::GetInstance()->Display(afterClose, {}, true); }

}  // namespace lobby
