/*
 * Sets a path player's target, path and mode, and reads and writes the points of its current path.
 * Init must come first, as the point methods work on the path it stores; the two ChangePath
 * methods then swap that path and start from its beginning.
 */
#include "pets/tank/ZQ_FishPetPathAnimator.h"

#include "engine/core/Random.h"
#include "engine/motion/ControlPath.h"

void ZQ_FishPetPathAnimator::Init(GameObject& body, ControlPath& newPath) {
  target = &body;
  path = &newPath;
  mode = Mode::Loop;
}

void ZQ_FishPetPathAnimator::Init(GameObject& body, ControlPath& newPath, Callback<void(int)> onPointReached) {
  Init(body, newPath);
  // Overrides the loop that the other Init has just set.
  mode = Mode::Once;
  pointReached.Add(onPointReached);
}

void ZQ_FishPetPathAnimator::ChangePathInSpeed(ControlPath& newPath, float fSpeed) {
  SetSpeed(fSpeed);
  Restart(newPath, Mode::Once);
}

void ZQ_FishPetPathAnimator::ChangePathInTime(ControlPath& newPath, float fTime) {
  SetSeconds(fTime);
  Restart(newPath, Mode::Loop);
}

void ZQ_FishPetPathAnimator::Restart(ControlPath& newPath, Mode newMode) {
  path = &newPath;
  mode = newMode;
  Play();
  Seek(0);
}

void ZQ_FishPetPathAnimator::SetPathPoint(int iIndex, Vec3 localPosition, Vec3 controlPoint, float tilt) {
  path->points.at(iIndex) = {localPosition, controlPoint, tilt};
}

Vec3 ZQ_FishPetPathAnimator::GetPointPos(int iIndex) const {
  // An index past the end is logged before it throws; a negative one throws below without a log.
  if (iIndex >= std::ssize(path->points)) Log::Error("a pet's path has no point {}", iIndex);
  return path->points.at(iIndex).position;
}

Vec3 ZQ_FishPetPathAnimator::GetControlPos(int iIndex) const { return path->points.at(iIndex).handle; }

void ZQ_FishPetPathAnimator::RangePercent() { Seek(Random::Range(0.f, 1.f)); }
