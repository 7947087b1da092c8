#pragma once

#include "app/util/EventSystems.h"
#include "script/LuaMonoBehaviour.h"

// A script-driven component that hears the events of its widgets.
// A class finds its widgets as *private or protected* `Ref` fields named like their objects, and overrides `OnClickGo`.
// A script lists them in `m_compsDes`, as "child@Type,other@Type", and finds them in its table `m_comps`.
class WidgetLuaBehavior : public LuaMonoBehaviour, public IWidgetEventSystem {
 public:
  LuaFunction m_luaOnClickGo;
  LuaFunction m_luaOnHoverGo;
  LuaFunction m_luaOnPressGo;
  LuaFunction m_luaOnDragGo;
  bool m_bAutoBinding = false;
  Callback<void(GameObject&)> m_onclickCallback;

  void Awake() override;
  // For those who make the component; despite its name they call it after `Awake`.
  virtual void BeforeAwake() {}
  void AutoBinding();

  // Both route the object's events here if it has a box collider.
  void RegisterEvent(GameObject& go);
  void AddClick(GameObject& go) { RegisterEvent(go); }
  void registerMouseClick(Callback<void(GameObject&)> callback) { m_onclickCallback = callback; }

  void OnEventClick(GameObject& go) override;
  void OnEventHover(GameObject& go, bool isHover) override { OnHoverGo(go, isHover); }
  void OnEventPress(GameObject& go, bool isPress) override { OnPressGo(go, isPress); }
  void OnEventDrag(GameObject& go, Vec2 delta) override { OnDragGo(go, delta); }

  virtual void OnClickGo(GameObject& go) { m_luaOnClickGo(LuaTable(), go); }
  virtual void OnHoverGo(GameObject& go, bool isHover) { m_luaOnHoverGo(LuaTable(), go, isHover); }
  virtual void OnPressGo(GameObject& go, bool isPress) { m_luaOnPressGo(LuaTable(), go, isPress); }
  virtual void OnDragGo(GameObject& go, Vec2 delta) { m_luaOnDragGo(LuaTable(), delta); }

  void PushParameters() override;
  void BindingLuaFunc() override;
  void UnbindingLua() override;
  void AddValue(const std::string& key, const Value& value) override;
  void AddArrValue(const std::string& key, const std::vector<Ref<Object>>& arrayObjects) override;

 private:
  void CacheEventFunctions();
  void BindListedComponents();
  void RegisterEventOf(const Value& objectOrComponent);
};
