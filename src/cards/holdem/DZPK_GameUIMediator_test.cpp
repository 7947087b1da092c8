/*
 * Checks the mediator in two ways: over a link to a test server that is stopped, refuses or kicks
 * the player out, and with messages handed straight to a scripted table. Waiting is done by
 * running the scene for some seconds, so the checks sit just before or just after the moment
 * something is due. Errors that a test provokes are collected with TakeErrors, which also empties
 * the list.
 */
#include "cards/holdem/HoldemScene_test.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/table/DZPK_AvatarPanel.h"
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"
#include "cards/holdem/table/DZPK_CardSpritePanel.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/host/Application.h"
#include "engine/widgets/UISprite.h"
#include "net/IDispatcher.h"
#include "testing/Garble.h"

namespace {

using namespace dzpk;
using Msg = DZPK_Msg;

// Counts links made and lost by comparing whole log lines, so rewording either line in the code
// that logs it would leave its count at zero.
class HoldemLink : public BeforeHoldem {
 protected:
  HoldemLink() {
    Log::Written().Add({&server, [this](Log::Level, const std::string& line) {
                          links += line == "连接成功";
                          losses += line == "无法连接";
                        }});
  }

  // Looks half a second before the countdown ends and 0.2 seconds after it: with 5, the dialog
  // must still stand at 4.5 and the lobby be there at 5.2.
  static void ExpectDismissed(const std::string& text, double countdown) {
    RunSeconds(countdown - 0.5);
    EXPECT_EQ(DialogText(), text);
    RunSeconds(0.7);
    EXPECT_EQ(Scene::ActiveName(), "ZQ_Lobby");
  }
  static void AwaitDialog() { Await("DZPK_CommonDlgPanel_prefab", 5); }

