/*
 * Runs component fish through whole lives in a room: entering, walking, freezing, dying, leaving
 * and being used again. The fixture puts a fish in the schedule, lets the container create it and
 * then moves time on in logic steps, each followed by its share of drawn frames. Counts of steps
 * are therefore the clock of these tests, and some allow one step either way.
 */
#include "room/fish/entity/ComponentFish.h"

#include <numeric>

#include "engine/content/Content.h"
#include "engine/motion/clips/StateAnimator.h"
#include "events/EventTypes.h"
#include "room/fish/ZQ_FishEffFollow.h"
#include "room/fish/entity/FishAnimatorController.h"
#include "room/fish/entity/FishBuffUpdater.h"
#include "room/fish/entity/TimelineFishEntity.h"
#include "room/fish/tracks/ITrackUpdater.h"
#include "room/schedule/ZQ_FishGroup.h"
#include "testing/FishTest.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using enum FishRendererStates;

constexpr int kLaserCrab = 1594;
constexpr int kBombCrab = 1595;
constexpr int kStrategist = 1586;
// The length of each fish's life in track frames.
constexpr int kFrames = 600;

class ComponentFishes : public FishTest {
 protected:
  Ref<ComponentFish> Add(int type, int age = 0) {
    // A new main ID for each fish lets FindFish tell it from earlier ones, even if the component
    // is the same.
    const FishGeneralInfo info{.iFishType = type, .iMainID = ++lastId};
    const auto record = std::make_shared<FishGeneralInfo>(info);
    record->iFreeFishExistFrames = kFrames;
    // An age above 0 stands for a fish that was already under way when the player joined.
    record->iNowFrameIndex = age;
    driver->AddFishGeneral(record, FishSource::RANDSWITCH);
    // The container creates the fish in its update, so it can't be found before this.
    container->Update();
    return container->FindFish(lastId, 0).As<ComponentFish>();
  }
  Ref<ComponentFish> Swimming(int type) {
    const Ref<ComponentFish> fish = Add(type);
    StepsUntil(*fish, NORMAL_FISH_STATUS);
    return fish;
  }
  void Step(int steps = 1) {
    while (steps-- > 0) {
      // The logic goes first, and the frames that follow show its result.
      container->Update();
      for (int i = 0; i < kFramesPerStep; ++i) RunFrame();
    }
  }
  int StepsUntil(const ComponentFish& fish, FishStatus status) {
    int steps = 0;
    // The limit keeps a fish that never gets to the status from hanging the test.
    for (; fish.Status() != status && steps < 1000; ++steps) Step();
    return steps;
  }
  static StateAnimator& AnimatorOf(const ComponentFish& fish) {
    return *fish.GetPrefabNode()->GetBelow<StateAnimator>();
  }
  static int FrameOf(ComponentFish& fish) { return fish.GetFishComponent<ITrackUpdater>()->GetCurrentFrame(); }
};

TEST_F(ComponentFishes, ACrabWalksThereAndBackInViewAndIsUsedAgain) {
  Row(kLaserCrab).ConvertAnimTime = 100'000;
  const Ref<ComponentFish> crab = Add(kLaserCrab);
  EXPECT_FALSE(crab->CanBeLocked());
  EXPECT_NEAR(StepsUntil(*crab, NORMAL_FISH_STATUS), 6, 1);
  std::vector<std::string> clips;
  for (const int frame : {100, 300, 500}) {
    // One step is one track frame, so from frame 6 it takes 94 steps to reach 100.
    Step(frame - FrameOf(*crab));
    clips.push_back(AnimatorOf(*crab).Current().name);
    for (const CollisionPoint& point : crab->GetCollision()) {
      EXPECT_TRUE((Rect{0, 0, 1280, 720}.Contains(Vec2(point.x, point.y)))) << frame;
    }
  }
  // Another clip at frame 300 than at 100 and 500 shows that it has turned round and back again.
  EXPECT_THAT(clips, ElementsAre("swim0", "swimLeft", "swim0"));
  StepsUntil(*crab, FISH_OUT_BOARD_STATUS);
  // Leaving starts six frames before the end, at 594, so the eight steps below go past the end of
  // the life.
  EXPECT_EQ(FrameOf(*crab), kFrames - 6);
  const Ref<GameObject> body = crab->GetPrefabNode();
  Step(8);
  EXPECT_FALSE(body->ActiveInHierarchy());

  // The same component and the same body come back for the second life, this time starting at
  // frame 500.
  EXPECT_EQ(Add(kLaserCrab, 500), crab);
  Step(10);
  EXPECT_EQ(crab->GetPrefabNode(), body);
  EXPECT_TRUE(body->ActiveInHierarchy());
  EXPECT_EQ(AnimatorOf(*crab).Current().name, "swim0");
}

