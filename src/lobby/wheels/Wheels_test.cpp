/*
 * Plays the VIP wheel and the share wheel in a running lobby against a local server. The tests
 * press buttons, let time pass and delay answers, then compare what the panels show with the
 * account on the server. Most of them guard the moments where two things overlap: a second press,
 * a close, a lost answer or midnight during a draw. The last one asks the server directly and so
 * checks its own limits without the panels.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/wheels/ZQ_LbShareLottPanel.h"
#include "lobby/wheels/ZQ_LbVipLottPanel.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "net/records/lobby/ActivityRecords.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "testing/InLobby.h"

namespace {

using localserver::kGold;

constexpr int kPrice = 50'000;
constexpr int kGoldPlace = 1;  // of the VIPs' wheel

class Wheels : public BeforeLobby {
 protected:
  void SetUp() override {
    // The recharge total and the gold are in place before the lobby is entered, so the client
    // starts with them. The 400'000 gold pay for eight draws, so gold doesn't run out before the
    // turns do.
    localserver::RaiseRechargeTotal(user.account, 100 * localserver::kOnePoint);
    localserver::Grant(user.account, kGold, 400'000);
    ZQ_GlobalData::m_iVipLottCostMoney = kPrice;  // as the login says
    EnterLobby();
  }

  // Sends the request under the user's id and token and returns the parsed answer. It bypasses the
  // request code of the client, so no panel or player model is updated.
  template <class Reply, class Request>
  Reply AskServer(int type, const Request& request) {
    return XConvert::ToObject<Reply>(server.Ask(type, XConvert::ToByte(request), user.account.id, user.token));
  }
};

TEST_F(Wheels, ADrawIsPaidAndShownOnceThoughSkipIsPressedAgain) {
  ZQ_LbVipLottPanel& wheel = *Mediator().VipLottPanel();
  const int64_t gold = user.account.gold;
  ZQ_LbHttpMsgReq::SendGetVipLottInfoReq();
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_LbVipLottPanel"); }));
  // Fixes the result to a gold sector, so that the sum at the end can be exact.
  server.chance.Of("vip_wheel").Force({kGoldPlace});
  wheel.OnClick(*wheel.lott_btn->gameObject);
  // The second press comes before any answer, when only the pending request can hold it off.
  wheel.OnClick(*wheel.lott_btn->gameObject);
  ASSERT_TRUE(RunUntil([&] { return wheel.m_bRotating; }));
  int awards = 0;
  bool shown = false;
  // The loop lasts 6 seconds, less than the 10 of a full spin, so the award can only appear in
  // time if skipping works. The presses go on after that, to show that they don't bring a second
  // award.
  for (int i = 0; i < 60; ++i) {
    wheel.OnClick(*wheel.skip_btn->gameObject);
    RunSeconds(0.1);
    // Counts the moments when the panel appears, not the steps during which it is visible:
    // exchange yields the former state, and shown then holds the new one. Hidden, visible,
    // visible, hidden counts once.
    if (!std::exchange(shown, Shows("ZQ_NewGetAwardPanel")) && shown) ++awards;
    if (shown && CanPress("ZQ_NewGetAwardPanel/confirm_btn")) Press("ZQ_NewGetAwardPanel/confirm_btn");
  }
  EXPECT_EQ(awards, 1);
  EXPECT_FALSE(wheel.m_bRotating);
  // One price paid and one prize of 60'000 won leave 10'000 more than before. A second payment
  // would show here.
  EXPECT_EQ(user.account.gold, gold - kPrice + 60'000);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);

  wheel.OnLottSucess(12345, 1);  // no sector has that
  EXPECT_EQ(AlertText(), "转盘启动失败！");
  EXPECT_FALSE(wheel.m_bRotating);
}

TEST_F(Wheels, ALostDrawHasTakenItsTurn) {
  ZQ_LbHttpMsgReq::SendGetVipLottInfoReq();
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_LbVipLottPanel"); }));
  EXPECT_EQ(TextOf("remain_times_lab"), "2");
  // The draw's answer takes 25 seconds, but the delay is lifted after one, so that the later
  // question about the turns is answered at once.
  server.DelayAnswers(25);
  Mediator().VipLottPanel()->OnLott();
  RunSeconds(1);
  server.DelayAnswers(0);
  // After 22 seconds the client has given the draw up while its answer is still under way. The
  // server has counted the draw, so one turn is left.
  RunSeconds(21);
  EXPECT_EQ(TextOf("remain_times_lab"), "1");
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);

  AnswerAlert();
  RunSeconds(0.5);
  Press("ZQ_LbVipLottPanel/close_btn");
  // Now 27.5 seconds have passed since the draw, so the late answer has come in and found the
  // wheel closed.
  RunSeconds(5);
  EXPECT_FALSE(Shows("ZQ_LbVipLottPanel")) << "the late answer has opened it again";
}

TEST_F(Wheels, AWheelThatIsOpenedAgainWhileItClosesStaysOpen) {
  ZQ_LbVipLottPanel& wheel = *Mediator().VipLottPanel();
  wheel.ShowPanel();
  RunSeconds(1);
  Press("ZQ_LbVipLottPanel/close_btn");
  // The wheel is still closing here, and the hide that is pending must not strike the wheel that
  // has been opened again.
  RunSeconds(0.7);
  wheel.ShowPanel();
  RunSeconds(1);
  EXPECT_TRUE(CanPress("lott_btn"));
}

TEST_F(Wheels, AWheelThatClosesIsNotTurned) {
  const int64_t gold = user.account.gold;
  ZQ_LbHttpMsgReq::SendGetVipLottInfoReq();
  ASSERT_TRUE(RunUntil([] { return CanPress("ZQ_LbVipLottPanel/close_btn"); }));
  RunSeconds(1);
  Press("ZQ_LbVipLottPanel/close_btn");
  // Pressed right after the close button, while the wheel is still visible. Unchanged gold on the
  // server proves that no draw was made.
  Press("ZQ_LbVipLottPanel/turn_table/lott_btn");
  RunSeconds(2);
  EXPECT_EQ(user.account.gold, gold);

  ZQ_LbHttpMsgReq::SendLumioShareReq(1);
  ASSERT_TRUE(RunUntil([] { return CanPress("ZQ_LbShareLottPanel/close_spr"); }));
  RunSeconds(1);
  Press("ZQ_LbShareLottPanel/close_spr");
  Press("ZQ_LbShareLottPanel/turn_table/lott_btn");
  RunSeconds(2);
  EXPECT_FALSE(Shows("ZQ_LbShareLottPanel") || Mediator().ShareLottPanel()->m_bRotating);
}

TEST_F(Wheels, AWheelThatIsOpenAtMidnightHasTheNewDaysTurns) {
  // Uses up one of the two turns on the server before the wheel opens, so that a new day makes a
  // visible difference.
  AskServer<VipLottResDef>(ZQ_LbMsgType::HANDLE_VIP_LOTTERY, VipLottReqDef{});
  ZQ_LbHttpMsgReq::SendGetVipLottInfoReq();
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_LbVipLottPanel"); }));
  EXPECT_EQ(TextOf("remain_times_lab"), "1");
  server.DelayAnswers(2);
  localserver::calendar::SkipADay();
  // One second into a delay of two, the old count is gone and the new one hasn't come.
  RunSeconds(1);
  EXPECT_EQ(TextOf("remain_times_lab"), "") << "yesterday's";
  RunSeconds(2);
  EXPECT_EQ(TextOf("remain_times_lab"), "2");

  server.DelayAnswers(25);
  localserver::calendar::SkipADay();
  // This time the question about the turns goes unanswered, and the label stays blank. Pressing
  // the draw button must then fetch the count and not use a turn, which is why 2 are left below.
  RunSeconds(21);
  AnswerAlert();
  server.DelayAnswers(0);
  Press("lott_btn");
  RunSeconds(1);
  EXPECT_EQ(TextOf("remain_times_lab"), "2") << "which had been lost";
  Press("ZQ_LbVipLottPanel/close_btn");
  RunSeconds(5);
  EXPECT_FALSE(Shows("ZQ_LbVipLottPanel")) << "the late answer has opened it again";
}

TEST_F(Wheels, AWheelThatTurnsAtMidnightKeepsItsCrystalUntilTheAwardIsTaken) {
  ZQ_LbHttpMsgReq::SendGetVipLottInfoReq();
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_LbVipLottPanel"); }));
  ZQ_LbVipLottPanel& wheel = *Mediator().VipLottPanel();
  const std::string drawn = wheel.random_prop_spr->SpriteName();
  Press("lott_btn");
  RunSeconds(1);
  localserver::calendar::SkipADay();
  // Nine seconds after the press, the wheel is still within its spin of 10, and the new day has
  // already begun.
  RunSeconds(8);
  EXPECT_EQ(wheel.random_prop_spr->SpriteName(), drawn);
  ASSERT_TRUE(RunUntil([] { return CanPress("ZQ_NewGetAwardPanel/confirm_btn"); }));
  Press("ZQ_NewGetAwardPanel/confirm_btn");
  RunSeconds(1);
  EXPECT_NE(wheel.random_prop_spr->SpriteName(), drawn);
}

TEST_F(Wheels, AWheelCantBeLeftOnceItsDrawHasBeenAskedFor) {
  ZQ_LbHttpMsgReq::SendLumioShareReq(1);
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_LbShareLottPanel"); }));
  ZQ_LbShareLottPanel& wheel = *Mediator().ShareLottPanel();
  server.DelayAnswers(0.3);
  wheel.OnClick(*wheel.lott_btn->gameObject);
  // The answer takes 0.3 seconds, so this press falls between request and reply, before
  // m_bRotating is set. The award comes after about 0.3 + 10 + 2 seconds, within the 15 allowed.
  wheel.OnClick(*wheel.close_spr->gameObject);
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_NewGetAwardPanel"); }, 15));
  EXPECT_FALSE(wheel.m_bRotating);
}

TEST_F(Wheels, MissingSectorsOfTheShareWheelStayBlank) {
  ZQ_LbShareLottPanel& wheel = *Mediator().ShareLottPanel();
  // Sectors 0 to 2 keep their prizes, so 2 is the last one filled and 3 the first one blank.
  ZQ_GlobalData::g_LumioLottConfig.resize(3);
  wheel.init();
  EXPECT_NE(wheel.awardLabs[2]->Text(), "");
  EXPECT_EQ(wheel.awardLabs[3]->Text(), "");
}

TEST_F(Wheels, TheServerCountsTheDrawsAndTheirPrice) {
  const auto drawForVips = [&] {
    return AskServer<VipLottResDef>(ZQ_LbMsgType::HANDLE_VIP_LOTTERY, VipLottReqDef{}).iResult == 0;
  };
  const auto share = [&](int type) {
    return AskServer<LumioShareLottRes>(ZQ_LbMsgType::LUMIO_SHARE_LOTTERY, LumioShareLottReqDef{.lottType = type})
               .iResult == 0;
  };
  // One gold short of the price must be refused.
  user.account.gold = kPrice - 1;
  EXPECT_FALSE(drawForVips());
  // Enough for twenty draws, so it is the daily limit that ends the loop at two.
  user.account.gold = 1'000'000;
  int draws = 0;
  while (draws < 20 && drawForVips()) ++draws;
  EXPECT_EQ(draws, 2);

  // Type 2 draws and needs a type 1, the share, before it. Sharing again is accepted but doesn't
  // earn a second draw.
  EXPECT_FALSE(share(2));
  EXPECT_TRUE(share(1));
  EXPECT_TRUE(share(2));
  EXPECT_TRUE(share(1));
  EXPECT_FALSE(share(2));
}

}  // namespace
