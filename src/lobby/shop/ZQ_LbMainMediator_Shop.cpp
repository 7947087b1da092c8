/*
 * Checks purchases and renewals before a request goes to the server, and leads the player to the
 * matching page of the shop when gold or gems run short. The panels call in with an item, the
 * checks read the player and the profile tables, and a refusal ends in an alert.
 */
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/shop/OpenShop.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/shop/ZQ_FirstChargePanel.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;
using namespace payments;

namespace {

using Tables = ZQ_InfullProfiles;

constexpr int kShopPanelType = 3;
constexpr int kPanelClosed = 0;

// Empty when the player has the price, and the least that buying takes. A unit is shown as `shown`.
std::string Shortage(std::string_view currency, int64_t held, int64_t least, int64_t price, int64_t shown = 1) {
  // The minimum is tested before the price: with 300 held, a minimum of 500 refuses even a price
  // of 200. Only the number in the text is scaled by `shown`; holding exactly the price is enough.
  if (held < least) return fmt::format("您的{}最少需要{}，才能购买道具", currency, least * shown);
  return held < price ? fmt::format("{}数量不足，请前往补充", currency) : "";
}

void RenewForGold(int itemId, int ShopGunAttribute::*price, void (*send)(int gunId)) {
  // The caller picks the price column and the request that belongs to it, so the two must match.
  // An unknown item does nothing, and a price of 0 never sends a request.
  const auto row = Tables::GetShopGunAttri(itemId);
  if (!row) return;
  const int gold = (*row).*price;
  gold != 0 && Player().m_iMoney >= gold ? send(row->iGunId)
                                         : ShowAlert("金币不足，不能续费炮台哦！", {.closable = true});
}

}  // namespace

void ZQ_LbMainMediator::onBuyItem(int iIndex, int itemID, int itemNum, int gemNum, int goldNum) {
  REPLACEABLE(this, iIndex, itemID, itemNum, gemNum, goldNum);
  const ZQ_LbPlayerNode& player = Player();
  if (player.m_iGunBetValue < Tables::m_iShopBuyItemMinGunBet) {
    return ShowAlert(fmt::format("解锁{}倍炮，才能购买道具", Tables::m_iShopBuyItemMinGunBet * Global::CLIENT_BET));
  }
  // Reaching the limit is allowed: with a limit of 99, 97 and 2 more pass, 98 and 2 do not.
  if (player.GetPropNum(itemID) + itemNum > ZQ_PropManage::GetPropMaxNum(itemID))
    return ShowAlert("该道具数目已超过上限");

  std::string shortage;
  // Gold decides when both prices are given. With neither, the shortage stays empty and the
  // request goes out.
  if (goldNum >= 1) {
    shortage = Shortage("金币", player.m_iMoney.gold, Tables::m_iShopBuyItemMinGoldNum, goldNum, Global::CLIENT_BET);
  } else if (gemNum >= 1) {
    shortage = Shortage("钻石", player.m_iIntegral(), Tables::m_iShopBuyItemMinGemNum, gemNum);
  }
  // Only the item's ID is sent; the number and the prices passed in serve the checks here.
  if (shortage.empty()) return ZQ_LbHttpMsgReq::SendBuyItem(itemID);
  const Action topUp(this, goldNum >= 1 ? &ZQ_LbMainMediator::CrgeMoney : &ZQ_LbMainMediator::ShowCrgeGemPanel);
  ShowAlert(shortage, {.confirmed = topUp, .closable = true});
}

void ZQ_LbMainMediator::onMoneyRenewGun(int itemID) {
  REPLACEABLE(this, itemID);
  RenewForGold(itemID, &ShopGunAttribute::iMoneyRenew, &ZQ_LbHttpMsgReq::SendBuyGunReq);
}

void ZQ_LbMainMediator::OnMoneyRenewGunDiscount(int itemID) {
  REPLACEABLE(this, itemID);
  RenewForGold(itemID, &ShopGunAttribute::iDiscountMoneyRenew, &ZQ_LbHttpMsgReq::SendBuyGunDiscountReq);
}

void ZQ_LbMainMediator::OnShopPanelClose() {
  REPLACEABLE(this);
  // The shop can also close outside the lobby, where the main panel is not told.
  if (Global::IsInLobby()) PlayMainPanel()->HandlePanelOperation(kShopPanelType, kPanelClosed);
}

// The top menu has the first say. If it shows nothing, the first-recharge pack comes up while it
// is on offer, and closing it leads to the shop; otherwise the shop opens directly.
void ZQ_LbMainMediator::OnVipInfull() {
  REPLACEABLE(this);
  if (LbTopMenuPanel()->ShowLobbyCrge(LobbyCrgeType::VipInfull)) return;
  if (!Global::ShowFirstCrgePack()) return CrgeMoney();
  ZQ_FirstChargePanel::GetInstance()->Display({this, &ZQ_LbMainMediator::CrgeMoney}, {}, true);
}

void ZQ_LbMainMediator::ShowCrgeGemPanel() {
  REPLACEABLE(this);
  // The shop may already be open on another page, so it is hidden before it opens on the gems.
  ZQ_ShopPanel::GetInstance()->SetVisible(false);
  lobby::OpenShop(true, m_mMessageCallBackMap["onCrgeGemPanelAlertCallBack"]);
}

void ZQ_LbMainMediator::CrgeMoney() {
  REPLACEABLE(this);
  lobby::OpenShop(false);
}
