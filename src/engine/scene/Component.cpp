/*
 * Leads a component through its life and hands its timers and routines to the `Scheduler`.
 * `Refresh` is the centre: it compares what should be with `awake_` and `running_` and calls the
 * handlers for the difference. `SetEnabled` and `Finish` only change a flag and leave the rest to
 * it.
 */
#include "engine/scene/Component.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/scene/GameObject.h"
#include "engine/scene/Scheduler.h"
#include "engine/scene/StepLists.h"

const std::string& Component::Name() const { return gameObject->name; }

void Component::SetVisible(bool visible) { gameObject->SetActive(visible); }

// Before there is an object the switch is only remembered.
void Component::SetEnabled(bool enabled) {
  enabled_ = enabled;
  if (gameObject) Refresh();
}

void Component::DestroyComponent() {
  // Does nothing once the end has begun, so `OnDestroy` may call it too.
  if (!IsGone() && !finishing_) gameObject->RemoveComponent(*this);
}

RoutineHandle Component::StartRoutine(Routine routine, FunctionId name) {
  if (IsGone() || finishing_) return {};
  if (!gameObject->ActiveInHierarchy()) {
    Log::Warning("a routine can't start on the inactive object {}", gameObject->Path());
    return {};
  }
  hasRoutines_ = true;
  return Scheduler::StartRoutine(*this, std::move(routine), name);
}

void Component::StopRoutine(FunctionId name) { Scheduler::StopRoutines(*this, &name); }

void Component::StopAllRoutines() {
  // The flag spares the scheduler a search when no routine was started since the last time.
  if (std::exchange(hasRoutines_, false)) Scheduler::StopRoutines(*this, nullptr);
}

void Component::Later(Action call, double delay) { Scheduler::Add({this, std::move(call), Clock::Now() + delay}); }

void Component::Repeat(Action call, double delay, double interval, Pace pace) {
  Scheduler::Add({this, std::move(call), Clock::Now() + delay, true, interval, pace});
}

void Component::CancelLater(const Action& call) { Scheduler::Cancel(*this, &call); }
void Component::CancelAllLater() { Scheduler::Cancel(*this, nullptr); }
bool Component::IsPending(const Action& call) const { return Scheduler::IsPending(*this, call); }

// These defaults give up their step, so an override that also calls its base version would do so
// too.
void Component::FixedUpdate() { StepLists::LeaveForGood(*this, Step::Fixed); }
void Component::Update() { StepLists::LeaveForGood(*this, Step::Update); }
void Component::TweenUpdate() { StepLists::LeaveForGood(*this, Step::Tween); }
void Component::AnimationUpdate() { StepLists::LeaveForGood(*this, Step::Animation); }
void Component::LateUpdate() { StepLists::LeaveForGood(*this, Step::Late); }
void Component::LayoutUpdate() { StepLists::LeaveForGood(*this, Step::Layout); }

// A failing handler is logged and goes no further, so the state changes around it are still
// completed.
void Component::Call(void (Component::*handler)()) {
  try {
    (this->*handler)();
  } catch (const std::exception& failure) {
    LogFailureOf(*this, failure);
  }
}

// Brings it in line with its own switch and its object's.
void Component::Refresh() {
  if (IsGone()) return;
  if (!gameObject->ActiveInHierarchy()) {
    // An inactive object stops the routines; a component that is merely disabled keeps them.
    StopAllRoutines();
  } else if (!finishing_ && !std::exchange(awake_, true)) {
    // Runs once, even for a disabled component. `awake_` is set beforehand, so a `Refresh` from
    // within doesn't repeat it.
    Call(&Component::Awake);
    if (IsGone()) return;
  }
  // Worked out after `Awake`, which may have changed the switch or the object.
  const bool shouldRun = enabled_ && !finishing_ && gameObject->ActiveInHierarchy();
  if (std::exchange(running_, shouldRun) == shouldRun) return;
  if (shouldRun) {
    StepLists::Enter(*this);
    Call(&Component::OnEnable);
  } else {
    StepLists::Leave(*this);
    Call(&Component::OnDisable);
  }
}

// With `finishing_` set, `Refresh` sees a running component as one to stop, so `OnDisable` comes
// before `OnDestroy`. One that never woke gets neither.
void Component::Finish() {
  if (std::exchange(finishing_, true)) return;
  Refresh();
  if (awake_) Call(&Component::OnDestroy);
}

void LogFailureOf(const Component& component, const std::exception& failure) {
  Log::Exception(fmt::format("{} on {}", TypeName(typeid(component)), component.gameObject->Path()), failure);
}
