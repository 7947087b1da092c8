#pragma once

#include <cstdint>
#include <optional>
#include <span>
#include <vector>

// A card has three forms.
//   Its byte, on the wire: the rank in the high four bits, from 0 for the three, and the suit in the low four.
//   Its number, everywhere else: suit x 15 + face, where face 0 is the ace and 12 the king.
//   Its value, by which the rules order it: 3 to 13 for three to king, and then the constants below.
namespace KXDDZ {

using Cards = std::vector<int>;  // card numbers

inline constexpr int kNoCard = -1;
inline constexpr int kBlackJokerCard = 13;
inline constexpr int kRedJokerCard = 14;
inline constexpr int kWildcard = 28;
// Once it is played, the server may report the wildcard as this number plus the face that it stood for.
inline constexpr int kFirstFacedWildcard = 60;
inline constexpr int kWildcardAsBlackJoker = 73;

inline constexpr int kThree = 3;
inline constexpr int kAce = 14;  // the highest that may be in a run
inline constexpr int kTwo = 15;
inline constexpr int kBlackJoker = 16;
inline constexpr int kRedJoker = 17;
inline constexpr int kWild = 18;  // the wildcard without a face

inline bool IsJoker(int value) { return value == kBlackJoker || value == kRedJoker; }

// The 54 cards, and the wildcard if it is asked for.
Cards FullDeck(bool withWildcard);

// Writes the cards' bytes to the front of a record's field. Throws when they don't fit.
void WriteCards(const Cards& cards, std::span<uint8_t> field);
// The cards in a field, without its empty places. Nothing when a byte is no card.
std::optional<Cards> ReadCards(std::span<const uint8_t> field);
// The same for the first `count` bytes, each of which must be a card.
std::optional<Cards> ReadCards(std::span<const uint8_t> field, size_t count);
// And no two of them may be the same.
std::optional<Cards> ReadDistinctCards(std::span<const uint8_t> field, size_t count);

}  // namespace KXDDZ

// What can't be converted gives -1.
class KXDDZ_CardManage {
 public:
  static int MakeByteToCardNum(uint8_t cCard);
  static uint8_t MakeCardNumToChar(int iCardNum);

  static int CheckCardValue(int iCardID);
  // The rank of its suit, from 4 for the first down to 1.
  static int CheckCardType(int iCardID);
  // For its pictures: the value, but 1 for the ace and 2 for the two; and the suit, 4 for a wildcard with a face.
  static int GetCardValue(int CardNum);
  static int GetCardType(int CardNum);

  // The own player's hand, by value and then by suit.
  static void SortCard(bool up);
  // By value alone; cards of one value keep their order.
  static void SortCards(KXDDZ::Cards& cards, bool up);
};
