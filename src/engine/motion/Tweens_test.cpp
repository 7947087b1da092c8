/*
 * Runs the tween engine frame by frame and checks where objects end up and which callbacks ran,
 * and in what order. The fixture gives each test a fresh object and a list, `notes`, to which the
 * callbacks made by `Note` add their word. The expected places follow from 30 frames a second, so
 * a linear tween of one second covers a thirtieth of its way in a frame. Besides value tweens, the
 * tests cover eases, curves, `Moves`, the widget tweens and their groups.
 */
#include "engine/motion/Tweens.h"

#include "engine/core/Clock.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Moves.h"
#include "engine/motion/TweenGroup.h"
#include "testing/EngineTest.h"

#if __has_feature(address_sanitizer)
#include <sanitizer/allocator_interface.h>
#endif

namespace {

using testing::ElementsAre;

class TweenTest : public EngineTest, public Object {
 protected:
  Action Note(std::string word) {
    return [this, word] { notes.push_back(word); };
  }
  void ExpectAt(Vec3 place) {
    EXPECT_LT(glm::distance(object->LocalPosition(), place), 0.01f) << X() << ", " << object->LocalPosition().y;
  }
  float X() const { return object->LocalPosition().x; }

  Ref<GameObject> object = GameObject::Create("object");
  std::vector<std::string> notes;
};

TEST_F(TweenTest, EasesMeetTheirEndsAndKnownPoints) {
  for (int ease = 0; ease <= int(Ease::Spring); ++ease) {
    EXPECT_NEAR(Eased(Ease(ease), 0), 0, 0.001) << ease;
    EXPECT_NEAR(Eased(Ease(ease), 1), 1, 0.001) << ease;
  }
  // An ease outside the enum counts as linear, hence 0.25 for 99.
  const std::pair<Ease, float> atAQuarter[] = {
      {Ease::InOutQuad, 0.125}, {Ease::OutCubic, 0.578125}, {Ease::InBack, -0.06414},    {Ease::InOutBack, -0.09968},
      {Ease::OutExpo, 0.82322}, {Ease::OutBounce, 0.47266}, {Ease::OutElastic, 0.91161}, {Ease(99), 0.25}};
  for (const auto& [ease, value] : atAQuarter) EXPECT_NEAR(Eased(ease, 0.25), value, 1e-4) << int(ease);
  EXPECT_FLOAT_EQ(Easing::clerp(350, 10, 0.5), 360);
}

TEST_F(TweenTest, ACurveFollowsItsTangentsAndIsLevelOutside) {
  // The later key stands first in the list. The slopes 0 and 4 are those of t squared, so the
  // cubic between the keys gives 1.5 squared.
  const auto curve = Curve::Of({{2, 4, 4, 4}, {0, 0, 0, 0}});  // t squared
  EXPECT_FLOAT_EQ(curve->Evaluate(1.5), 2.25);
  EXPECT_EQ(curve->Evaluate(-1), 0);
  EXPECT_EQ(curve->Evaluate(3), 4);
}

TEST_F(TweenTest, ItTakesItsStartAfterTheDelayAndCompletesOnce) {
  const Tween tween =
      Tweens::LocalMove(*object, {20, 0, 0}, 1).SetDelay(0.5).SetEase(Ease::Linear).OnComplete(Note("end"));
  RunFrames(10);
  // After 10 frames the delay of 0.5 still runs, so the tween will start from 10. Twenty more
  // frames leave it half done: 10 + 10 / 2 = 15.
  object->SetLocalPosition({10, 0, 0});
  RunFrames(20);
  ExpectAt({15, 0, 0});
  RunFrames(15);
  EXPECT_EQ(X(), 20);
  EXPECT_FALSE(tween);
  RunFrames(2);
  EXPECT_THAT(notes, ElementsAre("end"));
}

TEST_F(TweenTest, AGoneHandleLeavesTheNextUserOfItsMemoryAlone) {
  const Tween old = Tweens::Delay(1, Note("old"));
  old.Kill();
  // A killed state is reused only after a step, so this frame lets the new tween take it; the old
  // handle still carries the earlier serial.
  RunFrames();
  Tweens::Delay(0.1, Note("new"));
  old.Kill(true);
  RunSeconds(1.1);
  EXPECT_THAT(notes, ElementsAre("new"));
}

TEST_F(TweenTest, KillingCompletesOnlyWhenAskedAndDestructionNever) {
  Tweens::LocalMove(*object, {5, 0, 0}, 1).OnComplete(Note("completed"));
  Moves::ScaleTo(*object, Vec3(2), {.onComplete = Note("move")});
  Tweens::Kill(object, true);
  EXPECT_EQ(X(), 5);
  EXPECT_TRUE(Moves::Has(*object));
  Tweens::Scale(*object, Vec3(3), 1).OnComplete(Note("destroyed"));
  object->Destroy();
  RunSeconds(2);
  EXPECT_THAT(notes, ElementsAre("completed"));
}

TEST_F(TweenTest, LoopsRestartSwingBackOrAddUp) {
  for (const auto& [type, x] : {std::pair(LoopType::Restart, 2), {LoopType::Yoyo, 8}, {LoopType::Incremental, 12}}) {
    object->ResetLocal();
    const Tween tween = Tweens::LocalMove(*object, {10, 0, 0}, 1).SetEase(Ease::Linear).SetLoops(Tween::kForever, type);
    // 36 frames are one loop and 0.2 of the next: 2 after a restart, 10 - 2 on the way back, 10 +
    // 2 when loops add up.
    RunFrames(36);
    ExpectAt({x, 0, 0});
    tween.Kill();
  }
}

TEST_F(TweenTest, ASequenceKeepsItsOrderAlsoInOneLongStepAndPlaysBack) {
  const Tween sequence = Tweens::Sequence()
                             .AppendCallback(Note("first"))
                             .Append(Tweens::LocalMove(*object, {10, 0, 0}, 1).OnComplete(Note("there")))
                             .AppendInterval(1)
                             .Append(Tweens::LocalMove(*object, {10, 10, 0}, 1).SetEase(Ease::Linear))
                             .OnComplete(Note("end"))
                             .OnRewind(Note("back"))
                             .KeepAlive();
  // Covers the whole three seconds in one step, and `notes` must still show the members' callbacks
  // in their order.
  sequence.Complete();
  ExpectAt({10, 10, 0});
  sequence.PlayBackward();
  // Half a second back from the end leaves the last move at its middle. Without `KeepAlive` the
  // completed sequence would be gone by now.
  RunFrames(15);
  ExpectAt({10, 5, 0});
  RunSeconds(3);
  ExpectAt({0, 0, 0});
  EXPECT_THAT(notes, ElementsAre("first", "there", "end", "back"));
}

TEST_F(TweenTest, ALoopingSequenceCallsBackInEveryLoop) {
  Tweens::Sequence().AppendCallback(Note("a")).AppendInterval(0.2).AppendCallback(Note("b")).SetLoops(2);
  RunSeconds(1);
  EXPECT_THAT(notes, ElementsAre("a", "b", "a", "b"));
}

TEST_F(TweenTest, AFailingTweenEndsAndTheOthersGoOn) {
  Tweens::Float(0, 1, 1, [](float) { throw std::runtime_error("broken"); });
  Tweens::Delay(0.1, Note("other"));
  RunSeconds(0.5);
  // One error in half a second of frames: the tween ends with its first throw.
  EXPECT_EQ(TakeErrors().size(), 1u);
  EXPECT_THAT(notes, ElementsAre("other"));
}

TEST_F(TweenTest, OnlyUnscaledOnesRunWhileTimeStands) {
  Clock::SetTimeScale(0);
  Tweens::Delay(0.1, Note("scaled"));
  Tweens::Delay(0.1, Note("unscaled")).SetUnscaled();
  RunFrames(10);
  EXPECT_THAT(notes, ElementsAre("unscaled"));
}

TEST_F(TweenTest, LargeIntegersEndExactly) {
  int64_t gold = 0;
  // The end lies far beyond 2^53, where doubles skip whole numbers, so reaching it takes the
  // stored integer and not an interpolated one.
  Tweens::Integer(3, INT64_MAX / 3, 0.2, [&](int64_t value) { gold = value; });
  RunSeconds(0.3);
  EXPECT_EQ(gold, INT64_MAX / 3);
}

TEST_F(TweenTest, APathKeepsAnEvenSpeedAndReachesItsEnd) {
  Tweens::Path(*object, {{10, 0, 0}, {10, 30, 0}}, 1).SetEase(Ease::Linear);
  RunFrames(15);
  // Half of the length 10 + 30 is 20: the first side and 10 of the second.
  ExpectAt({10, 10, 0});
  for (const PathType type : {PathType::Smooth, PathType::Bezier}) {
    // `int(type)` gives the two paths different ends, 1 and 2, so the second can't pass by resting
    // where the first stopped.
    Tweens::Path(*object, {{1, 5, 0}, {4, 5, 0}, {int(type), 0, 0}}, 1, {.type = type});
    RunSeconds(1.1);
    ExpectAt({int(type), 0, 0});
  }
}

TEST_F(TweenTest, SwingsStrayAndEndWhereTheObjectHasGotTo) {
  Tweens::ShakePosition(*object, Vec3(3), 1);
  RunFrames(3);
  EXPECT_GT(glm::length(object->LocalPosition()), 1);
  RunSeconds(1);
  EXPECT_EQ(object->LocalPosition(), Vec3(0));

  Moves::PunchPosition(*object, {0, 5, 0}, {.time = 3});
  Moves::MoveTo(*object, {40, 0, 0}, {.speed = 80, .onComplete = Note("arrived")});
  RunSeconds(0.6);
  EXPECT_THAT(notes, ElementsAre("arrived"));
  RunSeconds(3);
  // The punch outlasts the move, which takes half a second, and has to settle at 40 and not at the
  // 0 where it began.
  ExpectAt({40, 0, 0});
}

TEST_F(TweenTest, AMoveRestsWhileItsObjectIsInactive) {
  Moves::RotateBy(*object, {0, 0, 1}, {.ease = Ease::Linear});
  RunFrames(20);
  object->SetActive(false);
  RunFrames(5);
  // The amount counts whole turns: 20 of 30 frames make 240 degrees, and the 5 inactive frames add
  // nothing.
  EXPECT_NEAR(object->LocalEuler().z, 240, 0.1);
}

#if __has_feature(address_sanitizer)
TEST_F(TweenTest, StartingAllocatesNothingOnceWarm) {
  const auto startMany = [&] {
    for (int i = 0; i < 300; ++i)
      Tweens::LocalMove(*object, Vec3(i), 0.1).OnComplete({object, &GameObject::ResetLocal});
  };
  startMany();
  // Lets the first batch finish, so that the second, equally large, can use its states again.
  RunSeconds(0.2);
  static thread_local int allocations = 0;
  __sanitizer_install_malloc_and_free_hooks([](const volatile void*, size_t) { ++allocations; },
                                            [](const volatile void*) {});
  startMany();
  EXPECT_EQ(allocations, 0);
}
#endif

TEST_F(TweenTest, AWidgetTweenTurnsRoundWhereItIsAndFinishesInBothDirections) {
  const auto tween = PositionTween::Begin(*object, 1, {30, 0, 0});
  tween->finished.Add(Note("finished"));
  RunFrames(20);
  // Turns back from 20: 5 frames lead to 15, and 15 more to the start.
  tween->PlayReverse();
  RunFrames(5);
  ExpectAt({15, 0, 0});
  RunFrames(15);
  EXPECT_EQ(notes.size(), 1u);
  EXPECT_FALSE(tween->Enabled());
  tween->delay = 1;
  tween->PlayForward();
  RunFrames(45);
  ExpectAt({15, 0, 0});
  tween->style = TweenStyle::PingPong;
  // The delay took 30 of the 45 frames before, so this makes 35 frames along a way of 30: 5 back
  // from the end. Swinging to and fro doesn't count as finishing.
  RunFrames(20);
  ExpectAt({25, 0, 0});
  EXPECT_EQ(notes.size(), 1u);
}

TEST_F(TweenTest, AGroupFinishesWithItsSlowestMemberEachTime) {
  const auto group = object->Add<TweenGroup>();
  group->includeChildren = true;
  group->finished.Add(Note("group"));
  PositionTween::Begin(*object, 0.2, {1, 0, 0});
  ScaleTween::Begin(*GameObject::Create("child", object), 1, Vec3(2));
  // Put in another group, so its 60 seconds don't hold up the rest.
  RotationTween::Begin(*object, 60, {0, 0, 90})->group = 1;
  for (const size_t round : {0, 1}) {
    group->Play();
    // The child's scale is the slowest at 30 frames, so one frame earlier nothing may be reported,
    // in either round.
    RunFrames(29);
    EXPECT_EQ(notes.size(), round);
    RunFrames();
    EXPECT_EQ(notes.size(), round + 1);
  }
}

}  // namespace
