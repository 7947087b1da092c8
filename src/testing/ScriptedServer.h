#pragma once

#include <functional>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <thread>
#include <vector>

#include "net/Traffic.h"
#include "net/Wire.h"

// "03 01 FF" as bytes.
Bytes FromHex(std::string_view text);

// A TCP server on a free loopback port that plays a test's script to each connection, on a thread of its own, and then
// closes it. Simulated time waits while a script has something to do.
class ScriptedServer {
 public:
  class Peer {
   public:
    explicit Peer(int socket) : socket_(socket) {}
    ~Peer();

    // These give what there is when the client closes first.
    Bytes Read(size_t count);
    std::string ReadThrough(std::string_view end);
    void AwaitClose();

    void Write(ByteView bytes);
    void Write(std::string_view text) { Write(AsBytes(text)); }
    // Ends the connection abruptly.
    void Reset();

   private:
    friend class ScriptedServer;
    void Close();

    int socket_;
    Traffic::End traffic_;
    Clock::Hold opening_;
    size_t unhandled_ = 0;
  };
  using Script = std::function<void(Peer&)>;

  explicit ScriptedServer(Script script);
  // A web server: `answer` gets each whole request, and gives the whole reply, or nothing to stay silent.
  explicit ScriptedServer(std::function<std::optional<std::string>(const std::string&)> answer);
  ~ScriptedServer();

  static std::string Reply(std::string_view body, int status = 200);
  // A port on which nobody listens. It stays bound until the test ends, so that no test beside it is handed the same
  // one; a server that is told its number can still listen there, with `SO_REUSEADDR`.
  static uint16_t ReservePort();

  uint16_t Port() const { return port_; }
  std::string Url() const { return "http://127.0.0.1:" + std::to_string(port_); }
  // What the web server was asked so far.
  std::vector<std::string> Requests();

 private:
  void Start(Script script);
  void Accept(const Script& script);

  int listener_ = -1;
  uint16_t port_ = 0;
  std::optional<Traffic::Port> announced_;
  std::thread acceptor_;
  std::vector<std::pair<std::unique_ptr<Peer>, std::thread>> peers_;
  std::mutex mutex_;
  std::vector<std::string> requests_;
};
