#pragma once

#include "engine/lua/LuaTable.h"
#include "engine/widgets/UIEventListener.h"

// Hands the widget events of its object to functions of a script: `LuaUIEventListener.Get(self, go).onClick =
// self.Close`. Each gets the table, the object, and the event's value if it has one.
class LuaUIEventListener : public UIEventListener {
 public:
  LuaTable luatable;
  LuaFunction onSubmit;
  LuaFunction onClick;
  LuaFunction onDoubleClick;
  LuaFunction onHover;
  LuaFunction onPress;
  LuaFunction onSelect;
  LuaFunction onScroll;
  LuaFunction onDragOver;
  LuaFunction onDragOut;
  LuaFunction onDrop;
  LuaFunction onKey;
  LuaFunction onTooltip;
  // Only these three are called while the collider is disabled.
  LuaFunction onDragStart;
  LuaFunction onDrag;
  LuaFunction onDragEnd;

  // The object's one listener, added if it has none, with this table from now on.
  static Ref<LuaUIEventListener> Get(const LuaTable& luatable, GameObject& go);

  bool isColliderEnabled() const;
  void Clear();

  void OnDestroy() override { Clear(); }

 private:
  void OnSubmit() override { Tell(onSubmit); }
  void OnClick() override { Tell(onClick); }
  void OnDoubleClick() override { Tell(onDoubleClick); }
  void OnHover(bool over) override { Tell(onHover, over); }
  void OnPress(bool down) override { Tell(onPress, down); }
  void OnSelect(bool selected) override { Tell(onSelect, selected); }
  void OnScroll(float notches) override { Tell(onScroll, notches); }
  void OnDragOver(GameObject&) override { Tell(onDragOver); }
  void OnDragOut(GameObject&) override { Tell(onDragOut); }
  void OnDrop(GameObject& dragged) override { Tell(onDrop, dragged); }
  void OnKey(Key key) override { Tell(onKey, key); }
  void OnTooltip(bool show) override { Tell(onTooltip, show); }
  void OnDragStart() override { onDragStart(luatable, gameObject); }
  void OnDrag(Vec2 pixels) override { onDrag(luatable, gameObject, pixels); }
  void OnDragEnd() override { onDragEnd(luatable, gameObject); }

  template <class... Args>
  void Tell(LuaFunction function, const Args&... values) {
    if (isColliderEnabled()) function(luatable, gameObject, values...);
  }
};
