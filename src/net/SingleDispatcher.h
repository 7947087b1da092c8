#pragma once

#include "net/Inbox.h"

// A server in the same process, on the main thread.
class IVirtualServer {
 public:
  virtual ~IVirtualServer() = default;
  // A request, as its records hold it: no head is written.
  virtual void HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen) = 0;
  // Where it puts its messages and status events.
  virtual void RegisterQueueData(std::shared_ptr<Inbox> queues) = 0;
};

// Lets a game run against a virtual server, without a socket.
class SingleDispatcher : public IDispatcher {
 public:
  explicit SingleDispatcher(std::shared_ptr<IVirtualServer> virtualServer);

  bool Connect(const std::string& strHost, uint32_t iPort) override;
  bool Connect(const std::string& strUrl, const std::string& strBakUrl) override;
  void SetProxyAuthenInfo(const Value& authenInfo) {}

  std::optional<Decompression> GetMsg() override { return inbox_->TakeMsg(); }
  std::optional<SocketStatusInfo> GetSocketStatus() override { return inbox_->TakeStatus(); }

 private:
  int Send(Bytes message, int type) override;

  std::shared_ptr<Inbox> inbox_ = std::make_shared<Inbox>();
  std::shared_ptr<IVirtualServer> m_virtualServer;
};
