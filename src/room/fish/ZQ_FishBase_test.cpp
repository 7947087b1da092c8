/*
 * Plays whole lives of fish on a staged room and checks what can be seen from outside: status,
 * place, look, drops, camera counts and sent messages. A case spawns a fish or starts a used one
 * again, advances it with Step or StepsUntil and often compares exact step counts, so moving a
 * counter before or after its check in the step code shows up here. Bodies and clips obtained
 * through NextBody or NextPlayer are prepared before the spawn that uses them. The later cases
 * turn to the clip manager, special kinds of fish, track updaters and the track tool.
 */
#include "data/fishdata/ZQ_FishAnimData.h"
#include "engine/core/Files.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "models/room/ZQ_GameFishData.h"
#include "net/InsideMsgUtil.h"
#include "net/RecordReader.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/FishRecords.h"
#include "net/records/room/HitRecords.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/kinds/ZQ_AllScreenBomb.h"
#include "room/fish/kinds/ZQ_Egg.h"
#include "room/fish/kinds/ZQ_GroupFish.h"
#include "room/fish/kinds/ZQ_ModelFish.h"
#include "room/fish/render/FishRenderer.h"
#include "room/fish/shoal/FishCreater.h"
#include "room/fish/tracks/EntityTrackUpdaters.h"
#include "testing/FishTest.h"

namespace {

using testing::ElementsAre;
using testing::Field;
using testing::HasSubstr;
using testing::IsEmpty;

using Look = FishRendererStates;

constexpr int kDeathSteps = 18;  // of the usual templates

// Counts itself on its layers' cameras.
struct CountedFish : ZQ_FishBase {
  std::map<FishLayer, int> counts;
  bool refuses = false;

  void CameraEvent(bool flag, bool isSwim) override {
    // Events that come in matching pairs leave 0, whichever layer they went to.
    counts[isSwim ? GetSwimLayer() : GetPerformLayer()] += flag ? 1 : -1;
  }
  bool SetFishInfo(const FishGeneralInfo& info, GameObject& parent) override {
    // Refuses only after the base has finished its start, so Refuse has the whole of it to undo.
    return ZQ_FishBase::SetFishInfo(info, parent) && (!refuses || Refuse());
  }
};

TEST_F(FishTest, SwimsAlongItsTrackAtItsDepthWithAnOutlineAroundIt) {
  ZQ_FishBase& fish = Spawn({.iFishType = 41, .iNowFrameIndex = 60});
  fish.SetFishDepth(3);
  Step(50);
  // Starting at frame 60, fifty steps at speed 1 lead to frame 110.
  const TrackPointDef due = fish.m_trackFish->GetTrackPointByIndex(110);
  EXPECT_LT(glm::distance(PlaceOf(fish), Vec2(due.fX, due.fZ)), 0.25f);
  EXPECT_GT(glm::dot(fish.GetRootNode()->Forward(), FromEuler({0, due.dAngleValue, 0}) * kForward), 0.98f);

  const Vec3 pixel = camera->WorldToScreenPoint(fish.GetRootNode()->Position());
  EXPECT_NEAR(pixel.z, 130, 0.01);
  ASSERT_EQ(fish.GetCollision().size(), 6u);
  for (const CollisionPoint& point : fish.GetCollision())
    EXPECT_LT(glm::distance(Vec2(point.x, point.y), Vec2(pixel)), 100);

  fish.SetFishDepth(0);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("鱼的深度必须大于0！")));
  EXPECT_EQ(fish.depthOffset, 3);
}

TEST_F(FishTest, OneThatALatecomerSeesInItsLastFrameFadesWhereItsTrackEnds) {
  ZQ_FishTrack track;
  track.Reset(kTrack, false);
  const int last = track.GetTrackPointSize() - 1;
  const ZQ_FishBase& fish = Spawn({.iNowFrameIndex = last});
  // The first step raises the count to the track's size, which is already the end; the other two
  // fall into the fading.
  Step(3);
  EXPECT_EQ(fish.Status(), FISH_OUT_BOARD_STATUS);
  const TrackPointDef end = track.GetTrackPointByIndex(last);
  EXPECT_LT(glm::distance(PlaceOf(fish), Vec2(end.fX, end.fZ)), 0.01f);
}

