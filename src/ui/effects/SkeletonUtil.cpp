/*
 * Builds skeleton players from files that share one path. `BuildSkeletonDataAsset` reads the
 * atlas, the material and the skeleton; the shorter `CreateSkeletonAnimation` puts them into a
 * player on a new object, and the longer one calls it and then places that object under a parent.
 * Both answer null on failure, so callers have to check.
 */
#include "ui/effects/SkeletonUtil.h"

#include "engine/content/Content.h"
#include "engine/draw/Material.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/scene/Layers.h"

SkeletonData SkeletonUtil::BuildSkeletonDataAsset(const CustomSkeletonParam& param) {
  const std::string& path = param.pathSkeleton;
  // The path "a/crab" leads to "a/crab.atlas", "a/crab.skel" and "a/crab_Material", or to another
  // material if a suffix is given.
  const std::string materialPath = path + (param.matSuffix.empty() ? "_Material" : param.matSuffix);
  const SkeletonAtlas atlas{Content::ReadResource(path + ".atlas"), {Content::LoadResource<Material>(materialPath)}};
  return {param.scale, param.defaultMix, {atlas}, Content::ReadResource(path + ".skel")};
}

Ref<SkeletonPlayer> SkeletonUtil::CreateSkeletonAnimation(std::shared_ptr<CustomSkeletonParam> param) {
  if (!param) {
    Log::Error("create skeleton animation error! param could't be null!");
    return nullptr;
  }
  const Ref<SkeletonPlayer> player = GameObject::Create("New SkeletonAnimation")->Add<SkeletonPlayer>();
  // An error while reading or initializing is caught by `Guarded`, and reaches the caller only as
  // null.
  const bool built =
      Guarded("build skeletonDataAsset failed!", [&] { BuildSkeletonDataAsset(*param).Initialize(*player); });
  return built ? player : nullptr;
}

Ref<SkeletonPlayer> SkeletonUtil::CreateSkeletonAnimation(const std::string& pathSkeleton, float scale,
                                                          Ref<GameObject> parent, const std::string& name,
                                                          std::shared_ptr<CustomSkeletonParam> param, int layer) {
  if (pathSkeleton.empty()) {
    Log::Error("create skeleton animation error! skeleton path could't be null!");
    return nullptr;
  }
  if (!param) param = std::make_shared<CustomSkeletonParam>();
  // Writes into the caller's object, so a `param` that is used again carries the latest path.
  param->pathSkeleton = pathSkeleton;
  const Ref<SkeletonPlayer> player = CreateSkeletonAnimation(param);
  if (!player) return nullptr;

  GameObject& object = *player->gameObject;
  if (!name.empty()) object.name = name;
  // The parent comes first, because position and scale are then set relative to it.
  if (parent) object.SetParent(parent, Keep::Local);
  object.SetLocalPosition(Vec3(0));
  object.SetLocalScale(Vec3(scale));
  // A given layer wins over the parent's, and with neither the object keeps its own. The parent is
  // read only when no layer is given, and the condition ensures that there is one.
  if (layer != kNoLayer || parent) object.SetLayerOfTree(layer != kNoLayer ? layer : parent->layer);
  return player;
}
