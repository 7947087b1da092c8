#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/core/ListenerList.h"
#include "events/LooseCallback.h"

// What a listener is filed under, so that it can be removed together with others.
using ListenerTag = std::optional<std::string>;

class IListenerData {
 public:
  virtual ~IListenerData() = default;
  virtual void RemoveByTag(const ListenerTag& tag) = 0;
};

// Complete in itself, in spite of its given name: tagged listeners of one event, each at most once. One that is added
// during a pass is called by it. One that is removed during a pass isn't called again, but counts, and can't come back,
// until the outermost pass has ended.
class AbstractListenerData : public IListenerData {
 public:
  void AddListener(LooseCallback callback, bool once, ListenerTag tag);
  void RemoveListener(const LooseCallback& callback);
  void RemoveByTag(const ListenerTag& tag) override;
  int Count() const { return listeners_.Count() + leaving_.size(); }

  // A listener's failure ends the pass and reaches the caller, unless there is a `report`: then the listener is
  // dropped and the pass goes on.
  void Invoke(std::span<const Value> values, void (*report)(const std::exception&) = nullptr);

 private:
  struct Listener {
    LooseCallback callback;
    bool once = false;
    ListenerTag tag;

    explicit operator bool() const { return bool(callback); }
    bool operator==(const Listener& other) const { return callback == other.callback; }
  };

  ListenerList<Listener> listeners_;
  std::vector<LooseCallback> leaving_;
};
