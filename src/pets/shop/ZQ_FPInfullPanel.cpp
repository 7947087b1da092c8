/*
 * Takes the player through a payment on a web page and waits for its result. OnInfull opens the
 * page and marks the window as not to be closed; HandleWebClose lifts that and starts a countdown,
 * longer if the page reported success. The wait ends with OnInfullSuccess, with Countdown running
 * out or with the close button, and all three stop the timers through OnInfullQuit. The item id
 * that OnInfull stores is read again on success, so it must not change in between.
 */
#include "pets/shop/ZQ_FPInfullPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/rules/NobleGifts.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/kit/PetWidgets.h"
#include "pets/scene/ZQ_FishPetMain.h"
#include "trade/offers/ZQ_GameLuaBrige.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/Receipts.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

namespace {

using Global = ZQ_GlobalData;

constexpr const char* kOwnName = "ZQ_FPInfullPanel";
constexpr const char* kWaitingText = "系统处理请求中,请耐心等待...";
constexpr int kWaitAfterSuccess = 30;
constexpr int kWaitOtherwise = 3;
constexpr double kFirstCount = 0.1;

std::string SuccessText(int itemId, int gold, int gems) {
  const std::string gain = itemId == ZQ_PropManage::g_iMonthCardPackage
                               ? fmt::format(
                                     "充值成功，获得月卡礼包！当日额外获得\n[ffff00]{}[ffffff]金币,[ffff00]{}[ffffff]"
                                     "钻石，更多免费道具将从明天开始领取！",
                                     gold, gems)
                               : payments::ReceivedText(itemId);
  return fmt::format("{}\n充值用户id:{}", gain, Global::m_iUserId);
}

}  // namespace

void ZQ_FPInfullPanel::Start() {
  if (mBaseStarted) return;
  BasePanel::Start();
  gameObject->name = kOwnName;  // by which the host layer finds it when the page closes
  Hide();
}

void ZQ_FPInfullPanel::OnClick(GameObject& pressed) {
  if (!pressed.Is(close_btn)) return;
  PlayPanelCloseSound();
  OnInfullQuit();
}

void ZQ_FPInfullPanel::OnInfull(int iItemId) {
  ZQ_FishPetMain::GetInstance()->m_bCanCloseWindow = false;
  m_iItemId = iItemId;
  gameObject->GetOrAdd<WebView>()->OpenWeb(GetInfullUrl(), kOwnName);
  wait_lab->SetText(kWaitingText);
  count_lab->SetText("");
  Show();
}

std::string ZQ_FPInfullPanel::GetInfullUrl() const {
  return PayAddress::PayPage(m_iItemId, Global::m_iUserId, "a").Text();
}

void ZQ_FPInfullPanel::HandleWebClose(const std::string& content) {
  Log::Info("HandleWebClose {}", content);
  // A page closed with any other content still gets 3 seconds, in which a confirmation can arrive.
  InfullPanelStart(content == "success" ? kWaitAfterSuccess : kWaitOtherwise);
  ZQ_FishPetMain::GetInstance()->m_bCanCloseWindow = true;
}

void ZQ_FPInfullPanel::InfullPanelStart(int time) {
  Show();
  // Countdown subtracts before it shows, so the extra one lets the label start at `time`: 3 is
  // stored as 4, shows 3, 2, 1, and fails on reaching 0.
  m_coutdown = time + 1;
  // Without this a second call would leave two countdowns running, and the number would drop twice
  // as fast.
  CancelAllLater();
  Repeat(&ZQ_FPInfullPanel::Countdown, kFirstCount, 1);
  Repeat(&ZQ_FPInfullPanel::SendCheckInfullReq, 1, 1);
}

void ZQ_FPInfullPanel::SendCheckInfullReq() { REPLACEABLE(this); }

void ZQ_FPInfullPanel::Countdown() {
  if (--m_coutdown <= 0) {
    // Dropped here so that the success of a later payment can't run a callback meant for this one.
    onSuccessAlertClose = nullptr;
    ShowAlert("充值失败，请重新登录游戏核对信息；如果问题仍然存在，请及时联系客服。");
    OnInfullQuit();
  }
  wait_lab->SetText(kWaitingText);
  count_lab->SetText(m_coutdown);
}

void ZQ_FPInfullPanel::OnInfullQuit() {
  CancelAllLater();
  Hide();
}

void ZQ_FPInfullPanel::OnInfullSuccess(int beforeTotalInfull, int afterTotalInfull, int iAddMoney, int iAddRedGem,
                                       int iActivityCrge) {
  ZQ_GameLuaBrige::GetInstance()->InfullSuccessCallBackLua();
  // Stops the countdown, which would otherwise go on to report a failure.
  OnInfullQuit();
  ZQ_InfullProfiles::InfullMoneySuccess(m_iItemId);
  m_iBeforeTotalInfull = beforeTotalInfull;
  m_iAfterTotalInfull = afterTotalInfull;
  if (m_iItemId == ZQ_PropManage::g_iOneYuanPackage) Global::ifForceShowFirstOneYuanCrge = false;
  if (m_iItemId == ZQ_PropManage::g_iMonthCardPackage) Global::g_iMonthCardRemainDays += rules::kMonthCardDays;

  // When the new total lifts the VIP level, no alert is shown here and onSuccessAlertClose stays
  // set.
  if (ZQ_VipProfiles::GetVipLevel(afterTotalInfull) > ZQ_VipProfiles::GetVipLevel(beforeTotalInfull)) return;
  const MessageCallBack onClose = std::exchange(onSuccessAlertClose, nullptr);
  ShowAlert(SuccessText(m_iItemId, iAddMoney, iAddRedGem), {.then = onClose});
}