TEST_F(FishTest, AReusedFishTakesItsNewPlaceInTheFormationAndItsNewSideOfTheTable) {
  ZQ_FishBase& fish = Spawn({.iSubID = 1, .fXMov = 3});
  const Ref<GameObject> body = fish.GetRootNode();
  Step(13);
  fish.HandleOutBoard();
  StepsUntil(fish, FISH_DESTROY_STATUS);

  ZQ_FishBase& nearSide = Spawn();
  // From seat 2 the table is seen from the far side, while the fish spawned before keeps the near
  // side's view.
  me->m_iTableNumExtra = 2;
  ASSERT_TRUE(Start(fish, {.iSubID = 2, .fZMov = 1}));
  EXPECT_THAT(fish.GetCollision(), IsEmpty());
  Step(30);
  EXPECT_EQ(fish.GetRootNode(), body);
  // The old offset of 3 along x must be gone; the new 1 along z is added before both axes are
  // negated.
  EXPECT_LT(glm::distance(PlaceOf(fish), -(PlaceOf(nearSide) + Vec2(0, 1))), 0.001f);
  EXPECT_LT(glm::dot(body->Forward(), nearSide.GetRootNode()->Forward()), -0.999f);
  // One entry for each fish: the second start must not register the first fish twice.
  EXPECT_EQ(driver->OnUpdate.Count(), 2);
}

TEST_F(FishTest, LeavesAtTheEndOfItsTrackUnlessItCycles) {
  ZQ_FishBase& cycling = Spawn({.iNowFrameIndex = 12, .bCycle = true, .iFreeFishExistFrames = 20});
  ZQ_FishBase& fish = Spawn({.iNowFrameIndex = 12, .iFreeFishExistFrames = 20});
  EXPECT_EQ(cycling.GetCurrentFrame(), 0);
  EXPECT_EQ(StepsUntil(fish, FISH_OUT_BOARD_STATUS), 8);
  Step();
  EXPECT_EQ(LookOf(fish), Look::FadeOut);
  // One of the ten fading steps is done; nine remain, and the tenth step from here destroys it.
  EXPECT_EQ(StepsUntil(fish, FISH_DESTROY_STATUS), 10);
  EXPECT_FALSE(fish.GetRootNode()->ActiveSelf());

  Step(2);
  // It has made 21 steps by now: 8, 1, 10 and 2. The count wrapped to 0 at 20 and has gone on to
  // 1.
  EXPECT_EQ(cycling.GetCurrentFrame(), 1);
  table->m_screenStatus = ZQ_GameTableItem::ALL_FISH_LEAVE;
  EXPECT_EQ(StepsUntil(cycling, FISH_OUT_BOARD_STATUS), 1);
}

TEST_F(FishTest, AppearsAndLeavesByItsClips) {
  ClipPlayer& player = NextPlayer(1);
  player.AddClip(ClipOf(1.26f), "appear0");
  player.AddClip(ClipOf(0.5f), "leave0");
  ZQ_FishBase& fish = Make();
  fish.mHaveEnterAnim = fish.mHaveOutBoardAnim = true;
  ASSERT_TRUE(Start(fish));
  int departures = 0;
  fish.m_eventFishStartLeave.Add([&] { ++departures; });

  fish.Hit();
  EXPECT_FALSE(fish.CanBeLocked());
  // The clip of 1.26 seconds makes 25 steps, plus the one that starts it.
  EXPECT_EQ(StepsUntil(fish, NORMAL_FISH_STATUS), 26);
  fish.HandleFaceOut();
  EXPECT_EQ(StepsUntil(fish, FISH_OUT_BOARD_STATUS), 40);
  EXPECT_TRUE(player.IsPlaying("leave0"));
  // The leaving clip started in the same step as the status change, so its ten steps are counted
  // from here.
  EXPECT_EQ(StepsUntil(fish, FISH_DESTROY_STATUS), 10);
  EXPECT_EQ(departures, 1);

  EXPECT_EQ(StepsUntil(Spawn({.iTrackID = 7118}), NORMAL_FISH_STATUS), 95);
}

TEST_F(FishTest, AHitLastsTwoStepsAndFlashesOnceInFive) {
  ZQ_FishBase& fish = Spawn();
  // The hits fall at steps 0, 2, 4 and 6, and a flash needs five steps since the last one, so only
  // the first and the fourth show it.
  std::vector<bool> flashes;
  for (int i = 0; i < 4; ++i) {
    fish.Hit();
    flashes.push_back(LookOf(fish) == Look::Hit);
    EXPECT_TRUE(fish.CanBeLocked());
    EXPECT_EQ(StepsUntil(fish, NORMAL_FISH_STATUS), 2);
    EXPECT_EQ(LookOf(fish), Look::Normal);
  }
  EXPECT_THAT(flashes, ElementsAre(true, false, false, true));
}

