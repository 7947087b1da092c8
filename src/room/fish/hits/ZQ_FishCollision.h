#pragma once

#include "room/fish/hits/ZQ_IBump.h"

// The geometry of hits, in whole screen pixels.
class ZQ_FishCollision {
 public:
  // What `PtInRegion` gives.
  static constexpr int kOutside = 0;
  static constexpr int kInside = 1;
  static constexpr int kOnCornerOrSurrounded = 2;
  static constexpr int kOnEdge = 3;
  // What `GetTargetPt` gives.
  static constexpr int kSegmentsCross = 1;
  static constexpr int kOnlyLinesCross = -1;
  static constexpr int kParallel = -10;
  static constexpr int kNoLength = -100;

  // Approximate: it counts only the edges that span the point's x. With `needRound`, a point that has edges wholly on
  // each of its four sides is inside too, which is how most hits within a convex outline are found.
  static int PtInRegion(const CollisionOutline& vPtObject, int iX, int iY, bool needRound);
  static bool OccurCollision(const CollisionOutline& vPtFish, const CollisionOutline& vPtBullet, bool needRound);

  // From the centre to the endless line through the two points.
  static float FishDistance(CollisionPoint ptA, CollisionPoint ptB, CollisionPoint ptCircle);
  // Whether the circle touches the outline. Approximate: slopes are whole numbers.
  static bool PtInCircle(const CollisionOutline& vPtObject, CollisionPoint ptCircle, int iRound);

  // The cross product of `pe - ps` and `p - ps`.
  static double Mulpti(CollisionPoint ps, CollisionPoint pe, CollisionPoint p);
  static bool TwoLineIntersect(CollisionPoint p1, CollisionPoint p2, CollisionPoint p3, CollisionPoint p4);
  // Only edges count: an outline that lies wholly within the other doesn't meet it.
  static bool TwoPolygonIntersect(const CollisionOutline& vPtPolygon1, const CollisionOutline& vPtPolygon2);
  // Where the lines a-b and c-d cross. The target stays as it is when they don't.
  static int GetTargetPt(CollisionPoint a, CollisionPoint b, CollisionPoint c, CollisionPoint d,
                         CollisionPoint& targetPt);
};
