#pragma once

#include <string>
#include <string_view>

#include "cards/doudizhu/rules/KXDDZ_CardManage.h"

// Dou Dizhu's cards as letters: "3456789TJQKA2", b and r for the black and the red joker, W for the wildcard.
inline constexpr std::string_view kCardLetters = "3456789TJQKA2brW";

// Cards of one value get one suit after the other.
inline KXDDZ::Cards CardsNamed(std::string_view letters) {
  KXDDZ::Cards left = KXDDZ::FullDeck(true), cards;
  for (const char letter : letters) {
    const int value = KXDDZ::kThree + kCardLetters.find(letter);
    const auto card = std::ranges::find(left, value, KXDDZ_CardManage::CheckCardValue);
    if (card == left.end()) throw std::logic_error("the deck has no such cards: " + std::string(letters));
    cards.push_back(*card);
    left.erase(card);
  }
  return cards;
}

// The lowest first.
inline std::string NamesOf(KXDDZ::Cards cards) {
  KXDDZ_CardManage::SortCards(cards, true);
  std::string letters;
  for (const int card : cards) letters += kCardLetters.at(KXDDZ_CardManage::CheckCardValue(card) - KXDDZ::kThree);
  return letters;
}
