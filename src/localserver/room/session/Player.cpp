/*
 * Begins and ends an account's visit to a room: the constructor takes hold of the account in the
 * ledger, and a kick ends in Leave, which marks the player as gone for the room's next tick to
 * erase.
 */
#include "localserver/room/session/Player.h"

#include "localserver/LocalServer.h"
#include "localserver/room/session/Room.h"
#include "localserver/room/session/Table.h"
#include "net/records/SessionRecords.h"

namespace localserver {

Player::Player(Room& room, Account& account, std::string token, Link& mainLink)
    : room(room),
      account(account),
      token(std::move(token)),
      mainLink(&mainLink),
      hold_(room.server.ledger.HoldOn(account)) {}

void Player::KickOut(KickReason reason) {
  Send(FactoryMessage::KICK_OUT_SERVER_MSG, KickOutServerDef{.cType = static_cast<int8_t>(reason),
                                                             .iKickUserID = static_cast<uint32_t>(account.id),
                                                             .szKickName = account.nickName});
  // The notice goes first, since Leave dismisses the link that carries it.
  Leave();
}

void Player::Leave() {
  if (mainLink) mainLink->Dismiss();
  if (table) table->Unseat(*this);
  SetGone(true);
}

}  // namespace localserver
