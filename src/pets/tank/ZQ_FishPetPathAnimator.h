#pragma once

#include "engine/core/Maths.h"
#include "engine/motion/PathPlayer.h"

// Moves a pet's body along its own path, whose points the pet rewrites as it goes.
class ZQ_FishPetPathAnimator : public PathPlayer {
 public:
  // The first loops; the second plays once.
  void Init(GameObject& body, ControlPath& newPath);
  void Init(GameObject& body, ControlPath& newPath, Callback<void(int)> onPointReached);
  void ChangePathInSpeed(ControlPath& newPath, float fSpeed);  // once
  void ChangePathInTime(ControlPath& newPath, float fTime);    // in a loop

  // These throw when the path has no such point.
  void SetPathPoint(int iIndex, Vec3 localPosition, Vec3 controlPoint, float tilt);
  Vec3 GetPointPos(int iIndex) const;
  Vec3 GetControlPos(int iIndex) const;

  void RangePercent();

 private:
  void Restart(ControlPath& newPath, Mode newMode);
};
