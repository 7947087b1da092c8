/*
 * Gives every test the same start, with a simulated clock set to noon of a fixed day and a fixed
 * seed, and listens to the log for as long as the fixture lives. Waiting is done by running
 * simulated frames.
 */
#include "testing/EngineTest.h"

#include "desktop/DesktopHost.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Scene.h"

namespace {

constexpr DateTime kStartOfEveryTest{2025, 6, 4, 12};

int FramesIn(double seconds) { return std::lround(seconds / Frame::kSimulatedLength); }

}  // namespace

EngineTest::EngineTest() {
  Clock::Simulate();
  Clock::SetWallMs(kStartOfEveryTest.LocalToUnixMs());
  Random::Seed(1);
  DesktopHost::Install([this](const std::string& address) { openedPages.push_back(address); });
  Log::Written().Add([this](Log::Level level, const std::string& text) {
    lines_.push_back(text);
    if (level >= Log::Level::Error) errors_.push_back(text);
  });
}

EngineTest::~EngineTest() {
  // The scene goes first, so that errors logged while it is torn down still count. The listener
  // captures `this` and has to be removed before the lists die.
  Scene::DestroyAll();
  EXPECT_THAT(TakeErrors(), testing::IsEmpty()) << "errors were logged";
  Log::Written().Clear();
}

void EngineTest::RunFrames(int count) {
  while (count-- > 0) Frame::RunSimulated();
}

void EngineTest::RunSeconds(double seconds) { RunFrames(FramesIn(seconds)); }

// The condition is checked before each frame and once more after the last one.
bool EngineTest::RunUntil(const std::function<bool()>& condition, double seconds) {
  for (int left = FramesIn(seconds); !condition(); --left) {
    if (left <= 0) return false;
    RunFrames();
  }
  return true;
}

std::vector<std::string> EngineTest::TakeErrors() {
  Log::DeliverLinesOfOtherThreads();
  return std::exchange(errors_, {});
}

bool EngineTest::Logged(std::string_view part) const {
  Log::DeliverLinesOfOtherThreads();
  return std::any_of(lines_.begin(), lines_.end(), [&](const std::string& line) { return str::Contains(line, part); });
}
