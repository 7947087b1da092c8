/*
 * Sorts listeners into four groups by their parameter count, 0 to 3, and dispatches to the groups
 * in that order.
 */
#include "events/EventListenerData.h"

#include "engine/core/Log.h"

namespace {

void LogAsError(const std::exception& failure) { Log::Error("事件监听函数运行异常 :{0}", failure.what()); }
void LogAsException(const std::exception& failure) { Log::Exception("event listener", failure); }

}  // namespace

void EventListenerData::AddListener(LooseCallback callback, const ListenerTag& tag) {
  // More than three parameters make `at` throw. The count must be read before the callback is
  // moved away.
  AbstractListenerData& group = groups_.at(callback.ParameterCount());
  group.AddListener(std::move(callback), false, tag.value_or(""));
}

void EventListenerData::RemoveListener(const LooseCallback& callback) {
  groups_.at(callback.ParameterCount()).RemoveListener(callback);
}

void EventListenerData::RemoveByTag(const ListenerTag& tag) {
  for (AbstractListenerData& group : groups_) group.RemoveByTag(tag);
}

void EventListenerData::Invoke(std::span<const Value> values) {
  // A depth instead of a flag, because a listener may dispatch the same event again.
  ++depth_;
  for (size_t parameters = 0; parameters < groups_.size(); ++parameters) {
    // Each group gets all the values. Passing a report keeps one failing listener from stopping
    // the rest.
    groups_[parameters].Invoke(values, parameters == 1 ? LogAsException : LogAsError);
  }
  --depth_;
}

int EventListenerData::count() const {
  int sum = 0;
  for (const AbstractListenerData& group : groups_) sum += group.Count();
  return sum;
}
