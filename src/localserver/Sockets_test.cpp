/*
 * Drives the sockets and the web front over real loopback connections, with clients that flood,
 * vanish or stall. The fixture's peers only count their messages, one counter for each client, and
 * the tests turn the server by calling `Receive` or `Serve` themselves. What they check is that a
 * misbehaving client can't keep the others from their turn.
 */
#include "localserver/Sockets.h"

#include "engine/core/Files.h"
#include "localserver/Ledger.h"
#include "localserver/WebFront.h"
#include "net/DefaultStages.h"
#include "net/socket/SocketStages.h"
#include "net/socket/TcpClient.h"
#include "testing/EngineTest.h"
#include "testing/ScriptedServer.h"

namespace localserver {
namespace {

constexpr int kPatienceMs = 10'000;

// The server's side alone, and clients who needn't keep to what the game would send.
class Doors : public EngineTest {
 protected:
  struct Listener : Peer {
    int& heard;
    explicit Listener(int& heard) : heard(heard) {}
    void Receive(int, const Bytes&) override { ++heard; }
  };

  std::unique_ptr<TcpClient> Connect() const {
    return std::make_unique<TcpClient>(Route{"127.0.0.1", port}, kPatienceMs);
  }

  void ListenAtPort() {
    sockets.Listen(port, stages, [&](Link&) { return std::make_unique<Listener>(heard.emplace_back()); });
  }

  const uint16_t port = ScriptedServer::ReservePort();
  const SocketStages stages{std::make_shared<DefaultAesDec>(), std::make_shared<DefaultDataPack>(),
                            std::make_shared<DefaultLogicPacker>()};
  // A deque, because each peer keeps a reference to its counter and `emplace_back` must not move
  // the earlier ones. It is declared before `sockets`, so it outlives the peers.
  std::deque<int> heard;  // by client
  Ledger ledger{files::DataFolder() / "ledger"};
  Sockets sockets{ledger};
};

TEST_F(Doors, WhoeverNeverStopsSendingLeavesTheOthersTheirTurn) {
  // One set of stages seals the whole batch, as a single client's continuous stream would be.
  const auto framed = [&](int messages) {
    SocketStages sending = stages.Fresh();
    Bytes bytes;
    for (int i = 0; i < messages; ++i) Append(bytes, sending.Frame(sending.Seal(Bytes(16), 1)));
    return bytes;
  };
  ListenAtPort();
  const auto loud = Connect(), quiet = Connect();
  while (heard.size() < 2) sockets.Receive();

  constexpr int kFlood = 5000;
  loud->Write(framed(kFlood), kPatienceMs);
  quiet->Write(framed(1), kPatienceMs);
  while (heard[1] == 0) sockets.Receive();
  // A connection gets one read of at most 4096 bytes for each `Receive`, so the quiet client is
  // heard long before the flood is through.
  EXPECT_LT(heard[0], kFlood / 2);
  while (heard[0] < kFlood) sockets.Receive();
}

TEST_F(Doors, ACrowdThatComesAndGoesKeepsTheNextOneWaitingForAMomentOnly) {
  ListenAtPort();
  for (int i = 0; i < 200; ++i) Connect();
  const auto honest = Connect();
  // With eight accepts for each call, 201 clients need 26 calls, so 30 are enough.
  for (int frame = 0; frame < 30; ++frame) sockets.Receive();
  // Counters are never removed, so this counts every client let in, including those already gone.
  EXPECT_EQ(heard.size(), 201);
}

TEST_F(Doors, AHalfSentRequestHoldsUpNobodyAndIsDroppedInTime) {
  WebFront web(port, std::chrono::milliseconds(300));
  std::vector<std::unique_ptr<TcpClient>> slow;
  for (int i = 0; i < 100; ++i) {
    slow.push_back(Connect());
    // Without the blank line that ends a head, the request never completes and the 300 ms run out.
    slow.back()->Write(AsBytes("GET /half HTTP/1.1\r\nHost: "), kPatienceMs);
  }
  const auto honest = Connect();
  honest->Write(AsBytes("GET /whole?a=1%202 HTTP/1.1\r\n\r\n"), kPatienceMs);
  std::vector<std::string> asked;
  while (asked.empty()) {
    web.Serve([&](const HttpRequest& request) {
      asked.push_back(request.path + request.Parameter("a"));
      return HttpAnswer{"here"};
    });
  }
  // The path comes without its query, and `%20` is decoded: "/whole" and "1 2".
  EXPECT_THAT(asked, testing::ElementsAre("/whole1 2"));
  Bytes answer(1000);
  answer.resize(honest->Read(answer, kPatienceMs));
  EXPECT_THAT(std::string(AsText(answer)), testing::EndsWith("\r\n\r\nhere"));
  // Zero bytes mean that the server has closed the link without an answer.
  for (const auto& client : slow) EXPECT_EQ(client->Read(answer, kPatienceMs), 0);
}

}  // namespace
}  // namespace localserver
