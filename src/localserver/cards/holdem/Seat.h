#pragma once

#include "cards/holdem/DZPK_Msg.h"
#include "localserver/cards/CardPlayer.h"
#include "localserver/cards/holdem/Rules.h"

namespace localserver::holdem {

// What Hold'em remembers of a player.
struct HoldemCareer {
  int hands = 0;      // that it has bet on
  int openStake = 0;  // taken from the gold for the running hand; owed back if that is never settled
};

// An account's gold as the client is told it: before the bets of the running hand, and within 32 bits.
int32_t GoldBeforeBets(const Account& account);

// A place at a table: free, a player's, or a stand-in's.
struct Seat {
  int8_t number = 0;
  int userId = 0;
  Account* account = nullptr;  // a stand-in has none
  Ledger::Hold hold;
  Ref<CardPlayer> player;  // empty while the account is away
  std::string nickName;
  int head = 0;
  int standInGold = 0;  // before its bets
  int standInChip = 0;  // which it bets as long as it can

  dzpk::PlayerState state = dzpk::PS_WAIT_READY;
  bool isOffline = false;
  Bets bets;
  int64_t dueAt = 0;   // when a stand-in answers, or the table stops waiting for a player
  int64_t backBy = 0;  // when it stops waiting for one who is away

  bool IsFree() const { return userId == 0; }
  bool IsStandIn() const { return !IsFree() && !account; }
  bool IsDue(int64_t now) const { return now >= dueAt || (account && isOffline && now >= backBy); }
  int32_t Gold() const { return account ? GoldBeforeBets(*account) : standInGold; }
  KXDZPlayerInfoDef Record() const;

  // False, with nothing changed, when the account can't pay what these add to the bets so far.
  [[nodiscard]] bool Place(const Bets& raised);
  void Book(const Verdict& verdict);
  void Clear() { *this = {.number = number}; }

  template <class... Parts>
  void Send(int type, const Parts&... parts) const {
    if (player) player->Send(type, parts...);
  }
};

}  // namespace localserver::holdem
