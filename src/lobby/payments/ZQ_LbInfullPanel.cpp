/*
 * Runs the lobby's waiting window for a purchase with real money, from the order to the arrival of
 * the points. OnInfull checks the account and the limits and then makes the order; OnOrderMade
 * opens the wait, and HandleWebClose turns the pay page's result into a countdown with an order
 * check each second beside it. The wait ends in OnOrderPaid, in the failure dialog or in
 * OnInfullQuit. Earlier orders enter the same countdown through ReInfull and OnMakeUpInfull, and a
 * flag decides whether their points are added or the balance is refreshed.
 */
#include "lobby/payments/ZQ_LbInfullPanel.h"

#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/offers/ZQ_GameLuaBrige.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/Receipts.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;
using namespace payments;

namespace {

constexpr int kRechecking = 100;
constexpr double kSecondsToFirstTick = 0.1;

}  // namespace

void ZQ_LbInfullPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  Hide();
}

void ZQ_LbInfullPanel::OnInfull(int iItemId) {
  REPLACEABLE(this, iItemId);
  mBMakeUp = false;
  Lobby().LbTopMenuPanel()->CancelLuaPop();
  if (!MayRecharge(iItemId)) {
    // AskToCompleteAccount has copied the callback by now, so clearing it here does not lose a
    // purchase that waits for certification.
    onSuccessAlertClose = m_delOnQuibPointInfullSuccess = nullptr;
    return;
  }
  // Stays false until the order fails in OnOrderMade or the pay page closes in HandleWebClose.
  Player().m_bCanCloseWindow = false;
  m_iItemId = iItemId;
  ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kPropsAndMoney);
  StartPayment(iItemId, {this, &ZQ_LbInfullPanel::OnOrderMade});
}

void ZQ_LbInfullPanel::ResumeAfterCertification(int itemId) {
  // OnInfull cleared the callback when it turned the purchase down, so it is put back first. The
  // exchange empties the saved copy, which therefore serves one purchase.
  m_delOnQuibPointInfullSuccess = std::exchange(purchaseAfterCertification_, {});
  OnInfull(itemId);
}

bool ZQ_LbInfullPanel::MayRecharge(int itemId) {
  if (Global::canInfull == 0) {
    AskToCompleteAccount(itemId);
    return false;
  }
  const std::string limit = LimitReached(itemId, Player().m_iMoney.gold, Player().m_iTotalInfullNumYuan);
  if (!limit.empty()) ShowAlert(limit, {.closable = true});
  return limit.empty();
}

// The purchase goes on only if the account is certified at once. Later, its dialog may show another item.
void ZQ_LbInfullPanel::AskToCompleteAccount(int itemId) {
  ZQ_LbAccountCertificationPanel::m_iWaitForCrgeItemID = itemId;
  purchaseAfterCertification_ = {};
  const Action open(this, [this, purchase = m_delOnQuibPointInfullSuccess] {
    purchaseAfterCertification_ = purchase;
    ZQ_LbAccountCertificationPanel::GetInstance()->Display();
  });
  ShowAlert("为了您的账号安全，您需要完善账号资料后才可以进行充值操作！", {.confirmed = open, .closable = true});
}

void ZQ_LbInfullPanel::OnOrderMade(bool isMade) {
  if (!isMade) {
    Player().m_bCanCloseWindow = true;
    m_delOnQuibPointInfullSuccess = nullptr;
    return;
  }
  ShowWaiting(WaitText());
  infullWaitState = kAwaitingPage;
}

std::string ZQ_LbInfullPanel::WaitText() const {
  return mBMakeUp ? "补单处理请求中,请耐心等待..." : fmt::format("{}...", kWaitText);
}

void ZQ_LbInfullPanel::ShowWaiting(const std::string& text) {
  wait_lab->SetText(text);
  count_lab->SetVisible(false);
  Show();
}

