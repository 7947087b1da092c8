#pragma once

#include "engine/core/Callback.h"
#include "engine/core/Maths.h"

class GameObject;
class Template;

// A rain of fifteen coins or rubies, which bounce about a place and then fly to their counter.
class KXDDZ_DropCtrl {
 public:
  static inline std::shared_ptr<Template> propPfb;  // of the latest rain; the waves of an earlier one take it too

  // `endCallBack` is called at each arrival.
  static void AddPropDrop(std::shared_ptr<Template> propGo, GameObject& parent, Vec3 startPosition, Vec3 endPosition,
                          Action endCallBack);
  static Vec3 GetRandPosition(Vec3 startPosition, float randLength);
  static Ref<GameObject> GetGoldGo();
  static void RecycleGoldGo(GameObject& go);
};
