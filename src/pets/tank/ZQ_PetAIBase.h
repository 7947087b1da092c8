#pragma once

#include <vector>

#include "engine/core/Maths.h"

struct FishPetAttri;

// Directions in the level plane, in radians: 0 is to the right, and pi / 2 away from the viewer.
struct AngleRange {
  float fBegin = 0;
  float fEnd = 0;
};

// Draws the points of a pet's path, in the tank's frame. A "control position" is a point's handle.
class ZQ_PetAI {
 public:
  virtual ~ZQ_PetAI() = default;

  virtual void GetNextRandomPos(const FishPetAttri& fishPetAttri, Vec3 curPos, Vec3 curControlPos, Vec3& nextPos,
                                Vec3& nextControlPos, float& tilt) = 0;
  virtual void GetFirstRandomPos(const FishPetAttri& fishPetAttri, Vec3& firstPos, Vec3& firstControlPos) = 0;
  // The point by which a pet swings round to a target, and the handle with which it arrives there.
  virtual void GetTargetMiddlePos(const FishPetAttri& fishPetAttri, Vec3 curPos, Vec3 curControlPos, Vec3 targetPos,
                                  Vec3& middlePos, Vec3& middleControlPos, float& middleTilt, Vec3& targetControlPos,
                                  float& targetTilt) = 0;
};

// Wanders in straight stretches that turn away from the walls of the kind's box. The box is given as the camera sees
// it, so it widens with the distance.
class ZQ_PetAIBase : public ZQ_PetAI {
 public:
  void GetNextRandomPos(const FishPetAttri& fishPetAttri, Vec3 curPos, Vec3 curControlPos, Vec3& nextPos,
                        Vec3& nextControlPos, float& tilt) override;
  void GetFirstRandomPos(const FishPetAttri& fishPetAttri, Vec3& firstPos, Vec3& firstControlPos) override;
  void GetTargetMiddlePos(const FishPetAttri& fishPetAttri, Vec3 curPos, Vec3 curControlPos, Vec3 targetPos,
                          Vec3& middlePos, Vec3& middleControlPos, float& middleTilt, Vec3& targetControlPos,
                          float& targetTilt) override;

  // The parts of `a1` that lie within `a2`. An `a2` that lies wholly inside comes twice.
  static std::vector<AngleRange> CalculateCrossingAngle(AngleRange a1, AngleRange a2);
};
