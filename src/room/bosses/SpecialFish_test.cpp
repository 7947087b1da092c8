/*
 * Tests special fish on two footings. The SpecialFish fixture moves single fish step by step,
 * mostly on a body that Equip has given clips and phase nodes, so that exact steps can be counted;
 * the body must be equipped before the fish is spawned, since the fish looks for its clips and
 * effects as it starts. The InRoom cases run a whole room with the local server, many of them to
 * see that the payments still agree when a blast, a tide or a halt comes at an awkward moment.
 */
#include "data/tables/TbFishBaseConfig.h"
#include "engine/draw/Renderer.h"
#include "events/EventTypes.h"
#include "localserver/room/bosses/Shows.h"
#include "room/bosses/heroes/ZQ_PandaMan.h"
#include "room/bosses/special/IHandleKillSpecialFish.h"
#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"
#include "room/bosses/standby/ZQ_StandbyEffFish.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/fish/ZQ_FishEffControl.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/schedule/ZQ_FishGroup.h"
#include "testing/FishTest.h"
#include "testing/InRoom.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using Names = std::vector<std::string>;

constexpr int kType = 1;
// For `m_iShowStandbyRate`: with it each turn brings a standby clip, while -1 brings none.
constexpr int kAlways = 99;

class SpecialFish : public FishTest {
 protected:
  // Gives the next body these clips, each of 0.26 s, and a node for each phase.
  GameObject& Equip(const Names& clips) {
    GameObject& body = NextBody(kType);
    for (const std::string& clip : clips) body.Find<ClipPlayer>("1")->AddClip(ClipOf(0.26f), clip);
    for (const char* phase : {"eff_appear", "eff_swim", "eff_standby", "eff_dead"}) GameObject::Create(phase, &body);
    return body;
  }
  static std::string EffectsOf(GameObject& body) {
    std::string shown;
    // The names come in this fixed order, whichever phase was switched on first, so a test can
    // compare one string such as "swim standby".
    for (const std::string phase : {"appear", "swim", "standby", "dead"}) {
      if (body.Find("eff_" + phase)->ActiveSelf()) shown += (shown.empty() ? "" : " ") + phase;
    }
    return shown;
  }
  // Gives up after 500 steps, so a condition that never comes true fails instead of hanging. The
  // ASSERT leaves only this function; the calling test goes on.
  void StepUntil(const std::function<bool()>& condition) {
    for (int steps = 0; steps < 500 && !condition(); ++steps) Step();
    ASSERT_TRUE(condition());
  }
};

TEST_F(InRoom, AnEelsVictimsDieAlsoWhenItsBlastIsToldAfterItsDeath) {
  constexpr int kEel = 27;
  localserver::Player& bob = SeatCompanion("bob");
  const Ref<IFishEntity> eel = Spawn(kEel);
  Kill(eel, bob);
  eel.As<ZQ_FishBase>()->Destory();  // as after a stall
  RunSeconds(5);
  ExpectAgreement(bob, 10);
}

TEST_F(InRoom, WhatStillShuddersAsTheTideComesPaysAllTheSame) {
  constexpr int kEel = 27, kOlderEel = 527, kMedusa = 627;
  for (const int type : {kEel, kOlderEel, kMedusa}) {
    SCOPED_TRACE(type);
    Kill(Spawn(type));
    // The wait must end while the victims still shudder. Later the tide would find the deaths
    // done, and the case would show nothing.
    RunSeconds(1.6);
    Driver().m_fishContain->TollGateEnd();
    ExpectAgreement(25);
  }
}

TEST_F(InRoom, GoldOfABlastThatIsAnsweredAfterTheShowArrivesAllTheSame) {
  constexpr int kWhale = 171, kNeedle = 169, kKylin = 173, kStrategist = 168;
  constexpr double kLate = 30;  // seconds, which no show takes after its last blast
  for (const int type : {kWhale, kNeedle, kKylin, kStrategist}) {
    SCOPED_TRACE(type);
    Kill(Spawn(type));
    // Starts after the kill, so that it is the answers to the show's blasts that come late.
    server.DelayAnswers(kLate);
    const auto& shows = MeOnServer().Get<localserver::Shows>().Running();
    ASSERT_TRUE(RunUntil([&] { return shows.empty(); }, 60));
    server.DelayAnswers(0);
    // The shows are over, but held answers are still on their way; this gives even the last one
    // its full delay.
    RunSeconds(kLate);
    ExpectAgreement(25);
  }
}

