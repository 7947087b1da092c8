/*
 * Runs a waiting window that learns of success through the game's events. OnInfull places the
 * order and Display starts PollingCoro; once HandleWebClose has noted the page's result, that
 * routine counts the seconds down and asks for the account's data on each pass.
 * EVENT_INFULL_SUCCESS leads to OnInfullSuccess, and a countdown that runs out leads to
 * OnInfullFall. Both end in Hide, except when bought points set off the purchase that waited for
 * them: then the window stays up for that.
 */
#include "trade/payments/waiting/ZQ_InfullCommonPanel.h"

#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/rules/NobleGifts.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "events/EventTables.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "platform/InfullRequestManager.h"
#include "platform/PlatformAPI.h"
#include "trade/offers/ZQ_GameLuaBrige.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/Receipts.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/framework/PanelRecipe.h"

using namespace payments;
using Events = InfullRequestManager;

Ref<ZQ_InfullCommonPanel> ZQ_InfullCommonPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{"ZQ_InfullCommonPanel", 0}.Instance(m_instance);
}

// Looks at m_instance directly, since GetInstance could build the window just to answer the
// question.
bool ZQ_InfullCommonPanel::CheckIsActive() {
  REPLACEABLE();
  return m_instance && m_instance->gameObject->ActiveInHierarchy();
}

void ZQ_InfullCommonPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(m_bStart, true)) return;
  BasePanel::Start();
  // The base version is called by name, because the window's own Hide would also fetch the balance
  // and announce a closing.
  BasePanel::Hide();
}

// Adding and removing both use this, so that OnDisable names the same object and method that
// OnEnable registered.
Callback<void(const InfullResData&)> ZQ_InfullCommonPanel::SuccessListener() {
  return {this, &ZQ_InfullCommonPanel::OnEventInfullSuccess};
}

void ZQ_InfullCommonPanel::OnEnable() {
  REPLACEABLE(this);
  CommonEvents().AddEventListener(Events::EVENT_INFULL_SUCCESS, SuccessListener());
}

void ZQ_InfullCommonPanel::OnDisable() {
  REPLACEABLE(this);
  CommonEvents().RemoveEventListener(Events::EVENT_INFULL_SUCCESS, SuccessListener());
}

void ZQ_InfullCommonPanel::OnInfull(int iItemID) {
  REPLACEABLE(this, iItemID);
  if (Global::canInfull == 0) {
    m_delOnQuibPointInfullSuccess = nullptr;
    return ShowAlert(kCompleteAccountInLobby, {.closable = true});
  }
  // Set before the order goes out, because the success handlers tell from it what was bought.
  m_iItemID = iItemID;
  CommonEvents().TriggerEvent(Events::EVENT_INFULL_ARCHIVE);
  StartPayment(iItemID, {this, [this](bool isMade) {
                           if (isMade) return Display();
                           m_delOnQuibPointInfullSuccess = nullptr;
                           ZQ_InfullManager::AnnounceWindowClosed();  // the game has been waiting since the archive
                         }});
}

// OnInfullSuccess runs `confirm`, and OnInfullFall runs `cancel`.
void ZQ_InfullCommonPanel::DisplayWithCallBack(int itemId, MessageCallBack confirm, MessageCallBack cancel) {
  REPLACEABLE(this, itemId, confirm, cancel);
  OnInfull(itemId);
  confirmCallBack = confirm;
  cancelCallBack = cancel;
}

void ZQ_InfullCommonPanel::SupplyLocalOrderItem() {
  REPLACEABLE(this);
  // Display clears m_bIsWebClose, so it has to come before the order is sent; a result noted
  // earlier would be forgotten.
  Display();
  ListenForResult();
  ZQ_InfullManager::GetInstance().SupplyLocalOrderItem();
}

void ZQ_InfullCommonPanel::Display() {
  REPLACEABLE(this);
  GetInstance();  // finds it an anchor, if it has none yet
  m_bIsWebClose = false;
  count_lab->SetText("");
  Show();
  // Without this, a second Display would leave two routines running, and the seconds would go down
  // twice as fast.
  StopAllRoutines();
  StartRoutine(PollingCoro());
}

void ZQ_InfullCommonPanel::Hide() {
  REPLACEABLE(this);
  StopAllRoutines();
  BasePanel::Hide();
  RefreshBalance();
  ZQ_InfullManager::AnnounceWindowClosed();
}

void ZQ_InfullCommonPanel::RefreshBalance() {
  // The callback captures the user's id and not the window, so it doesn't depend on the window
  // still being there. A balance that can't be read, or that belongs to a user who has since
  // changed, is ignored, and the order archive is then left as it is.
  WebRequest::Get(BalanceUrl(), [user = Global::m_iUserId](WebRequest& request) {
    const std::optional<int> balance = ReadBalance(request.Body());
    if (!balance || user != Global::m_iUserId || !GDUtil::KeptLobbyPlayer()) return;
    GDUtil::KeptLobbyPlayer()->m_iQuibPoint(*balance);
    ZQ_InfullManager::GetInstance().UpdateOrderArchive(0);
  });
}

