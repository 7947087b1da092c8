#pragma once

#include <functional>
#include <memory>

#include "localserver/Link.h"

struct SocketStages;

namespace localserver {

class Ledger;

// The server's listening ports and their links. It has no thread: everything happens inside `Receive` and `Flush`, in
// the order in which the bytes have come.
class Sockets {
 public:
  using PeerMaker = std::function<std::unique_ptr<Peer>(Link&)>;

  // Each message is one request to that ledger: all or nothing.
  explicit Sockets(Ledger& ledger);
  ~Sockets();

  // On loopback only. Throws `std::system_error` when the port is taken.
  void Listen(int port, const SocketStages& stages, PeerMaker makePeer);

  // Hands what has arrived to the peers, and destroys those whose link has ended.
  void Receive();
  // Writes what has been sent and is due.
  void Flush();

  void SetDelay(int64_t milliseconds);
  void CutAll();

 private:
  class Connection;
  class Listener;
  struct State;

  std::unique_ptr<State> state_;
};

}  // namespace localserver
