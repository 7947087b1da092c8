/*
 * Turns each `co_await` into a `Wait` stored in the promise. The coroutine then suspends,
 * `Advance` returns true, and its caller fetches the wait with `TakeWait` to learn when to advance
 * again.
 */
#include "engine/scene/Routine.h"

#include "engine/core/Clock.h"

// The due time is fixed when the wait is made: 2 seconds asked for at 10 are due at 12.
Wait Wait::Seconds(double seconds) { return {Kind::Time, Clock::Now() + seconds}; }
Wait Wait::RealSeconds(double seconds) { return {Kind::RealTime, Clock::RealNow() + seconds}; }

std::suspend_always Routine::promise_type::await_transform(Wait next) {
  wait = std::move(next);
  return {};
}

std::suspend_always Routine::promise_type::await_transform(Routine nested) {
  return await_transform(Wait{.kind = Wait::Kind::Nested, .nested = std::make_shared<Routine>(std::move(nested))});
}

std::suspend_always Routine::promise_type::await_transform(RoutineHandle other) {
  return await_transform(Wait::Until([other] { return !other.IsRunning(); }));
}

Routine& Routine::operator=(Routine other) noexcept {
  // The parameter leaves with the old coroutine and destroys it.
  std::swap(coroutine_, other.coroutine_);
  return *this;
}

Routine::~Routine() {
  if (coroutine_) coroutine_.destroy();
}

bool Routine::Advance() {
  if (!coroutine_ || coroutine_.done()) return false;
  coroutine_.resume();
  // Cleared as it is thrown, so a failure surfaces once; the coroutine has ended by then, and
  // another `Advance` gives false.
  if (const auto failure = std::exchange(coroutine_.promise().failure, nullptr)) std::rethrow_exception(failure);
  return !coroutine_.done();
}

Wait Routine::TakeWait() { return std::exchange(coroutine_.promise().wait, {}); }
