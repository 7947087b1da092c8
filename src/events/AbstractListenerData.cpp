/*
 * Keeps a list of distinct listeners that may change while it is being walked. Whatever is removed
 * during a pass is also noted in `leaving_`, which blocks its return and is emptied when no pass
 * is left.
 */
#include "events/AbstractListenerData.h"

void AbstractListenerData::AddListener(LooseCallback callback, bool once, ListenerTag tag) {
  if (!callback || std::find(leaving_.begin(), leaving_.end(), callback) != leaving_.end()) return;
  listeners_.AddOnce({std::move(callback), once, std::move(tag)});
}

void AbstractListenerData::RemoveListener(const LooseCallback& callback) {
  if (listeners_.Remove({callback}) && listeners_.IsWalking()) leaving_.push_back(callback);
}

void AbstractListenerData::RemoveByTag(const ListenerTag& tag) {
  // Walks a copy, because each removal changes the list.
  for (const Listener& listener : listeners_.Copy()) {
    if (listener.tag == tag) RemoveListener(listener.callback);
  }
}

void AbstractListenerData::Invoke(std::span<const Value> values, void (*report)(const std::exception&)) {
  // A destructor does this so that it also happens when a failure leaves the pass; in a nested
  // pass the list is still being walked, and nothing is cleared.
  struct EndOfPass {
    AbstractListenerData& data;
    ~EndOfPass() {
      if (!data.listeners_.IsWalking()) data.leaving_.clear();
    }
  } const end{*this};

  const auto call = [&](const Listener& listener) {
    // Removed before the call, so that a nested pass can't call it again.
    if (listener.once) RemoveListener(listener.callback);
    try {
      listener.callback.Call(values);
    } catch (const std::exception& failure) {
      if (!report) throw;
      report(failure);
      RemoveListener(listener.callback);
    }
  };
  listeners_.ForEach(call, Newcomers::Join);
}
