#include "lobby/shop/OpenShop.h"

#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "trade/shop/ZQ_FirstChargePanel.h"
#include "trade/shop/ZQ_ShopPanel.h"

namespace lobby {

void OpenShop(bool onGems) {
  ZQ_ShopPanel::GetInstance()->Display(Player().m_iMonthCardRemainDays < 1, Player().m_iTotalInfullNum, onGems);
}

void OfferFirstCharge(Action afterClose) { ZQ_FirstChargePanel::GetInstance()->Display(afterClose, {}, true); }

}  // namespace lobby
