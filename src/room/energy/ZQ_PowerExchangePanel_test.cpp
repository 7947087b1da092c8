/*
 * Plays the energy exchange against the local server, through the same buttons that a player
 * presses. The fixture enters a room with 7000 energy and three warheads and opens the panel. The
 * tests then press too often, reopen the panel, delay answers or let the account and the client's
 * model differ, and compare what the server holds with what the panel shows.
 */
#include "room/energy/ZQ_PowerExchangePanel.h"

#include "data/rules/Limits.h"
#include "engine/widgets/controls/UIButton.h"
#include "localserver/economy/Grants.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

constexpr int kMap = 604, kWarhead = 605;

class PowerExchange : public BeforeRoom {
 protected:
  void SetUp() override {
    user.account.gunBet = 1000;
    // Each warhead is worth 1,000,000 energy, so the odd 7000 stays visible in all the sums below.
    localserver::Grant(user.account, {{localserver::kEnergy, 7000}, {kWarhead, 3}});
    EnterRoom(ROOM_PARTY);
    RunSeconds(1);
    Open();
    RunSeconds(1);
  }
  static ZQ_PowerExchangePanel& Panel() { return *ZQ_UIMediator::Instance()->PowerExchangePanel(); }
  static void Open() {
    Panel().Display();
    RunSeconds(0.2);
  }
  static void Exchange() {
    Press("ZQ_PowerExchangePanel/exchange_btn");
    RunSeconds(0.2);
  }
};

TEST_F(PowerExchange, TakesOnePropAtATimeAndLosesNothingWhenItIsOpenedAnew) {
  Exchange();
  // Falls into the animation of the first exchange, while `m_bWaitForReq` is still set, so only
  // one of the three warheads is gone.
  Exchange();
  EXPECT_EQ(user.account.PropCount(kWarhead), 2);
  Press("ZQ_PowerExchangePanel/dialog/close_btn");
  Open();
  Exchange();
  // Three presses but two exchanges: 7000 + 2 × 1,000,000.
  EXPECT_EQ(user.account.energy, 2'007'000);
  ExpectAgreement(6);
  // Gives the refresh, which comes once a second, time to reach the labels.
  RunSeconds(1);
  EXPECT_EQ(TextOf("bullet_lab"), "1");
  // 2,007,000 energy times 100, with the digits grouped by four.
  EXPECT_EQ(TextOf("power_lab"), "2,0070,0000");
  EXPECT_EQ(TextOf("trans0/switch/power/Label"), "1亿");

  Me().EnergyExchangeProp(kWarhead);
  RunSeconds(0.2);
  EXPECT_EQ(user.account.energy, 1'007'000);
  ExpectAgreement(3);
}

TEST_F(PowerExchange, OpeningItAnewBeforeTheAnswerTakesNoSecondProp) {
  const std::string button = "ZQ_PowerExchangePanel/exchange_btn";
  server.DelayAnswers(3);
  Exchange();
  Press("ZQ_PowerExchangePanel/dialog/close_btn");
  Open();
  // The new opening has cleared `m_bWaitForReq`, so here it is the locked button alone that stops
  // the press.
  PressOver(button);
  RunSeconds(7);
  EXPECT_EQ(user.account.PropCount(kWarhead), 2);
  server.DelayAnswers(1000);
  Exchange();
  // Long enough for `GiveUpWaiting` to run, as no answer arrives to unlock the button.
  RunSeconds(21);
  EXPECT_TRUE(Find<UIButton>(button)->IsInteractable() && !Panel().m_bWaitForReq);
}

