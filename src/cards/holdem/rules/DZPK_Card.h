#pragma once

#include <cstdint>
#include <string>

// A card's byte, taken apart.
struct DZPK_Card {
  enum Suits : uint8_t { Spade = 0, Heart = 1, Club = 2, Diamond = 0 };  // suit 3 has no name

  static constexpr int kValueBits = 5;
  static constexpr int kValueMask = (1 << kValueBits) - 1;

  std::string cardName;
  uint8_t m_card = 0;

  // The ace is 14 and the two 15.
  uint8_t GetValue() const {
    const int value = m_card & kValueMask;
    return value < 3 ? value + 13 : value;
  }
  Suits GetSuit() const { return static_cast<Suits>(m_card >> kValueBits); }
  static int8_t MakeCardChar(Suits type, uint8_t c) { return c | type << kValueBits; }
};

namespace dzpk {

inline constexpr int kAce = 14;

// By which hands compare: an ace is the highest.
constexpr int RankOf(int8_t card) {
  const int value = card & DZPK_Card::kValueMask;
  return value == 1 ? kAce : value;
}

constexpr int SuitOf(int8_t card) { return card >> DZPK_Card::kValueBits; }

}  // namespace dzpk
