#pragma once

#include <cstdint>
#include <string>

struct TestNetMsgDef;

// The requests of the room session, each to the dispatcher of that key.
class BaseSendMsg {
 public:
  static void SendAuthenReq(const std::string& sKey);
  static void SendSitDownReq(const std::string& strKey, int iTableNum = 0);
  static void SendReadyReq(const std::string& sKey);
  static void SendEscapeReq(int8_t bType, const std::string& sKey);
  static void SendKeepAlive(const std::string& sKey);
  static void SendTestNet(const std::string& strKey);
  static void SendTestSecond(const TestNetMsgDef& firstNetMsg, const std::string& strKey);
};

// The same for card games.
class KXBaseSendMsg {
 public:
  static void SendAuthenReq(const std::string& sKey);
  static void SendKeepAlive(const std::string& sKey);
};
