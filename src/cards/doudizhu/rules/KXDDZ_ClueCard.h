#pragma once

#include "cards/doudizhu/rules/KXDDZ_JudgeCard.h"

// The plays that a hand offers, in the order in which they are hinted; `FilterPokerData` makes cards of one. Every
// finder sorts the hand, the highest card first. `value` is the weight to beat, and `length` a number of cards.
class KXDDZ_ClueCard {
 public:
  using Cards = KXDDZ::Cards;
  using Hints = std::vector<CardsStruct>;

  // All that beats a hand of that type: its own kind, then bombs, the rocket and super bombs. A lead has type 0, and
  // gets only the last three.
  static Hints FindAll(Cards& cards, int type, int value, int length);
  // What is led when the clock has run out.
  static Cards FindCardsOutTime(Cards& cards);
  // The hand that is hidden in the cards of a swipe.
  static Hints AutoFindCards(Cards& cards);

  // These break a larger group only when there is none of the right size, and a four never.
  static Hints FindAllOne(Cards& plist, int value);
  static Hints FindAllTwo(Cards& plist, int value);
  static Hints FindAllThree(Cards& plist, int value);
  static Hints FindAllThreeAndOne(Cards& plist, int value);
  static Hints FindAllThreeAndTwo(Cards& plist, int value);
  // The same, completed by the wildcard.
  static Hints FindAllTwoTrend(Cards& plist, int value);
  static Hints FindAllThreeTrend(Cards& plist, int value);
  static Hints FindAllThreeAndOneTrend(Cards& plist, int value);
  static Hints FindAllThreeAndTwoTrend(Cards& plist, int value);

  static Hints FindAllBomb(Cards& plist, int value);
  static Hints FindAllJokerBomb(Cards& plist);
  static Hints FindAllSuperBoom(Cards& plist);

  // These three take the wildcard when there is no run without it.
  static Hints FindAllStraightOne(Cards& plist, int value, int length);
  static Hints FindAllStraightTwo(Cards& plist, int value, int length);
  static Hints FindAllStraightThree(Cards& plist, int value, int length);
  static Hints FindAllPlaneThreeAndOne(Cards& plist, int value, int length);
  static Hints FindAllPlaneThreeAndTwo(Cards& plist, int value, int length);
};
