#pragma once

#include <memory>
#include <string>
#include <vector>

namespace localserver {

class LocalServer;
class Sockets;

// The ports above the web server's, which the services share out among themselves as they open.
class Ports {
 public:
  Sockets& sockets;

  Ports(Sockets& sockets, int first) : sockets(sockets), next_(first) {}

  // The first of so many in a row. A server that is started again gives each service the same ones.
  int Reserve(int count);

 private:
  int next_;
};

// A part of the server that has ports and players of its own: the fishing rooms, the card games. Its constructor takes
// `(LocalServer&, Ports&)` and listens. It is destroyed when the server stops: after its links, and before the ledger
// is written for the last time.
class Service {
 public:
  virtual ~Service() = default;

  // The user has logged in anew, or goes to play elsewhere.
  virtual void KickOut(int userId) = 0;
  // Every 50 ms, with none left out.
  virtual void Tick() {}
  // A bulletin for all its players.
  virtual void Announce(const std::string& text, int type) {}
};

using ServiceMaker = std::unique_ptr<Service> (*)(LocalServer&, Ports&);
std::vector<ServiceMaker>& ServiceMakers();

// Has every server run that service, as a constant of its file: `const RunsService<FishingRooms> kService;`
template <class T>
struct RunsService {
  RunsService() {
    ServiceMakers().push_back([](LocalServer& server, Ports& ports) -> std::unique_ptr<Service> {
      return std::make_unique<T>(server, ports);
    });
  }
};

}  // namespace localserver
