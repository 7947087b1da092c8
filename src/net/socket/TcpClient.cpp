/*
 * Makes TCP connections whose calls block for a limited time, plain or through TLS. The
 * constructor finds the address, connects by an asynchronous call and then makes the socket
 * non-blocking, which TimedStream needs in order to wait with poll instead of inside the system's
 * read or write. StartTls lays an SSL stream over the same socket, and from then on WithStream
 * sends Read and Write through it. Failures and time-outs leave as exceptions.
 */
#include "net/socket/TcpClient.h"

#include <poll.h>

#include <asio/io_context.hpp>
#include <asio/ip/tcp.hpp>
#include <asio/ssl.hpp>
#include <asio/write.hpp>

#include "engine/core/Clock.h"

namespace {

using asio::ip::tcp;

// The host's first address of that family, else its first of any.
asio::ip::address AddressOf(asio::io_context& context, const std::string& host, AddressFamily family) {
  if (host.empty()) throw std::invalid_argument("there is no address to connect to");
  asio::error_code isName;
  // A literal address is returned whatever family was asked for, so "::1" stays IPv6 even for
  // IPv4.
  if (const auto literal = asio::ip::make_address(host, isName); !isName) return literal;
  const auto found = tcp::resolver(context).resolve(host, "", tcp::resolver::flags());
  for (const auto& entry : found) {
    if (entry.endpoint().address().is_v6() == (family == AddressFamily::IPv6)) return entry.endpoint().address();
  }
  // There is a first entry here, because resolve throws when it finds nothing.
  return found.begin()->endpoint().address();
}

// Gives a non-blocking socket the blocking calls of an Asio stream, with a time limit, which Asio's own lack. The
// names are those that Asio asks for.
class TimedStream {
 public:
  using lowest_layer_type = tcp::socket::lowest_layer_type;
  using executor_type = tcp::socket::executor_type;

  TimedStream(tcp::socket& socket, int timeoutMs) : socket_(socket), timeoutMs_(timeoutMs) {}

  void SetTimeout(int timeoutMs) { timeoutMs_ = timeoutMs; }
  lowest_layer_type& lowest_layer() { return socket_.lowest_layer(); }
  executor_type get_executor() { return socket_.get_executor(); }

  size_t read_some(asio::mutable_buffer buffer, asio::error_code& error) {
    return WhenReady(POLLIN, error, [&] { return socket_.read_some(buffer, error); });
  }
  template <class Buffers>
  size_t write_some(const Buffers& buffers, asio::error_code& error) {
    return WhenReady(POLLOUT, error, [&] { return socket_.write_some(buffers, error); });
  }

 private:
  template <class Attempt>
  size_t WhenReady(short event, asio::error_code& error, Attempt attempt) {
    while (true) {
      // The attempt comes before the wait, so bytes that have already arrived are returned without
      // a poll.
      const size_t count = attempt();
      if (error != asio::error::would_block) return count;
      pollfd watched{socket_.native_handle(), event};
      // The limit starts anew with each wait, and a negative one waits without end, as kNoLimit
      // does. A hang-up also ends the poll; the next attempt then reports it.
      if (poll(&watched, 1, timeoutMs_) == 0) {
        error = asio::error::timed_out;
        return 0;
      }
    }
  }

  tcp::socket& socket_;
  int timeoutMs_;
};

}  // namespace

// Members are destroyed from the last to the first, so the TLS stream goes before the socket it
// refers to, and the socket before its context.
struct TcpClient::Socket {
  asio::io_context context;
  tcp::socket plain{context};
  std::optional<asio::ssl::context> trust;
  std::optional<asio::ssl::stream<TimedStream>> secure;

  template <class Use>
  size_t WithStream(int timeoutMs, Use use) {
    if (secure) {
      secure->next_layer().SetTimeout(timeoutMs);
      return use(*secure);
    }
    // Each plain call has a stream of its own, so a reader and a writer on two threads don't
    // change each other's limit.
    TimedStream stream(plain, timeoutMs);
    return use(stream);
  }
};

