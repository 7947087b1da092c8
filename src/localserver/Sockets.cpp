/*
 * Moves bytes between loopback clients and their peers on a single `io_context` that runs only
 * while `Receive` polls it. Each `Receive` first runs the handlers of reads and accepts armed
 * earlier, then lets go of closed connections, then arms one read for each connection left and
 * refills the listeners' places. Incoming bytes are unpacked into messages, each handled as one
 * ledger request. Outgoing messages are framed when sent, queued until their delay is over, and
 * written by `Flush`.
 */
#include "localserver/Sockets.h"

#include <asio/io_context.hpp>
#include <asio/ip/tcp.hpp>
#include <deque>
#include <list>

#include "engine/core/Log.h"
#include "localserver/Handlers.h"
#include "localserver/Ledger.h"
#include "net/Traffic.h"
#include "net/socket/SocketStages.h"

namespace localserver {

using asio::ip::tcp;

namespace {

constexpr size_t kReceiveSize = 4096;
constexpr int kClientsAtOnce = 8;            // that one port lets in
constexpr size_t kLargestBacklog = 4 << 20;  // of a client that doesn't read
constexpr int64_t kLongestSilenceMs = 180'000;
// A kick-out must be seen before the loss of any of the player's links, or the client shows the wrong alert.
constexpr int64_t kLingerMs = 2'000;

}  // namespace

struct Sockets::State {
  Ledger& ledger;
  asio::io_context io{1};
  // A list, since pending accepts hold `this` and a listener may not move when another is added.
  std::list<Listener> listeners;
  std::vector<std::shared_ptr<Connection>> connections;
  int64_t delayMs = 0;
};

class Sockets::Connection : public Link, public std::enable_shared_from_this<Connection> {
 public:
  Connection(tcp::socket socket, Traffic::End traffic, SocketStages stages, const State& shared)
      : socket_(std::move(socket)), traffic_(std::move(traffic)), stages_(std::move(stages)), shared_(shared) {}

  void Start(const PeerMaker& makePeer) {
    asio::error_code gone;  // the first read finds that out too
    socket_.set_option(tcp::no_delay(true), gone);
    // `Write` relies on this: a full socket must report `would_block`, not stall the whole server.
    socket_.non_blocking(true, gone);
    peer_ = makePeer(*this);
  }

  // Once for each `Receive`, so that a client that never stops sending can't keep the others from being heard.
  void Read() {
    if (std::exchange(isReading_, true)) return;
    socket_.async_read_some(asio::buffer(received_), [self = shared_from_this()](asio::error_code error, size_t count) {
      self->isReading_ = false;
      // Only an orderly end by the client is told to the peer. A reset, or the abort of this read
      // by our own `Cut`, just closes.
      if (error == asio::error::eof) self->peer_->OnClosed();
      if (error) return self->Cut();
      self->lastHeardAt_ = Clock::SteadyMs();
      self->Deliver(count);
      self->traffic_.Handled(count);
    });
  }

  void SendBytes(int type, Bytes message) override {
    if (!IsHeard()) return;
    // Sealed at once, so the stages see the messages in the order of sending, whatever the delay.
    waiting_.push_back({Clock::SteadyMs() + shared_.delayMs, stages_.Frame(stages_.Seal(std::move(message), type))});
  }

  void Dismiss() override {
    // The first call sets the time and later ones don't extend it. With a delay of 100, a call at
    // 5000 closes at 7100, which leaves a message sent just before it 2000 ms after it is due at
    // 5100. From this call on, new messages are neither handled nor queued.
    if (!closeAt_) closeAt_ = Clock::SteadyMs() + shared_.delayMs + kLingerMs;
  }

  void Cut() override {
    asio::error_code ignored;
    traffic_.Close();
    socket_.close(ignored);
  }

  bool IsOpen() const { return socket_.is_open(); }
  void DropPeer() { peer_.reset(); }
  bool HasEnded() const { return !peer_; }

  void Flush(int64_t now) {
    if (IsHeard() && now - lastHeardAt_ > kLongestSilenceMs) {
      // The peer comes first: once `Dismiss` has run, anything it sends would be discarded.
      // `Dismiss` also makes `IsHeard` false, so this happens once for a link.
      peer_->OnSilent();
      Dismiss();
    }
    // Stops at the first message that isn't due, which keeps the order when the delay shrinks: one
    // due at 1200 holds back a later one due at 1050.
    for (; !waiting_.empty() && waiting_.front().dueAt <= now; waiting_.pop_front()) {
      traffic_.Sending(waiting_.front().frame.size());
      Append(unwritten_, waiting_.front().frame);
    }
    if (!unwritten_.empty()) Write();
    // The queue must be empty too, since a message queued under a longer delay can be due after
    // `closeAt_`.
    if (closeAt_ && now >= *closeAt_ && waiting_.empty()) Cut();
  }

 private:
  struct Waiting {
    int64_t dueAt;
    Bytes frame;
  };

  bool IsHeard() const { return IsOpen() && !closeAt_; }

