#pragma once

#include "engine/core/ListenerList.h"
#include "net/IGameLogic.h"

// The JSON of the reply to a weapon's upgrade.
struct UpgradeData {
  int resType = 0;
  int num = 0;  // what is left of the prop that paid for it
  std::vector<int> propIds;
  std::vector<int> propNums;
  int curLevel = 0;
  int curState = 0;
  int propId = 0;
  int incrReforgeBadgeNum = 0;
  int64_t addGold = 0;
};

// Takes the web server's replies to the lobby panels that are opened inside a room. The scripts get each reply first.
class ZQ_GameMainCommand : public Object, public IGameLogicCommand {
 public:
  static inline Event<int, const Bytes&> OnGameNetMsgRes;  // every reply that no script has consumed

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo);
};
