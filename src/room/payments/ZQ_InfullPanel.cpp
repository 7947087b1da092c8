/*
 * Carries a purchase made in a room from the shop to its end, and shows the waiting window
 * meanwhile. OnInfull starts a payment through a pay page, and OnQuibPointBuyItemSuccess follows a
 * purchase with points. Both hold the seat's fire and start OnCountTime, which asks for the result
 * again and again. HandleWebClose reports how the page ended and sets the countdown in
 * m_iCountTime. If that runs out, OnInfullFall picks the dialog, and GiveUp closes the window and
 * lets the seat fire again.
 */
#include "room/payments/ZQ_InfullPanel.h"

#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/DispatcherUtil.h"
#include "net/records/room/MainSocketRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "net/session/GDUtil.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "trade/TradeScene.h"
#include "trade/offers/ZQ_GameLuaBrige.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/Receipts.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/shop/ZQ_FirstChargePanel.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace payments;

namespace {

constexpr float kCoverAlpha = 0.949f;
constexpr int kMostDots = 3;
constexpr double kSecondsForLastHits = 0.2;  // the seat hears of them before it asks what has been bought
constexpr int kPaymentFailed = 0;            // as the scripts are told

ZQ_GameLuaBrige& Scripts() { return *ZQ_GameLuaBrige::GetInstance(); }

void OpenAfterFirstCharge(Action openShop) {
  // Without a first charge pack the shop opens directly; otherwise the action is handed to that
  // panel.
  if (!Global::ShowFirstCrgePack()) return openShop();
  ZQ_FirstChargePanel::GetInstance()->SendHttpRequest(openShop);
}

void OpenShopOn(ZQ_ShopPanel::ShopPanelItem page, MessageCallBack onClose) {
  ZQ_OperationPanel::FoldWarheadsIn();
  ZQ_ShopPanel::GetInstance()->Display(room::Me().m_iInfullCountWithPoint, page);
  ZQ_ShopPanel::CloseFun = onClose;
}

bool BringsWeapon(int itemId) {
  using Tables = ZQ_InfullProfiles;
  // An item counts as a weapon if any one of the three tables knows it. RequireAccountInfo uses
  // this to decide whether to ask for the equipment too.
  return GunOf(itemId).id > 0 || Tables::getShopGunBaseAttribute(itemId) || Tables::GetWeapon(itemId) > 0;
}

}  // namespace

void ZQ_InfullPanel::Start() {
  REPLACEABLE(this);
  // A second call finds the flag set and leaves, so the window is not hidden again while a
  // purchase is under way.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  Hide();
  collision->SetAlpha(kCoverAlpha);
}

void ZQ_InfullPanel::ShowMoneyCrgeNew(int showType, MessageCallBack leaveCallFunc) {
  REPLACEABLE(this, showType, leaveCallFunc);
  ZQ_OperationPanel::FoldWarheadsIn();
  // Stored rather than passed on, because the shop may open later through ShowMoneyCrgeDirct,
  // which takes no argument.
  m_MoneyLeaveCallFunc = leaveCallFunc;
  // The scripts are asked first, and the built-in shop opens only if they decline.
  if (!Scripts().showLuaMoneyCrgeNew(showType)) OpenAfterFirstCharge({this, &ZQ_InfullPanel::ShowMoneyCrgeDirct});
}

void ZQ_InfullPanel::ShowRedGemCrgeNew(int showType, MessageCallBack leaveCallFunc) {
  REPLACEABLE(this, showType, leaveCallFunc);
  ZQ_OperationPanel::FoldWarheadsIn();
  m_RedGemLeaveCallFunc = leaveCallFunc;
  if (!Scripts().showLuaGemCrgeNew(showType)) OpenAfterFirstCharge({this, &ZQ_InfullPanel::ShowRedGemCrgeDirct});
}

void ZQ_InfullPanel::ShowMoneyCrgeDirct() {
  REPLACEABLE(this);
  OpenShopOn(ZQ_ShopPanel::ShopPanelItem::GoldCoin, m_MoneyLeaveCallFunc);
}

