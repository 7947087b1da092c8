/*
 * Follows an order by asking the web server about it, with the pay server's balance as the second
 * way to find the points. SendCheckInfullReq asks with m_checkOrderUrl, and HandleCheckOrderRes
 * hands a "paid" on to the derived window. For the second way, StartRefresh runs UpdateQuibPoint,
 * whose answer goes to TakeBalance. Whichever way brings the points first empties m_checkOrderUrl,
 * so that a late "paid" isn't added on top.
 */
#include "trade/payments/waiting/OrderCheckWindow.h"

#include "app/CenterServerManage.h"
#include "data/ServerDay.h"
#include "data/profiles/ZQ_CustomServiceProfiles.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/host/Settings.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "login/ZQ_LoginIdentity.h"
#include "net/http/HttpUtil.h"
#include "net/http/InvokeHelper.h"
#include "net/http/RequestFailure.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "requests/AwaitedPage.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace payments;

namespace {

using Run = CenterServerManage;

bool OffersService() { return Global::isCustomerServiceShow != 0; }

// What can't be read, such as a proxy's error page, is "not yet".
CheckOrderInfo ReadCheck(const std::string& json) {
  try {
    return ParseJson<CheckOrderInfo>(json);
  } catch (const std::exception&) {
    Log::Warning("The order check's reply can't be read");
    // resultType is 0 here, which HandleCheckOrderRes treats as neither paid nor failed.
    return {};
  }
}

}  // namespace

// The gold cap is tested first, so its text wins when both limits are met. The day's share is the
// total less what it was at the start of the day: with a total of 1200, a start of 700 and a limit
// of 500, the limit counts as reached, since 500 >= 500.
std::string OrderCheckWindow::LimitReached(int itemId, int64_t gold, int totalYuan) {
  if (IsGoldBeyondCap(gold, itemId)) return kGoldAtItsCap;
  // What has been spent since midnight only the server knows, which refuses what is too much.
  const bool isDayUsedUp =
      !ServerDay::HasEnded() && totalYuan - Global::g_iTodayInitInfullNum >= ZQ_InfullProfiles::g_MaxInfullNumOneDay;
  return isDayUsedUp ? "今日充值已经达到上限啦，请明天继续吧！" : "";
}

std::string OrderCheckWindow::CheckUrlOf(const std::string& orderNo) {
  PayAddress address = PayAddress::Web("/data/checkOrder.do").With("userId", Global::m_iUserId);
  return address.With("userToken", Global::m_szUserToken).With("orderNo", orderNo).Text();
}

std::string OrderCheckWindow::GenerateCheckOrderUrl() {
  REPLACEABLE(this);
  const std::string url = CheckUrlOf(ZQ_InfullManager::GetInstance().GetOrderNoToCheck());
  // The address carries the user's token, so it is logged without its secrets.
  Log::Info("{}", PayAddress::WithoutSecrets(url));
  return url;
}

void OrderCheckWindow::SendCheckInfullReq() {
  REPLACEABLE(this);
  if (m_checkOrderUrl.empty()) return;
  // The callback keeps a copy of the address to tell which order the reply belongs to. By the time
  // it comes, that order may be settled or another begun, and the reply is then dropped.
  HttpUtil::Get(m_checkOrderUrl, {this, [this, url = m_checkOrderUrl](int result, const std::string& reply) {
                                    // The token is in the query, so the log gets just the part
                                    // before the '?'.
                                    if (result != 0)
                                      return Log::Warning("httpFailed -> {}", url.substr(0, url.find('?')));
                                    if (url == m_checkOrderUrl) HandleCheckOrderRes(reply);
                                  }});
}

void OrderCheckWindow::HandleCheckOrderRes(const std::string& json) {
  REPLACEABLE(this, json);
  if (!AwaitsOrder()) return;
  const CheckOrderInfo check = ReadCheck(json);
  if (check.resultType == CheckOrderInfo::kError) {
    // The purchase that waited for these points is given up. The address stays, so the wait isn't
    // ended here.
    m_delOnQuibPointInfullSuccess = nullptr;
    Log::Error("{}", check.errorMsg);
  } else if (check.resultType == CheckOrderInfo::kPaid) {
    // Emptied before the points are added: if two replies are on their way, the second no longer
    // matches the address and adds nothing.
    m_checkOrderUrl.clear();
    OnOrderPaid(check.addQuibPoint);
    ReportPointsBought();
    ZQ_InfullManager::GetInstance().UpdateOrderArchive(0);
  }
}

