#include "localserver/Sockets.h"

#include "engine/core/Files.h"
#include "localserver/Ledger.h"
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
  std::unique_ptr<TcpClient> Connect() const {
    return std::make_unique<TcpClient>(Route{"127.0.0.1", port}, kPatienceMs);
  }

  const uint16_t port = ScriptedServer::ReservePort();
};

TEST_F(Doors, WhoeverNeverStopsSendingLeavesTheOthersTheirTurn) {
  struct Listener : Peer {
    int& heard;
    explicit Listener(int& heard) : heard(heard) {}
    void Receive(int, const Bytes&) override { ++heard; }
  };
  const SocketStages stages{std::make_shared<DefaultAesDec>(), std::make_shared<DefaultDataPack>(),
                            std::make_shared<DefaultLogicPacker>()};
  const auto framed = [&](int messages) {
    SocketStages sending = stages.Fresh();
    Bytes bytes;
    for (int i = 0; i < messages; ++i) Append(bytes, sending.Frame(sending.Seal(Bytes(16), 1)));
    return bytes;
  };
  std::deque<int> heard;
  Ledger ledger(files::DataFolder() / "ledger");
  Sockets sockets(ledger);
  sockets.Listen(port, stages, [&](Link&) { return std::make_unique<Listener>(heard.emplace_back()); });
  const auto loud = Connect(), quiet = Connect();
  while (heard.size() < 2) sockets.Receive();

  constexpr int kFlood = 5000;
  loud->Write(framed(kFlood), kPatienceMs);
  quiet->Write(framed(1), kPatienceMs);
  while (heard[1] == 0) sockets.Receive();
  EXPECT_LT(heard[0], kFlood / 2);
  while (heard[0] < kFlood) sockets.Receive();
}

}  // namespace
}  // namespace localserver
