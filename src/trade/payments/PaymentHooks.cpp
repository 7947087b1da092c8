/*
 * Installs two functions into the global hooks during static initialisation, so that code knowing
 * just the hooks can start payments and pass on a callback.
 */
#include "data/global/GlobalHooks.h"
#include "trade/payments/ZQ_InfullManager.h"

namespace {

void SetGraphVerifyCallback(Callback<void(const std::string&)> callback) {
  ZQ_InfullManager::GetInstance().SetGraphVerifyCallback(callback);
}

void StartPayments() { ZQ_InfullManager::GetInstance().Init(); }

const auto kStartHook = global_hooks::startPayments.Install(StartPayments);
const auto kHook = global_hooks::setGraphVerifyCallback.Install(SetGraphVerifyCallback);

}  // namespace
