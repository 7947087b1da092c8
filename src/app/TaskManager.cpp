/*
 * Steps each task's routine from a second routine on the host component, which looks at the flags
 * between steps. Stop only sets flags; Drive raises Finished when it next looks.
 */
#include "app/TaskManager.h"

void TaskState::Start() {
  running = true;
  host_().StartRoutine(Drive(shared_from_this()));
}

void TaskState::Stop() {
  stopped = true;
  running = false;
}

// Taking the pointer by value keeps the task alive while it is driven.
Routine TaskState::Drive(std::shared_ptr<TaskState> task) {
  co_await Wait::NextFrame();
  while (task->running) {
    if (task->paused) {
      co_await Wait::NextFrame();
    } else if (task->routine_.Advance()) {
      co_await task->routine_.TakeWait();
    } else {
      task->running = false;
    }
  }
  task->Finished(task->stopped);
}

TaskBase::TaskBase(std::shared_ptr<TaskState> state, bool autoStart) : task(std::move(state)) {
  if (autoStart) Start();
}