TEST_F(InRoom, AKylinRainsFireAlsoRightAfterAnothersRain) {
  constexpr int kKylin = 173;
  // The second round begins when the first panel has gone, so anything the first show left behind
  // would keep the panel from opening again.
  for (const char* which : {"first", "second"}) {
    Kill(Spawn(kKylin));
    EXPECT_TRUE(RunUntil([] { return Shows("ZQ_KirinUIPanel"); })) << which;
    ASSERT_TRUE(RunUntil([] { return !Shows("ZQ_KirinUIPanel"); }, 30));
    ExpectAgreement(20);
  }
}

TEST_F(InRoom, TheWhaleAlsoPaysWhenAHaltCutsItsShowShort) {
  constexpr int kWhale = 171, kHalt = 200;  // steps that the room makes up for, and the timers don't
  Kill(Spawn(kWhale));
  // Waits until the show holds back new fish, so that the halt falls into it and not before it.
  ASSERT_TRUE(RunUntil([&] { return Driver().m_fishContain->m_bNeedStopFishCreate; }, 10));
  Driver().SkipFrame(kHalt);
  const auto& shows = MeOnServer().Get<localserver::Shows>().Running();
  EXPECT_TRUE(RunUntil([&] { return shows.empty(); }, 10)) << "its blast is never reported";
  ExpectAgreement(20);
}

TEST_F(SpecialFish, NoBossIsSeenBeforeItsTrackPlacesIt) {
  // Reaches 200 beyond a view of 1280 by 720 on every side: 200 + 1280 + 200 = 1680 and 200 + 720
  // + 200 = 1120.
  constexpr Rect kViewWithTails{-200, -200, 1680, 1120};
  for (const int type : {174, 190, 191, 1594, 1595}) {
    const auto arrival = std::make_shared<FishGeneralInfo>(FishGeneralInfo{.iFishType = type, .iMainID = type});
    arrival->iFreeFishExistFrames = 600;
    driver->AddFishGeneral(arrival, FishSource::RANDSWITCH);
    // One update brings the fish in, and its place is read before another could move it.
    container->Update();
    const Vec3 place = container->FindFish(type, 0)->GetRootNode()->Position();
    EXPECT_FALSE(kViewWithTails.Contains(Vec2(camera->WorldToScreenPoint(place)))) << type;
  }
}

TEST_F(SpecialFish, ABeastWalksOnFromThePoseInWhichItHasShownOff) {
  const struct {
    int type;
    const char* clip;
  } cases[] = {{1550, "standby0"}, {1581, "attack2"}, {1283, "standby0"}, {1230, "standby0"}, {1230, "appear0"}};
  for (const auto& [type, clip] : cases) {
    ClipPlayer& player = *NextBody(type).FindDeep(std::to_string(type))->Get<ClipPlayer>();
    const Ref<GameObject> shin = player.gameObject->FindDeep("hindShin");
    player.Play(clip);
    // Jumps to the clip's end; Sample then puts the bones into the last pose without playing the
    // clip through.
    player.State(clip)->time = player.Length(clip);
    player.Sample();
    const float angle = shin->LocalEuler().z;
    player.Play("swim0");
    player.Sample();
    // Sampled at its start, swim0 must hold the shin within 1 of that pose, or the leg would jump
    // as the beast walks on.
    EXPECT_NEAR(shin->LocalEuler().z, angle, 1) << type << " " << clip;
  }
}

