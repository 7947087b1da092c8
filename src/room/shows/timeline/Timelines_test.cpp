/*
 * Plays small timelines decoded from JSON and checks what they raise and show. Most tests build
 * one show through `Make`, fill in its running order and step it with `PlayOut` or `Advance`. The
 * fixture's listeners write jumps and events into one string, so a single comparison covers both
 * what was raised and in which order. Others look at the lamp, the fin, the camera or the pace of
 * play.
 */
#include "engine/content/Template.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Frame.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "room/camera/CameraShakeService.h"
#include "room/shows/timeline/EffectTracks.h"
#include "room/shows/timeline/TimeLineEventHandler.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"
#include "room/shows/timeline/TimeLineTriggers.h"
#include "room/shows/timeline/TimeLineUtil.h"
#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using namespace EventTypes;

// The sections A, B and C last a second each, and each raises its name half-way. "C0" is raised as C begins.
constexpr std::string_view kSections = R"(
  {"type": "TimeEventTrack", "markers": [
    {"type": "SendEvent", "time": 0.5, "EventName": "TimeLineFishCustomEvent", "EventParameters": [{}, {}, {}, {"parameter": "A"}]},
    {"type": "SendEvent", "time": 1.5, "EventName": "TimeLineFishCustomEvent", "EventParameters": [{}, {}, {}, {"parameter": "B"}]},
    {"type": "SendEvent", "time": 2.0, "EventName": "TimeLineFishCustomEvent", "EventParameters": [{}, {}, {}, {"parameter": "C0"}]},
    {"type": "SendEvent", "time": 3.0, "EventName": "TimeLineFishPerformEndEvent", "EventParameters": [{}, {}, {}]}]},
  {"type": "SwitchTrack", "name": "lamp", "binding": "lamp", "clips": [{"start": 2, "duration": 1}]},
  {"type": "MotionTrack", "binding": "fin", "clips": [{"type": "MotionClip", "start": 1, "duration": 0.5,
    "clip": {"tracks": [{"property": "position.x", "keys": [[0, 10], [0.5, 20]]}]}}]},
  {"type": "TimeLineJumpTrack", "clips": [
    {"type": "TimeLineJumpClip", "start": 0, "template": {"JumpName": "A"}},
    {"type": "TimeLineJumpClip", "start": 1, "template": {"JumpName": "B"}},
    {"type": "TimeLineJumpClip", "start": 2, "template": {"JumpName": "C"}}]})";

class Timelines : public EngineTest, public Object {
 protected:
  // A jump is written as ">A ", a fish's event as its content, and the end of a performance as
  // "end" with the main id, so "end7 " comes from the show stamped with 7.
  Timelines() {
    EventUtils::AddListener<OnTimeLineJumpEvent>(
        {this, [this](const auto& jump) { heard += ">" + jump.jumpClipName + " "; }});
    EventUtils::AddListener<TimeLineFishCustomEvent>(
        {this, [this](const auto& event) { heard += event.content + " "; }});
    EventUtils::AddListener<TimeLineFishPerformEndEvent>(
        {this, [this](const auto& end) { heard += "end" + end.mainid + " "; }});
  }

  // The lamp starts inactive and the fin unmoved, so that a change made by a track can be told
  // from the state before it. `components` is pasted behind the last entry of a JSON list and must
  // therefore begin with a comma.
  static std::shared_ptr<Template> ShowOf(std::string_view tracks, std::string_view components = "") {
    return Template::Decode(
        fmt::format(R"({{"name": "show", "children": [{{"name": "lamp", "active": false}}, {{"name": "fin"}}],
      "components": [{{"type": "TimelinePlayer", "clock": "Manual", "timeline": {{"tracks": [{}]}}}},
                     {{"type": "TimeLineJumpHandler"}}, {{"type": "TimeLineEventHandler"}}{}]}})",
                    tracks, components));
  }
  void Make(std::string_view tracks, std::string_view components = "") {
    show = ShowOf(tracks, components)->Instantiate();
    player = show->Get<TimelinePlayer>();
    jumps = show->Get<TimeLineJumpHandler>();
    // Stamped only after the show is instantiated, since the handler collects its copies of the
    // markers in `Awake`. The empty parameters at the front of the markers leave room for these
    // three values.
    show->Get<TimeLineEventHandler>()->Stamp(161, 7, 0);
  }
  std::string PlayOut(double frame) {
    player->Play();
    // The limit on the steps ends the test even if a section would repeat for ever.
    for (int i = 0; i < 1000 && player->GetState() == TimelinePlayer::State::Playing; ++i) player->Advance(frame);
    // Empties the string as well, so each run is compared alone.
    return std::exchange(heard, "");
  }

  Ref<GameObject> show;
  Ref<TimelinePlayer> player;
  Ref<TimeLineJumpHandler> jumps;
  std::string heard;
};