TEST_F(FishTest, AFrozenFishStandsStillAndCannotBeHit) {
  ZQ_FishBase& fish = Spawn();
  Step(5);
  Freeze(fish);
  Step();
  const Vec2 place = PlaceOf(fish);
  fish.Hit();
  Step(30);
  EXPECT_EQ(PlaceOf(fish), place);
  EXPECT_EQ(fish.Status(), NORMAL_FISH_STATUS);
  EXPECT_EQ(LookOf(fish), Look::Freeze);
  EXPECT_FALSE(fish.m_pAnimation->IsPlaying());
  EXPECT_TRUE(fish.freezeObj->ActiveSelf());

  // The pause is read from the table's data, while the look and the clip belong to the fish, so
  // the thaw has to reach both.
  table->m_fishSpeStatusData->RemoveFishAllSpeStatus(fish.m_iMainID, 0);
  fish.RemoveSpeStatus(FREEZE_FISH_STATUS);
  Step();
  // Five steps before the freeze and one after it; the 31 paused ones add nothing.
  EXPECT_EQ(fish.GetCurrentFrame(), 6);
  EXPECT_TRUE(fish.m_pAnimation->IsPlaying("swim0"));
  EXPECT_FALSE(fish.freezeObj->ActiveSelf());
}

TEST_F(FishTest, ASlowedFishSwimsAtHalfSpeedAndDoesNotPassItsLookOnToItsNextLife) {
  ZQ_FishBase& fish = Spawn();
  Slow(fish);
  Step(10);
  EXPECT_EQ(fish.GetCurrentFrame(), 5);
  EXPECT_TRUE(fish.eff_jiansu->ActiveSelf());
  fish.Dead(true, 0, 0);
  StepsUntil(fish, FISH_DESTROY_STATUS);
  EXPECT_FALSE(fish.eff_jiansu->ActiveSelf());
}

TEST_F(FishTest, DiesAfterItsDelayWhereItWasAndPaysItsKiller) {
  ZQ_FishBase& fish = Spawn({.iFishType = 49, .iNowFrameIndex = 100});
  Step(2);
  table->m_iLastPos = me->m_iTableNumExtra;
  table->m_iLastShotId = 77;
  fish.Dead(true, 5, 3);
  // The table's last seat changes before the delay is over, yet the gold must go to the seat noted
  // at the kill.
  table->m_iLastPos = kOtherSeat;
  EXPECT_THAT(TakeDrops(), IsEmpty());
  EXPECT_EQ(StepsUntil(fish, DEAD_FISH_STATUS), 3);

  const Drops drops = TakeDrops();
  ASSERT_EQ(drops.size(), 1u);
  const PropGeneralInfo& gold = drops[0];
  // The fish is worth 100, of which the tax leaves 90; the 5 extra are not taxed, so 95 are paid
  // and 105 is the sum without tax.
  EXPECT_EQ(std::tie(gold.iPos, gold.iPropNum, gold.m_iGlodNumWithoutTax, gold.iBetValue, gold.iShotId),
            std::tuple(me->m_iTableNumExtra, 95, 105, 10, 77));
  EXPECT_LT(glm::distance(Vec2(gold.position), PlaceOf(fish) * 72.f * Vec2(1200 / 1280.f, 1)), 0.1f);

  // A dying fish refuses to leave, so all of its 18 death steps still follow.
  fish.Status(FISH_OUT_BOARD_STATUS);
  EXPECT_EQ(StepsUntil(fish, FISH_DESTROY_STATUS), kDeathSteps);
  EXPECT_EQ(ZQ_GlobalData::iKillFishNum, 1);
  EXPECT_THAT(Clips().m_lisFishAnimation, IsEmpty());
}

TEST_F(FishTest, DropsWhatItsKillNamesAndNothingOfThatInItsNextLife) {
  ZQ_FishBase& fish = Spawn();
  table->m_lisLastDeadFishInfo = {{.iMainID = fish.m_iMainID, .iPropOneId = 301, .iPropTwoId = 302, .iEquipmentID = 9}};
  const auto winnerOfExtras = std::make_shared<ZQ_GamePlayerNode>();
  table->m_ArrSPlayers[3] = winnerOfExtras;
  for (int i = 0; i < 5; ++i) fish.AddExtraDrop({.iPropID = 400 + i, .iPos = 3});
  fish.Dead(true, 0, 0);

  const Drops drops = TakeDrops();
  EXPECT_EQ(drops.back().PlayerGuid, winnerOfExtras->Guid());
  std::vector<std::string> seen;
  for (const PropGeneralInfo& drop : drops) {
    const Vec3 offset = glm::round(drop.position - drops[0].position);
    seen.push_back(fmt::format("{} to {} at {},{}", drop.iPropId, drop.iPos, offset.x, offset.y));
  }
  // After the gold the drops take seven places in turn, the centre and six around it; the eighth,
  // 404, is back at the centre. The extras carry their own seat 3.
  EXPECT_THAT(seen, ElementsAre("0 to 1 at 0,0", "301 to 1 at 0,0", "302 to 1 at 100,0", "9 to 1 at 50,100",
                                "400 to 3 at 50,-100", "401 to 3 at -100,0", "402 to 3 at -50,100",
                                "403 to 3 at -50,-100", "404 to 3 at 0,0"));

  StepsUntil(fish, FISH_DESTROY_STATUS);
  ASSERT_TRUE(Start(fish));
  fish.Dead(true, 0, 0);
  // BasicSetting has cleared the extra drops, so the gold is alone.
  EXPECT_EQ(TakeDrops().size(), 1u);
}

