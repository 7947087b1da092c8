/*
 * Drives the alert panel, the wait notice, the screen lock and the SMS code check by presses and
 * simulated seconds, then reads labels, visibility and `story`. Callbacks made by `Note` append to
 * `story` as they run, so one string shows which ran, how often and in what order. The pauses
 * matter, for several cases check the moments just before and just after a limit.
 */
#include "ui/dialogs/ZQ_AlertPanel.h"

#include "data/global/Ticks.h"
#include "engine/widgets/UIEventRouter.h"
#include "testing/UiTest.h"
#include "ui/dialogs/ZQ_SimpleTipsPanel.h"
#include "ui/forms/ZQ_MessageCodeHelper.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

class AlertTest : public UiTest {
 protected:
  Action Note(const std::string& what) {
    // The suffix records that the alert was still visible when the callback ran, which tells
    // closing before the callback from closing after it.
    return [=, this] { story += what + (Shows("ZQ_AlertPanel") ? "(shown) " : " "); };
  }
  void PressOnceShown(std::string_view name) {
    RunSeconds(0.2);
    Press(name);
  }

  Ref<ZQ_AlertPanel> alert = ZQ_AlertPanel::GetInstance();
  std::string story;
};

TEST_F(AlertTest, EachButtonClosesItAndThenRunsItsOwnCallback) {
  for (const char* button : {"alert_confirm_btn", "alert_cancel_btn", "alert_cance_top_btn"}) {
    ASSERT_TRUE(alert->DisplayWithDoubleCancel("要离开房间吗？\n[ffd24a]金币[-]会随您回到大厅。", "", Note("confirm"),
                                               Note("cancel"), "再玩一会", Note("time"), Note("top"), false));
    RunSeconds(0.2);
    SavePicture("alert");
    Press(button);
  }
  // A countdown left over from a press would add "time " here.
  RunSeconds(11);
  EXPECT_EQ(story, "confirm cancel top ");
}

TEST_F(AlertTest, EscapeNeverDoesWhatItAsksFor) {
  const auto goBack = [&] {
    RunSeconds(0.2);
    EXPECT_TRUE(UIEventRouter::GoBack());
    return std::exchange(story, "");
  };
  alert->DisplayWithDoubleCancel("leave?", "stay", Note("stay"), Note("leave"), "leave", {}, Note("dismiss"), false);
  EXPECT_EQ(goBack(), "dismiss ");
  const MessageCallBack goOn = Note("go on");  // as it would by itself when the time is up
  alert->Display("bought", "", goOn, false, {}, 10, goOn);
  EXPECT_EQ(goBack(), "go on ");
  alert->DisplayWhithCancel("buy?", "", Note("buy"), true, Note("cancel"), 0, {}, true, "no");
  EXPECT_EQ(goBack(), "cancel ");
  // Only a confirm action is given, and Escape must not run it.
  alert->Display("link lost", "", Note("login"));
  EXPECT_EQ(goBack(), "");
  Press("alert_confirm_btn");
  alert->Display("sold out");
  goBack();
  EXPECT_FALSE(Shows("ZQ_AlertPanel"));
}

TEST_F(AlertTest, ADoubleClickAnswersOnlyTheFirstOfTwoQuestions) {
  // The second question can open from this callback because the first has closed by then; an
  // unforced alert is refused while another shows.
  alert->Display("sell?", "", [&] { alert->Display("all of them?", "", Note("sold")); });
  PressOnceShown("alert_confirm_btn");
  // Comes 0.2 s after the first press and must be ignored; the last press, 0.4 s later, counts.
  PressOnceShown("alert_confirm_btn");
  EXPECT_EQ(TextOf("messageContent"), "all of them?");
  EXPECT_EQ(story, "");
  RunSeconds(0.2);
  PressOnceShown("alert_confirm_btn");
  EXPECT_EQ(story, "sold ");
}

TEST_F(AlertTest, CountsDownAndRunsTheTimeOutBeforeItCloses) {
  alert->Display("text", "", Note("confirm"), false, {}, 2, Note("time"));
  RunSeconds(1);
  EXPECT_EQ(TextOf("timeDelay"), "(1秒后自动关闭)");
  RunSeconds(1);
  // Unlike a button, the timer runs its callback before the panel closes.
  EXPECT_EQ(story, "time(shown) ");
  EXPECT_FALSE(Shows("ZQ_AlertPanel"));
}

