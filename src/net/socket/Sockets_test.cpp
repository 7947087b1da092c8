/*
 * Tests the dispatcher and the proxy handshake over loopback sockets, against scripted peers and
 * real proxy programs. SocketLink drives a dispatcher and compares the messages and events it
 * yields, in order. ProxyHandshake feeds SocketProxy answers by hand, or carries its packets over
 * a TcpClient to a running proxy. Ports from ReservePort stand for servers that can't be reached.
 * The real proxies are separate processes, so tests with them poll in real time.
 */
#include <netinet/in.h>
#include <signal.h>
#include <sys/prctl.h>
#include <sys/wait.h>

#include "engine/core/Files.h"
#include "net/DefaultStages.h"
#include "net/socket/SocketDispatcher.h"
#include "net/socket/SocketProxy.h"
#include "net/socket/TcpClient.h"
#include "testing/EngineTest.h"
#include "testing/ScriptedServer.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;
using Peer = ScriptedServer::Peer;
using Type = SocketProxy::ProxyType;

const std::string kLocal = "127.0.0.1";
const std::string kLost = "socketNotLink 异常关闭";

// Twelve bytes, as long as the frame of an 8-byte message, with the type in the seventh.
Bytes FrameOfType(uint8_t type) { return {3, 1, 0, 12, 3, 0, type, 0, 0, 0, 0, 0}; }
std::string AddressOf(uint16_t port) { return fmt::format("{}:{}", kLocal, port); }

void Echo(Peer& peer) {
  // Reads 12 bytes at a time, so tests that want an echo send 8-byte messages. An empty read ends
  // the loop.
  for (Bytes frame; !(frame = peer.Read(12)).empty();) peer.Write(frame);
}

// For other processes, which the simulated clock knows nothing of.
bool Eventually(const std::function<bool()>& condition) {
  // 2000 tries with 5 ms between them wait for about 10 s before giving up.
  for (int tries = 0; tries < 2000; ++tries, usleep(5000)) {
    if (condition()) return true;
  }
  return false;
}

// A proxy program, listening on its port from the start of the test to its end.
class RealProxy {
 public:
  RealProxy(const std::string& command, uint16_t port) : process_(fork()) {
    if (process_ == 0) {
      // Has the kernel kill the proxy if the test dies without running the destructor.
      prctl(PR_SET_PDEATHSIG, SIGKILL);
      // `exec` replaces the shell with the proxy, so process_ is the proxy's own id and the signal
      // in the destructor reaches it.
      execl("/bin/sh", "sh", "-c", fmt::format("exec {} >/dev/null 2>&1", command).c_str(), nullptr);
      // Reached only when the shell can't be started; it keeps the child from running on as a
      // second copy of the test.
      _exit(1);
    }
    EXPECT_TRUE(Eventually([&] {
      try {
        // The probe connects and closes at once: a connect that succeeds shows that the proxy is
        // listening.
        return TcpClient({kLocal, port}, 1000), true;
      } catch (const std::exception&) {
        return false;
      }
    }));
  }
  ~RealProxy() {
    kill(process_, SIGKILL);
    // Reaps the child, so that no zombie is left and the process is gone before the test goes on.
    waitpid(process_, nullptr, 0);
  }

  static RealProxy Http(uint16_t port, std::string_view moreSettings = "") {
    const auto settings = files::DataFolder() / "proxy.conf";
    EXPECT_TRUE(files::Write(settings, fmt::format("Port {}\nListen {}\n{}\n", port, kLocal, moreSettings)));
    // The option -d keeps tinyproxy in the foreground; as a daemon it would leave process_ behind.
    // The result is built in the caller's place, so no temporary's destructor kills the process.
    return RealProxy("tinyproxy -d -c " + settings.string(), port);
  }

 private:
  pid_t process_;
};

