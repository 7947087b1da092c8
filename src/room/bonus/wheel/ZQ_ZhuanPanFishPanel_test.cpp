/*
 * Plays the wheel game in a room with the local server, with forced or extreme prizes, and follows
 * it by the widgets that appear. The server's account has the prize at the kill, while the room
 * shows it only after the game, so the tests compare both once the panel has gone. They also cover
 * what may cross a game: another window, a second kill, a tide, a notice that doesn't fit, leaving
 * the room, and a companion's game, which shows only a marker.
 */
#include "room/bonus/wheel/ZQ_ZhuanPanFishPanel.h"

#include "engine/motion/WidgetTween.h"
#include "engine/widgets/UIWindow.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Sea.h"
#include "room/bonus/BonusEndings.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_AwardFishPanel.h"
#include "testing/InRoom.h"

namespace {

using localserver::Luck;
using testing::ElementsAre;
using testing::HasSubstr;

constexpr int kWheelFish = 178;
constexpr double kLongestGame = 90;
constexpr const char* kPanel = "ZQ_ZhuanPanFishPanel";

class WheelGame : public InRoom {
 protected:
  static ZQ_ZhuanPanFishPanel& Panel() { return *ZQ_UIMediator::Instance()->ZhuanPanFishPanel(); }
  // A failed assertion leaves only this helper, not the test that called it, so the name is
  // printed to tell which wait failed.
  static void Await(const std::string& name, bool shown = true) {
    ASSERT_TRUE(RunUntil([&] { return Shows(name) == shown; }, kLongestGame)) << name;
  }
  static bool ADeadFishWaits() { return !Driver().m_fishContain->m_listWaitDropFishInfo.empty(); }
};

TEST_F(WheelGame, SpinsToTheBaseAddsTheMultipliersAndPaysTheProduct) {
  const Ref<IFishEntity> fish = Spawn(kWheelFish);
  RunSeconds(1);
  SavePicture("wheel_fish_comes");
  RunSeconds(4);
  SavePicture("wheel_fish");
  // The fourth slot; then X1.5, another, X2.0, and no more.
  server.chance.Of("prizes").Force({3, 1, 1, 2, 0});
  const int64_t before = user.account.gold;
  Kill(fish);
  // The account is credited at the kill, long before the wheel has stopped: 80 * 3.5 = 280 times
  // the bet.
  EXPECT_EQ(user.account.gold - before, 280 * Me().m_iCurBetValue);
  RunSeconds(1.3);
  SavePicture("wheel_fish_bursts");

  Await(kPanel);
  RunSeconds(2);
  SavePicture("wheel_spins");
  // The target is set when the spin starts: slot 3 * 22.5 less five turns of 360.
  EXPECT_EQ(Panel().mWheelTweenAnim->to.z, -1732.5f);
  Await("baseScoreLab");
  // The ring's cells are named from 1, so the multiplier at index 1, X1.5, lights bet_02.
  Await("bet_02/Eff_xuanzhong");
  RunSeconds(0.2);
  SavePicture("wheel_ring");
  Await("finalScoreLab");
  RunSeconds(0.6);
  SavePicture("wheel_result");
  EXPECT_THAT((std::vector{TextOf("baseScoreLab"), TextOf("zp_frame_zx/bet_lab"), TextOf("multiplierLab"),
                           TextOf("finalScoreLab")}),
              ElementsAre("80", "X3.5", "3.5", "280"));
  // The dead fish is kept until its game is over, and dropped when the panel has closed.
  EXPECT_TRUE(ADeadFishWaits());
  Await(kPanel, false);
  EXPECT_FALSE(ADeadFishWaits());
  ExpectAgreement(15);
}

TEST_F(WheelGame, AWindowThatOnlyShowsSomethingClosesForIt) {
  ZQ_UIMediator::Instance()->AwardFishPanel()->ShowPanel(true);
  Kill(Spawn(kWheelFish));
  Await(kPanel);
  RunSeconds(1);
  EXPECT_FALSE(Shows("ZQ_AwardFishPanel"));
  ZQ_UIMediator::Instance()->AwardFishPanel()->ShowPanel(true);  // whoever opens it now wants to see it
  RunSeconds(2);
  EXPECT_TRUE(Shows("ZQ_AwardFishPanel"));
}

TEST_F(WheelGame, AWindowThatIsStillOpeningGivesWayToo) {
  ZQ_UIMediator::Instance()->AwardFishPanel()->ShowPanel(true);
  // Comes right after the window was told to show. The wait then gives an opening that wasn't
  // called off the time to appear.
  UIGivesWay::CloseAll();
  RunSeconds(1.5);
  EXPECT_FALSE(Shows("ZQ_AwardFishPanel"));
}

TEST_F(WheelGame, TwoKillsArePlayedInTurnThroughATide) {
  const Ref<IFishEntity> first = Spawn(kWheelFish), second = Spawn(kWheelFish);
  Kill(first, Luck::Greatest);
  Kill(second, Luck::Least);
  Await(kPanel);
  // The first kill has left the queue for the panel, so only the second is waiting.
  EXPECT_EQ(Panel().mShowPanelList.size(), 1u);
  // Ticks the server's sea by itself until its frames have run out, while the first game is still
  // on screen.
  auto& sea = MeOnServer().table->Get<localserver::Sea>();
  while (sea.FramesLeft() > 0) sea.Tick();
  Await(kPanel, false);
  EXPECT_TRUE(Shows("ZQ_BigWinPanel"));
  Await(kPanel);
  // The big win of the first kill has to be gone when the second game opens.
  EXPECT_FALSE(Shows("ZQ_BigWinPanel"));
  Await("finalScoreLab");
  // The least prize is base 40 with X1.0.
  EXPECT_EQ(TextOf("finalScoreLab"), "40");
  ExpectAgreement(20);
}

TEST_F(WheelGame, ANoticeThatDoesNotFitTheWheelIsPaidWithoutTheGame) {
  // Leaves no slot for the base of 40 that the least prize brings.
  Panel().mBetList = {1};
  Kill(Spawn(kWheelFish), Luck::Least);
  ExpectAgreement(10);
  RunSeconds(1);
  EXPECT_FALSE(Shows(kPanel) || Panel().mIsPanelRunning || ADeadFishWaits());
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("invalid base bet -> 40")));
}

