/*
 * Installs SetGraphVerifyCallback() into the matching global hook while the program's static
 * objects are initialised.
 */
#include "data/global/GlobalHooks.h"
#include "engine/core/Log.h"

namespace {

void SetGraphVerifyCallback(Callback<void(const std::string&)> callback) {
  PENDING(ZQ_InfullManager, "SetGraphVerifyCallback(callback)");
}

const auto kHook = global_hooks::setGraphVerifyCallback.Install(SetGraphVerifyCallback);

}  // namespace
