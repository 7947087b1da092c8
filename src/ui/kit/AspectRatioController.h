#pragma once

#include "engine/scene/GameObject.h"

// Marks a run as the Windows desktop player. It has nothing to correct, since every window keeps the screen's shape.
class AspectRatioController : public Component {
 public:
  static Ref<AspectRatioController> GetInstance() {
    if (instance) return instance;
    const Ref<GameObject> object = GameObject::Create("AspectRatioController");
    object->KeepAcrossScenes();
    return instance = object->Add<AspectRatioController>();
  }

 private:
  static inline Ref<AspectRatioController> instance;
};
