/*
 * Keeps one link to a server, trying the direct way first and then the proxies. A successful
 * attempt leaves a SocketConnection whose thread fills inbox_, and the caller drains that through
 * GetMsg and GetSocketStatus. Each attempt overwrites m_strIp and m_iPort, which RestProxy reports
 * and SetProxyServerInfo may take as its aim, so the order of these calls matters.
 */
#include "net/socket/SocketDispatcher.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "net/XConvert.h"
#include "net/socket/SocketConnection.h"

constexpr int kNotConnected = -1;

SocketDispatcher::SocketDispatcher(const std::string& strKey, std::shared_ptr<IAesDec> aesDec,
                                   std::shared_ptr<IDataPack> dataPack, std::shared_ptr<ILogicDataPack> logicDataBale,
                                   IGetIpType* getIpType)
    : stages_{std::move(aesDec), std::move(dataPack), std::move(logicDataBale)}, m_getIpType(getIpType) {
  if (!stages_.m_aesDec || !stages_.m_data || !stages_.m_logicData) {
    throw std::invalid_argument("a socket dispatcher needs all three stages");
  }
}

SocketDispatcher::~SocketDispatcher() = default;

bool SocketDispatcher::Connect(const std::string& strHost, uint32_t iPort) {
  // A closed connection still counts as present: the result is then false, and no attempt is made.
  if (connection_) return connection_->IsOpen();
  m_bEnabledProxy = false;
  if (TryConnect(strHost, iPort, nullptr) || TryProxies(strHost, iPort)) return true;
  inbox_.PutStatus(SocketStatusInfo::SOCKET_NOT_LINK,
                   SocketDetailInfo{fmt::format("代理模式:{}连接失败{}:{}", m_bEnabledProxy ? "True" : "False",
                                                m_strCurProxyIp, m_iCurProxyPort)});
  return false;
}

bool SocketDispatcher::TryConnect(const std::string& host, uint32_t port, std::unique_ptr<IProxy> tunnel) {
  Log::Info("=========SocketDispatcher Connect m_strIp before = {} : port={}", host, port);
  const Route route = Route::To(host, port, m_getIpType);
  // Recorded before the attempt, so a failed one leaves its address here too.
  m_strIp = route.host;
  m_iPort = port;
  Log::Info("=========SocketDispatcher Connect m_strIp After = {} : port={}", m_strIp, port);
  try {
    // Fresh stages for each attempt keep half a frame of an earlier stream out of this one.
    connection_ = std::make_unique<SocketConnection>(route, std::move(tunnel), stages_.Fresh(), inbox_);
  } catch (const std::exception& failure) {
    Log::Info("{}", failure.what());
  }
  // Connect comes this far only without a connection, so a non-null pointer means that this
  // attempt succeeded.
  return connection_ != nullptr;
}

bool SocketDispatcher::TryProxies(const std::string& host, uint32_t port) {
  // With lists of unequal length, the surplus entries of the longer one are ignored.
  const int count = std::min(m_lisProxyIp.size(), m_lisProxyPort.size());
  if (count == 0) return false;
  m_bEnabledProxy = true;
  const int start = Random::Range(0, count);
  inbox_.PutStatus(SocketStatusInfo::SOCKET_PROXY, fmt::format("{}:{}", m_lisProxyIp[start], m_lisProxyPort[start]));
  const bool aimed = !m_proxyAimIp.empty();
  for (int tried = 0; tried < count; ++tried) {
    // Wraps round the list: of three proxies with a start of 2, the order is 2, 0, 1.
    const int index = (start + tried) % count;
    m_strCurProxyIp = m_lisProxyIp[index];
    m_iCurProxyPort = m_lisProxyPort[index];
    Log::Info("连接第{}个代理:{}:{}", index, m_strCurProxyIp, m_iCurProxyPort);
    auto tunnel = std::make_unique<HttpProxy>();
    tunnel->SetConnectInfo(aimed ? m_proxyAimIp : host, aimed ? m_iProxyAimPort : port);
    if (TryConnect(m_strCurProxyIp, m_iCurProxyPort, std::move(tunnel))) return true;
  }
  return false;
}

void SocketDispatcher::ChangeConnect(const std::string& strHost, uint32_t iPort, const std::string& strIntranetHost,
                                     uint32_t iIntranetPort) {
  if (connection_) {
    // Destroying the connection joins its receiver, so the old link can't add a status after the
    // clearing below.
    connection_.reset();
    inbox_.ClearStatus();
  }
  m_proxyAimIp = strIntranetHost;
  m_iProxyAimPort = iIntranetPort;
  // Must precede Connect, since its event names the address of the previous attempt.
  RestProxy();
  Connect(strHost, iPort);
}

void SocketDispatcher::Close() {
  if (!connection_) return;
  Log::Info("close");
  connection_->Close();
}

bool SocketDispatcher::IsConnect() const { return connection_ && connection_->IsOpen(); }

void SocketDispatcher::SetProxyServerInfo(const std::vector<std::string>& lisProxyIp,
                                          const std::vector<uint32_t>& lisProxyPort, const std::string& aimIp,
                                          int aimPort) {
  m_lisProxyIp = lisProxyIp;
  m_lisProxyPort = lisProxyPort;
  // Without an aim, the last attempt's address and port are taken and `aimPort` is ignored. Before
  // the first attempt that address is empty too, and TryProxies then aims at the host given to
  // Connect.
  m_proxyAimIp = aimIp.empty() ? m_strIp : aimIp;
  m_iProxyAimPort = aimIp.empty() ? m_iPort : aimPort;
}

void SocketDispatcher::RestProxy() {
  m_bEnabledProxy = false;
  m_strCurProxyIp.clear();
  m_iCurProxyPort = 0;
  inbox_.PutStatus(SocketStatusInfo::SOCKET_NORMAL, fmt::format("{}:{}", m_strIp, m_iPort));
}

void SocketDispatcher::LockMsg() {
  m_isLock = true;
  m_lockType.clear();
}

void SocketDispatcher::LockMsgType(const std::vector<int>& msgTypes) {
  // Naming types lifts the full lock; an empty list therefore holds nothing back.
  m_isLock = false;
  m_lockType = msgTypes;
}

void SocketDispatcher::UnlockMsg() { LockMsgType({}); }

// Under the full lock, messages stay in the inbox and wait for a later call.
std::optional<Decompression> SocketDispatcher::GetMsg() { return m_isLock ? std::nullopt : inbox_.TakeMsg(m_lockType); }

int SocketDispatcher::Send(Bytes message, int type) {
  return IsConnect() ? connection_->Send(std::move(message), type, "exception 4") : kNotConnected;
}

int SocketDispatcher::SendList(const std::vector<Bytes>& records, int type) {
  // An empty list gives -1 even on an open link.
  if (!IsConnect() || records.empty()) return kNotConnected;
  return connection_->Send(XConvert::Join(records), type, "exception 3");
}
