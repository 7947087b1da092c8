/*
 * Tests timelines and tweens that call into scripts. The fixture builds a looping timeline of four
 * seconds whose markers send named events, a receiver that maps those names to calls, and a panel
 * that supplies the script table. The script functions append words to the global `notes`, so a
 * test moves the clock, takes the notes and compares their text and order.
 */
#include "engine/content/Template.h"
#include "engine/core/Clock.h"
#include "engine/lua/LuaState.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "script/CustomTweenCurve.h"
#include "script/ILuaTimelineRes.h"
#include "script/LuaEventReceiver.h"
#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Supplies the table that the receiver's calls go to. It starts empty, so a test decides when the
// calls can begin.
struct ScriptedPanel : Component, ILuaTimelineRes {
  LuaTable GetLuaTable() const override { return table; }
  LuaTable table;
};

class ScriptedMotionTest : public EngineTest {
 protected:
  // `note` adds each word with a space after it, and writes the object as "go". `Own` notes
  // whether it got the panel as `self`, and `Fail` always raises an error.
  ScriptedMotionTest() {
    lua.Globals().Set("go", object);
    lua.DoString(R"(
      notes = ""
      function note(...) for _, word in ipairs {...} do notes = notes .. (word == go and "go" or tostring(word)) .. " " end end
      panel = { Note = note, Own = function(self) note(self == panel) end, Fail = function() error "oops" end })");
  }
  // Taking the notes also empties them, so each check sees just what was added since the last.
  std::string TakeNotes() { return lua.DoString("local all = notes; notes = ''; return all").at(0).As<std::string>(); }

  LuaState lua;
  // "each" has five calls, three of which can't succeed: `Absent` doesn't exist, "12.5" is no
  // integer, and `Fail` raises an error. "unknown" has no reaction in the receiver.
  Ref<GameObject> object = Template::Decode(R"({"name": "show", "components": [
      {"type": "TimelinePlayer", "clock": "Manual", "wrap": "Loop", "timeline": {"duration": 4, "tracks": [
        {"type": "LuaEventTrack", "markers": [
          {"type": "LuaEventEmitter", "time": 1, "eventName": "each"},
          {"type": "LuaEventEmitter", "time": 1, "eventName": "unknown"},
          {"type": "LuaEventEmitter", "time": 2, "eventName": "once", "emitOnce": true, "retroactive": true}]}]}},
      {"type": "LuaEventReceiver", "mEventDic": {"eventNameList": [["each", true], ["once", false, true]], "eventReactions": [
        {"calls": [{"target": "", "methodName": "Note", "parameter": [[["hi"], ["TRUE", "LuaBoolean"], ["7", "LuaLong"]]]},
                   {"target": "", "methodName": "Absent"},
                   {"target": "", "methodName": "Note", "parameter": [[["12.5", "LuaInt"]]]},
                   {"target": "", "methodName": "Fail"},
                   {"target": "", "methodName": "Note", "parameter": [[["0.5", "LuaFloat"]]]}]},
        {"calls": [{"target": "", "methodName": "Own", "needSelf": true}]}]}}]})")
                               ->Instantiate();
  // Members are initialised in the order of their declaration, so `object` has to stand before the
  // two that are taken from it.
  Ref<TimelinePlayer> player = object->Get<TimelinePlayer>();
  Ref<ScriptedPanel> panel = object->Add<ScriptedPanel>();
};

TEST_F(ScriptedMotionTest, CallsWaitForTheTableAndFailingOnesAreDropped) {
  player->Play();
  // This passes the markers at 1 and 2 while the panel has no table, so nothing is noted. "once"
  // is used up here, which is why no "true" appears later.
  player->Advance(3);
  panel->table = lua.Globals().GetTable("panel");
  // From 3, four seconds run over the loop's end and back to 3, passing the marker at 1 once. The
  // second advance does the same, yet each failing call is logged for the first pass alone, as it
  // has been dropped.
  player->Advance(4);
  player->Advance(4);
  EXPECT_EQ(TakeNotes(), "hi true 7 0.5 hi true 7 0.5 ");
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("方法名：Absent找的对象为：show"),
                                        HasSubstr("参数类型为：LuaInt，参数字符串为：12.5，参数索引为：0"),
                                        HasSubstr("Lua事件的回调方法异常！："), HasSubstr("oops")));
}

