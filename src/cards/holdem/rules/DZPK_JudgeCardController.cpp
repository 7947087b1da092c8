/*
 * Ranks poker hands by sorting up to five cards, reading the shape off the sorted places and
 * keeping it in a `Hand` that can be compared with others. For more cards, `JudgeMaxCardType`
 * walks through every choice of five, judges each and keeps the best. Hands count the ace as 14
 * and the two as 2, whereas the index conversions and the rating of hole cards put the two above
 * the ace, at 15.
 */
#include "cards/holdem/rules/DZPK_JudgeCardController.h"

#include <algorithm>
#include <functional>
#include <optional>
#include <stdexcept>

using namespace dzpk;

namespace {

using Judge = DZPK_JudgeCardController;
using Hand = Judge::AmhCardInfoDef;

constexpr int kIndexesOfASuit = 15;
constexpr int kSuits = 4;
// Faces 0 and 1, the ace and the two, stand above the king's 13; faces 13 and 14 rank higher
// still.
constexpr std::array<int, kIndexesOfASuit> kValueOfFace = {14, 15, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 16, 17};

// Up to five cards, the highest first and equal ones by their suit.
class SortedCards {
 public:
  explicit SortedCards(std::span<const int8_t> cards) : count_(cards.size()) {
    for (int next = 0; next < count_; ++next) Insert(next, RankOf(cards[next]), SuitOf(cards[next]));
  }

  dzpk::FiveCards Bytes() const {
    dzpk::FiveCards bytes;
    // An unfilled place has value 0 and suit -1, which packs to -32; its low five bits are 0, so
    // it ranks below any card.
    for (int i = 0; i < Judge::RELULT_NUM; ++i) {
      bytes[i] = (value_[i] == kAce ? 1 : value_[i]) | suit_[i] << DZPK_Card::kValueBits;
    }
    return bytes;
  }

  // Gives the type, and fills in the ranks.
  int Classify(Hand& hand) const {
    const Shape shape = FindShape();
    hand.iCardsValue = value_[shape.leader];
    hand.iCardsKind = suit_[shape.suitGiver.value_or(shape.leader)];
    // In the sorted order place 3 is in the lower pair wherever the odd card stands: AABBx, AAxBB
    // or xAABB.
    if (shape.type == Judge::TYPE_PAIR_CARDS_TWO) hand.iCardsMinExtra = value_[3];
    return shape.type;
  }

 private:
  struct Shape {
    int type;
    int leader;  // the place of the card that gives the hand its rank
    std::optional<int> suitGiver = {};
  };

  void Insert(int place, int value, int suit) {
    for (; place > 0 && (value_[place - 1] < value || (value_[place - 1] == value && suit_[place - 1] > suit));
         --place) {
      value_[place] = value_[place - 1];
      suit_[place] = suit_[place - 1];
    }
    value_[place] = value;
    suit_[place] = suit;
  }

  Shape FindShape() const {
    // A flush of distinct cards has no equal ranks, so testing it first can't hide four of a kind
    // or a full house.
    if (const auto run = FindRunOrFlush()) return *run;
    if (FindEqual(4)) return {Judge::TYPE_FOUR_BOMB_CARDS, 1};
    if (AreEqual(0, 3) && AreEqual(3, 2)) return {Judge::TYPE_THREE_TWO_CARDS, 0};
    // For K K 9 9 9 the rank comes from place 2 and the suit from place 4, the nine with the
    // highest suit number.
    if (AreEqual(0, 2) && AreEqual(2, 3)) return {Judge::TYPE_THREE_TWO_CARDS, 2, 4};
    if (const auto three = FindEqual(3)) return {Judge::TYPE_THREE_CARDS, *three};
    const auto pair = FindEqual(2);
    if (!pair) return {Judge::TYPE_SINGLE_CARDS, 0};
    return {FindEqual(2, *pair + 2) ? Judge::TYPE_PAIR_CARDS_TWO : Judge::TYPE_PAIR_CARDS_ONE, *pair};
  }

