#pragma once

#include "engine/core/Object.h"
#include "net/IGameLogic.h"

// The receiver of the noble gift panel's own web channel, which only scripts open.
class AristocraticGiftMainCommand : public Object, public IGameLogicCommand {
 public:
  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo);
};