TEST_F(Timelines, SectionsPlayInTheGivenOrderAndNoFrameIsTooLongForAMarker) {
  Make(kSections);
  // With no entries in the order the timeline plays straight through.
  EXPECT_EQ(PlayOut(0.1), "A B C0 end7 ");
  int asked = 0;
  // B has a count of 2 and plays three times. C is asked twice: the first answer is false and
  // repeats it, the second is true.
  jumps->AddJumpCount("B", 2).AddJumpClip("A").AddJumpAction(
      "C", [&] { return ++asked == 2; }, [&] { asked = 0; });
  // The same text is expected in each round, so counts and `asked` must be reset at every start.
  // The last step is far longer than the whole show, yet no marker may be lost. "C0" lies at 2.0,
  // where B ends, and must not be heard until C is entered.
  for (const double frame : {1 / 60.0, 0.7, 30.0}) {
    EXPECT_EQ(PlayOut(frame), ">B B B B >A A >C C0 C0 end7 ") << frame;
  }
}

TEST_F(Timelines, AnUnknownSectionIsPassedOverAndAFailingConditionLetsPlayGoOn) {
  Make(kSections);
  const auto fail = []() -> bool { throw std::runtime_error("broken"); };
  // A throws in its condition, which counts as true, so it plays just once. Z is logged and raises
  // no jump event, and B is not heard because C begins at 2.
  jumps->AddJumpAction("A", fail, nullptr).AddJumpClip("Z").AddJumpClip("C");
  EXPECT_EQ(PlayOut(0.1), ">A A >C C0 end7 ");
  EXPECT_THAT(TakeErrors(), ElementsAre("Time jump act error => broken", HasSubstr("no section \"Z\"")));
}

TEST_F(Timelines, OneThatBeginsAfterTheAnimationStepIsSeenAtItsBeginning) {
  Make(kSections);
  jumps->AddJumpClip("B");
  // Play starts during the layout phase, and no time is advanced by hand. The fin must already
  // stand at 10, the first key of the motion clip that begins with B at 1.
  Frame::On(Frame::Phase::Layout).Add({this, [this] { player->Play(); }});
  RunFrames();
  EXPECT_FLOAT_EQ(show->Find("fin")->LocalPosition().x, 10);
}

TEST_F(Timelines, ThePictureFollowsTheTimeAndNothingBehindATurnIsSeen) {
  Make(kSections);
  const auto finX = [&] { return show->Find("fin")->LocalPosition().x; };
  jumps->AddJumpCount("B", 1).AddJumpClip("A").AddJumpClip("C");
  player->Play();
  player->Advance(0.25);
  // B begins at 1, so the time is now 1.25, half-way between the keys 10 and 20.
  EXPECT_FLOAT_EQ(finX(), 15);
  player->Advance(0.5);
  // At 1.75 the motion clip is over, and the fin stays at its last key.
  EXPECT_FLOAT_EQ(finX(), 20);
  player->Advance(0.5);
  // The step would reach 2.25, but B ends at 2 and repeats. The picture is that of its start at 1,
  // without the remaining 0.25, and the lamp, whose clip begins at 2, stays dark.
  EXPECT_FLOAT_EQ(finX(), 10);
  EXPECT_FALSE(show->Find("lamp")->ActiveSelf());
  // Even a step of 5 goes no further than the next turn. This one shows the start of A, where no
  // motion clip holds the fin, and the next one the start of C, where the lamp is lit.
  player->Advance(5);
  EXPECT_FLOAT_EQ(finX(), 0);
  player->Advance(5);
  EXPECT_TRUE(show->Find("lamp")->ActiveSelf());
  player->Stop();
  // Stopping gives back the state from before the play.
  EXPECT_FALSE(show->Find("lamp")->ActiveSelf());
  EXPECT_FLOAT_EQ(finX(), 0);

  // Muted before `Play`, as it counts only for graphs built afterwards. At 2.5 the lamp would
  // otherwise be lit.
  TimeLineUtil::SetTrackState(*player, true, {"lamp"});
  jumps->OverrideJumpDataList({{"C"}});
  player->Play();
  player->Advance(0.5);
  EXPECT_FALSE(show->Find("lamp")->ActiveSelf());
}

TEST_F(Timelines, TwoShowsOfOneTemplateRaiseTheirOwnEvents) {
  const auto source = ShowOf(kSections);
  const std::array shows{source->Instantiate(), source->Instantiate()};
  for (int i = 0; i < 2; ++i) shows[i]->Get<TimeLineEventHandler>()->Stamp(161, i + 1, 0);
  // Only the first marker of that name on the track is silenced, so the second show loses A but
  // keeps B and C0. The first show still raises A, which proves that the flag is set on a copy.
  shows[1]->Get<TimeLineEventHandler>()->SetSentEvent("TimeLineFishCustomEvent", false);
  player = shows[0]->Get<TimelinePlayer>();
  EXPECT_EQ(PlayOut(1), "A B C0 end1 ");
  player = shows[1]->Get<TimelinePlayer>();
  EXPECT_EQ(PlayOut(1), "B C0 end2 ");
}