  int links = 0;
  int losses = 0;
};

TEST_F(HoldemLink, AServerThatIsDownIsTriedEachSecondAndGivenUpAfterFour) {
  Enter();
  server.Stop();
  // An outage of 2.5 seconds is short enough for the retries to outlast it, so the link returns
  // without a dialog.
  RunSeconds(2.5);
  server.Start();
  RunSeconds(2.5);
  EXPECT_TRUE(Game().m_bLinkServer);
  EXPECT_EQ(DialogText(), "");

  // The first outage has logged losses of its own, which must not count towards the five below.
  losses = 0;
  server.Stop();
  // Stops just short of giving up: five losses are logged by now, but no dialog is open yet.
  RunSeconds(3.8);
  EXPECT_EQ(DialogText(), "");
  EXPECT_EQ(losses, 5);
  AwaitDialog();
  ExpectDismissed(dzpk::TextOf("net_jam"), 5);
  TakeErrors();
}

TEST_F(HoldemLink, WithoutANetworkOrAFirstLinkThePlayerIsToldAndLeaves) {
  Enter();
  Application::reachability = Application::Reachability::None;
  server.Stop();
  AwaitDialog();
  // A single loss shows that no retry was made, as there is no network to try.
  EXPECT_EQ(losses, 1);
  Application::reachability = Application::Reachability::LocalNetwork;

  // The server is still stopped, so this time the network is there but the first link never comes
  // about.
  Load();
  AwaitDialog();
  ExpectDismissed(dzpk::TextOf("net_jam"), 5);
  TakeErrors();
}

// The server closes the link after both, and that loss must neither replace the dialog's text nor
// start a retry.
TEST_F(HoldemLink, TheCloseAfterAKickOrARefusalLeavesItsDialogAlone) {
  Enter();
  server.KickOut(user.account.id);
  AwaitDialog();
  ExpectDismissed("您的账号在其他地方登录，请重新登录", 10);

  GlobalData::m_strUserToken = "stale";
  Load();
  AwaitDialog();
  ExpectDismissed("认证失败，请退出大厅后再登入", 10);
  // One link for each of the two entries; a third would mean that the table had linked again by
  // itself.
  EXPECT_EQ(links, 2);
}

TEST_F(BeforeHoldem, ANewcomerBelowTheLimitIsToldOnceAndWatches) {
  // 100 below the limit of 1000 that the dialog names.
  user.account.gold = 900;
  Load();
  EXPECT_EQ(TextOf("percent"), "0%");
  EXPECT_NE(TextOf("LabTip"), "");
  Await("DZPK_CommonDlgPanel_prefab");
  EXPECT_FALSE(Shows("percent"));
  EXPECT_EQ(DialogText(), dzpk::TextOf("start_play_limit", 1000));
  Await("NotEnoughMoneyTip");
  EXPECT_EQ(DialogText(), "");
  EXPECT_TRUE(RunUntil([] { return Game().IsInState(kOwnPos, PS_LOOK); }, 5.1));

  // A second ready reply meets the same low gold, but the notice has been given and must not
  // return.
  Hear(Msg::KXDZ_READY_RES, KXDZReadyResDef{});
  EXPECT_EQ(DialogText(), "");
}

TEST_F(AtScriptedTable, EachRefusalHasItsText) {
  // Reads the countdown before any time has run, so it must still show its full value.
  const auto expect = [](const std::string& text, int countdown) {
    EXPECT_EQ(DialogText(), text);
    EXPECT_EQ(TextOf("DZPK_CommonDlgPanel_prefab/LabCountDown"), std::to_string(countdown));
  };
  Hear(Msg::KXDZ_USER_LOGIN_RES, KXDZUserLoginResDef{.iLoginResult = 3});
  expect(dzpk::TextOf("auth_error"), 10);
  // The type picks the text: the words that come with the message are shown for neither of the
  // two.
  for (const auto& [type, text] : {std::pair<int, std::string>(1001, dzpk::TextOf("kickout")), {7, ""}}) {
    dzpk::Mediator().HandleInsideMsg("kickOutServrMsgCommand", Value::ListOf("the server's", type));
    expect(text, 10);
  }
  Hear(Msg::AUTHEN_RES_MSG, AuthenRes{.iGameID = 261, .iCenterServerID = 44});
  expect(dzpk::TextOf("account_stuck", GlobalData::GetSmallGameNameByGameID(261)), 5);
  // Just past the countdown of 5, after which the server id from the reply must have been kept.
  RunSeconds(5.2);
  EXPECT_EQ(GlobalData::SmallGameCenterServerId, 44);
}

// The records are out of seat order on purpose: record 0 is seat 3, record 2 the own seat 1 and
// record 3 seat 4. Code that took the record's index for the seat would give bets and cards to the
// wrong players.
TEST_F(AtScriptedTable, ASnapshotReplacesWhoHasLeftAndRestoresBetsCardsAndTheRound) {
  PerSeat<KXDZPlayerInfoDef> players = {
      PlayerAt(3, PS_BET_FOUR_END), {}, PlayerAt(1, PS_BET_FOUR_END), PlayerAt(4, PS_LOOK), {}};
  // Someone new in seat 3, so the user who had it must be gone afterwards.
  players[0].iUserID = 777;
  players[3].cDisconnectType = 1;
  // Only record 0 has raised, 4 times. The own seat, record 2, is through the last round with a
  // count of zero and has therefore given up.
  KXDZAgainLoginDataDef hand{
      .iBetOneValue = {500, 0, 200}, .iBetBackTimes = {4}, .cBaseCard = Cards<5>("Ac Kd 9s 7h 2s")};
  hand.cPlayerCard[2] = Cards<2>("As Ah");
  dzpk::Mediator().m_mainPanel->m_pCaijinSpriBg->SetVisible(false);
  Game().m_arrHandCard[0]->m_iCardsStatus = dzpk::kCardsShown;  // at the last table
  Hear(Msg::KXDZ_AGAIN_LOGIN_RES, KXDZAgainLoginResDef{.iGameStatus = TB_ST_BET_FOUR}, players, hand);
  // The refresh brings the full kGold, from which the bets on the table must still be taken off.
  Hear(Msg::KXDZ_REFRESH_USER_MSG, KXDZRefreshUserServerDef{.iMoney = kGold, .cTableNumExtra = kOwnPos});

  std::vector<int> users, cards;
  for (const KXDZPlayerInfoDef& seat : Game().m_arrPlayerInfo) users.push_back(seat.iUserID);
  for (const auto& holder : Game().m_arrHandCard) cards.push_back(holder->GetCardCount());
  EXPECT_EQ(users, (std::vector{777, user.account.id, 0, 0, 504}));
  // The newcomer and the own seat hold two cards each, the watcher 504 none, and the last entry is
  // the bank's hand.
  EXPECT_EQ(cards, (std::vector{2, 2, 0, 0, 0, 2}));
  EXPECT_EQ(Game().m_arrHandCard[0]->m_iCardsStatus, dzpk::kCardsInPlay) << "it would lie on the player's face";
  EXPECT_EQ(Game().m_pBaseCard->GetCardCount(), 5);
  // 500 as first bet, 500 as side bet and 500 * 4 as raise make 3000; the own seat has 200 and 200
  // and no raise.
  EXPECT_EQ(Game().m_arrAvatarPanel[0]->m_iMoney, kGold - 3000);
  EXPECT_EQ(Game().m_arrAvatarPanel[kOwnPos]->m_iMoney, kGold - 400);
  EXPECT_TRUE(Game().m_arrHandCard[kOwnPos]->m_lstSpriteCard[0]->isShadow) << "the own seat has given up";
  // The own pair of aces and the ace on the table make three of a kind.
  EXPECT_EQ(TextOf("CardTypeObj2/LabType"), dzpk::TextOf("card_type_4"));
  // These names count from 1, so this is position 4, whose record came with cDisconnectType 1.
  EXPECT_TRUE(Shows("ImgOfflineTips5"));
  EXPECT_FALSE(Shows("WgtBet"));
  EXPECT_TRUE(Shows("ImgCaijinFrane"));
}

TEST_F(AtScriptedTable, CountsAndLengthsReachNoFurtherThanTheMessage) {
  // None of these lengths fits the two bytes that follow, and each must log exactly one error.
  for (const int length : {-1, 3, 502}) {
    Hear(Msg::KXDZ_CHAT_MSG_NOTICE, KXDZChatMsgNoticeDef{.iUserID = 500, .iMsgLong = length}, AsBytes("hi"));
    EXPECT_EQ(TakeErrors().size(), 1) << length;
  }
  // Ends after one player record, so the snapshot is refused as a whole and seat 4 stays taken.
  Hear(Msg::KXDZ_AGAIN_LOGIN_RES, KXDZAgainLoginResDef{.iGameStatus = TB_ST_BET_TWO}, PlayerAt(0));
  EXPECT_TRUE(Game().IsOccupied(4));
  // The count asks for a billion players and the message holds one: that one is seated and the
  // earlier ones are cleared away.
  Hear(Msg::KXDZ_SIT_DOWN_RES, KXDZSitDownResDef{.iPlayerCnt = 1'000'000'000}, PlayerAt(4));
  EXPECT_EQ(Game().PositionOfUser(504), 0);
  EXPECT_FALSE(Game().IsOccupied(2));
  EXPECT_FALSE(TakeErrors().empty());
}

TEST_F(AtScriptedTable, GarbledMessagesNeitherBreakNorHangTheTable) {
  using XC = XConvert;
  const PerSeat<KXDZPlayerInfoDef> players = {PlayerAt(0, 10), PlayerAt(1, 10), {}, {}, {}};
  KXDZGameResultSeverDef result{.cCardType = {1, 2, 3, 4, 5, 6}, .iWinResult = {5, 1, 5, 5, 5}, .iWinMoney = {0, 500}};
  // One message for each step of a hand, partly out of order: the last community cards come before
  // the flop, and the hole cards come twice.
  const std::pair<int, Bytes> messages[] = {
      {Msg::KXDZ_SIT_DOWN_RES, XC::ToByte(KXDZSitDownResDef{.iPlayerCnt = 2}, players[0], players[1])},
      {Msg::KXDZ_USER_SIT_NOTICE, XC::ToByte(KXDZUserSitNoticeDef{.playerInfo = PlayerAt(3)})},
      {Msg::KXDZ_TABLE_LEAVE_NOTICE, XC::ToByte(KXDZTableLeaveNoticeDef{.cTableNumExtra = 3})},
      {Msg::KXDZ_READY_NOTICE, XC::ToByte(KXDZReadyNoticeDef{})},
      {Msg::KXDZ_BET_ONE_SERVER, XC::ToByte(KXDZBetOneSeverDef{.cTableNumExtra = {0, 1}, .cStatus = {6, 7}})},
      {Msg::KXDZ_BET_ONE_NOTICE, XC::ToByte(KXDZBetOneNoticeDef{.iBetValue = 100, .cStatus = 7})},
      {Msg::KXDZ_DEAR_CARD_SERVER_ONE, XC::ToByte(KXDZDearCardSeverOneDef{.cSelfHandCard = {1, 1}})},
      {Msg::KXDZ_BET_BACK_NOTICE, XC::ToByte(KXDZBetBackNoticeDef{.iBetTimes = 3, .iBetValue = 300})},
      {Msg::KXDZ_AGAIN_LOGIN_RES,
       XC::ToByte(KXDZAgainLoginResDef{.iGameStatus = 4}, players, KXDZAgainLoginDataDef{.cBaseCard = {3, 4, 5}})},
      {Msg::KXDZ_DEAR_CARD_SERVER_THREE, XC::ToByte(KXDZDearCardSeverThreeDef{.cBaseCard = {6, 7}})},
      {Msg::KXDZ_DEAR_CARD_SERVER_TWO, XC::ToByte(KXDZDearCardSeverTwoDef{.cBaseCard = {3, 4, 5}})},
      {Msg::KXDZ_DEAR_CARD_SERVER_ONE, XC::ToByte(KXDZDearCardSeverOneDef{})},
      {Msg::KXDZ_CHAT_MSG_NOTICE, XC::ToByte(KXDZChatMsgNoticeDef{.iUserID = 500, .iMsgLong = 2}, AsBytes("hi"))},
      {Msg::KXDZ_BULL_NOTICE_MSG, XC::ToByte(KXDZBullNoticeSeverDef{.cShowTimes = 1, .szTxtNotice = "news"})},
      {Msg::KXDZ_REFRESH_USER_MSG, XC::ToByte(KXDZRefreshUserServerDef{})},
      {Msg::KXDZ_GAME_RESULT_SEVER, XC::ToByte(result)},
      {Msg::KXDZ_READY_RES, XC::ToByte(KXDZReadyResDef{})},
  };
  // Takes the socket's place and just remembers whether messages are being held, which the loop
  // below waits on.
  struct Lock : IDispatcher {
    bool held = false;
    void LockMsg() override { held = true; }
    void UnlockMsg() override { held = false; }
    bool Connect(const std::string&, uint32_t) override { return true; }
    bool Connect(const std::string&, const std::string&) override { return true; }
    std::optional<Decompression> GetMsg() override { return {}; }
    std::optional<SocketStatusInfo> GetSocketStatus() override { return {}; }
    int Send(Bytes, int) override { return 0; }
  };
  const auto lock = std::make_shared<Lock>();
  dzpk::Mediator().m_dispatcher = lock;
  int failures = 0;
  // Counts exceptions alone. Garbled input may well log ordinary errors, which are thrown away at
  // the end.
  Log::Written().Add(
      {&server, [&](Log::Level level, const std::string&) { failures += level == Log::Level::Exception; }});
  // Runs the animations faster, as the loop waits for them after each of its 12 * 17 = 204
  // messages.
  Clock::SetTimeScale(8);
  for (int round = 0; round < 12; ++round) {
    for (const auto& [type, message] : messages) {
      Hear(type, AsBytes(Garbled(std::string(AsText(message)))));
      // A hold that is never released would keep later messages from the table for good, so it has
      // to end after each message, however garbled.
      ASSERT_TRUE(RunUntil([&] { return !lock->held; })) << round << " " << type;
    }
  }
  EXPECT_EQ(failures, 0);
  TakeErrors();
}

}  // namespace