TEST_F(ComponentFishes, PlayersOnOppositeSidesSeeACrabAtOppositePlaces) {
  std::vector<Vec3> places;
  std::vector<std::string> clips;
  for (const int seat : {0, 2}) {
    // The view depends on the player's own seat: from seat 2, x and z change sign and the crab
    // faces the other way.
    me->m_iTableNumExtra = seat;
    const Ref<ComponentFish> crab = Add(kLaserCrab, 100);
    Step(10);
    places.push_back(crab->GetRootNode()->Position());
    clips.push_back(AnimatorOf(*crab).Current().name);
  }
  EXPECT_NEAR(places[0].x, -places[1].x, 0.01);
  EXPECT_NEAR(places[0].z, -places[1].z, 0.01);
  EXPECT_THAT(clips, ElementsAre("swim0", "swimLeft"));
}

TEST_F(ComponentFishes, AStandingBossWaitsForItsBannerAppearsIdlesAndLeavesButALateJoinerSeesItSwim) {
  Row(kStrategist).DelayCreateTime = 2;
  int banners = 0;
  EventUtils::AddListener<EventTypes::ShowFishUIPanelEvent>([&](const auto&) { ++banners; });
  const Ref<ComponentFish> boss = Add(kStrategist);
  // With a delay of 2 it enters after about 40 steps. Halfway there the template is bound but
  // still hidden.
  Step(20);
  EXPECT_FALSE(boss->GetPrefabNode()->ActiveSelf());
  EXPECT_NEAR(StepsUntil(*boss, ENTER_SCREEN_STATUS), 20, 1);
  EXPECT_NEAR(StepsUntil(*boss, NORMAL_FISH_STATUS), 30, 1);
  Step(110);
  EXPECT_EQ(AnimatorOf(*boss).Current().tag, "StandBy");
  // Clearing makes a living boss play its way out, so it takes about 23 more steps to finish.
  container->ClearAllFish();
  Step();
  EXPECT_EQ(AnimatorOf(*boss).Current().name, "leave0");
  EXPECT_NEAR(StepsUntil(*boss, FISH_DESTROY_STATUS), 23, 1);

  // Waiting and appearing take about 40 + 30 = 70 steps, so at 200 both are over. It swims at
  // once, and the count of banners stays at 1.
  const Ref<ComponentFish> late = Add(kStrategist, 200);
  EXPECT_EQ(late->Status(), NORMAL_FISH_STATUS);
  Step();
  EXPECT_EQ(AnimatorOf(*late).Current().name, "swim0");
  EXPECT_EQ(banners, 1);
}

TEST_F(ComponentFishes, AHitFlashesAndAFreezeHoldsItUntilItIsLifted) {
  const Ref<ComponentFish> crab = Add(kLaserCrab);
  // Frozen while still fading in: the fade goes on first, and the ice shows when it is done.
  container->AddSpeStatus(lastId, 0, FREEZE_FISH_STATUS);
  EXPECT_EQ(crab->RendererState(), FadeIn);
  Step(10);
  EXPECT_EQ(crab->RendererState(), FishRendererStates::Freeze);
  EXPECT_TRUE(crab->GetPrefabNode()->Find("root/ice_body")->ActiveSelf());
  const int frame = FrameOf(*crab);
  // A hit on a frozen fish must change neither its look nor its frame.
  crab->Hit();
  Step(60);
  EXPECT_EQ(crab->RendererState(), FishRendererStates::Freeze);
  EXPECT_EQ(FrameOf(*crab), frame);

  container->RemoveSpeStatus(lastId, 0, FREEZE_FISH_STATUS);
  crab->Hit();
  Step();
  crab->Hit();
  EXPECT_EQ(crab->RendererState(), Hit);
  Step(2);
  EXPECT_EQ(crab->RendererState(), Normal);
  // Three steps have passed since the thaw, one and then two. The track goes on from where it
  // stopped and doesn't make up for the 60 frozen steps.
  EXPECT_EQ(FrameOf(*crab), frame + 3);
}

TEST_F(ComponentFishes, TheEventsOfAStandbyStopOneCrabAndShowItsFoamWhichAFreezeHides) {
  // Two of a kind, to show that the events of one animation reach only the fish that plays it.
  const Ref<ComponentFish> crab = Swimming(kLaserCrab), other = Swimming(kLaserCrab);
  const auto foams = [](const ComponentFish& fish) {
    const Ref<GameObject> foam = fish.GetPrefabNode()->FindDeep("foam");
    return foam && foam->ActiveInHierarchy();
  };
  crab->GetFishComponent<IFishAnimatorController>()->PlayStandByAnim();
  Step(6);
  const auto x = [&] { return crab->GetRootNode()->Position().x; };
  const float stoppedAt = x();
  EXPECT_TRUE(foams(*crab));
  EXPECT_FALSE(foams(*other));
  Step(10);
  EXPECT_EQ(x(), stoppedAt);
  crab->GetFishComponent<IFishBuffUpdater>()->AddBuff<FreezeBuff>();
  EXPECT_FALSE(foams(*crab));
  crab->GetFishComponent<IFishBuffUpdater>()->RemoveAllBuff();
  Step(30);
  EXPECT_GT(x(), stoppedAt);
  EXPECT_FALSE(crab->GetPrefabNode()->FindDeep("foam"));

  // Taken away in the middle of a standby, the crab must begin its next life at the start of its
  // path, with nothing left of the stop.
  crab->GetFishComponent<IFishAnimatorController>()->PlayStandByAnim();
  Step(2);
  container->ForceClearAllFish();
  Step();
  ASSERT_EQ(Swimming(kLaserCrab), crab);
  EXPECT_LT(x(), -9);
}

