/*
 * Runs the lobby against a local server and checks that what the client believes it owns agrees
 * with the account on that server. A test prepares the account, enters the lobby, sends requests
 * or injects replies, and then compares Player() with user.account. Delaying, stopping and
 * restarting the server stands in for a bad connection, and the tests count on the client catching
 * up by itself within a limited time.
 */
#include "app/CenterServerManage.h"
#include "app/GlobalData.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/safe/SecondPassword.h"
#include "net/DispatcherUtil.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "testing/InLobby.h"

namespace {

using LobbyInventory = BeforeLobby;

// Sells a gun seat, renews a gun and buys an item twice, then compares both sides at the end, so a
// mistake in any step shows up in the totals.
TEST_F(LobbyInventory, SalesAndPurchasesLeaveClientAndLedgerEqual) {
  constexpr int kSeat = ZQ_PropManage::m_sc_iSliveGunBase;
  constexpr int kGun = 1201;  // the shop has no offer of its own for it
  const int64_t startGold = user.account.gold;
  user.account.props[kSeat].count = 1;
  // The player owns the gun already, which is why buying it below is answered as a renewal.
  user.account.weapons.push_back({.id = 2, .propId = kGun, .expiresAt = 5});
  EnterLobby();
  AwaitReplies();
  ShopGunAttribute gun;
  gun.iGunId = kGun;
  gun.iValidPeriod = 3;
  gun.iMoneyRenew = 700;
  // Supplies the price of 700 that the final gold total relies on.
  ZQ_InfullProfiles::m_lisShopGunAttribute.push_back(std::make_shared<ShopGunAttribute>(gun));
  ZQ_InfullProfiles::m_lisShopBuyItem = {std::make_shared<ShopBuyItemAttribute>(ShopBuyItemAttribute{310, 5, 0, 30})};

  Player().m_iSellGunSeatID = kSeat;
  ZQ_LbHttpMsgReq::SendPropOpenReq(kSeat, 1);
  AwaitReplies();
  const int worth = ZQ_PropManage::getGunSeatValue(kSeat);
  EXPECT_EQ(AlertText(), fmt::format("出售成功，获得{}金币", worth));
  AnswerAlert();
  ZQ_LbHttpMsgReq::SendBuyGunReq(kGun);
  AwaitReplies();
  EXPECT_THAT(AlertText(), testing::StartsWith("续费成功"));
  AnswerAlert();
  // The first purchase brings 5 of item 310. The second is refused for lack of gems, so the count
  // checked below stays at 5 and not 10.
  for (int purchase = 0; purchase < 2; ++purchase) {
    ZQ_LbHttpMsgReq::SendBuyItem(310);
    AwaitReplies();
  }
  EXPECT_EQ(AlertText(), "钻石不足");

  // Starting with 10,000 gold and a seat worth 500, for example, the account would have to end at
  // 9,800.
  EXPECT_EQ(user.account.gold, startGold + worth - 700);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  EXPECT_EQ(Player().m_iIntegral(), user.account.gems);
  EXPECT_EQ(Player().GetPropNum(310), 5);
  EXPECT_EQ(Player().GetPropNum(kSeat), 0);
  EXPECT_FALSE(Player().IsGunOverdue(kGun));
}

TEST_F(LobbyInventory, WhatAGameHasLeftIsAskedForQuietlyUntilTheServerTellsIt) {
  EnterLobby();
  AwaitReplies();
  Grant(user.account, localserver::kGold, 777);
  localserver::RechargeToVip(user.account, 2);
  // Far longer than the test runs, so the request below gets no answer while this delay is in
  // force.
  server.DelayAnswers(1000);
  ZQ_LbHttpMsgReq::SendOnQuitGameReq();
  RunSeconds(21);
  EXPECT_EQ(AlertText(), "网络连接异常，请稍后再试");
  AnswerAlert();
  // For 30 seconds after the alert the backpack button must stay usable, so whatever the client
  // asks meanwhile may not lock the screen.
  for (int look = 0; look < 30; ++look) {
    ASSERT_TRUE(CanPress("pack_btn")) << look;
    RunSeconds(1);
  }
  server.DelayAnswers(0);
  RunSeconds(30);
  EXPECT_EQ(Player().getVipLevel(), 2);
  // The second half repeats the loss with a server that is stopped altogether and comes back after
  // 15 seconds.
  server.Stop();
  Grant(user.account, localserver::kGold, 777);
  ZQ_LbHttpMsgReq::SendOnQuitGameReq();
  RunSeconds(15);
  server.Start();
  RunSeconds(10);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  // The panel keeps a number of its own, so it is checked as well as the player's gold.
  EXPECT_EQ(Mediator().PlayMainPanel()->m_iMoneyNum, user.account.gold);
  TakeErrors();  // of the requests that failed
}

TEST_F(LobbyInventory, AHandOfCardsThatEndsWhileAQuestionIsLostPaysInTheLobbyToo) {
  constexpr const char* kNowhere = "http://127.0.0.1:1";  // where the first question goes
  EnterLobby();
  GlobalData::SmallGameQuit(0);
  // Only the second entry into the lobby uses the dead address. The real one is put back straight
  // afterwards, so later questions can reach the server.
  const std::string web = std::exchange(CenterServerManage::m_urlWebUrl, kNowhere);
  EnterLobby();
  CenterServerManage::m_urlWebUrl = web;
  // The lobby's link goes by the address that it has found.
  DispatcherUtil::RegisterDispatcher(web, DispatcherUtil::GetDispatcher(kNowhere));
  Grant(user.account, localserver::kGold, 777);
  server.DelayAnswers(3);
  const auto isPaid = [&] { return Player().m_iMoney.gold == user.account.gold; };
  // Stops at whichever comes first, the payment or a locked button. The check below then tells
  // them apart, and reaching neither within 20 seconds fails here.
  ASSERT_TRUE(RunUntil([&] { return isPaid() || !CanPress("pack_btn"); }, 20));
  EXPECT_TRUE(isPaid()) << "the question locks the screen";
}

TEST_F(LobbyInventory, GoldWhoseDepositIsNotAnsweredIsInTheSafeBox) {
  constexpr const char* kPassword = "apple22";
  localserver::RechargeToVip(user.account, 10);
  // The same password is set on the account and, further down, in the client before the deposit is
  // sent.
  user.account.Get<localserver::SecondPassword>().Set(kPassword);
  EnterLobby();
  AwaitReplies();
  const int64_t gold = user.account.gold;
  ZQ_GlobalData::g_szPresentPwd = kPassword;
  server.DelayAnswers(1000);
  ZQ_LbHttpMsgReq::SaveYinhPropReq(ZQ_PropManage::g_iVoskPoint, 300);
  // Two frames let the deposit leave under the long delay before that delay is lifted. Its own
  // answer stays away, so the 300 must reach the client through a later request.
  RunFrames(2);
  server.DelayAnswers(0);  // of what is asked next
  RunSeconds(22);
  EXPECT_EQ(Player().m_iYinhMoney, 300);
  EXPECT_EQ(Player().m_iMoney.gold, gold - 300);
}

// The replies go straight to the client and the account never hears of them, which is why the
// client's gold is expected to be 9 above the account's.
TEST_F(LobbyInventory, ArtifactRepliesStopAtTheShorterListAndIgnoreBadJson) {
  EnterLobby();
  AwaitReplies();
  const auto receive = [](int kind, const char* json) {
    Receive(ZQ_LbMsgType::HANDLE_NEW_ARTIFACT, XConvert::ToByte(HandleNewArtifactRes{0, kind, json}));
  };
  // The third id has no amount and is skipped, so the gems stay equal. Item 310 gains 4 here and
  // loses 3 in the exchange that follows, which leaves the 1 checked below.
  receive(6, R"({"addIds": [0, 310, 1], "addNums": [9, 4]})");
  receive(5, R"({"decrCardId": 310, "decrCardNum": 3, "addCardId": 309, "addCardNum": 1})");
  // The array is never closed, so this reply must log one error and change nothing.
  receive(6, R"({"addIds": [0)");
  EXPECT_EQ(TakeErrors().size(), 1u);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold + 9);
  EXPECT_EQ(Player().m_iIntegral(), user.account.gems);
  EXPECT_EQ(Player().GetPropNum(310), 1);
  EXPECT_EQ(Player().GetPropNum(309), 1);
}

}  // namespace