TEST_F(FishTest, TheLuckyBoxesTaxFreedomAndASilentKillerChangeTheGold) {
  table->m_iLastPos = me->m_iTableNumExtra;
  me->m_bWaitLuckyBox = true;
  table->m_lisLastDeadFishInfo = {{.iMainID = 902, .bIsKilledBySpeFish = true}};
  Spawn({.iFishType = 41, .iMainID = 902}).Dead(true, 500, 0);
  EXPECT_EQ(TakeDrops().at(0).iPropNum, 520) << "it is the win of a storm or a blast";
  table->m_lisLastDeadFishInfo.clear();
  Spawn({.iFishType = 41}).Dead(true, 500, 0);
  // The waiting box takes the 500 out of the drop and leaves the fish's own 20; the wait is over
  // with that.
  EXPECT_EQ(TakeDrops().at(0).iPropNum, 20);
  EXPECT_FALSE(me->m_bWaitLuckyBox);

  table->m_bIsLastFreeTax = true;
  Spawn({.iFishType = 49}).Dead(true, 0, 0);
  EXPECT_EQ(TakeDrops().at(0).iPropNum, 100);

  container->mPerformFishInfoDict[900] = std::make_shared<PerformFishInfo>(PerformFishInfo{.fishType = 1595});
  table->m_lisLastDeadFishInfo = {{.iMainID = 901, .uiNumbFishMainID = 900}};
  Spawn({.iMainID = 901}).Dead(true, 0, 0);
  // The kill names fish 900 as its cause, the performance noted under 900 has type 1595, and a
  // kill by that type drops nothing.
  EXPECT_THAT(TakeDrops(), IsEmpty());
}

TEST_F(FishTest, AWheelFishTellsOfItsDeathOnlyWhenAnotherSeatKilledIt) {
  for (const int seat : {kOtherSeat, me->m_iTableNumExtra}) {
    ZQ_FishBase& fish = Spawn();
    // Changed only after the start, so body and template are those of an ordinary fish.
    fish.m_iFishType = 95;
    fish.DeadPos(seat);
    fish.HandleRealDead();
  }
  EXPECT_THAT(socket->announced, ElementsAre("speFishDead 1 95"));
}

TEST_F(FishTest, TurnsToStoneByItsStatueOrUnderANet) {
  ZQ_FishBase& netted = Spawn();
  netted.ShowStoneDead();
  netted.Dead(true, 0, 0);
  EXPECT_TRUE(netted.GetRootNode()->Find("eff_627_net"));
  EXPECT_EQ(StepsUntil(netted, FISH_DESTROY_STATUS), kDeathSteps);
  EXPECT_FALSE(netted.GetRootNode()->Find("eff_627_net"));

  // The child 1_s makes this body one with a statue, which takes the place of model 1 until the
  // life ends.
  const Ref<GameObject> statue = GameObject::Create("1_s", &NextBody(1));
  ZQ_FishBase& fish = Spawn();
  fish.ShowStoneDead();
  fish.Dead(true, 0, 0);
  EXPECT_FALSE(fish.GetRootNode()->Find("1")->ActiveSelf());
  EXPECT_EQ(StepsUntil(fish, FISH_DESTROY_STATUS), 24);
  EXPECT_TRUE(fish.GetRootNode()->Find("1")->ActiveSelf() && !statue->ActiveSelf());
}

TEST_F(FishTest, TakesNoMorePerformanceValuesThanTheNoticeHolds) {
  KillSpecialFishDetailhNoticeDef notice{.iFishValues2 = {1, 2, 3, 4, 5, 6, 7, 8}, .iFishValues3 = {9, 10}};
  ZQ_FishBase fish;
  // The first value is the count and the rest follow in the next two arrays, which hold 16; larger
  // counts are cut to that and negative ones taken as none.
  for (const auto& [count, kept] : {std::pair(10, 10u), {99, 16u}, {-1, 0u}, {3, 3u}}) {
    notice.iFishValues1[0] = count;
    fish.InitPerformData(notice);
    EXPECT_EQ(fish.performPerTimeValues.size(), kept);
    if (count == 10) EXPECT_EQ(fish.performPerTimeValues.back(), 10);
  }
}

