#pragma once

#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "localserver/cards/CardGame.h"
#include "localserver/cards/doudizhu/Table.h"

namespace localserver::doudizhu {

// The server of Dou Dizhu. Every player has a table to itself, with two computer players.
class DouDizhu : public CardGame {
 public:
  static constexpr Listing kListing{
      .id = 261, .package = "KXDDZ", .name = "开心斗地主", .leastGold = kLeastGold, .roomKind = KXDDZ::ROOM_TYPE_EXP};

  // By user id, from the deal until the last message of the game. A table outlasts its player's link.
  std::map<int, Table> tables;

  DouDizhu(LocalServer& server, Ports& ports) : CardGame(server, ports, kListing) {}
  // Running games that their players have left are played out and settled.
  ~DouDizhu() override;

  void OnEntered(CardPlayer& player) override;
  void OnMessage(CardPlayer& player, int type, const Bytes& message) override;
  void OnLeft(CardPlayer& player) override;
  bool Holds(int userId) const override;
  std::string Name() const override;
  void Tick() override;
  // The games of those who are still here end without a result.
  void OnStop() override;
};

using DouDizhuHandlers = CardHandlers<DouDizhu>;

struct Visit : State {
  int mode = KXDDZ::kPlainMode;
  int waitingAtPoint = 0;  // the player has sat down for this base point, and has yet to ask for company
};

// Null between games.
Table* TableOf(CardPlayer& player);

}  // namespace localserver::doudizhu