TEST_F(WheelGame, WhoLeavesInMidGameHasThePrizeOnce) {
  const int64_t before = user.account.gold;
  Kill(Spawn(kWheelFish), Luck::Least);
  Await("baseScoreLab");
  const int bet = Me().m_iCurBetValue;
  // The base score is up but ShowAward hasn't run, so the prize has not yet been paid out by the
  // panel.
  LeaveRoom();
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  EnterRoom();
  ExpectAgreement(1);
  // Exactly one prize of 40 times the bet, neither lost by leaving nor paid again on return.
  EXPECT_EQ(user.account.gold, before + 40 * bet);
}

TEST_F(WheelGame, AnotherSeatsGameShowsAsAMarkerUntilItsResultOrItsLeaving) {
  localserver::Player& bob = SeatCompanion("bob");
  Kill(Spawn(kWheelFish), bob);
  RunSeconds(5);
  SavePicture("wheel_marker");
  EXPECT_TRUE(Shows("item_1/wait_text"));
  EXPECT_FALSE(Shows(kPanel));
  Await("item_1/wait_text", false);
  ExpectAgreement(bob, 5);
  EXPECT_FALSE(ADeadFishWaits());

  Kill(Spawn(kWheelFish), bob);
  // Leaves before the result is due, so the marker has to go with the seat and not with the end of
  // the game.
  bob.Leave();
  RunSeconds(1);
  EXPECT_FALSE(Shows("item_1/wait_text"));
}

TEST_F(InRoom, ABonusGameMayEndInCoinsOrInABigWin) {
  // One below the threshold still pays in coins; the threshold itself already opens the big win.
  for (const int total : {bonus_endings::kBigWinTotal - 1, bonus_endings::kBigWinTotal}) {
    // No kill stands behind this payment, so both sides are credited by hand before it is shown.
    user.account.gold += total * 10;
    Me().AddMoney(total * 10);
    bonus_endings::PayInCoins(total, 10, 0);
    EXPECT_EQ(Shows("ZQ_BigWinPanel"), total == bonus_endings::kBigWinTotal);
    ExpectAgreement(20);
  }
}

}  // namespace