void ZQ_InfullPanel::ShowRedGemCrgeDirct() {
  REPLACEABLE(this);
  OpenShopOn(ZQ_ShopPanel::ShopPanelItem::Diamond, m_RedGemLeaveCallFunc);
}

void ZQ_InfullPanel::VipInfull() {
  REPLACEABLE(this);
  ShowMoneyCrgeNew(MoneyCrgeType::VipInfull, {});
}

void ZQ_InfullPanel::OnInfull(int iItemID) {
  REPLACEABLE(this, iItemID);
  Scripts().cancelPop();
  if (const std::string refusal = RefusalOf(iItemID); !refusal.empty()) {
    // The callback belongs to this purchase. If it stayed, the next successful one would run it.
    m_delOnQuibPointInfullSuccess = nullptr;
    return ShowAlert(refusal, {.closable = true});
  }
  m_iItemID = iItemID;
  m_iCountTime = kSecondsAfterSuccess;
  StartPayment(iItemID, {this, &ZQ_InfullPanel::OnOrderMade});
}

std::string ZQ_InfullPanel::RefusalOf(int itemId) const {
  // An empty answer means that the payment may go ahead. The account comes first, then the limits,
  // and the busy notice for m_bSupport is given only if no limit applies.
  if (Global::canInfull == 0) return kCompleteAccountInLobby;
  const std::string limit = LimitReached(itemId, room::Me().GetRealGold(), room::Me().m_iInfullCount);
  return limit.empty() && room::Me().m_bSupport ? "服务器繁忙，请稍后充值！" : limit;
}

void ZQ_InfullPanel::OnOrderMade(bool isMade) {
  if (!isMade) {
    m_delOnQuibPointInfullSuccess = nullptr;
    return;
  }
  HoldSeat(false);
  // From now on each tick checks the order at this address instead of asking for the account.
  m_iBuyQuibPoint = kByOrderCheck;
  m_checkOrderUrl = GenerateCheckOrderUrl();
  ShowAndTick();
}

void ZQ_InfullPanel::OnQuibPointBuyItemSuccess() {
  REPLACEABLE(this);
  // No pay page is open here, so it counts as reported and the countdown runs from the first tick.
  HoldSeat(true);
  room::Me().FroceAccountReq();
  m_iCountTime = kSecondsAfterSuccess;
  ShowAndTick();
}

void ZQ_InfullPanel::HoldSeat(bool hasPageReported) {
  m_iTotalInfullNumBefore = room::Me().m_iInfullCount;
  TradeScene::Current().PauseFire(true);
  count_lab->SetVisible(false);
  m_bIsWebClose = hasPageReported;
  infullWaitState = kAwaitingPage;
}

void ZQ_InfullPanel::ShowAndTick() {
  Show();
  // A hide left over from an earlier purchase would close the window in the middle of this one.
  // Cancelling the old tick as well keeps a single countdown running.
  CancelLater(&ZQ_InfullPanel::HideUnlessBuying);
  CancelLater(&ZQ_InfullPanel::OnCountTime);
  Repeat(&ZQ_InfullPanel::OnCountTime, kSecondsForLastHits, 1);
}

void ZQ_InfullPanel::HandleWebClose(const std::string& content) {
  REPLACEABLE(this, content);
  // Taking the state and setting kIdle in one step makes a second report of the same page do
  // nothing.
  if (std::exchange(infullWaitState, kIdle) == kIdle) return;
  m_bIsWebClose = true;
  const bool isSuccess = str::Contains(content, "success");
  // A text that contains both words counts as a success. For "spefail" the timers are cancelled
  // and the tick is called directly, so the failure is handled now and not a second later.
  if (!isSuccess && str::Contains(content, "spefail")) {
    m_iCountTime = kFailAtOnce;
    CancelAllLater();
    return OnCountTime();
  }
  m_iCountTime = isSuccess ? kSecondsAfterSuccess : SecondsAfterFailure(content);
  count_lab->SetText(m_iCountTime);
  count_lab->SetVisible(true);
}

