/*
 * Checks the lottery's two panels inside a running room, by pressing widgets, feeding in server
 * messages and letting time pass. The level panel is tested for its captions, its refusal to draw
 * and its tips, the card panel for drawing unattended, holding back automatic fire and leaving
 * other seats' draws off the screen.
 */
#include "engine/widgets/UISprite.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/guns/ZQ_GunMediator.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/lottery/ZQ_ChooseLottPanel.h"
#include "room/lottery/ZQ_LottPanel.h"
#include "testing/InRoom.h"

namespace {

using Type = ZQ_GameUdpMsgType;
using testing::ElementsAre;

class Lottery : public InRoom {
 protected:
  static ZQ_LottPanel& Panel() { return *ZQ_UIMediator::Instance()->LottPanel(); }
  static ZQ_ChooseLottPanel& Cards() { return *ZQ_UIMediator::Instance()->ChooseLottPanel(); }
  // Deals six cards to any seat; the card panel opens only if the seat is the player's own.
  void Deal(int seat) {
    Receive(Type::UDP_LOTT_CARD_READY_NOTICE, LottReadyNotice{.cPos = static_cast<uint8_t>(seat),
                                                              .usAwardID = {0, 0, 1, 1, 310, 309},
                                                              .uiAwardNum = {100, 200, 3, 4, 5, 6}});
  }
};

TEST_F(Lottery, TheGunsOwnersGetTheHighestLevelInPlaceOfTheLowest) {
  Me().m_bHaveLottGun = true;
  Me().m_iCurAwardFishNum = Me().m_iNeedAwardFishNum = 5;
  Me().m_iCurAwardPoolGoldNum = 400'000;  // just enough for the highest
  Panel().ShowPanel();
  RunSeconds(0.5);
  EXPECT_EQ(TextOf("LottSpr_0/lott_title"), "青铜");
  EXPECT_EQ(TextOf("LottSpr_5/lott_title"), "至尊");
  EXPECT_EQ(Panel().m_arrLottSpr[5]->SpriteName(), "MFCJ_btn_tab_sel6");
  EXPECT_EQ(TextOf("confirmLottLev_lab"), "至尊抽奖");
  Press("LottSpr_3");
  SavePicture("lottery_gun");
  EXPECT_EQ(Panel().m_arrLottSpr[5]->SpriteName(), "MFCJ_btn_tab6_special");
  EXPECT_TRUE(Shows("confirmTip_lab2") && !Shows("award_content"));
  Press("bottom/confirm_btn");
  EXPECT_TRUE(Panel().gameObject->ActiveSelf());  // the pool is too good for that level
}

TEST_F(Lottery, WhoLacksAwardFishIsShownThem) {
  Panel().ShowPanel();
  RunSeconds(0.5);
  Press("bottom/confirm_btn");
  RunSeconds(0.5);
  SavePicture("award_fish");
  EXPECT_TRUE(Shows("normalFish_tab"));
}

TEST_F(Lottery, APressBesideThePrizesClosesTheirTip) {
  Panel().ShowPanel();
  RunSeconds(0.5);
  Press("awardPropBg0");
  EXPECT_TRUE(Shows("PropDesTip"));
  PressOver("curGoldNum_lab");
  EXPECT_FALSE(Shows("PropDesTip"));
}

TEST_F(Lottery, ItDrawsForAPlayerWhoDoesNothingAndIgnoresAPrizeThatWasNotDealt) {
  Deal(Me().m_iTableNumExtra);
  // Nobody presses anything, so the time limit must cover both countdowns: 9 seconds, 1 for
  // turning the cards down, 1.5 of shuffling and 9 more make 20.5, just under 22.
  EXPECT_TRUE(RunUntil([] { return Cards().m_CurStatus == ZQ_ChooseLottPanel::WAIT_AWARD; }, 22));
  // Six is one past the last prize. The refusal must leave the status alone, or the valid answer
  // that follows would be refused too.
  Cards().ShowChoice(6);
  EXPECT_THAT(TakeErrors(), ElementsAre("Show Award Error,status or choose wrong!"));
  Cards().ShowChoice(4);
  RunSeconds(1);
  EXPECT_EQ(Cards().refer[Cards().m_iChooseCardNum], 4);
  // Sorting shows that the shuffle lost no prize and doubled none.
  auto prizes = Cards().refer;
  std::ranges::sort(prizes);
  EXPECT_THAT(prizes, ElementsAre(0, 1, 2, 3, 4, 5));
}

TEST_F(Lottery, AutomaticFireRestsBehindTheCardsAndThenGoesOn) {
  const auto shotsInASecond = [] {
    const int before = Me().iTotalShotNum;
    RunSeconds(1);
    return Me().iTotalShotNum - before;
  };
  ZQ_UIMediator::Instance()->Raise(ZQ_GunMediator::ATUO_FIRE, true);
  EXPECT_GT(shotsInASecond(), 0);
  Deal(Me().m_iTableNumExtra);
  RunSeconds(0.5);
  EXPECT_EQ(shotsInASecond(), 0);
  Cards().LottFinish();
  EXPECT_GT(shotsInASecond(), 0);
}

TEST_F(Lottery, AnotherSeatsPrizeIsCreditedAtOnce) {
  localserver::Player& bob = SeatCompanion("bob");
  Deal(bob.seat);
  EXPECT_FALSE(Shows("ZQ_ChooseLottPanel"));
  // The message below is made up by the test, so the server's account has to be raised by hand to
  // match it.
  bob.account.gold += 100;
  // The seat goes into the top two bits of the byte, so seat 2 is sent as 128.
  Receive(Type::UDP_LOTT_CHOOSE_REQ,
          LottChooseReq{.cPosResult = static_cast<uint8_t>(bob.seat << 6), .uiPropID = 0, .uiPropNum = 100});
  ExpectAgreement(bob, 2);
}

}  // namespace
