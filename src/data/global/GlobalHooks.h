#pragma once

#include <string>

#include "engine/core/Callback.h"

class GameObjectPool;
class ZQ_LbScreenColliderPanel;

// Where a rule of a lower layer needs a feature that stands above it, it calls a hook, and the feature installs its
// function with a constant of its own file:
//   const auto kHook = global_hooks::showPiggyBank.Install(ShowPiggyBank);
template <class Signature>
class Hook;

template <class Result, class... Args>
class Hook<Result(Args...)> {
 public:
  struct [[maybe_unused]] Installed {};

  Installed Install(Result (*function)(Args...)) {
    function_ = function;
    return {};
  }
  // Does nothing, and gives the result's default, while no function is installed.
  Result operator()(Args... args) const { return function_ ? function_(args...) : Result(); }

 private:
  Result (*function_)(Args...) = nullptr;
};

namespace global_hooks {

inline constinit Hook<void()> openDeveloperOptions;  // at the start of a test run
inline constinit Hook<void()> startDeveloperTools;
inline constinit Hook<void()> startPayments;
inline constinit Hook<void()> refreshTaskPanel;
inline constinit Hook<void()> showPiggyBank;
inline constinit Hook<bool(int propId)> isPropBox;
inline constinit Hook<void()> askForProps;  // quietly
inline constinit Hook<void(const std::string& text)> showLobbyTip;
// A forced one ends the play, and then asks for what the account lacks.
inline constinit Hook<void(const std::string& text, bool forced)> warnOfPlayTime;
inline constinit Hook<Ref<ZQ_LbScreenColliderPanel>()> lobbyInputLock;  // empty outside the lobby
inline constinit Hook<Ref<GameObjectPool>()> roomPool;                  // empty outside a room
inline constinit Hook<void(Callback<void(const std::string&)>)> setGraphVerifyCallback;

}  // namespace global_hooks
