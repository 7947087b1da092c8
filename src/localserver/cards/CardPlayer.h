#pragma once

#include "localserver/Ledger.h"
#include "localserver/Link.h"
#include "localserver/States.h"

namespace localserver {

class CardGame;

// An account's visit to a card game, from its authentication to the end of its main link. A seat that outlasts the link
// keeps the `Account` and a `Ref` to this.
class CardPlayer : public Object, public States<CardPlayer> {
 public:
  CardGame& game;
  Account& account;
  bool hasClosedLink = false;  // otherwise a visit that ends has lost it, or was ended by the server

  CardPlayer(CardGame& game, Account& account, Link& link);
  ~CardPlayer() override { DropStates(); }

  template <class... Parts>
  void Send(int type, const Parts&... parts) {
    if (link_) link_->Send(type, parts...);
  }

  // Each ends the visit: the game hears `OnLeft`, and then references to the player are empty. `KickOut` tells the
  // client why; after `Cut` it finds its link lost, and may come back.
  void KickOut(const std::string& text, int code = 0);
  void Cut();

 private:
  void Leave();

  Ref<Link> link_;
  const Ledger::Hold hold_;
};

// The message that refuses a client or ends its visit. The link closes once the client has had time to show the text.
void TurnAway(Link& link, const std::string& text, int code = 0);

}  // namespace localserver
