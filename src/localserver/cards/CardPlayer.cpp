/*
 * Ends a visit in one of two ways, with a message or by cutting the link, and both pass through
 * `Leave`; an empty `link_` marks a visit that is over, so a second call does nothing.
 */
#include "localserver/cards/CardPlayer.h"

#include "engine/core/Log.h"
#include "localserver/cards/CardGame.h"
#include "net/records/CardSessionRecords.h"

namespace localserver {

void TurnAway(Link& link, const std::string& text, int code) {
  link.Send(KXFactoryMessage::COMMON_KICKOUT_MSG,
            KXCommonClientResDef{.iResult = static_cast<int16_t>(code), .strErrorMsg = text});
  link.Dismiss();
}

CardPlayer::CardPlayer(CardGame& game, Account& account, Link& link)
    : game(game), account(account), link_(&link), hold_(game.server.ledger.HoldOn(account)) {}

void CardPlayer::KickOut(const std::string& text, int code) {
  if (!link_) return;
  TurnAway(*link_, text, code);
  Leave();
}

void CardPlayer::Cut() {
  if (!link_) return;
  link_->Cut();
  Leave();
}

void CardPlayer::Leave() {
  // Cleared first, so that whatever `OnLeft` sends or ends is ignored. The references go last, as
  // the game may still need them there.
  link_ = nullptr;
  Guarded("a card game's farewell", [&] { game.OnLeft(*this); });
  SetGone(true);
}

}  // namespace localserver
