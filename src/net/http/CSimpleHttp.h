#pragma once

#include <atomic>
#include <map>
#include <mutex>

#include "net/socket/TcpClient.h"

// A small HTTP client on a socket of its own, which can connect to another address than the URL's host. Make it with
// `make_shared`. While a visit is under way, only `isDone` and `CancelRequest` may be used.
class CSimpleHttp : public std::enable_shared_from_this<CSimpleHttp> {
 public:
  enum class ConnectionType { GET, POST };

  ConnectionType Connection = ConnectionType::GET;
  std::string Host;  // the header's value; the URL's host when empty
  std::string PostData;
  bool KeepAlive = false;
  int StatusCode = 0;
  std::string DplusIP;  // where to connect; the URL's host when empty
  std::map<std::string, std::string> responseHeaders;
  int ConnectTimeOut = 3;  // seconds

  void AsyncVisit(const std::string& url);
  // The body, or nothing when it failed.
  std::optional<Bytes> SyncVisit(const std::string& url);
  void CancelRequest();

  std::string makeReqStr(const std::string& url, std::string& host, int& port);
  // One exchange. False when the server sent nothing or couldn't prove who it is; other failures throw.
  bool HttpConnect(const std::string& host, int port, const std::string& reqStr);
  bool HttpsConnect(const std::string& host, const std::string& ip, int port, const std::string& reqStr);

  bool isDone() const { return m_bIsDone; }
  Bytes bytes() const { return isDone() ? m_sBytes : Bytes(); }
  std::string text() const { return std::string(AsText(bytes())); }
  std::string error() const { return isDone() ? m_strError : ""; }

 private:
  void PrepareRoute(const std::string& url);
  void Visit(const std::string& url);
  void FollowRedirects(std::string url);
  void Fetch(const std::string& url);
  std::shared_ptr<TcpClient> Open(const std::string& host, int port);
  bool Exchange(TcpClient& client, const std::string& reqStr);
  void ThrowIfCancelled() const;
  bool HasPostBody() const { return Connection == ConnectionType::POST && !PostData.empty(); }

  std::map<std::string, Route> routes_;  // by host: what the main thread has asked the provider
  std::mutex clientMutex_;
  std::weak_ptr<TcpClient> m_sTcpClient;
  Bytes m_sBytes;
  std::string m_strError;
  std::atomic<bool> m_bIsDone = false;
  std::atomic<bool> m_bCancelAsync = false;
};
