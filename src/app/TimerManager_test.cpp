/*
 * Tests timers, component singletons and tasks by running simulated frames and counting callbacks.
 * The expected numbers follow from the length of a test frame and from the order of the timer
 * pass, newest event first. Changes to catch-up, the frame cap or the first step of a task will
 * show up here.
 */
#include "app/TimerManager.h"

#include "app/TaskManager.h"
#include "engine/core/Clock.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Scene.h"
#include "testing/EngineTest.h"

namespace {

class TimerTest : public EngineTest {
 protected:
  TimerManager& timers = TimerManager::GetInstance();
  int runs = 0;
  const Action count = [this] { ++runs; };
};

TEST_F(TimerTest, RunsItsLoopsAfterTheFirstDelayAndIsRecycled) {
  const int id = timers.AddEvent(count, 1.f, 0.1f, 3, false);
  // The counter starts at 10000 and is raised before use, so this must be the first event
  // scheduled.
  EXPECT_EQ(id, 10001);
  // The delay is one second: 29 frames fall short of it and the 30th reaches it.
  RunFrames(29);
  EXPECT_EQ(runs, 0);
  RunFrames();
  EXPECT_EQ(runs, 1);
  RunSeconds(1);
  EXPECT_EQ(runs, 3);
  // After its third run the event was recycled, so its id is no longer found.
  EXPECT_FALSE(timers.CancelEvent(id));
  EXPECT_EQ(timers.AddEvent(count, 1, -2), 0);
}

TEST_F(TimerTest, CatchesUpAtMost21TimesAPassAndNotPastItsOwnCancelling) {
  timers.AddEvent(count, 1, -1);
  int id = 0, cancellingRuns = 0;
  // The id is captured by reference because it is known only after AddEvent returns. Each
  // successful cancel adds 1.
  id = timers.AddEvent([&] { cancellingRuns += timers.CancelEvent(id); }, 1, -1);
  Frame::RunSimulated(30);
  EXPECT_EQ(runs, 21);
  EXPECT_EQ(cancellingRuns, 1);
}

TEST_F(TimerTest, PausingPutsOffAndRealTimeIgnoresTheTimeScale) {
  const int id = timers.AddEvent(count, 1, 1, true);
  timers.PauseEvent(id);
  RunSeconds(2);
  timers.ResumeEvent(id);
  // At scale 0 the game clock stands still, so only an event on the real clock can still run.
  Clock::SetTimeScale(0);
  RunSeconds(0.9);
  EXPECT_EQ(runs, 0);
  RunSeconds(0.2);
  EXPECT_EQ(runs, 1);
}

TEST_F(TimerTest, AFailingEventEndsAloneAndTheOldestWaitBeyondTheCap) {
  bool oldestRan = false;
  timers.AddEndOfFrameEvent([&] { oldestRan = true; });
  for (int i = 0; i < 499; ++i) timers.AddEndOfFrameEvent(count);
  // The newest event runs first and counts although it fails. With the 499 others it fills the cap
  // of 500, which leaves the oldest for a later pass.
  timers.AddEvent([] { throw std::runtime_error("broken"); }, 0, -1);
  RunFrames();
  EXPECT_EQ(runs, 499);
  EXPECT_FALSE(oldestRan);
  RunFrames(2);
  EXPECT_TRUE(oldestRan);
  EXPECT_EQ(TakeErrors().size(), 2u);
}

struct Only : MonoSingleton<Only> {
  static inline int cleanings = 0;
  void Clean() { ++cleanings; }
};

using SingletonTest = EngineTest;

TEST_F(SingletonTest, KeepsTheFirstOfTheSceneAndMakesALastingOneWhenThatIsGone) {
  const auto first = GameObject::Create("first")->Add<Only>();
  const auto second = GameObject::Create("second")->Add<Only>();
  EXPECT_EQ(&Only::GetInstance(), first);
  EXPECT_FALSE(second);
  Scene::SetBuilder({});
  // The first instance belongs to the scene and goes with it. GetInstance then makes one that
  // outlasts the next load.
  for (const bool survives : {false, true}) {
    Only::GetInstance();
    Scene::Load("next");
    RunFrames();
    EXPECT_EQ(Only::CheckInstance(), survives);
  }
  Only::ReleaseInstance();
  Only::ReleaseInstance();
  EXPECT_EQ(Only::cleanings, 1);
}

Routine CountFrames(int* frames) {
  for (; *frames < 5; ++*frames) co_await Wait::NextFrame();
}

using TaskTest = EngineTest;

TEST_F(TaskTest, PausesAndTellsHowItEnded) {
  int frames = 0, stoppedFrames = 0;
  std::vector<bool> endings;
  const Framework::Manager::Task task(CountFrames(&frames));
  const Common::Util::Task stopped(CountFrames(&stoppedFrames));
  task.Finished().Add([&](bool manual) { endings.push_back(manual); });
  stopped.Finished().Add([&](bool manual) { endings.push_back(manual); });
  RunFrames(3);
  task.Pause();
  stopped.Stop();
  RunFrames(10);
  // The first frame only brings the routine to its wait; the second and third each add 1.
  EXPECT_EQ(std::pair(frames, stoppedFrames), std::pair(2, 2));
  task.Resume();
  RunFrames(5);
  EXPECT_THAT(endings, testing::ElementsAre(true, false));
}

}  // namespace
