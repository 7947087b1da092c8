/*
 * Converts cards between bytes, numbers and values, and sorts them. Incoming fields go through
 * `ReadCards`, which refuses the whole field if one byte is no card, and outgoing ones through
 * `WriteCards`. The order that the rules use comes from `CheckCardValue`, on which both sorts
 * rest. The two byte conversions have to stay each other's inverse, for wildcards with a face too.
 */
#include "cards/doudizhu/rules/KXDDZ_CardManage.h"

#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/rules/KXDDZ_Define.h"
#include "engine/reflect/Replaceable.h"

using namespace KXDDZ;

namespace {

constexpr int kSuits = 4;
constexpr int kFaces = 13;
// Two more than the faces: the spare numbers 13 and 14 of the first suit are the jokers, and the
// first spare of the second, 15 + 13 = 28, is the wildcard.
constexpr int kNumbersOfASuit = 15;
constexpr int kJokerSuitCode = 4;
constexpr int kWildSuitCode = 6;

uint8_t CardByte(int value, int suitCode) { return (value - kThree) * 16 | suitCode; }

// The place among a suit's numbers: the ace and the two come first.
int FaceOf(int value) {
  if (IsJoker(value)) return value - kBlackJoker + kBlackJokerCard;
  // Ace 14 gives 0, two 15 gives 1, three gives 2 and king 13 gives 12.
  return value >= kAce ? value - kAce : value - 1;
}

}  // namespace

Cards KXDDZ::FullDeck(bool withWildcard) {
  Cards deck{kBlackJokerCard, kRedJokerCard};
  for (int suit = 0; suit < kSuits; ++suit) {
    for (int face = 0; face < kFaces; ++face) deck.push_back(suit * kNumbersOfASuit + face);
  }
  if (withWildcard) deck.push_back(kWildcard);
  return deck;
}

void KXDDZ::WriteCards(const Cards& cards, std::span<uint8_t> field) {
  if (cards.size() > field.size()) throw std::length_error("more cards than a record has room for");
  // Bytes of the field past the cards are left as they were.
  std::ranges::transform(cards, field.begin(), KXDDZ_CardManage::MakeCardNumToChar);
}

std::optional<Cards> KXDDZ::ReadCards(std::span<const uint8_t> field) {
  Cards cards;
  for (const uint8_t byte : field) {
    if (byte == KXDDZ_Define::CARD_NONE) continue;
    cards.push_back(KXDDZ_CardManage::MakeByteToCardNum(byte));
    if (KXDDZ_CardManage::CheckCardValue(cards.back()) == kNoCard) return std::nullopt;
  }
  return cards;
}

std::optional<Cards> KXDDZ::ReadCards(std::span<const uint8_t> field, size_t count) {
  const std::optional<Cards> cards = ReadCards(field.first(std::min(count, field.size())));
  // An empty place within the first `count`, or a field shorter than that, leaves too few cards
  // and so fails.
  return cards && cards->size() == count ? cards : std::nullopt;
}

std::optional<Cards> KXDDZ::ReadDistinctCards(std::span<const uint8_t> field, size_t count) {
  const std::optional<Cards> cards = ReadCards(field, count);
  return cards && std::set(cards->begin(), cards->end()).size() == count ? cards : std::nullopt;
}

int KXDDZ_CardManage::MakeByteToCardNum(uint8_t cCard) {
  REPLACEABLE(cCard);
  if (cCard == KXDDZ_Define::CARD_NONE) return kNoCard;
  const int value = cCard / 16 + kThree;
  const int suit = cCard % 16;
  if (value == kWild) return kWildcard;
  // This must come before the joker test: a wildcard that stood for the black joker is 60 + 13 =
  // 73, not 13.
  if (suit == kWildSuitCode) return kFirstFacedWildcard + FaceOf(value);
  if (IsJoker(value)) {
    Log::Info("{}{}", value == kBlackJoker ? "BlackPoker type:" : "RedPoker type:", suit);
    return FaceOf(value);
  }
  return suit < kSuits ? suit * kNumbersOfASuit + FaceOf(value) : kNoCard;
}

uint8_t KXDDZ_CardManage::MakeCardNumToChar(int iCardNum) {
  REPLACEABLE(iCardNum);
  const int value = CheckCardValue(iCardNum);
  if (iCardNum == kWildcard || iCardNum >= kFirstFacedWildcard) return CardByte(value, kWildSuitCode);
  return CardByte(value, IsJoker(value) ? kJokerSuitCode : GetCardType(iCardNum));
}

int KXDDZ_CardManage::CheckCardValue(int iCardID) {
  REPLACEABLE(iCardID);
  const int face = iCardID % kNumbersOfASuit;
  if (face < 0) return kNoCard;
  // Of the numbers with this face only 28 is the wildcard, while 73 counts as the black joker that
  // it stood for.
  if (face == kBlackJokerCard) return iCardID == kWildcard ? kWild : kBlackJoker;
  if (face == kRedJokerCard) return iCardID == kRedJokerCard ? kRedJoker : kNoCard;
  return face <= FaceOf(kTwo) ? face + kAce : face + 1;
}

int KXDDZ_CardManage::CheckCardType(int iCardID) {
  REPLACEABLE(iCardID);
  const int suit = iCardID / kNumbersOfASuit;
  return suit >= 0 && suit < kSuits ? kSuits - suit : kNoCard;
}

int KXDDZ_CardManage::GetCardValue(int CardNum) {
  REPLACEABLE(CardNum);
  const int value = CheckCardValue(CardNum);
  return value == kAce || value == kTwo ? value - kFaces : value;
}

int KXDDZ_CardManage::GetCardType(int CardNum) {
  REPLACEABLE(CardNum);
  return CardNum / kNumbersOfASuit;
}

void KXDDZ_CardManage::SortCard(bool up) {
  REPLACEABLE(up);
  Cards& hand = Player().iCardsList;
  // Suits go first, from the highest rank down. The stable sort by value then keeps that order
  // among equals.
  std::ranges::stable_sort(hand, std::greater(), CheckCardType);
  SortCards(hand, up);
}

void KXDDZ_CardManage::SortCards(Cards& cards, bool up) {
  REPLACEABLE(cards, up);
  // Falling order negates the value instead of reversing the list, which would turn equal cards
  // around.
  const auto place = [up](int card) { return up ? CheckCardValue(card) : -CheckCardValue(card); };
  if (!std::ranges::is_sorted(cards, {}, place)) std::ranges::stable_sort(cards, {}, place);
}