void ZQ_LbInfullPanel::HandleWebClose(const std::string& content) {
  REPLACEABLE(this, content);
  // The first close takes the state back to kIdle, so a second report for the same page does
  // nothing.
  if (std::exchange(infullWaitState, kIdle) == kIdle) return;
  if (content == "success") {
    InfullPanelStart(kSecondsAfterSuccess);
  } else {
    InfullPanelStart(content == "spefail" ? kFailAtOnce : SecondsAfterFailure(content));
    // Unless the failure was immediate, order checks still run. Should one find the payment after
    // all, OnInfullSuccess shows its alert instead of calling the buyer's callback.
    m_delOnQuibPointInfullSuccess = nullptr;
  }
  Player().m_bCanCloseWindow = true;
}

// False when the wait is over at once.
bool ZQ_LbInfullPanel::StartWait(int seconds) {
  CancelAllLater();
  if (seconds == kFailAtOnce) {
    m_coutdown = kFailAtOnce;
    Countdown();
    return false;
  }
  // One more than the label shows, because the first tick comes after 0.1 seconds and takes it off
  // at once. With 15 seconds the count starts at 16, is 15 after 0.1 s, 14 after 1.1 s and reaches
  // 0 after 15.1 s.
  m_coutdown = seconds + 1;
  count_lab->SetText(seconds);
  count_lab->SetVisible(true);
  Repeat(&ZQ_LbInfullPanel::Countdown, kSecondsToFirstTick, 1);
  Repeat(Action(this, &ZQ_LbInfullPanel::SendCheckInfullReq), 1, 1);
  return true;
}

void ZQ_LbInfullPanel::InfullPanelStart(int time) {
  REPLACEABLE(this, time);
  if (!StartWait(time)) return;
  // Set after StartWait and still in time, as the first check is due a second later.
  m_checkOrderUrl = GenerateCheckOrderUrl();
  m_iCheckOrderReinfullFlag = 0;
}

void ZQ_LbInfullPanel::Countdown() {
  REPLACEABLE(this);
  if (m_coutdown == kFailAtOnce) {
    onSuccessAlertClose = nullptr;
    return OnInfullQuit();
  }
  // The timers keep running at 0, so checks go on behind the dialog and a late payment can still
  // arrive. Both callbacks are dropped first, and such a payment ends in a plain alert.
  if (--m_coutdown <= 0) {
    onSuccessAlertClose = m_delOnQuibPointInfullSuccess = nullptr;
    OfferRefresh({this, &ZQ_LbInfullPanel::GiveUp}, {this, &ZQ_LbInfullPanel::StartRefresh});
  }
  wait_lab->SetText(WaitText());
  count_lab->SetText(m_coutdown);
}

void ZQ_LbInfullPanel::GiveUp() {
  OnInfullQuit();
  ZQ_InfullManager::GetInstance().OnInfullFail();
}

void ZQ_LbInfullPanel::OnOrderPaid(int points) {
  // For a rechecked order the points may be in the model already, so the balance is refreshed, as
  // adding them could count them twice. For a new order, 6 points raise the balance by 6 *
  // kHundredths.
  if (std::exchange(m_iCheckOrderReinfullFlag, 0) != 0) {
    StartRefresh();
  } else {
    Player().m_iQuibPoint(Player().m_iQuibPoint() + points * kHundredths);
    Lobby().PlayMainPanel()->AddQuibPoint(points * kHundredths);
  }
  OnInfullSuccess(0, 0, 0, 0, points);
}

void ZQ_LbInfullPanel::SetBalance(int hundredths) {
  OrderCheckWindow::SetBalance(hundredths);
  Lobby().PlayMainPanel()->SetQuibPoint(hundredths);
}

void ZQ_LbInfullPanel::EndPurchase() {
  ZQ_GameLuaBrige::GetInstance()->InfullSuccessCallBackLua();
  OnInfullQuit();
  m_checkOrderUrl.clear();  // a late "paid" would add the points again
  ZQ_InfullProfiles::InfullMoneySuccess(m_iItemId);
  Global::BuyItem(m_iItemId);
}

