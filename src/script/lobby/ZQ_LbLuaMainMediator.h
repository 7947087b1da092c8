#pragma once

#include "net/Wire.h"
#include "script/LuaBehaviour.h"

class ZQ_LbLuaCommandBrige;

// Where the scripts take part in the lobby's messages and open their panels. Each scene has its own, on its object
// "LuaBrige". Until it is initialised, and wherever a script is missing, offers are declined and calls do nothing.
class ZQ_LbLuaMainMediator : public LuaBehaviour {
 public:
  static inline Ref<GameObject> luaBrige;

  bool bLuaInited = false;
  bool bMainLuaInited = false;

  static Ref<ZQ_LbLuaMainMediator> GetInstance();
  void InitLuaMainMediator();
  Ref<ZQ_LbLuaCommandBrige> LuaCommandBrige() const;

  // Each tells whether a script has consumed the message.
  bool HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey);
  bool HandleByUnionMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey);
  bool HandleInsideMsg(const std::string& strMsgType, const Value& msgContent);
  // Whether the scripts present the purchase of this item themselves.
  bool CheckIsLuaInfull(int itemId);

  void OpenVipDaily();
  void OpenArtifact();
  void RefreshArtifact();
  void OpenAchievement();
  void RefreshAchievement();
  void OpenSevenDays();
  void RefreshSevenDays();

  void OnBindLuaTableEnd() override;
  void DestroyLuaDelegate() override;

 private:
  void LookUpMainScript();

  static inline Ref<ZQ_LbLuaMainMediator> m_instance;
  Ref<ZQ_LbLuaCommandBrige> m_pLbLuaCommandBrige;
  LuaFunction luaSetNativeData;
  LuaFunction luaMainMediatorInit;

  // The main script and its functions.
  LuaTable m_tableMainLuaTable;
  LuaFunction luaHandleNetMsg;
  LuaFunction luaHandleByUnionMsg;
  LuaFunction luaCheckInfull;
  LuaFunction luaOpenArtifact;
  LuaFunction luaRefreshArtifact;
  LuaFunction luaOpenAchievement;
  LuaFunction luaRefreshAchievement;
  LuaFunction luaOpenSevenDays;
  LuaFunction luaRefresSevenDaysRedDot;
};