void ZQ_InfullPanel::OnCountTime() {
  REPLACEABLE(this);
  // m_iCount runs through 0, 1 and 2, which gives one, two and three dots before it starts again.
  wait_lab->SetText(kWaitText + std::string(m_iCount % kMostDots + 1, '.'));
  m_iCount = (m_iCount + 1) % kMostDots;
  // Until the page has reported, the dots are all that moves: nothing is asked and no time is
  // counted.
  if (!m_bIsWebClose) return;
  if (m_iCountTime == kFailAtOnce) return OnInfullFall();
  count_lab->SetText(m_iCountTime);
  AwaitsOrder() ? SendCheckInfullReq() : RequireAccountInfo();
  // The request goes out before the count is lowered, and the end comes below zero. Starting from
  // 2, the ticks show 2, 1 and 0 and send three requests, and the last of them ends in failure.
  if (--m_iCountTime < 0) OnInfullFall();
}

void ZQ_InfullPanel::OnOrderPaid(int points) {
  m_iBuyQuibPoint = kByAccount;
  // The balance is kept in smaller units than whole points, hence the factor.
  room::Me().m_iQuibPoint(room::Me().m_iQuibPoint() + points * kHundredths);
  OnInfullSuccess(0, 0, false, 0, false);
}

void ZQ_InfullPanel::RequireAccountInfo() {
  REPLACEABLE(this);
  const bool needsWeapons =
      BringsWeapon(ZQ_QuibPointManager::GetInstance().lastItemId) || Scripts().checkNeedGetWeapon();
  DispatcherUtil::SendMsg(ZQ_GameMsgType::ASK_ACCOUNT_INFO_REQ, AskAccountInfoReq{.cNeedEquipment = needsWeapons},
                          GDUtil::GameGlobalParam()->m_strKey);
}

void ZQ_InfullPanel::OnInfullFall() {
  REPLACEABLE(this);
  Scripts().gameInfullCallLuaBack(kPaymentFailed);
  m_delOnQuibPointInfullSuccess = nullptr;
  room::Me().InfullCancelNotice();
  // A failure reported at once gets no further dialog from here.
  if (m_iCountTime == kFailAtOnce) return GiveUp();
  const Action giveUp(this, &ZQ_InfullPanel::GiveUp);
  // Testing the reward callback also empties it, so it cannot run for a later purchase.
  if (std::exchange(m_GetRewardCallFunc, {})) {
    const std::string text = "奖励领取失败，请重新登录游戏核对信息";
    return ShowAlert(
        FailInfoOr(Global::isCustomerServiceShow != 0 ? text + "；如果问题仍然存在，请及时联系客服。" : text),
        {.then = giveUp, .closable = true});
  }
  // The points may well be spent. Who read of a failure here would spend them again.
  if (!AwaitsOrder()) {
    return ShowAlert("还没有收到购买的物品。\n请回到大厅查看，不要重复购买。", {.then = giveUp, .closable = true});
  }
  // The player may give up or let the order be looked up again. After a refresh the purchase is
  // marked kByAccount, so it no longer counts as awaiting its order.
  OfferRefresh(giveUp, {this, [this] {
                          StartRefresh();
                          m_iBuyQuibPoint = kByAccount;
                        }});
}

void ZQ_InfullPanel::GiveUp() {
  // The window closes and the fire is released before the manager hears of the failure. The mark
  // is reset last, ready for the next purchase.
  OnInfullQuit();
  ZQ_InfullManager::GetInstance().OnInfullFail();
  m_iBuyQuibPoint = kByAccount;
}

void ZQ_InfullPanel::OnInfullQuit() {
  REPLACEABLE(this);
  CancelLater(&ZQ_InfullPanel::OnCountTime);
  Hide();
  if (GDUtil::GameGlobalParam()->m_bIsMatchRoom) room::Raise(ZQ_GameUdpGunCommand::REFRESH_SELF_MATCH_SHOT);
  // Ends the pause begun in HoldSeat. A way out of the purchase that skipped this would leave the
  // seat unable to fire.
  TradeScene::Current().PauseFire(false);
}

std::optional<std::string> ZQ_InfullPanel::GetInfullUrl(int iItemID) {
  REPLACEABLE(this, iItemID);
  // Item 0 has no pay page, and the caller gets no address instead of an empty one.
  if (iItemID == 0) return std::nullopt;
  return PayPageOf(iItemID, room::Me().m_iUserID);
}
