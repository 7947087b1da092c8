/*
 * Drives a frame from one call to `Run`, in which systems hooked in through `On` alternate with
 * the component steps. Work handed over by `Post` waits in a locked queue, and `fixedTime` carries
 * the progress of the fixed steps from one frame to the next. Destroyed objects are finished last,
 * after drawing and the end-of-frame routines.
 */
#include "engine/scene/Frame.h"

#include <mutex>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Scheduler.h"
#include "engine/scene/StepLists.h"

namespace {

std::mutex postedMutex;
auto& posted = *new std::vector<Action>;
double fixedTime = 0;

void RunPosted() {
  std::vector<Action> works;
  {
    const std::lock_guard lock(postedMutex);
    // The swap keeps the lock short and frees it before any work runs, so work may call `Post`
    // itself; what it posts then waits for the next frame.
    works.swap(posted);
  }
  for (const Action& work : works) Guarded("posted work", work);
}

void RunPhase(Frame::Phase phase) {
  constexpr const char* kNames[] = {"input", "tweens", "animation", "layout", "drawing"};
  Frame::On(phase).ForEach([&](const Action& system) { Guarded(kNames[static_cast<int>(phase)], system); });
}

// What an earlier step has made starts before it takes part in this one.
void RunStep(Step step) {
  StepLists::RunStarts();
  StepLists::Run(step);
}

}  // namespace

Event<>& Frame::On(Phase phase) {
  static auto& systems = *new std::array<Event<>, static_cast<int>(Phase::Draw) + 1>;
  return systems[static_cast<int>(phase)];
}

void Frame::Post(Action work) {
  const std::lock_guard lock(postedMutex);
  posted.push_back(std::move(work));
}

void Frame::Run() {
  Clock::BeginFrame();
  Log::DeliverLinesOfOtherThreads();
  Scene::FinishLoad();
  RunPosted();
  RunPhase(Phase::Input);

  Clock::SetInFixedStep(true);
  // Runs as many whole steps as fit and carries the rest over. If the step were 0.02, with
  // `fixedTime` at 1.00 and the clock at 1.05, two steps would run and leave it at 1.04.
  for (; fixedTime + Clock::kFixedDelta <= Clock::Now(); fixedTime += Clock::kFixedDelta) StepLists::Run(Step::Fixed);
  Clock::SetInFixedStep(false);

  RunStep(Step::Update);
  Scheduler::ResumeRoutines();
  Scheduler::RunDelayedCalls();
  RunPhase(Phase::Tween);
  RunStep(Step::Tween);
  RunPhase(Phase::Animation);
  RunStep(Step::Animation);
  RunStep(Step::Late);
  RunPhase(Phase::Layout);
  RunStep(Step::Layout);
  RunPhase(Phase::Draw);
  Scheduler::ResumeAtEndOfFrame();
  Scene::FinishDestroyed();
}

void Frame::RunSimulated(double length) {
  Clock::WaitForHolds();
  Clock::Advance(length);
  Run();
}
