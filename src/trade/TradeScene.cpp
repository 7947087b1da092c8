#include "trade/TradeScene.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/payments/Receipts.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/payments/waiting/ZQ_InfullCommonPanel.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

// The shop of a card game goes by what the lobby knows of the player's gear.
void KeepGear(int itemId) {
  const auto player = GDUtil::KeptLobbyPlayer();
  if (!player) return;
  if (const auto [gun, days] = payments::GunOf(itemId); gun > 0) player->AddGun(gun, days);
  if (const auto row = ZQ_InfullProfiles::getShopGunBaseAttribute(itemId)) {
    player->AddGunBase(row->iGunId, row->iValidPeriod);
  }
}

}  // namespace

TradeScene& TradeScene::Current() {
  static TradeScene elsewhere;
  if (ZQ_GlobalData::IsInLobby()) return *lobby_;
  return ZQ_GlobalData::IsInZQGame() ? *room_ : elsewhere;
}

Ref<ZQ_GetAwardPanel> TradeScene::AwardPanel() { return nullptr; }

WaitingWindow& TradeScene::PaymentWindow() { return *ZQ_InfullCommonPanel::GetInstance(); }

// A card game is asked to read the player's account again. Its window tells of a purchase only when it is up, which it
// isn't when the points were there already.
void TradeScene::TakePurchase() {
  if (!ZQ_InfullCommonPanel::CheckIsActive()) ShowAlert("购买成功");
  const Ref<ZQ_InfullCommonPanel> window = ZQ_InfullCommonPanel::GetInstance();
  ZQ_QuibPointManager& points = ZQ_QuibPointManager::GetInstance();
  window->m_iItemID = points.lastItemId;  // it may still name the points that were bought for this
  window->RequireAccountInfo();
  ZQ_InfullCommonPanel::RefreshBalance();

  KeepGear(points.lastItemId);
  // A VIP's gifts are sold only so often. What they hold beside gold is asked for in the lobby.
  payments::TakeDailyGift(points.lastItemId);
  const int giftLevel = payments::GiftLevelOf(points.lastItemId);
  if (giftLevel > 0) ZQ_VipPanel::GetInstance()->OnBuyPrivillegeGift(giftLevel);
  // The shop promises the first purchase's bonus no longer.
  ZQ_InfullProfiles::InfullMoneySuccess(points.lastItemId);
  points.QuibPointCallBack(points.lastItemId, 0, 0, 0);
}
