/*
 * Measures a chain of cubic segments in short straight steps, then uses the table of running
 * lengths to turn a share of the whole length into a place. Equal shares therefore cover nearly
 * equal distances, however unevenly the points lie.
 */
#include "engine/motion/ControlPath.h"

#include "engine/motion/Bezier.h"

namespace {

constexpr int kSteps = 16;        // in each segment
constexpr float kNearby = 0.01f;  // of a segment: the stretch that gives the direction

}  // namespace

void ControlPath::Recalculate() {
  lengths_.assign(1, 0);
  for (int segment = 0; segment + 1 < std::ssize(points); ++segment) {
    Vec3 before = points[segment].position;
    for (int step = 1; step <= kSteps; ++step) {
      const Vec3 next = PositionIn(segment, float(step) / kSteps);
      lengths_.push_back(lengths_.back() + glm::distance(std::exchange(before, next), next));
    }
  }
}

float ControlPath::ShareAt(int point) const {
  // Each segment adds 16 entries after the leading 0, so point 2 stands at entry 32.
  const float length = lengths_.at(point * kSteps);
  return length > 0 ? length / Length() : 0;
}

ControlPath::Pose ControlPath::PoseAt(float share) const {
  if (lengths_.size() < 2) return {.position = points.empty() ? Vec3(0) : points[0].position};
  const float length = Clamp01(share) * Length();
  // Leaving the last entry out of the search makes share 1 fall into the last step instead of past
  // it.
  const int step = std::upper_bound(lengths_.begin() + 1, lengths_.end() - 1, length) - lengths_.begin() - 1;
  const float stepLength = lengths_[step + 1] - lengths_[step];
  const int segment = step / kSteps;
  // Step 20, half covered, is in segment 1 at (4 + 0.5) / 16, about 0.28.
  const float rate = (step % kSteps + (stepLength > 0 ? (length - lengths_[step]) / stepLength : 0)) / kSteps;
  return {PositionIn(segment, rate),
          Normalized(PositionIn(segment, rate + kNearby) - PositionIn(segment, rate - kNearby)),
          Lerp(points.at(segment).tilt, points.at(segment + 1).tilt, rate)};
}

Vec3 ControlPath::PositionIn(int segment, float rate) const {
  const ControlPoint& from = points.at(segment);
  const ControlPoint& to = points.at(segment + 1);
  return CubicBezier(rate, from.position, from.position + from.handle, to.position - to.handle, to.position);
}
