/*
 * Runs frames and turns the wheel after them, while listeners note the ids that reach them. The
 * tests cover identity and repeat counts, intervals longer than a round, and changes made from
 * inside a callback.
 */
#include "cards/holdem/support/DZPK_TimerSys.h"

#include "engine/core/Clock.h"
#include "testing/EngineTest.h"

namespace {

using dzpk::Timers;
using Ids = std::vector<uint32_t>;

struct Listener : Object {
  Ids heard;
  Action alsoDoes;

  DZPK_TimerSys::Handler Handler() { return {this, &Listener::OnTimer}; }
  void OnTimer(uint32_t id) {
    heard.push_back(id);
    alsoDoes();
  }
};

class HoldemTimers : public EngineTest {
 protected:
  HoldemTimers() { Timers().Create(); }

  static void Turn(double seconds) {
    // Measured in real time, so that the loop also ends while the time scale is 0.
    for (const double end = Clock::RealNow() + seconds; Clock::RealNow() < end;) {
      RunFrames();
      Timers().UpdateTimer();
    }
  }

  Listener one, other;
};

TEST_F(HoldemTimers, ATimerIsKnownByItsObjectAndIdAndKeepsItsFirstSchedule) {
  Timers().CreateTimer(1, 500, one.Handler());
  // Ignored because the pair is alive: the 500 ms stay, which gives three calls in 1.7 seconds.
  Timers().CreateTimer(1, 100, one.Handler());
  Timers().CreateTimer(1, 300, other.Handler(), 2);
  Timers().DestroyTimer(2, one.Handler());
  Turn(1.7);
  EXPECT_EQ(one.heard, (Ids{1, 1, 1}));
  EXPECT_EQ(other.heard, (Ids{1, 1}));
}

TEST_F(HoldemTimers, ALongTimerWaitsOutTheTurnsOfTheWheelAndNoneRunsWhileTimeStands) {
  one.alsoDoes = [&] { Timers().DestroyTimer(7, one.Handler()); };
  // Step 312 falls in slot 137, which the wheel first reaches after about 8.8 seconds. The timer
  // must wait there for the second round.
  Timers().CreateTimer(7, 20'000, one.Handler());
  Turn(19.9);
  Clock::SetTimeScale(0);
  Turn(1);
  EXPECT_EQ(one.heard, Ids());
  Clock::SetTimeScale(1);
  Turn(0.2);
  EXPECT_EQ(one.heard, Ids{7});
  Turn(21);
  EXPECT_EQ(one.heard, Ids{7});
}

TEST_F(HoldemTimers, OneThatIsCreatedAgainBeforeItWasDueRunsBesideTheNewOne) {
  Timers().CreateTimer(1, 1000, one.Handler());
  Turn(0.5);
  Timers().DestroyTimer(1, one.Handler());
  Timers().CreateTimer(1, 1000, one.Handler());
  // By 1.6 seconds the old handle has fired at about 1.0, since its id is alive again, and the new
  // one at about 1.5.
  Turn(1.1);
  EXPECT_EQ(one.heard, (Ids{1, 1}));
}

TEST_F(HoldemTimers, ACallbackMayStartTheWheelAfreshWithoutHarmToWhatItCreatesThen) {
  Timers().CreateTimer(1, 20, other.Handler());
  Timers().CreateTimer(2, 20, one.Handler());
  one.alsoDoes = [&] {
    Timers().Destroy();
    Timers().Create();
    for (const uint32_t id : {3, 4}) Timers().CreateTimer(id, 0, other.Handler(), 1);
  };
  Turn(0.5);
  EXPECT_EQ(one.heard, Ids{2});
  // Both land in the same slot, which is worked through from the back, so 4 comes before 3. Timer
  // 1 is missing for the same reason: timer 2 ran first and emptied the wheel.
  EXPECT_EQ(other.heard, (Ids{4, 3}));
}

}  // namespace