TEST_F(FishTest, EveryWayOutLeavesTheCamerasAsItFoundThem) {
  Row(1).SwimLayer = -1;
  Row(1).PerformLayer = 1;
  CountedFish& fish = Make<CountedFish>();
  const auto counted = [&] {
    return std::pair(fish.counts[ZQ_FishBase::FishLayer::Bottom], fish.counts[ZQ_FishBase::FishLayer::Top]);
  };
  ASSERT_TRUE(Start(fish));
  EXPECT_EQ(counted(), std::pair(1, 0));
  fish.Dead(false, 0, 0);
  // The second kill must not move the count from swimming to performing again.
  fish.Dead(false, 0, 0);
  EXPECT_EQ(counted(), std::pair(0, 1));
  StepsUntil(fish, FISH_DESTROY_STATUS);
  fish.Destory();
  EXPECT_EQ(counted(), std::pair(0, 0));

  const Ref<GameObject> body = fish.GetRootNode();
  fish.refuses = true;
  EXPECT_FALSE(Start(fish));
  // Refuse has already undone everything, so a second undoing must change nothing.
  fish.UndoSetUp();
  EXPECT_EQ(counted(), std::pair(0, 0));
  EXPECT_TRUE(!body && driver->OnUpdate.Empty() && Clips().m_lisFishAnimation.empty());

  fish.refuses = false;
  EXPECT_FALSE(Start(fish, {.iFishType = 999}));  // it has neither a template nor a row
  TakeErrors();
  EXPECT_EQ(fish.counts[ZQ_FishBase::FishLayer::Middle], 0);
  ASSERT_TRUE(Start(fish));
  Step(2);
  EXPECT_EQ(fish.GetCollision().size(), 6u);
}

TEST_F(FishTest, ALifeFreesWhatItTookOnceItHasEndedAndNoShowHoldsIt) {
  ZQ_FishBase& fish = Spawn();
  int calls = 0;
  const Ref<GameObject> borrowed = fish.life.Borrow("4_prefab");
  const Ref<GameObject> early = fish.life.Borrow("5_prefab");
  const Ref<GameObject> owned = fish.life.Own(GameObject::Create("spark"));
  fish.life.After(5, [&] { ++calls; });
  fish.life.Keep(Tweens::Delay(5, [&] { ++calls; }));
  fish.life.Free(early);
  // The hold carries the life's things past the end of the fish until Release.
  fish.life.Hold();

  fish.HandleOutBoard();
  StepsUntil(fish, FISH_DESTROY_STATUS);
  EXPECT_TRUE(owned && !fish.IsReusable());
  fish.life.Release();
  EXPECT_TRUE(!owned && fish.IsReusable());
  EXPECT_EQ(driver->GetGameObject("4_prefab"), borrowed);
  EXPECT_EQ(driver->GetGameObject("5_prefab"), early);
  // Freed early, it went back to the pool once; the end of the life must not return it a second
  // time.
  EXPECT_NE(driver->GetGameObject("5_prefab"), early);

  ASSERT_TRUE(Start(fish));
  fish.life.Keep(Tweens::Delay(5, [&] { ++calls; }));
  fish.KillEntity();
  RunSeconds(6);
  EXPECT_EQ(calls, 0);
}

TEST_F(FishTest, RunsAlongItsLegsUntilTooFewFramesAreLeft) {
  // The first leg ends at frame 11 with 1004 frames left, enough for another; the second at frame
  // 22 with 993, too few. That makes 22 recorded places.
  ZQ_FishBase& fish = Spawn({.iFreeFishExistFrames = 1015});
  fish.arrStartPos = {{0, 0, 0}, {10, 0, 5}};
  fish.arrEndPos = {{10, 0, 5}, {0, 0, 5}};
  fish.arrRot = {{0, 90, 0}, {0, 270, 0}};
  fish.SetLocalTrackInfo(0, 1);
  std::vector<Vec2> places;
  while (fish.Status() == NORMAL_FISH_STATUS) {
    fish.LogicUpdate();
    fish.UpdateLocalTrack();
    places.push_back(PlaceOf(fish));
  }
  ASSERT_EQ(places.size(), 22u);
  EXPECT_EQ(places[3], Vec2(4, 2));
  // Frame 14 is three frames into the second leg, which runs back from x 10.
  EXPECT_EQ(places[13], Vec2(7, 5));
}

