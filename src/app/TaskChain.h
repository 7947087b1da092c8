#pragma once

#include <memory>

#include "engine/core/ListenerList.h"

// A piece of work that reports when it has finished, at once or later. Make it with `make_shared`.
class ScheduleItem : public std::enable_shared_from_this<ScheduleItem> {
 public:
  Event<> OnFinish;

  virtual ~ScheduleItem() = default;
  virtual void Run() = 0;
  // Runs `next` when this one finishes, and gives this one.
  std::shared_ptr<ScheduleItem> FollowWith(std::shared_ptr<ScheduleItem> next);

 protected:
  // Each handler hears of one finish only.
  void NotifyItemFinish();
};

// Runs one action, once.
class SimpleMethod : public ScheduleItem {
 public:
  explicit SimpleMethod(Action action) : thingsToBeDone(std::move(action)) {}

  void Run() override;

 private:
  Action thingsToBeDone;
};

// Items that run one after the other. The chain itself may go once it runs.
class TaskChain {
 public:
  TaskChain& StartWith(std::shared_ptr<ScheduleItem> item);
  TaskChain& FollowWith(std::shared_ptr<ScheduleItem> next);
  void Run();

 private:
  std::shared_ptr<ScheduleItem> _head;
  std::shared_ptr<ScheduleItem> _current;
};
