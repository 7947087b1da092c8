#pragma once

#include <array>
#include <optional>

#include "localserver/room/session/Player.h"

namespace localserver {

// The shells that a mermaid offers to whoever has caught her. One of them can be bought, and what its pearl is worth is
// drawn then; the player is owed it until its client has shown it.
class ShellShop : public SeatState {
 public:
  using Prices = std::array<int, 3>;

  struct Purchase {
    int price = 0;
    int award = 0;  // hundredths of the price
  };

  explicit ShellShop(Player& player) : player_(player) {}

  // Takes the place of an offer that still stands.
  void Offer(int bet);
  bool IsOpen() const { return offer_ || purchase_; }
  const std::optional<Purchase>& Bought() const { return purchase_; }

  void Begin();
  // A shell from 1 to 3, or 0 to decline the offer.
  void Buy(int index);
  // Hides the sign that the others see, and, with `showsPearl`, pays.
  void End(bool showsPearl);

 private:
  bool Sell(int index);

  Player& player_;
  std::optional<Prices> offer_;
  std::optional<Purchase> purchase_;
};

// How a stand-in visits the shop: after the mermaid's dance it looks at the shells, buys one, and sees its pearl.
class StandInShells : public SeatState {
 public:
  explicit StandInShells(Player& player) : player_(player) {}
  void Tick() override;

 private:
  template <class Record>
  void Send(Record record);

  Player& player_;
  int ticks_ = 0;
};

}  // namespace localserver
