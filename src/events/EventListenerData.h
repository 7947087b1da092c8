#pragma once

#include <array>

#include "events/AbstractListenerData.h"

// The listeners of one event name. Every dispatch reaches all of them, those with fewer parameters first. One that
// fails is logged and dropped.
class EventListenerData {
 public:
  void AddListener(LooseCallback callback, const ListenerTag& tag);
  void RemoveListener(const LooseCallback& callback);
  // The empty tag stands for the listeners that have none.
  void RemoveByTag(const ListenerTag& tag);
  void Invoke(std::span<const Value> values);

  int count() const;
  bool IsInvoking() const { return depth_ > 0; }

 private:
  std::array<AbstractListenerData, 4> groups_;  // by the number of parameters
  int depth_ = 0;
};