TEST_F(PowerExchange, TheCloaksPageExchangesNoSecondPropBeforeTheFirstIsThere) {
  Exchange();
  RunSeconds(3);
  Press("cloak_forge_btn");
  RunSeconds(1);
  const std::string button = "ZQ_CloakForgePanel/root/exchange_btn";
  // The account and the client's model are separate, so both are given the same amount. With
  // 2,007,000 to spend, a second purchase could be paid for and would show as 7000 at the end.
  Grant(user.account, localserver::kEnergy, 1'000'000);
  Me().AddEnergy(1'000'000);
  server.DelayAnswers(3);
  for (int press = 0; press < 3; ++press) {
    PressOver(button);
    RunSeconds(0.8);
  }
  RunSeconds(5);
  EXPECT_EQ(user.account.energy, 1'007'000);
  server.DelayAnswers(1000);
  Press(button);
  // Still locked after 19 seconds and free two seconds later, which pins the timeout between the
  // two.
  RunSeconds(19);
  EXPECT_FALSE(Find<UIButton>(button)->IsInteractable());
  RunSeconds(2);
  EXPECT_TRUE(Find<UIButton>(button)->IsInteractable()) << "an answer that never comes locks it for good";
}

TEST_F(PowerExchange, ReportsNoFailureWhenTheLastPropIsPressedTwice) {
  // Leaves the model with one warhead. At the second press it has none, and an alert would appear
  // if the panel looked at the count before the waiting flag.
  Me().UseProp(kWarhead, 2);
  Exchange();
  ASSERT_EQ(Me().GetPropNum(kWarhead), 0);
  Exchange();
  EXPECT_FALSE(Shows("ZQ_AlertPanel"));
}

TEST_F(PowerExchange, OpensWithAPropThatThePlayerHas) {
  Panel().Hide();
  Me().UseProp(kWarhead, 3);
  // The map belongs to the last option, so opening has to pass over three props that the player
  // lacks.
  Me().AddProp(kMap, 1, 0, 0);
  const Vec3 slot = Find("trans0")->LocalPosition();
  Open();
  EXPECT_TRUE(Shows("trans3") && !Shows("trans0"));
  EXPECT_EQ(Find("trans3")->LocalPosition(), slot);
}

TEST_F(PowerExchange, OpensDuringAutomaticFireOnlyFromTheGunWhosePressEndsIt) {
  Panel().Hide();
  Grant(user.account, localserver::kEnergy, 1'000'000);
  Me().AddEnergy(1'000'000);
  Press("auto_btn");
  // Shots must exist before the recharge button is tried, so that automatic fire is really under
  // way.
  ASSERT_TRUE(RunUntil([] { return Me().m_iCurExistsShot > 0; }));
  Press("rechare_btn");
  EXPECT_EQ(TextOf("tipsContent"), "请先关闭自动开炮，再兑换魔法石！");
  EXPECT_FALSE(Shows("ZQ_PowerExchangePanel"));
  Press("part_0/weizhi");
  EXPECT_TRUE(Shows("ZQ_PowerExchangePanel"));
}

TEST_F(PowerExchange, SaysWhyTheChosenPropIsNotExchanged) {
  // Changed on the server only. The client sees no obstacle and sends the request, so the refusal
  // is the server's.
  user.account.energy = rules::kMostEnergyInARoom;
  Exchange();
  EXPECT_EQ(AlertText(), "当前魔法石已超过兑换上限");
  EXPECT_FALSE(Panel().m_bWaitForReq);
  AnswerAlert();

  const Vec3 slot = Find("trans0")->LocalPosition();
  for (int half = 0; half < 2; ++half) Press("ZQ_PowerExchangePanel/extend_btn");  // a double click opens it, too
  Press("trans3");
  EXPECT_EQ(Find("trans3")->LocalPosition(), slot);
  EXPECT_FALSE(Shows("trans0"));
  Exchange();
  EXPECT_EQ(AlertText(), "兑换失败，藏宝图不足");
  AnswerAlert();
  // Now the client believes in a map that the account lacks, which gets the request past the
  // panel's own check. The energy goes to 0 so that the limit is not the reason given.
  Me().AddProp(kMap, 1, 0, 0);
  user.account.energy = 0;
  Exchange();
  EXPECT_EQ(AlertText(), "兑换道具不足");
}

}  // namespace
