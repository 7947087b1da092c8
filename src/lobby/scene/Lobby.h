#pragma once

class ZQ_LbMainMediator;
class ZQ_LbPlayerNode;

// For code that runs in the lobby: the home of its panels, and the player's model. Both throw outside it; a room finds
// the model with `GDUtil::KeptLobbyPlayer`.
namespace lobby {

ZQ_LbMainMediator& Lobby();
ZQ_LbPlayerNode& Player();

}  // namespace lobby