  // Four cards are enough for either.
  std::optional<Shape> FindRunOrFlush() const {
    if (count_ < 4) return std::nullopt;
    // The ace sorts to the front, so A 5 4 3 2 isn't a falling run and is matched whole. Its
    // leader is then the five at place 1, which puts it below a straight to the six.
    const bool isWheel = value_ == std::array{kAce, 5, 4, 3, 2};
    bool isFlush = true;
    bool isRun = true;
    for (int i = 1; i < count_; ++i) {
      isFlush &= suit_[i] == suit_[0];
      isRun &= value_[i] == value_[i - 1] - 1;
    }
    if (!isRun && !isWheel) return isFlush ? std::optional(Shape{Judge::TYPE_SAME_KIND_CARDS, 0}) : std::nullopt;
    const int leader = isWheel ? 1 : 0;
    if (!isFlush) return Shape{Judge::TYPE_SEQUENCE_CARDS, leader};
    const bool isRoyal = isRun && value_[0] == kAce && count_ == Judge::RELULT_NUM;
    return Shape{isRoyal ? Judge::TYPE_BIG_SEQUENCE_CARDS : Judge::TYPE_SAME_SEQUENCE_CARDS, leader};
  }

  bool AreEqual(int first, int many) const {
    // Sorted cards are all equal if the ends are. The bound on `count_` keeps the zeros of
    // unfilled places from passing for a pair.
    return first + many <= count_ && value_[first] == value_[first + many - 1];
  }

  std::optional<int> FindEqual(int many, int from = 0) const {
    for (int first = from; first + many <= count_; ++first) {
      if (AreEqual(first, many)) return first;
    }
    return std::nullopt;
  }

  int count_;
  std::array<int, Judge::RELULT_NUM> value_{};
  std::array<int, Judge::RELULT_NUM> suit_{-1, -1, -1, -1, -1};
};

int Compare(int first, int second) {
  if (first == second) return Judge::kEqual;
  return first > second ? Judge::kHigher : Judge::kLower;
}

// Adds cards to the `taken` ones in every way that makes five, and keeps the first of the best hands.
void SearchBestFive(std::span<const int8_t> rest, dzpk::FiveCards& five, int taken, Hand& best) {
  if (taken == Judge::RELULT_NUM) {
    Hand hand;
    Judge::JudgeCardShape(five, taken, hand);
    // Any judged hand beats the empty `best`, whose type is 0.
    if (Judge::CompareTwoCardsInfo(hand, best) == Judge::kHigher) best = hand;
    return;
  }
  // Stops once too few cards are left: of seven, only the first three can begin a hand, which
  // makes 21 hands in all.
  for (; taken + std::ssize(rest) >= Judge::RELULT_NUM; rest = rest.subspan(1)) {
    five[taken] = rest.front();
    SearchBestFive(rest.subspan(1), five, taken + 1, best);
  }
}

bool Within(int value, int least, int most) { return value >= least && value <= most; }

// In the next two, `a` is the higher value and `b` the lower.
int RateSuited(int a, int b) {
  // Conditions are tried from the best rating down, and the first that fits counts: 10 and 9 give
  // 5, 9 and 8 give 4.
  if (a >= 11 && b > 9) return 6;
  if ((a == kAce && b <= 8) || (a >= 10 && b == 9)) return 5;
  if ((Within(a, 8, 12) && Within(b, 7, 8)) || (a == 13 && Within(b, 4, 8))) return 4;
  if ((a == 13 && Within(b, 2, 3)) || (a == 12 && Within(b, 2, 6)) || (Within(a, 7, 11) && b == 6)) return 3;
  if ((Within(a, 6, 11) && b == 5) || ((a == 11 || a == 5) && b == 4)) return 3;
  return 2;
}

int RateUnsuited(int a, int b) {
  if (a >= 13 && b >= 12) return 6;
  if (a >= 11 && Within(b, 10, 11)) return 5;
  if (a == kAce && b <= 9) return 4;
  if (Within(a, 9, 13) && Within(b, 8, 9)) return 3;
  if ((Within(a, 8, 11) && Within(b, 2, 6)) || (Within(a, 3, 7) && Within(b, 2, 3))) return 1;
  // 7 and 5 give 1, but the closer 7 and 6 fall through to 2.
  return (Within(a, 6, 7) && b == 4) || (a == 7 && b == 5) ? 1 : 2;
}

int RatePair(int value) {
  if (value > 8) return 6;
  if (value == 8) return 5;
  return value == 7 ? 4 : 3;
}

}  // namespace

int Judge::JudgeCardShape(std::span<const int8_t> arg_card, int arg_num, Hand& arg_cardsinfo) {
  // A refused count leaves the type and the cards of `arg_cardsinfo` as they were, so go by the
  // returned -1.
  if (arg_num < SELF_CARD_NUM || arg_num > RELULT_NUM || arg_num > std::ssize(arg_card)) {
    arg_cardsinfo.iCardsValue = 0;
    arg_cardsinfo.iCardsKind = -1;
    return kNoHand;
  }
  const SortedCards cards(arg_card.first(arg_num));
  arg_cardsinfo.cCards = cards.Bytes();
  return arg_cardsinfo.iCardsType = cards.Classify(arg_cardsinfo);
}

