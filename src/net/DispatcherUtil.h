#pragma once

#include <map>

#include "net/IDispatcher.h"
#include "net/XConvert.h"

// The dispatchers by key, through which all game logic sends. A message for a key that has none is dropped.
//   DispatcherUtil::SendMsg(type, request);
//   DispatcherUtil::SendMsg(type, XConvert::ToByte(head, items), key);
class DispatcherUtil {
 public:
  static void RegisterDispatcher(const std::string& strKey, std::shared_ptr<IDispatcher> dispatcher);
  static void RegisterDefaultDispatcher(const std::string& strKey, std::shared_ptr<IDispatcher> dispatcher,
                                        IDispatcherCenter* center);
  static std::shared_ptr<IDispatcher> GetDispatcher(const std::string& strKey);
  static Ref<IDispatcherCenter> GetDispatcherCenter() { return m_dispatcherCenter; }

  // What scripts send, as `XConvert::ToByte` takes it. These stand first, since a script's table fits the others too.
  static void SendMsg(int iMsgType, const Value& obj) { SendMsg(iMsgType, XConvert::ToByte(obj)); }
  static void SendMsg(int iMsgType, const Value& obj, const std::string& strDispatcherKey) {
    SendMsg(iMsgType, XConvert::ToByte(obj), strDispatcherKey);
  }
  static void SendOtherMsg(int iMsgType, const Value& obj, const std::string& otherData, int iTimeOut, int iReplayTime,
                           const std::string& strDispatcherKey) {
    SendOtherMsg(iMsgType, XConvert::ToByte(obj), otherData, iTimeOut, iReplayTime, strDispatcherKey);
  }

  static void SendMsg(int iMsgType, const Bytes& obj);
  static void SendMsg(int iMsgType, const Bytes& obj, const std::string& strDispatcherKey);
  static void SendMsg(int iMsgType, const std::vector<Bytes>& objs);
  static void SendMsg(int iMsgType, const std::vector<Bytes>& objs, const std::string& strDispatcherKey);
  template <WireRecord T>
  static void SendMsg(int iMsgType, const T& record, const std::string& strDispatcherKey = m_strDefaultDispatcherKey) {
    SendMsg(iMsgType, XConvert::ToByte(record), strDispatcherKey);
  }

  static void SendOtherMsg(int iMsgType, const Bytes& obj, const std::string& otherData, int iTimeOut, int iReplayTime,
                           const std::string& strDispatcherKey);
  static void SendOtherMsg(int iMsgType, const std::vector<Bytes>& objs, const std::string& otherData, int iTimeOut,
                           int iReplayTime, const std::string& strDispatcherKey);

  // These close what they remove.
  static void DestorySocketDispatcher(const std::string& strKey);
  static void DestroyAll();

 private:
  static std::map<std::string, std::shared_ptr<IDispatcher>>& m_dicDispatcher;
  static inline std::string m_strDefaultDispatcherKey;
  static inline Ref<IDispatcherCenter> m_dispatcherCenter;
};
