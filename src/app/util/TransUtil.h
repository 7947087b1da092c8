#pragma once

#include <string>
#include <vector>

#include "app/util/EventSystems.h"
#include "engine/scene/GameObject.h"

// Searches, settings and bindings over a tree of scene objects.
class TransUtil {
 public:
  static constexpr int LAYER_FLAG_UI = kUILayer;
  static constexpr int LAYER_FLAG_ROLE = 8;

  // A name or a path. Every level looks at its own children before it descends.
  static Ref<GameObject> GetChild(const GameObject& root, const std::string& childName);
  static Ref<Component> GetComponent(const GameObject& root, const std::string& childName, const std::string& typeName);
  template <class T>
  static Ref<T> GetComponent(const GameObject& root, const std::string& childName) {
    const Ref<GameObject> child = GetChild(root, childName);
    return child ? child->Get<T>() : nullptr;
  }

  // Each fills the private and protected `Ref` fields of the behaviour with the first component, active or not, of
  // exactly that class on an object named like the field.
  static void AutoBindingFields(Component& behaviour);
  static void AutoBindingFieldsAndColliders(Component& behaviour, IWidgetEventSystem& events);
  static void AutoBindingFieldsAndGraphics(Component& behaviour, IUIEventSystem& events);

  // These route the object's events to the receiver, in place of wherever they went. The first needs a box collider.
  static void RegisterColliderEvent(GameObject& go, IWidgetEventSystem& events);
  static void RegisterGraphicEvent(GameObject& go, IUIEventSystem& events);

 private:
  // Gives the components that it has bound.
  static std::vector<Ref<Component>> BindFields(Component& behaviour);
};
