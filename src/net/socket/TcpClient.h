#pragma once

#include <memory>

#include "engine/core/Callback.h"
#include "net/IDispatcher.h"

// Where to connect, as the device's network wants it.
struct Route {
  std::string host;
  uint32_t port = 0;
  AddressFamily family = AddressFamily::IPv4;

  // Asks the provider, if there is one. For the main thread.
  static Route To(const std::string& host, uint32_t port, IGetIpType* provider);
};

// A connected TCP socket whose calls block, for a limited time, and throw when they fail. One thread may read a plain
// socket while another writes, and any thread may close it.
class TcpClient {
 public:
  static constexpr int kNoLimit = -1;

  // `onBound`, if given, learns the local port before the connection is asked for.
  TcpClient(const Route& route, int timeoutMs, const Callback<void(uint16_t)>& onBound = nullptr);
  ~TcpClient();

  // The text of a host's first address.
  static std::string Resolve(const std::string& host);

  // From here on all goes through TLS. The server must prove to be `serverName`.
  void StartTls(const std::string& serverName, int timeoutMs);

  // Waits for some bytes and gives their count; 0 when the connection has ended.
  size_t Read(Bytes& buffer, int timeoutMs);
  void Write(ByteView bytes, int timeoutMs);
  // Wakes a call that waits.
  void Close();

 private:
  struct Socket;
  std::unique_ptr<Socket> socket_;
};

// The connector of the HTTP transport.
class CAsyncTcpClient {
 public:
  static void SetIGetIpType(IGetIpType* ipType) { provider_ = ipType; }
  // These two are for the main thread, as the provider is. Other threads make a `TcpClient` from a route.
  static Route RouteTo(const std::string& host, uint32_t port) { return Route::To(host, port, provider_); }
  static std::shared_ptr<TcpClient> Connect(const std::string& host, uint32_t port, int timeoutMSec) {
    return std::make_shared<TcpClient>(RouteTo(host, port), timeoutMSec);
  }

 private:
  static inline Ref<IGetIpType> provider_;
};
