#pragma once

#include "net/IGameLogic.h"
#include "net/session/SessionMessages.h"

// The session command of a card game's main centre.
class KXBaseGameLogic : public Object, public IGameLogicCommand, public SessionMessages {
 public:
  void HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  virtual void HandleAuthenRes(const Bytes& pMsg, int iLen);
  virtual void HandleKickOutServerMsg(const Bytes& pMsg, int iLen);
  virtual void HandleMiddleServerNumRes(const Bytes& pMsg, int iLen);

  // Moves the main and the bulletin socket to the first server of the list.
  void UnpackMiddleServerNum(const Bytes& pMsg, int iMiddleNum, int& iOffset);
};
