/*
 * Steps single fish through their deaths without a room and checks what is visible at which step.
 * Most tests give the next body its clips or nodes before the spawn, then call Dead and count
 * steps until the fish is destroyed. The boundaries are checked to the step, because a body that
 * vanishes too late, or stays hidden for its next life, shows only there.
 */
#include "engine/draw/SpriteRenderer.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "room/bosses/eggs/EggFish.h"
#include "room/bosses/lavakun/ZQ_RongYanKun.h"
#include "room/bosses/machines/MachineFish.h"
#include "room/bosses/ruins/RuinFish.h"
#include "testing/FishTest.h"

namespace {

using DeathLooks = FishTest;

TEST_F(DeathLooks, AMachineVanishesBeforeItsEffectsEndAndIsWholeInItsNextLife) {
  NextPlayer(1).AddClip(ClipOf(3), "dead0");
  auto& fish = Spawn<ZQ_MachineSpeFish>();
  fish.Dead(true, 0, 0);
  const int steps = fish.m_iTotalDeadTimes.at(1);
  // Stops one step short of the moment at which the body goes, which is the effects' offset before
  // the end.
  Step(steps - fish.m_iDeadAnimeTimeOffset - 1);
  EXPECT_TRUE(fish.m_fishRender->gameObject->ActiveSelf());
  Step();
  EXPECT_FALSE(fish.m_fishRender->gameObject->ActiveSelf());
  EXPECT_EQ(StepsUntil(fish, FISH_DESTROY_STATUS), fish.m_iDeadAnimeTimeOffset);
  // The same fish is started again, and must undo the hiding of its last death.
  ASSERT_TRUE(Start(fish));
  EXPECT_TRUE(fish.m_fishRender->gameObject->ActiveInHierarchy());
}

TEST_F(DeathLooks, ASpiritsSecondBodyFadesStepByStep) {
  auto& fish = Spawn<ZQ_RuinSpecialEffFish>();
  fish.m_deadrender = GameObject::Create("1_1", fish.GetRootNode())->Add<SpriteRenderer>();
  std::vector<float> opacities;
  // Sets the death time by hand. The fade starts after 28 and takes a quarter each step: 29 gives
  // 0.75, 31 gives 0.25, and from 32 on nothing is left.
  for (fish.m_iCurDeadTime = 27; fish.m_iCurDeadTime <= 33; ++fish.m_iCurDeadTime) {
    fish.CheckMatAlphaDisappear(28, 28, 32, 0.25f);
    opacities.push_back(fish.m_deadrender->OwnMaterial()->GetColor().a);
  }
  EXPECT_THAT(opacities, testing::ElementsAre(1, 1, 0.75f, 0.5f, 0.25f, 0, 0));
}

TEST_F(DeathLooks, TheSmallGreenDragonDiesUntilItsEffectHasEnded) {
  GameObject& body = NextBody(1);
  const Ref<GameObject> effect = GameObject::Create("eff_dead", &body);
  effect->Add<ClipPlayer>()->AddClip(ClipOf(0.5f), "play");
  auto& fish = Spawn<ZQ_SmallGreenDragon>();
  fish.Dead(true, 0, 0);
  const int clip = fish.m_iTotalDeadTimes.at(1);
  // When the body's clip is over, the effect takes its place.
  Step(clip);
  EXPECT_TRUE(effect->ActiveSelf());
  EXPECT_FALSE(body.Find("1")->ActiveSelf());
  // The effect's half second lasts 25 more steps.
  EXPECT_EQ(StepsUntil(fish, FISH_DESTROY_STATUS), 25);
  // Both nodes are back as they were, ready for the next life.
  EXPECT_TRUE(body.Find("1")->ActiveSelf());
  EXPECT_FALSE(effect->ActiveSelf());
}

TEST_F(DeathLooks, TheMoltenWhaleStopsNoBulletsFarAwayNorWhenDead) {
  auto& whale = Spawn<ZQ_RongYanKun>();
  whale.m_iMoveFrame = 2;
  whale.m_iAniFrame = 100;
  // Not yet a target right after the spawn; five steps later it is.
  EXPECT_FALSE(whale.CanBeExplosion());
  Step(5);
  EXPECT_TRUE(whale.CanBeExplosion());
  whale.Dead(true, 0, 0);
  EXPECT_FALSE(whale.CanBeExplosion());
  EXPECT_FALSE(whale.CanBeLocked());
}

TEST_F(DeathLooks, TheMoltenWhaleDiesWhereItStandsAndTakesItsMusicAlong) {
  Layer().SetPosition({0, -84.3f, -17});
  // An offset inside the model, which must not shift the whale when it dies.
  GameObject::Create("root", NextBody(1).Find("1"))->SetLocalPosition({0, 0, -5.3f});
  int present = 0;
  // Appearing counts up and leaving counts down, so 0 at the end means that one followed the
  // other.
  EventUtils::AddListener<EventTypes::SpeciaFishEvent>([&](const auto& boss) { present += boss.isAppear ? 1 : -1; });
  auto& whale = Spawn<ZQ_RongYanKun>();
  whale.m_iMoveFrame = 2;
  whale.m_iAniFrame = 100;
  Step(5);
  EXPECT_EQ(present, 1);
  whale.Dead(true, 0, 0);
  EXPECT_LT(glm::distance(whale.GetRootNode()->Position(), whale.m_v3Pos), 0.01f);
  StepsUntil(whale, FISH_DESTROY_STATUS);
  EXPECT_EQ(present, 0);
}

}  // namespace
