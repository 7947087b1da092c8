#pragma once

#include <vector>

#include "net/IGameLogic.h"
#include "script/LuaBehaviour.h"

class SimpleMsgDispatchCenter;

// The native side of a mini game that is written in scripts. It holds the game's two sockets, which speak the card
// games' protocol, keeps them alive, and hands all that happens on them to the bound module.
class SmGame_Main : public LuaBehaviour, public IGameLogicMediator {
 public:
  int m_ikeepTime = 0;  // both in ticks of 50 ms
  int m_iSendKeepTime = 100;
  LuaFunction luaHandleNetMsg;
  LuaFunction luaHandleInsideMsg;
  LuaFunction luaHandleSocketLinkSuccess;
  LuaFunction luaHandleSocketDisConnect;
  LuaFunction luaHandleNotLinkServer;
  LuaFunction luaHandleAuthenSuccessMsg;
  LuaFunction luaHandleKickOutServerMsg;
  LuaFunction luaHandleCommBullMsg;
  LuaFunction luaInfullArchiveFunc;
  LuaFunction RequireAccountInfoFunc;
  LuaFunction InfullCloseFuc;
  std::vector<int> m_lisLockMsgType;
  Ref<SimpleMsgDispatchCenter> m_mainMsgCenter;
  Ref<SimpleMsgDispatchCenter> m_bullMsgCenter;

  // Throws, before it changes anything, when one of the configuration's integers is missing.
  void InitGame(const LuaTable& luaTable);
  // Each connects once.
  void InitMainMsgCenter();
  void InitBullMsgCenter();
  void SendAuthenReq();
  void ReConnect();
  void Destory();
  void QuitGame();

  void AddLockMsgType(int iMsgType);
  void CleanLockMsgType() { m_lisLockMsgType.clear(); }
  // Holds those types back for so long; with 0, until `UnLockMsg`.
  void LockMsgTimer(float sec);
  void UnLockMsg();

  // 0 is for gold, any other for gems.
  void RecrgeEvent(int InfullType);
  RoutineHandle WaitForSec(float sec, Action cb);
  std::vector<int> TestArryData() const { return {10, 11, 12, 13, 14, 15, 16, 17, 18, 19}; }

  void OnBindLuaTableEnd() override { CacheHandlers(luaTable); }
  void DestroyLuaDelegate() override { CacheHandlers({}); }
  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;

 private:
  void CacheHandlers(const LuaTable& module);
};
