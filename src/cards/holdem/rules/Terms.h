#pragma once

#include <array>
#include <cstdint>

// What the Hold'em client and its server agree on without a message.
namespace dzpk {

inline constexpr int kSeats = 5;
inline constexpr int kBanker = 5;  // the banker's hand comes after those of the seats

template <class T>
using PerSeat = std::array<T, kSeats>;
template <class T>
using PerHand = std::array<T, kSeats + 1>;

// A card's byte has its value in the low five bits, from 1 for the ace to 13 for the king, and its suit above them.
// 0 is no card.
using HoleCards = std::array<int8_t, 2>;
using FiveCards = std::array<int8_t, 5>;

// The seven cards from which a hand takes its best five.
constexpr std::array<int8_t, 7> Joined(const HoleCards& own, const FiveCards& community) {
  return {own[0], own[1], community[0], community[1], community[2], community[3], community[4]};
}

// A seat's state. From `PS_WAIT_BET_ONE` on it takes part in the hand.
enum PlayerState : int8_t {
  PS_WAIT_USERINFO = 1,
  PS_WAIT_DESK,
  PS_WAIT_READY,
  PS_WAIT_START,
  PS_LOOK,  // watches this hand
  PS_WAIT_BET_ONE,
  PS_BET_ONE_END,
  PS_WAIT_BET_TWO,
  PS_BET_TWO_END,
  PS_WAIT_BET_THREE,
  PS_BET_THREE_END,
  PS_WAIT_BET_FOUR,
  PS_BET_FOUR_END,
  PS_SHOW_RESULT,
};

enum TableState {
  TB_ST_NO,
  TB_ST_WAIT_START,
  TB_ST_BET_ONE,
  TB_ST_BET_TWO,    // on the hole cards
  TB_ST_BET_THREE,  // on three community cards
  TB_ST_BET_FOUR,   // on all five
  TB_ST_SHOW_RESULT,
};

inline constexpr int kFlopCards = 3;

// How many of them lie open.
constexpr int CommunityCardsIn(int tableState) {
  if (tableState == TB_ST_BET_THREE) return kFlopCards;
  return tableState > TB_ST_BET_THREE ? FiveCards().size() : 0;
}

// How a seat has fared against the banker.
enum Outcome { kWon = 1, kTied, kLost, kGaveUp, kSatOut };

constexpr bool HasPlayed(int outcome) { return outcome >= kWon && outcome <= kGaveUp; }
constexpr bool ShowsCards(int outcome) { return outcome >= kWon && outcome <= kLost; }

// A first bet may be the player's gold divided by this.
inline constexpr int kGoldPerFirstBet = 10;

// The setting "holdem_card_arrangement", for those who test the game: the player may lay out the next deal.
bool MayArrangeCards();

}  // namespace dzpk
