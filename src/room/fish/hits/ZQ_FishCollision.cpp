/*
 * Tests polygon outlines against points, circles and each other in whole coordinates. An outline
 * is a closed ring of corners, the last joined to the first. PtInRegion serves the corner tests of
 * OccurCollision and the centre test of PtInCircle, which then goes on to the edges. Mulpti
 * supplies both the distance from a line and the side of it on which a point lies.
 */
#include "room/fish/hits/ZQ_FishCollision.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

#include "engine/reflect/Replaceable.h"

namespace {

constexpr size_t kLeastCorners = 3;

// Products of three coordinates don't fit 32 bits on an ordinary screen.
struct WidePoint {
  int64_t x;
  int64_t y;

  WidePoint(CollisionPoint point) : x(point.x), y(point.y) {}
};

CollisionPoint EndOfEdge(const CollisionOutline& outline, size_t edge) {
  return outline[edge + 1 == outline.size() ? 0 : edge + 1];
}

bool AnyEdge(const CollisionOutline& outline, auto test) {
  for (size_t edge = 0; edge < outline.size(); ++edge) {
    if (test(outline[edge], EndOfEdge(outline, edge))) return true;
  }
  return false;
}

bool HoldsAnyOf(const CollisionOutline& outline, const CollisionOutline& points, bool needRound) {
  // Fewer than three corners enclose no area, so such an outline holds nothing.
  return outline.size() >= kLeastCorners && std::ranges::any_of(points, [&](CollisionPoint point) {
           return ZQ_FishCollision::PtInRegion(outline, point.x, point.y, needRound) > 0;
         });
}

// The ends of each range may come in either order.
bool RangesOverlap(double a1, double a2, double b1, double b2) {
  return std::max(a1, a2) >= std::min(b1, b2) && std::max(b1, b2) >= std::min(a1, a2);
}

bool UprightEdgeTouches(WidePoint a, WidePoint b, WidePoint centre, int64_t radius) {
  const int64_t squared = radius * radius - (a.x - centre.x) * (a.x - centre.x);
  if (squared < 0) return false;
  const double half = std::trunc(std::sqrt(static_cast<double>(squared)));
  return RangesOverlap(a.y, b.y, centre.y - half, centre.y + half);
}

// Solves for the two x at which the edge's line crosses the circle.
bool SlopedEdgeTouches(WidePoint a, WidePoint b, WidePoint centre, int64_t radius) {
  const __int128 slope = (b.y - a.y) / (b.x - a.x);
  const __int128 offset = b.y - slope * b.x - centre.y;
  const __int128 qa = slope * slope + 1;
  // The linear term with its sign turned, so the crossings add it. With the centre at 0,0, radius
  // 5 and an edge along y = 3, qa is 1, qb 0 and qc -16; the root is 8 and the line crosses at x =
  // 4 and x = -4.
  const __int128 qb = 2 * centre.x - 2 * slope * offset;
  const __int128 qc = centre.x * centre.x + offset * offset - radius * radius;
  const __int128 discriminant = qb * qb - 4 * qa * qc;
  if (discriminant < 0) return false;
  const double root = std::sqrt(static_cast<double>(discriminant));
  const auto crossing = [&](double side) { return std::trunc(std::trunc(qb + side * root) / (2 * qa)); };
  return RangesOverlap(a.x, b.x, crossing(1), crossing(-1));
}

bool BoxHolds(WidePoint a, WidePoint b, int64_t x, int64_t y) {
  return RangesOverlap(a.x, b.x, x, x) && RangesOverlap(a.y, b.y, y, y);
}

}  // namespace

int ZQ_FishCollision::PtInRegion(const CollisionOutline& vPtObject, int iX, int iY, bool needRound) {
  REPLACEABLE(vPtObject, iX, iY, needRound);
  bool left = false, right = false, below = false, above = false;
  int crossings = 0;  // to the right of the point
  for (size_t edge = 0; edge < vPtObject.size(); ++edge) {
    const WidePoint from = vPtObject[edge];
    const WidePoint to = EndOfEdge(vPtObject, edge);
    const auto [xMin, xMax] = std::minmax(from.x, to.x);
    if (xMax < iX) {
      left = true;
    } else if (xMin > iX) {
      right = true;
    } else if (from.y < iY && to.y < iY) {
      below = true;
    } else if (from.y > iY && to.y > iY) {
      above = true;
    } else if ((from.x == iX && from.y == iY) || (to.x == iX && to.y == iY)) {
      return kOnCornerOrSurrounded;
    } else if (to.y == iY) {
      if (from.y == iY) return kOnEdge;
    } else if (from.y == iY) {
      // A corner level with the point is counted by the edge that starts there and not by the one
      // that ends there, so not twice.
      crossings += from.x > iX;
    } else if (xMin >= iX) {
      ++crossings;
    } else {
      // The ends lie on opposite sides of the point's height here, so the divisor isn't zero. An
      // edge from 0,0 to 10,10 crosses the height of the point 2,5 at x = 5, to its right, and
      // counts.
      const int64_t crossingX = from.x + (iY - from.y) * (to.x - from.x) / (to.y - from.y);
      if (crossingX == iX) return kOnEdge;
      crossings += crossingX > iX;
    }
  }
  if (crossings % 2 == 1) return kInside;
  // For the point 5,5 in a square from 0,0 to 10,10 each edge lies wholly to one side, so there
  // are no crossings and needRound decides: held with it, outside without.
  return needRound && left && right && below && above ? kOnCornerOrSurrounded : kOutside;
}

