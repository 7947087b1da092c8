/*
 * Checks that streams are independent, that forced outcomes are bounded, and that weights and
 * shuffles are even.
 */
#include "localserver/Chance.h"

namespace localserver {
namespace {

TEST(ChanceStreams, ADrawFromOneStreamLeavesTheOthersAsTheyWere) {
  ChanceStreams chance;
  chance.Seed(7);
  const double kill = chance.Of("kills").Fraction();
  EXPECT_NE(chance.Of("drops").Fraction(), kill);
  chance.Seed(7);
  // Opens another stream first, which must not shift "kills".
  chance.Of("new").Fraction();
  EXPECT_EQ(chance.Of("kills").Fraction(), kill);
  chance.Seed(8);
  EXPECT_NE(chance.Of("kills").Fraction(), kill);
}

TEST(ChanceStreams, ForcedOutcomesComeInOrderAndStayPossible) {
  Chance chance;
  chance.ForceAlways(1);
  chance.Force({0, 1, 4, 99, 2});
  EXPECT_FALSE(chance.Happens(0.999999));
  // Uses up the forced 1, though the probability of 0 wins.
  EXPECT_FALSE(chance.Happens(0));
  EXPECT_EQ(chance.Range(0, 1000), 4);
  EXPECT_EQ(chance.Range(0, 10), 9);
  EXPECT_EQ(chance.Weighted({1000, 1000, 1}), 2);
  // The queue is empty by now, so `ForceAlways` decides.
  EXPECT_TRUE(chance.Happens(1e-9));
  chance.ForceAlways(std::nullopt);
  EXPECT_FALSE(chance.Happens(1e-9));
}

TEST(ChanceStreams, WeightsAndShufflesAreFair) {
  constexpr int kDraws = 6000;
  // Never seeded, so the engine's default seed gives the same counts in each run.
  Chance chance;
  std::array<int, 4> picked{};
  std::map<std::string, int> orders;
  for (int i = 0; i < kDraws; ++i) {
    ++picked.at(chance.Weighted({0, 1, 0, 2}));
    std::string cards = "abc";
    chance.Shuffle(cards);
    ++orders[cards];
  }
  EXPECT_EQ(picked[0] + picked[2], 0);
  EXPECT_NEAR(picked[1], kDraws / 3, 150);
  // Six orders should come about 1000 times each. A missing one would show too: five would average
  // 1200.
  for (const auto& [order, count] : orders) EXPECT_NEAR(count, kDraws / 6, 100) << order;
}

}  // namespace
}  // namespace localserver
