#pragma once

#include "engine/lua/LuaTable.h"

// A component that a script drives, and whose functions a timeline may call.
class ILuaTimelineRes {
 public:
  virtual ~ILuaTimelineRes() = default;
  // Empty while no table is bound.
  virtual LuaTable GetLuaTable() const = 0;
};