TEST_F(AlertTest, ATapOnTheMessageKeepsItOpen) {
  alert->Display("text", "", {}, false, {}, 2, Note("time"));
  PressOnceShown("messageContent");
  EXPECT_EQ(TextOf("timeDelay"), "");
  // Past the 2 seconds given, so the tap has stopped the countdown for good.
  RunSeconds(3);
  EXPECT_EQ(story, "");
  EXPECT_TRUE(Shows("ZQ_AlertPanel"));
}

TEST_F(AlertTest, OnlyTheFirstForcedAlertReplacesAnother) {
  ZQ_AlertPanel::exitGameFun = Note("exit");
  ZQ_AlertPanel::closeSocketFun = Note("sockets");
  alert->Display("first", "", {}, false, {}, 3, Note("time"));
  RunSeconds(1);
  EXPECT_FALSE(alert->Display("second"));
  alert->DisplayExitGame("forced", "", true);
  alert->DisplayExceptionExit("forced again", "");
  // Long enough for the 3 seconds of "first" and the 5 of `DisplayExceptionExit` to run out, had
  // either still been counting.
  RunSeconds(5);
  EXPECT_EQ(TextOf("messageContent"), "forced");
  Press("alert_confirm_btn");
  EXPECT_EQ(story, "sockets exit ");
}

TEST_F(AlertTest, TheBoxCountsOnlyWhenItIsShownAndTicked) {
  const auto ask = [&] { alert->Display("text", "", {}, true, {}, 0, {}, true, Note("never again"), false, false); };
  ask();
  PressOnceShown("alert_confirm_btn");
  ask();
  PressOnceShown("noTipAgain_box_spr");
  SavePicture("alert_box");
  Press("alert_confirm_btn");
  // Has no box, so the tick made before must not count again.
  alert->Display("plain");
  PressOnceShown("alert_confirm_btn");
  EXPECT_EQ(story, "never again(shown) ");
}

TEST_F(AlertTest, TheWaitNoticeCountsToZeroAndEndsASecondLater) {
  ZQ_SimpleTipsPanel::GetInstance()->Display("正在绑定账号", Note("over"), 1, true);
  EXPECT_EQ(TextOf("wait_lab_dot"), "...");
  RunSeconds(1);
  SavePicture("wait_notice");
  EXPECT_EQ(TextOf("count_lab"), "0");
  EXPECT_EQ(story, "");
  // A time of 1 takes two ticks: one to show 0, one to end.
  RunSeconds(1);
  EXPECT_EQ(story, "over ");
  EXPECT_FALSE(Shows("ZQ_SimpleTipsPanel"));
}

TEST_F(AlertTest, TheScreenLockExplainsItselfTwoSecondsAfterTheFirstTapAndEndsInTime) {
  const auto lock = PanelRecipe{"ZQ_LbScreenColliderPanel"}.Create<ZQ_LbScreenColliderPanel>(anchor);
  lock->SetLockScreen(6);
  Press("SpriteBg");
  RunSeconds(1);
  // Comes 1 s after the first tap and must not restart the wait: the tips are still hidden at 1.8
  // s and shown at 2.2 s.
  Press("SpriteBg");
  RunSeconds(0.8);
  EXPECT_FALSE(Shows("tips"));
  RunSeconds(0.4);
  EXPECT_TRUE(Shows("tips"));
  SavePicture("screen_lock");
  RunSeconds(4);
  EXPECT_FALSE(lock->IfLockScreen());
}

TEST_F(AlertTest, ASecondSmsCodeWithinAnHourIsSentOnlyOnConfirmation) {
  ZQ_MessageCodeHelper::RecordCodeInfo("code:322,phone:1", std::to_string(ticks::LocalNow()));
  Clock::SetWallMs(Clock::WallMs() + 59 * 60'000);
  ZQ_MessageCodeHelper::CheckCodeValid("code:322,phone:1", Note("confirmed"));
  EXPECT_EQ(story, "");
  RunSeconds(0.2);
  SavePicture("sms_code_alert");
  Press("alert_confirm_btn");
  // Now 60 minutes after the record, so no question is asked; confirming at 59 minutes has not
  // renewed it.
  Clock::SetWallMs(Clock::WallMs() + 60'000);
  ZQ_MessageCodeHelper::CheckCodeValid("code:322,phone:1", Note("sent"));
  EXPECT_EQ(story, "confirmed sent ");
}

}  // namespace
