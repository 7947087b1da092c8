#pragma once

#include "net/DefaultStages.h"

enum class DispathcerType { SOCKET, HTTP };

// What a dispatch centre builds its dispatcher from.
struct DispatcherInitInfo {
  DispathcerType m_type = DispathcerType::SOCKET;
  std::string m_dispatcherKey;

  std::string m_strIp;
  uint32_t m_iPort = 0;
  std::string m_strURL;
  std::string m_strBakURL;

  // The proxies to try when the server can't be reached, and the address that their tunnel is to lead to.
  std::vector<std::string> m_strProxyIp;
  std::vector<uint32_t> m_iProxyPort;
  std::string m_strIntranetIp;
  uint32_t m_iIntranetPort = 0;

  std::shared_ptr<IAesDec> m_aesDec = std::make_shared<DefaultAesDec>();
  std::shared_ptr<ILogicDataPack> m_logicDataBale = std::make_shared<DefaultLogicPacker>();
  std::shared_ptr<IDataPack> m_dataBale = std::make_shared<DefaultDataPack>();
  std::shared_ptr<IHttpDataPack> m_httpDataPack = std::make_shared<DefaultHttpDataPack>();
};
