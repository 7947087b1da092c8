#pragma once

#include "net/session/RoomSession.h"
#include "script/LuaLogic.h"

// The room session for an area that is written in Lua. Its module sends the requests, and decides for each message
// whether the native handlers run and whether it hears the message itself.
class LuaBaseGameLogic : public LuaLogicCommand, public RoomSession {
 public:
  explicit LuaBaseGameLogic(const std::string& luaFile) : RoomSession(Area::Scripted) { BindingLua(luaFile); }

  void OnHandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override {
    Route(bMsgType, pMsg, iLen);
  }
};
