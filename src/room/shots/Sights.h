#pragma once

#include "engine/core/Maths.h"
#include "engine/core/Object.h"
#include "room/fish/ZQ_IBump.h"

class Camera;
class IFishAutoFireInfo;
class IFishEntity;

// Fish, weapons and markers each have a camera of their own, so they meet only on the screen.
class Sights {
 public:
  static CollisionPoint PixelOf(const Camera& camera, Vec3 world);
  // The point that `to` shows where `from` shows this one.
  static Vec3 Carry(Vec3 world, const Camera& from, const Camera& to);
  // Empty while the fish has no template.
  static Ref<IFishAutoFireInfo> AimPointsOf(IFishEntity& fish);
};
