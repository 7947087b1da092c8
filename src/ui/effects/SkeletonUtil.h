#pragma once

#include <memory>
#include <string>

#include "engine/motion/clips/SkeletonData.h"
#include "engine/scene/GameObject.h"

struct CustomSkeletonParam {
  float scale = 0.01f;  // of the data, apart from the object's
  float defaultMix = 0.2f;
  std::string pathSkeleton;
  std::string matSuffix;  // empty stands for "_Material"
};

// Builds a jointed figure from three of the program's resources: path + ".atlas", + "_Material" and + ".skel".
class SkeletonUtil {
 public:
  // The layer -1 is the parent's. The path is written into `param`, which may be null.
  static Ref<SkeletonPlayer> CreateSkeletonAnimation(const std::string& pathSkeleton, float scale,
                                                     Ref<GameObject> parent, const std::string& name,
                                                     std::shared_ptr<CustomSkeletonParam> param, int layer);
  static Ref<SkeletonPlayer> CreateSkeletonAnimation(std::shared_ptr<CustomSkeletonParam> param);
  // What is missing stays empty.
  static SkeletonData BuildSkeletonDataAsset(const CustomSkeletonParam& param);
};
