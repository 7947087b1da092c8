#pragma once

#include "net/Wire.h"

// Builds the handshake with a SOCKS4, SOCKS5 or HTTP proxy. The caller owns the socket: it sends each packet and feeds
// the answers back, until the result is 0 or a failure.
class SocketProxy {
 public:
  enum class ProxyType { PROXY_SOCKS4, PROXY_SOCKS5, PROXY_HTTP };

  static constexpr int64_t kOpen = 0;
  static constexpr int64_t kFailed = -1;
  static constexpr int64_t kNoAnswer = -2;
  static constexpr int64_t kIncomplete = -3;  // call again with the next bytes
  static constexpr int64_t kUnauthorised = -4;
  static constexpr int64_t kDestinationRefused = -5;
  static constexpr int64_t kNoHostName = -6;

  // `bProxyConnect` false asks to bind instead. The address 1.2.3.4 is 0x01020304.
  void Initialize(ProxyType lType, bool bProxyConnect, int64_t ulDestAddress, uint16_t nDestPort,
                  const std::string& lpszAuthUser, const std::string& lpszAuthPwd);
  void Initialize(ProxyType lType, bool bProxyConnect, const std::string& lpszDestHost, uint16_t nDestPort,
                  const std::string& lpszAuthUser, const std::string& lpszAuthPwd);

  // Takes the first `lLength` bytes of the proxy's latest answer (none at the start). Gives the length of the next
  // packet, with which `GetPacketBuff` begins, or one of the results above.
  int64_t MakePacket(const Bytes& lpszReturnBuf, int64_t lLength);
  const Bytes& GetPacketBuff() const { return m_szProxyBuff; }
  // Into its own buffer, whatever `desBuff` is.
  void CopyData(const Bytes& desBuff, const Bytes& resBuff, int copyLen, int iStartCopyIndex);

 private:
  enum class State { Start, AwaitMethod, AwaitLogin, AwaitTunnel, Open };
  static constexpr size_t kBufferSize = 2048;

  int64_t Begin();
  int64_t Offer(const Bytes& packet, State next);
  int64_t OfferSocks4Request();
  int64_t OfferSocks5Login();
  int64_t OfferSocks5Request();
  int64_t OfferHttpRequest();
  int64_t JudgeSocks4();
  int64_t JudgeSocks5Method();
  int64_t JudgeSocks5Login();
  int64_t JudgeSocks5Tunnel();
  int64_t JudgeHttp();
  int64_t Opened();

  ProxyType m_lProxyType = ProxyType::PROXY_SOCKS4;
  State m_lProxyState = State::Start;
  std::string m_szAuthUser;
  std::string m_szAuthPwd;
  std::string m_szDestHost;
  int64_t m_ulDestAddress = 0;
  uint16_t m_nDestPort = 0;
  bool m_bProxyConnect = true;
  Bytes m_szProxyBuff = Bytes(kBufferSize);
  Bytes answer_;
};