TEST_F(FishTest, ClipSpeedsAlternateAndAQueuedClipFollows) {
  ClipPlayer& player = NextPlayer(1);
  player.AddClip(ClipOf(0.1f), "appear0");
  ZQ_FishBase& fish = Spawn();
  fish.ChangeSpeed(0.5f);
  fish.ChangeSpeed(0.25f);
  // The speed does not follow the argument: 0.25 leads to 1, and the 1 passed next leads to 0.5.
  EXPECT_EQ(player.State("swim0")->speed, 1);
  fish.ChangeSpeed(1);
  EXPECT_EQ(player.State("swim0")->speed, 0.5f);

  Clips().Play(fish, "appear0", "swim0");
  Clips().Play(fish, "missing");
  EXPECT_TRUE(player.IsPlaying("appear0"));
  EXPECT_EQ(Clips().GetCurAnimName(fish), "appear0");
  Step(6);
  EXPECT_TRUE(player.IsPlaying("swim0"));
  Clips().Play(fish, "");
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("animName is not null")));
}

TEST_F(FishTest, AnAnimatorFadesToTheNextClipAtOnce) {
  ClipPlayer& player = NextPlayer(1);
  player.gameObject->Add<StateAnimator>()->clips = player.clips;
  player.DestroyComponent();
  RunFrame();
  ZQ_FishBase& fish = Spawn();
  Clips().Play(fish, "dead0", "swim0");
  Step();
  EXPECT_TRUE(Clips().isPlay(fish, "swim0"));
  EXPECT_FLOAT_EQ(Clips().GetAnimTime(fish, "dead0"), 0.45f);
  fish.PauseAnim();
  EXPECT_FALSE(Clips().isPlay(fish, "swim0"));
}

TEST_F(FishTest, FrameListsLoopOrStopOnTheirLastFrame) {
  const auto data = ZQ_FishAnimManage::m_dicFishAnimData[1] = std::make_shared<ZQ_FishAnimData>();
  data->animNames = {"swim0", "dead0"};
  data->wrapModes = {2, 1};
  data->verties = {{{Vec3(0)}, {Vec3(1)}}, {{Vec3(5)}, {Vec3(6)}, {Vec3(7)}}};
  ClipPlayer& player = NextPlayer(1);
  const Ref<MeshFilter> mesh = player.gameObject->Add<MeshFilter>();
  player.DestroyComponent();
  RunFrame();
  ZQ_FishBase& fish = Spawn();
  const auto shown = [&](int steps) {
    std::string frames;
    while (steps-- > 0) {
      Clips().UpdateAnim();
      frames += mesh->vertices.empty() ? "-" : std::to_string(ToInt(mesh->vertices[0].x));
    }
    return frames;
  };
  // At half speed each of the two frames shows for two updates; nothing is shown before the first
  // change.
  EXPECT_EQ(shown(6), "-11001");  // at the base speed of a half
  Clips().ChangeSpeed(fish, 1);
  Clips().Play(fish, "dead0", "swim0");
  // The frame moves on before it is shown, so the list starts with 6 and not 5; after its last
  // frame the queued clip follows.
  EXPECT_EQ(shown(5), "67010");
  Clips().Play(fish, "dead0");
  // With nothing queued, mode 1 stays on the last frame, where mode 2 loops.
  EXPECT_EQ(shown(4), "6777");
  EXPECT_TRUE(Clips().GetBStop(fish));
}

TEST_F(FishTest, AModelFishSpinsAwayInFortyStepsAndIsWholeAgain) {
  ZQ_ModelFish& fish = Spawn<ZQ_ModelFish>({.iFishType = 14});
  EXPECT_EQ(LookOf(fish), Look::FadeIn);
  EXPECT_EQ(Clips().GetAnimTime(fish, "swim0"), 40);
  fish.Dead(true, 0, 0);
  Step(14);
  // Steps 14, 30 and 40 are looked at: it grows to 1.3, shrinks to 0.6 with a turn of 90 degrees,
  // and is gone.
  EXPECT_NEAR(fish.m_fishAnimTrans->LocalScale().x, 1.3f, 0.01);
  Step(16);
  EXPECT_NEAR(fish.m_fishAnimTrans->LocalScale().x, 0.6f, 0.01);
  EXPECT_NEAR(fish.m_fishAnimTrans->LocalEuler().y, 90, 0.1);
  EXPECT_EQ(LookOf(fish), Look::FadeOut);
  EXPECT_EQ(StepsUntil(fish, FISH_DESTROY_STATUS), 10);
  EXPECT_EQ(fish.m_fishAnimTrans->LocalScale(), Vec3(1));
  EXPECT_FLOAT_EQ(Clips().GetSpeed(Spawn<ZQ_SmallFish>({.iFishType = 8})), 0.6f);
}

