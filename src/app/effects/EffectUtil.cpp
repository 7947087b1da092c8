/*
 * Gives two helpers for effects: one moves an object and its active descendants to a layer, the
 * other starts a tween on a material's number.
 */
#include "app/effects/EffectUtil.h"

#include "engine/core/Log.h"
#include "engine/draw/Material.h"
#include "engine/motion/Tweens.h"
#include "engine/scene/GameObject.h"
#include "engine/scene/Layers.h"

void EffectUtil::SetLayerAll(GameObject& object, int layer) {
  if (!IsNamedLayer(layer)) return Log::Error("未找到要设置的层级！");
  object.layer = layer;
  // An inactive object has changed its own layer by now, but nothing below it is visited.
  if (!object.ActiveInHierarchy()) return;
  object.Walk(Search::Active, [layer](GameObject& part) {
    part.layer = layer;
    return true;
  });
}

Tween EffectUtil::DOFloat(const std::shared_ptr<Material>& target, float endValue, const std::string& propertyID,
                          float duration) {
  if (!target || !target->HasProperty(propertyID)) return {};
  return Tweens::MaterialFloat(target, propertyID, endValue, duration).SetTarget(target.get());
}
