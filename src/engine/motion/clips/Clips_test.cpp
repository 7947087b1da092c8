/*
 * Runs the clip players on objects built from a JSON template, and a timeline player by hand, and
 * checks what moves and which events arrive. Frames are simulated at 30 a second, so the expected
 * numbers follow from frame counts. The clip tests share three clips, most of whose effects are
 * read from the child `fin`; the timeline tests collect marker times in a receiver.
 */
#include "engine/content/Template.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;

class ClipTest : public EngineTest {
 protected:
  // An object with that component and three clips, and a child "fin".
  template <class Player>
  Ref<Player> Make(const std::string& fields = R"("enabled": true)") {
    // `fields` is spliced in with a comma after it, so it must hold at least one JSON member.
    // `slide` gets its length of 1 s from its last keys, `rest` pins x at 100, and `chain` calls
    // `Replay` at its very end. The track for `absent` has no target and must not disturb the
    // others.
    object = Template::Decode(R"({"name": "fish", "components": [{"type": ")" + TypeName(typeid(Player)) + "\", " +
                              fields + R"(, "clips": [
        {"name": "slide",
         "tracks": [{"path": "fin", "property": "position.x", "keys": [[0, 0], [1, 30]]},
                    {"path": "fin", "property": "SpriteRenderer.frame", "keys": [[0, 0], [1, 6]]},
                    {"path": "fin", "property": "material._Diss", "keys": [[0, 0], [1, 1]]},
                    {"path": "fin", "property": "alpha", "keys": [[0, 1], [1, 0]]},
                    {"path": "absent", "property": "scale", "keys": [[0, 2]]}]},
        {"name": "rest", "wrap": "Loop", "length": 0.5,
         "tracks": [{"path": "fin", "property": "position.x", "keys": [[0, 100]]}]},
        {"name": "chain", "length": 0.2, "events": [{"time": 0.2, "method": "Replay", "text": "rest"}]}]}],
        "children": [{"name": "fin", "components": [{"type": "SpriteRenderer"}]}]})")
                 ->Instantiate();
    return object->Get<Player>();
  }
  float FinX() const { return object->Find("fin")->LocalPosition().x; }

  Ref<GameObject> object;
  std::vector<std::string> notes;
};

TEST_F(ClipTest, AClipDrivesEveryKindOfPropertyAndEndsAtItsLength) {
  const auto player = Make<ClipPlayer>(R"("playOnEnable": true)");
  // Half a second is half of `slide`: x 15 of 30, frame 3 of 6.
  RunFrames(15);
  const auto fin = object->Find<SpriteRenderer>("fin");
  EXPECT_NEAR(FinX(), 15, 0.01);
  EXPECT_NEAR(fin->frame, 3, 0.01);
  EXPECT_NEAR(fin->color.a, 0.5, 0.01);
  EXPECT_NEAR(fin->material->GetFloat("_Diss"), 0.5, 0.01);
  // Frame 29 is still short of the end; the next one reaches it, and x is exactly 30 because the
  // last key is taken unmixed.
  RunFrames(14);
  EXPECT_TRUE(player->IsPlaying("slide"));
  RunFrames();
  EXPECT_FALSE(player->IsPlaying());
  EXPECT_EQ(FinX(), 30);
  EXPECT_FALSE(player->Play("unknown"));
}

TEST_F(ClipTest, DisablingFreezesAndReactivatingRestarts) {
  const auto player = Make<ClipPlayer>(R"("playOnEnable": true)");
  RunFrames(10);
  player->SetEnabled(false);
  RunFrames(10);
  player->SetEnabled(true);
  RunFrames();
  // Ten frames before the freeze and one after it give 11; after the restart one frame gives 1,
  // not 12.
  EXPECT_NEAR(FinX(), 11, 0.01);
  object->Restart();
  RunFrames();
  EXPECT_NEAR(FinX(), 1, 0.01);
}

TEST_F(ClipTest, ItPlaysBackwardAndCrossFades) {
  const auto player = Make<ClipPlayer>();
  player->State("slide")->speed = -1;
  // `Play` keeps a time set beforehand, so ten frames back from 1 s leave 2/3 s, or x 20.
  player->State("slide")->time = player->Length("slide");
  player->Play("slide");
  RunFrames(10);
  EXPECT_NEAR(FinX(), 20, 0.01);
  player->CrossFade("rest", 1.f / 3);
  RunFrames(5);
  // Five frames are half of the fade; `slide` has meanwhile gone back to 15 and mixes evenly with
  // 100.
  EXPECT_NEAR(FinX(), (15 + 100) / 2.0, 0.1);
  RunSeconds(2);
  EXPECT_TRUE(player->IsPlaying("rest"));
  EXPECT_FALSE(player->IsPlaying("slide"));
}