TEST_F(FishTest, AnEggPlaysItsStandbyClipsInTurnInEveryLife) {
  ClipPlayer& player = NextPlayer(1);
  player.AddClip(ClipOf(0.1f), "standby0");
  player.AddClip(ClipOf(0), "standby1");
  ZQ_Egg& egg = Spawn<ZQ_Egg>();
  egg.Destory();
  ASSERT_TRUE(Start(egg));
  // The second start must not append the clips again, which would make four.
  EXPECT_EQ(egg.m_lisStandByAniName.size(), 2u);

  std::vector<std::string> played{"swim0"};
  while (played.size() < 6 && egg.Status() != FISH_DESTROY_STATUS) {
    Step();
    if (Clips().GetCurAnimName(egg) != played.back()) played.push_back(Clips().GetCurAnimName(egg));
  }
  EXPECT_THAT(played, ElementsAre("swim0", "standby0", "swim0", "standby1", "swim0", "standby0"));
}

TEST_F(FishTest, AGroupDiesAsOneAndKeepsItsBodyAndMembers) {
  const Ref<GameObject> body = GameObject::Create("group");
  // The name halo is no fish type, so four children yield three members.
  for (const char* name : {"1", "halo", "6", "6"})
    GameObject::Create(name, body)->SetLocalPosition({body->ChildCount(), 0, 0});
  driver->ReturnGameObject("41_prefab", body);
  ZQ_GroupFish& group = Spawn<ZQ_GroupFish>({.iFishType = 41, .iSubID = 7});
  const auto members = group.m_lisFish;
  ASSERT_EQ(members.size(), 3u);
  // The third member's id is the group's 7 times 100 plus 3.
  EXPECT_EQ(members[2]->GetFishEntityData().SubID, 703);
  group.Hit();
  EXPECT_EQ(LookOf(*members[0].As<ZQ_FishBase>()), Look::Hit);
  EXPECT_EQ(StepsUntil(group, NORMAL_FISH_STATUS), 1);

  group.Dead(true, 30, 0);
  std::vector<int> gold;
  for (const PropGeneralInfo& drop : TakeDrops()) gold.push_back(drop.iPropNum);
  // The group's worth of 20 and the 30 extra are paid in one drop.
  EXPECT_THAT(gold, ElementsAre(0, 50, 0));
  EXPECT_EQ(StepsUntil(group, FISH_DESTROY_STATUS), kDeathSteps + 1);
  EXPECT_TRUE(driver->OnUpdate.Empty());
  // The pool must hand out another body, as the group keeps this one for its next life.
  EXPECT_NE(driver->GetGameObject("41_prefab"), body);

  ASSERT_TRUE(Start(group, {.iFishType = 41}));
  EXPECT_EQ(group.m_lisFish.at(1).Get(), members[1].Get());
  EXPECT_TRUE(members[1]->GetRootNode()->IsBelow(*body));
  group.Status(FISH_OUT_BOARD_STATUS);
  Step();
  group.Dead(true, 30, 0);  // while it swims out
  EXPECT_THAT(TakeDrops(), ElementsAre(Field(&PropGeneralInfo::iPropNum, 50)));
  StepsUntil(group, FISH_DESTROY_STATUS);

  ASSERT_TRUE(Start(group, {.iFishType = 41}));
  // The killer's seat has to be taken, since DropBeforeLeaving pays only while KillerOf finds
  // someone there.
  table->m_ArrSPlayers[kOtherSeat] = std::make_shared<ZQ_GamePlayerNode>();
  table->m_iLastPos = kOtherSeat;
  group.Dead(true, 30, 9);
  group.Status(FISH_OUT_BOARD_STATUS);  // while it shudders
  EXPECT_THAT(TakeDrops(), Contains(Field(&PropGeneralInfo::iPropNum, 50)));
  StepsUntil(group, FISH_DESTROY_STATUS);
  EXPECT_TRUE(driver->OnUpdate.Empty() && Clips().m_lisFishAnimation.empty());
}

