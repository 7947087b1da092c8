#pragma once

namespace localserver {

class Room;
class Sockets;

// Listens on the room's four ports, checks who is on each link, and hands the messages to their channel's handlers.
void OpenRoomPorts(Room& room, Sockets& sockets);

}  // namespace localserver
