/*
 * Hands messages from the threads that put them in to the one that takes them out, by way of two
 * vectors. Puts append to `arrivals_` under the lock, while TakeMsg serves from `m_queMsg` without
 * it and calls CollectArrivals only when nothing there may go out.
 */
#include "net/Inbox.h"

#include <algorithm>

namespace {

void MoveAll(std::vector<Decompression>& from, std::vector<Decompression>& to) {
  // Trading buffers moves no message and leaves `from` empty.
  if (to.empty()) return to.swap(from);
  std::move(from.begin(), from.end(), std::back_inserter(to));
  from.clear();
}

}  // namespace

void Inbox::PutMsg(int type, Bytes message, int request) {
  const int length = message.size();
  const std::lock_guard lock(mutex_);
  arrivals_.push_back({type, std::move(message), length, request});
}

void Inbox::PutMsgs(std::vector<Decompression>& messages) {
  const std::lock_guard lock(mutex_);
  MoveAll(messages, arrivals_);
}

void Inbox::PutStatus(const std::string& name, Value content) {
  const std::lock_guard lock(mutex_);
  m_queSocketExp.push_back({name, std::move(content)});
}

std::optional<Decompression> Inbox::TakeMsg(const std::vector<int>& heldTypes) {
  do {
    const auto oldest = m_queMsg.begin() + taken_;
    for (auto message = oldest; message != m_queMsg.end(); ++message) {
      if (std::find(heldTypes.begin(), heldTypes.end(), message->iMsgType) != heldTypes.end()) continue;
      // Moves the chosen message ahead of the skipped ones, whose order stays: with A and B held,
      // A B C becomes C A B.
      if (message != oldest) std::rotate(oldest, message, message + 1);
      ++taken_;
      return std::move(*oldest);
    }
  } while (CollectArrivals());
  return std::nullopt;
}

bool Inbox::CollectArrivals() {
  // Drops all taken messages at once, before the swap that needs an empty queue.
  m_queMsg.erase(m_queMsg.begin(), m_queMsg.begin() + std::exchange(taken_, 0));
  const std::lock_guard lock(mutex_);
  if (arrivals_.empty()) return false;
  MoveAll(arrivals_, m_queMsg);
  return true;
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