// Both helpers run frames and then drain their queue, so a second call shows only what has come
// since.
class SocketLink : public EngineTest {
 protected:
  std::vector<int> Messages() {
    RunFrames();
    std::vector<int> types;
    while (const auto message = link.GetMsg()) types.push_back(message->iMsgType);
    return types;
  }
  std::vector<std::string> Events() {
    RunFrames();
    std::vector<std::string> events;
    while (const auto status = link.GetSocketStatus()) {
      // A loss carries a SocketDetailInfo, whose text is taken; other events are printed as they
      // are.
      const auto* detail = status->m_content.Peek<SocketDetailInfo>();
      events.push_back(status->m_strMsgType + " " + (detail ? detail->errorContent : status->m_content.ToString()));
    }
    return events;
  }

  SocketDispatcher link{"key", std::make_shared<DefaultAesDec>(), std::make_shared<DefaultDataPack>(),
                        std::make_shared<DefaultLogicPacker>(), nullptr};
};

TEST_F(SocketLink, SendsOnlyWhileOpenAndClosesWithoutAnEvent) {
  ScriptedServer server(Echo);
  EXPECT_EQ(link.SendMsg(Bytes(8), 1), -1);
  ASSERT_TRUE(link.Connect(kLocal, server.Port()));
  // The link is already open, so this gives true without connecting again, and the one success
  // event below confirms it.
  EXPECT_TRUE(link.Connect(kLocal, server.Port()));
  // The records of 3 and 5 bytes are joined into one message of 8, which makes a frame of 12.
  EXPECT_EQ(link.SendMsg(std::vector{Bytes(3), Bytes(5)}, 2), 12);
  EXPECT_EQ(link.SendMsg(std::vector<Bytes>(), 3), -1);
  EXPECT_THAT(Messages(), ElementsAre(2));
  link.Close();
  EXPECT_EQ(link.SendMsg(Bytes(8), 4), -1);
  // The closed connection is still held, so Connect reports it instead of making a new one.
  EXPECT_FALSE(link.Connect(kLocal, server.Port()));
  EXPECT_THAT(Events(), ElementsAre("socketLinkSuccess " + AddressOf(server.Port())));
}

TEST_F(SocketLink, AMessageTooLongToFrameLosesTheLink) {
  ScriptedServer server(Echo);
  link.Connect(kLocal, server.Port());
  // Framing adds 4 bytes, as 8 become 12 elsewhere, so this frame would have 32768. The failure
  // gives -3 and a single loss event.
  EXPECT_EQ(link.SendMsg(Bytes(32764), 1), -3);
  EXPECT_THAT(Events(), ElementsAre(StartsWith("socketLinkSuccess"), kLost));
}

TEST_F(SocketLink, DeliversWhatWasWholeAndReportsTheLossOnce) {
  // What the peer does after two whole frames. Each ending must lead to the same single loss
  // event.
  const std::vector<std::pair<const char*, ScriptedServer::Script>> endings = {
      {"close", [](Peer&) {}},
      {"cut", [](Peer& peer) { peer.Write(FromHex("0301000C03")); }},
      {"reset", [](Peer& peer) { peer.Reset(); }},
      {"garbage", [](Peer& peer) { peer.Write("garbage"), peer.AwaitClose(); }},
      {"no head", [](Peer& peer) { peer.Write(FromHex("03010005 03")), peer.AwaitClose(); }},
  };
  for (const auto& [name, ending] : endings) {
    SCOPED_TRACE(name);
    ScriptedServer server([&, ending = ending](Peer& peer) {
      peer.Read(12);
      // Single bytes make the receiver put a frame together from many pieces.
      for (const uint8_t byte : FrameOfType(1)) peer.Write(Bytes{byte});
      peer.Write(FrameOfType(2));
      ending(peer);
    });
    // Replaces the link of the previous round and clears its events, so each round starts with
    // socketNormal.
    link.ChangeConnect(kLocal, server.Port(), "", 0);
    // The script's first Read waits for these 12 bytes before it sends anything.
    link.SendMsg(Bytes(8), 1);
    EXPECT_THAT(Messages(), ElementsAre(1, 2));
    EXPECT_THAT(Events(), ElementsAre(StartsWith("socketNormal"), StartsWith("socketLinkSuccess"), kLost));
    EXPECT_EQ(link.SendMsg(Bytes(8), 1), -1);
  }
}

