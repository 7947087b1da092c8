/*
 * Tests of what can be done between two games: choosing a base point, unlocking higher ones with
 * rubies, and drawing from the prize pool. They set the user's purse or career first, enter the
 * table, and then press its buttons as a player would. Several check timing, such as double
 * presses and panels that close or go on by themselves. After rubies or prizes have moved, the
 * ledger is checked as well.
 */
#include "app/sound/MusicManage.h"
#include "cards/doudizhu/TableScene_test.h"
#include "cards/doudizhu/draw/KXDDZ_RewardPoolPanel.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/host/Application.h"

using namespace KXDDZ;

namespace {

// Going up to 200 is allowed with 3000 gold, but starting isn't, as that point asks for 4000; the
// choice then falls back to 50.
TEST_F(BeforeDouDizhu, ABasePointMustBeOnOfferAndAffordable) {
  user.account.gold = 3000;
  Enter();
  Press("increaseBtn");
  EXPECT_EQ(TextOf("betPointLab"), "200");
  Press("startBtn");
  EXPECT_EQ(BoxText(), "该押注需要拥有4000金币\n才能开始");
  EXPECT_EQ(TextOf("betPointLab"), "50");
  SavePicture("ddz_box");
  Press("KXDDZ_GameTipsPanel_prefab/okBtn");
  EXPECT_EQ(TextOf("KXDDZ_GameTipsPanel1_prefab/tipsLab"), "请前往大厅进行充值");
  Press("cancel");

  // Dragging the effect slider to its end must silence the general effects and this game's voices
  // alike.
  Press("music_btn");
  Drag("effect_vol_bg", {-400, 0});
  SavePicture("ddz_volume");
  Press("closeBtn");
  EXPECT_EQ(GlobalData::GetEffectVolume(), 0);
  EXPECT_EQ(KXDDZ_GameGlobalParams::g_f2DManVolum, 0);

  // This notice offers no base points, so the label stays empty and pressing the buttons must do
  // no harm.
  Hear(Msg::KXDDZ_BETINFO_MSG, KXDDZBetInfoNotice{.iMoney = 3000});
  for (const char* button : {"addBtn", "increaseBtn", "startBtn"}) Press(button);
  RunSeconds(1);
  EXPECT_EQ(TextOf("betPointLab"), "");
  EXPECT_TRUE(CanPress("startBtn"));

  Application::reachability = Application::Reachability::None;
  Press("startBtn");
  EXPECT_EQ(BoxText(), "当前无网络可用\n请检查网络");
}

// Of 45 rubies the two steps take 40 together, which leaves the 5 of 60 read below. Entering again
// with 60 pays for the last step, after which the button is gone.
TEST_F(BeforeDouDizhu, RubiesUnlockTheBasePointsUntilNoneIsLeft) {
  user.account.gems = 45;
  Enter();
  RunSeconds(5);
  EXPECT_EQ(StartPanel().lottPanelStatus, KXDDZ_GameStartPanel::kClosed);
  for (int step = 0; step < 2; ++step) {
    const int rubies = Me().iRuby;
    // The presses come 0.4 seconds apart and none of them may buy. The one after the loop comes
    // 0.8 seconds after the last of these and does.
    for (int press = 0; press < 3; ++press) {
      Press("up_point");
      RunSeconds(0.4);
    }
    EXPECT_EQ(TextOf("up_point_panel2/text"), "再点一次");
    EXPECT_EQ(Me().iRuby, rubies) << "nobody reads a price that fast";
    RunSeconds(0.4);
    Press("up_point");
    RunSeconds(1.2);
  }
  SavePicture("ddz_coins");
  RunSeconds(2);
  ExpectLedgerAgrees();
  Press("up_point_btn");
  Press("lott_btn");
  RunSeconds(0.25);
  Press("lott_btn");  // a slow double click opens it, too
  RunSeconds(0.4);
  EXPECT_EQ(StartPanel().lottPanelStatus, KXDDZ_GameStartPanel::kOpen);
  EXPECT_EQ(TextOf("upp_slider_lab"), "5/60");
  SavePicture("ddz_sides");
  RunSeconds(2.9);
  Drag("up_point", Vec2(0), 40);  // a slow click, under which it doesn't close
  EXPECT_EQ(BoxText(), "钻石数量不足，立刻获取");
  Press("closeBtn");

  user.account.gems = 60;
  Enter();
  // The first press asks and the second, a second later, confirms.
  for (int press = 0; press < 2; ++press) {
    Press("up_point");
    RunSeconds(1);
  }
  RunSeconds(2);
  EXPECT_FALSE(Shows("up_point_btn"));
  EXPECT_EQ(Me().iCanSelectPoint.back(), 2000);
  ExpectLedgerAgrees();
}

// A pool of exactly 8000 still counts as silver although the question says that 0 gold is lacking,
// so the next tier begins above that number.
TEST_F(BeforeDouDizhu, ThePoolIsDrawnByAPickOrByTheClock) {
  Career().landlordWins = 3;
  Career().pool = 8000;  // just not gold
  Enter();
  Press("lott_bg");
  RunSeconds(0.2);
  EXPECT_EQ(RewardPoolPanel().clickflag->gameObject->Parent()->name, "baiyinSpr");
  SavePicture("ddz_pool");
  Press("baijinSpr");
  EXPECT_EQ(TextOf("pool5/propLab"), "80000");
  Press("choujiangbtn");
  EXPECT_EQ(TextOf("tips_text"), "距离黄金抽奖仅剩0金币了!\n\n\t确定继续抽奖吗?");
  Press("tips_ok");
  EXPECT_FALSE(CanPress("grid2"));
  Press("nowbtn");
  RunSeconds(2.1);
  SavePicture("ddz_shuffle");
  Await([] { return CanPress("grid2"); });
  SavePicture("ddz_pick");
  // Taken before the pick, so that the difference at the end is the prize alone.
  const int64_t goldBefore = user.account.gold;
  server.chance.Of("doudizhu draw").Force({5});
  Press("grid2");
  RunSeconds(1.5);
  SavePicture("ddz_prize");
  std::vector<std::string> amounts;
  for (const auto& card : RewardPoolPanel().propGirdList) amounts.push_back(card->propLab->Text());
  EXPECT_THAT(amounts, testing::UnorderedElementsAre("2000", "5", "3000", "10", "6000", "12000"));
  // The card that was pressed must bear the prize that was drawn; where the other five amounts lie
  // is left open.
  EXPECT_EQ(amounts[2], "12000");
  Await([] { return !Shows("second_panel"); });
  EXPECT_EQ(user.account.gold, goldBefore + 12000);
  ExpectLedgerAgrees();

  // The top tier asks no question, and the cards can be used again.
  Career().landlordWins = 3;
  Career().pool = 20001;
  Hear(Msg::KXDDZ_LOTT_MAININFO_MSG,
       KXDDZLottMainInfo{.iAwardPoolMoney = 20001, .iNowIntoTimes = 3, .iAllIntoTimes = 3});
  RunSeconds(0.4);
  Press("lott_bg");
  RunSeconds(0.2);
  server.chance.Of("doudizhu draw").Force({3});
  Press("choujiangbtn");
  // No card is pressed this time, so the clock has to pick one.
  RunSeconds(15);
  EXPECT_FALSE(Shows("grid0/propLab"));
  Await([] { return RewardPoolPanel().anim_state == KXDDZ_RewardPoolPanel::kShowingThePrize; });
  // The wins are used up while the prize is still being shown, not when the panel closes.
  EXPECT_EQ(Career().landlordWins, 0);

  // Whoever closes the panel on the prize has it all the same, and sees the rest of the show when it is opened again.
  Press("closebtn");
  ExpectLedgerAgrees();
  // The side panel may still be open from before, and its button is pressed only if it has closed.
  const auto open = [] {
    if (StartPanel().lottPanelStatus == KXDDZ_GameStartPanel::kClosed) Press("lott_btn");
    RunSeconds(0.4);
    Press("lott_bg");
    RunSeconds(0.2);
  };
  open();
  Await([] { return !Shows("second_panel"); });
  ExpectLedgerAgrees();
  open();
  EXPECT_FALSE(CanPress("choujiangbtn"));
  EXPECT_EQ(TextOf("sliderlab"), "0/3");
}

// Closing stops the shuffling sound at once, but the draw isn't lost: when the panel is visible
// again, the cards come to the point where one can be picked.
TEST_F(BeforeDouDizhu, ADrawThatIsClosedWhileItShufflesFallsSilentAndGoesOnLater) {
  Career().landlordWins = 3;
  Career().pool = 20001;
  Enter();
  Press("lott_bg");
  RunSeconds(0.2);
  Press("choujiangbtn");
  Press("nowbtn");
  Await([] { return MusicManage::IsPlaying2DEffMusic(); });
  Press("closebtn");
  EXPECT_FALSE(MusicManage::IsPlaying2DEffMusic());
  RunSeconds(2);
  RewardPoolPanel().SetVisible(true);
  Await([] { return CanPress("grid2"); });
}

// With 100 to the coin, a pool of 8000 reads 800000 and the platinum prize of 80000 reads 8000000.
// Both sides of the slider must be scaled, too.
TEST_F(BeforeDouDizhu, ThePoolCountsInTheSameCoinAsThePurse) {
  ZQ_GlobalData::CLIENT_BET = 100;
  Career().landlordWins = 3;
  Career().pool = 8000;
  Enter();
  Press("lott_bg");
  RunSeconds(0.2);
  EXPECT_EQ(TextOf("poolNumLab"), "800000");
  EXPECT_EQ(TextOf("sliderlab"), "800000/800000");
  Press("baijinSpr");
  EXPECT_EQ(TextOf("pool5/propLab"), "8000000");
}

}  // namespace
