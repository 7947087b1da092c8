#include "data/global/GlobalHooks.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"
#include "lobby/welfare/ZQ_LbTaskPanel.h"

namespace {

void RefreshTaskPanel() {
  if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->TaskPanel()->reflash(0, 0);
}

void ShowPiggyBank() {
  if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->PiggyYinhPanel()->ShowPanel();
}

const auto kTasks = global_hooks::refreshTaskPanel.Install(RefreshTaskPanel);
const auto kPiggyBank = global_hooks::showPiggyBank.Install(ShowPiggyBank);

}  // namespace
