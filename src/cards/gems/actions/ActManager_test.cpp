/*
 * Checks the action lists frame by frame on a bare object: how a sequence passes from one action
 * to the next, how spawned actions overlap and are removed, where the curves are at given times,
 * and that a callback may clear the manager running it.
 */
#include "cards/gems/actions/ActManager.h"

#include "engine/scene/Frame.h"
#include "testing/EngineTest.h"

namespace {

class GemActions : public EngineTest {
 protected:
  Ref<GameObject> object = GameObject::Create("stone");
  Ref<ActManager> actions = object->Add<ActManager>();
};

TEST_F(GemActions, ASequenceRestsOneFrameBetweenItsActions) {
  int calls = 0;
  actions->Run(ActMoveTo(0.1f, {10, 0, 0}, true), ActCallBack([&] { ++calls; }));
  ASSERT_TRUE(RunUntil([&] { return object->LocalPosition() == Vec3(10, 0, 0); }));
  RunFrames();
  // This frame only erased the finished move; the callback starts in the next one and is erased in
  // the one after.
  EXPECT_EQ(calls, 0);
  RunFrames();
  EXPECT_EQ(calls, 1);
  RunFrames();
  EXPECT_TRUE(actions->m_listActSequence.empty());
}

TEST_F(GemActions, SpawnedActionsRunSideBySideUntilTheyEndOrAreRemoved) {
  const auto growing = std::make_shared<ActScaleTo>(0.8f, Vec3(3));
  actions->AddToSpawn({std::make_shared<ActMoveTo>(0, Vec3(5, 0, 0), false), growing,
                       std::make_shared<ActRotateTo>(0.8f, Vec3(0, 0, 360), true)});
  actions->RemoveAction(ActDelayTime(1));  // was never added
  RunSeconds(0.4);
  EXPECT_EQ(object->Position(), Vec3(5, 0, 0));
  EXPECT_EQ(actions->m_listActSpawn.size(), 2u);
  EXPECT_NEAR(object->LocalEuler().z, 180, 10);
  actions->RemoveAction(*growing);
  actions->RemoveAction(*growing);
  RunSeconds(0.5);
  // Removed halfway from 1 to 3, the scale stays near 2, while the rotation has gone on to its
  // full turn.
  EXPECT_NEAR(object->LocalScale().x, 2, 0.1);
  EXPECT_NEAR(object->Up().y, 1, 1e-4);
}

TEST_F(GemActions, CurvesFollowTheirFormulaAndStopAFrameShort) {
  actions->Run(ActParabolaMove(2, {0, -3000, 0}, {400, 1500, 0}, true));
  RunFrames(RoundToInt(1 / Frame::kSimulatedLength));
  // At t = 1 the height is 1500 × 1 - 3000 × 1² = -1500.
  EXPECT_LT(glm::distance(object->LocalPosition(), Vec3(400, -1500, 0)), 1);

  actions->Run(ActBezierMove(Vec3(0), {50, 100, 0}, {100, 0, 0}, true, 1, ActBezierMove::Ease::InQuad));
  RunFrames(RoundToInt(0.5 / Frame::kSimulatedLength));
  // Half the time, squared by the easing, is a rate of 0.25: x = 0.375 × 50 + 0.0625 × 100 = 25
  // and y = 0.375 × 100 = 37.5.
  EXPECT_LT(glm::distance(object->LocalPosition(), Vec3(25, 37.5, 0)), 0.1);
  RunSeconds(1);
  EXPECT_GT(object->LocalPosition().x, 90);
  EXPECT_LT(object->LocalPosition().x, 100);
}

TEST_F(GemActions, ACallbackMayEmptyItsOwnManager) {
  actions->AddToSpawn({std::make_shared<ActMoveTo>(0, Vec3(5), true), std::make_shared<ActMoveTo>(0, Vec3(7), true),
                       std::make_shared<ActCallBack>(Action(actions, &ActManager::RemoveAllAction))});
  RunFrames(2);
  // Spawned actions run from the last to the first, so the callback empties the list before either
  // move has started.
  EXPECT_EQ(object->LocalPosition(), Vec3(0));
}

}  // namespace
