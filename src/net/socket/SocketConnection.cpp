/*
 * Runs one link on two threads. The constructor connects on the caller's thread, sends the proxy
 * its request if there is a tunnel, and then starts the receiver, which waits for the proxy's
 * answer and turns the stream into messages for the inbox. Sending stays on the caller's thread.
 * Both sides meet in m_bAlreadyClose: whoever raises it first decides whether the end is silent or
 * an event.
 */
#include "net/socket/SocketConnection.h"

#include <system_error>

#include "engine/core/Log.h"

namespace {

constexpr size_t kReceiveSize = 4096;
constexpr int kSendFailed = -3;
constexpr std::string_view kEmptyLine = "\r\n\r\n";

}  // namespace

SocketConnection::SocketConnection(const Route& route, std::unique_ptr<IProxy> tunnel, SocketStages stages,
                                   Inbox& inbox)
    : address_(fmt::format("{}:{}", route.host, route.port)),
      inbox_(inbox),
      stages_(std::move(stages)),
      m_proxy(std::move(tunnel)) {
  Callback<void(uint16_t)> onBound;
  if (Clock::IsSimulated()) onBound = [&](uint16_t own) { traffic_ = Traffic::End::OfClient(route.port, own); };
  try {
    m_socket.emplace(route, kPatienceMs, onBound);
  } catch (const std::exception&) {
    // A constructor that throws gets no destructor call, so Close() can't settle the traffic.
    traffic_.Abandon();
    throw;
  }
  if (m_proxy) {
    Write(m_proxy->SendConnectInfo());
  } else {
    inbox_.PutStatus(SocketStatusInfo::SOCKET_LINK_SUCCESS, address_);
  }
  // Started last, so that on a direct link the success event is in the inbox before anything the
  // thread adds.
  receiver_ = std::thread(&SocketConnection::Receive, this);
}

int SocketConnection::Send(Bytes message, int type, std::string_view failureLabel) {
  const Bytes sealed = stages_.Seal(std::move(message), type);
  try {
    const Bytes frame = stages_.Frame(sealed);
    Write(frame);
    return frame.size();
  } catch (const std::exception& failure) {
    Log::Info("{} {}", failureLabel, failure.what());
    ExceptClose();
    return kSendFailed;
  }
}

void SocketConnection::Close() {
  // The flag goes up before the socket closes, so the receiver finds it raised and leaves without
  // an event. ExceptClose can't join like this, as it may run on the receiver itself.
  m_bAlreadyClose = true;
  traffic_.Close();
  m_socket->Close();
  if (receiver_.joinable()) receiver_.join();
}

void SocketConnection::Write(ByteView bytes) {
  traffic_.Sending(bytes.size());
  m_socket->Write(bytes, kPatienceMs);
}

void SocketConnection::Receive() {
  Bytes buffer(kReceiveSize);
  try {
    if (m_proxy && !AwaitTunnel(buffer)) return ExceptClose("代理连接目标失败,信息:" + address_);
    while (const size_t count = m_socket->Read(buffer, TcpClient::kNoLimit)) {
      if (m_bAlreadyClose) return;
      Deliver(buffer, count);
      traffic_.Handled(count);
    }
    if (IsOpen()) Log::Info("exception 1");
  } catch (const std::exception& failure) {
    if (m_bAlreadyClose) return Log::Info("ObjectDisposedException,but continue");
    const auto* ofSocket = dynamic_cast<const std::system_error*>(&failure);
    Log::Info("exception 2 {}{}", failure.what(), ofSocket ? fmt::format(" ({})", ofSocket->code().value()) : "");
  }
  ExceptClose();
}

// Tells whether the proxy has opened the tunnel. What follows its answer is the server's already.
bool SocketConnection::AwaitTunnel(Bytes& buffer) {
  Bytes received;
  size_t end;
  while ((end = AsText(received).find(kEmptyLine)) == std::string_view::npos) {
    // Gives up once 4096 bytes or more have come without an empty line, just as when the proxy
    // closes.
    const size_t count = received.size() < kReceiveSize ? m_socket->Read(buffer, kPatienceMs) : 0;
    if (count == 0) return false;
    Append(received, ByteView(buffer).first(count));
  }
  // For "HTTP/1.1 200 Connection established" and its empty line, `end` is 35 and the stream
  // starts at 39. If 51 bytes were received, the last 12 go to Deliver.
  const auto streamStart = received.begin() + end + kEmptyLine.size();
  if (m_proxy->JudgeConnectInfoSuccess(Bytes(received.begin(), streamStart)) == IProxy::kRefused) return false;
  inbox_.PutStatus(SocketStatusInfo::SOCKET_LINK_SUCCESS, address_ + ",代理模式:True");
  Deliver(Bytes(streamStart, received.end()), received.end() - streamStart);
  traffic_.Handled(received.size());
  return true;
}

void SocketConnection::Deliver(const Bytes& received, int count) {
  std::vector<Decompression> messages;
  try {
    stages_.Unpack(received, count, messages);
  } catch (const std::exception&) {
    // Messages that were whole before the failure still reach the inbox.
    inbox_.PutMsgs(messages);
    throw;
  }
  inbox_.PutMsgs(messages);
}

// Either thread may notice the loss first.
void SocketConnection::ExceptClose(const std::string& reason) {
  // The exchange lets one caller through, so a loss gives one event, and none after Close().
  if (m_bAlreadyClose.exchange(true)) return;
  inbox_.PutStatus(SocketStatusInfo::SOCKET_NOT_LINK, SocketDetailInfo{reason});
  traffic_.Close();
  m_socket->Close();
}
