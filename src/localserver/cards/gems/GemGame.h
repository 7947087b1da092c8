#pragma once

#include "cards/gems/LHDB_Msg.h"
#include "localserver/cards/CardGame.h"

namespace localserver {

// What the gem game remembers of a player.
struct GemProgress {
  int level = 1;
  int ores = lhdb::kOresOfALevel;  // only the last level stays at 0, until its box is opened
  int64_t pot = 0;                 // gold that is saved up for the box

  bool IsBoxOwed() const { return ores == 0; }
};

// The gem game's server. A play is booked whole before it is sent, so a lost link leaves nothing to settle.
class GemGame : public CardGame {
 public:
  static constexpr Listing kListing{.id = 263, .package = "LHDB", .name = "宝石迷城", .leastGold = 100};

  GemGame(LocalServer& server, Ports& ports) : CardGame(server, ports, kListing) {}

  void OnEntered(CardPlayer& player) override;
  void OnMessage(CardPlayer& player, int type, const Bytes& message) override;
};

}  // namespace localserver
