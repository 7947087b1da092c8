/*
 * Checks the ranking against counts and hands that can be worked out on paper, then the index
 * conversions and the rating of hole cards. `BestOf` sends named cards through `JudgeMaxCardType`,
 * while shapes of fewer than five cards go straight to `JudgeCardShape`. The expected values also
 * fix which of two equal cards is kept.
 */
#include "cards/holdem/rules/DZPK_JudgeCardController.h"

#include <gtest/gtest.h>

#include <set>

#include "cards/holdem/rules/CardNames_test.h"

namespace {

using Judge = DZPK_JudgeCardController;
using Hand = Judge::AmhCardInfoDef;

Hand BestOf(std::string_view names) {
  const std::vector<int8_t> cards = PokerCards(names);
  Hand best;
  Judge::JudgeMaxCardType(cards, cards.size(), best);
  return best;
}

// With two suits to choose from, every hand that can be made of ranks alone is among these.
TEST(HoldemHands, EveryHandOfRanksFallsIntoTheClassesThatPokerHas) {
  std::map<int, std::set<std::vector<int>>> classes;
  const auto add = [&](const std::vector<int>& ranks, bool suited) {
    dzpk::FiveCards cards;
    // Mixed suits run 0, 1, 2, 3, 0, so no flush arises. Only the first and last cards share a
    // suit, and they differ in rank, so no card comes twice.
    for (int i = 0; i < 5; ++i) cards[i] = ranks[i] | (suited ? 0 : i % 4) << 5;
    Hand hand;
    classes[Judge::JudgeCardShape(cards, 5, hand)].insert(ranks);
  };
  for (int code = 0; code < 13 * 13 * 13 * 13 * 13; ++code) {
    std::vector<int> ranks;
    // The five base-13 digits of `code` are the ranks less one; keeping only sorted ones leaves
    // each choice of ranks once.
    for (int rest = code; ranks.size() < 5; rest /= 13) ranks.push_back(1 + rest % 13);
    if (!std::ranges::is_sorted(ranks) || ranks.front() == ranks.back()) continue;
    add(ranks, false);
    // A suit has each rank once, so only five different ranks can be suited.
    if (std::ranges::adjacent_find(ranks) == ranks.end()) add(ranks, true);
  }
  std::vector<int> sizes;
  for (const auto& [type, hands] : classes) sizes.push_back(hands.size());
  // From type 1 up: 1277 is the 1287 choices of five ranks out of 13 less the 10 straights, 2860
  // is 13 pairs x 220 sets of three others, and 858 is 78 x 11 for two pairs and 13 x 66 for three
  // of a kind.
  EXPECT_EQ(sizes, (std::vector{1277, 2860, 858, 858, 10, 1277, 156, 156, 9, 1}));
}

TEST(HoldemHands, RankInThisOrder) {
  // Each row has the cards, the type and the main rank, and must beat the row before it. Queens
  // and fives with a three beat queens and fours with an ace, as the second pair counts before the
  // odd card.
  const std::tuple<const char*, int, int> rising[] = {
      {"7s 5h 4c 3d 2s", 1, 7},    {"As Kh Qc Jd 9s 3h 2h", 1, 14}, {"8s 8h 7c 6d 5s", 2, 8},
      {"8s 8h 9c 7d 2s", 2, 8},    {"Qs Qh 4c 4d As", 3, 12},       {"Qs Qh 5c 5d 2s 2h 3c", 3, 12},
      {"Qs Qh 5c 5d As", 3, 12},   {"2s 2h 2c Kd 9s", 4, 2},        {"As 5h 4c 3d 2s", 5, 5},
      {"As 6d 5h 4c 3d 2s", 5, 6}, {"As Kh Qc Jd Ts", 5, 14},       {"9h 8h 7h 6h 5s 2h Td", 6, 9},
      {"Ks Kh 9c 9d 9s", 7, 9},    {"Ts Th Tc 2d 2s", 7, 10},       {"Ts Th Tc 3d 3s 3h", 7, 10},
      {"3s 3h 3c 3d 2s", 8, 3},    {"3s 3h 3c 3d As", 8, 3},        {"As 5s 4s 3s 2s", 9, 5},
      {"6d 5d 4d 3d 2d Ad", 9, 6}, {"Ac Kc Qc Jc Tc 9c As", 10, 14}};
  Hand below;
  for (const auto& [names, type, value] : rising) {
    const Hand hand = BestOf(names);
    EXPECT_EQ(std::pair(hand.iCardsType, hand.iCardsValue), std::pair(type, value)) << names;
    EXPECT_EQ(Judge::CompareTwoCardsInfo(hand, below), Judge::kHigher) << names;
    EXPECT_EQ(Judge::CompareTwoCardsInfo(below, hand), Judge::kLower) << names;
    below = hand;
  }
  EXPECT_EQ(Judge::CompareTwoCardsInfo(BestOf("As Kh 9c 4d 2s"), BestOf("Ad Kc 9h 4s 2h")), Judge::kEqual);
}

TEST(HoldemHands, TheBestFiveAreTheVeryCardsInOrderAndATieKeepsTheEarlierOnes) {
  // 5d stays rather than 5s, as it was dealt first; the ace leads the cards though the hand ranks
  // by its five.
  EXPECT_TRUE(std::ranges::equal(BestOf("2h 5d Ad 4c 3d 5s Kh").cCards, PokerCards("Ad 5d 4c 3d 2h")));
  EXPECT_TRUE(std::ranges::equal(BestOf("9d Kh 9s Ks 9h").cCards, PokerCards("Ks Kh 9s 9h 9d")));
  EXPECT_EQ(BestOf("9d Kh 9s Ks 9h").iCardsKind, 3);
}

TEST(HoldemHands, FewerThanFiveCardsHaveAShapeButNoBestHand) {
  // Four cards can make a straight or a flush, but a royal flush needs five, so A K Q J of one
  // suit is type 9.
  const std::pair<const char*, int> shapes[] = {
      {"As Ah", 2},       {"As Ks", 1},       {"9s 4h 4c", 2},    {"4s 4h 4c", 4}, {"9s 9h 4c 4d", 3},
      {"As Ks Qs Js", 9}, {"9s 8h 7c 6d", 5}, {"4s 4h 4c 4d", 8}, {"As", -1},      {"As Ks Qs Js Ts 9s", -1}};
  for (const auto& [names, type] : shapes) {
    const std::vector<int8_t> cards = PokerCards(names);
    Hand hand;
    EXPECT_EQ(Judge::JudgeCardShape(cards, cards.size(), hand), type) << names;
    if (cards.size() < 5) EXPECT_EQ(Judge::JudgeMaxCardType(cards, cards.size(), hand), Judge::kNoHand);
  }
}

TEST(HoldemHands, BytesAndIndexesConvertBothWays) {
  for (const auto& [byte, index] : {std::pair(0x41, 30), {0x2D, 27}, {0x02, 1}, {0x6D, 57}, {0x10, 13}}) {
    EXPECT_EQ(Judge::MakeCharToCardNum(byte), index);
    EXPECT_EQ(Judge::MakeCardNumToChar(index), byte);
  }
  EXPECT_EQ(Judge::MakeCharToCardNum(0), -1);
  EXPECT_EQ(Judge::MakeCharToCardNum(0x4F), 1);
  EXPECT_EQ(Judge::CheckCardValue(-1), -1);
  EXPECT_EQ(Judge::CheckCardType(30), 2);
  EXPECT_EQ(Judge::CheckCardType(60), -1);
}

TEST(HoldemHands, HoleCardsAreRatedWithTheTwoAboveTheAce) {
  const std::pair<const char*, int> ratings[] = {{"9s 9h", 6}, {"2s 2h", 6}, {"8s 8h", 5}, {"3s 3h", 3}, {"Ts Js", 6},
                                                 {"5s As", 5}, {"7s Qs", 4}, {"4s 5s", 3}, {"3s 4s", 2}, {"Qs Kh", 6},
                                                 {"Ts Jh", 5}, {"9s Ah", 4}, {"8s Kh", 3}, {"5s 7h", 1}, {"5s Qh", 2}};
  for (const auto& [names, rating] : ratings) {
    const std::vector<int8_t> bytes = PokerCards(names);
    std::array<DZPK_Card, 2> cards{{{.m_card = uint8_t(bytes[0])}, {.m_card = uint8_t(bytes[1])}}};
    EXPECT_EQ(Judge::GetHandCardRank(cards), rating) << names;
  }
  EXPECT_TRUE(Judge::JudgeSelfCards({1, 2, 3, 4, 5}, {2, 5, 8, 9}));
  // Three cards are shared here: 1, 2 and 5.
  EXPECT_FALSE(Judge::JudgeSelfCards({1, 2, 3, 4, 5}, {2, 5, 1, 9}));
}

}  // namespace
