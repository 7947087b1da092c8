#include "engine/core/Clock.h"

#include <atomic>
#include <chrono>
#include <cmath>
#include <condition_variable>
#include <ctime>
#include <list>
#include <mutex>

#include "engine/core/Standstill.h"

namespace {

using namespace std::chrono_literals;
using Steady = std::chrono::steady_clock;

constexpr double kLongestRealFrame = 1.0 / 3;  // after a stall the game goes on where it was
constexpr auto kLongestHold = 5s;
constexpr auto kLongestNap = 1ms;  // between two rounds of the work of a standstill
constexpr int kMorning = 9;        // when a simulated run begins, so that it meets midnight only if it means to

const Steady::time_point start = Steady::now();
std::atomic<bool> simulated = false;
std::atomic<double> simulatedNow = 0;
std::atomic<int64_t> wallOffsetMs = 0;

struct {
  double now = 0;
  double unscaledNow = 0;
  double lastReal = 0;
  float delta = 0;
  float unscaledDelta = 0;
  float scale = 1;
  int64_t number = 0;
  bool inFixedStep = false;
} frame;

// Holds wear off by the time that was spent waiting for them. However slow a busy machine makes the main thread's own
// work, or the others' that it waits for, it must not let a frame through that another run would have held back. So a
// nap counts no longer than it was meant to be.
struct Holds {
  std::mutex mutex;
  std::condition_variable dropped;
  Steady::duration waited{};
  std::list<Steady::duration> deadlines;  // values of `waited`, the latest last
  bool woken = false;

  bool AnyCounts() const { return !deadlines.empty() && waited < deadlines.back(); }
};

Holds& TheHolds() {
  static Holds& holds = *new Holds;
  return holds;
}

int64_t BaseWallMs() {
  return simulated ? Clock::SteadyMs() : std::chrono::system_clock::now().time_since_epoch() / 1ms;
}

DateTime FromUnixMs(int64_t unixMs, std::tm* (*convert)(const time_t*, std::tm*)) {
  const int millisecond = (unixMs % 1000 + 1000) % 1000;
  const time_t seconds = (unixMs - millisecond) / 1000;
  std::tm t{};
  convert(&seconds, &t);
  return {t.tm_year + 1900, t.tm_mon + 1, t.tm_mday, t.tm_hour, t.tm_min, t.tm_sec, millisecond, t.tm_wday};
}

int64_t ToUnixMs(const DateTime& date, time_t (*convert)(std::tm*)) {
  std::tm t{date.second, date.minute, date.hour, date.day, date.month - 1, date.year - 1900};
  t.tm_isdst = -1;
  return convert(&t) * 1000 + date.millisecond;
}

}  // namespace

DateTime DateTime::Local(int64_t unixMs) { return FromUnixMs(unixMs, localtime_r); }
DateTime DateTime::Utc(int64_t unixMs) { return FromUnixMs(unixMs, gmtime_r); }
int64_t DateTime::LocalToUnixMs() const { return ToUnixMs(*this, std::mktime); }
int64_t DateTime::UtcToUnixMs() const { return ToUnixMs(*this, timegm); }

double Clock::Now() { return frame.now; }
float Clock::Delta() { return frame.inFixedStep ? kFixedDelta : frame.delta; }
double Clock::UnscaledNow() { return frame.unscaledNow; }
float Clock::UnscaledDelta() { return frame.unscaledDelta; }
int64_t Clock::FrameNumber() { return frame.number; }
float Clock::TimeScale() { return frame.scale; }
void Clock::SetTimeScale(float scale) { frame.scale = scale > 0 ? scale : 0; }

double Clock::RealNow() {
  return simulated ? simulatedNow.load() : std::chrono::duration<double>(Steady::now() - start).count();
}
int64_t Clock::SteadyMs() { return kSecondsADay * 1000 + std::llround(RealNow() * 1000); }
int64_t Clock::WallMs() { return BaseWallMs() + wallOffsetMs; }
void Clock::SetWallMs(int64_t unixMs) { wallOffsetMs = unixMs - BaseWallMs(); }

void Clock::Simulate() {
  if (simulated) return;
  const DateTime today = LocalNow();
  // How long the program took to load must not make one simulated run differ from the next.
  simulatedNow = frame.lastReal = frame.number == 0 ? 1 : std::ceil(RealNow());
  simulated = true;
  SetWallMs(DateTime{today.year, today.month, today.day, kMorning}.LocalToUnixMs());
}
bool Clock::IsSimulated() { return simulated; }
void Clock::Advance(double seconds) { simulatedNow += seconds; }

Clock::Hold Clock::TakeHold() {
  if (!simulated) return {};
  Holds& holds = TheHolds();
  const std::lock_guard lock(holds.mutex);
  const auto place = holds.deadlines.insert(holds.deadlines.end(), holds.waited + kLongestHold);
  return Hold(&holds, [place](Holds* holds) {
    const std::lock_guard lock(holds->mutex);
    holds->deadlines.erase(place);
    holds->dropped.notify_all();
  });
}

void Clock::WaitForHolds() {
  Holds& holds = TheHolds();
  for (bool held = true; held;) {
    Standstill::Work()();
    std::unique_lock lock(holds.mutex);
    const Steady::time_point napStart = Steady::now();
    holds.dropped.wait_for(lock, kLongestNap, [&] { return std::exchange(holds.woken, false) || !holds.AnyCounts(); });
    holds.waited += std::min<Steady::duration>(Steady::now() - napStart, kLongestNap);
    held = holds.AnyCounts();
  }
}

Event<>& Standstill::Work() {
  static auto& work = *new Event<>;
  return work;
}

void Standstill::Wake() {
  Holds& holds = TheHolds();
  const std::lock_guard lock(holds.mutex);
  holds.woken = true;
  holds.dropped.notify_all();
}

void Clock::BeginFrame() {
  const double real = RealNow();
  const double passed = simulated ? real - frame.lastReal : std::min(real - frame.lastReal, kLongestRealFrame);
  frame.lastReal = real;
  frame.unscaledNow += passed;
  frame.unscaledDelta = passed;
  frame.now += passed * frame.scale;
  frame.delta = passed * frame.scale;
  ++frame.number;
}

void Clock::SetInFixedStep(bool inside) { frame.inFixedStep = inside; }
