#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "engine/lua/LuaTable.h"
#include "engine/scene/Component.h"

// The base of the scenes' bridges to their scripts: a component bound to a module, whose "Awake" runs in the first
// frame after the binding, "Start" in the second and "Update" from the third on.
class LuaBehaviour : public Component {
 public:
  bool usingUpdate = true;
  bool usingFixedUpdate = true;
  bool usingLateUpdate = true;
  int16_t iIsLuaReady = 0;
  LuaTable luaTable;
  std::string strBindLuaFile;
  LuaFunction luaAwake;
  LuaFunction luaStart;
  LuaFunction luaUpdate;
  LuaFunction luaFixedUpdate;
  LuaFunction luaLateUpdate;
  LuaFunction luaOnDisable;
  LuaFunction luaOnEnable;
  LuaFunction luaOnApplicationQuit;
  LuaFunction luaOnDestroy;
  LuaFunction luaCommeEvent;

  // Throws when the module is missing or fails.
  void BindLuaScript(const std::string& strLuaFile);
  void BindLuaTable(const LuaTable& theLuaTable);
  LuaTable GetChunk() const { return luaTable; }
  // Where a subclass looks its own functions up, and forgets them.
  virtual void OnBindLuaTableEnd() {}
  virtual void DestroyLuaDelegate() {}

  void DestroyMe();
  std::string SendCommeEvent(int iEventID, const std::string& strInfo);

  // The function gets `args` and nothing else. Only calls by name can be cancelled.
  void LuaInvoke(float delaytime, const LuaFunction& func, const Value::List& args = {});
  void LuaInvoke(float delaytime, const std::string& methodName, const Value::List& args = {});
  void LuaInvokeRepeating(float deleyTime, float repeatRate, const std::string& methodName,
                          const Value::List& args = {});
  void CancelLuaInvoke(const std::string& methodName);
  void RunCoroutine(const Wait& ins, const LuaFunction& func, const Value::List& args = {});
  // Stops those that wait to call that function.
  void CancelCoroutine(const Wait& ins, const LuaFunction& func, const Value::List& args = {});

  // The function gets whether the answer begins with "ok_", and the answer or the error, even after this is gone.
  void SendHttpRequest(const std::string& url, const std::string& methodName);

  void OnEnable() override { luaOnEnable(luaTable); }
  void OnDisable() override { luaOnDisable(luaTable); }
  void OnApplicationQuit() override { luaOnApplicationQuit(luaTable); }
  void OnDestroy() override;

 private:
  struct Waiting {
    LuaFunction function;
    RoutineHandle routine;
  };

  void FixedUpdate() override;
  void Update() override;
  void LateUpdate() override;
  void CacheFunctions();
  LuaFunction FindMethod(const std::string& methodName, const char* caller) const;
  void Record(const std::string& methodName, Routine routine);

  std::map<std::string, std::vector<RoutineHandle>> invokeDict;
  std::vector<Waiting> coroutines_;
};
