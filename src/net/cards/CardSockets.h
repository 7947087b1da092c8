#pragma once

#include "net/DispatcherInitInfo.h"

// Where the two sockets of a small game lead. All of it works on the current scene's parameters (`GDUtil`).
namespace card_sockets {

// Takes the server, the user and the token that the lobby has left in `GlobalData`.
void UseServerFromLobby();
// For a game that is started without the lobby.
void UseTestServer(const std::string& address, int port, int userId, const std::string& token);

DispatcherInitInfo Main();
// On the port after the main socket's.
DispatcherInitInfo Bulletins();

void SendKeepAlives();
// Links the main socket anew, to the same server.
void Reconnect();

}  // namespace card_sockets
