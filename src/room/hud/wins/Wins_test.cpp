/*
 * Plays the big win panel and the gold banner in a running room, and checks what they show, when
 * they close and when the money reaches the player. Payments are measured as the growth of
 * m_viewAddMoney since SetUp. The texts show the amount times CLIENT_BET, with a separator before
 * the last four digits.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/widgets/UIWindow.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/wins/ZQ_BaoFuPanel.h"
#include "room/hud/wins/ZQ_BigWinPanel.h"
#include "room/shows/ClearOfShows.h"
#include "testing/InRoom.h"

namespace {

class GreatWins : public InRoom {
 protected:
  void SetUp() override {
    InRoom::SetUp();
    RunSeconds(2);
    ZQ_GlobalData::CLIENT_BET = 100;
    before = Me().m_viewAddMoney;
  }

  static ZQ_UIMediator& Hud() { return *ZQ_UIMediator::Instance(); }
  int64_t Paid() const { return Me().m_viewAddMoney - before; }

  int64_t before = 0;
};

TEST_F(GreatWins, ABigWinRollsUpAndPaysWhenItClosesAndALaterOneAtOnce) {
  // 2500 * 10 = 25,000 are won, and at a bet of 100 the label reads 2,500,000.
  Hud().ShowGoldAwardPanel(2500, 10, 2000);
  RunSeconds(4);
  SavePicture("big_win");
  EXPECT_TRUE(Hud().CheckPanel());
  Hud().ShowGoldAwardPanel(2000, 1, 2000);
  RunSeconds(5);
  EXPECT_EQ(TextOf("ZQ_BigWinPanel/root/words/ribbon/money_lab"), "250，0000");
  // The later win of 2000 * 1 is paid while the first is still on show.
  EXPECT_EQ(Paid(), 2000);
  RunSeconds(3);
  // The 25,000 of the first win have now joined the 2,000.
  EXPECT_EQ(Paid(), 27'000);
  EXPECT_FALSE(Hud().CheckPanel());
}

TEST_F(GreatWins, ATapClosesEachBigWinAndPaysItOnce) {
  // The second round shows that the panel can be used again, and that no round pays twice.
  for (const int round : {1, 2}) {
    Hud().BigWinPanel()->showBigWin(10, 2000);
    RunSeconds(3);
    Press("btn_spr");
    EXPECT_FALSE(CanPress("btn_spr"));
    EXPECT_FALSE(UIBackdrop::CoversScene()) << "the gun waits until the last coins are gone";
    // The tap ends the rolling: the full 20,000 * 100 is there a tenth of a second later.
    RunSeconds(0.1);
    EXPECT_EQ(TextOf("ZQ_BigWinPanel/root/words/ribbon/money_lab"), "200，0000");
    RunSeconds(1.5);
    EXPECT_FALSE(Shows("ZQ_BigWinPanel"));
    RunSeconds(7);
    EXPECT_EQ(Paid(), round * 20'000);
  }
}

TEST_F(GreatWins, TheBannerShowsTheLatestAmountThatIsLargeEnough) {
  ZQ_BaoFuPanel& banner = *Hud().BaoFuPanel();
  banner.ShowPanel(50'000, 1);
  RunSeconds(0.5);
  banner.ShowPanel(30'000, 1);
  // One below 30,000 is too small, so the 30,000 before it remains the amount to show.
  banner.ShowPanel(29'999, 0);
  RunSeconds(0.9);
  EXPECT_FALSE(Shows("ZQ_BaoFuPanel"));
  EXPECT_TRUE(ClearOfShows::IsShowRunning()) << "a new level's card shows for a moment before the banner";
  RunSeconds(3);
  SavePicture("big_gold");
  EXPECT_EQ(TextOf("money_num_lab"), "300，0000");

  banner.ShowPanel(40'000, 0);
  // The banner is still up after 4.5 seconds and gone by 5.5.
  RunSeconds(4.5);
  EXPECT_TRUE(Shows("ZQ_BaoFuPanel"));
  RunSeconds(1);
  EXPECT_FALSE(Shows("ZQ_BaoFuPanel"));
}

}  // namespace
