/*
 * Turns the virtual calls that a receiver gets into events that other code can subscribe to,
 * without a receiver class of its own.
 */
#pragma once

#include "engine/core/ListenerList.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UIEventReceiver.h"

// Hands the widget events of its object to others: `UIEventListener::Get(button).onClick.Set({this, &Panel::Close})`.
class UIEventListener : public Component, public UIEventReceiver {
 public:
  // The first argument is the object that the listener stands on, so one handler can serve many
  // buttons and tell them apart.
  Event<GameObject&, bool> onHover;
  Event<GameObject&, bool> onTooltip;
  Event<GameObject&, bool> onPress;
  Event<GameObject&> onClick;
  Event<GameObject&> onDoubleClick;
  Event<GameObject&, float> onScroll;
  Event<GameObject&> onDragStart;
  Event<GameObject&, Vec2> onDrag;
  Event<GameObject&> onDragEnd;
  Event<GameObject&> onDragOver;
  Event<GameObject&> onDragOut;
  Event<GameObject&, GameObject&> onDrop;  // the second is the dragged object
  Event<GameObject&, bool> onSelect;
  Event<GameObject&, Key> onKey;
  Event<GameObject&> onSubmit;  // of a text field

  // The object's one listener; added if it has none.
  static UIEventListener& Get(GameObject& object) { return *object.GetOrAdd<UIEventListener>(); }

 private:
  // These overrides can be private because the router calls them through `UIEventReceiver`.
  // `OnText` and `KeepsDrag` aren't passed on: typed text raises no event here, and a listener
  // alone doesn't keep a scroll view from following a drag.
  void OnHover(bool over) override { onHover(*gameObject, over); }
  void OnTooltip(bool show) override { onTooltip(*gameObject, show); }
  void OnPress(bool down) override { onPress(*gameObject, down); }
  void OnClick() override { onClick(*gameObject); }
  void OnDoubleClick() override { onDoubleClick(*gameObject); }
  void OnScroll(float notches) override { onScroll(*gameObject, notches); }
  void OnDragStart() override { onDragStart(*gameObject); }
  void OnDrag(Vec2 pixels) override { onDrag(*gameObject, pixels); }
  void OnDragEnd() override { onDragEnd(*gameObject); }
  // The dragged object is dropped here and in `OnDragOut`; only `onDrop` hands it on.
  void OnDragOver(GameObject&) override { onDragOver(*gameObject); }
  void OnDragOut(GameObject&) override { onDragOut(*gameObject); }
  void OnDrop(GameObject& dragged) override { onDrop(*gameObject, dragged); }
  void OnSelect(bool selected) override { onSelect(*gameObject, selected); }
  void OnKey(Key key) override { onKey(*gameObject, key); }
  void OnSubmit() override { onSubmit(*gameObject); }
};
