#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Object.h"

// Where a scene's servers are, and as whom it logs in to them.
class FactoryGlobalParams : public Object {
 public:
  static constexpr const char* PARAM_FILE_NAME = "LobbyPar.dat";
  static constexpr int ACTIVITY_ID = 5;
  static constexpr int JOLVI_POINT_ID = 3;

  std::string m_strIP;
  uint32_t m_iPort = 0;
  std::string m_strKey;  // of the main dispatcher
  std::string m_strIntranetIP;
  uint32_t m_iIntranetPort = 0;
  std::vector<std::string> m_strProxyIP;
  std::vector<uint32_t> m_iProxyPort;
  std::string m_strUrl;
  std::string m_strBakUrl;
  uint32_t m_iBullPort = 0;
  uint32_t m_iIntranetBullPort = 0;
  std::string m_strBullKey;  // of the bulletin dispatcher

  int m_iUserId = 0;
  std::string m_strUserToken;
  int m_iGameId = 0;
  int m_iRoomNum = 1;
  int m_iLoginType = 0;
  int m_iNowVerType = 0;
  int m_iBuff = 0;
  int m_iNetFlag = 1;
  std::string m_strVersionNum = "V1.01";
  int m_iServerId = 0;
  bool m_bLinkCentServer = false;
  std::vector<std::string> m_lisXmlParams;
  std::vector<std::string> m_lisCharter;

  // Changes the addresses and leaves the keys.
  virtual void SetOnlyGameInfo(const std::string& strIp, uint32_t iPort, const std::string& strIntranetIp,
                               uint32_t iIntranetPort);
  void SetGameInfo(const std::string& strIp, uint32_t iPort, const std::string& strIntranetIp, uint32_t iIntranetPort);
  void SetGameInfo(const std::string& strUrl, const std::string& strBakUrl);
};
