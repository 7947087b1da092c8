#pragma once

#include <memory>

#include "app/MonoSingleton.h"
#include "engine/core/ListenerList.h"

// A routine that can be paused and stopped from outside. Once started it runs on, whoever still holds it.
class TaskState : public std::enable_shared_from_this<TaskState> {
 public:
  Event<bool> Finished;  // true when it was stopped

  using Host = Component& (*)();
  TaskState(Routine routine, Host host) : routine_(std::move(routine)), host_(host) {}

  // The routine's first step follows in the next frame.
  void Start();
  void Stop();
  void Pause() { paused = true; }
  void Resume() { paused = false; }
  void Unpause() { Resume(); }
  bool Running() const { return running; }
  bool Paused() const { return paused; }

 private:
  static Routine Drive(std::shared_ptr<TaskState> task);

  Routine routine_;
  Host host_;
  bool running = false;
  bool paused = false;
  bool stopped = false;
};

// The component that the tasks of one layer run on.
template <class T>
class TaskHost : public MonoSingleton<T> {
 public:
  static std::shared_ptr<TaskState> CreateTask(Routine routine) {
    return std::make_shared<TaskState>(std::move(routine), []() -> Component& { return T::GetInstance(); });
  }
};

// The handle of a task; it may be dropped while the task runs.
class TaskBase {
 public:
  Event<bool>& Finished() const { return task->Finished; }
  void Start() const { task->Start(); }
  void Stop() const { task->Stop(); }
  void Pause() const { task->Pause(); }
  bool Running() const { return task->Running(); }
  bool Paused() const { return task->Paused(); }

 protected:
  TaskBase(std::shared_ptr<TaskState> state, bool autoStart);

  std::shared_ptr<TaskState> task;
};

namespace Framework::Manager {

class TaskManager : public TaskHost<TaskManager> {
 public:
  // Ends every task without raising `Finished`.
  void Clean() { StopAllRoutines(); }
};

class Task : public TaskBase {
 public:
  explicit Task(Routine routine, bool autoStart = true)
      : TaskBase(TaskManager::CreateTask(std::move(routine)), autoStart) {}
  void Resume() const { task->Resume(); }
};

}  // namespace Framework::Manager

namespace Common::Util {

class TaskManager : public TaskHost<TaskManager> {};

class Task : public TaskBase {
 public:
  explicit Task(Routine routine, bool autoStart = true)
      : TaskBase(TaskManager::CreateTask(std::move(routine)), autoStart) {}
  void Unpauser() const { task->Unpause(); }
};

}  // namespace Common::Util
