#pragma once

#include "data/rules/Newcomers.h"

namespace localserver {

class Player;

// For what no event of the room tells: a use of a card or a skill, and a draw. It counts if the newcomer's present task
// asks for it.
void CountForNewcomer(Player& player, rules::NewcomerTask deed);

}  // namespace localserver