void OrderCheckWindow::OfferRefresh(Action giveUp, Action refresh) {
  // Read once, so that the text, the button's label and the button's action agree even if the
  // setting changes while the dialog is up.
  const bool service = OffersService();
  const std::string text = "充值失败，如您确认已充值，请点击“刷新”按钮重新获取点券数。";
  const Action confirm(this, [=, this] {
    giveUp();
    if (service) CustomService();
  });
  // The points may have come while this was up.
  const Action refreshUnlessPaid(
      this, [=, this] { m_checkOrderUrl.empty() ? ZQ_QuibPointPanel::GetInstance()->DisplayAgain() : refresh(); });
  ZQ_AlertPanel::GetInstance()->DisplayWithDoubleCancel(service ? text + "如果问题仍然存在，请联系客服。" : text,
                                                        service ? "联系客服" : "关闭", confirm, refreshUnlessPaid,
                                                        "刷新", giveUp, giveUp, false);
}

// The seconds stop, or they would offer the failure again before the balance comes.
void OrderCheckWindow::StartRefresh() {
  CancelAllLater();
  count_lab->SetVisible(false);
  // InvokeHelper runs the routine in place of this window, so the request goes on if the window is
  // hidden.
  InvokeHelper::inst()->StartRoutine(UpdateQuibPoint());
}

Routine OrderCheckWindow::UpdateQuibPoint() {
  const Ref<OrderCheckWindow> self(this);
  const auto request = AskPage(BalanceUrl());
  co_await request->Done();
  // The window may be destroyed during the request, so none of its members may be touched before
  // this test.
  if (!self) co_return;
  IsAnswered(*request) ? TakeBalance(request->Body()) : ShowAlert(ExplainFailure(*request));
  // The wait ends here whether the balance was read or the request failed.
  OnInfullQuit();
}

void OrderCheckWindow::TakeBalance(const std::string& reply) {
  // substr throws if it starts past the end, so HiddenOfRefusal must stay within the reply's
  // length. Up to 6, the length of "error_", fits any refusal.
  if (reply.starts_with("error_")) return ShowAlert(reply.substr(HiddenOfRefusal()));
  const std::optional<int> balance = ReadBalance(reply);
  // An empty optional compares as less than any number, so a balance that can't be read leads to
  // the failure alert, just like one that hasn't risen.
  if (balance > GDUtil::myPlay()->m_iQuibPoint()) {
    SetBalance(*balance);
    return ZQ_QuibPointPanel::GetInstance()->DisplayAgain();
  }
  const bool service = OffersService();
  ZQ_AlertPanel::GetInstance()->DisplayWhithCancel(service ? "充值失败，如有疑问，请联系客服" : "充值失败",
                                                   service ? "联系客服" : "确认",
                                                   service ? Action(this, &OrderCheckWindow::CustomService) : Action(),
                                                   Global::IsInZQGame(), {}, kAlertSeconds, {}, true, "关闭");
}

void OrderCheckWindow::SetBalance(int hundredths) {
  m_checkOrderUrl.clear();  // the balance holds the order's points, which a late "paid" would add again
  WaitingWindow::SetBalance(hundredths);
}

void OrderCheckWindow::CustomService() {
  REPLACEABLE(this);
  using Service = ZQ_CustomServiceProfiles;
  if (!Service::IsWorkTime()) {
    return ShowAlert(fmt::format("客服服务时间：\n凌晨{}-凌晨{}", Service::m_szWorkdayStart, Service::m_szWorkdayEnd));
  }
  ShowView(Global::clientUrl + ZQ_LoginIdentity::GetLoginIdentity());
}

void OrderCheckWindow::ShowView(const std::string& szUrl) {
  REPLACEABLE(this, szUrl);
  // The view is added on first use and serves again for later pages.
  if (!webView) webView = gameObject->Add<WebView>();
  webView->OpenWeb(szUrl, Name(), false);
}

std::string OrderCheckWindow::PayPageOf(int itemId, int userId) {
  return PayAddress::PayPage(itemId, userId, Global::NORMAL_INFULL).Text();
}
