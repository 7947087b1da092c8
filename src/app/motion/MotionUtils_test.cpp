#include "app/motion/AnimationUtil.h"
#include "app/motion/BezierUtil.h"
#include "app/motion/LineRendererUtil.h"
#include "app/motion/TimedLife.h"
#include "app/motion/TweenUtil.h"
#include "app/util/Delay.h"
#include "app/util/MathUtil.h"
#include "engine/core/Clock.h"
#include "engine/draw/LineRenderer.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "testing/EngineTest.h"
#include "ui/widgets/BezierMove.h"

namespace {

using namespace Common::Util;
using Common::UITool::BezierMove;
using testing::ElementsAre;

class MotionUtilTest : public EngineTest {
 protected:
  // Looks every half second, the first time after a quarter: "#" where it is active.
  static std::string Watch(GameObject& watched, int looks) {
    std::string seen;
    for (int i = 0; i < looks; ++i) {
      RunFrames(7);
      seen += watched.ActiveSelf() ? '#' : '.';
      RunFrames(8);
    }
    return seen;
  }
  template <class Kind>
  static std::string WatchTwoActivations() {
    GameObject& effect = *GameObject::Create("effect")->Add<Kind>()->gameObject;
    const std::string first = Watch(effect, 3);
    effect.Restart();
    return first + (effect.ActiveSelf() ? " # " : " . ") + Watch(effect, 3);
  }

