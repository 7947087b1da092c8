#pragma once

#include <string>

#include "engine/lua/LuaTable.h"
#include "engine/scene/Component.h"

// A component whose behaviour is a script's table. The table's functions are looked up once, when it is bound, and get
// the table as their first argument; they are dead once the environment is gone.
// The property `LuaTable` hides the type, which derived classes therefore write as `::LuaTable`.
class LuaMonoBehaviourBase : public Component {
 public:
  LuaFunction LuaInit;
  LuaFunction LuaStart;
  LuaFunction LuaOnEnable;
  LuaFunction LuaOnDisable;
  LuaFunction LuaOnDestroy;
  LuaFunction LuaUpdate;
  LuaFunction LuaLateUpdate;
  LuaFunction LuaFixUpdate;
  LuaFunction LuaLogicUpdate;

  const ::LuaTable& LuaTable() const { return table_; }

  // Binds the module's shared table.
  virtual void BindingLua(const std::string& className);
  virtual void BindingLua(const ::LuaTable& luaTable) { InitLua(luaTable); }
  void InitLua(const ::LuaTable& luaTable);
  virtual void UnbindingLua();
  virtual void PushParameters();
  virtual void BindingLuaFunc();

  void Start() override { LuaStart(table_); }
  void OnEnable() override { LuaOnEnable(table_); }
  void OnDisable() override { LuaOnDisable(table_); }
  void OnDestroy() override;
  void Update() override { LuaUpdate(table_); }
  void LateUpdate() override { LuaLateUpdate(table_); }
  void FixedUpdate() override { LuaFixUpdate(table_); }
  virtual void LogicUpdate() { LuaLogicUpdate(table_); }

 protected:
  LuaMonoBehaviourBase() = default;

 private:
  void CacheFunctionsOf(const ::LuaTable& table);

  ::LuaTable table_;
};
