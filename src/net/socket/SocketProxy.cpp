/*
 * Runs a proxy handshake as a state machine that never touches a socket. MakePacket first offers
 * the opening packet, then gathers answer bytes in answer_ and hands them to the judge for the
 * proxy type and state. A judge asks for more bytes, fails, or moves on through Offer, which fills
 * the packet buffer, empties answer_ and sets the next state. SOCKS5 may pass through method,
 * login and tunnel, while SOCKS4 and HTTP have a single exchange. Initialize must come before each
 * new handshake.
 */
#include "net/socket/SocketProxy.h"

#include <stdexcept>

#include "engine/core/Hashes.h"
#include "engine/core/Strings.h"
#include "net/XConvert.h"

namespace {

constexpr uint8_t kSocks4 = 4;
constexpr uint8_t kSocks5 = 5;
constexpr uint8_t kConnect = 1;
constexpr uint8_t kBind = 2;
constexpr uint8_t kZero = 0;

constexpr uint32_t kSocks4NameFollows = 1;  // the address 0.0.0.1
constexpr uint8_t kSocks4Granted = 0x5A;
constexpr uint8_t kSocks4Unreachable = 0x5C;
constexpr size_t kSocks4ReplySize = 8;

constexpr uint8_t kNoLogin = 0;
constexpr uint8_t kPasswordLogin = 2;
constexpr uint8_t kLoginVersion = 1;
constexpr uint8_t kUnacceptable = 0xFF;
constexpr uint8_t kByAddress = 1;
constexpr uint8_t kByName = 3;
constexpr size_t kSocks5ReplySize = 10;

// Counted() stores the length in one byte, so 255 is the longest text; a length of 256 would be
// written as 0.
bool FitsCounted(const std::string& text) { return text.size() <= UINT8_MAX; }
Bytes Counted(const std::string& text) { return XConvert::ToByte(static_cast<uint8_t>(text.size()), AsBytes(text)); }

}  // namespace

// Resets state, gathered answer and packet buffer first, so one object can serve several
// handshakes in turn.
void SocketProxy::Initialize(ProxyType lType, bool bProxyConnect, int64_t ulDestAddress, uint16_t nDestPort,
                             const std::string& lpszAuthUser, const std::string& lpszAuthPwd) {
  *this = {};
  m_lProxyType = lType;
  m_bProxyConnect = bProxyConnect;
  m_ulDestAddress = ulDestAddress;
  m_nDestPort = nDestPort;
  m_szAuthUser = lpszAuthUser;
  m_szAuthPwd = lpszAuthPwd;
}

void SocketProxy::Initialize(ProxyType lType, bool bProxyConnect, const std::string& lpszDestHost, uint16_t nDestPort,
                             const std::string& lpszAuthUser, const std::string& lpszAuthPwd) {
  // The host is set after this call, because the other overload resets the whole object.
  Initialize(lType, bProxyConnect, ~int64_t{0}, nDestPort, lpszAuthUser, lpszAuthPwd);
  m_szDestHost = lpszDestHost;
}

int64_t SocketProxy::MakePacket(const Bytes& lpszReturnBuf, int64_t lLength) {
  if (m_lProxyState == State::Start) return Begin();
  const bool http = m_lProxyType == ProxyType::PROXY_HTTP;
  const bool missing = lLength < 1 || lLength > std::ssize(lpszReturnBuf);
  // HTTP is checked before the open state, so after success a call without bytes gives kNoAnswer
  // here, but kOpen for SOCKS. The gathered HTTP answer must stay below 2048 bytes.
  if (http && (missing || answer_.size() + lLength >= kBufferSize)) return kNoAnswer;
  if (m_lProxyState == State::Open) return kOpen;
  if (missing) return kNoAnswer;

  // Answers may come in pieces: bytes add up over the calls until a judge has enough.
  Append(answer_, ByteView(lpszReturnBuf).first(lLength));
  if (http) return JudgeHttp();
  if (m_lProxyType == ProxyType::PROXY_SOCKS4) return JudgeSocks4();
  if (m_lProxyState == State::AwaitTunnel) return JudgeSocks5Tunnel();
  // The method and login answers are two bytes each.
  if (answer_.size() < 2) return kIncomplete;
  return m_lProxyState == State::AwaitMethod ? JudgeSocks5Method() : JudgeSocks5Login();
}

void SocketProxy::CopyData(const Bytes& desBuff, const Bytes& resBuff, int copyLen, int iStartCopyIndex) {
  // Subtracting the start, rather than adding it to the length, avoids an integer overflow. From
  // index 2040 of the 2048 bytes, at most 8 can be copied.
  if (copyLen < 0 || iStartCopyIndex < 0 || copyLen > std::ssize(resBuff) ||
      copyLen > std::ssize(m_szProxyBuff) - iStartCopyIndex) {
    throw std::out_of_range("the bytes don't fit in the proxy's buffer");
  }
  std::copy_n(resBuff.begin(), copyLen, m_szProxyBuff.begin() + iStartCopyIndex);
}

