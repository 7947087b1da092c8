#pragma once

#include "net/IGameLogic.h"
#include "room/net/RoomModels.h"

// The mediator of a room's main socket. It ends a wait for a fast-match seat that takes too long; the rest is there for
// scripts to replace.
class ZQ_GameLogicMediator : public Object, public IGameLogicMediator, public RoomModels {
 public:
  int m_iFastMatchReadyTime = 0;  // ticks of the present wait

  static std::shared_ptr<ZQ_GameLogicMediator> GetInstance();
  static Ref<ZQ_GameLogicMediator> Instance();  // makes none
  static void ReleaseInstance();

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;
  void Dispose() override;

 private:
  static std::shared_ptr<ZQ_GameLogicMediator>& g_GameLogicMediator;
};
