#pragma once

#include "localserver/cards/doudizhu/Round.h"

// The moves of a computer player at the seat whose turn it is. It goes by what anybody at that seat could know: its own
// hand, how many cards the others hold, and which cards are yet to come.
namespace localserver::doudizhu {

// By its high cards and bombs.
int StrengthOf(const Cards& hand);
int ChooseBid(const Round& round);
// No cards are a pass.
Cards ChoosePlay(const Round& round);

}  // namespace localserver::doudizhu