TEST_F(SocketLink, NothingOfAReplacedConnectionReachesTheNewOne) {
  std::optional<ScriptedServer> old(std::in_place, [](Peer& peer) {
    // One whole frame of type 1, then the first five bytes of another, which must not run into the
    // next connection's stream.
    peer.Write(FromHex("0301000C 0300 0100 00000000  0301000C 03"));
    peer.AwaitClose();
  });
  ScriptedServer next(Echo);
  link.Connect(kLocal, old->Port());
  RunFrames();
  link.ChangeConnect(kLocal, next.Port(), "", 0);
  // Taken now, since the server is gone after the reset below.
  const std::string oldAddress = AddressOf(old->Port());
  old.reset();
  link.SendMsg(Bytes(8), 2);
  // Message 1 came over the old link and survives the change, while the old link's success event
  // is cleared.
  EXPECT_THAT(Messages(), ElementsAre(1, 2));
  EXPECT_THAT(Events(), ElementsAre("socketNormal " + oldAddress, "socketLinkSuccess " + AddressOf(next.Port())));
}

TEST_F(SocketLink, LocksHoldMessagesBackInTheirOrder) {
  ScriptedServer server(Echo);
  link.Connect(kLocal, server.Port());
  for (const int type : {5, 7, 6, 9}) link.SendMsg(Bytes(8), type);
  link.LockMsg();
  EXPECT_THAT(Messages(), IsEmpty());
  link.LockMsgType({5, 6});
  // Types 5 and 6 are passed over and keep their places, so after unlocking they come out in the
  // order of arrival.
  EXPECT_THAT(Messages(), ElementsAre(7, 9));
  link.UnlockMsg();
  EXPECT_THAT(Messages(), ElementsAre(5, 6));
}

TEST_F(SocketLink, AnUnreachableServerIsReportedAfterEachProxyWasTriedOnce) {
  const uint16_t dead = ScriptedServer::ReservePort();
  EXPECT_FALSE(link.Connect(kLocal, dead));
  // No proxy was tried, so the address in the event is empty and the port 0.
  EXPECT_THAT(Events(), ElementsAre("socketNotLink 代理模式:False连接失败:0"));

  // Three loopback addresses on one dead port give each proxy a log line of its own.
  link.SetProxyServerInfo({"127.0.0.2", "127.0.0.3", "127.0.0.4"}, {dead, dead, dead}, "", 0);
  EXPECT_FALSE(link.Connect(kLocal, dead));
  EXPECT_THAT(Events(),
              ElementsAre(StartsWith("socketProxy 127."), StartsWith("socketNotLink 代理模式:True连接失败127.")));
  // The start is random, so the check is that each index was logged with its own address, not in
  // which order: index 0 goes with 127.0.0.2.
  for (const int index : {0, 1, 2}) EXPECT_TRUE(Logged(fmt::format("连接第{}个代理:127.0.0.{}", index, index + 2)));
}

