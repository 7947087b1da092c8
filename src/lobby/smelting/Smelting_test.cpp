/*
 * Plays the smelter's panels against the local server: draws, melting, exchanges and purchases,
 * with answers that come in time, late, damaged or not at all. The tests compare what the panels
 * show with `user.account`, the server's own book, so a reward that is lost or counted twice shows
 * up as a difference. `server.DelayAnswers` applies to requests sent after it, which lets one
 * answer hang while the next ones come at once.
 */
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UISlider.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/smelting/SmeltingChannel.h"
#include "lobby/smelting/ZQ_RongZhuPanel.h"
#include "lobby/smelting/ZQ_RongZhu_AlertPanel.h"
#include "lobby/smelting/ZQ_RongZhu_RongLianPanel.h"
#include "lobby/smelting/ZQ_RongZhu_SuiPianPanel.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Grants.h"
#include "net/records/lobby/SmeltingRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/InLobby.h"

namespace {

using localserver::Items;
using testing::HasSubstr;

constexpr int kLockCard = 310;
constexpr int kFragment = 11301;

class Smelting : public BeforeLobby {
 protected:
  void SetUp() override {
    // The items are granted before the lobby is entered, so it starts out with them. The tests
    // count from these amounts.
    for (const auto& [id, count] : Items{{kCastingCoin, 200}, {kCrystalCore, 45}, {kFragment, 65}, {kLockCard, 30}})
      localserver::Grant(user.account, id, count);
    EnterLobby();
    Press("forge_btn");
    RunSeconds(0.2);
    Press("btnRongZhu/unselected/Label");
    RunSeconds(0.2);
  }

  static ZQ_RongZhuPanel& Smelter() { return *ZQ_RongZhuPanel::GetInstance(); }
  static ZQ_RongZhu_RongLianPanel& Melting() { return *ZQ_RongZhu_RongLianPanel::GetInstance(); }
  static std::string Message() { return Shows("ZQ_RongZhu_AlertPanel") ? TextOf("lab_Describe_0") : ""; }
  static void Confirm() { Press("ZQ_RongZhu_AlertPanel/btn_confirm"); }

  // `ASSERT_TRUE` needs a function that returns void, and it leaves just this helper, not the test
  // that called it.
  static void TakeAward() {
    ASSERT_TRUE(RunUntil([] { return Shows("ZQ_NewGetAwardPanel"); }));
    RunSeconds(0.6);
    Press("ZQ_NewGetAwardPanel/confirm_btn");
    RunSeconds(2);
  }

