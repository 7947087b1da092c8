#pragma once

#include <string>

#include "engine/lua/LuaTable.h"
#include "net/IGameLogic.h"
#include "net/SingleDispatcher.h"

// What a script's command and a script's mediator share: the module, and its handlers. A message's bytes reach the
// script as a string.
class LuaLogic : public Object {
 public:
  LuaTable m_luaTable;  // empty when the module gives none
  LuaFunction m_luaUFM;
  LuaFunction m_luaHIM;
  LuaFunction m_luaHNM;

  // A module that is missing or fails is logged, and counts as one that gives none.
  virtual void BindingLua(const std::string& luaFileName);

 protected:
  void TellNetMsg(int type, const Bytes& message, int length, const std::string& key);
};

// A command whose module decides for each message whether the native handler gets it (by default it does), and then
// whether the module's own does (by default it doesn't). The module gets no ticks.
class LuaLogicCommand : public LuaLogic, public IGameLogicCommand {
 public:
  LuaFunction m_luaHIMCheckNative;
  LuaFunction m_luaHIMCheckLua;
  LuaFunction m_luaHNMCheckNative;
  LuaFunction m_luaHNMCheckLua;

  explicit LuaLogicCommand(const std::string& luaFile) { LuaLogicCommand::BindingLua(luaFile); }

  void BindingLua(const std::string& luaFileName) override;
  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;

  // The native handlers.
  virtual void OnHandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) {}
  virtual void OnHandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {}

 protected:
  // For a subclass that binds in its own constructor, so that the script's `this` is of its class.
  LuaLogicCommand() = default;

 private:
  bool Allows(const LuaFunction& check, const Value& type, bool byDefault) const;
};

// An in-process server in a module: `SingleDispatcher(LuaVirtualServer "Dealer")`. Its `RegisterQueueData` gets the
// inbox for the answers, and its `HandleNetMsg` each request.
class LuaVirtualServer : public LuaLogic, public IVirtualServer {
 public:
  explicit LuaVirtualServer(const std::string& luaFile) { BindingLua(luaFile); }

  void HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen) override { TellNetMsg(bMsgType, pMsg, iLen, ""); }
  void RegisterQueueData(std::shared_ptr<Inbox> queues) override;
};

// A mediator whose module gets every message and every tick.
class LuaLogicMediator : public LuaLogic, public IGameLogicMediator {
 public:
  explicit LuaLogicMediator(const std::string& luaFile) { LuaLogic::BindingLua(luaFile); }

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override { m_luaUFM(m_luaTable); }
};