  Ref<GameObject> object = GameObject::Create("object");
  int calls = 0;
  Action count = [this] { ++calls; };
};

TEST_F(MotionUtilTest, EachDelayHasItsOwnRuleForTheSecondActivation) {
  EXPECT_EQ(WatchTwoActivations<Delay>(), "..# # ..#");
  EXPECT_EQ(WatchTwoActivations<Framework::Components::Delay>(), "..# . ..#");
  EXPECT_EQ(WatchTwoActivations<DelayNew>(), "..# . ..#");
  EXPECT_EQ(WatchTwoActivations<DelayHide>(), "##. # ##.");
  EXPECT_EQ(WatchTwoActivations<DelayObject>(), "### # ..#");
  EXPECT_EQ(WatchTwoActivations<Simple_Delay>(), "..# # ###");
  EXPECT_EQ(WatchTwoActivations<DelayAfter>(), "### # ###");
}

TEST_F(MotionUtilTest, AFollowerStartsItsDelayWhenItsHeadAppears) {
  const auto head = object->Add<DelayAfter>();
  head->bFirstOpen = true;
  head->delayAfters = {GameObject::Create("follower")->Add<DelayAfter>()};
  EXPECT_EQ(Watch(*head->delayAfters[0]->gameObject, 5), "....#");
}

TEST_F(MotionUtilTest, StopDelayShowsForGoodUntilTheNextActivation) {
  const auto wing = GameObject::Create("wing", object);
  wing->Add<DelayNew>();
  const auto controller = object->Add<DelayController>();
  RunFrames(2);
  controller->StopDelay();
  EXPECT_EQ(Watch(*wing, 3), "###");
  wing->Restart();
  EXPECT_EQ(Watch(*wing, 3), "..#");
}

TEST_F(MotionUtilTest, LivesEndInRealTime) {
  Clock::SetTimeScale(0);
  object->Add<Framework::Components::AutoDestroy>()->m_fLife = 2;
  const auto flash = GameObject::Create("flash")->Add<Framework::Components::AutoDisappear>();
  flash->m_fLife = 1;
  EXPECT_EQ(Watch(*flash->gameObject, 3), "##.");
  EXPECT_TRUE(object);
  flash->SetVisible(true);
  flash->Rest();
  flash->SetEnabled(true);
  EXPECT_EQ(Watch(*flash->gameObject, 3), "##.");
  EXPECT_FALSE(object);
}

TEST_F(MotionUtilTest, ABezierMoveReplacesTheLastAndMayBeChained) {
  const auto fly = [&](Action then) {
    BezierMove::AddBezierMove(*object, {}, {1, 2, 0}, {2, 0, 0}, true, 1, BezierMove::Ease::InOutQuad, then);
  };
  fly([] { FAIL(); });
  fly([&] { fly(count); });
  RunFrames(15);
  EXPECT_NEAR(glm::distance(object->LocalPosition(), Vec3(1, 1, 0)), 0, 1e-4);
  RunSeconds(2);
  EXPECT_EQ(calls, 1);
  EXPECT_EQ(object->LocalPosition(), Vec3(2, 0, 0));
  EXPECT_FALSE(object->Get<BezierMove>());
}

TEST_F(MotionUtilTest, BezierUtilAddsMovesAndOneWithoutDurationArrivesAtOnce) {
  for (const int x : {1, 2})
    BezierUtil::Add(*object, {}, {}, {x, 0, 0}, false, 0, BezierMove::Ease(9), [&](auto) { ++calls; });
  RunFrames();
  EXPECT_EQ(calls, 2);
  EXPECT_EQ(object->Position().x, 2);
}

TEST_F(MotionUtilTest, WaitingForAClipEndsWithItOrAtOnceWithoutIt) {
  const auto player = object->Add<ClipPlayer>();
  player->AddClip(Clip::Decode(R"({"length": 1})"), "open");
  player->StartRoutine(AnimationUtil::PlayAndWaitForAnimFinish(player, "unknown", count));
  player->StartRoutine(AnimationUtil::PlayAndWaitForAnimFinish(player, count));
  RunFrames(29);
  EXPECT_EQ(calls, 1);
  RunFrames(3);
  EXPECT_EQ(calls, 2);
}

TEST_F(MotionUtilTest, SequencesRepeatTheLastDelayAndSkipWhatIsIncomplete) {
  const auto tweens = [&] {
    return std::vector{TweenUtil::TweenScale(*object, 2, 1), TweenUtil::DOLocalMoveX(*object, 3, 1)};
  };
  EXPECT_EQ(TweenUtil::TweenSequence(tweens(), std::vector{0.5f})->Duration(), 3);
  EXPECT_EQ(TweenUtil::TweenSequence(tweens(), std::vector<float>{})->Duration(), 2);
  EXPECT_FALSE(TweenUtil::TweenSequence({}, {}, count));
  const auto material = std::make_shared<Material>();
  TweenUtil::TweenMaterialOffsetSequence(material, {{1, 0}, {2, 0}, {3, 0}}, {1, 1}, std::vector(3, Ease::Linear),
                                         std::vector{count}, count);
  RunSeconds(4);
  EXPECT_EQ(material->mainTextureOffset.x, 2);
  EXPECT_EQ(calls, 2);
}

TEST_F(MotionUtilTest, Numbers) {
  EXPECT_EQ(MathUtil::Clamp(-1, 10, 0), 0);
  EXPECT_EQ(MathUtil::DivisionValue(4, 0, 1), -1.5);
  EXPECT_EQ(MathUtil::ByteToString(1023), "1023B");
  EXPECT_EQ(MathUtil::ByteToString(1048575), "1023KB");
  EXPECT_THAT(MathUtil::ByteToStringSplit(1 << 30), ElementsAre("1", "GB"));
  EXPECT_TRUE(MathUtil::CheckIfPointOnTheLineRight({3, 1}, {1, 0}, {3, 2}));
  EXPECT_FALSE(MathUtil::CheckIfPointOnTheLineRight({2, 1}, {1, 0}, {3, 2}));
  EXPECT_TRUE(MathUtil::CheckIfPointOnTheLineTop({2, 1.5}, {1, 0}, {3, 2}));
  EXPECT_FALSE(MathUtil::CheckIfPointOnTheLineTop({0, 9}, {1, 0}, {1, 2}));
  EXPECT_NEAR(glm::distance(MathUtil::GetRandPointInDistance({5, 5, 5}, 2, 2), Vec3(5)), 2, 1e-4);
}

TEST_F(MotionUtilTest, ACircleFollowsItsObject) {
  using Info = LineRendererUtil::LineRendererCircle3DInfo;
  const auto circle = LineRendererUtil::DrawCircle3D(std::make_shared<Info>(Info{{}, kRight, kUp}));
  circle->SetPosition({10, 0, 0});
  RunFrames();
  const std::vector<Vec3>& points = circle->Get<LineRenderer>()->positions;
  ASSERT_EQ(points.size(), 37u);
  EXPECT_EQ(points.front(), points.back());
  EXPECT_NEAR(points[18].x, 9, 1e-4);
}

}  // namespace