TEST_F(SpecialFish, TheTwoBasesFindTheirStandbyClipsEachInItsOwnWay) {
  const struct {
    Names model, animated, standby;
  } cases[] = {
      {{"standby0", "standby1", "standy0"}, {"standby0", "standby1"}, {"standby0", "standby1", "standy0"}},
      {{"standby0", "standby2"}, {"standby0", "standby2"}, {"standby0"}},
      {{"standy1", "standby1"}, {"standy1"}, {}},
  };
  // In the second row the animated fish finds standby2 across the gap at 1, while the standby fish
  // stops at the gap. In the third, without a number 0, the standby fish finds nothing.
  for (const auto& one : cases) {
    Equip(one.model);
    const auto& animated = Spawn<ZQ_SpecialAnimatedFish>();
    EXPECT_EQ(animated.m_lisStandByAniName, one.animated);
    // The same clip of 0.26 s counts as 6 here and as 13 for the standby fish below.
    EXPECT_EQ(animated.m_lisStandByAniTime.front(), 6);
    Equip(one.model);
    auto& standby = Spawn<ZQ_StandbyFish>();
    // Started a second time, it must have the same lists as after one start, not each entry twice.
    standby.Destory();
    Start(standby);
    EXPECT_EQ(standby.m_lisStandByAniName, one.standby);
    EXPECT_THAT(standby.m_lisStandByAniTime, testing::Each(13));
  }
}

TEST_F(SpecialFish, AnAnimatedFishTakesItsClipsInTurnAndShowsTheNextOnesEffect) {
  Row(kType).ConvertAnimTime = 10;
  GameObject& body = Equip({"standby0", "standby1"});
  // The node "eff_dead" serves as the second standby effect here, to give each of the two clips
  // one.
  body.Add<ZQ_FishEffControl>()->lisStandbyEff = {body.Find("eff_standby"), body.Find("eff_dead")};
  auto& fish = Spawn<ZQ_SpecialAnimatedFish>();
  body.Find("eff_dead")->SetActive(false);
  fish.m_iShowStandbyRate = kAlways;
  // The effect is one ahead of the clip: standby0 comes with the effect at index 1, and standby1
  // wraps round to index 0.
  for (const auto& [clip, effect] : {std::pair{"standby0", "eff_dead"}, {"standby1", "eff_standby"}}) {
    // With a ConvertAnimTime of 10 the fish still swims after 9 steps and changes on the 10th. Six
    // steps later, the length of the clip, it swims again.
    Step(9);
    EXPECT_TRUE(fish.m_bSwim);
    Step();
    EXPECT_TRUE(fish.m_pAnimation->IsPlaying(clip));
    EXPECT_TRUE(body.Find(effect)->ActiveSelf());
    Step(6);
    EXPECT_TRUE(fish.m_pAnimation->IsPlaying("swim0"));
    EXPECT_FALSE(body.Find(effect)->ActiveSelf());
  }
  fish.m_iShowStandbyRate = -1;
  // Three times the change time, so a standby clip would have had its turn.
  Step(30);
  EXPECT_TRUE(fish.m_bSwim);
}

TEST_F(SpecialFish, AfterItsEntryClipItSwimsThoughNoStandbyClipHasALengthYet) {
  Equip({"standby0"});
  auto& fish = Spawn<ZQ_SpecialAnimatedFish>();
  // Puts the fish into the state of its entry clip; Stop then plays the part of that clip's end,
  // and a single step must bring back swim0.
  fish.m_bSwim = false;
  Step(3);
  fish.m_pAnimation->Stop();
  Step();
  EXPECT_TRUE(fish.m_bSwim && fish.m_pAnimation->IsPlaying("swim0"));
}

TEST_F(SpecialFish, OnlyTheAnimatedFishRefusesAModelWithoutClips) {
  // Takes the ClipPlayer off the next body before the fish starts on it.
  NextPlayer(kType).DestroyComponent();
  EXPECT_FALSE(Start(Make<ZQ_SpecialAnimatedFish>()));
  EXPECT_THAT(TakeErrors(), testing::Contains(HasSubstr("都为null FishType:1")));
  NextPlayer(kType).DestroyComponent();
  const auto& fish = Spawn<ZQ_StandbyEffFish>();
  Step(5);
  EXPECT_EQ(fish.Status(), NORMAL_FISH_STATUS);
  TakeErrors();
}

