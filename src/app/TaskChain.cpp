/*
 * Links work items through their finish events: each item's finish runs the next, so the chain
 * only has to start its head.
 */
#include "app/TaskChain.h"

#include <stdexcept>

std::shared_ptr<ScheduleItem> ScheduleItem::FollowWith(std::shared_ptr<ScheduleItem> next) {
  if (!next) throw std::invalid_argument("there is no item to follow with");
  // The handler owns the next item, which therefore outlives the chain.
  OnFinish.Add([next] { next->Run(); });
  return shared_from_this();
}

// The event is emptied before its handlers run, so none is called twice.
void ScheduleItem::NotifyItemFinish() { std::exchange(OnFinish, {})(); }

void SimpleMethod::Run() {
  if (!thingsToBeDone) return;
  thingsToBeDone();
  thingsToBeDone = nullptr;
  NotifyItemFinish();
}

TaskChain& TaskChain::StartWith(std::shared_ptr<ScheduleItem> item) {
  _head = _current = std::move(item);
  return *this;
}

TaskChain& TaskChain::FollowWith(std::shared_ptr<ScheduleItem> next) {
  if (!_current) return StartWith(std::move(next));
  _current->FollowWith(next);
  _current = std::move(next);
  return *this;
}

void TaskChain::Run() {
  if (_head) _head->Run();
}
