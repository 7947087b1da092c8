/*
 * Turns the lobby's two shared handles into references, so callers write no null check themselves.
 */
#include "lobby/scene/Lobby.h"

#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"

namespace lobby {

ZQ_LbMainMediator& Lobby() { return *ZQ_LbMainMediator::Instance(); }
ZQ_LbPlayerNode& Player() { return *GDUtil::LobbyPlayerNode(); }

}  // namespace lobby
