/*
 * Gives a component a new object of the script class named by `code` when it wakes, and copies its
 * parameters into that table. `InitLua` in the base calls `PushParameters` once the table is set
 * and before `Init` runs, so a script's `Init` can already read them. Without `code` nothing is
 * pushed beyond the base's own fields.
 */
#include "script/LuaMonoBehaviour.h"

#include "script/LuaManager.h"

namespace {

// One that has neither a table nor a class to bind by stays the component that it is.
Value ListItem(const Ref<Object>& object) {
  const Ref<LuaMonoBehaviour> scripted = object.As<LuaMonoBehaviour>();
  if (!scripted) return object;
  // This binds the module's shared table, not a new object as `Awake` does, so that a listed
  // component that hasn't woken is still stored as a table.
  if (!scripted->LuaTable() && scripted->code) scripted->BindingLua(scripted->code->name);
  return scripted->LuaTable() ? Value(scripted->LuaTable()) : Value(object);
}

}  // namespace

void LuaMonoBehaviour::Awake() {
  // If the object can't be made, the empty table makes `InitLua` log an error and leave the
  // component unbound.
  if (code) BindingLua(LuaManager::GetInstance().NewLuaTable(code->name));
}

void LuaMonoBehaviour::PushParameters() {
  LuaMonoBehaviourBase::PushParameters();
  if (!code || !LuaTable()) return;
  for (const LuaParam& parameter : std::vector(parameters)) {  // binding a listed component runs scripts
    if (parameter.arrayObjects.empty()) {
      AddValue(parameter.key, parameter.SingleValue());
    } else {
      AddArrValue(parameter.key, parameter.arrayObjects);
    }
  }
}

void LuaMonoBehaviour::AddValue(const std::string& key, const Value& value) {
  const LuaMonoBehaviour* const scripted = value.Peek<LuaMonoBehaviour>();
  // Unlike a list item, a single component isn't bound here: while it has no table, the script
  // reads nil under this key.
  LuaTable().Set(key, scripted ? Value(scripted->LuaTable()) : value);
}

void LuaMonoBehaviour::AddArrValue(const std::string& key, const std::vector<Ref<Object>>& arrayObjects) {
  Value::List items;
  for (const Ref<Object>& object : arrayObjects) items.push_back(ListItem(object));
  LuaTable().Set(key, LuaManager::GetInstance().ConvertNativeArrToTable(items));
}
