#pragma once

#include <string_view>
#include <vector>

#include "cards/holdem/rules/DZPK_Card.h"

// Card bytes from a text such as "As Th 2c Kd".
inline std::vector<int8_t> PokerCards(std::string_view names) {
  std::vector<int8_t> cards;
  for (size_t at = 0; at < names.size(); at += 3) {
    const auto suit = static_cast<DZPK_Card::Suits>(std::string_view("shcd").find(names[at + 1]));
    cards.push_back(DZPK_Card::MakeCardChar(suit, 1 + std::string_view("A23456789TJQK").find(names[at])));
  }
  return cards;
}
