#pragma once

namespace localserver {

class Player;

// The road of sweets, for whoever has done all of the newcomer's tasks: ten longer ones, five of which are in sight.
void OpenSweetRoad(Player& player);

}  // namespace localserver