TEST_F(SocketLink, AConnectThatTakesTooLongIsGivenUp) {
  // A listener whose queue is full leaves further attempts unanswered.
  const int listener = socket(AF_INET, SOCK_STREAM, 0);
  const uint16_t port = ScriptedServer::ReservePort();
  const int on = 1;
  setsockopt(listener, SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
  const sockaddr_in address{AF_INET, htons(port), {htonl(INADDR_LOOPBACK)}};
  ASSERT_EQ(bind(listener, reinterpret_cast<const sockaddr*>(&address), sizeof address), 0);
  listen(listener, 0);
  std::deque<TcpClient> waiting;
  // How many connections the queue takes is up to the system, so the loop goes on until one isn't
  // answered within 50 ms. If 20 got through, nothing would be thrown and the test would fail.
  const auto fillQueue = [&] {
    while (waiting.size() < 20) waiting.emplace_back(Route{kLocal, port}, 50);
  };
  EXPECT_THAT(fillQueue, testing::ThrowsMessage<std::runtime_error>("Connection TimeOut"));
  close(listener);
}

TEST_F(SocketLink, JudgesAProxysWholeAnswerAndKeepsWhatFollowsIt) {
  for (const std::string status : {"HTTP/1.0 200", "HTTP/1.1 200", "HTTP/1.1 403"}) {
    const bool accepted = status.ends_with("200");
    ScriptedServer proxy([&](Peer& peer) {
      EXPECT_EQ(peer.ReadThrough("\r\n\r\n"), "CONNECT 10.0.0.9:7000 HTTP/1.1\r\n\r\n");
      // The answer is cut inside "Connection", so judging the first part alone would refuse a good
      // proxy.
      peer.Write(status + " Conn");
      peer.Read(12);
      // The frame follows the empty line in the same write, so its bytes may be read together with
      // the answer and must not be lost.
      peer.Write("ection established\r\n\r\n" + std::string(AsText(FrameOfType(4))));
      peer.AwaitClose();
    });
    const std::string address = AddressOf(proxy.Port());
    link.SetProxyServerInfo({kLocal}, {proxy.Port()}, "", 0);
    link.ChangeConnect(kLocal, ScriptedServer::ReservePort(), "10.0.0.9", 7000);
    // These are the 12 bytes the script reads between the halves of its answer. The dispatcher
    // counts as connected as soon as the proxy's socket is, so they go out before the answer is
    // judged.
    link.SendMsg(Bytes(8), 1);
    EXPECT_THAT(Events(), ElementsAre(StartsWith("socketNormal"), "socketProxy " + address,
                                      accepted ? "socketLinkSuccess " + address + ",代理模式:True"
                                               : "socketNotLink 代理连接目标失败,信息:" + address));
    EXPECT_EQ(Messages(), accepted ? std::vector{4} : std::vector<int>());
  }
}

TEST_F(SocketLink, TunnelsThroughARealProxy) {
  ScriptedServer server([](Peer& peer) { peer.Write(FrameOfType(1)), Echo(peer); });
  const uint16_t port = ScriptedServer::ReservePort();
  const RealProxy proxy = RealProxy::Http(port);
  // The aim is the live server, while the Connect below names a dead port, so only the tunnel can
  // bring messages.
  link.SetProxyServerInfo({kLocal}, {port}, "localhost", server.Port());
  ASSERT_TRUE(link.Connect(kLocal, ScriptedServer::ReservePort()));
  EXPECT_TRUE(link.IsProxy());
  ASSERT_TRUE(Eventually([&] { return Messages() == std::vector{1}; })) << testing::PrintToString(Events());
  link.SendMsg(Bytes(8), 2);
  EXPECT_TRUE(Eventually([&] { return Messages() == std::vector{2}; }));
}

class ProxyHandshake : public EngineTest {
 protected:
  int64_t Answer(std::string_view digits) { return builder.MakePacket(FromHex(digits), FromHex(digits).size()); }
  // A negative result gives an empty packet; without the clamp it would turn into a huge length.
  Bytes Packet(int64_t length) { return CopyOf(ByteView(builder.GetPacketBuff()).first(std::max<int64_t>(length, 0))); }

  // Drives the handshake a byte at a time, and proves an open tunnel by an echo.
  int64_t ShakeHands(uint16_t port) {
    TcpClient client({kLocal, port}, 5000);
    Bytes byte(1);
    int64_t result = Answer("");
    while (result > 0 || result == SocketProxy::kIncomplete) {
      // On kIncomplete the packet is empty, so nothing is sent and the loop goes on to the next
      // byte.
      client.Write(Packet(result), 5000);
      // If the proxy closes, the read gives 0 and MakePacket answers kNoAnswer, which ends the
      // loop.
      result = builder.MakePacket(byte, client.Read(byte, 5000));
    }
    if (result != 0) return result;
    client.Write(FrameOfType(1), 5000);
    EXPECT_EQ(client.Read(byte, 5000), 1u);
    EXPECT_EQ(byte[0], FrameOfType(1)[0]);
    return result;
  }

  SocketProxy builder;
};

TEST_F(ProxyHandshake, Socks4) {
  builder.Initialize(Type::PROXY_SOCKS4, true, 0x01020304, 8080, "", "");
  // Port 8080 is 1F90 and the address keeps the order in which it is written, both high byte
  // first.
  EXPECT_EQ(Packet(Answer("")), FromHex("04 01 1F90 01020304 00"));
  EXPECT_EQ(Answer(""), -2);
  EXPECT_EQ(Answer("00"), -3);
  // These seven bytes complete the eight of the reply, whose first came in the call before.
  EXPECT_EQ(Answer("5A FFFF FFFFFFFF"), 0);

  builder.Initialize(Type::PROXY_SOCKS4, false, "ab", 80, "", "");
  EXPECT_EQ(Packet(Answer("")), FromHex("04 02 0050 00000001 00 616200"));
  EXPECT_EQ(Answer("00 5C 0000 00000000"), -5);
}

TEST_F(ProxyHandshake, RefusesWhatItCannotSay) {
  // One character more than a counted text can hold. The greeting doesn't contain the host, so the
  // failure comes only when the request is due.
  builder.Initialize(Type::PROXY_SOCKS5, true, std::string(256, 'a'), 80, "", "");
  EXPECT_EQ(Packet(Answer("")), FromHex("05 01 00"));
  EXPECT_EQ(Answer("05 00"), -1);
  // With 9 bytes before the name and a zero after it, the packet would have 2058 bytes, more than
  // the buffer's 2048.
  builder.Initialize(Type::PROXY_SOCKS4, true, std::string(2048, 'a'), 80, "", "");
  EXPECT_EQ(Answer(""), -1);
  // The HTTP request is built from a host name, so an address alone gives kNoHostName.
  builder.Initialize(Type::PROXY_HTTP, true, 0x01020304, 80, "", "");
  EXPECT_EQ(Answer(""), -6);
}

TEST_F(ProxyHandshake, Socks5WithARealProxy) {
  ScriptedServer server(Echo);
  const uint16_t port = ScriptedServer::ReservePort();
  const RealProxy proxy(fmt::format("microsocks -i {} -p {} -u diver -P pearl", kLocal, port), port);
  builder.Initialize(Type::PROXY_SOCKS5, true, INADDR_LOOPBACK, server.Port(), "diver", "pearl");
  EXPECT_EQ(ShakeHands(port), 0);
  builder.Initialize(Type::PROXY_SOCKS5, true, kLocal, server.Port(), "diver", "pearl");
  EXPECT_EQ(ShakeHands(port), 0);
  builder.Initialize(Type::PROXY_SOCKS5, true, kLocal, server.Port(), "diver", "wrong");
  EXPECT_EQ(ShakeHands(port), -4);
  // Without a user only the method without login is offered. This proxy wants a password, so the
  // result is a plain failure, not -4.
  builder.Initialize(Type::PROXY_SOCKS5, true, kLocal, server.Port(), "", "");
  EXPECT_EQ(ShakeHands(port), -1);
  // The login succeeds here, and the refusal concerns the dead port behind the proxy.
  builder.Initialize(Type::PROXY_SOCKS5, true, kLocal, ScriptedServer::ReservePort(), "diver", "pearl");
  EXPECT_EQ(ShakeHands(port), -5);
}

TEST_F(ProxyHandshake, HttpWithARealProxy) {
  ScriptedServer server(Echo);
  const uint16_t port = ScriptedServer::ReservePort();
  const RealProxy proxy = RealProxy::Http(port, "BasicAuth diver pearl");
  builder.Initialize(Type::PROXY_HTTP, true, kLocal, server.Port(), "diver", "pearl");
  EXPECT_EQ(ShakeHands(port), 0);
  // Without a user no login header is sent; the proxy answers 407, which becomes -4.
  builder.Initialize(Type::PROXY_HTTP, true, kLocal, server.Port(), "", "");
  EXPECT_EQ(ShakeHands(port), -4);
}

}  // namespace