TEST_F(ClipTest, AnEventOnTheLastFrameMayStartTheNextClipAlsoOnAClone) {
  Make<ClipPlayer>()->Play("slide");
  const auto copy = Clone(*object)->Get<ClipPlayer>();
  // The copy has to run on states of its own, without the original.
  object->Destroy();
  object = copy->gameObject;
  copy->Play("chain");
  RunSeconds(0.4);
  EXPECT_TRUE(copy->IsPlaying("rest"));
  EXPECT_EQ(FinX(), 100);
}

TEST_F(ClipTest, AnAnimatorFollowsEntriesTriggersAndClipEnds) {
  const auto animator = Make<StateAnimator>(R"(
      "states": [{"name": "Idle", "clip": "rest", "tag": "Swim"}, {"name": "Fire", "clip": "slide"}],
      "entries": [{"to": "Fire", "integers": {"kind": 2}}],
      "transitions": [{"from": "Swim", "to": "Fire", "trigger": "Fire"}, {"from": "Fire", "to": "Idle"}])");
  animator->stateEntered.Add([&](const AnimatorStateInfo& state) { notes.push_back(state.name); });
  animator->stateExited.Add(
      [&](const AnimatorStateInfo& state) { notes.push_back("to " + animator->NextClip()->name); });
  animator->SetInteger("kind", 2);
  // No transition out of `Fire` uses this trigger, so it waits until `Idle`, tagged `Swim`, is
  // entered. The transition without a trigger follows the end of the clip.
  animator->SetTrigger("Fire");
  RunSeconds(3.3);
  EXPECT_THAT(notes, ElementsAre("Fire", "to rest", "Idle", "to slide", "Fire", "to rest", "Idle"));
  // Two runs of `slide` take 2 s, which leaves about 1.3 s for `rest`, or 2.6 passes of 0.5 s.
  EXPECT_GT(animator->Current().normalizedTime, 2);
}

TEST_F(ClipTest, ASkeletonCompletesOnceAPassAndReturnsToItsPose) {
  const auto skeleton = Make<SkeletonPlayer>(R"("animation": "rest", "loop": true)");
  skeleton->completed.Add([&](const std::string& name) {
    notes.push_back(name);
    if (notes.size() == 2) skeleton->SetAnimation(0, "slide", false);
  });
  // Two passes of `rest` and one of `slide` take about 2 s; the remaining time shows that `slide`
  // completes only once.
  RunSeconds(4);
  EXPECT_THAT(notes, ElementsAre("rest", "rest", "slide"));
  skeleton->SetToSetupPose();
  EXPECT_EQ(FinX(), 0);
}

struct Receiver : Component, IMarkerReceiver {
  void OnNotify(TimelinePlayer&, const TimelineMarker& marker) override { times.push_back(marker.time); }
  std::vector<double> times;
};

class TimelineTest : public EngineTest {
 protected:
  TimelineTest() {
    player->clock = TimelineClock::Manual;
    // The muted marker at 0.5 must appear in none of the lists expected below.
    player->timeline =
        Timeline::Decode(R"({"tracks": [{"markers": [{"time": 0}, {"time": 1}, {"time": 2}, {"time": 4}]},
                                                       {"muted": true, "markers": [{"time": 0.5}]}]})");
    player->Play();
  }
  std::vector<double> SentIn(double seconds) {
    player->Advance(seconds);
    return std::exchange(receiver->times, {});
  }

  Ref<TimelinePlayer> player = GameObject::Create("show")->Add<TimelinePlayer>();
  Ref<Receiver> receiver = player->gameObject->Add<Receiver>();
};

TEST_F(TimelineTest, MarkersAreSentWhenPassedButNotWhenJumpedOver) {
  // A marker at the exact end of a step is left for the next one.
  EXPECT_THAT(SentIn(1), ElementsAre(0));
  EXPECT_THAT(SentIn(0.5), ElementsAre(1));
  player->SetTime(3);
  EXPECT_THAT(SentIn(5), ElementsAre(4));
  EXPECT_EQ(player->GetState(), TimelinePlayer::State::Stopped);
}

TEST_F(TimelineTest, ItLoopsRunsBackwardAndHolds) {
  player->wrap = TimelineWrap::Loop;
  // 6.5 s is one pass of 4 s and 2.5 s of the next.
  EXPECT_THAT(SentIn(6.5), ElementsAre(0, 1, 2, 4, 0, 1, 2));
  player->speed = -1;
  EXPECT_THAT(SentIn(2), ElementsAre(2, 1));
  player->speed = 1;
  player->wrap = TimelineWrap::Hold;
  // From 0.5 it runs up to 4 and stays there, so the step after sends nothing.
  EXPECT_THAT(SentIn(9), ElementsAre(1, 2, 4));
  EXPECT_THAT(SentIn(1), ElementsAre());
  EXPECT_EQ(player->Time(), 4);
}

}  // namespace