  // The panel's own record, its label and the lobby's player must each match the account, and no
  // request or show may still be under way.
  void ExpectAgreement() {
    EXPECT_EQ(Smelter().m_baseInfo.Badge, user.account.PropCount(kCastingCoin));
    EXPECT_EQ(Smelter().m_baseInfo.Core, user.account.PropCount(kCrystalCore));
    EXPECT_EQ(TextOf("lab_ZhuBi_Num"), std::to_string(user.account.PropCount(kCastingCoin)));
    EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
    EXPECT_EQ(Player().m_iIntegral(), user.account.gems);
    EXPECT_EQ(Player().GetPropNum(kFragment), user.account.PropCount(kFragment));
    EXPECT_FALSE(Smelter().Running);
  }
};

// No real day is 32, and each one is smaller. A check for a greater day would miss the step from
// the end of a month to the 1st, while a check for a different day notices it.
TEST_F(Smelting, ANewDayIsNoticedAlsoWhenAMonthBegins) {
  int& day = Smelter().m_baseInfoTimeStamp->day;
  day = 32;  // the last of a month, as its successor's first sees it
  RunSeconds(2);
  EXPECT_NE(day, 32);
}

TEST_F(Smelting, DrawsPayOnceWhetherTheirShowIsWatchedSkippedOrLeft) {
  localserver::Chance& chance = server.chance.Of("smelting");
  EXPECT_EQ(TextOf("btn_Buy_0/lab_BtnContent"), "免费熔铸");
  // The forced result makes the award known: 45 cores and ten more are the 55 expected below.
  chance.Force({0});  // ten cores
  Press("btn_Buy_0");
  // After three seconds the show still runs, so the award must not be there yet.
  RunSeconds(3);
  EXPECT_FALSE(Shows("ZQ_NewGetAwardPanel"));
  TakeAward();
  ExpectAgreement();
  EXPECT_EQ(user.account.PropCount(kCrystalCore), 55);
  EXPECT_THAT(TextOf("lab_FreeTime"), HasSubstr("后免费"));

  // The toggle turns the show off for the five draws, and a second press below turns it on again
  // for the last one.
  Press("toggle_SkipAnim");
  chance.Force({14, 12, 10, 11, 1});  // gold, gold, gems, coins, fragments
  Press("btn_Buy_1");
  EXPECT_THAT(Message(), HasSubstr("90"));
  Confirm();
  TakeAward();
  ExpectAgreement();
  EXPECT_EQ(user.account.gold, 100'000 + 70'000);

  Press("toggle_SkipAnim");
  chance.Force({11});
  Press("btn_Buy_0");
  Confirm();
  RunSeconds(1);
  // The panel is hidden in the middle of the show, and the award must come all the same.
  Smelter().SetVisible(false);  // as when a dialog of the home screen takes the player away
  TakeAward();
  Smelter().SetVisible(true);
  ExpectAgreement();
}

TEST_F(Smelting, MeltingTakesWhatTheAmountNeedsUpToTheDaysLimit) {
  Press("spr_Jia");
  for (int press = 0; press < 3; ++press) Press("btn_Add");
  EXPECT_EQ(TextOf("lab_SelectNum"), "3");  // diamonds go one by one
  Press("propContent/ZQ_Rongzhu_Item_prop/spr_Prop");
  const auto items = Melting().m_propItems;
  Melting().OnClick(*items.at(2)->GetSprObj());
  ASSERT_EQ(items[2]->GetPropID(), kLockCard);
  // A lock card melts into two coins, so the amount of 3 drops to 2, which is one card.
  EXPECT_EQ(TextOf("lab_SelectNum"), "2") << "no more than is melted";
  // The slider spans the day's 300 coins: 0.147 of them is 44.1, cut to 44, which takes 22 cards.
  // That leaves 8 of the 30 cards and 256 of the limit.
  Melting().slider_propNum->SetValue(0.147f);
  Melting().slider_propNum->onDragFinished();
  EXPECT_EQ(Melting().m_selectedZhuBi, 44);
  EXPECT_EQ(items[2]->m_selectedNum, 22);
  Press("btn_RongLian");
  TakeAward();
  EXPECT_EQ(user.account.PropCount(kLockCard), 8);
  EXPECT_EQ(user.account.PropCount(kCastingCoin), 244);
  EXPECT_THAT(TextOf("lab_Tip_0"), HasSubstr("[fffc00]256个"));
  Press("btn_Add");
  EXPECT_EQ(items[2]->m_selectedNum, 1);

  // The amount is cut to the 256 that are left for the day. They would take 128 cards where 8
  // remain, hence the second message.
  Melting().ChangeSelectedNum(1000);
  EXPECT_THAT(Message(), HasSubstr("上限"));
  Confirm();
  EXPECT_EQ(Melting().m_selectedZhuBi, 256);
  Press("btn_RongLian");
  EXPECT_EQ(Message(), "道具数量不足！");
  Confirm();
  Press("ZQ_RongZhu_RongLianPanel/dialog/btn_Close");
  ExpectAgreement();
}

TEST_F(Smelting, NoMoreCanBeAddedOnceNoFurtherPieceFits) {
  Press("spr_Jia");
  Press("btn_Add");
  Press("btn_RongLian");
  TakeAward();
  Melting().OnClick(*Melting().m_propItems.at(2)->GetSprObj());
  // One coin has been melted, which leaves 299. At 298 another card would reach 300, so the button
  // turns gray although one coin is still open.
  Melting().ChangeSelectedNum(298);  // of 299, by two
  EXPECT_EQ(TextOf("lab_SelectNum"), "298");
  EXPECT_EQ(Melting().btn_Add->SpriteName(), "rlzb_btn_+_gray");
}

TEST_F(Smelting, WhatIsRefusedOrLostFreesThePanelAndBadRepliesCountAsRefused) {
  Press("btn_DuiHuan");
  auto& exchange = *ZQ_RongZhu_SuiPianPanel::GetInstance();
  // The fragments vanish from the server's book alone. The panel still believes in them and sends
  // the request, so the refusal comes from the server.
  user.account.props.erase(kFragment);
  exchange.SendExchangeReq(0);
  ASSERT_TRUE(RunUntil([] { return !Message().empty(); }));
  EXPECT_EQ(Message(), "碎片不足无法兑换！");
  EXPECT_FALSE(exchange.m_runnning);
  Confirm();
  Press("ZQ_RongZhu_SuiPianPanel/dialog/btn_Close");

  server.DelayAnswers(60);
  Press("btn_Buy_0");
  // At 15 seconds the panel still waits, and by 21 it has given up. The server did make the draw,
  // so the free one is gone and the totals must be fetched anew.
  RunSeconds(15);
  EXPECT_TRUE(Smelter().Running);
  server.DelayAnswers(0);  // of what is asked next
  RunSeconds(6);
  EXPECT_FALSE(Smelter().Running);
  Press("ZQ_AlertPanel/alert_confirm_btn");
  RunSeconds(1);
  EXPECT_EQ(Smelter().m_baseInfo.Free, 0) << "the draw was made";
  ExpectAgreement();

  // None of these texts yields a usable record: nothing, no JSON, a list instead of an object, and
  // an object without fields.
  for (const char* text : {"", "no JSON", "[1]", "{}"}) {
    const RongZhuInfoRespDef reply{.iResult = 1, .jsonStr = text};
    Receive(ZQ_LbMsgType::GET_RONGZHU_INFO, XConvert::ToByte(reply));
    EXPECT_EQ(Message(), "熔铸面板请求失败！") << text;
    AwaitReplies();  // the first one comes late, and asks for the belongings
    Confirm();
  }
  EXPECT_EQ(TakeErrors().size(), 6u);
}

TEST_F(Smelting, ADrawWhoseAnswerComesLateIsCountedOnce) {
  for (const char* button : {"btn_Buy_0", "btn_Buy_1"}) {  // for free, and for coins
    // The answer arrives after 23 seconds: later than the panel gives up, which has happened by
    // 21, but within the 3 seconds that follow the alert. By then the lobby may already have the
    // new totals, and the award must not be added to them again.
    server.DelayAnswers(23);
    Press(button);
    if (!Message().empty()) Confirm();
    RunSeconds(15);
    server.DelayAnswers(0);  // of what is asked next
    RunSeconds(6);
    Press("ZQ_AlertPanel/alert_confirm_btn");
    RunSeconds(3);
    EXPECT_TRUE(Smelter().Running) << "its show runs";
    TakeAward();
    ExpectAgreement();
    EXPECT_EQ(Smelter().m_baseInfo.Free, 0);
  }
}

// The first answer is due at 23 seconds. The second draw is made at about 21.1 with a delay of 2,
// so the two answers come almost together, and each must bring its own award.
TEST_F(Smelting, ALateAnswerThatMeetsTheNextOneLosesNoAward) {
  server.DelayAnswers(23);
  Press("btn_Buy_0");
  RunSeconds(15);
  server.DelayAnswers(2);  // of what is asked next
  RunSeconds(5.5);
  Press("ZQ_AlertPanel/alert_confirm_btn");
  RunSeconds(0.6);
  Press("btn_Buy_1");
  Confirm();
  TakeAward();
  TakeAward();
  ExpectAgreement();
}

TEST_F(Smelting, ItsButtonsWorkAgainAsSoonAsADrawIsGivenUpAlsoOnADeadLine) {
  // The delay is never lifted here, so what the panel asks afterwards goes unanswered too, and it
  // has to free itself without any reply.
  server.DelayAnswers(1000);
  Press("btn_Buy_0");
  RunSeconds(21);
  EXPECT_FALSE(Smelter().Running);
}

// The purchase takes 20 of the 45 cores on the server although its answer never arrives in time.
// The label must show the 25 from the book.
TEST_F(Smelting, TheShopShowsWhatIsLeftAfterAPurchaseWhoseAnswerIsLost) {
  Press("btn_JinHeShop");
  Press("btn_BuyItem");
  server.DelayAnswers(60);
  Confirm();
  server.DelayAnswers(0);  // of what is asked next
  RunSeconds(22);
  Press("ZQ_AlertPanel/alert_confirm_btn");
  EXPECT_EQ(user.account.PropCount(kCrystalCore), 25);
  EXPECT_EQ(TextOf("lab_JinHeNum"), "25");
}

TEST_F(Smelting, FragmentsWhoseExchangeIsNotAnsweredAreGoneFromThePage) {
  Press("btn_DuiHuan");
  Press("btn_ButyItem");
  server.DelayAnswers(60);
  Confirm();
  server.DelayAnswers(0);  // of what is asked next
  RunSeconds(22);
  Press("ZQ_AlertPanel/alert_confirm_btn");
  EXPECT_LT(user.account.PropCount(kFragment), 65);
  EXPECT_THAT(TextOf("btn_ButyItem/lab_BtnContent"), HasSubstr(std::to_string(user.account.PropCount(kFragment))));
}

// Each request goes straight to the server, past the checks of the panels. Among them are amounts
// of zero and below, 31 cards where 30 are owned, the largest int, and one prop listed twice,
// where 20 and 20 would each pass alone but make 40. A refusal must leave the whole account as it
// was.
TEST_F(Smelting, TheServerRefusesWhatThePanelsWouldNotSend) {
  const struct {
    int type;
    int number;
    const char* text;
  } requests[] = {
      {kMeltProps, 0, R"([{"PropID": 310, "PropNum": 0}])"},
      {kMeltProps, 0, R"([{"PropID": 310, "PropNum": -5}])"},
      {kMeltProps, 0, R"([{"PropID": 310, "PropNum": 31}])"},
      {kMeltProps, 0, R"([{"PropID": 310, "PropNum": 20}, {"PropID": 310, "PropNum": 20}])"},
      {kMeltProps, 0, R"([{"PropID": 310, "PropNum": 2147483647}])"},
      {kMeltProps, 0, R"([{"PropID": 486, "PropNum": 1}])"},
      {kMeltProps, 0, "[]"},
      {kMeltProps, 0, "nonsense"},
      {kPaidDraw, 3, ""},
      {kExchangeFragments, -1, ""},
      {kExchangeFragments, 6, ""},
      {kExchangeFragments, 1, ""},
      {kBuyWithCores, 5, ""},
      {kBuyWithCores, 2, ""},
      {9, 0, ""},
  };
  const localserver::Account before = user.account;
  for (const auto& [type, number, text] : requests) {
    const RongZhuInfoReqDef request{.iReqType = type, .param_1 = number, .param_2 = text};
    const Bytes answer =
        server.Ask(ZQ_LbMsgType::GET_RONGZHU_INFO, XConvert::ToByte(request), user.account.id, user.token);
    EXPECT_EQ(XConvert::ToObject<RongZhuInfoRespDef>(answer).iResult, 1) << type << " " << number << text;
    EXPECT_EQ(user.account, before) << type << " " << number << text;
  }
}

TEST_F(Smelting, AFreeDrawReturnsAtMidnightAndAnAnswerForGoodIsKeptForItsUser) {
  Smelter().m_baseInfo.Free = 0;
  localserver::calendar::SkipADay();
  RunSeconds(1);
  EXPECT_EQ(Smelter().m_baseInfo.Free, 1);
  // Set back to 0 on the same day, the free draw must stay used: the new day gives it once.
  Smelter().m_baseInfo.Free = 0;
  RunSeconds(1);
  EXPECT_EQ(Smelter().m_baseInfo.Free, 0);

  int asked = 0;
  const auto ask = [&](int key) {
    ZQ_RongZhu_AlertPanel::GetInstance()->ShowAlertPanel("?", key,
                                                         [&](GameObject&) {
                                                           ++asked;
                                                           ZQ_RongZhu_AlertPanel::GetInstance()->CloseAlertPanel();
                                                         },
                                                         {});
    return Shows("ZQ_RongZhu_AlertPanel");
  };
  // The first answer is given without the tick, so the question comes again. After the ticked one,
  // the third call shows nothing but still runs the callback, which makes three. Key 2 has its own
  // memory and is still asked.
  EXPECT_TRUE(ask(1));
  Confirm();
  EXPECT_TRUE(ask(1));
  Press("noTipAgain_box_spr");
  Confirm();
  EXPECT_FALSE(ask(1));
  EXPECT_EQ(asked, 3);
  EXPECT_TRUE(ask(2));
}

}  // namespace
