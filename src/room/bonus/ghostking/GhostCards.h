#pragma once

#include <array>

// The values of the ghost king's card game: a round's line, card and bet are all of one kind. The kinds are counted
// from 1, the most precious, and are rows here.
namespace ghost_cards {

inline constexpr int kKinds = 4;
inline constexpr int kLines = 5;
inline constexpr int kCardsOfAKind = 3;
inline constexpr int kBets = 5;
inline constexpr int kMostOwnRounds = 4;  // further ones are bought

template <int kValues>
using ByKind = std::array<std::array<int, kValues>, kKinds>;

inline constexpr ByKind<kLines> lineBaseValueData{{
    {60000, 10000, 6000, 4000, 3000},
    {30000, 6000, 3000, 2000, 1400},
    {16000, 3000, 1600, 1000, 600},
    {6000, 1400, 600, 400, 300},
}};
inline constexpr ByKind<kCardsOfAKind> fishKindValueData{{{30, 25, 20}, {30, 25, 20}, {30, 25, 20}, {30, 25, 20}}};
inline constexpr ByKind<kBets> betGroupValueData{
    {{300, 250, 200, 150, 100}, {300, 250, 200, 150, 100}, {300, 250, 200, 150, 100}, {300, 250, 200, 150, 100}}};

// How many cards each line has. The first is the grand slam.
inline constexpr std::array<int, kLines> lineData{16, 14, 12, 10, 8};

// The product of a line's, a card's and a bet's value, over this, is the multiple.
inline constexpr int kDivisor = 10'000;
constexpr int MultipleOf(int lineValue, int cardValue, int factor) { return lineValue * cardValue * factor / kDivisor; }

}  // namespace ghost_cards
