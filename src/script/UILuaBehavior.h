/*
 * Declares a component that stands between a canvas's event system and a script table. An event
 * arrives at an `OnEvent...` method, goes on to the virtual `On...Go` method of the same kind, and
 * from there to the cached script function. A derived class can therefore handle an event natively
 * by overriding the second step, and has to call the base if the script should still hear of it.
 */
#pragma once

#include "app/util/EventSystems.h"
#include "script/LuaMonoBehaviour.h"

// A script-driven component that hears the events of a canvas's graphics. Its table is always bound from outside.
class UILuaBehavior : public LuaMonoBehaviour, public IUIEventSystem {
 public:
  // These belong to the bound table and are replaced together with it; before the first binding
  // they are empty.
  LuaFunction m_luaOnClickGo;
  LuaFunction m_luaOnHoverGo;
  LuaFunction m_luaOnPressGo;
  LuaFunction m_luaOnBeginDragGo;
  LuaFunction m_luaOnEndDragGo;
  LuaFunction m_luaOnDragGo;
  LuaFunction m_luaOnScrollGo;
  // Set by the first `AutoBinding`, and not reset when the table is unbound.
  bool m_bAutoBinding = false;

  // This replaces the base's `Awake` without calling it, so no script object is made from `code`
  // here.
  void Awake() override { AutoBinding(); }
  // For those who make the component; despite its name they call it after `Awake`.
  virtual void BeforeAwake() {}
  void AutoBinding();
  // Adds one more object to those whose events this component hears.
  void RegisterEvent(GameObject& go);

  void OnEventClick(GameObject& go) override { OnClickGo(go); }
  void OnEventHover(GameObject& go, bool isHover, const PointerEventData& data) override {
    OnHoverGo(go, isHover, data);
  }
  void OnEventPress(GameObject& go, bool isPress, const PointerEventData& data) override {
    OnPressGo(go, isPress, data);
  }
  void OnEventBeginDrag(GameObject& go, const PointerEventData& data) override { OnBeginDragGo(go, data); }
  void OnEventEndDrag(GameObject& go, const PointerEventData& data) override { OnEndDragGo(go, data); }
  void OnEventDrag(GameObject& go, const PointerEventData& data) override { OnDragGo(go, data); }
  void OnEventScroll(GameObject& go, const PointerEventData& data) override { OnScrollGo(go, data); }

  virtual void OnClickGo(GameObject& go);
  virtual void OnHoverGo(GameObject& go, bool isHover, const PointerEventData& data);
  virtual void OnPressGo(GameObject& go, bool isPress, const PointerEventData& data);
  virtual void OnBeginDragGo(GameObject& go, const PointerEventData& data);
  virtual void OnEndDragGo(GameObject& go, const PointerEventData& data);
  virtual void OnDragGo(GameObject& go, const PointerEventData& data);
  virtual void OnScrollGo(GameObject& go, const PointerEventData& data);

  // Both extend the base's step with the event functions, so an override has to call this version
  // to keep them in step with the table.
  void BindingLuaFunc() override;
  void UnbindingLua() override;

 private:
  void CacheEventFunctions();
};