TEST_F(SpecialFish, AStandbyFishSwitchesItsEffectsWithItsPhases) {
  GameObject& body = Equip({"standby0"});
  auto& fish = Spawn<ZQ_StandbyDisAppearEffFish>();
  EXPECT_EQ(EffectsOf(body), "swim");
  StepUntil([&] { return !fish.m_bSwim; });
  // Standing by adds its effect to that of swimming, whereas death puts its own in place of both.
  EXPECT_EQ(EffectsOf(body), "swim standby");
  fish.Dead(true, 0, 0);
  EXPECT_EQ(EffectsOf(body), "dead");
  EXPECT_FALSE(fish.m_fishRender->gameObject->ActiveSelf());
  StepsUntil(fish, FISH_DESTROY_STATUS);
  EXPECT_EQ(EffectsOf(body), "");
  // The same object starts a new life, which must show the model again that the death had hidden.
  ASSERT_TRUE(Start(fish));
  EXPECT_TRUE(fish.m_fishRender->gameObject->ActiveInHierarchy() && fish.m_pAnimation->IsPlaying("swim0"));
}

TEST_F(SpecialFish, TheQuickStandbyFishPlaysItsStandbyClipsAtDoubleSpeed) {
  Equip({"standby0"});
  auto& fish = Spawn<ZQ_StandbyEffFishNew>();
  StepUntil([&] { return !fish.m_bSwim; });
  EXPECT_EQ(Clips().GetSpeed(fish), 2 * fish.m_fAniSpeed);
  // The doubling has to end with the clip, or one standby would leave the fish hurried for good.
  StepUntil([&] { return fish.m_bSwim; });
  EXPECT_EQ(Clips().GetSpeed(fish), fish.m_fAniSpeed);
}

TEST_F(SpecialFish, OneThatStandsStillDuringItsClipsCatchesUpAfterwards) {
  struct Pausing : ZQ_StandbyFish {
    int missed = 0;
    void NormalUpdate() override {
      HoldAndCatchUp(
          m_bSwim, missed, [this] { ZQ_StandbyFish::NormalUpdate(); }, [this] { animationUpdate(); });
    }
    void OnPlayStandbyAnim() override { RedrawPeriod(20); }
  };
  Equip({"standby0"});
  auto& fish = Spawn<Pausing>();
  // A fish without pauses, spawned alongside as the measure of where the other should be.
  const ZQ_FishBase& plain = Spawn();
  StepUntil([&] { return !fish.m_bSwim; });
  // At least 100, so no second standby clip falls into the 35 steps that follow.
  EXPECT_THAT(fish.m_iChangeTime, testing::AnyOf(100, 120, 140));
  Step(5);
  // Five steps into the clip it is 5 frames behind. The clip lasts 13, so some 22 of the next 30
  // steps are left to make up the loss.
  EXPECT_EQ(fish.GetCurrentFrame(), plain.GetCurrentFrame() - 5);
  Step(30);
  EXPECT_EQ(fish.GetCurrentFrame(), plain.GetCurrentFrame());
}

TEST_F(SpecialFish, AnOrdinaryOneDropsAtOnceAndOneWithAShowWhenThatHasEnded) {
  Spawn<ZQ_SpecialAnimatedFish>().Dead(true, 0, 0);
  EXPECT_EQ(TakeDrops().size(), 1u);

  Row(kType).IsPerformFish = true;
  auto& fish = Spawn<ZQ_SpecialAnimatedFish>({.iNowFrameIndex = 100});
  Step(2);
  // Taken before the death, because the drop comes when the fish is already destroyed and must
  // still use this place.
  const Vec3 place = fish.ZQ_FishBase::GetDropPosition();
  fish.Dead(true, 30, 0);
  EXPECT_EQ(StepsUntil(fish, FISH_DESTROY_STATUS), 20);
  // A fish with a show pays when the container is told that the show has ended: the 30 handed to
  // Dead and the row's Score together.
  EXPECT_THAT(TakeDrops(), IsEmpty());
  container->HandleSpecialFishShowEnd(kType, fish.m_iMainID);
  EXPECT_EQ(TakeDrops().at(0).iPropNum, 30 + Row(kType).Score);
  EXPECT_EQ(fish.GetDropPosition(), place);
}

