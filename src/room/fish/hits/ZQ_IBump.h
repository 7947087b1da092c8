#pragma once

#include <vector>

// In screen pixels.
struct CollisionPoint {
  int x = 0;
  int y = 0;

  CollisionPoint() = default;
  CollisionPoint(int x, int y) : x(x), y(y) {}
  bool operator==(const CollisionPoint&) const = default;
};

// Its edges join each point to the next, and the last to the first.
using CollisionOutline = std::vector<CollisionPoint>;

// What can be hit.
class ZQ_IBumped {
 public:
  virtual ~ZQ_IBumped() = default;

  // The owner updates it in place.
  virtual const CollisionOutline& GetCollision() = 0;
  // Whether a point that has edges on all four sides counts as inside.
  virtual bool NeedRound() = 0;
  virtual bool CanBeExplosion() = 0;
};

// What hits: bullets, nets and support weapons.
class ZQ_IBump {
 public:
  virtual ~ZQ_IBump() = default;

  // Whether it hit one of them. The list holds only for this pass.
  virtual bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) = 0;
};
