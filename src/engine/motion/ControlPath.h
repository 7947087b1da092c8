#pragma once

#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

struct ControlPoint {
  Vec3 position{0};
  Vec3 handle{0};  // the path leaves along it, and arrives along its mirror image
  float tilt = 0;  // degrees about the direction of travel
};

// A smooth path through points in its object's space, for a `PathPlayer`. Places on it are shares of its length.
class ControlPath : public Component {
 public:
  struct Pose {
    Vec3 position{0};
    Vec3 direction{0};  // zero where the path stands still
    float tilt = 0;
  };

  std::vector<ControlPoint> points;

  // Measures it anew, which a change of the points needs.
  void Recalculate();
  float Length() const { return lengths_.empty() ? 0 : lengths_.back(); }
  // Throws when there is no such point.
  float ShareAt(int point) const;
  Pose PoseAt(float share) const;

  void Awake() override { Recalculate(); }

 private:
  Vec3 PositionIn(int segment, float rate) const;

  std::vector<float> lengths_;  // from the start, to each of the even steps in which the segments are measured
};
