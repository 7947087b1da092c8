#include "net/Inbox.h"

#include <algorithm>

void Inbox::PutMsg(int type, Bytes message) {
  const int length = message.size();
  const std::lock_guard lock(mutex_);
  m_queMsg.push_back({type, std::move(message), length});
}

void Inbox::PutMsgs(std::vector<Decompression>& messages) {
  const std::lock_guard lock(mutex_);
  for (Decompression& message : messages) m_queMsg.push_back(std::move(message));
  messages.clear();
}

void Inbox::PutStatus(const std::string& name, Value content) {
  const std::lock_guard lock(mutex_);
  m_queSocketExp.push_back({name, std::move(content)});
}

std::optional<Decompression> Inbox::TakeMsg(const std::vector<int>& heldTypes) {
  const auto isHeld = [&](const Decompression& message) {
    return std::find(heldTypes.begin(), heldTypes.end(), message.iMsgType) != heldTypes.end();
  };
  const std::lock_guard lock(mutex_);
  auto first = m_queMsg.begin();
  while (first != m_queMsg.end() && isHeld(*first)) ++first;
  if (first == m_queMsg.end()) return std::nullopt;
  std::optional<Decompression> message = std::move(*first);
  if (first == m_queMsg.begin()) {
    m_queMsg.pop_front();
  } else {
    m_queMsg.erase(first);
  }
  return message;
}

std::optional<SocketStatusInfo> Inbox::TakeStatus() {
  const std::lock_guard lock(mutex_);
  if (m_queSocketExp.empty()) return std::nullopt;
  std::optional<SocketStatusInfo> status = std::move(m_queSocketExp.front());
  m_queSocketExp.pop_front();
  return status;
}

void Inbox::ClearStatus() {
  const std::lock_guard lock(mutex_);
  m_queSocketExp.clear();
}
