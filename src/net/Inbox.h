#pragma once

#include <deque>
#include <mutex>

#include "net/IDispatcher.h"

// What has arrived and waits for the dispatch centre, oldest first. Any thread may put in; the main thread takes out.
class Inbox {
 public:
  void PutMsg(int type, Bytes message, int request = 0);
  // Empties `messages`.
  void PutMsgs(std::vector<Decompression>& messages);
  void PutStatus(const std::string& name, Value content);

  // The oldest message whose type isn't held back.
  std::optional<Decompression> TakeMsg(const std::vector<int>& heldTypes = {});
  std::optional<SocketStatusInfo> TakeStatus();
  void ClearStatus();

 private:
  bool CollectArrivals();

  // The main thread's own, so that a burst of messages costs it one lock.
  std::vector<Decompression> m_queMsg;
  size_t taken_ = 0;

  std::mutex mutex_;
  std::vector<Decompression> arrivals_;
  std::deque<SocketStatusInfo> m_queSocketExp;
};
