/*
 * Accepts connections on one thread and runs the test's script for each on another, while telling
 * the simulated clock and `Traffic` what is under way. A hold taken at the accept lasts until the
 * script first reads or ends. After that, bytes count as handled only when the script reads again.
 * The web server variant is itself such a script: it reads one request, records it and replies.
 * Destruction stops the acceptor first, then ends each connection and joins its thread.
 */
#include "testing/ScriptedServer.h"

#include <linux/sockios.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/ioctl.h>
#include <sys/socket.h>
#include <unistd.h>

#include "engine/core/Hashes.h"
#include "engine/core/Strings.h"

namespace {

int BindFreePort(uint16_t& port) {
  // The address leaves the port at 0, which asks the system for a free one. `getsockname` then
  // tells which it was.
  const int bound = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
  socklen_t size = sizeof address;
  auto* generic = reinterpret_cast<sockaddr*>(&address);
  if (bind(bound, generic, size) != 0 || getsockname(bound, generic, &size) != 0) throw std::runtime_error("no port");
  port = ntohs(address.sin_port);
  return bound;
}

size_t BodyLength(const std::string& head) {
  constexpr std::string_view kName = "Content-Length: ";
  const size_t found = head.find(kName);
  // A request without the header has no body. `stoul` stops at the line's end, so the rest of the
  // head does no harm.
  return found == head.npos ? 0 : std::stoul(head.substr(found + kName.size()));
}

}  // namespace

Bytes FromHex(std::string_view text) { return CopyOf(AsBytes(hex::Decode(str::Replace(text, " ", "")).value())); }

ScriptedServer::Peer::~Peer() { close(socket_); }

// What the script has read counts as handled once it asks for more.
Bytes ScriptedServer::Peer::Read(size_t count) {
  traffic_.Handled(std::exchange(unhandled_, 0));
  opening_ = nullptr;
  Bytes bytes(count);
  // `MSG_WAITALL` blocks until all bytes are there or the connection ends. An error's -1 becomes
  // 0, so callers see an empty result for both.
  if (count > 0) bytes.resize(std::max<ssize_t>(recv(socket_, bytes.data(), count, MSG_WAITALL), 0));
  unhandled_ = bytes.size();
  return bytes;
}

std::string ScriptedServer::Peer::ReadThrough(std::string_view end) {
  std::string text;
  // Reads byte by byte so that nothing after `end` is swallowed. The web server relies on this to
  // read the body separately.
  for (Bytes next; !text.ends_with(end) && !(next = Read(1)).empty();) text += AsText(next);
  return text;
}

void ScriptedServer::Peer::AwaitClose() {
  while (!Read(1).empty()) continue;
}

void ScriptedServer::Peer::Write(ByteView bytes) {
  // Announced before they leave, so the client can't receive bytes that `Traffic` hasn't heard of.
  traffic_.Sending(bytes.size());
  // With `MSG_NOSIGNAL`, a client that has gone causes an error here instead of a signal that ends
  // the process.
  send(socket_, bytes.data(), bytes.size(), MSG_NOSIGNAL);
}

void ScriptedServer::Peer::Reset() {
  // It drops what the other end hasn't received yet.
  for (int unreceived = 0; ioctl(socket_, SIOCOUTQ, &unreceived) == 0 && unreceived > 0;) std::this_thread::yield();
  traffic_.Close();
  const sockaddr nowhere{AF_UNSPEC};
  // On Linux, connecting a TCP socket to `AF_UNSPEC` breaks its connection off with a reset
  // instead of the usual orderly end.
  connect(socket_, &nowhere, sizeof nowhere);
}

void ScriptedServer::Peer::Close() {
  traffic_.Close();
  // Wakes a script that is blocked in `recv`. The descriptor itself stays open until the
  // destructor, so its number can't be reused meanwhile.
  shutdown(socket_, SHUT_RDWR);
}

ScriptedServer::ScriptedServer(Script script) {
  Start(std::move(script));
  announced_.emplace(port_);
}

ScriptedServer::ScriptedServer(std::function<std::optional<std::string>(const std::string&)> answer) {
  Start([this, answer](Peer& peer) {
    std::string request = peer.ReadThrough("\r\n\r\n");
    request += AsText(peer.Read(BodyLength(request)));
    {
      // Recorded before the reply, so a client that has its answer finds the request in
      // `Requests`. The lock is released before `answer` runs.
      const std::lock_guard lock(mutex_);
      requests_.push_back(request);
    }
    const std::optional<std::string> reply = answer(request);
    // Returning would close the connection, so silence means waiting until the client gives up.
    reply ? peer.Write(*reply) : peer.AwaitClose();
  });
}

ScriptedServer::~ScriptedServer() {
  // Makes the blocked `accept4` fail, which ends the acceptor's loop. It must be joined before
  // `peers_` is walked, because it adds to that list without a lock.
  shutdown(listener_, SHUT_RDWR);
  acceptor_.join();
  close(listener_);
  for (auto& [peer, thread] : peers_) {
    peer->Close();
    thread.join();
  }
}

std::string ScriptedServer::Reply(std::string_view body, int status) {
  return fmt::format("HTTP/1.1 {} -\r\nContent-Length: {}\r\nConnection: close\r\n\r\n{}", status, body.size(), body);
}

uint16_t ScriptedServer::ReservePort() {
  uint16_t port = 0;
  const int held = BindFreePort(port);
  const int on = 1;
  setsockopt(held, SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
  return port;
}

std::vector<std::string> ScriptedServer::Requests() {
  const std::lock_guard lock(mutex_);
  return requests_;
}

void ScriptedServer::Start(Script script) {
  listener_ = BindFreePort(port_);
  const int on = 1;
  setsockopt(listener_, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
  // Listens before the acceptor thread exists, so a client can connect as soon as the constructor
  // returns.
  listen(listener_, SOMAXCONN);
  acceptor_ = std::thread(&ScriptedServer::Accept, this, std::move(script));
}

void ScriptedServer::Accept(const Script& script) {
  sockaddr_in client{};
  socklen_t size = sizeof client;
  for (int socket; (socket = accept4(listener_, reinterpret_cast<sockaddr*>(&client), &size, SOCK_CLOEXEC)) >= 0;) {
    // The script may begin by speaking, so time is held until it first listens.
    auto peer = std::make_unique<Peer>(socket);
    // Taken here rather than in the new thread, so time can't slip on before that thread gets to
    // run.
    peer->opening_ = Clock::TakeHold();
    peer->traffic_ = Traffic::End::OfServer(port_, ntohs(client.sin_port));
    // The reference stays valid when the `unique_ptr` moves into `peers_`, since the `Peer` itself
    // stays where it is.
    std::thread thread([script, &peer = *peer] {
      script(peer);
      peer.Close();
      // Frees the clock when the script never read anything.
      peer.opening_ = nullptr;
    });
    peers_.emplace_back(std::move(peer), std::move(thread));
  }
}
