/*
 * Ties widgets to a component and sends their clicks, hovers, presses and drags on to Lua. Widgets
 * arrive as fields bound by AutoBinding, as components listed in the script's table, or as values
 * added singly or in lists, and the listed and added ones pass through RegisterEvent so that their
 * events come back here. The Lua event functions are cached again at each binding and unbinding.
 */
#include "script/WidgetLuaBehavior.h"

#include "app/motion/TransUtil.h"
#include "script/ComponentList.h"
#include "script/LuaManager.h"

void WidgetLuaBehavior::Awake() {
  LuaMonoBehaviour::Awake();
  if (code) RegisterEvent(*gameObject);
  AutoBinding();
}

void WidgetLuaBehavior::AutoBinding() {
  // The flag is set before the binding starts, so a repeated or nested call does nothing.
  if (!std::exchange(m_bAutoBinding, true)) TransUtil::AutoBindingFieldsAndColliders(*this, this);
}

void WidgetLuaBehavior::RegisterEvent(GameObject& go) { TransUtil::RegisterColliderEvent(go, this); }

void WidgetLuaBehavior::OnEventClick(GameObject& go) {
  OnClickGo(go);
  m_onclickCallback(go);
}

void WidgetLuaBehavior::PushParameters() {
  LuaMonoBehaviour::PushParameters();
  if (!code) BindListedComponents();
}

void WidgetLuaBehavior::BindListedComponents() {
  const ComponentList list = ComponentList::Of(LuaTable());
  for (const auto& [child, type] : list.items) {
    const Ref<Component> component = TransUtil::GetComponent(*gameObject, child, type);
    if (!component) {
      Log::Error(
          "LuaWidgetBaseBehavior BindingLuaFunc error,component not found! => Panel name = {},transform name = {}, "
          "type name = {}",
          Name(), child, type);
      // One missing component is logged and skipped; the rest of the list is still bound.
      continue;
    }
    list.comps.Set(child, component);
    RegisterEvent(*component->gameObject);
  }
}

void WidgetLuaBehavior::BindingLuaFunc() {
  LuaMonoBehaviour::BindingLuaFunc();
  CacheEventFunctions();
}

void WidgetLuaBehavior::UnbindingLua() {
  LuaMonoBehaviour::UnbindingLua();
  // Looked up after the base has unbound, so the cache follows whatever table is left.
  CacheEventFunctions();
}

void WidgetLuaBehavior::CacheEventFunctions() {
  m_luaOnClickGo = LuaTable().GetFunction("OnClickGo");
  m_luaOnHoverGo = LuaTable().GetFunction("OnHoverGo");
  m_luaOnPressGo = LuaTable().GetFunction("OnPressGo");
  m_luaOnDragGo = LuaTable().GetFunction("OnDragGo");
}

void WidgetLuaBehavior::AddValue(const std::string& key, const Value& value) {
  RegisterEventOf(value);
  LuaMonoBehaviour::AddValue(key, value);
}

void WidgetLuaBehavior::AddArrValue(const std::string& key, const std::vector<Ref<Object>>& arrayObjects) {
  for (const Ref<Object>& object : arrayObjects) {
    RegisterEventOf(object);
    // The base would bind it to its class's shared table.
    const Ref<LuaMonoBehaviour> scripted = object.As<LuaMonoBehaviour>();
    // Only an item that has `code` but no table yet gets a fresh one here, so items sharing a
    // class don't share state.
    if (scripted && !scripted->LuaTable() && scripted->code) {
      scripted->BindingLua(LuaManager::GetInstance().NewLuaTable(scripted->code->name));
    }
  }
  LuaMonoBehaviour::AddArrValue(key, arrayObjects);
}

void WidgetLuaBehavior::RegisterEventOf(const Value& objectOrComponent) {
  const Component* component = objectOrComponent.Peek<Component>();
  // A component stands for its object; a value that is neither a component nor an object is
  // ignored.
  if (GameObject* object = component ? component->gameObject : objectOrComponent.Peek<GameObject>()) {
    RegisterEvent(*object);
  }
}
