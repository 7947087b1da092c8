#pragma once

#include <map>

#include "net/BaseHandleMsgDispatcher.h"
#include "net/XConvert.h"

// Messages within the process, to the receivers of a dispatch centre. All have run when the call returns, and they may
// send further ones. A key under which no centre has started throws.
class InsideMsgUtil {
 public:
  static void RegisterHandleMsgDispatcher(std::shared_ptr<IHandleMsgDispatcher> handleMsgDispatcher);
  static void RegisterDefaultHandleMsgDispatcher(std::shared_ptr<IHandleMsgDispatcher> handleMsgDispatcher);

  static void SendInsideMsg(const std::string& msgKey, const Value& content = {});
  static void SendInsideMsg(const std::string& msgKey, const Value& content, const std::string& dispatcherKey);

  // Delivers the bytes as if they had been received; no head is written. The first is for scripts, as in
  // `DispatcherUtil`.
  static void SendNetMsg(int iMsgType, const Value& msgStruct, const std::string& dispatcherKey) {
    SendNetMsg(iMsgType, XConvert::ToByte(msgStruct), dispatcherKey);
  }
  static void SendNetMsg(int iMsgType, const Bytes& msgStruct, const std::string& dispatcherKey);
  static void SendNetMsg(int iMsgType, const std::vector<Bytes>& msgStructs, const std::string& dispatcherKey);
  template <WireRecord T>
  static void SendNetMsg(int iMsgType, const T& record, const std::string& dispatcherKey) {
    SendNetMsg(iMsgType, XConvert::ToByte(record), dispatcherKey);
  }

 private:
  static std::shared_ptr<IHandleMsgDispatcher> Find(const std::string& key);

  static inline std::string m_sDefaultDispatcherKey;
  static std::map<std::string, std::shared_ptr<IHandleMsgDispatcher>>& m_dicHandleMsgDispatcher;
};