  void Deliver(size_t count) {
    std::vector<Decompression> messages;
    bool inStep = true;
    try {
      // Whatever has been put into `messages` before a throw is still handled below, and only then
      // is the client dropped.
      stages_.Unpack(received_, count, messages);
    } catch (const std::exception&) {
      inStep = false;
    }
    for (const Decompression& message : messages) {
      // Asked anew for each message, since handling one may dismiss or cut the link; the rest of
      // the batch is then ignored.
      if (IsHeard()) Handle(message);
    }
    if (!inStep) Drop("its stream is out of step");
  }

  void Handle(const Decompression& message) {
    try {
      // No exception may leave here, or it would pass through `poll` and out of `Receive`. A bad
      // message is logged as the client's doing, anything else as a failure of the handler; both
      // end this link alone.
      shared_.ledger.Atomically([&] { peer_->Receive(message.iMsgType, message.pMsg); });
    } catch (const BadMessage& bad) {
      Drop(fmt::format("{} (type {})", bad.what(), message.iMsgType));
    } catch (const std::exception& failure) {
      Log::Exception(fmt::format("the local server's handler of type {}", message.iMsgType), failure);
      Cut();
    }
  }

  void Drop(const std::string& reason) {
    Log::Info("the local server drops a client: {}", reason);
    Cut();
  }

  // What the socket doesn't take now is offered again by the next flush.
  void Write() {
    asio::error_code error;
    const size_t count = socket_.write_some(asio::buffer(unwritten_), error);
    unwritten_.erase(unwritten_.begin(), unwritten_.begin() + count);
    if (error && error != asio::error::would_block) return Cut();
    // Checked after writing, so it counts only what the socket has refused, not messages still
    // waiting for their delay.
    if (unwritten_.size() > kLargestBacklog) Drop("it doesn't read");
  }

  tcp::socket socket_;
  Traffic::End traffic_;
  SocketStages stages_;
  const State& shared_;
  std::unique_ptr<Peer> peer_;
  Bytes received_ = Bytes(kReceiveSize);
  bool isReading_ = false;
  std::deque<Waiting> waiting_;
  Bytes unwritten_;
  // Starts at construction, so a client that never sends a byte is timed out as well.
  int64_t lastHeardAt_ = Clock::SteadyMs();
  std::optional<int64_t> closeAt_;
};

class Sockets::Listener {
 public:
  Listener(State& state, uint16_t port, SocketStages stages, PeerMaker makePeer)
      : state_(state),
        port_(port),
        acceptor_(state.io, {asio::ip::address_v4::loopback(), port}),
        announced_(port),
        stages_(std::move(stages)),
        makePeer_(std::move(makePeer)) {
    Accept();
  }

  // Once for each `Receive`: neither a lack of descriptors nor a crowd at the door can make it spin.
  void Accept() {
    // Eight accepts at most complete in one poll, because `AcceptNext` rearms itself only while
    // places are left. After an error nothing is armed until this is called again.
    places_ = kClientsAtOnce;
    if (!isAccepting_) AcceptNext();
  }

 private:
  void AcceptNext() {
    isAccepting_ = true;
    acceptor_.async_accept(client_, [this](asio::error_code error, tcp::socket socket) {
      isAccepting_ = false;
      if (error) return;
      // `Fresh` gives each connection stages of its own, so that no two streams share their
      // progress.
      const auto connection = std::make_shared<Connection>(
          std::move(socket), Traffic::End::OfServer(port_, client_.port()), stages_.Fresh(), state_);
      state_.connections.push_back(connection);
      connection->Start(makePeer_);
      if (--places_ > 0) AcceptNext();
    });
  }

  State& state_;
  uint16_t port_;
  tcp::acceptor acceptor_;
  Traffic::Port announced_;
  SocketStages stages_;
  PeerMaker makePeer_;
  tcp::endpoint client_;
  bool isAccepting_ = false;
  int places_ = 0;
};

Sockets::Sockets(Ledger& ledger) : state_(new State{ledger}) {}

Sockets::~Sockets() {
  CutAll();
  // A read still pending keeps its connection alive until `io` is destroyed, so the peers are
  // dropped here and not left to that moment.
  for (const auto& connection : state_->connections) connection->DropPeer();
}

void Sockets::Listen(int port, const SocketStages& stages, PeerMaker makePeer) {
  state_->listeners.emplace_back(*state_, port, stages, std::move(makePeer));
}

void Sockets::Receive() {
  // A poll that runs out of work leaves the context stopped, and later polls would return at once
  // without this.
  state_->io.restart();
  state_->io.poll();
  for (const auto& connection : state_->connections) {
    if (!connection->IsOpen()) connection->DropPeer();
  }
  // Goes by the missing peer, not the closed socket: a connection that is cut while the loop above
  // destroys another's peer may keep its own until the next call.
  std::erase_if(state_->connections, [](const auto& connection) { return connection->HasEnded(); });
  for (const auto& connection : state_->connections) connection->Read();
  for (Listener& listener : state_->listeners) listener.Accept();
}

void Sockets::Flush() {
  const int64_t now = Clock::SteadyMs();
  for (const auto& connection : state_->connections) {
    if (connection->IsOpen()) connection->Flush(now);
  }
}

// Applies to messages sent from now on; those in the queue keep their time.
void Sockets::SetDelay(int64_t milliseconds) { state_->delayMs = milliseconds; }

void Sockets::CutAll() {
  for (const auto& connection : state_->connections) connection->Cut();
}

}  // namespace localserver
