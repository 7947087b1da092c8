#pragma once

#include "net/IGameLogic.h"
#include "net/session/RoomSession.h"

// The base of a game area's main command. It sends nothing by itself: authenticating, sitting down and keeping the
// socket alive are the area's. An override of `HandleNetMsg` calls this one first.
class BaseGameLogic : public Object, public IGameLogicCommand, public RoomSession {
 public:
  BaseGameLogic() : RoomSession(Area::Native) {}

  void HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override {
    Route(bMsgType, pMsg, iLen);
  }
};
