/*
 * Binds the lobby's command script and passes messages and calls on to its functions.
 * InitLuaScript binds the script, OnBindLuaTableEnd caches the functions from its table, and a
 * first refresh follows. A message counts as consumed only if the script answers true.
 */
#include "script/lobby/ZQ_LbLuaCommandBrige.h"

#include "engine/reflect/Replaceable.h"
#include "script/lobby/ScriptAnswers.h"

void ZQ_LbLuaCommandBrige::InitLuaScript() {
  REPLACEABLE(this);
  BindIfPresent(*this, "LuaUpdate/Lobby/ZQ_LbLuaCommandBrige");
  // Has to follow the binding, which caches `luaRefresh`; if the binding failed, the function is
  // empty and the call does nothing.
  RefreshLuaResTime();
}

void ZQ_LbLuaCommandBrige::OnBindLuaTableEnd() {
  REPLACEABLE(this);
  LuaBehaviour::OnBindLuaTableEnd();
  luaHandleNetMsg = luaTable.GetFunction("HandleNetMsg");
  luaHandleInsideMsg = luaTable.GetFunction("HandleInsideMsg");
  luaOpenVipDaily = luaTable.GetFunction("OpenVipDaily");
  luaRefresh = luaTable.GetFunction("OnReflashInfullState");
}

void ZQ_LbLuaCommandBrige::DestroyLuaDelegate() {
  REPLACEABLE(this);
  luaHandleNetMsg = {};
  luaHandleInsideMsg = {};
}

void ZQ_LbLuaCommandBrige::RefreshLuaResTime() {
  REPLACEABLE(this);
  luaRefresh(luaTable);
}

void ZQ_LbLuaCommandBrige::OpenVipDaily() {
  REPLACEABLE(this);
  luaOpenVipDaily(luaTable);
}

bool ZQ_LbLuaCommandBrige::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                        const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  // If the guarded call fails, this stays empty, which IsYes takes as declined.
  Value answer;
  Guarded("ZQ_LbLuaCommandBrige",
          [&] { answer = luaHandleNetMsg(luaTable, iMsgType, AsText(pMsg), iLen, strSocketDispatcherKey); });
  return IsYes(answer);
}

bool ZQ_LbLuaCommandBrige::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  return IsYes(luaHandleInsideMsg(luaTable, strMsgType, msgContent));
}
