/*
 * Keeps a map from key to dispatch centre for the whole process and calls the centre it finds
 * directly. The overloads narrow down to one call for named messages and one for bytes, and both
 * go through Find. Sends without a key reach the centre last registered as the default.
 */
#include "net/InsideMsgUtil.h"

#include <stdexcept>

// Never destroyed: at the program's end, what the receivers' destructors need may be gone already.
std::map<std::string, std::shared_ptr<IHandleMsgDispatcher>>& InsideMsgUtil::m_dicHandleMsgDispatcher =
    *new std::map<std::string, std::shared_ptr<IHandleMsgDispatcher>>;

void InsideMsgUtil::RegisterHandleMsgDispatcher(std::shared_ptr<IHandleMsgDispatcher> handleMsgDispatcher) {
  if (!handleMsgDispatcher) throw std::invalid_argument("there is no dispatcher to register");
  // A centre that registers under a key already in use replaces the earlier one.
  m_dicHandleMsgDispatcher[handleMsgDispatcher->GetKey()] = handleMsgDispatcher;
}

void InsideMsgUtil::RegisterDefaultHandleMsgDispatcher(std::shared_ptr<IHandleMsgDispatcher> handleMsgDispatcher) {
  RegisterHandleMsgDispatcher(handleMsgDispatcher);
  // Comes after the registration, which throws on null before the pointer is used here.
  m_sDefaultDispatcherKey = handleMsgDispatcher->GetKey();
}

void InsideMsgUtil::SendInsideMsg(const std::string& msgKey, const Value& content) {
  SendInsideMsg(msgKey, content, m_sDefaultDispatcherKey);
}

void InsideMsgUtil::SendInsideMsg(const std::string& msgKey, const Value& content, const std::string& dispatcherKey) {
  // The shared pointer from Find keeps the centre alive during the call, even if a receiver
  // replaces it in the map.
  Find(dispatcherKey)->HandleInteralMsgDispatcher(msgKey, content);
}

void InsideMsgUtil::SendNetMsg(int iMsgType, const Bytes& msgStruct, const std::string& dispatcherKey) {
  Find(dispatcherKey)->HandleMsgDispatcher(iMsgType, msgStruct, msgStruct.size());
}

void InsideMsgUtil::SendNetMsg(int iMsgType, const std::vector<Bytes>& msgStructs, const std::string& dispatcherKey) {
  SendNetMsg(iMsgType, XConvert::Join(msgStructs), dispatcherKey);
}

std::shared_ptr<IHandleMsgDispatcher> InsideMsgUtil::Find(const std::string& key) {
  const auto found = m_dicHandleMsgDispatcher.find(key);
  if (found == m_dicHandleMsgDispatcher.end()) throw std::out_of_range("no dispatch centre has the key \"" + key + '"');
  return found->second;
}
