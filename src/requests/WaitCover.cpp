/*
 * Locks the screen while at least one cover lives and shows a text after a short delay. All covers
 * share one counter, so nested ones act as one: the first starts the delay and gives the text, and
 * the last to go removes both.
 */
#include "requests/WaitCover.h"

#include "data/global/GlobalHooks.h"
#include "net/http/InvokeHelper.h"
#include "requests/RequestWatch.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ZQ_SimpleTipsPanel.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

constexpr int kLongestSeconds = 60;
constexpr float kUntilUnlocked = 0;

int covers = 0;
std::string shownText;

void Show() {
  const Ref<ZQ_SimpleTipsPanel> panel = ZQ_SimpleTipsPanel::GetInstance();
  // Leaves a panel that is already showing as it is.
  if (!panel->gameObject->ActiveSelf()) panel->Display(shownText, {}, kLongestSeconds, true);
}

}  // namespace

WaitCover::WaitCover(std::string text) {
  if (covers++ == 0) {
    shownText = std::move(text);
    InvokeHelper::inst()->Later(&Show, RequestWatch::kQuick);
  }
  if (const auto lock = global_hooks::lobbyInputLock()) lock->SetLockScreen(kUntilUnlocked);
}

WaitCover::~WaitCover() {
  // With two covers the count goes from 2 to 1 and nothing is undone; at 0 the rest runs.
  if (--covers > 0) return;
  // Stops the text from appearing after a wait shorter than `kQuick`.
  InvokeHelper::inst()->CancelLater(&Show);
  if (ZQ_SimpleTipsPanel::m_instance) ZQ_SimpleTipsPanel::m_instance->Hide();
  // Must follow the decrement, since `UnlockScreen` does nothing while `IsUp` is true.
  ZQ_LbHttpMsgReq::UnlockScreen();
}

bool WaitCover::IsUp() { return covers > 0; }
