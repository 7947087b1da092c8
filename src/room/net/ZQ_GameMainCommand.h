#pragma once

#include "engine/core/ListenerList.h"
#include "net/IGameLogic.h"

// Takes the web server's replies to the lobby panels that are opened inside a room. The scripts get each reply first.
class ZQ_GameMainCommand : public Object, public IGameLogicCommand {
 public:
  static inline Event<int, const Bytes&> OnGameNetMsgRes;  // every reply that no script has consumed

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo);
};
