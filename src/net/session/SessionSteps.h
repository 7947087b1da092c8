#pragma once

#include <fmt/core.h>

#include <cstdint>
#include <string>

// What the room session and the card games' session do alike.
namespace session {

struct ServerAddress {
  std::string ip;
  uint32_t port = 0;
  std::string intranetIp;
  uint32_t intranetPort = 0;
};

// Of an entry of either kind of server list.
template <class Entry>
ServerAddress AddressOf(const Entry& e, uint16_t port, uint16_t intranetPort) {
  return {fmt::format("{}.{}.{}.{}", e.cServerIpOne, e.cServerIpTwo, e.cServerIpThree, e.cServerIpFour), port,
          fmt::format("{}.{}.{}.{}", e.cIntranetServerIpOne, e.cIntranetServerIpTwo, e.cIntranetServerIpThree,
                      e.cIntranetServerIpFour),
          intranetPort};
}

// Into the scene's parameters; the dispatchers keep their keys.
void Adopt(const ServerAddress& address);
void LogAddress(const ServerAddress& address);
void MoveBulletinSocket();

// Once the table has been filled from the reply.
void AnnounceAuthentication(int code);

}  // namespace session
