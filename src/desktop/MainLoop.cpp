#include "desktop/MainLoop.h"

#include <malloc.h>

#include <atomic>
#include <csignal>
#include <thread>

#include "engine/audio/AudioDevice.h"
#include "engine/core/Clock.h"
#include "engine/host/Application.h"
#include "engine/lua/Interrupt.h"
#include "engine/scene/Frame.h"

namespace {

constexpr int kUsualFrameRate = 60;
constexpr int kExitBySignal = 128;  // and its number, as shells count
// Larger blocks go back to the system when they are freed. Left to itself, the C library soon keeps even those of the
// largest pictures, and with them tens of megabytes that nobody uses.
constexpr int kLargestKeptBlock = 256 * 1024;
// The graphics driver takes some megabytes of small blocks for each frame, and frees them after it. They stay at hand,
// since the system would have to clear them anew for each.
constexpr int kMostKeptFree = 16 * 1024 * 1024;

std::atomic<int> caughtSignal = 0;

// The first also ends a script that hangs, and a second one any program. But a terminal that closes hangs up more than
// once.
void CatchSignal(int number) {
  caughtSignal = number;
  std::signal(number, number == SIGHUP ? SIG_IGN : SIG_DFL);
  InterruptScript();
}

}  // namespace

MainLoop::MainLoop(Mode mode) {
  mallopt(M_MMAP_THRESHOLD, kLargestKeptBlock);
  mallopt(M_TRIM_THRESHOLD, kMostKeptFree);
  std::signal(SIGINT, CatchSignal);
  std::signal(SIGTERM, CatchSignal);
  if (std::signal(SIGHUP, CatchSignal) == SIG_IGN) std::signal(SIGHUP, SIG_IGN);  // it is to outlive its terminal
  std::signal(SIGPIPE, SIG_IGN);
  if (mode == Mode::Simulated) Clock::Simulate();
  if (mode != Mode::Window) return;
  window_.emplace();
  Frame::On(Frame::Phase::Draw).Add({this, [this] { window_->Draw(); }});
  AudioDevice::Open();
}

MainLoop::~MainLoop() { AudioDevice::Close(); }

void MainLoop::RunFrame() {
  if (caughtSignal != 0) Application::Quit(kExitBySignal + caughtSignal);
  if (Clock::IsSimulated()) return Frame::RunSimulated();
  AwaitFrameTime();
  if (window_) window_->TakeEvents();
  Frame::Run();
}

void MainLoop::RunUntilQuit() {
  while (!Application::IsQuitting()) RunFrame();
}

// A late frame isn't made up for by hurrying the next ones.
void MainLoop::AwaitFrameTime() {
  const int rate = Application::targetFrameRate > 0 ? Application::targetFrameRate : kUsualFrameRate;
  nextFrame_ =
      std::max(nextFrame_ + std::chrono::nanoseconds(std::chrono::seconds(1)) / rate, std::chrono::steady_clock::now());
  std::this_thread::sleep_until(nextFrame_);
}
