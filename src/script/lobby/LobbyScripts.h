#pragma once

#include <string_view>

#include "engine/core/Log.h"
#include "script/LuaManager.h"

// The content module of the operator's activity scripts.
inline constexpr const char* kActivityModule = "luaupdate";

// Runs a statement of the lobby's scripts. Its failure is logged, and never stops the lobby. Values go in as
// arguments, which the statement reads as `...`; text that is spliced into it would run as a script.
//   RunLobbyScript("Mail:Open(...)", sender, count);
template <class... Args>
bool RunLobbyScript(std::string_view statement, const Args&... arguments) {
  return Guarded(statement, [&] { LuaManager::GetInstance().LuaEnv()->Compile(statement)(arguments...); });
}
