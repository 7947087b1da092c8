/*
 * Writes a server's id, addresses, ports and room in one line.
 */
#include "data/FishLobbyInfoDef.h"

#include <fmt/core.h>

std::string FishLobbyInfoDef::toString() const {
  return fmt::format("{} {} {} {} {} {}", iServerId, szServerIp, iServerPort, szIntranetIp, iIntranetPort, iRoomId);
}
