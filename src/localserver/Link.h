#pragma once

#include "engine/core/Object.h"
#include "net/XConvert.h"

namespace localserver {

// One client's connection to one port. What is sent leaves once the ledger has been written.
class Link : public Object {
 public:
  // Records and vectors of records, back to back; the head is filled in.
  template <class... Parts>
  void Send(int type, const Parts&... parts) {
    SendBytes(type, XConvert::ToByte(parts...));
  }
  virtual void SendBytes(int type, Bytes message) = 0;

  // Hears nothing more, and closes once the client has had time to act on what it was sent.
  virtual void Dismiss() = 0;
  // Closes at once.
  virtual void Cut() = 0;
};

// The server's side of the conversation on one link. It is destroyed when the link has ended, never inside a handler.
class Peer {
 public:
  virtual ~Peer() = default;
  // A failure cuts the link, and leaves every account as it was.
  virtual void Receive(int type, const Bytes& message) = 0;
  // Not even a keep-alive has come for minutes; the link is dismissed after this.
  virtual void OnSilent() {}
  // The client has closed the link. One that breaks, or that the server cuts, ends without this.
  virtual void OnClosed() {}
};

}  // namespace localserver
