#pragma once

#include <list>

#include "localserver/cards/CardGame.h"
#include "localserver/cards/holdem/Table.h"

namespace localserver::holdem {

// The server of Hold'em. It opens tables as players come, and closes those that they have all left.
class Holdem : public CardGame {
 public:
  static constexpr Listing kListing{.id = 262, .package = "DZPK", .name = "德州扑克", .leastGold = kLeastGold};

  // Gives back the stakes of hands that the last server never ended.
  Holdem(LocalServer& server, Ports& ports);
  // Plays the running hands out for those who have left them.
  ~Holdem() override;

  // Null when the user has no seat.
  Table* TableOf(int userId);
  // The one that the user has left, or else where the fewest persons play, so that nobody plays alone for long.
  Table& ChooseTableFor(int userId);

  void OnEntered(CardPlayer& player) override;
  void OnMessage(CardPlayer& player, int type, const Bytes& message) override;
  void OnLeft(CardPlayer& player) override;
  bool Holds(int userId) const override;
  void Tick() override;
  // Whoever is still here gets the stake back at the next start.
  void OnStop() override;
  // On the main sockets: the client doesn't listen to the other.
  void Announce(const std::string& text, int type) override;

 private:
  struct Departure {
    int table = 0;
    int64_t mayChangeUntil = 0;  // whoever is back by then has asked for another table
  };

  void RefundOpenStakes();

  std::list<Table> tables_;
  int tablesOpened_ = 0;
  std::map<int, Departure> departures_;  // by user id
};

}  // namespace localserver::holdem
