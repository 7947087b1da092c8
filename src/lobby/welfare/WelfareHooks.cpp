#include "data/global/GlobalHooks.h"
#include "engine/core/Log.h"

namespace {

void RefreshTaskPanel() { PENDING(ZQ_LbTaskPanel, "reflash(0, 0), through the lobby mediator"); }

void ShowPiggyBank() { PENDING(ZQ_LbPiggyYinhPanel, "ShowPanel, through the lobby mediator"); }

const auto kTasks = global_hooks::refreshTaskPanel.Install(RefreshTaskPanel);
const auto kPiggyBank = global_hooks::showPiggyBank.Install(ShowPiggyBank);

}  // namespace
