#pragma once

#include <memory>
#include <string>

#include "engine/motion/Tween.h"

class GameObject;
class Material;

class EffectUtil {
 public:
  // Unlike `GameObject::SetLayerOfTree`, it leaves the inactive descendants on their layer.
  static void SetLayerAll(GameObject& object, int layer);
  // Moves a number of the material, which is the tween's target. Empty when the material has no such property.
  static Tween DOFloat(const std::shared_ptr<Material>& target, float endValue, const std::string& propertyID,
                       float duration);
};
