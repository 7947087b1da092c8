/*
 * Holds the steps of a payment that the waiting windows share. StartPayment calls TakeLatePoints
 * first, since an earlier order may have been paid after its window closed; if no such points have
 * come, it listens for the result and places the new order. Once points are bought,
 * ResumePurchaseAfter goes on with the purchase that waited for them.
 */
#include "trade/payments/waiting/WaitingWindow.h"

#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "net/session/FactoryPlayerNode.h"
#include "requests/AwaitedPage.h"
#include "requests/WaitCover.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/Receipts.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ShowAlert.h"

using namespace payments;

void WaitingWindow::ListenForResult() {
  // One callback serves for both outcomes, and HandleWebClose tells them apart by the text.
  const ZQ_InfullManager::TextCallback onResult(this, [this](const std::string& result) { HandleWebClose(result); });
  ZQ_InfullManager::GetInstance().SetFunc(onResult, onResult);
}

void WaitingWindow::StartPayment(int itemId, Callback<void(bool)> started) {
  // The order covers the screen itself, and then its code.
  TakeLatePoints({this, [=, this, cover = std::make_shared<WaitCover>()](bool haveCome) {
                    if (haveCome) return started(false);
                    m_strFailInfo.clear();
                    // Done before the order is placed, so that no result arrives unheard.
                    ListenForResult();
                    const int yuan = ZQ_InfullProfiles::GetInfullNum(itemId) / kTenthsPerYuan;
                    ZQ_InfullManager::GetInstance().Pppy(yuan, itemId, started);
                  }});
}

// Where another order or a purchase has gone on meanwhile, the answer is out of date.
void WaitingWindow::TakeLatePoints(Callback<void(bool)> then) {
  const auto lastOrder = [] { return ZQ_InfullManager::GetInstance().GetOrderNoToCheck(); };
  if (lastOrder().empty()) return then(false);
  const auto standing = [=] { return std::pair(lastOrder(), PointsHolder()->m_iQuibPoint()); };
  const auto [order, points] = standing();
  const auto take = [=, this](const WebRequest& request) {
    // An unreadable reply counts as 0 and so brings no points. With 1000 hundredths held here and
    // 6000 at the server, the alert names 50 points.
    const int balance = ReadBalance(request.Body()).value_or(0);
    if (balance > points && standing() == std::pair(order, points)) {
      SetBalance(balance);
      ShowAlert(fmt::format("{}{}点券", kReceived, (balance - points) / kHundredths));
    }
    // Runs even when the answer was out of date and nothing was stored, because StartPayment goes
    // on from here.
    then(balance > points);
  };
  AskPage(BalanceUrl(), {this, take});
}

void WaitingWindow::SetBalance(int hundredths) {
  PointsHolder()->m_iQuibPoint(hundredths);
  ZQ_InfullManager::GetInstance().UpdateOrderArchive(0);
}

int WaitingWindow::SecondsAfterFailure(const std::string& result, int usual) {
  if (result != "moneytypefail") return usual;
  m_strFailInfo = "抱歉,当前仅支持人民币购买";
  return 1;
}

std::string WaitingWindow::FailInfoOr(const std::string& usual) const {
  constexpr int kShortestReason = 4;
  // An empty or very short reason gives way to the usual text.
  return str::Length(m_strFailInfo) >= kShortestReason ? m_strFailInfo : usual;
}

bool WaitingWindow::ResumePurchaseAfter(int itemId) {
  if (!ZQ_InfullProfiles::IsQuibPointItemId(itemId) || !m_delOnQuibPointInfullSuccess) return false;
  Log::Info("补券成功，正在通过点券购买物品");
  // The member is emptied before the call, so the purchase runs once, and a new callback set
  // during it isn't wiped out.
  std::exchange(m_delOnQuibPointInfullSuccess, {})();
  return true;
}

void WaitingWindow::NoteBoughtGold(int64_t gold) {
  if (gold < 1) return;
  Global::dayStartMoney += gold;
  Global::needChangeAfterQuit = true;
}
