/*
 * Checks the hit geometry against small outlines and hand-worked answers, by plain static calls
 * with no set-up. The expected values record the approximate results that the header describes, so
 * some of them differ from true geometry. The outlines at the top are constants, so the tests can
 * run in any order.
 */
#include "room/fish/hits/ZQ_FishCollision.h"

#include <gtest/gtest.h>

namespace {

using Geometry = ZQ_FishCollision;

const CollisionOutline kSquare{{0, 0}, {10, 0}, {10, 10}, {0, 10}};
const CollisionOutline kDiamond{{5, 0}, {10, 5}, {5, 10}, {0, 5}};
const CollisionOutline kTriangle{{0, 0}, {10, 0}, {5, 10}};

// The answers follow the edges above and below the point. The middle of the square gives 0 without
// `round` and 2 with it, while the middle of the diamond gives 1 without it.
TEST(FishCollision, PlacesAPointInAnOutline) {
  const struct {
    CollisionOutline outline;
    int x, y;
    bool round;
    int answer;
  } cases[] = {
      {kSquare, 5, 5, false, 0},   {kSquare, 5, 5, true, 2},    {kSquare, 0, 0, false, 2},   {kSquare, 5, 0, false, 3},
      {kSquare, 10, 5, false, 1},  {kSquare, 20, 5, true, 0},   {kDiamond, 5, 5, false, 1},  {kDiamond, 7, 2, false, 3},
      {kTriangle, 5, 3, false, 1}, {kTriangle, 1, 8, false, 1}, {kTriangle, 9, 8, false, 0}, {{}, 0, 0, true, 0},
  };
  for (const auto& [outline, x, y, round, answer] : cases) {
    EXPECT_EQ(Geometry::PtInRegion(outline, x, y, round), answer) << x << ", " << y;
  }
}

// With the square as the second outline, the hit holds even though the flag is off.
TEST(FishCollision, OnlyAnOutlineOfThreePointsCanHoldTheOther) {
  const CollisionOutline inside{{5, 5}, {6, 6}};
  EXPECT_TRUE(Geometry::OccurCollision(kSquare, inside, true));
  EXPECT_FALSE(Geometry::OccurCollision(kSquare, inside, false));
  EXPECT_TRUE(Geometry::OccurCollision(inside, kSquare, false));
  EXPECT_FALSE(Geometry::OccurCollision(inside, inside, true));
  EXPECT_FALSE(Geometry::OccurCollision(kSquare, {{20, 20}, {30, 20}, {25, 30}}, true));
}

// The right edge of the square is at x 10, so a centre at x 50 is 40 away and touches with radius
// 50, while one at x 61 is 51 away and doesn't.
TEST(FishCollision, ACircleTouchesEdgesWithinItsRadius) {
  EXPECT_TRUE(Geometry::PtInCircle(kSquare, {5, 5}, 0));
  EXPECT_TRUE(Geometry::PtInCircle(kSquare, {50, 5}, 50));
  EXPECT_FALSE(Geometry::PtInCircle(kSquare, {61, 5}, 50));
  EXPECT_FALSE(Geometry::PtInCircle(kSquare, {5, 80}, 50));
  // A single point is an outline too: it lies about 4.2 from the centre, within the radius of 5.
  EXPECT_TRUE(Geometry::PtInCircle({{7, 7}}, {10, 10}, 5));
  EXPECT_FALSE(Geometry::PtInCircle({}, {0, 0}, 50));

  const CollisionOutline steep{{500, 0}, {501, 300}};  // its products need more than 32 bits
  EXPECT_TRUE(Geometry::PtInCircle(steep, {530, 150}, 50));
  EXPECT_FALSE(Geometry::PtInCircle(steep, {560, 150}, 50));
}

TEST(FishCollision, SegmentsAndOutlinesMeetByTheirEdges) {
  EXPECT_TRUE(Geometry::TwoLineIntersect({0, 0}, {10, 0}, {10, 0}, {20, 5}));
  EXPECT_FALSE(Geometry::TwoLineIntersect({0, 0}, {10, 0}, {11, 0}, {20, 0}));
  // The second segment stops at (6, 4), just short of the diagonal, which its line would meet at
  // (5, 5).
  EXPECT_FALSE(Geometry::TwoLineIntersect({0, 0}, {10, 10}, {6, 4}, {10, 0}));
  EXPECT_TRUE(Geometry::TwoPolygonIntersect(kSquare, {{-50, 5}, {5, 90}, {60, 5}}));  // by the closing edge alone
  EXPECT_FALSE(Geometry::TwoPolygonIntersect(kSquare, {{4, 4}, {6, 4}, {5, 6}}));
}

TEST(FishCollision, FindsWhereTwoLinesCross) {
  const CollisionPoint untouched{-7, -7};
  const struct {
    // In the second case the lines meet at (2.5, 2.5), outside both segments, and the whole-number
    // target is (2, 2).
    CollisionPoint a, b, c, d, target;
    int answer;
  } cases[] = {
      {{0, 0}, {10, 10}, {0, 10}, {10, 0}, {5, 5}, 1},
      {{0, 0}, {1, 1}, {5, 0}, {6, -1}, {2, 2}, -1},
      {{0, 0}, {3000, 2000}, {0, 2000}, {3000, 0}, {1500, 1000}, 1},
      {{100, 50}, {300, 150}, {200, 400}, {200, 20}, {200, 100}, 1},
      {{0, 0}, {10, 0}, {0, 5}, {10, 5}, untouched, -10},
      {{3, 3}, {3, 3}, {0, 5}, {10, 5}, untouched, -100},
  };
  for (const auto& [a, b, c, d, target, answer] : cases) {
    // Starts from a value that no crossing here yields, so a target written in the last two cases
    // would show.
    CollisionPoint found = untouched;
    EXPECT_EQ(Geometry::GetTargetPt(a, b, c, d, found), answer);
    EXPECT_EQ(found, target) << found.x << ", " << found.y;
  }
}

}  // namespace
