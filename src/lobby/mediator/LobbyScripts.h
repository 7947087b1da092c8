#pragma once

#include <string_view>

#include "engine/core/Log.h"
#include "script/LuaManager.h"

// The content module of the operator's activity scripts.
inline constexpr const char* kActivityModule = "luaupdate";

// Runs a statement of the lobby's scripts. Its failure is logged, and never stops the lobby.
inline bool RunLobbyScript(std::string_view statement) {
  return Guarded(statement, [&] { LuaManager::GetInstance().LuaEnv()->DoString(statement); });
}
