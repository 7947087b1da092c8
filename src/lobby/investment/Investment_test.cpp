/*
 * Checks the investment plans from both ends: requests put straight to the test server show its
 * rules, while the panel and the player model show what the client makes of the replies. The
 * fixture's helpers reduce a reply to accepted or refused. The tests run seconds and skip calendar
 * days themselves, so coin flights, time-outs and late answers fall where a test needs them.
 */
#include "engine/widgets/controls/UIButton.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/investment/ZQ_LbInvestPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Grants.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "testing/InLobby.h"

namespace {

class Investment : public InLobby {
 protected:
  // A reply begins with a 32-bit result, where 0 means accepted. The request bypasses the client,
  // so the player model learns nothing from it.
  bool IsAccepted(int type, const Bytes& request) {
    const Bytes reply = server.Ask(type, request, user.account.id, user.token);
    return XConvert::ToObject<int32_t>(reply) == 0;
  }
  bool Invests(int plan) {
    return IsAccepted(ZQ_LbMsgType::INVEST, XConvert::ToByte(InvestReqDef{.iInvestType = plan}));
  }
  bool Collects(int plan) {
    return IsAccepted(ZQ_LbMsgType::RECEIVE_YIELD, XConvert::ToByte(ReceiveYieldReqDef{.iInvestType = plan}));
  }
  // The plan is bought behind the client's back, so its state has to be fetched and awaited before
  // Display, which draws what the model holds.
  ZQ_LbInvestPanel& OpenWithAPlan() {
    user.account.gold = 50'000;
    EXPECT_TRUE(Invests(ZQ_LbInvestPanel::kForGold));
    ZQ_LbHttpMsgReq::SendInvestInfoReq();
    AwaitReplies();
    ZQ_LbInvestPanel& panel = *ZQ_LbInvestPanel::GetInstance();
    panel.Display();
    return panel;
  }
};

TEST_F(Investment, APlanPaysOnceOnEachOfItsTenDaysAndMayThenBeginAgain) {
  user.account.gold = 50'000;
  EXPECT_FALSE(Collects(ZQ_LbInvestPanel::kForGold));
  EXPECT_FALSE(Invests(ZQ_LbInvestPanel::kForMoney));
  EXPECT_FALSE(Invests(3));
  EXPECT_TRUE(Invests(ZQ_LbInvestPanel::kForGold));
  EXPECT_EQ(user.account.gold, 0);
  // The tenth day isn't followed by a skip: gold is then 10 * 15,000 = 150,000, and a new plan is
  // accepted on that same day.
  for (int day = 1; day <= 10; ++day) {
    EXPECT_FALSE(Invests(ZQ_LbInvestPanel::kForGold)) << day;
    EXPECT_TRUE(Collects(ZQ_LbInvestPanel::kForGold)) << day;
    EXPECT_FALSE(Collects(ZQ_LbInvestPanel::kForGold)) << day;
    EXPECT_EQ(user.account.gold, day * 15'000);
    if (day < 10) localserver::calendar::SkipADay();
  }
  EXPECT_TRUE(Invests(ZQ_LbInvestPanel::kForGold));
}

TEST_F(Investment, DaysWithoutAVisitArePaidWithTheNextCollection) {
  user.account.gold = 50'000;
  ASSERT_TRUE(Invests(ZQ_LbInvestPanel::kForGold));
  const std::pair<int, int> visits[] = {{0, 1}, {3, 4}, {20, 10}};  // days since the one before, and days paid by then
  for (const auto& [days, paid] : visits) {
    for (int day = 0; day < days; ++day) localserver::calendar::SkipADay();
    EXPECT_FALSE(Invests(ZQ_LbInvestPanel::kForGold));
    ZQ_LbHttpMsgReq::SendInvestInfoReq();
    AwaitReplies();
    ZQ_LbInvestPanel::GetInstance()->Display();
    RunSeconds(0.5);
    EXPECT_TRUE(Shows("receive_btn1"));
    EXPECT_TRUE(Collects(ZQ_LbInvestPanel::kForGold));
    EXPECT_FALSE(Collects(ZQ_LbInvestPanel::kForGold));
    // After the 3 skipped days the total is 4 * 15,000 = 60,000, of which this collection paid
    // 45,000. After 20 more days it stops at 10 * 15,000.
    EXPECT_EQ(user.account.gold, paid * 15'000);
  }
  EXPECT_TRUE(Invests(ZQ_LbInvestPanel::kForGold));
}

TEST_F(Investment, AYieldCountsThoughThePanelIsClosedBeforeItsCoinLands) {
  ZQ_LbInvestPanel& panel = OpenWithAPlan();
  const int64_t before = Player().m_iMoney.gold;
  panel.OnClick(*panel.receive_btn1->gameObject);
  AwaitReplies();
  panel.OnClick(*panel.close_btn->gameObject);
  // Outlasts the coin's 1.1 seconds, so a coin that still landed would show up as gold counted
  // twice.
  RunSeconds(2);
  EXPECT_EQ(Player().m_iMoney.gold, before + 15'000);
  EXPECT_EQ(Mediator().PlayMainPanel()->m_iMoneyNum, before + 15'000);
}

TEST_F(Investment, ARefusedCollectionCanBeTriedAgain) {
  ZQ_LbInvestPanel& panel = OpenWithAPlan();
  ASSERT_TRUE(Collects(ZQ_LbInvestPanel::kForGold));  // as from another device
  localserver::calendar::SkipADay();
  // No plan for money runs, so the server refuses this. The flag is set at the press and taken
  // back with the failure.
  panel.OnClick(*panel.receive_btn2->gameObject);
  EXPECT_TRUE(Player().m_bReceiveBigInvest);
  RunSeconds(1);
  EXPECT_FALSE(Player().m_bReceiveBigInvest);
  AwaitReplies();
  panel.Refresh();
  EXPECT_TRUE(Shows("receive_btn1"));
}

TEST_F(Investment, PlansThatWereAskedForInVainDontOpenByThemselves) {
  const auto ask = [&](double delay) {
    Press("offers_btn");
    RunSeconds(0.6);
    server.DelayAnswers(delay);
    Press("invest_btn");
  };
  RunSeconds(5);
  ask(25);
  // By 21 seconds the alert is up, while the answer is due at 25. The 6 seconds below run past
  // that.
  RunSeconds(21);
  AnswerAlert();
  server.DelayAnswers(0);
  RunSeconds(6);
  EXPECT_FALSE(Shows("ZQ_LbInvestPanel")) << "by the late answer";
  localserver::calendar::SkipADay();
  RunSeconds(2);
  EXPECT_FALSE(Shows("ZQ_LbInvestPanel")) << "by the new day's state";

  ask(25);
  RunSeconds(21);
  AnswerAlert();
  // This try comes about 21.6 seconds after the first one, so its answer is due near 27.6, behind
  // the late one at 25.
  ask(6);
  RunSeconds(8);
  EXPECT_TRUE(Shows("ZQ_LbInvestPanel")) << "the late answer came just before the one to the new try";
}

}  // namespace
