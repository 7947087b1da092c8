#pragma once

#include <optional>

#include "net/SocketStatusInfo.h"
#include "net/XConvert.h"

// A received message, deciphered, with its head.
struct Decompression {
  int iMsgType = 0;
  Bytes pMsg;
  int iLen = 0;
  int request = 0;  // of the web channel: the number of the request that it answers
};

// One link to a server. Each kind ignores the operations and arguments that are meant for another.
class IDispatcher {
 public:
  virtual ~IDispatcher() = default;

  virtual bool Connect(const std::string& strHost, uint32_t iPort) = 0;
  virtual bool Connect(const std::string& strUrl, const std::string& strBakUrl) = 0;
  virtual void ChangeConnect(const std::string& strHost, uint32_t iPort, const std::string& strIntranetHost,
                             uint32_t iIntranetPort) {}
  virtual void ChangeConnect(const std::string& strUrl, const std::string& strBakURL) {}

  // Sends the bytes of one record, or of several, as one message. A negative result is a failure. No kind of
  // dispatcher has a use for the last three arguments.
  // The first form is for scripts, as in `DispatcherUtil`.
  int SendMsg(const Value& obj, int bType, const std::string& otherData = "", int iTimeOut = 0, int iReplayTime = 0) {
    return Send(XConvert::ToByte(obj), bType);
  }
  int SendMsg(const Bytes& obj, int bType, const std::string& otherData = "", int iTimeOut = 0, int iReplayTime = 0) {
    return Send(obj, bType);
  }
  int SendMsg(const std::vector<Bytes>& objs, int bType, const std::string& otherData = "", int iTimeOut = 0,
              int iReplayTime = 0) {
    return SendList(objs, bType);
  }

  // Holds back all received messages, or those of some types, until `UnlockMsg`.
  virtual void LockMsg() {}
  virtual void LockMsgType(const std::vector<int>& msgTypes) {}
  virtual void UnlockMsg() {}

  virtual void Close() {}
  virtual bool IsConnect() const { return true; }
  virtual bool IsProxy() const { return false; }
  virtual void SetProxyServerInfo(const std::vector<std::string>& proxyIp, const std::vector<uint32_t>& proxyPort,
                                  const std::string& aimIp, int aimPort) {}

  virtual std::optional<Decompression> GetMsg() = 0;
  virtual std::optional<SocketStatusInfo> GetSocketStatus() = 0;

 private:
  virtual int Send(Bytes message, int type) = 0;
  virtual int SendList(const std::vector<Bytes>& records, int type);
};

enum class AddressFamily { IPv4, IPv6 };

// Maps a server's address to one that the device's network can reach.
class IGetIpType {
 public:
  virtual ~IGetIpType() = default;
  virtual void GetIPType(const std::string& serverIp, const std::string& serverPorts, std::string& newServerIp,
                         AddressFamily& mIPType) = 0;
};

class IDispatcherCenter {
 public:
  virtual ~IDispatcherCenter() = default;
  virtual void ChangeConnect(const std::string& strHost, uint32_t iPort, const std::string& strIntranetHost,
                             uint32_t iIntranetPort) = 0;
};
