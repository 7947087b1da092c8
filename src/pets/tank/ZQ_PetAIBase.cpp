/*
 * Draws random points for a swimming pet and the handles that bend its path between them. Limits
 * are applied in view space, and FromView brings the results back to the tank's frame.
 * GetFirstRandomPos gives the start; GetNextRandomPos takes the last point and handle, finds the
 * open directions, draws one, clips the stretch to the box and adds a rise or fall. The class
 * holds no state, so the caller carries point and handle from call to call.
 */
#include "pets/tank/ZQ_PetAIBase.h"

#include <numbers>

#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/core/Random.h"
#include "pets/tank/TankFrame.h"

using pets::kTankDistance;

namespace {

constexpr float kPi = std::numbers::pi_v<float>;
constexpr float kFullTurn = 2 * kPi;
constexpr float kBoxDistance = 39;  // from the camera, of the place from which a box's depths count
constexpr float kLowest = -7;       // a little above the sand
constexpr float kFirstLift = 5;
constexpr float kWidestView = 20;

// A position as the camera sees it: x and y as if it stood at the tank's distance, and z its real distance.
Vec3 ToView(Vec3 position) {
  // At twice the tank's distance an x of 10 is seen as 5. A position level with the camera would
  // divide by zero.
  const float distance = position.z + kTankDistance;
  return {Vec2(position) * kTankDistance / distance, distance};
}

Vec3 FromView(Vec3 view) { return {Vec2(view) * view.z / kTankDistance, view.z - kTankDistance}; }

struct Box {
  explicit Box(const FishPetAttri& kind)
      : least(kind.m_iMinPosX, kind.m_iMinPosY, kind.m_iMinPosZ + kBoxDistance),
        most(kind.m_iMaxPosX, kind.m_iMaxPosY, kind.m_iMaxPosZ + kBoxDistance),
        shortest(kind.m_iMinStraightMoveLen),
        longest(kind.m_iMaxStraightMoveLen) {}

  Vec3 least;
  Vec3 most;
  float shortest;  // of a stretch
  float longest;
};

float DirectionOf(Vec3 vector) { return std::atan2(vector.z, vector.x); }
Vec3 Toward(float direction, float length, float rise) {
  return {length * std::cos(direction), rise, length * std::sin(direction)};
}
float WithinOneTurn(float angle) { return angle - kFullTurn * std::floor(angle / kFullTurn); }
float LengthOf(AngleRange range) { return range.fEnd - range.fBegin; }
float Chance() { return Random::Range(0.f, 1.f); }

// 0 near the lower wall, 2 near the upper one, and 1 between them.
int Zone(float at, float least, float most, float margin) {
  // With walls at -10 and 10 and a margin of 3, -8 gives 0, 0 gives 1 and 8 gives 2.
  return at - margin < least ? 0 : at + margin > most ? 2 : 1;
}

std::vector<AngleRange> OpenDirections(const FishPetAttri& kind, const Box& box, Vec3 view, float heading) {
  // From left to right, and within that from front to back.
  constexpr AngleRange kAwayFromWalls[3][3] = {
      {{0, kPi / 2}, {-kPi / 2, kPi / 2}, {-kPi / 2, 0}},
      {{0, kPi}, {0, kFullTurn}, {-kPi, 0}},
      {{kPi / 2, kPi}, {kPi / 2, 3 * kPi / 2}, {-kPi, -kPi / 2}},
  };
  const float margin = 1.5f * box.shortest;
  const int across = Zone(view.x, box.least.x, box.most.x, margin);
  const int along = Zone(view.z, box.least.z, box.most.z, margin);
  const bool cornered = across != 1 && along != 1;
  // The largest turn to either side: 135 degrees in a corner, and elsewhere less for bigger kinds,
  // such as 150 degrees for size 2.
  const float widestTurn = cornered ? 3 * kPi / 4 : glm::radians(170.f - 10 * kind.m_iSize);
  return ZQ_PetAIBase::CalculateCrossingAngle({heading - widestTurn, heading + widestTurn},
                                              kAwayFromWalls[across][along]);
}

float DrawDirection(const std::vector<AngleRange>& open) {
  float total = 0;
  for (const AngleRange& range : open) total += LengthOf(range);
  // The ranges are laid end to end, so a longer one is drawn more often. For {0, 1} and {2, 5}, a
  // draw of 2.5 passes the first, leaves 1.5 and gives 3.5.
  float drawn = Random::Range(0.f, total);
  for (const AngleRange& range : open) {
    if (drawn <= LengthOf(range)) return range.fBegin + drawn;
    drawn -= LengthOf(range);
  }
  return open.empty() ? 0 : open.back().fEnd;
}

// Cuts a level stretch so that it ends some way inside the box, keeping its direction.
Vec3 Clipped(Vec3 stretch, const Box& box, Vec3 view) {
  const float clearance = box.shortest / 2;
  for (const int axis : {0, 2}) {
    const float roomBelow = box.least[axis] + clearance - view[axis];
    const float roomAbove = box.most[axis] - clearance - view[axis];
    if (stretch[axis] < 0 && stretch[axis] < roomBelow) {
      // The whole vector is scaled, not just this axis: with 3 units of room to the left, a
      // stretch of -6 in x and 4 in z becomes -3 and 2.
      stretch *= roomBelow / stretch[axis];
    } else if (stretch[axis] > 0 && stretch[axis] > roomAbove) {
      stretch *= roomAbove / stretch[axis];
    }
  }
  return stretch;
}

// Logs without changing the stretch. It has to see it while it is still level, since a rise would
// add to the length that is compared.
void ReportOddStretch(const Box& box, Vec3 view, Vec3 stretch, float drawnLength, float direction) {
  const bool outOfSight = std::abs(view.x + stretch.x) > kWidestView;
  if (!outOfSight && glm::length(stretch) >= box.shortest) return;
  std::vector<std::string> lines;
  if (outOfSight) {
    lines = {fmt::format("offsetX:{}", stretch.x), fmt::format("curPos.x:{}", view.x),
             fmt::format("curPos.y:{}", view.y)};
  }
  lines.insert(lines.end(),
               {fmt::format("fMoveLen:{}", drawnLength), fmt::format("randomAngle:{}", direction),
                fmt::format("x:{} z:{}", view.x, view.z), fmt::format("offsetX:{} offsetZ:{}", stretch.x, stretch.z)});
  for (const std::string& line : lines) Log::Write(outOfSight ? Log::Level::Error : Log::Level::Info, line);
}

}  // namespace

