#include "trade/payments/waiting/WaitingWindow.h"

#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/core/Strings.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/Receipts.h"
#include "trade/payments/ZQ_InfullManager.h"

using namespace payments;

void WaitingWindow::ListenForResult() {
  const ZQ_InfullManager::TextCallback onResult(this, [this](const std::string& result) { HandleWebClose(result); });
  ZQ_InfullManager::GetInstance().SetFunc(onResult, onResult);
}

void WaitingWindow::StartPayment(int itemId, Callback<void(bool)> started) {
  m_strFailInfo.clear();
  ListenForResult();
  ZQ_InfullManager::GetInstance().Pppy(ZQ_InfullProfiles::GetInfullNum(itemId) / kTenthsPerYuan, itemId, started);
}

int WaitingWindow::SecondsAfterFailure(const std::string& result, int usual) {
  if (result != "moneytypefail") return usual;
  m_strFailInfo = "抱歉,当前仅支持人民币购买";
  return 1;
}

std::string WaitingWindow::FailInfoOr(const std::string& usual) const {
  constexpr int kShortestReason = 4;
  return str::Length(m_strFailInfo) >= kShortestReason ? m_strFailInfo : usual;
}

bool WaitingWindow::ResumePurchaseAfter(int itemId) {
  if (!ZQ_InfullProfiles::IsQuibPointItemId(itemId) || !m_delOnQuibPointInfullSuccess) return false;
  Log::Info("补券成功，正在通过点券购买物品");
  std::exchange(m_delOnQuibPointInfullSuccess, {})();
  return true;
}

std::string WaitingWindow::ReceivedText(int itemId) {
  const auto package = ZQ_InfullProfiles::GetQuibPointItemAttribute(itemId);
  return kReceived + (package ? package->name : "");
}

void WaitingWindow::NoteBoughtGold(int64_t gold) {
  if (gold < 1) return;
  Global::dayStartMoney += gold;
  Global::needChangeAfterQuit = true;
}
