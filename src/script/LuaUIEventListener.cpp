/*
 * Attaches script handlers to an object's widget events and releases them again.
 */
#include "script/LuaUIEventListener.h"

#include "engine/input/BoxCollider.h"

Ref<LuaUIEventListener> LuaUIEventListener::Get(const LuaTable& luatable, GameObject& go) {
  const Ref<LuaUIEventListener> listener = go.GetOrAdd<LuaUIEventListener>();
  // A listener that already exists keeps its handlers, which from now on get the new table.
  listener->luatable = luatable;
  return listener;
}

bool LuaUIEventListener::isColliderEnabled() const {
  const Ref<BoxCollider> collider = gameObject->Get<BoxCollider>();
  // An object without a collider counts as disabled.
  return collider && collider->Enabled();
}

void LuaUIEventListener::Clear() {
  luatable = {};
  // A handler added to the class has to be listed here too, or it outlives `Clear`.
  for (LuaFunction* function :
       {&onSubmit, &onClick, &onDoubleClick, &onHover, &onPress, &onSelect, &onScroll, &onDragOver, &onDragOut, &onDrop,
        &onKey, &onTooltip, &onDragStart, &onDrag, &onDragEnd}) {
    *function = {};
  }
}
