/*
 * Turns world points into screen pixels or into another camera's world, and settles where to aim
 * at a fish and whether its status counts as in play. Results come from the arguments alone, so
 * the calls need no order.
 */
#include "room/shots/Sights.h"

#include "engine/draw/Camera.h"
#include "room/fish/FishPrefabInfo.h"

CollisionPoint Sights::PixelOf(const Camera& camera, Vec3 world) {
  constexpr float kFarOff = 1e6f;  // a parked thing may project to more than an integer holds
  const Vec3 screen = camera.WorldToScreenPoint(world);
  return {ToInt(std::clamp(screen.x, -kFarOff, kFarOff)), ToInt(std::clamp(screen.y, -kFarOff, kFarOff))};
}

Vec3 Sights::Carry(Vec3 world, const Camera& from, const Camera& to) {
  // The whole screen vector is handed over, third component included, so `to` unprojects with the
  // value that `from` gave.
  return to.ScreenToWorldPoint(from.WorldToScreenPoint(world));
}

Ref<IFishAutoFireInfo> Sights::AimPointsOf(IFishEntity& fish) {
  const Ref<IFishPrefabInfo> info = fish.GetFishPrefabInfo();
  return info ? info->GetInfo<IFishAutoFireInfo>() : nullptr;
}

Vec3 Sights::AimPointOn(IFishEntity& fish) {
  const Ref<IFishAutoFireInfo> points = AimPointsOf(fish);
  // The count is tested too, since a fish can have a template without aim points.
  return points && points->GetAutoFireCount() > 0 ? points->GetAutoFirePos() : fish.GetRootNode()->Position();
}

bool Sights::IsInPlay(FishStatus status) {
  return status != DEAD_FISH_STATUS && status != FISH_OUT_BOARD_STATUS && status != FISH_DESTROY_STATUS &&
         status != ENTER_SCREEN_STATUS && status != SPASTICITY_FISH_STATUS;
}
