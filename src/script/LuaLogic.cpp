/*
 * Hands network and inside messages to the handlers of a Lua module. BindingLua loads the module
 * and keeps its functions, so it has to come before the first message; each call then passes the
 * module's table first, as self. A command consults the module's check functions before it
 * delivers, while a mediator and a virtual server pass messages straight on.
 */
#include "script/LuaLogic.h"

#include "script/LuaManager.h"

void LuaLogic::BindingLua(const std::string& luaFileName) {
  m_luaTable = LuaManager::GetInstance().TryGetLuaTable(luaFileName);
  m_luaTable.Set("this", this);
  // The functions are fetched once; one that the script replaces later isn't noticed until the
  // next binding.
  m_luaUFM = m_luaTable.GetFunction("UpdateFiftyMs");
  m_luaHIM = m_luaTable.GetFunction("HandleInsideMsg");
  m_luaHNM = m_luaTable.GetFunction("HandleNetMsg");
}

void LuaLogic::TellNetMsg(int type, const Bytes& message, int length, const std::string& key) {
  m_luaHNM(m_luaTable, type, AsText(message), length, key);
}

void LuaVirtualServer::RegisterQueueData(std::shared_ptr<Inbox> queues) {
  m_luaTable.GetFunction("RegisterQueueData")(m_luaTable, queues);
}

void LuaLogicCommand::BindingLua(const std::string& luaFileName) {
  // Comes first, because the checks below are read from the table that it loads.
  LuaLogic::BindingLua(luaFileName);
  m_luaHIMCheckNative = m_luaTable.GetFunction("HandleInsideMsgCheckNative");
  m_luaHIMCheckLua = m_luaTable.GetFunction("HandleInsideMsgCheckLua");
  m_luaHNMCheckNative = m_luaTable.GetFunction("HandleNetMsgCheckNative");
  m_luaHNMCheckLua = m_luaTable.GetFunction("HandleNetMsgCheckLua");
}

void LuaLogicCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                   const std::string& strSocketDispatcherKey) {
  // The two checks are independent, so a message can reach both handlers, one or neither; the
  // native one goes first.
  if (Allows(m_luaHNMCheckNative, iMsgType, true)) OnHandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
  if (Allows(m_luaHNMCheckLua, iMsgType, false)) TellNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
}

void LuaLogicCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  if (Allows(m_luaHIMCheckNative, strMsgType, true)) OnHandleInsideMsg(strMsgType, msgContent);
  if (Allows(m_luaHIMCheckLua, strMsgType, false)) m_luaHIM(m_luaTable, strMsgType, msgContent);
}

// An answer counts as it would in Lua: all but nil and false is true.
bool LuaLogicCommand::Allows(const LuaFunction& check, const Value& type, bool byDefault) const {
  // The default stands in only for a check that doesn't exist. One that returns nothing refuses
  // the message, and one that returns 0 lets it through.
  if (!check) return byDefault;
  const Value answer = check(m_luaTable, type);
  return answer.GetKind() == Value::Kind::Bool ? answer.As<bool>() : !answer.IsNothing();
}

void LuaLogicMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                    const std::string& strSocketDispatcherKey) {
  TellNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
}

void LuaLogicMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  m_luaHIM(m_luaTable, strMsgType, msgContent);
}