TEST_F(SpecialFish, ItGetsItsKillAfterTheGoldBurstAndIsNotUsedAgainBefore) {
  struct Presenter : ZQ_SpecialAnimatedFish, IHandleKillSpecialFish {
    int total = 0;
    void HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) override { total = info->notice.iTotalBet; }
  };
  Row(kType).IsUIFish = true;
  auto& fish = Spawn<Presenter>();
  // The kill's details must be in the dictionary under the fish's main id before they are due; the
  // second fish below has none and logs an error instead.
  container->mSpecialFishInfoDict[fish.m_iMainID] = std::make_shared<SpecialFishInfo>(
      KillSpecialFishDetailhNoticeDef{.iTotalBet = 700}, kType, SpeicalFishNoticeType::NORMAL_PROBABILITY);
  fish.Dead(true, 0, 0);
  Step(58);
  // After 58 steps the kill is still to come, and after 62 it has been handed over. Until then the
  // object mustn't be reusable, or the notice would reach its next life.
  EXPECT_FALSE(fish.total != 0 || fish.IsReusable());
  Step(4);
  EXPECT_TRUE(fish.total == 700 && fish.IsReusable());

  Spawn<Presenter>().Dead(true, 0, 0);
  Step(62);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("Error Empty SpecialFishInfo For FishType 1")));
}

TEST_F(InRoom, OnlyAFishThatHasDiedHidesTheAimIconAndOnlyUntilItIsGone) {
  constexpr int kWheelFish = 178;
  // A reference, so that both checks below read the count as it is then.
  const int& requests = ZQ_UIMediator::Instance()->DropPanel()->m_iNeedHideAimIcon;
  const auto leaves = Spawn(kWheelFish).As<ZQ_SpecialAnimatedFish>(),
             dies = Spawn(kWheelFish).As<ZQ_SpecialAnimatedFish>();
  leaves->bNeedHideAimIcon = dies->bNeedHideAimIcon = true;
  leaves->HandleOutBoard();
  Kill(dies);
  RunSeconds(0.8);
  // Both fish have the flag set, so a count of 1 shows that the leaving one asked for nothing.
  EXPECT_EQ(requests, 1);
  RunSeconds(0.6);
  EXPECT_EQ(requests, 0);
}

TEST_F(InRoom, ThePandaIsFuriousOnlyInHisShow) {
  const auto panda = Spawn(172).As<ZQ_PandaMan>();
  const Ref<GameObject> fury = panda->m_pFishBodyInfo->Find("172/fury");
  EXPECT_FALSE(fury->ActiveSelf());
  panda->PlayFirstEff();
  EXPECT_TRUE(fury->ActiveSelf());
  EXPECT_FALSE(panda->m_pFishBodyInfo->Find("172/ice_body")->ActiveSelf());
}

TEST_F(InRoom, WhatALifeAsksOfTheRoomCountsOnceAndEndsWithIt) {
  std::vector<bool> blocks;
  // The listener is a life of its own, so that it still hears the event raised as the other one
  // ends.
  FishLife life, listener;
  listener.Listen<EventTypes::BlockUIPopUpEvent>([&](const auto& event) { blocks.push_back(event.isBlock); });
  // Each request is made twice, yet the seat counts 1 and a single block is heard.
  for (int twice = 0; twice < 2; ++twice) {
    life.CountOnSeat(Me().m_iTableNumExtra);
    life.BlockPopUps();
    life.SlowTime(0.2f);
  }
  EXPECT_EQ(Me().m_bSpecialBombPlaying, 1);
  // Withdrawn first and ended afterwards: if End took it back again, the count would be -1 and not
  // 0.
  life.Withdraw(FishLife::Request::CountOnSeat);
  life.End();
  listener.End();
  EXPECT_EQ(Me().m_bSpecialBombPlaying, 0);
  EXPECT_EQ(Clock::TimeScale(), 1);
  EXPECT_THAT(blocks, ElementsAre(true, false));
}

}  // namespace