void ZQ_LbInfullPanel::OnInfullSuccess(int beforeTotalInfull, int afterTotalInfull, int64_t iAddMoney, int iAddRedGem,
                                       int addQuibPointNum) {
  REPLACEABLE(this, beforeTotalInfull, afterTotalInfull, iAddMoney, iAddRedGem, addQuibPointNum);
  EndPurchase();
  // The callback is taken out before it runs, so it can start another purchase with a callback of
  // its own.
  if (m_delOnQuibPointInfullSuccess) return std::exchange(m_delOnQuibPointInfullSuccess, {})();
  ShowAlert(fmt::format("{}{}点券\n充值用户id:{}", kReceived, addQuibPointNum, Global::m_iUserId),
            {.then = onSuccessAlertClose});
}

void ZQ_LbInfullPanel::OnInfullQuit() {
  REPLACEABLE(this);
  CancelAllLater();
  // A rechecked order is given up together with its address. The address of a new order outlives
  // the window until EndPurchase or the next wait.
  if (std::exchange(m_iCheckOrderReinfullFlag, 0) != 0) m_checkOrderUrl.clear();
  Hide();
}

void ZQ_LbInfullPanel::ReInfull(int time, const std::string& orderNo) {
  REPLACEABLE(this, time, orderNo);
  if (!StartWait(time)) return;
  // Must precede WaitText, which picks its words by this flag.
  mBMakeUp = true;
  wait_lab->SetText(WaitText());
  Show();
  m_checkOrderUrl = CheckUrlOf(orderNo);
  m_iCheckOrderReinfullFlag = kRechecking;
}

void ZQ_LbInfullPanel::SupplyLocalOrderItem() {
  REPLACEABLE(this);
  ShowWaiting("系统处理请求补单中,请耐心等待...");
  infullWaitState = kAwaitingPage;
  ListenForResult();
  ZQ_InfullManager::GetInstance().SupplyLocalOrderItem();
}

void ZQ_LbInfullPanel::OnMakeUpInfull() {
  REPLACEABLE(this);
  Lobby().LbTopMenuPanel()->CancelLuaPop();
  ShowWaiting("补单请求中,请耐心等待...");
  // Comes after ShowWaiting, which hides the count that StartWait makes visible. The first tick,
  // 0.1 seconds later, replaces the text by that of WaitText.
  InfullPanelStart(kSecondsAfterSuccess);
  mBMakeUp = true;
}

std::string ZQ_LbInfullPanel::GetInfullUrl() {
  REPLACEABLE(this);
  const std::string url = PayPageOf(m_iItemId, Global::m_iUserId);
  Log::Info("{}", PayAddress::WithoutSecrets(url));
  return url;
}

int ZQ_LbInfullPanel::GetPrivilegeGiftVipLevel() {
  REPLACEABLE(this);
  return GiftLevelOf(m_iItemId);
}

void ZQ_LbInfullPanel::OnBuyGiftSuccess(int beforeTotalInfull, int afterTotalInfull) {
  REPLACEABLE(this, beforeTotalInfull, afterTotalInfull);
  EndPurchase();
  // Kept for OnVipLevUp, which the award panel runs later without arguments.
  m_iBeforeTotalInfull = beforeTotalInfull;
  m_iAfterTotalInfull = afterTotalInfull;
  if (const std::optional<Gift> gift = PrivilegeGiftOf(m_iItemId)) {
    GetAwardStruct award{.type = GetAwardStruct::kGift};
    for (const auto& [id, count] : *gift) AddGetAward(award, id, count);
    const bool vipRose = VipLevelOf(afterTotalInfull) > VipLevelOf(beforeTotalInfull);
    Lobby().GetAwardPanel()->Display(award, vipRose ? Action(this, &ZQ_LbInfullPanel::OnVipLevUp) : Action());
  }
  PlatformAPI::ReportGameData();
}

void ZQ_LbInfullPanel::AddGetAward(GetAwardStruct& obj, int id, int num) {
  REPLACEABLE(this, obj, id, num);
  if (AppendAward(obj, id, num)) Player().AddProp(id, num, 0, 0);
}

void ZQ_LbInfullPanel::OnVipLevUp() {
  REPLACEABLE(this);
  ZQ_VipPanel::GetInstance()->OnVipLevUp(m_iBeforeTotalInfull, m_iAfterTotalInfull, {});
}
