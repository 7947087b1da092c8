#pragma once

#include "net/Wire.h"
#include "script/LuaBehaviour.h"

// The companion of `ZQ_LbLuaMainMediator`: it binds the script that gets the second look at the lobby's messages.
class ZQ_LbLuaCommandBrige : public LuaBehaviour {
 public:
  virtual void InitLuaScript();
  void RefreshLuaResTime();
  void OpenVipDaily();

  // Both tell whether the script has consumed the message.
  bool HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey);
  bool HandleInsideMsg(const std::string& strMsgType, const Value& msgContent);

  void OnBindLuaTableEnd() override;
  void DestroyLuaDelegate() override;

 private:
  LuaFunction luaOpenVipDaily;
  LuaFunction luaRefresh;
  LuaFunction luaHandleNetMsg;
  LuaFunction luaHandleInsideMsg;
};
