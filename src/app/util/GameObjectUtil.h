#pragma once

#include <string>

#include "engine/scene/GameObject.h"

class ClipPlayer;

class GameObjectUtil {
 public:
  static Ref<GameObject> GetRootTransform(GameObject& object) { return object.Root(); }
  // Among the active objects, depth first, `root` included; but nothing for a root without children.
  static Ref<GameObject> FindObjByName(GameObject& root, const std::string& name);
  template <class T>
  static Ref<T> FindComponent(GameObject& root, const std::string& name) {
    const Ref<GameObject> found = FindObjByName(root, name);
    return found ? found->Get<T>() : nullptr;
  }
  template <class T>
  static Ref<T> FindComponentSingle(GameObject& root, bool includeInactive) {
    return root.GetBelow<T>(includeInactive ? Search::All : Search::Active);
  }

  // Of the whole tree.
  static void SetLayer(GameObject& tr, const std::string& strLayerName);
  static void SetLayer(GameObject& tr, int layer) { tr.SetLayerOfTree(layer); }
  static void SetLayer(GameObject& tr, const GameObject& parent) { SetLayer(tr, parent.layer); }

  static void AddAutoDestroy(GameObject& go, float fDelay);
  static void PlayParticalSystem(GameObject& go, bool loop);

  // The speed's sign must agree with the direction. Throws when there is no such clip.
  static void PlayAni(ClipPlayer& ani, const std::string& strClipName, float fSpeed, bool bForward);
  static void PlayAniForward(ClipPlayer& ani, const std::string& strClipName) { PlayAni(ani, strClipName, 1, true); }
  static void PlayAniReverse(ClipPlayer& ani, const std::string& strClipName) { PlayAni(ani, strClipName, -1, false); }
  // The same, but a wrong sign is only answered with false.
  static bool TryPlayAni(ClipPlayer& ani, const std::string& strClipName, float fSpeed, bool bForward);
};

class GameObjectExtension {
 public:
  static bool IsNull(const Object* object) { return object == nullptr; }
};