Routine ZQ_InfullCommonPanel::PollingCoro() {
  // The wait is the loop's step, so `continue` also passes through it and no pass follows another
  // without a pause.
  for (;; co_await Wait::Seconds(1)) {
    // While points are being spent, the pass is skipped whole: the texts stay as they are and the
    // countdown stands still.
    if (ZQ_QuibPointManager::GetInstance().IsBuying()) continue;
    wait_lab->SetText(fmt::format("{}.", kWaitText));
    if (!m_bIsWebClose) continue;
    count_lab->SetText(m_iCountTime);
    RequireAccountInfo();
    // The game may have answered, and so closed the window, at once.
    if (m_iCountTime-- <= 0 && CheckIsActive()) OnInfullFall();
  }
}

void ZQ_InfullCommonPanel::HandleWebClose(const std::string& content) {
  REPLACEABLE(this, content);
  // The first result counts, and later ones are ignored until Display clears the flag; otherwise a
  // repeated report would start the countdown afresh.
  if (std::exchange(m_bIsWebClose, true)) return;
  m_iCountTime = str::Contains(content, "success") ? m_successCount : SecondsAfterFailure(content, m_failCount);
}

void ZQ_InfullCommonPanel::RequireAccountInfo() {
  REPLACEABLE(this);
  CommonEvents().TriggerEvent(Events::EVENT_REQUIRE_ACCOUNTINFO);
}

void ZQ_InfullCommonPanel::OnEventInfullSuccess(const InfullResData& data) {
  REPLACEABLE(this, data);
  // On a slow line the game answers several times, while the points of the first answer are being spent already.
  if (ZQ_InfullProfiles::IsQuibPointItemId(m_iItemID) && ZQ_QuibPointManager::GetInstance().IsBuying()) return;
  // Stands after the test for repeated answers and before OnInfullSuccess, so the days are already
  // added when the month card's text is made.
  if (m_iItemID == ZQ_PropManage::g_iMonthCardPackage) Global::g_iMonthCardRemainDays += rules::kMonthCardDays;
  OnInfullSuccess(data.iAddMoney, data.iAddRedGem, data.bIsVipLevUp, data.iActivityCrge, data.iAddGunNum);
}

void ZQ_InfullCommonPanel::OnInfullSuccess(int64_t iAddMoney, int iAddRedGem, bool bIsVipLevUp, int iActivityCrge,
                                           int iAddGunNum) {
  REPLACEABLE(this, iAddMoney, iAddRedGem, bIsVipLevUp, iActivityCrge, iAddGunNum);
  confirmCallBack();
  ZQ_GameLuaBrige::GetInstance()->InfullSuccessCallBackLua();
  ++Global::g_iInfullCount;
  ZQ_InfullProfiles::InfullMoneySuccess(m_iItemID);
  if (ResumePurchaseAfter(m_iItemID)) {
    // The window waits on for that purchase, which shows a text of its own.
    wait_lab->SetText("");
    count_lab->SetText("");
    // The countdown may be nearly used up by now, so the purchase gets the full time again.
    // m_iItemID still names the package of points, which is how OnEventInfullSuccess recognizes
    // repeated answers.
    m_iCountTime = m_successCount;
    return;
  }
  if (m_iItemID == ZQ_PropManage::g_iOneYuanPackage) Global::ifForceShowFirstOneYuanCrge = false;
  NoteBoughtGold(iAddMoney);

  // The order of these steps matters. A gun's text is appended, a wing's text replaces all that
  // was gathered so far, the money is appended to either, and the month card's text replaces the
  // whole, money included.
  std::string text = ReceivedText(m_iItemID);
  const BoughtGun gun = GunOf(m_iItemID);
  if (ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(gun.id)) text += GunText(gun, IsRenewal(iAddGunNum, bIsVipLevUp));
  if (ZQ_InfullProfiles::getShopGunBaseAttribute(m_iItemID)) text = WingText(m_iItemID, false);
  text += MoneyText(m_iItemID, iAddMoney, iAddRedGem);
  if (m_iItemID == ZQ_PropManage::g_iMonthCardPackage) text = MonthCardText(iAddMoney, iAddRedGem);
  ShowAlert(fmt::format("{}\n充值用户ID：{}", text, GDUtil::myPlay()->m_iUserID), {.closable = true});
  Hide();
  PlatformAPI::ReportGameData();
}

void ZQ_InfullCommonPanel::OnInfullFall() {
  REPLACEABLE(this);
  cancelCallBack();
  // Dropped so that a later top-up doesn't set off a purchase that was given up here.
  m_delOnQuibPointInfullSuccess = nullptr;
  // A reason noted by SecondsAfterFailure, such as the wrong currency, takes the place of this
  // general text. OnInfullFail is passed as the alert's follow-up and isn't called here directly.
  ShowAlert(FailInfoOr("充值失败，请重新登录游戏核对信息；如果问题仍然存在，请及时联系客服。"),
            {.then = {&ZQ_InfullManager::GetInstance(), &ZQ_InfullManager::OnInfullFail}});
  Hide();
}