Route Route::To(const std::string& host, uint32_t port, IGetIpType* provider) {
  Route route{host, port};
  if (provider) provider->GetIPType(host, std::to_string(port), route.host, route.family);
  return route;
}

TcpClient::TcpClient(const Route& route, int timeoutMs, const Callback<void(uint16_t)>& onBound)
    : socket_(std::make_unique<Socket>()) {
  // An endpoint holds 16 bits of port, so 65536 would otherwise turn into 0.
  if (route.port > UINT16_MAX) throw std::out_of_range(std::to_string(route.port) + " is no port");
  const tcp::endpoint server(AddressOf(socket_->context, route.host, route.family), route.port);
  tcp::socket& plain = socket_->plain;
  plain.open(server.protocol());
  if (onBound) {
    // Port 0 lets the system choose a free port, which can be read as soon as the socket is bound.
    plain.bind({server.protocol(), 0});
    onBound(plain.local_endpoint().port());
  }
  // After a time-out the context never runs again, so the attempt dies with the socket.
  std::optional<asio::error_code> outcome;
  plain.async_connect(server, [&](asio::error_code error) { outcome = error; });
  // Runs the handler on this thread and returns early once it has run, since no other work is
  // left. An outcome still empty means that time ran out.
  socket_->context.run_for(std::chrono::milliseconds(timeoutMs));
  if (!outcome) throw std::runtime_error("Connection TimeOut");
  if (*outcome) throw asio::system_error(*outcome);
  plain.non_blocking(true);
  // In a simulated run every delay of Nagle's algorithm would be waited out in real time.
  plain.set_option(tcp::no_delay(Clock::IsSimulated()));
}

// Defined here because the unique_ptr can delete a Socket only where that type is complete.
TcpClient::~TcpClient() = default;

std::string TcpClient::Resolve(const std::string& host) {
  asio::io_context context;
  return AddressOf(context, host, AddressFamily::IPv4).to_string();
}

void TcpClient::StartTls(const std::string& serverName, int timeoutMs) {
  auto& trust = socket_->trust.emplace(asio::ssl::context::tls_client);
  trust.set_default_verify_paths();
  trust.set_verify_mode(asio::ssl::verify_peer);
  auto& secure = socket_->secure.emplace(TimedStream(socket_->plain, timeoutMs), trust);
  // Verifying the chain alone would accept a valid certificate of another host. An empty name is
  // refused because OpenSSL takes it as a wish for no name check.
  if (SSL_set1_host(secure.native_handle(), serverName.c_str()) != 1 || serverName.empty()) {
    throw std::invalid_argument("a server's name can't be checked");
  }
  // The name travels in the client's first handshake message, so it must be set before the
  // handshake.
  SSL_set_tlsext_host_name(secure.native_handle(), serverName.c_str());
  secure.handshake(asio::ssl::stream_base::client);
}

size_t TcpClient::Read(Bytes& buffer, int timeoutMs) {
  asio::error_code error;
  const size_t count =
      socket_->WithStream(timeoutMs, [&](auto& stream) { return stream.read_some(asio::buffer(buffer), error); });
  // Many web servers close without TLS's farewell.
  if (error && error != asio::error::eof && error != asio::ssl::error::stream_truncated)
    throw asio::system_error(error);
  return count;
}

// Repeats partial writes until all bytes are out, so a long write may take longer in total than
// timeoutMs.
void TcpClient::Write(ByteView bytes, int timeoutMs) {
  socket_->WithStream(timeoutMs,
                      [&](auto& stream) { return asio::write(stream, asio::buffer(bytes.data(), bytes.size())); });
}

void TcpClient::Close() {
  asio::error_code alreadyEnded;
  // Shutdown ends the connection but keeps the descriptor, so a thread still in poll wakes up and
  // never holds a number that was given to another socket.
  socket_->plain.shutdown(tcp::socket::shutdown_both, alreadyEnded);
}
