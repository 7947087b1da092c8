#pragma once

#include "engine/core/Maths.h"
#include "engine/core/Object.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/hits/ZQ_IBump.h"

class Camera;
class IFishAutoFireInfo;

// Fish, weapons and markers each have a camera of their own, so they meet only on the screen.
class Sights {
 public:
  static CollisionPoint PixelOf(const Camera& camera, Vec3 world);
  // The point that `to` shows where `from` shows this one.
  static Vec3 Carry(Vec3 world, const Camera& from, const Camera& to);
  // Empty while the fish has no template.
  static Ref<IFishAutoFireInfo> AimPointsOf(IFishEntity& fish);
  // The one that is aimed at by default, or else the place of the fish itself.
  static Vec3 AimPointOn(IFishEntity& fish);
  // Whether a fish has come in, and neither dies nor leaves.
  static bool IsInPlay(FishStatus status);
};
