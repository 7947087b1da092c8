/*
 * Plays the award pool in a running room: counting, folding, the guide to a draw, and presses that
 * belong to shots or to the pool. The cases set the player's figures first and then let time pass,
 * because the panel reads them on a refresh and counts and folds by timers.
 */
#include "room/hud/pool/ZQ_AwardPoolPanel.h"

#include "engine/scene/Scene.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

class AwardPool : public InRoom {
 protected:
  static ZQ_AwardPoolPanel& Panel() { return *ZQ_UIMediator::Instance()->AwardPoolPanel(); }
};

TEST_F(AwardPool, ItCountsUpFoldsByItselfAndGuidesABrokePlayerToADraw) {
  Me().m_iCurAwardFishNum = 3;
  Me().m_iNeedAwardFishNum = 10;
  Me().m_iCurAwardPoolGoldNum = 9000;
  EXPECT_FALSE(Panel().ShowPoChanGuide());
  Press("awardRoot/control");
  RunSeconds(1);
  EXPECT_EQ(Panel().awardFishBar->Width(), 28);
  // At 45 a tick, one second of the two brings half of 9000; the tolerance is worth about nine
  // ticks.
  EXPECT_NEAR(Panel().m_iCurGoldNumInLab, 4500, 400);
  Panel().SetCurMatchStatus(1);
  EXPECT_EQ(Panel().curState_spr->SpriteName(), "lw_match_dwbm");
  SavePicture("award_pool");
  // 6.5 seconds have now passed since the unfolding, more than the six until it folds.
  RunSeconds(5.5);
  EXPECT_EQ(TextOf("awardRoot/contain/gold_num_lab"), "9000");
  EXPECT_FALSE(CanPress("awardRoot/contain"));

  Me().m_iCurAwardFishNum = 10;
  EXPECT_TRUE(Panel().ShowPoChanGuide());
  // Longer than the folding time, as the guide must keep the pool out.
  RunSeconds(7);
  EXPECT_TRUE(Shows("award_guild") && Shows("click_lott_lab"));
  SavePicture("broke_guide");
  Press("awardRoot/contain");
  EXPECT_FALSE(Shows("award_guild"));
  RunSeconds(0.5);
  Press("ZQ_LottPanel/cancel_btn");
  RunSeconds(0.5);

  Scene::Find("ZQ_RoomEventsPanel")->SetActive(false);  // which the match's room doesn't have
  Panel().FreeMatchAdjust();
  EXPECT_FALSE(Shows("awardRoot/control") || Shows("match_spr"));
  EXPECT_TRUE(CanPress("free_match_spr"));
}

TEST_F(AwardPool, ShotsUnderWhichItUnfoldsGoOnAndTheFirstClickFromElsewhereOpensTheLottery) {
  const auto clickAt = [](Vec2 pixel) {
    for (const bool down : {true, false}) {
      Input::FeedPointer(pixel, down);
      RunSeconds(0.1);
    }
  };
  Me().m_iCurAwardFishNum = Me().m_iNeedAwardFishNum;
  Press("awardRoot/control");
  RunSeconds(0.5);
  const Vec2 draw = rects::At(Panel().click_lott_lab->ScreenRect(), Vec2(0.5f));
  Panel().HandleExtend(false);
  RunSeconds(0.5);
  for (int i = 0; i < 20; ++i) {
    // The remaining 15 clicks take about three seconds, so the pool is still unfolded at the
    // check.
    if (i == 5) Panel().HandleExtend(true);
    clickAt(draw);
  }
  EXPECT_TRUE(Panel().m_bCurExtend && !Shows("ZQ_LottPanel"));

  // A click away from the pool ends the run of shots, and the next one on it counts.
  clickAt({640, 360});
  RunSeconds(0.5);
  clickAt(draw);
  EXPECT_TRUE(Shows("ZQ_LottPanel"));
}

TEST_F(AwardPool, ItDoesNotFoldUnderASlowClick) {
  Press("awardRoot/control");
  RunSeconds(5.8);
  // The press comes 0.2 seconds before the fold is due, so OnPress has to restart the countdown
  // for the click to land.
  Drag("awardRoot/contain", Vec2(0), 40);
  EXPECT_TRUE(Shows("ZQ_LottPanel"));
}

}  // namespace
