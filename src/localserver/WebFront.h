#pragma once

#include <chrono>
#include <functional>
#include <memory>

#include "localserver/HttpMessages.h"

namespace localserver {

// The server's HTTP port. A thread of its own speaks with all clients at once, so that one who is slow holds up nobody,
// and serves the content packages; every other request waits until the main thread answers it in `Serve`.
class WebFront {
 public:
  using Patience = std::chrono::milliseconds;

  // On loopback only. Throws `std::system_error` when the port is taken. A client has to send its request's head within
  // that time; all that is longer gets more.
  explicit WebFront(int port, Patience patience = std::chrono::seconds(10));
  ~WebFront();

  void Serve(const std::function<HttpAnswer(const HttpRequest&)>& answer);

 private:
  class Exchange;
  class Implementation;
  std::unique_ptr<Implementation> implementation_;
};

}  // namespace localserver