TEST_F(Timelines, AMarkerThatFitsNoEventIsLoggedAndPlayGoesOn) {
  Make(R"({"type": "TimeEventTrack", "markers": [
    {"type": "SendEvent", "time": 0, "EventName": "Nothing"},
    {"type": "SendEvent", "time": 1, "EventName": "TimeLineFishPerformEndEvent", "EventParameters": [{}, {}]},
    {"type": "SendEvent", "time": 2, "EventName": "TimeLineFishPerformEndEvent", "EventParameters": [{}, {}, {}]}]})");
  // The first marker names an unknown event and the second has two parameters where three are
  // needed. Both are logged, and the third is still raised.
  EXPECT_EQ(PlayOut(1), "end7 ");
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("no such event"), HasSubstr("2 texts")));
}

TEST_F(Timelines, ShakeClipsMoveTheCameraOnlyWhileTheyLast) {
  const Ref<GameObject> eye = GameObject::Create("eye");
  eye->Add<CameraShakeService>()->AddCamera(eye->Add<Camera>());
  Make(R"({"type": "CameraShakeTrack", "clips": [
    {"type": "CameraShakeClip", "start": 0, "duration": 2, "easeOut": 1, "template": {"Magnitude": 2}},
    {"type": "CameraShakeClip", "start": 1, "duration": 2, "easeIn": 1, "template": {"Magnitude": 4}}]})");
  player->Play();
  player->Advance(1.5);
  RunFrames(2);
  // At 1.5 the first clip is half eased out and the second half eased in, so their magnitudes give
  // 2 * 0.5 + 4 * 0.5 = 3.
  EXPECT_NEAR(glm::length(eye->LocalPosition()), 3 * 10 * 0.015 / 2, 1e-4);
  show->SetActive(false);
  // Switching the show off in the middle of a shake must put the camera back.
  EXPECT_EQ(eye->LocalPosition(), Vec3(0));
}

TEST_F(Timelines, ASpeedTrackChangesThePaceAndGivesItBack) {
  Make(R"({"type": "SpeedControlTrack", "clips": [
    {"type": "SpeedControlClip", "start": 0, "duration": 4, "template": {"Speed": 2}}]})",
       R"(, {"type": "Z1_TimeLineSpeedController"})");
  const auto controller = show->Get<Z1_TimeLineSpeedController>();
  // The graph is rebuilt both before and during play, and neither may leave a changed speed
  // behind.
  player->RebuildGraph();
  player->Play();
  player->RebuildGraph();
  EXPECT_EQ(controller->CurrentSpeed, 1);
  RunSeconds(1);
  // One second at speed 2 moves the time by about 2. After 1.2 seconds more it would be past 4,
  // the end of the clip, so the player has stopped and the speed is 1 again.
  EXPECT_NEAR(player->Time(), 2, 0.1);
  RunSeconds(1.2);
  EXPECT_EQ(player->GetState(), TimelinePlayer::State::Stopped);
  EXPECT_EQ(controller->CurrentSpeed, 1);
}

TEST_F(Timelines, TriggersPlayTheirOrderAndEndWithTheLastClip) {
  Make(R"({"type": "JumpTrackOneAssets", "clips": [{"start": 0}, {"start": 1}, {"start": 2}, {"start": 3}]},
          {"type": "EventTrackOneAssets", "clips": [
            {"type": "EventClipAssets", "start": 1.2, "duration": 0.4, "EventType": "Explosion"},
            {"type": "EventClipAssets", "start": 2.2, "duration": 0.4, "EventType": "Abnormal"},
            {"type": "EventClipAssets", "start": 3.2, "duration": 0.4, "EventType": "Finish"},
            {"type": "TimeLineEventPlayableAsset", "start": 3, "bTriggers": [false, true]}]})",
       R"(, {"type": "TimeLineTriggers"})");
  const auto triggers = show->Get<TimeLineTriggers>();
  // Clip 0 plays first, then 2, 1 and 1 again, and the used-up order leads to the last clip, 3.
  // The events in these clips give "2 1 1 3 ", and the handler of clip 1 runs twice because its
  // event clip is left in between.
  triggers->SetExecuteOrder({0, 2, 1, 1});
  triggers->AddEvent(TimeLineEventType::Explosion, [&] { heard += "1 "; });
  triggers->AddEvent(TimeLineEventType::Abnormal, [&] { heard += "2 "; });
  triggers->AddEvent(TimeLineEventType::Finish, [&] { heard += "3 "; });
  // The step is shorter than the event clips of 0.4, so none of them is stepped over.
  EXPECT_EQ(PlayOut(0.07), "2 1 1 3 ");
  EXPECT_TRUE(triggers->IsTrigger(1));
  triggers->ResetAll();
  EXPECT_FALSE(triggers->IsTrigger(1));
  // The order is still there, but the handlers are gone, so the second run is silent.
  EXPECT_EQ(PlayOut(0.07), "");
}

}  // namespace
