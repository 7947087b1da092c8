/*
 * Ties a component to a script table and forwards its life to the table's functions. Binding by
 * name or by table ends in `InitLua`, which fills the table, caches its functions and then calls
 * `Init`. Unbinding empties both the table and the cache, and destruction does so after the
 * script's own `OnDestroy`.
 */
#include "script/LuaMonoBehaviourBase.h"

#include "script/LuaManager.h"

void LuaMonoBehaviourBase::BindingLua(const std::string& className) {
  BindingLua(LuaManager::GetInstance().GetLuaTable(className));
}

void LuaMonoBehaviourBase::InitLua(const ::LuaTable& luaTable) {
  // A failed bind returns before it touches `table_`, so an earlier binding stays in force.
  if (!luaTable) return Log::Error("BindingLua Error: luaTable is null");
  table_ = luaTable;
  PushParameters();
  // This call is virtual, so the functions that derived classes cache are also in place before
  // `Init` runs.
  BindingLuaFunc();
  LuaInit(table_);
}

void LuaMonoBehaviourBase::UnbindingLua() {
  table_ = {};
  CacheFunctionsOf({});
}

// A scene object has its place itself, so it is its own transform.
void LuaMonoBehaviourBase::PushParameters() {
  table_.Set("this", this);
  table_.Set("transform", gameObject);
  table_.Set("gameObject", gameObject);
}

void LuaMonoBehaviourBase::BindingLuaFunc() { CacheFunctionsOf(table_); }

void LuaMonoBehaviourBase::OnDestroy() {
  try {
    LuaOnDestroy(table_);
  } catch (const std::exception&) {
    // The table is released even when the script's handler throws; the exception then goes on to
    // the caller.
    UnbindingLua();
    throw;
  }
  UnbindingLua();
}

void LuaMonoBehaviourBase::CacheFunctionsOf(const ::LuaTable& table) {
  LuaInit = table.GetFunction("Init");
  LuaStart = table.GetFunction("Start");
  LuaOnEnable = table.GetFunction("OnEnable");
  LuaOnDisable = table.GetFunction("OnDisable");
  LuaOnDestroy = table.GetFunction("OnDestroy");
  LuaUpdate = table.GetFunction("Update");
  LuaLateUpdate = table.GetFunction("LateUpdate");
  LuaFixUpdate = table.GetFunction("FixUpdate");
  LuaLogicUpdate = table.GetFunction("LogicUpdate");
}
