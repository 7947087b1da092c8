#pragma once

#include <span>

#include "cards/holdem/rules/DZPK_Card.h"
#include "cards/holdem/rules/Terms.h"

// The ranking of poker hands, for the client's hint and for the server's verdict. It also converts between a card's
// byte and its index, by which the table draws it: suit x 15 + face, where face 0 is the ace and 12 the king.
class DZPK_JudgeCardController {
 public:
  static constexpr int kNoHand = -1;
  static constexpr int TYPE_SINGLE_CARDS = 1;
  static constexpr int TYPE_PAIR_CARDS_ONE = 2;
  static constexpr int TYPE_PAIR_CARDS_TWO = 3;
  static constexpr int TYPE_THREE_CARDS = 4;
  static constexpr int TYPE_SEQUENCE_CARDS = 5;       // straight
  static constexpr int TYPE_SAME_KIND_CARDS = 6;      // flush
  static constexpr int TYPE_THREE_TWO_CARDS = 7;      // full house
  static constexpr int TYPE_FOUR_BOMB_CARDS = 8;      // four of a kind
  static constexpr int TYPE_SAME_SEQUENCE_CARDS = 9;  // straight flush
  static constexpr int TYPE_BIG_SEQUENCE_CARDS = 10;  // royal flush

  static constexpr int SELF_CARD_NUM = 2;
  static constexpr int ALL_CARD_NUM = 7;
  static constexpr int RELULT_NUM = 5;

  // How the first of two hands ranks.
  static constexpr int kHigher = 0;
  static constexpr int kLower = 1;
  static constexpr int kEqual = 2;

  struct AmhCardInfoDef {
    int iCardsType = 0;
    int iCardsValue = 0;       // its main rank, from 2 to 14
    int iCardsKind = 0;        // the suit of the card that gave it
    int iCardsMinExtra = 0;    // the lower of two pairs
    dzpk::FiveCards cCards{};  // the highest first
  };

  // The type of the first `arg_num` cards, which must be 2 to 5.
  static int JudgeCardShape(std::span<const int8_t> arg_card, int arg_num, AmhCardInfoDef& arg_cardsinfo);
  // The type of the best five among the first `iCardNum` cards.
  static int JudgeMaxCardType(std::span<const int8_t> szCards, int iCardNum, AmhCardInfoDef& maxCardInfo);
  static int CompareTwoCardsInfo(const AmhCardInfoDef& first, const AmhCardInfoDef& sec);
  static int CompareAllCardsValue(const AmhCardInfoDef& first, const AmhCardInfoDef& sec);

  static int MakeCharToCardNum(int8_t cCard);
  static int8_t MakeCardNumToChar(int iCardNum);
  // As a hand is ordered on the table: 3 to 13, then 14 for the ace and 15 for the two.
  static int CheckCardValue(int iCardNum);
  // The rank of its suit, from 4 for the first down to 1.
  static int CheckCardType(int iCardNum);

  // Rates two hole cards from 1 to 6, the best. It sorts them.
  static int GetHandCardRank(std::span<DZPK_Card> Cards);
  static void SortDes(std::span<DZPK_Card> cards, int arg_num);
  // Whether exactly two of the five cards are among the four own ones.
  static bool JudgeSelfCards(const std::array<uint8_t, 5>& szCards, const std::array<uint8_t, 4>& szSelfCards);
};
