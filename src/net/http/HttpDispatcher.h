#pragma once

#include "engine/core/ListenerList.h"
#include "net/Inbox.h"
#include "net/Stages.h"

class CHttpRequest;
class WebRequest;

// The message channel to the web server. Each message is posted at once, and its reply arrives under the request's
// type, or as "baseErrorInfo". The registry shares it with its centre, so what is sent while a scene ends still goes
// out.
class HttpDispatcher : public Object, public IDispatcher {
 public:
  // The posted requests are numbered from 1. `answered` is the one whose reply is being handled, and 0 while none is.
  static inline int lastPosted = 0;
  static inline int answered = 0;
  // No reply will come to the request of that type and number. Nothing else tells of it.
  static inline constinit Event<int, int> RequestFailed;

  bool m_bUseDPlus = true;  // look the server's name up when connecting
  // Scripts may queue requests here, which `ListenerRequest` sends one at a time.
  std::vector<std::shared_ptr<CHttpRequest>> m_readyHttpReq;

  // It is the caller who registers it under its key.
  void Init(const std::string& strDispatcherKey, std::shared_ptr<IAesDec> aesDec,
            std::shared_ptr<IHttpDataPack> httpDataPack, std::shared_ptr<ILogicDataPack> logicDataBale,
            IGetIpType* getIpType);

  // The address comes from the run configuration; `strUrl` only says whether the server is in the local network.
  // "socketLinkSuccess" follows within 2 s.
  bool Connect(const std::string& strUrl, const std::string& strBakUrl) override;
  bool Connect(const std::string& strHost, uint32_t iPort) override { return true; }
  void ChangeConnect(const std::string& strUrl, const std::string& strBakURL) override { Connect(strUrl, strBakURL); }
  using IDispatcher::ChangeConnect;
  void SetProxyAuthenInfo(const Value& authenInfo) {}

  // These pause only the queued requests.
  void LockMsg() override { m_bLock = true; }
  void UnlockMsg() override { m_bLock = false; }

  std::optional<Decompression> GetMsg() override;
  std::optional<SocketStatusInfo> GetSocketStatus() override;

  int64_t GetNextRequestId() { return ++m_lCurrentRequestID; }
  void ListenerRequest();

  // The name lookup, whose addresses serve the queued requests, and what ends it when the resolver is silent.
  void GetDPlusIPArr();
  void CheckDPlusLink();
  // Empty while there is none.
  std::string GetDplusIp() const;
  static std::string DesEcbPKCS7Encrypt(const std::string& key, const std::string& str);
  static std::string DesEcbPKCS7Decrypt(const std::string& stringToDecrypt, const std::string& sKey);

 private:
  int Send(Bytes message, int type) override;
  int SendList(const std::vector<Bytes>& records, int type) override { return 0; }
  bool QueueReply(const std::string& text, int type, int request = 0);
  void FinishQueuedRequest(CHttpRequest& request, bool timedOut);

  void OnLookedUp(WebRequest& answer);
  void TakeAddresses(const std::string& enciphered);
  void ReportLink();

  std::shared_ptr<IAesDec> m_aesDec;
  std::shared_ptr<IHttpDataPack> m_httpDataPack;
  std::shared_ptr<ILogicDataPack> m_logicDataPack;
  std::string m_strURL;
  Inbox inbox_;

  std::shared_ptr<CHttpRequest> m_lisHttpReq;  // the queued request in flight
  int64_t m_lCurrentRequestID = 0;
  bool m_bLock = false;
  std::vector<std::string> m_lisDplusIPS;
};
