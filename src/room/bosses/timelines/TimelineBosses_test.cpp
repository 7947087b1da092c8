/*
 * Plays boss shows against the local server and checks that what the client shows agrees with what
 * the server pays. The first suite runs for each staged fish type and times its blasts against the
 * pace in the rules. The others take single cases: who hears and feels a show, content that can't
 * be loaded, a win that doesn't halve evenly, and a kill without a record. Errors that a test
 * provokes are collected with `TakeErrors`.
 */
#include <numeric>

#include "engine/audio/SoundRecorder.h"
#include "engine/content/Content.h"
#include "engine/core/Clock.h"
#include "localserver/Chance.h"
#include "localserver/room/bosses/Shows.h"
#include "room/camera/CameraShakeService.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "testing/InRoom.h"

namespace {

using localserver::Family;
using localserver::FishRules;
using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::Ge;
using testing::HasSubstr;
using testing::Le;

constexpr double kLongestShow = 60;
constexpr int kMost = 100;

// Seconds. A stand-in that blasts sooner pays before the other seats' shows have begun, and one that blasts later when
// they are over.
constexpr double kSooner = 1;
constexpr double kLater = 4;

// The samples of FishRules_test.cpp are no fish.
std::vector<int> StagedTypes() {
  constexpr int kFirstSample = 9000;
  std::vector<int> types;
  for (const auto& [type, rules] : FishRules::All()) {
    // Types that pay at once have no blasts to time, so they are left out.
    if (rules.family == Family::Staged && !rules.paysAtOnce && type < kFirstSample) types.push_back(type);
  }
  return types;
}

class EveryStagedShow : public InRoom, public testing::WithParamInterface<int> {
 protected:
  // Looks at the newest running show: with 5 bursts of which 2 are paid, it gives 3. A show that
  // is gone counts as 0, so its end also satisfies the wait for the last burst.
  size_t BurstsLeft() {
    const auto& shows = MeOnServer().Get<localserver::Shows>().Running();
    return shows.empty() ? 0 : shows.back().win.prize.bursts.size() - shows.back().burstsPaid;
  }
};

TEST_P(EveryStagedShow, HasABlastForEachBurstAtThePaceOfItsRules) {
  const FishRules::Pace pace = FishRules::Of(GetParam()).pace;
  for (const int drawn : {0, kMost}) {  // the fewest bursts, and the most
    const Ref<IFishEntity> fish = Spawn(GetParam());
    // Forced before the kill, so that the prize is drawn with these values.
    server.chance.Of("prizes").Force({0, double(drawn)});
    const SoundRecorder ears;
    Kill(fish);
    std::vector<double> waits;
    // Each round waits for the count to fall below `left` and notes how long that took. Waits of
    // 6, 2 and 4 seconds mean a first blast after 6 and the others every 3 on average.
    for (size_t left = BurstsLeft(); left > 0; --left) {
      const double since = Clock::Now();
      ASSERT_TRUE(RunUntil([&] { return BurstsLeft() < left; }, kLongestShow)) << left << " bursts have no blast";
      waits.push_back(Clock::Now() - since);
    }
    ExpectAgreement(25);
    // A blast may be silent or sound different, but this sound must not come more often than the
    // blasts.
    EXPECT_LE(ears.Count("perform_bomb_A"), std::ssize(waits));

    // The rule's pace may lie from 1 second below to 4 above what was seen: a wait of 10 seconds
    // fits a pace from 9 to 14.
    const auto fits = [](double seen) { return AllOf(Ge(seen - kSooner), Le(seen + kLater)); };
    EXPECT_THAT(pace.firstBlast, fits(waits.front())) << "its first blast comes after " << waits.front() << " s";
    // A single burst has no gaps, and the mean below would divide by zero.
    if (waits.size() == 1) continue;
    const double others = std::reduce(waits.begin() + 1, waits.end()) / (waits.size() - 1);
    EXPECT_THAT(pace.betweenBlasts, fits(others)) << "the others follow every " << others << " s";
  }
}

INSTANTIATE_TEST_SUITE_P(Rules, EveryStagedShow, testing::ValuesIn(StagedTypes()), testing::PrintToStringParamName());

// The shows of a kind share one timeline, which keeps what the last start has muted.
TEST_F(InRoom, OnlyTheWinnerHearsAndFeelsAScriptedShow) {
  constexpr double kDeath = 4, kShow = 21;  // seconds; everybody feels the death
  localserver::Player& bob = SeatCompanion("bob");
  int shakes = 0;
  CameraShakeService::Registered().As<CameraShakeService>()->cameraShakeStarted.Add([&] { ++shakes; });
  for (const int type : {193, 1586, 1594}) {
    // The companion's kill comes both before and after one's own, so that mutes left by either
    // kind of start would show in the next.
    for (const bool mine : {false, true, false}) {
      const Ref<IFishEntity> fish = Spawn(type);
      const SoundRecorder ears;
      mine ? Kill(fish) : Kill(fish, bob);
      RunSeconds(kDeath);
      // Shakes of the death are dropped here, while the sounds are counted from the kill onwards.
      shakes = 0;
      RunSeconds(kShow);
      EXPECT_EQ(shakes > 0, mine) << type;
      for (const char* sound : {"show_gong", "show_coins"}) EXPECT_EQ(ears.Count(sound) > 0, mine) << type << sound;
    }
  }
}

// A scene that fails to load must neither hold back the payment nor leave the player marked as
// still in a show.
TEST_F(InRoom, WithoutTheFourthSceneTheStrategistPaysAllTheSame) {
  Content::Add("eff_tx_zhuge_4_prefab", "broken");
  const Ref<IFishEntity> fish = Spawn(168);
  server.chance.Of("prizes").Force({0, kMost});
  Kill(fish);
  RunSeconds(30);
  ExpectAgreement(kLongestShow);
  EXPECT_EQ(Me().m_bSpecialBombPlaying, 0);
  EXPECT_THAT(TakeErrors(), Contains(HasSubstr("m_LastTimeLineObj is null")));
}

TEST_F(InRoom, WithoutHisShipTheFireStrategistPaysAllTheSame) {
  Content::Add("eff_tx_huochuan 1_prefab", "broken");
  Kill(Spawn(1588));
  RunSeconds(4);
  ExpectAgreement(20);
  EXPECT_EQ(Me().m_bSpecialBombPlaying, 0);
  EXPECT_THAT(TakeErrors(), Contains(HasSubstr("eff_tx_huochuan")));
}

// 101 halves to 50 and 50, and 155 to 77 and 77, which makes 254. The 2 missing from 256 go to the
// last point, so it is 79.
TEST_F(InRoom, WhatTheHalvesOfOddWavesLeaveOutComesWithTheLastBurst) {
  const Ref<ZQ_FishBase> fish = Spawn(1588).As<ZQ_FishBase>();
  const KillSpecialFishDetailhNoticeDef kill{.iTotalBet = 256, .iFishValues1{2}, .iFishValues2{101, 155}};
  // The record must lie here before `Dead` is called, since the fish looks for it as it dies.
  Driver().m_fishContain->mSpecialFishInfoDict[fish->m_iMainID] =
      std::make_shared<SpecialFishInfo>(kill, 1588, SpeicalFishNoticeType::NORMAL_PROBABILITY);
  fish->Dead(true, 0, 0);
  const auto& panels = ZQ_UIMediator::Instance()->BombFishPanel()->lisFishPanels;
  EXPECT_THAT(panels.front()->m_listBombValue, ElementsAre(50, 50, 77, 79));
}

// The missing record is reported as an error, yet the fish must still reach its destroyed state
// within 10 seconds.
TEST_F(InRoom, TheFireStrategistDiesAlsoWithoutARecordOfHisKill) {
  const Ref<ZQ_FishBase> fish = Spawn(1588).As<ZQ_FishBase>();
  fish->Dead(true, 0, 0);
  EXPECT_TRUE(RunUntil([&] { return fish->m_fishStatus == FISH_DESTROY_STATUS; }, 10));
  EXPECT_THAT(TakeErrors(), Contains(HasSubstr("Error Empty SpecialFishInfo For FishType = 1588")));
}

}  // namespace
