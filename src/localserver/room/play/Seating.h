#pragma once

namespace localserver {

class Player;

// Tells a player what the table allows, and how far it has come itself.
void DescribeRules(Player& player);

}  // namespace localserver
