#pragma once

#include "engine/lua/LuaTable.h"

class GameObject;

// The scripts' column of activity buttons at the left of the room, as the native panels use it that have a button
// there. In a room without one, adding and removing do nothing.
class LeftActColumn {
 public:
  // Finds and shows it; only the first call counts.
  void Bind();
  void Add(int activity, GameObject& button) const;
  void Remove(int activity) const;
  // For a panel that is being destroyed, or whose button has no place in this room.
  void Release(int activity);

 private:
  LuaTable _luaTable;
  LuaFunction _luaAddBtn;
  LuaFunction _luaRemoveBtn;
  bool _haveInitLua = false;
};
