#pragma once

#include <vector>

#include "cards/doudizhu/rules/KXDDZ_CardManage.h"

// The values of some cards, by how often each occurs. As a hint it says how many cards of which value to take.
struct CardsStruct {
  std::vector<int> oneL;
  std::vector<int> twoL;
  std::vector<int> threeL;
  std::vector<int> fourL;
  std::vector<int> fiveL;

  bool operator==(const CardsStruct&) const = default;
};

// Which hand some cards form, and which of two hands is the higher. A hand with the wildcard has the type of the hand
// that it stands for.
class KXDDZ_JudgeCard {
 public:
  using Cards = KXDDZ::Cards;

  static constexpr int kNoType = -1;
  static constexpr int TYPE_SINGLE_CARDS = 1;
  // A longer run of each kind has the next code.
  static constexpr int TYPE_SINGLE_SEQUENCE_CARDS = 21;
  static constexpr int TYPE_SINGLE_SEQUENCE_SIX = 22;
  static constexpr int TYPE_SINGLE_SEQUENCE_SEVEN = 23;
  static constexpr int TYPE_SINGLE_SEQUENCE_EIGHT = 24;
  static constexpr int TYPE_SINGLE_SEQUENCE_NINE = 25;
  static constexpr int TYPE_SINGLE_SEQUENCE_TEN = 26;
  static constexpr int TYPE_SINGLE_SEQUENCE_ELEVEN = 27;
  static constexpr int TYPE_SINGLE_SEQUENCE_TWELVE = 28;
  static constexpr int TYPE_PAIR_CARDS = 32;
  static constexpr int TYPE_PAIR_SEQUENCE_CARDS = 35;
  static constexpr int TYPE_PAIR_SEQUENCE_FOUR = 36;
  static constexpr int TYPE_PAIR_SEQUENCE_FIVE = 37;
  static constexpr int TYPE_PAIR_SEQUENCE_SIX = 38;
  static constexpr int TYPE_PAIR_SEQUENCE_SEVEN = 39;
  static constexpr int TYPE_PAIR_SEQUENCE_EIGHT = 40;
  static constexpr int TYPE_PAIR_SEQUENCE_NINE = 41;
  static constexpr int TYPE_PAIR_SEQUENCE_TEN = 42;
  static constexpr int TYPE_TRIAD_CARDS = 48;
  static constexpr int TYPE_TRIAD_CARDS_SINGLE = 49;
  static constexpr int TYPE_TRIAD_CARDS_PAIR = 50;
  static constexpr int TYPE_TRIAD_SEQUENCE_CARDS = 59;
  static constexpr int TYPE_TRIAD_SEQUENCE_THREE = 60;
  static constexpr int TYPE_TRIAD_SEQUENCE_FOUR = 61;
  static constexpr int TYPE_TRIAD_SEQUENCE_FIVE = 62;
  static constexpr int TYPE_TRIAD_SEQUENCE_SIX = 63;
  static constexpr int TYPE_FOUR_WITH_SINGLE = 66;
  static constexpr int TYPE_FOUR_WITH_PAIR = 67;
  // A plane is a run of threes with a single or a pair, its wing, for each.
  static constexpr int TYPE_PLANE_TWO_WING_SIGLE = 96;
  static constexpr int TYPE_PLANE_TWO_WING_TWO = 97;
  static constexpr int TYPE_PLANE_THREE_WING_SIGLE = 98;
  static constexpr int TYPE_PLANE_THREE_WING_TWO = 99;
  static constexpr int TYPE_PLANE_FOUR_WING_SIGLE = 100;
  static constexpr int TYPE_PLANE_FOUR_WING_TWO = 101;
  static constexpr int TYPE_PLANE_FIVE_WING_SIGLE = 102;
  static constexpr int TYPE_BOMB_CARD = 112;
  static constexpr int TYPE_ROCKET_CARD = 113;
  static constexpr int TYPE_SUPER_BOMB_CARD = 114;
  // No hand has one of these.
  static constexpr int TYPE_SUPER_ROCKET_CARD = 115;
  static constexpr int TYPE_SAME_CARDS_TREND = 128;
  static constexpr int TYPE_TRIAD_CARDS_SINGLE_TREND = 129;
  static constexpr int TYPE_SINGLE_SEQUENCE_CARDSMAX_TREND = 130;
  static constexpr int TYPE_SINGLE_SEQUENCE_CARDSMIN_TREND = 131;
  static constexpr int TYPE_SINGLE_SEQUENCE_CARDSMID_TREND = 132;
  static constexpr int TYPE_PAIR_SEQUENCE_CARDS_TREND = 133;
  static constexpr int TYPE_TRIAD_SEQUENCE_CARDS_TREND = 134;
  static constexpr int TYPE_PLANE_WING_TREND = 135;
  static constexpr int TYPE_FOUR_WITH_TREND = 136;

  // The weight that the last classification found for a hand with the wildcard; -1 where that was a mere kicker.
  static inline int Magic_Pokers_Weight = -1;

  // Sorts the cards, the highest first.
  static int GetCardsType(Cards& cards);
  static bool IsTrueType(int type);
  // How many cards a hand of that type has; 0 where there is no such hand.
  static int LengthOf(int type);
  // The value by which hands of one type are compared. The cards must have been classified, or sorted likewise.
  static int GetPokersWeight(Cards& pokers);
  static bool AIsBiggerThanB(Cards& pokers1, Cards& pokers2);
  // By how much a hand of that type multiplies the stakes.
  static int MultipleOf(int type);

  // Whether the own player may play the raised cards, or these, on what lies on the table.
  static bool JudgeSelectCardCanDeal();
  static bool CanDeal(Cards selection);

  // The values stand in the order of the cards.
  static CardsStruct GetPokersStrut(const Cards& cards);
  static CardsStruct CardStruct();
  // Those of the cards that a hint asks for, in their order.
  static Cards FilterPokerData(const Cards& cards, const CardsStruct& pstruct);

  // The patterns, for sorted cards. Those that end in "Trend" let the wildcard complete the hand, and write its weight.
  static bool isOne(const Cards& plist);
  static bool isJokerBomb(const Cards& plist);
  static bool isRocketTrend(const Cards& plist);
  static bool isTwo(const Cards& plist);
  static bool isTwoTrend(const Cards& plist);
  static bool isThreeOnly(const Cards& plist);
  static bool isThreeTrend(const Cards& plist);
  static bool isBomb(const Cards& plist);
  static bool isBoomTrend(const Cards& plist);
  static bool isSuperBoom(const Cards& plist);
  static bool isThreeAndOne(const Cards& plist);
  static bool isThreeAndOneTrend(const Cards& plist);
  static bool isThreeAndTwo(const Cards& plist);
  static bool isThreeAndTwoTrend(const Cards& plist);
  static bool isFourAndTwoOne(const Cards& plist);
  static bool isFourAndTwoSingleTrend(const Cards& plist);
  static bool isFourAndTwoTwo(const Cards& plist);
  static bool isFourAndTwoDoubleTrend(const Cards& plist);
  static bool isStraightOne(const Cards& plist);
  static bool isStraightOneTrend(const Cards& plist);
  static bool isStraightTwo(const Cards& plist);
  static bool isStraightTwoTrend(const Cards& plist);
  static bool isStraightThree(const Cards& plist);
  static bool isStraightThreeTrend(const Cards& plist);
  static bool isStraightThreeAndOne(const Cards& plist);
  static bool isPlaneWingOneTrend(const Cards& plist);
  static bool isStraightThreeAndTwo(const Cards& plist);
  static bool isPlaneWingTwoTrend(const Cards& plist);
};