void ZQ_PetAIBase::GetFirstRandomPos(const FishPetAttri& fishPetAttri, Vec3& firstPos, Vec3& firstControlPos) {
  const Box box(fishPetAttri);
  Vec3 view;
  view.y = Random::Range(box.least.y, box.most.y);
  view.x = Random::Range(box.least.x + box.shortest, box.most.x - box.shortest);
  view.z = Random::Range(box.least.z + box.shortest, box.most.z - box.shortest);
  firstPos = FromView(view);
  firstControlPos = Vec3{Chance(), Chance(), Chance()} * box.shortest;
  // Tested after FromView, which scales y with the distance, so a height inside the box can still
  // end up too low.
  if (firstPos.y < kLowest) firstPos.y = kLowest + Random::Range(0.f, kFirstLift);
}

void ZQ_PetAIBase::GetNextRandomPos(const FishPetAttri& fishPetAttri, Vec3 curPos, Vec3 curControlPos, Vec3& nextPos,
                                    Vec3& nextControlPos, float& tilt) {
  const Box box(fishPetAttri);
  const Vec3 view = ToView(curPos);
  const float heading = DirectionOf(curControlPos);
  const float direction = DrawDirection(OpenDirections(fishPetAttri, box, view, heading));
  const float drawnLength = Random::Range(box.shortest, box.longest);
  Vec3 stretch = Clipped(Toward(direction, drawnLength, 0), box, view);
  ReportOddStretch(box, view, stretch, drawnLength, direction);

  const float length = glm::length(stretch);
  const float mostDrift = std::min(3 * length, (box.most.y - box.least.y) / 2);
  stretch.y = Random::Range(-mostDrift, mostDrift);
  // The drift is at most half the box's height, so from inside the box the opposite sign fits.
  // With heights -5 to 5, a rise of 4 from 3 would reach 7 and becomes a fall to -1.
  if (view.y + stretch.y < box.least.y || view.y + stretch.y > box.most.y) stretch.y = -stretch.y;
  nextPos = FromView(view + stretch);

  // The handle turns on in the same sense, which rounds the stretch into a curve.
  const float turn = WithinOneTurn(direction - heading) < kPi ? kPi / 4 : -kPi / 4;
  const float handleLength = std::min(length, box.shortest) / 2;
  // For a heading of 0 and a direction of pi / 2, the handle points to 3 pi / 4.
  nextControlPos = Toward(direction + turn, handleLength, handleLength * Chance());
  if (nextPos.y < kLowest) nextPos.y = kLowest + Random::Range(0.f, mostDrift) / 10;
  tilt = 0;
}

void ZQ_PetAIBase::GetTargetMiddlePos(const FishPetAttri& fishPetAttri, Vec3 curPos, Vec3 curControlPos, Vec3 targetPos,
                                      Vec3& middlePos, Vec3& middleControlPos, float& middleTilt,
                                      Vec3& targetControlPos, float& targetTilt) {
  const float toTarget = DirectionOf(targetPos - curPos);
  const float reach = std::hypot(curControlPos.x, curControlPos.z);
  // The pet first goes as far as its handle reaches, midway between its heading and the target:
  // heading 0 and a target at pi / 2 give pi / 4. The rise of 0 keeps its height.
  middlePos = curPos + Toward((DirectionOf(curControlPos) + toTarget) / 2, reach, 0);
  middleControlPos = Toward(toTarget, reach, Chance());
  targetControlPos = Toward(DirectionOf(targetPos - middlePos), reach, Chance());
  middleTilt = targetTilt = 0;
}

// Measures around the circle, so that ranges numbered a full turn apart still meet, and gives the
// parts in the numbering of a1. One test finds a2 beginning inside a1, the other a2 ending there.
// Both can hold: {0, 5} and {4, 7.28} give {4, 5} and about {0, 1}.
std::vector<AngleRange> ZQ_PetAIBase::CalculateCrossingAngle(AngleRange a1, AngleRange a2) {
  const float length1 = LengthOf(a1);
  const float length2 = LengthOf(a2);
  std::vector<AngleRange> parts;
  const float toBegin = WithinOneTurn(a2.fBegin - a1.fBegin);
  if (toBegin < length1) {
    parts.push_back({a1.fBegin + toBegin, std::min(a1.fBegin + toBegin + length2, a1.fEnd)});
  } else if (length2 + toBegin - kFullTurn > length1) {
    // Here a2 begins before a1 and reaches past its end, so the whole of a1 lies within it.
    parts.push_back(a1);
  }
  const float fromEnd = WithinOneTurn(a1.fEnd - a2.fEnd);
  if (fromEnd < length1) parts.push_back({std::max(a1.fEnd - fromEnd - length2, a1.fBegin), a1.fEnd - fromEnd});
  return parts;
}
