#pragma once

#include <cstdint>
#include <memory>

inline constexpr int64_t kSecondsADay = 86'400;

// A moment in the calendar.
struct DateTime {
  int year = 1970;
  int month = 1;
  int day = 1;
  int hour = 0;
  int minute = 0;
  int second = 0;
  int millisecond = 0;
  int weekday = 4;  // 0 is Sunday

  static DateTime Local(int64_t unixMs);
  static DateTime Utc(int64_t unixMs);
  // Both take fields beyond their range, such as day 32.
  int64_t LocalToUnixMs() const;
  int64_t UtcToUnixMs() const;
};

// The one source of time. Real, steady and wall time may be read from any thread.
class Clock {
 public:
  // Scaled game time at the start of this frame, and since the last one (in a fixed step: the step's length).
  static double Now();
  static float Delta();
  static double UnscaledNow();
  static float UnscaledDelta();
  static int64_t FrameNumber();
  static float TimeScale();
  static void SetTimeScale(float scale);
  static constexpr float kFixedDelta = 0.02f;

  // Since the start. It is never set back, and rests while the machine sleeps.
  static double RealNow();
  // The same for stamps: it begins with the second day, so that 0 is long ago.
  static int64_t SteadyMs();
  // Since 1970; the user may set it.
  static int64_t WallMs();
  static DateTime LocalNow() { return DateTime::Local(WallMs()); }

  // From now on time passes only by `Advance`, and it is nine in the morning.
  static void Simulate();
  static bool IsSimulated();
  static void Advance(double seconds);
  static void SetWallMs(int64_t unixMs);

  // Simulated time stands still while a hold exists: take one for work that is under way on another thread, and drop
  // it once the result is queued. So that a silent peer can still time out, a hold counts for a few real seconds only.
  using Hold = std::shared_ptr<void>;
  static Hold TakeHold();
  static void WaitForHolds();

 private:
  friend class Frame;
  static void BeginFrame();
  static void SetInFixedStep(bool inside);
};
