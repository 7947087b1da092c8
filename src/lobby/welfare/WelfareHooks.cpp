/*
 * Gives the data layer's hooks their functions, so that it can refresh the task page or show the
 * piggy bank without including the lobby's panels. Both functions do nothing while there is no
 * lobby.
 */
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"
#include "lobby/welfare/ZQ_LbTaskPanel.h"

namespace {

// Each list whose tasks have come, with its red dot.
void RefreshTaskPanel() {
  const auto lobby = ZQ_LbMainMediator::Instance();
  if (lobby && ZQ_GlobalData::newDailyTaskInfo) lobby->TaskPanel()->reflash(0, 0);
  if (lobby && ZQ_GlobalData::newWeekTaskInfo) lobby->TaskPanel()->reflash(0, 1);
}

void ShowPiggyBank() {
  if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->PiggyYinhPanel()->ShowPanel();
}

// Initialising these constants installs the hooks, before main or at the latest before this file's
// code is used.
const auto kTasks = global_hooks::refreshTaskPanel.Install(RefreshTaskPanel);
const auto kPiggyBank = global_hooks::showPiggyBank.Install(ShowPiggyBank);

}  // namespace
