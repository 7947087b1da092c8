/*
 * Turns lines of the developer console into calls on the debug singletons, the log, the account
 * panel and Lua. `DeveloperConsole` hands each command its words or the whole line. A false result
 * means that the line was not for it, so that later commands are tried and the console stays open;
 * true ends the search.
 */
#include "debug/ConsoleCommands.h"

#include "debug/DebugOptions.h"
#include "debug/FishSpawner.h"
#include "debug/PlayerDebugDataPanel.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "login/panels/ZQ_RegisterSpecialPanel.h"
#include "script/LuaManager.h"

bool FishSpawnerCtrlCommand::Process(const Words& args) {
  // "FISH 3" gives one word and the type 3. "FISH  3" with two spaces gives an empty word and "3",
  // and is refused.
  const std::optional<int> type = args.size() == 1 ? str::TryParse<int>(args[0]) : std::nullopt;
  if (!type) return false;
  FishSpawner::GetInstance().FishType = *type;
  FishSpawner::GetInstance().GenerateFish();
  return true;
}

bool FishKillCommand::Process(const Words& args) {
  FishSpawner::GetInstance().KillFish();
  return true;
}

bool GoldDebugWindowCtlCommand::Process(const Words& args) {
  if (args.size() != 1 || (args[0] != "1" && args[0] != "0")) return false;
  args[0] == "1" ? DebugOptions::Current().OpenPlayerDebugDataPanel() : PlayerDebugDataPanel::ClosePanel();
  return true;
}

bool LogCommand::Process(const Words& args) {
  // The words are split at single spaces with empty ones kept, so joining them restores double
  // spaces.
  Log::Info("{}", str::Join(args, " "));
  return true;
}

bool AutoRegisterNewAccountCommand::Process(const Words& args) {
  if (!args.empty()) return false;
  // The name has a resolution of one second: two calls within the same second yield the same name.
  ZQ_RegisterSpecialPanel::CreateNewUserForDebugTool(fmt::format("u{}", GetTimeStamp(false)));
  return true;
}

int64_t AutoRegisterNewAccountCommand::GetTimeStamp(bool isMillisecond) {
  // `llrint` rounds to the nearest second, so 2500 ms gives 2 and 3500 ms gives 4.
  return isMillisecond ? Clock::WallMs() : std::llrint(Clock::WallMs() / 1000.0);
}

bool LuaExecCommand::Process(const std::string& inputValue) {
  if (!inputValue.empty()) LuaManager::GetInstance().LuaEnv()->DoString(inputValue);
  return true;
}
