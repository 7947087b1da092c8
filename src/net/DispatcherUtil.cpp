/*
 * Keeps the dispatchers by key and forwards each send to the one that the key names. The forms
 * without a key use the default, which `RegisterDefaultDispatcher` sets along with the centre.
 * Results of sending aren't passed on, so callers can't tell a dropped message from a sent one.
 */
#include "net/DispatcherUtil.h"

// Never destroyed: at the program's end, what a dispatcher needs to close may be gone already.
std::map<std::string, std::shared_ptr<IDispatcher>>& DispatcherUtil::m_dicDispatcher =
    *new std::map<std::string, std::shared_ptr<IDispatcher>>;

// Replaces whatever stands under the key without calling `Close` on it; only the destroying
// methods do that.
void DispatcherUtil::RegisterDispatcher(const std::string& strKey, std::shared_ptr<IDispatcher> dispatcher) {
  m_dicDispatcher[strKey] = std::move(dispatcher);
}

void DispatcherUtil::RegisterDefaultDispatcher(const std::string& strKey, std::shared_ptr<IDispatcher> dispatcher,
                                               IDispatcherCenter* center) {
  m_strDefaultDispatcherKey = strKey;
  m_dispatcherCenter = center;
  RegisterDispatcher(strKey, std::move(dispatcher));
}

// Returns null for an unknown key and adds no entry, as `operator[]` would.
std::shared_ptr<IDispatcher> DispatcherUtil::GetDispatcher(const std::string& strKey) {
  const auto found = m_dicDispatcher.find(strKey);
  return found == m_dicDispatcher.end() ? nullptr : found->second;
}

void DispatcherUtil::SendMsg(int iMsgType, const Bytes& obj) { SendMsg(iMsgType, obj, m_strDefaultDispatcherKey); }

void DispatcherUtil::SendMsg(int iMsgType, const Bytes& obj, const std::string& strDispatcherKey) {
  // The returned pointer shares ownership, so the dispatcher outlives the call even if its entry
  // is removed meanwhile.
  if (const auto dispatcher = GetDispatcher(strDispatcherKey)) dispatcher->SendMsg(obj, iMsgType);
}

void DispatcherUtil::SendMsg(int iMsgType, const std::vector<Bytes>& objs) {
  SendMsg(iMsgType, objs, m_strDefaultDispatcherKey);
}

// The records go out as one message, not one message each.
void DispatcherUtil::SendMsg(int iMsgType, const std::vector<Bytes>& objs, const std::string& strDispatcherKey) {
  if (const auto dispatcher = GetDispatcher(strDispatcherKey)) dispatcher->SendMsg(objs, iMsgType);
}

void DispatcherUtil::SendOtherMsg(int iMsgType, const Bytes& obj, const std::string& otherData, int iTimeOut,
                                  int iReplayTime, const std::string& strDispatcherKey) {
  if (const auto dispatcher = GetDispatcher(strDispatcherKey)) {
    dispatcher->SendMsg(obj, iMsgType, otherData, iTimeOut, iReplayTime);
  }
}

void DispatcherUtil::SendOtherMsg(int iMsgType, const std::vector<Bytes>& objs, const std::string& otherData,
                                  int iTimeOut, int iReplayTime, const std::string& strDispatcherKey) {
  if (const auto dispatcher = GetDispatcher(strDispatcherKey)) {
    dispatcher->SendMsg(objs, iMsgType, otherData, iTimeOut, iReplayTime);
  }
}

void DispatcherUtil::DestorySocketDispatcher(const std::string& strKey) {
  // Taking the entry out before closing means that a lookup during `Close` no longer finds it. The
  // extracted node also keeps the key alive, which matters because `DestroyAll` passes a reference
  // to the map's own key.
  const auto entry = m_dicDispatcher.extract(strKey);
  if (entry && entry.mapped()) entry.mapped()->Close();
}

// Starts from the first entry each time instead of holding an iterator, so `Close` may change the
// map.
void DispatcherUtil::DestroyAll() {
  while (!m_dicDispatcher.empty()) DestorySocketDispatcher(m_dicDispatcher.begin()->first);
}
