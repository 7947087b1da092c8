#pragma once

#include <memory>
#include <string>

#include "engine/scene/GameObject.h"

class Camera;
class ClipPlayer;
class IUIEventSystem;
class IWidgetEventSystem;
class Texture;

// A part of a texture, in pixels, with the point that it hangs from.
struct TextureSprite {
  std::shared_ptr<Texture> texture;
  Rect rect;
  Vec2 pivot{0.5f};
  float pixelsPerUnit = 100;
};

// Searches and settings over a tree of objects. Inactive objects count everywhere.
class TransUtil {
 public:
  static constexpr int LAYER_FLAG_UI = kUILayer;
  static constexpr int LAYER_FLAG_ROLE = 8;

  // Every level looks at its own children before it descends. The name may be a path.
  static Ref<GameObject> GetChild(const GameObject& root, const std::string& childName);
  static Ref<Component> GetComponent(const GameObject& root, const std::string& childName, const std::string& typeName);
  template <class T>
  static Ref<T> GetComponent(const GameObject& root, const std::string& childName) {
    const Ref<GameObject> child = GetChild(root, childName);
    return child ? child->Get<T>() : nullptr;
  }
  static bool ContainsChild(const GameObject& parent, const GameObject& child) { return child.IsBelow(parent); }
  static void SetParentThenSetPosAndRotAnScaleToDefault(GameObject& object, GameObject* parent);

  static void SetLayer(GameObject& root, int layer) { root.SetLayerOfTree(layer); }
  // An unknown name is logged and changes nothing.
  static void SetLayer(GameObject& root, const std::string& layerName);
  static void SetLayer(GameObject& root, const GameObject& other) { SetLayer(root, other.layer); }
  static void SetTag(GameObject& root, const std::string& tag);
  static void ClearTrailRenderer(GameObject& root);

  // Points each `Ref` field that isn't public at the first component of exactly its class on an object of its name.
  static void AutoBindingFields(Component& behaviour);
  // These route the events of the bound fields' objects, of all objects below, or of one, in place of earlier routes.
  // A graphic is a widget, and takes hits when its object has an enabled collider. The receiver is an `Object`.
  static void AutoBindingFieldsAndGraphics(Component& behaviour, IUIEventSystem* receiver);
  static void AutoBindingGraphics(Component& behaviour, IUIEventSystem* receiver);
  static void RegisterGraphicEvent(GameObject& object, IUIEventSystem* receiver);
  static void AutoBindingFieldsAndColliders(Component& behaviour, IWidgetEventSystem* receiver);
  static void AutoBindingColliders(Component& behaviour, IWidgetEventSystem* receiver);
  static void RegisterColliderEvent(GameObject& object, IWidgetEventSystem* receiver);

  static TextureSprite Texture2DToSprite(const std::shared_ptr<Texture>& texture);
  static Vec2 ScreenLeftBottomToLocal(const Camera& camera, const GameObject& space);
  static Vec2 ScreenRightTopToLocal(const Camera& camera, const GameObject& space);
  // The speed's sign must agree with the direction.
  static void PlayAnimation(ClipPlayer& ani, const std::string& strClipName, float speed, bool forward);
};
