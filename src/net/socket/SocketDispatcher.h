#pragma once

#include "net/Inbox.h"
#include "net/socket/SocketStages.h"

class IProxy;
class SocketConnection;

// The link to a game server. When the server can't be reached, each proxy is tried once, from a random one on. Whatever
// goes wrong with the link becomes a status event.
class SocketDispatcher : public IDispatcher {
 public:
  // It is the caller who registers it under its key.
  SocketDispatcher(const std::string& strKey, std::shared_ptr<IAesDec> aesDec, std::shared_ptr<IDataPack> dataPack,
                   std::shared_ptr<ILogicDataPack> logicDataBale, IGetIpType* getIpType);
  ~SocketDispatcher() override;

  // Blocks while the name is looked up, and then for up to 5 s an attempt. Once it has succeeded, only `ChangeConnect`
  // connects again.
  bool Connect(const std::string& strHost, uint32_t iPort) override;
  bool Connect(const std::string& strUrl, const std::string& strBakUrl) override { return false; }
  // Messages that have arrived stay; status events don't.
  void ChangeConnect(const std::string& strHost, uint32_t iPort, const std::string& strIntranetHost,
                     uint32_t iIntranetPort) override;
  using IDispatcher::ChangeConnect;
  void Close() override;
  bool IsConnect() const override;

  bool IsProxy() const override { return m_bEnabledProxy; }
  void SetProxyServerInfo(const std::vector<std::string>& lisProxyIp, const std::vector<uint32_t>& lisProxyPort,
                          const std::string& aimIp, int aimPort) override;
  void RestProxy();

  void LockMsg() override;
  void LockMsgType(const std::vector<int>& msgTypes) override;
  void UnlockMsg() override;

  std::optional<Decompression> GetMsg() override;
  std::optional<SocketStatusInfo> GetSocketStatus() override { return inbox_.TakeStatus(); }

 private:
  int Send(Bytes message, int type) override;
  int SendList(const std::vector<Bytes>& records, int type) override;
  bool TryConnect(const std::string& host, uint32_t port, std::unique_ptr<IProxy> tunnel);
  bool TryProxies(const std::string& host, uint32_t port);

  SocketStages stages_;  // the pattern for those of each connection
  Ref<IGetIpType> m_getIpType;
  Inbox inbox_;
  std::unique_ptr<SocketConnection> connection_;

  std::string m_strIp;  // of the last attempt, so a proxy's when tunnelling
  uint32_t m_iPort = 0;

  std::vector<std::string> m_lisProxyIp;
  std::vector<uint32_t> m_lisProxyPort;
  std::string m_proxyAimIp;  // empty: the server that is asked for
  uint32_t m_iProxyAimPort = 0;
  std::string m_strCurProxyIp;
  uint32_t m_iCurProxyPort = 0;
  bool m_bEnabledProxy = false;

  bool m_isLock = false;
  std::vector<int> m_lockType;
};
