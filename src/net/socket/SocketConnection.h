#pragma once

#include <atomic>
#include <thread>

#include "net/Inbox.h"
#include "net/Traffic.h"
#include "net/socket/HttpProxy.h"
#include "net/socket/SocketStages.h"
#include "net/socket/TcpClient.h"

// One connection of a socket dispatcher, with its own stages and a thread that receives into the dispatcher's inbox.
// Once it is closed, nothing more comes from it.
class SocketConnection {
 public:
  static constexpr int kPatienceMs = 5000;  // with a connect, a proxy's answer, or a peer that takes no more bytes

  // Connects, or throws. With a `tunnel`, the route leads to a proxy, and the link is reported when that has answered.
  SocketConnection(const Route& route, std::unique_ptr<IProxy> tunnel, SocketStages stages, Inbox& inbox);
  ~SocketConnection() { Close(); }

  bool IsOpen() const { return !m_bAlreadyClose; }
  // The length of the frame, or -3 when it couldn't be sent, which loses the link.
  int Send(Bytes message, int type, std::string_view failureLabel);
  // Ends it without an event.
  void Close();

 private:
  void Write(ByteView bytes);
  void Receive();
  bool AwaitTunnel(Bytes& buffer);
  void Deliver(const Bytes& received, int count);
  void ExceptClose(const std::string& reason = "异常关闭");

  const std::string address_;
  Inbox& inbox_;
  SocketStages stages_;
  std::unique_ptr<IProxy> m_proxy;
  Traffic::End traffic_;
  std::optional<TcpClient> m_socket;
  std::atomic<bool> m_bAlreadyClose = false;
  std::thread receiver_;
};
