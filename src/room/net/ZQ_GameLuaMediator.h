#pragma once

#include "script/LuaLogic.h"

// Gives a script every message and tick of the fish socket.
class ZQ_GameLuaMediator : public LuaLogicMediator {
 public:
  explicit ZQ_GameLuaMediator(const std::string& luaFile) : LuaLogicMediator(luaFile) {}
};