TEST_F(FishTest, OnlyItsKillerReportsTheFirstTwentyFishInABombsReach) {
  for (int i = 0; i < 25; ++i) container->m_lisFishs.push_back(&Spawn({.iNowFrameIndex = 100}));
  // A fish without gold is passed over, so ids 2 to 21 are the first twenty that count.
  container->m_lisFishs[0].As<ZQ_FishBase>()->_entityData.Gold = 0;
  ZQ_FishBase::m_iTotalDeadTimes[5] = 45;
  ZQ_AllScreenBomb& theirs = Spawn<ZQ_AllScreenBomb>({.iFishType = 5, .iNowFrameIndex = 100});
  ZQ_AllScreenBomb& mine = Spawn<ZQ_AllScreenBomb>({.iFishType = 5, .iNowFrameIndex = 100});
  Step();
  table->m_iLastPos = me->m_iTableNumExtra;
  mine.Dead(true, 0, 1);
  table->m_iLastPos = kOtherSeat;
  theirs.Dead(true, 0, 1);

  Step(45);
  // One step of shuddering and 44 of the 45 death steps have passed: the blast is shown, but
  // nothing has been sent.
  EXPECT_TRUE(mine.m_explsionObj && socket->types.empty());
  // One more step completes the 45, and 50 follow before the end.
  EXPECT_EQ(StepsUntil(mine, FISH_DESTROY_STATUS), 51);
  EXPECT_FALSE(mine.m_explsionObj);
  ASSERT_THAT(socket->types, ElementsAre(252));
  RecordReader reader(socket->last);
  const auto request = reader.Read<PerformBombReq>();
  EXPECT_EQ(request.iMainID, mine.m_iMainID);
  ASSERT_EQ(request.cFishCount, 20);
  std::set<int> ids;
  for (int i = 0; i < 20; ++i) ids.insert(reader.Read<UdpShotDeadFishInfoDef>().iFishMainID);
  EXPECT_EQ(std::tuple(ids.size(), *ids.begin(), *ids.rbegin()), std::tuple(20u, 2, 21));
}

TEST_F(FishTest, AComponentUpdaterKeepsTheFractionOfASlowedFishAndCountsThroughAPause) {
  ZQ_FishBase& fish = Spawn();
  Slow(fish);
  DefaultTrackUpdater updater;
  updater.OnFishResetInfo(fish, {.iTrackID = kTrack, .iNowFrameIndex = 300, .bCycle = true});
  updater.OnMonoUpdate();
  updater.OnMonoUpdate();
  const Vec3 start = updater.GetPosByFrameIndex(0);
  EXPECT_LT(glm::distance(PlaceOf(fish), Vec2(start.x, start.z)), 0.001f);
  updater.SetPause(true);
  // The count goes on while paused. At half speed twice the track's frames make one full round,
  // and the 7 updates over make 3.5 frames, read as 3.
  for (int i = 0; i < 2 * updater.GetTotalFrames() + 7; ++i) updater.OnLogicUpdate();
  EXPECT_EQ(updater.GetCurrentFrame(), 3);
}

TEST_F(FishTest, ALocalUpdaterGivesEachSegmentAnEqualShareOfTheFrames) {
  ZQ_FishBase& fish = Spawn();
  LocalTrackUpdater updater({{}, {.StartPos = {2, 0, 0}, .EndPos = {4, 0, 0}}, {}});
  std::vector<int> segments;
  updater.OnLocalTrackDataChanged = [&](int index) { segments.push_back(index); };
  updater.OnFishResetInfo(fish, {});
  updater.OnMonoUpdate();
  EXPECT_THAT(segments, IsEmpty());  // it has no frames

  updater.OnFishResetInfo(fish, {.iFreeFishExistFrames = 300});
  for (int frame = 0; frame < 300; ++frame) {
    updater.OnMonoUpdate();
    // Each segment has 100 frames, so frame 150 is halfway along the second, from 2 to 4.
    if (frame == 150) EXPECT_NEAR(PlaceOf(fish).x, 3, 0.001);
    updater.OnLogicUpdate();
  }
  EXPECT_THAT(segments, ElementsAre(0, 1, 2));
}

TEST_F(FishTest, TheTrackToolMarksEveryPointAndLogsAStandstill) {
  const std::filesystem::path home = files::DataFolder();
  files::SetDataFolder(home / "game/data");
  // It lies two folders above the data folder set before, where the tool looks for it; the second
  // line holds the big tracks' ids.
  ASSERT_TRUE(files::Write(home / "track.txt", "1||\n2|3\n"));
  ZQ_FishTrack track;
  track.Reset(kTrack, true);
  auto& points = track.m_vecTrackInfo->vTrackPoint;
  // Points 5 and 6 repeat point 4, which makes the two standstills logged below.
  points[6] = points[5] = points[4];

  const Ref<GameObject> host = GameObject::Create("tool");
  // Kept inactive until its fields are filled, as the tool does its work on activation.
  host->SetActive(false);
  const Ref<FishCreater> tool = host->Add<FishCreater>();
  tool->p0Go = tool->p1Go = tool->p2Go = GameObject::Create("marker");
  tool->bShowSpe = true;
  host->SetActive(true);
  EXPECT_EQ(tool->goList.size(), points.size());
  EXPECT_THAT(tool->bigTrackIDList, ElementsAre(2, 3));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("TrackID = 1, iCount = 2")));
  files::SetDataFolder(home);
}

}  // namespace