TEST_F(ScriptedMotionTest, OnlyARetroactiveMarkerIsSentAfterAJump) {
  panel->table = lua.Globals().GetTable("panel");
  // The jump skips the markers at 1 and 2. The one at 2 is retroactive and is sent late, and as it
  // is also `emitOnce`, the second advance doesn't repeat it.
  player->SetTime(3);
  player->Play();
  player->Advance(0.1);
  player->Advance(0.1);
  EXPECT_EQ(TakeNotes(), "true ");
}

TEST_F(ScriptedMotionTest, TheReceiversTableRefusesMisuse) {
  LuaEventReceiver& receiver = *object->Get<LuaEventReceiver>();
  EXPECT_ANY_THROW(receiver.AddReaction("each", nullptr, true, true));
  EXPECT_ANY_THROW(receiver.Remove("absent"));
  EXPECT_ANY_THROW(receiver.RemoveAtIndex(-1));
  // "each" is at index 0 and "once" at 1, so this renaming would make a duplicate.
  EXPECT_ANY_THROW(receiver.ChangeEventNameAtIndex(1, "each"));
  EXPECT_EQ(receiver.AddEmptyReaction(nullptr, false, false), 1);
  // The reaction of "once" has a single call, at index 0, so there is no listener 1 to remove.
  receiver.GetReactionAtIndex(1)->RemoveListenerAtIndex(1);
  EXPECT_EQ(TakeErrors().size(), 2u);
  EXPECT_ANY_THROW(receiver.ChangeEventNameAtIndex(receiver.AddEmptyReaction(nullptr, true, true), "each"));
  EXPECT_THAT(receiver.GetRegisteredEvent(), ElementsAre("each", "once", "each"));
  receiver.Remove("each");
  EXPECT_THAT(receiver.GetUnBindReceiverEvent(), ElementsAre("once"));
}

TEST_F(ScriptedMotionTest, TweensIgnoreTheTimeScaleAndReportUnlessInASequence) {
  // With a scale of 0, scaled time stands still, so a tween that used it wouldn't get anywhere.
  Clock::SetTimeScale(0);
  lua.DoString(R"(
    ValueTweenTools.DOLocalMove(go, Vec3(4, 0, 0), 0.2, note, "moved", 1, 1, 0, false, 0)
    ValueTweenTools.DOScale(go, Vec3(2, 2, 2), 0.2, note, "scaled", 1, 1, 0, true, 0)
    ValueTweenTools.KillTweener(nil)
    ValueTweenTools.Toi(0, 10, 2 / 30, note, 1))");
  RunFrames(10);
  // `Toi` goes from 0 to 10 in two frames of a thirtieth of a second, hence 5 and then 10. The
  // move reports "go moved"; the scaling, started as part of a sequence, reports nothing though it
  // does reach 2.
  EXPECT_EQ(TakeNotes(), "5 0 10 0 10 1 go moved ");
  EXPECT_EQ(object->LocalPosition().x, 4);
  EXPECT_EQ(object->LocalScale().x, 2);
}

TEST_F(ScriptedMotionTest, ANewCurveCompletesTheOldRunWithTheOldHandler) {
  lua.DoString(R"(
    local zero, curve = Vec3(0, 0, 0), ValueTweenTools.CreateAnimationCurve(2, {0, 1}, {0, 1})
    assert(not ValueTweenTools.CreateAnimationCurve(3, {0, 1}, {0, 1}))
    ValueTweenTools.DOCurve(go, zero, zero, zero, Vec3(1, 0, 0), 1, 1, 1, note, "old")
    ValueTweenTools.DOCurve(go, Vec3(1, 2, 3), Vec3(4, 4, 4), zero, Vec3(2, 2, 2), 1, 4, 2, note, "new", 0, 1, false, curve))");
  // The one error comes from the curve that claims three keys but is given two.
  EXPECT_EQ(TakeErrors().size(), 1u);
  // No frame has run yet: starting the second curve ended the first at once, and the report went
  // to the handler that the first was given.
  EXPECT_EQ(TakeNotes(), "go old ");
  RunFrames(15);
  object->Get<CustomTweenCurve>()->togglePause();
  RunFrames(30);
  // Thirty paused frames have gone by, so this is still the position after the first fifteen.
  EXPECT_NEAR(glm::distance(object->LocalPosition(), Vec3(4.75, 5.75, 0)), 0, 1e-4);
  object->Get<CustomTweenCurve>()->togglePause();
  RunFrames(15);
  EXPECT_EQ(TakeNotes(), "go new ");
}

}  // namespace
