#pragma once

#include <cstddef>
#include <cstdint>

#include "engine/core/Clock.h"

// Keeps simulated time still while bytes are under way between the client and a server in the same process, so that a
// request sent in one frame has its answer queued before the next. With a real clock, and for connections to ports
// that no server here has announced, it does nothing. Any thread may call.
//
// A server keeps a `Traffic::Port` for each port that it listens on, and a `Traffic::End` for each connection:
//   accepted:                 end = Traffic::End::OfServer(listeningPort, peerPort);
//   before each write:        end.Sending(byteCount);
//   after each read, once it is handled and its answers are announced with `Sending`:
//                             end.Handled(byteCount);
//   before closing:           end.Close();   (or destroy it)
// Time then also waits until a new connection is accepted, and until each end has seen the other's close.
// A server that speaks first takes a `Clock::TakeHold()` of its own before `OfServer`, until it has spoken.
// HTTP needs none of this: a web request holds the clock itself until its reply is in.
class Traffic {
  struct Link;

 public:
  // Announces a listening port for as long as it lives.
  class Port {
   public:
    explicit Port(uint16_t number);
    Port(const Port&) = delete;
    ~Port();

   private:
    uint16_t number_;
  };

  // One end of a connection. An empty one accounts for nothing.
  class End {
   public:
    End() = default;
    // The client's is made before it connects, so its socket must be bound by then.
    static End OfClient(uint16_t serverPort, uint16_t clientPort);
    static End OfServer(uint16_t serverPort, uint16_t clientPort);
    End(End&&) = default;
    End& operator=(End&& other);
    ~End() { Close(); }

    void Sending(size_t count);
    void Handled(size_t count);
    // The other end is waited for until it closes too.
    void Close();
    // For a connection that was never made: there is no other end to wait for.
    void Abandon();

   private:
    std::shared_ptr<Link> link_;
    int side_ = 0;
  };

 private:
  struct Book;
};
