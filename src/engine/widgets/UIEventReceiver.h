#pragma once

#include <string>

#include "engine/core/Maths.h"
#include "engine/input/Input.h"

class GameObject;

// For components that want the widget events of their own object, which needs a `BoxCollider`.
class UIEventReceiver {
 public:
  virtual ~UIEventReceiver() = default;

  virtual void OnHover(bool over) {}
  virtual void OnTooltip(bool show) {}
  virtual void OnPress(bool down) {}
  virtual void OnClick() {}
  virtual void OnDoubleClick() {}
  virtual void OnScroll(float notches) {}

  virtual void OnDragStart() {}
  virtual void OnDrag(Vec2 pixels) {}
  virtual void OnDragEnd() {}
  // These three go to the object under the pointer.
  virtual void OnDragOver(GameObject& dragged) {}
  virtual void OnDragOut(GameObject& dragged) {}
  virtual void OnDrop(GameObject& dragged) {}
  // True keeps a scroll view from following a drag that began here, and such a drag is no click.
  virtual bool KeepsDrag() const { return false; }

  // The object that was pressed last is the selected one, and gets the keys.
  virtual void OnSelect(bool selected) {}
  virtual void OnKey(Key key) {}
  virtual void OnText(const std::string& text) {}
  virtual void OnSubmit() {}  // of a text field
};
