/*
 * Declares two interfaces through which objects receive pointer events, one for widgets and one
 * for canvas graphics. Every method names the object concerned, so one receiver can serve many
 * objects and tell them apart. All handlers are pure virtual, so a concrete receiver must define
 * even those it ignores.
 */
#pragma once

#include "engine/input/PointerEventData.h"

class GameObject;

// Takes the events of the widgets that `TransUtil` has routed to it.
class IWidgetEventSystem {
 public:
  virtual ~IWidgetEventSystem() = default;

  virtual void OnEventClick(GameObject& go) = 0;
  virtual void OnEventHover(GameObject& go, bool isHover) = 0;
  virtual void OnEventPress(GameObject& go, bool isPress) = 0;
  // Carries only the movement, unlike the canvas version, which gets the whole pointer data.
  virtual void OnEventDrag(GameObject& go, Vec2 delta) = 0;
};

// The same for the graphics of a canvas.
class IUIEventSystem {
 public:
  virtual ~IUIEventSystem() = default;

  virtual void OnEventClick(GameObject& go) = 0;
  virtual void OnEventHover(GameObject& go, bool isHover, const PointerEventData& data) = 0;
  virtual void OnEventPress(GameObject& go, bool isPress, const PointerEventData& data) = 0;
  virtual void OnEventBeginDrag(GameObject& go, const PointerEventData& data) = 0;
  virtual void OnEventEndDrag(GameObject& go, const PointerEventData& data) = 0;
  virtual void OnEventDrag(GameObject& go, const PointerEventData& data) = 0;
  virtual void OnEventScroll(GameObject& go, const PointerEventData& data) = 0;
};