bool ZQ_FishCollision::OccurCollision(const CollisionOutline& vPtFish, const CollisionOutline& vPtBullet,
                                      bool needRound) {
  REPLACEABLE(vPtFish, vPtBullet, needRound);
  // The second test finds a fish small enough to lie inside the shot, and sets needRound whatever
  // the caller asked.
  return HoldsAnyOf(vPtFish, vPtBullet, needRound) || HoldsAnyOf(vPtBullet, vPtFish, true);
}

float ZQ_FishCollision::FishDistance(CollisionPoint ptA, CollisionPoint ptB, CollisionPoint ptCircle) {
  REPLACEABLE(ptA, ptB, ptCircle);
  const WidePoint a = ptA, b = ptB;
  const float length = std::hypot(static_cast<double>(a.y - b.y), static_cast<double>(b.x - a.x));
  // Twice the triangle's area over its base: for 0,0 to 10,0 and the point 3,4 that is 40 / 10 =
  // 4. It measures to the whole line, not to the segment.
  return static_cast<float>(std::abs(Mulpti(ptA, ptB, ptCircle))) / length;
}

bool ZQ_FishCollision::PtInCircle(const CollisionOutline& vPtObject, CollisionPoint ptCircle, int iRound) {
  REPLACEABLE(vPtObject, ptCircle, iRound);
  if (PtInRegion(vPtObject, ptCircle.x, ptCircle.y, true) > 0) return true;
  return AnyEdge(vPtObject, [&](CollisionPoint a, CollisionPoint b) {
    // An edge of no length gives 0 / 0 here, which compares false, so it goes on to the upright
    // test as a single point.
    if (FishDistance(a, b, ptCircle) > iRound) return false;
    return a.x == b.x ? UprightEdgeTouches(a, b, ptCircle, iRound) : SlopedEdgeTouches(a, b, ptCircle, iRound);
  });
}

double ZQ_FishCollision::Mulpti(CollisionPoint ps, CollisionPoint pe, CollisionPoint p) {
  REPLACEABLE(ps, pe, p);
  const WidePoint start = ps;
  return (pe.x - start.x) * (p.y - start.y) - (p.x - start.x) * (pe.y - start.y);
}

bool ZQ_FishCollision::TwoLineIntersect(CollisionPoint p1, CollisionPoint p2, CollisionPoint p3, CollisionPoint p4) {
  REPLACEABLE(p1, p2, p3, p4);
  // For four points on one line all the products are 0, so the range tests alone tell separate
  // segments apart.
  return RangesOverlap(p1.x, p2.x, p3.x, p4.x) && RangesOverlap(p1.y, p2.y, p3.y, p4.y) &&
         Mulpti(p1, p2, p3) * Mulpti(p1, p2, p4) <= 0 && Mulpti(p3, p4, p1) * Mulpti(p3, p4, p2) <= 0;
}

bool ZQ_FishCollision::TwoPolygonIntersect(const CollisionOutline& vPtPolygon1, const CollisionOutline& vPtPolygon2) {
  REPLACEABLE(vPtPolygon1, vPtPolygon2);
  // Compares edges only, so an outline that lies within the other and touches none of its edges
  // gives false.
  return AnyEdge(vPtPolygon1, [&](CollisionPoint a, CollisionPoint b) {
    return AnyEdge(vPtPolygon2, [&](CollisionPoint c, CollisionPoint d) { return TwoLineIntersect(a, b, c, d); });
  });
}

int ZQ_FishCollision::GetTargetPt(CollisionPoint a, CollisionPoint b, CollisionPoint c, CollisionPoint d,
                                  CollisionPoint& targetPt) {
  REPLACEABLE(a, b, c, d, targetPt);
  if (a == b || c == d) return kNoLength;
  const WidePoint from = a, to = c;
  const int64_t abX = b.x - from.x, abY = b.y - from.y;
  const int64_t dcX = to.x - d.x, dcY = to.y - d.y;
  const int64_t divisor = abY * dcX - abX * dcY;
  if (divisor == 0) return kParallel;
  // The diagonals 0,0 to 10,10 and 0,10 to 10,0 give the divisor -200, and -1000 / -200 = 5 for
  // both x and y.
  const int64_t x = ((abX * (to.y - from.y) + from.x * abY) * dcX - abX * dcY * to.x) / divisor;
  const int64_t y = ((abY * (from.x - to.x) - abX * from.y) * dcY + abY * dcX * to.y) / divisor;
  targetPt = {static_cast<int>(x), static_cast<int>(y)};
  // The target is set in both cases. A point on a segment's line is on the segment when the
  // segment's box holds it.
  return BoxHolds(a, b, x, y) && BoxHolds(c, d, x, y) ? kSegmentsCross : kOnlyLinesCross;
}
