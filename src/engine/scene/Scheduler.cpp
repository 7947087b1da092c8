/*
 * Runs routines and delayed calls on the engine's clock. A routine runs at once up to its first
 * wait, then goes on from `ResumeRoutines` or, for end-of-frame waits, from `ResumeAtEndOfFrame`.
 * In both lists an empty owner marks an entry as over. Stopping and cancelling only set that mark,
 * and entries are removed after a pass, so user code may stop, start or cancel anything while a
 * list is being walked.
 */
#include "engine/scene/Scheduler.h"

#include <vector>

#include "engine/core/Clock.h"

struct RunningRoutine {
  Ref<Component> owner;  // empty once the routine has ended
  FunctionId name;
  std::vector<std::shared_ptr<Routine>> stack;  // the innermost last
  Wait wait;
  // Keeps a routine that began waiting in this frame from being resumed again by the same frame's
  // `ResumeRoutines`.
  int64_t waitingSinceFrame = 0;
};

namespace {

constexpr double kTimeSlack = 1e-6;  // so that 0.1f seconds are three frames of a thirtieth

// Never freed, so no routine's locals are destroyed during the teardown of statics.
auto& routines = *new std::vector<std::shared_ptr<RunningRoutine>>;
auto& delayedCalls = *new std::vector<Scheduler::DelayedCall>;

bool IsOver(const Wait& wait) {
  switch (wait.kind) {
    case Wait::Kind::Time:
      return Clock::Now() + kTimeSlack >= wait.due;
    case Wait::Kind::RealTime:
      return Clock::RealNow() + kTimeSlack >= wait.due;
    case Wait::Kind::Condition:
      return !wait.condition || wait.condition();
    // The other kinds have no time of their own: the callers choose when to ask.
    default:
      return true;
  }
}

void RunToNextWait(RunningRoutine& running) {
  // The owner is checked on each turn because a routine may stop itself or lose its owner while it
  // advances. A finished inner routine lets the outer one go on at once, and a condition that
  // already holds costs no frame.
  while (running.owner && !running.stack.empty()) {
    if (!running.stack.back()->Advance()) {
      running.stack.pop_back();
      continue;
    }
    running.wait = running.stack.back()->TakeWait();
    running.waitingSinceFrame = Clock::FrameNumber();
    if (running.wait.kind == Wait::Kind::Nested) {
      running.stack.push_back(std::move(running.wait.nested));
    } else if (running.wait.kind != Wait::Kind::Condition || !IsOver(running.wait)) {
      return;
    }
  }
  running.owner = nullptr;
}

void ResumeIfDue(RunningRoutine& running) {
  // Taken beforehand, since the run may empty `running.owner` and a failure must still name the
  // component.
  const Component* owner = running.owner;
  if (!owner) return;
  try {
    if (IsOver(running.wait)) RunToNextWait(running);
  } catch (const std::exception& failure) {
    // Ends the whole stack: a failure in a nested routine isn't passed to the outer one.
    running.owner = nullptr;
    LogFailureOf(*owner, failure);
  }
}

// Their locals may start or stop routines as they go, so the list is in order first.
void FreeEndedRoutines() {
  std::vector<std::shared_ptr<RunningRoutine>> ended;
  for (auto& running : routines) {
    if (!running->owner) ended.push_back(std::move(running));
  }
  std::erase(routines, nullptr);
}

// Tells whether it may be due again in this frame.
bool RunIfDue(size_t index) {
  Scheduler::DelayedCall& entry = delayedCalls[index];
  const Component* owner = entry.owner;
  if (!owner || Clock::Now() + kTimeSlack < entry.due) return false;
  const bool catchesUp = entry.repeats && entry.interval > 0 && entry.pace == Component::Pace::CatchUp;
  // With an interval of 0.02, a call due at 1.04 and a clock at 1.067, catching up runs for 1.04
  // and 1.06 and leaves 1.08. Once a frame, it runs a single time and is due from 1.067. This is
  // set before the call, after which `entry` may dangle.
  entry.due = catchesUp ? entry.due + entry.interval : std::max(entry.due + entry.interval, Clock::Now());
  // Emptied before the call, so that the call no longer counts as pending while it runs and may
  // add itself anew.
  if (!entry.repeats) entry.owner = nullptr;
  try {
    Action(entry.call)();  // a copy, since the call may move the list
  } catch (const std::exception& failure) {
    LogFailureOf(*owner, failure);
  }
  return catchesUp;
}

}  // namespace

bool RoutineHandle::IsRunning() const {
  const auto running = running_.lock();
  return running && running->owner;
}

void RoutineHandle::Stop() const {
  if (const auto running = running_.lock()) running->owner = nullptr;
}

RoutineHandle Scheduler::StartRoutine(Component& owner, Routine routine, FunctionId name) {
  const auto running = std::make_shared<RunningRoutine>();
  running->owner = &owner;
  running->name = name;
  running->stack.push_back(std::make_shared<Routine>(std::move(routine)));
  // Listed before its first run, so that `StopRoutines` finds it even from inside that run.
  routines.push_back(running);
  ResumeIfDue(*running);
  return RoutineHandle(running);
}

void Scheduler::StopRoutines(const Component& owner, const FunctionId* name) {
  for (const auto& running : routines) {
    if (running->owner == &owner && (!name || running->name == *name)) running->owner = nullptr;
  }
}

void Scheduler::ResumeRoutines() {
  for (size_t i = 0; i < routines.size(); ++i) {
    RunningRoutine& running = *routines[i];
    if (running.wait.kind == Wait::Kind::EndOfFrame || running.waitingSinceFrame == Clock::FrameNumber()) continue;
    ResumeIfDue(running);
  }
}

void Scheduler::ResumeAtEndOfFrame() {
  // The count is fixed, so a routine started during this pass waits for the end of the next frame.
  for (size_t i = 0, count = routines.size(); i < count; ++i) {
    if (routines[i]->wait.kind == Wait::Kind::EndOfFrame) ResumeIfDue(*routines[i]);
  }
  FreeEndedRoutines();
}

void Scheduler::Add(DelayedCall call) { delayedCalls.push_back(std::move(call)); }

void Scheduler::Cancel(const Component& owner, const Action* call) {
  for (DelayedCall& entry : delayedCalls) {
    if (entry.owner == &owner && (!call || entry.call == *call)) entry.owner = nullptr;
  }
}

bool Scheduler::IsPending(const Component& owner, const Action& call) {
  return std::any_of(delayedCalls.begin(), delayedCalls.end(),
                     [&](const DelayedCall& entry) { return entry.owner == &owner && entry.call == call; });
}

void Scheduler::RunDelayedCalls() {
  // Calls added meanwhile wait for the next pass, even when they are due already.
  for (size_t i = 0, count = delayedCalls.size(); i < count; ++i) {
    while (RunIfDue(i)) continue;
  }
  std::erase_if(delayedCalls, [](const DelayedCall& entry) { return !entry.owner; });
}