int64_t SocketProxy::Begin() {
  if (m_lProxyType == ProxyType::PROXY_SOCKS4) return OfferSocks4Request();
  if (m_lProxyType == ProxyType::PROXY_HTTP) return OfferHttpRequest();
  // With a user name, both methods are offered, and the proxy's answer picks one.
  return Offer(m_szAuthUser.empty() ? Bytes{kSocks5, 1, kNoLogin} : Bytes{kSocks5, 2, kPasswordLogin, kNoLogin},
               State::AwaitMethod);
}

int64_t SocketProxy::Offer(const Bytes& packet, State next) {
  if (packet.size() > kBufferSize) return kFailed;
  // Bytes beyond the packet keep their old values, so the caller must send no more than the
  // returned length.
  std::copy(packet.begin(), packet.end(), m_szProxyBuff.begin());
  answer_.clear();
  m_lProxyState = next;
  return packet.size();
}

int64_t SocketProxy::OfferSocks4Request() {
  const bool byName = !m_szDestHost.empty();
  Bytes packet = XConvert::ToByte(kSocks4, m_bProxyConnect ? kConnect : kBind, BigEndian(m_nDestPort),
                                  BigEndian<uint32_t>(byName ? kSocks4NameFollows : m_ulDestAddress), kZero);
  if (byName) Append(packet, XConvert::ToByte(AsBytes(m_szDestHost), kZero));
  return Offer(packet, State::AwaitTunnel);
}

int64_t SocketProxy::OfferSocks5Login() {
  // Also covers a proxy that picks the password method though no user was given.
  if (m_szAuthUser.empty() || !FitsCounted(m_szAuthUser) || !FitsCounted(m_szAuthPwd)) return kFailed;
  return Offer(XConvert::ToByte(kLoginVersion, Counted(m_szAuthUser), Counted(m_szAuthPwd)), State::AwaitLogin);
}

int64_t SocketProxy::OfferSocks5Request() {
  if (!FitsCounted(m_szDestHost)) return kFailed;
  const Bytes destination = m_szDestHost.empty() ? XConvert::ToByte(kByAddress, BigEndian<uint32_t>(m_ulDestAddress))
                                                 : XConvert::ToByte(kByName, Counted(m_szDestHost));
  return Offer(
      XConvert::ToByte(kSocks5, m_bProxyConnect ? kConnect : kBind, kZero, destination, BigEndian(m_nDestPort)),
      State::AwaitTunnel);
}

int64_t SocketProxy::OfferHttpRequest() {
  if (m_szDestHost.empty()) return kNoHostName;
  // A space or line break in the host would change the structure of the request, so none is built.
  if (m_szDestHost.find_first_of(" \r\n") != std::string::npos) return kFailed;
  std::string request = fmt::format("CONNECT {0}:{1} HTTP/1.1\r\nHost: {0}:{1}\r\n", m_szDestHost, m_nDestPort);
  if (!m_szAuthUser.empty()) {
    request += fmt::format("Authorization: Basic {0}\r\nProxy-Authorization: Basic {0}\r\n",
                           base64::Encode(m_szAuthUser + ":" + m_szAuthPwd));
  }
  return Offer(CopyOf(AsBytes(request + "\r\n")), State::AwaitTunnel);
}

int64_t SocketProxy::JudgeSocks4() {
  if (answer_.size() < kSocks4ReplySize) return kIncomplete;
  if (answer_[0] == 0 && answer_[1] == kSocks4Granted) return Opened();
  return answer_[1] == kSocks4Unreachable ? kDestinationRefused : kFailed;
}

int64_t SocketProxy::JudgeSocks5Method() {
  if (answer_[0] != kSocks5) return kFailed;
  if (answer_[1] == kPasswordLogin) return OfferSocks5Login();
  return answer_[1] == kNoLogin ? OfferSocks5Request() : kFailed;
}

int64_t SocketProxy::JudgeSocks5Login() {
  // 0xFF counts as a broken handshake; other codes but 0 mean that the login was turned down.
  if (answer_[0] != kLoginVersion || answer_[1] == kUnacceptable) return kFailed;
  return answer_[1] == 0 ? OfferSocks5Request() : kUnauthorised;
}

int64_t SocketProxy::JudgeSocks5Tunnel() {
  // Ten bytes make a reply with an IPv4 address: 4 of head, 4 of address and 2 of port.
  if (answer_.size() < kSocks5ReplySize) return kIncomplete;
  if (answer_[0] != kSocks5 || answer_[1] == kUnacceptable) return kFailed;
  return answer_[1] == 0 ? Opened() : kDestinationRefused;
}

int64_t SocketProxy::JudgeHttp() {
  const std::string_view answer = AsText(answer_);
  if (!str::Contains(answer, "\r\n\r\n")) return kIncomplete;
  const size_t space = answer.find(' ');
  // In "HTTP/1.1 200 OK" the space is at 8, so the status is the three characters from 9. Without
  // a space it is empty and the result is kFailed.
  const std::string_view status = space == answer.npos ? "" : answer.substr(space + 1, 3);
  if (status == "200") return Opened();
  return status == "407" ? kUnauthorised : kFailed;
}

// The empty packet has length 0, which is kOpen.
int64_t SocketProxy::Opened() { return Offer({}, State::Open); }
