#pragma once

#include <coroutine>
#include <exception>
#include <memory>
#include <utility>

#include "engine/core/Callback.h"

class Routine;
struct RunningRoutine;

// A started routine. It can be stopped, and awaited.
class RoutineHandle {
 public:
  RoutineHandle() = default;
  explicit RoutineHandle(std::weak_ptr<RunningRoutine> running) : running_(std::move(running)) {}

  bool IsRunning() const;
  void Stop() const;

 private:
  std::weak_ptr<RunningRoutine> running_;
};

// What a routine waits for: `co_await Wait::Seconds(2);`
struct Wait {
  enum class Kind { NextFrame, EndOfFrame, Time, RealTime, Condition, Nested };

  static Wait NextFrame() { return {}; }
  static Wait EndOfFrame() { return {Kind::EndOfFrame}; }
  static Wait Seconds(double seconds);
  static Wait RealSeconds(double seconds);
  // Asked once a frame; a condition that holds already doesn't wait.
  static Wait Until(Callback<bool()> condition) { return {Kind::Condition, 0, std::move(condition)}; }

  Kind kind = Kind::NextFrame;
  double due = 0;
  Callback<bool()> condition;
  std::shared_ptr<Routine> nested;
};

// Work over several frames: a coroutine that does nothing until a component starts it. It awaits a `Wait`, another
// `Routine` (which runs as part of it) or a `RoutineHandle`. It must take its parameters by value, and must not be a
// lambda with captures.
class [[nodiscard]] Routine {
 public:
  struct promise_type {
    Wait wait;
    std::exception_ptr failure;

    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    // `Advance` throws it. Thrown from here, it would have the locals destroyed a second time with the routine.
    void unhandled_exception() { failure = std::current_exception(); }
    std::suspend_always await_transform(Wait next);
    std::suspend_always await_transform(Routine nested);
    std::suspend_always await_transform(RoutineHandle other);
  };

  Routine() = default;
  Routine(Routine&& other) noexcept : coroutine_(std::exchange(other.coroutine_, {})) {}
  Routine& operator=(Routine other) noexcept;
  ~Routine();

  // Runs it up to its next wait, which `TakeWait` then gives; false when it has ended instead.
  bool Advance();
  Wait TakeWait();

 private:
  explicit Routine(std::coroutine_handle<promise_type> coroutine) : coroutine_(coroutine) {}

  std::coroutine_handle<promise_type> coroutine_;
};
