/*
 * Connects the lobby with its scripts, offering them messages and purchases and forwarding panel
 * calls. Three scripts take part: the main one, whose functions are looked up directly, one bound
 * to this component, and one bound by the companion. A network message goes to the main script
 * first and to the companion only if that declines, while an inside message goes to the companion
 * alone. InitLuaMainMediator sets all this up and has to run first.
 */
#include "script/lobby/ZQ_LbLuaMainMediator.h"

#include "app/CenterServerManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "engine/scene/Scene.h"
#include "script/LuaManager.h"
#include "script/lobby/ScriptAnswers.h"
#include "script/lobby/ZQ_LbLuaCommandBrige.h"

Ref<ZQ_LbLuaMainMediator> ZQ_LbLuaMainMediator::GetInstance() {
  REPLACEABLE();
  // The reference is static but the component belongs to a scene; once it has gone with its scene,
  // the test fails and a new one is made.
  if (m_instance) return m_instance;
  luaBrige = Scene::Find("LuaBrige");
  if (!luaBrige) luaBrige = GameObject::Create("LuaBrige");
  return m_instance = luaBrige->Add<ZQ_LbLuaMainMediator>();
}

void ZQ_LbLuaMainMediator::InitLuaMainMediator() {
  REPLACEABLE(this);
  // Without this a second call would bind the script again and add another companion.
  if (bLuaInited) return;
  // Comes before the binding, so the main script's functions are in place when the binding runs
  // `InitMainMediator`.
  if (!bMainLuaInited) LookUpMainScript();
  BindIfPresent(*this, "LuaUpdate/Lobby/ZQ_LbLuaMainMediator");
  // Relies on `luaBrige`, which GetInstance sets, so the mediator has to be obtained there.
  m_pLbLuaCommandBrige = luaBrige->Add<ZQ_LbLuaCommandBrige>();
  m_pLbLuaCommandBrige->InitLuaScript();
  // Set even if a script failed to bind, as BindIfPresent only logs that; a failed script is not
  // tried again on this component.
  bLuaInited = true;
}

void ZQ_LbLuaMainMediator::LookUpMainScript() {
  m_tableMainLuaTable = LuaManager::GetInstance().TryGetLuaTable("LuaUpdate/MainCode/ZQ_LbMainCommandBrige.lua");
  luaHandleNetMsg = m_tableMainLuaTable.GetFunction("HandleNetMsg");
  luaHandleByUnionMsg = m_tableMainLuaTable.GetFunction("HandleByUnionMsg");
  luaCheckInfull = m_tableMainLuaTable.GetFunction("CheckInfull");
  luaOpenArtifact = m_tableMainLuaTable.GetFunction("OpenArtifact");
  luaRefreshArtifact = m_tableMainLuaTable.GetFunction("RefreshArtifact");
  luaOpenAchievement = m_tableMainLuaTable.GetFunction("OpenAchievement");
  luaRefreshAchievement = m_tableMainLuaTable.GetFunction("RefreshAchievement");
  luaOpenSevenDays = m_tableMainLuaTable.GetFunction("OpenSevenDaysPanel");
  luaRefresSevenDaysRedDot = m_tableMainLuaTable.GetFunction("RefresSevenDaysRedDot");
  bMainLuaInited = true;
}

void ZQ_LbLuaMainMediator::OnBindLuaTableEnd() {
  REPLACEABLE(this);
  using Run = CenterServerManage;
  luaSetNativeData = luaTable.GetFunction("SetNativeData");
  luaMainMediatorInit = luaTable.GetFunction("InitMainMediator");
  // Passed before `InitMainMediator` runs, so the script can already use it there. Version
  // "2.1.0", agent 8 and code version 15 give "2.1.0_8_1_15"; the 1 is fixed.
  luaSetNativeData(luaTable, fmt::format("{}_{}_1_{}", Run::m_fClientVersion, Run::m_iAgentID, Run::m_iCodeVersion));
  luaMainMediatorInit(luaTable);
}

// Releases only the functions of the script bound to this component; those of the main script stay
// cached along with its table.
void ZQ_LbLuaMainMediator::DestroyLuaDelegate() {
  REPLACEABLE(this);
  luaSetNativeData = {};
  luaMainMediatorInit = {};
}

Ref<ZQ_LbLuaCommandBrige> ZQ_LbLuaMainMediator::LuaCommandBrige() const {
  REPLACEABLE(this);
  return m_pLbLuaCommandBrige;
}

bool ZQ_LbLuaMainMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                        const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  if (IsYes(luaHandleNetMsg(m_tableMainLuaTable, iMsgType, AsText(pMsg), iLen, strSocketDispatcherKey))) return true;
  // Before initialisation there is no companion, and the message is declined.
  return m_pLbLuaCommandBrige && m_pLbLuaCommandBrige->HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
}

// Only the main script is asked; the companion gets no second look here.
bool ZQ_LbLuaMainMediator::HandleByUnionMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                            const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  return IsYes(luaHandleByUnionMsg(m_tableMainLuaTable, iMsgType, AsText(pMsg), iLen, strSocketDispatcherKey));
}

bool ZQ_LbLuaMainMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  return m_pLbLuaCommandBrige && m_pLbLuaCommandBrige->HandleInsideMsg(strMsgType, msgContent);
}

bool ZQ_LbLuaMainMediator::CheckIsLuaInfull(int itemId) {
  REPLACEABLE(this, itemId);
  return IsYes(luaCheckInfull(m_tableMainLuaTable, itemId));
}

void ZQ_LbLuaMainMediator::OpenVipDaily() {
  REPLACEABLE(this);
  if (m_pLbLuaCommandBrige) m_pLbLuaCommandBrige->OpenVipDaily();
}

void ZQ_LbLuaMainMediator::OpenArtifact() {
  REPLACEABLE(this);
  luaOpenArtifact(luaTable);
}

void ZQ_LbLuaMainMediator::RefreshArtifact() {
  REPLACEABLE(this);
  luaRefreshArtifact(luaTable);
}

void ZQ_LbLuaMainMediator::OpenAchievement() {
  REPLACEABLE(this);
  luaOpenAchievement(luaTable);
}

void ZQ_LbLuaMainMediator::RefreshAchievement() {
  REPLACEABLE(this);
  luaRefreshAchievement(luaTable);
}

void ZQ_LbLuaMainMediator::OpenSevenDays() {
  REPLACEABLE(this);
  luaOpenSevenDays(luaTable);
}

void ZQ_LbLuaMainMediator::RefreshSevenDays() {
  REPLACEABLE(this);
  luaRefresSevenDaysRedDot(luaTable);
}
