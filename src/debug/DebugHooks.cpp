/*
 * Installs the starters of the developer tools into the global hooks during static initialisation,
 * before anything can call them from `main`.
 */
#include "data/global/GlobalHooks.h"
#include "debug/DebugManager.h"
#include "debug/DebugOptionsPanel.h"

namespace {

void StartTools() {
  DebugManager::GetInstance();
  DevelopToolsManager::GetInstance();
}

const auto kTools = global_hooks::startDeveloperTools.Install(StartTools);
const auto kOptions = global_hooks::openDeveloperOptions.Install(DebugOptionsPanel::Init);

}  // namespace
