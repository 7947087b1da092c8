/*
 * Writes the CONNECT request for a stored target and searches the proxy's answer for a 200 status
 * line.
 */
#include "net/socket/HttpProxy.h"

#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "net/socket/TcpClient.h"

void HttpProxy::SetConnectInfo(const std::string& ip, int iPort) {
  aimIp = ip;
  aimPort = iPort;
}

Bytes HttpProxy::SendConnectInfo() {
  aimIp = TcpClient::Resolve(aimIp);
  const std::string request = fmt::format("CONNECT {}:{} HTTP/1.1\r\n\r\n", aimIp, aimPort);
  Log::Info("aimResult:{}", request);
  return CopyOf(AsBytes(request));
}

int HttpProxy::JudgeConnectInfoSuccess(const Bytes& data) {
  Log::Info("receiveStr:{}", AsText(data));
  // Success sticks: once an answer was accepted, later calls give kOpen whatever their data holds,
  // and GetConnectStatus agrees.
  if (m_bSuccess) return kOpen;
  m_bSuccess = str::Contains(AsText(data), "HTTP/1.0 200 Connection established") ||
               str::Contains(AsText(data), "HTTP/1.1 200 Connection established");
  return m_bSuccess ? kJustOpened : kRefused;
}
