/*
 * Stores a scene's server addresses and derives the bulletin ports and the dispatcher keys from
 * them. One SetGameInfo takes a host and port, the other a URL that is itself the main key.
 */
#include "net/session/FactoryGlobalParams.h"

#include <fmt/core.h>

void FactoryGlobalParams::SetOnlyGameInfo(const std::string& strIp, uint32_t iPort, const std::string& strIntranetIp,
                                          uint32_t iIntranetPort) {
  m_strIP = strIp;
  m_iPort = iPort;
  m_strIntranetIP = strIntranetIp;
  m_iIntranetPort = iIntranetPort;
  m_iBullPort = iPort + 1;
  m_iIntranetBullPort = iIntranetPort + 1;
}

void FactoryGlobalParams::SetGameInfo(const std::string& strIp, uint32_t iPort, const std::string& strIntranetIp,
                                      uint32_t iIntranetPort) {
  const std::string host = strIp;  // it may be `m_strIP` itself, which an override redirects
  // Has to run before the keys are built, because m_iBullPort is set in there: host "h" with port
  // 9000 gives the keys "h:9000" and "h:9001".
  SetOnlyGameInfo(host, iPort, strIntranetIp, iIntranetPort);
  m_strKey = fmt::format("{}:{}", host, iPort);
  m_strBullKey = fmt::format("{}:{}", host, m_iBullPort);
}

void FactoryGlobalParams::SetGameInfo(const std::string& strUrl, const std::string& strBakUrl) {
  m_strUrl = strUrl;
  m_strBakUrl = strBakUrl;
  m_strKey = m_strUrl;
}