int Judge::JudgeMaxCardType(std::span<const int8_t> szCards, int iCardNum, Hand& maxCardInfo) {
  // The search needs a hand of type 0 to start from, or a result left from an earlier call could
  // win.
  maxCardInfo = {};
  if (iCardNum < RELULT_NUM || iCardNum > std::ssize(szCards)) return kNoHand;
  dzpk::FiveCards five{};
  SearchBestFive(szCards.first(iCardNum), five, 0, maxCardInfo);
  return maxCardInfo.iCardsType;
}

int Judge::CompareTwoCardsInfo(const Hand& first, const Hand& sec) {
  if (first.iCardsType != sec.iCardsType) return Compare(first.iCardsType, sec.iCardsType);
  // The main rank comes before the cards, since `cCards` is sorted by rank alone: A 7 6 3 3 would
  // otherwise beat K 9 9 5 4.
  if (first.iCardsValue != sec.iCardsValue) return Compare(first.iCardsValue, sec.iCardsValue);
  if (first.iCardsType == TYPE_PAIR_CARDS_TWO && first.iCardsMinExtra != sec.iCardsMinExtra) {
    return Compare(first.iCardsMinExtra, sec.iCardsMinExtra);
  }
  return CompareAllCardsValue(first, sec);
}

int Judge::CompareAllCardsValue(const Hand& first, const Hand& sec) {
  for (int i = 0; i < RELULT_NUM; ++i) {
    const int rank = Compare(RankOf(first.cCards[i]), RankOf(sec.cCards[i]));
    if (rank != kEqual) return rank;
  }
  return kEqual;
}

// Values from 14 on are those of `kValueOfFace`, and have no suit.
int Judge::MakeCharToCardNum(int8_t cCard) {
  const int value = cCard & DZPK_Card::kValueMask;
  if (Within(value, kAce, kValueOfFace.back())) return std::ranges::find(kValueOfFace, value) - kValueOfFace.begin();
  // 0x2D is suit 1 and value 13, so 13 - 1 + 15 x 1 = 27. Byte 0, no card, gives -1.
  return value - 1 + kIndexesOfASuit * SuitOf(cCard);
}

int8_t Judge::MakeCardNumToChar(int iCardNum) {
  const int value = CheckCardValue(iCardNum);
  // Index 30 is face 0 of suit 2: its value 14 turns back into 1, and the byte is 0x41.
  const int face = Within(value, kAce, kAce + 1) ? value - 13 : value;
  return face | (iCardNum / kIndexesOfASuit) << DZPK_Card::kValueBits;
}

int Judge::CheckCardValue(int iCardNum) {
  const int face = iCardNum % kIndexesOfASuit;
  return face < 0 ? -1 : kValueOfFace[face];
}

int Judge::CheckCardType(int iCardNum) {
  const int suit = iCardNum / kIndexesOfASuit;
  return suit < 0 || suit >= kSuits ? -1 : kSuits - suit;
}

int Judge::GetHandCardRank(std::span<DZPK_Card> Cards) {
  // Both rating functions need the higher card first. `SortDes` throws if there are fewer than two
  // cards.
  SortDes(Cards, SELF_CARD_NUM);
  const int high = Cards[0].GetValue();
  const int low = Cards[1].GetValue();
  if (high == low) return RatePair(high);
  return Cards[0].GetSuit() == Cards[1].GetSuit() ? RateSuited(high, low) : RateUnsuited(high, low);
}

void Judge::SortDes(std::span<DZPK_Card> cards, int arg_num) {
  if (arg_num < 0 || arg_num > std::ssize(cards)) throw std::out_of_range("more cards to sort than there are");
  std::ranges::stable_sort(cards.first(arg_num), std::less(),
                           [](const DZPK_Card& card) { return std::pair(-card.GetValue(), card.GetSuit()); });
}

bool Judge::JudgeSelfCards(const std::array<uint8_t, 5>& szCards, const std::array<uint8_t, 4>& szSelfCards) {
  int matches = 0;
  // Counts pairs of equal bytes, so a byte repeated in either array counts again.
  for (const uint8_t card : szCards) matches += std::ranges::count(szSelfCards, card);
  return matches == SELF_CARD_NUM;
}
