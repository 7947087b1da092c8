#pragma once

#include "engine/core/Log.h"
#include "script/LuaBehaviour.h"

// A script that answers nothing has declined.
inline bool IsYes(const Value& answer) { return answer == Value(true); }

// The lobby also works without its scripts: one that is missing or fails is only logged.
inline void BindIfPresent(LuaBehaviour& component, const std::string& script) {
  Guarded("BindLuaScript Error!", [&] { component.BindLuaScript(script); });
}