TEST_F(ComponentFishes, APlainOneDropsItsGoldAndItemsOnceAndIsGone) {
  Row(kLaserCrab).IsUIFish = false;
  const Ref<ComponentFish> crab = Swimming(kLaserCrab);
  // The record carries the crab's own main ID, which ties item 7 to this kill.
  table->m_lisLastDeadFishInfo = {{.iMainID = lastId}};
  table->m_lisLastDeadFishInfo[0].iPropOneId = 7;
  crab->AddExtraDrop({});
  crab->GetExtraDropList()[0].iPos = 3;
  crab->Dead(true, 120, 0);
  // The second death must add nothing: the three drops are the gold, item 7 and the extra one.
  crab->Dead(true, 120, 0);
  const Drops drops = TakeDrops();
  ASSERT_EQ(drops.size(), 3u);
  EXPECT_EQ(std::tuple(drops[0].iPropNum, drops[0].iBetValue, drops[0].iPos), std::tuple(120, 10, kOtherSeat));
  EXPECT_EQ(drops[1].iPropId, 7);
  EXPECT_EQ(drops[2].position - drops[0].position, Vec3(50, -100, 0));
  EXPECT_EQ(drops[2].iPos, 3);
  Step(2);

  ASSERT_EQ(Swimming(kLaserCrab), crab);
  crab->Dead(true, 5, 0);
  // Only gold this time. The extra drops were cleared for the new life, and the old record has
  // another main ID.
  EXPECT_EQ(TakeDrops().size(), 1u);
}

TEST_F(ComponentFishes, ItRefusesAStatusWithoutANodeAndEndsWithoutATemplate) {
  const Ref<ComponentFish> crab = Swimming(kLaserCrab);
  EXPECT_THROW(crab->Status(IDLE_STATUS), std::invalid_argument);
  // The refused status has left the old one in place.
  EXPECT_TRUE(crab->CanBeLocked());
  container->ForceClearAllFish();
  // A fish that is already finished must not be sent off to leave again.
  container->ClearAllFish();
  EXPECT_EQ(crab->Status(), FISH_DESTROY_STATUS);

  Content::Add("1586_prefab", "broken");
  Add(kStrategist);
  // A fish whose template can't be used is taken out of the room and leaves an error behind.
  EXPECT_THAT(container->m_lisFishs, IsEmpty());
  EXPECT_THAT(TakeErrors(), Contains("fish 1586 has no template"));
}

TEST_F(ComponentFishes, AKillNoticeGivesAtMostSixteenBursts) {
  const Ref<TimelineFishEntity> crab = Add(kBombCrab).As<TimelineFishEntity>();
  KillSpecialFishDetailhNoticeDef notice;
  notice.iFishValues2.fill(2);
  notice.iFishValues3.fill(3);
  // The first eight bursts come from the second array and the next eight from the third. A count
  // of 10 gives 8 * 2 + 2 * 3 = 22, and 99 is cut to 16, which gives 16 + 24 = 40. A negative
  // count gives none.
  for (const auto& [count, kept, sum] : {std::tuple(3, 3u, 6), {10, 10u, 22}, {99, 16u, 40}, {-1, 0u, 0}}) {
    notice.iFishValues1[0] = count;
    crab->InitPerformData(notice);
    EXPECT_EQ(crab->performPerTimeValues.size(), kept);
    EXPECT_EQ(std::accumulate(crab->performPerTimeValues.begin(), crab->performPerTimeValues.end(), 0), sum);
  }
}

TEST_F(ComponentFishes, EffectsKeepToTheirBones) {
  const Ref<GameObject> bone = GameObject::Create("bone"), near = GameObject::Create("near"),
                        on = GameObject::Create("on");
  near->SetPosition({1, 0, 0});
  near->Add<ZQ_FishEffFollow>()->FollowRoot = bone;
  on->SetPosition({5, 5, 5});
  const auto manager = GameObject::Create("manager")->Add<ZQ_FishEffFollowManager>();
  // Two roots but one follower: the mismatch is logged, and the pair that does exist still works.
  manager->FollowRoots = {bone, bone};
  manager->FollowTrans = {on};
  manager->bMove = manager->bKeepPosSame = true;
  // Lets the follower take its distance from the bone before the bone moves.
  RunFrames();
  bone->SetPosition({0, 2, 0});
  bone->SetEuler({0, 0, 90});
  RunFrames();
  // The distance of (1, 0, 0) turns with the bone by 90 degrees to (0, 1, 0), and added to (0, 2,
  // 0) it gives (0, 3, 0).
  EXPECT_NEAR(glm::distance(near->Position(), Vec3(0, 3, 0)), 0, 1e-4);
  EXPECT_EQ(on->Position(), bone->Position());
  EXPECT_TRUE(Logged("no match"));
}

}  // namespace
