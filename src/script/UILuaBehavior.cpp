/*
 * Links a canvas's graphics to a script. `TransUtil` binds the component's fields and graphics
 * once, and the events that come back are passed to the table's functions with the table first.
 * Those functions are cached when a table is bound and looked up again when it is unbound, so a
 * new event needs a lookup in `CacheEventFunctions` too.
 */
#include "script/UILuaBehavior.h"

#include "app/motion/TransUtil.h"

void UILuaBehavior::AutoBinding() {
  // The flag is set before the work starts, so a second call, even one made during the binding,
  // does nothing.
  if (!std::exchange(m_bAutoBinding, true)) TransUtil::AutoBindingFieldsAndGraphics(*this, this);
}

void UILuaBehavior::RegisterEvent(GameObject& go) { TransUtil::RegisterGraphicEvent(go, this); }

void UILuaBehavior::OnClickGo(GameObject& go) { m_luaOnClickGo(LuaTable(), go); }

void UILuaBehavior::OnHoverGo(GameObject& go, bool isHover, const PointerEventData& data) {
  m_luaOnHoverGo(LuaTable(), go, isHover, data);
}

void UILuaBehavior::OnPressGo(GameObject& go, bool isPress, const PointerEventData& data) {
  m_luaOnPressGo(LuaTable(), go, isPress, data);
}

void UILuaBehavior::OnBeginDragGo(GameObject& go, const PointerEventData& data) {
  m_luaOnBeginDragGo(LuaTable(), go, data);
}

void UILuaBehavior::OnEndDragGo(GameObject& go, const PointerEventData& data) {
  m_luaOnEndDragGo(LuaTable(), go, data);
}

void UILuaBehavior::OnDragGo(GameObject& go, const PointerEventData& data) { m_luaOnDragGo(LuaTable(), go, data); }

void UILuaBehavior::OnScrollGo(GameObject& go, const PointerEventData& data) { m_luaOnScrollGo(LuaTable(), go, data); }

void UILuaBehavior::BindingLuaFunc() {
  LuaMonoBehaviour::BindingLuaFunc();
  // `InitLua` gets here before it calls the script's `Init`, so the event functions are ready by
  // then.
  CacheEventFunctions();
}

void UILuaBehavior::UnbindingLua() {
  LuaMonoBehaviour::UnbindingLua();
  // The base has emptied the table by now, so this lookup lets go of the old table's functions.
  CacheEventFunctions();
}

void UILuaBehavior::CacheEventFunctions() {
  m_luaOnClickGo = LuaTable().GetFunction("OnClickGo");
  m_luaOnHoverGo = LuaTable().GetFunction("OnHoverGo");
  m_luaOnPressGo = LuaTable().GetFunction("OnPressGo");
  m_luaOnBeginDragGo = LuaTable().GetFunction("OnBeginDragGo");
  m_luaOnEndDragGo = LuaTable().GetFunction("OnEndDragGo");
  m_luaOnDragGo = LuaTable().GetFunction("OnDragGo");
  m_luaOnScrollGo = LuaTable().GetFunction("OnScrollGo");
}
