#pragma once

#include "localserver/Ledger.h"
#include "localserver/Link.h"
#include "localserver/States.h"

namespace localserver {

class Room;
class Table;

enum class KickReason : int8_t { OutOfGold = 3, ByOperator = 4, LoggedInElsewhere = 13, BadNetwork = 19 };

// A player's state that lasts only as long as its seat, so that nothing of one table follows it to the next.
class SeatState : public State {};

// An account's visit to a room, from its authentication to the end of its main link.
class Player : public Object, public States<Player> {
 public:
  Room& room;
  Account& account;
  const std::string token;

  Table* table = nullptr;  // null until it sits
  uint8_t seat = 0;
  bool ready = false;
  Ref<Link> mainLink;
  Ref<Link> fishLink;  // empty until it has logged in there

  Player(Room& room, Account& account, std::string token, Link& mainLink);
  ~Player() override { DropStates(); }

  // On the main socket and on the fish socket. Without that link, nothing is sent.
  template <class... Parts>
  void Send(int type, const Parts&... parts) {
    if (mainLink) mainLink->Send(type, parts...);
  }
  template <class... Parts>
  void SendFish(int type, const Parts&... parts) {
    if (fishLink) fishLink->Send(type, parts...);
  }

  // It keeps persons company: the ledger doesn't have its account.
  bool IsCompany() const { return !hold_; }

  void KickOut(KickReason reason);
  // References to it are empty at once; its memory stays until the next tick.
  void Leave();

 private:
  const Ledger::Hold hold_;
};

}  // namespace localserver
