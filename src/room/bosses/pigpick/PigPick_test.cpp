/*
 * Plays the pick in a room: overlapping kills, a pick left to the countdown, a window in the way,
 * and the sums of the parts for many totals.
 */
#include "room/bosses/pigpick/ZQ_ZhuBaJiePanel.h"
#include "room/bosses/pigpick/ZQ_ZhuBaJieTimeLine.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_AwardFishPanel.h"
#include "testing/InRoom.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

constexpr int kPigGroom = 191;

class PigPick : public BeforeRoom {
 protected:
  void SetUp() override { EnterRoom(ROOM_GAOJI); }
  static ZQ_ZhuBaJiePanel& Panel() { return *ZQ_UIMediator::Instance()->ZhuBaJiePanel(); }
  // False before a show, after a choice and once `Finish` has let go of the fish.
  static bool IsPicking() { return Panel().mZhuBaJieFish && !Panel().m_bIsSelect; }
  static bool IsRoomCovered() { return ZQ_UIMediator::Instance()->ScreenColliderPanel()->gameObject->ActiveSelf(); }
};

TEST_F(PigPick, ASecondKillPaysTheFirstAtOnceAndWhoDoesntPickGetsABride) {
  Kill(Spawn(kPigGroom));
  ASSERT_TRUE(RunUntil(IsPicking, 20));
  const int first = Panel().m_iMianId;
  Kill(Spawn(kPigGroom));
  // Both shows use the same panel, so only the changed id proves that the second one has taken
  // over.
  ASSERT_TRUE(RunUntil([=] { return IsPicking() && Panel().m_iMianId != first; }, 20));
  EXPECT_TRUE(IsRoomCovered());
  // Nothing is pressed, so the choice has to come from the countdown.
  ASSERT_TRUE(RunUntil([] { return Panel().m_bIsSelect; }, 19));
  ExpectAgreement(40);
  EXPECT_EQ(Panel().mComboNum, Panel().mTotalBet);
  EXPECT_FALSE(IsRoomCovered());
}

TEST_F(PigPick, AWindowThatWasOpenBeforeGivesWayToTheBrides) {
  Kill(Spawn(kPigGroom));
  ZQ_UIMediator::Instance()->AwardFishPanel()->ShowPanel(true);
  ASSERT_TRUE(RunUntil(IsPicking, 20));
  EXPECT_FALSE(Shows("ZQ_AwardFishPanel"));
  RunSeconds(1);
  EXPECT_FALSE(CanPress("arrowControl"));
  Press("zbj_btn_xt_2");
  EXPECT_FALSE(IsPicking());
}

TEST_F(PigPick, ThePartsAddUpToEveryTotal) {
  ZQ_ZhuBaJieTimeLine fish;
  // Goes through each total up to 200, where rounding matters most, then in strides of 97.
  for (int total = 1; total <= 5000; total += total < 200 ? 1 : 97) {
    for (const auto& parts : fish.goldNums) {
      // The same fish each time, so `ShowPanel` doesn't pay the round before.
      Panel().ShowPanel(fish, parts, total, 1, 0, kPigGroom, 1);
      // More calls than there are parts do no harm, as those beyond a list's end add nothing.
      for (int i = 0; i < 8; ++i) {
        Panel().AddSmall(0, 0, 0, false);
        Panel().AddMiddle(0, 0, 0, false);
        Panel().AddBig(0, 0, 0, false);
      }
      ASSERT_EQ(Panel().mComboNum, total);
    }
  }
}

}  // namespace
