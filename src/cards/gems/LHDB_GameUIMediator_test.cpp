/*
 * Drives the mediator inside the running gem scene, against the local server or with messages
 * handed to it directly through Hear. BeforeGems tests set up the account before they load the
 * scene, while InGems tests begin with the game already started. They read the outcome from the
 * message box, the labels, the player model and the active scene. Tests that provoke logged errors
 * collect them with TakeErrors, by count or by text where these matter.
 */
#include "cards/gems/GemScene_test.h"
#include "cards/gems/LHDB_GameGlobalParams.h"
#include "cards/gems/view/LHDB_GameMsgWaitPanel.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/host/Application.h"
#include "localserver/cards/gems/GemOdds.h"
#include "localserver/cards/holdem/Holdem.h"
#include "net/DispatcherUtil.h"
#include "net/session/GDUtil.h"
#include "platform/InfullRequestManager.h"
#include "testing/Garble.h"

namespace {

using namespace lhdb;
using lhdb::StartGameResDef;  // the lobby has one of that name too
using localserver::gems::PayTable;

constexpr const char* kClientFault = LHDB_GameUIMediator::kClientFault;

// By default the piece is a whole play at a bet of 100. Places behind the given stones stay 0,
// which marks their end, and the stones must fit into cStones.
StartGameResDef Piece(std::span<const uint8_t> stones, StartGameResDef piece = {.iBetPoint = 100, .cEnd = 1}) {
  std::ranges::copy(stones, piece.cStones.begin());
  return piece;
}

TEST_F(BeforeGems, ARefusedLoginIsExplainedAboveTheLoadingScreen) {
  GlobalData::m_strUserToken = "stolen";
  Scene::Load("LHDB");
  RunSeconds(9);  // by now the server has closed the link too
  EXPECT_TRUE(BoxText().starts_with("认证失败")) << BoxText();
  EXPECT_EQ(TextOf("lb_progress"), "100%");
  // Together with the 9 seconds above this passes the 10 of the countdown, so the box leaves
  // without a press.
  RunSeconds(2);
  EXPECT_EQ(Scene::ActiveName(), "ZQ_Lobby");
}

TEST_F(BeforeGems, WhoHasAGameElsewhereReadsWhereAndIsLedThereWhileItLasts) {
  // A reference into the account, so the stake can be changed while the box is already up.
  int& openStake = user.account.Get<localserver::holdem::HoldemCareer>().openStake;
  for (const bool hasEnded : {true, false}) {
    openStake = 100;
    Scene::Load("LHDB");
    RunSeconds(3);
    EXPECT_THAT(BoxText(), testing::StartsWith("您还有一局"));
    // The other game ends after the box has named it. The player then stays in the lobby, and is
    // led on to that game only while the stake is still open.
    if (hasEnded) openStake = 0;
    ExpectOkLeadsToLobby();
    RunSeconds(10);
    EXPECT_EQ(Scene::ActiveName(), hasEnded ? "ZQ_Lobby" : "DZPK");
  }
}

TEST_F(InGems, ALoginThatSucceedsMayNameTheGame) {
  // The error is 0 here, and the game's number alone must not bring up the box about an unfinished
  // game.
  Hear(KXFactoryMessage::AUTHEN_RES_MSG, KXAuthenResDef{.iGameID = GDUtil::globalParams()->m_iGameId});
  EXPECT_EQ(BoxText(), "");
}

TEST_F(InGems, AnAuthenticationErrorIsShownToo) {
  LHDB_GameUIMediator::GetInstnace()->HandleInsideMsg("loginAuthencationError", Value::ListOf("另有牌局", 17));
  server.CutLinks();
  // Longer than the 10 seconds of a kick-out: this box has no countdown, and the cut link must not
  // replace its text.
  RunSeconds(12);
  EXPECT_EQ(BoxText(), "另有牌局");
  ExpectOkLeadsToLobby();
}

TEST_F(InGems, ALostLinkEndsInABoxAndLeavesNoSocketBehind) {
  // Kept from before the exit, to ask afterwards whether the dispatcher under this key is gone.
  const std::string key = GDUtil::globalParams()->m_strBullKey;
  Application::reachability = Application::Reachability::None;
  server.CutLinks();
  RunSeconds(1);
  EXPECT_EQ(BoxText(), LHDB_GameUIMediator::kNoNetwork);
  // The network is back before the button is pressed, so the lobby loads with it.
  Application::reachability = Application::Reachability::LocalNetwork;
  ExpectOkLeadsToLobby();
  EXPECT_FALSE(DispatcherUtil::GetDispatcher(key));
}

TEST_F(InGems, KeepAlivesHoldAnIdleLinkOpen) {
  RunSeconds(120);
  EXPECT_EQ(BoxText(), "");
}

TEST_F(InGems, TheSaveStepLinksAnewAndShowsWhatTheServerHasMeanwhile) {
  Start(kBlank);
  AwaitEnd();
  RunSeconds(1);
  server.CutLinks();
  // The account changes while the link is down, so the client can learn of the new level and gold
  // only from a fresh login.
  Progress().level = 2;
  user.account.gold += 5000;
  RunSeconds(1);
  EXPECT_EQ(BoxText(), "断开连接咯\n请尝试重新连接服务器");

  // The save step has to reconnect: the waiting panel shows at once and is gone when
  // authentication has succeeded.
  InfullRequestManager::GetInstance().m_infullArchiveFunc();
  EXPECT_TRUE(LHDB_GameMsgWaitPanel::s_ist->IsActiveAndEnabled());
  RunSeconds(1);
  EXPECT_FALSE(LHDB_GameMsgWaitPanel::s_ist->IsActiveAndEnabled());
  EXPECT_EQ(BoxText(), "");
  EXPECT_EQ(View().m_scriptWdtStone->GetStoneCacheNum(), 0) << "the first level's stones would be used again";
  // No stones are forced, since the fixed plays are laid out for the first level and the account
  // is now on the second.
  Start("");
  AwaitEnd();
  ExpectLedgerAgrees();
}

TEST_F(InGems, ThePiecesOfAPlayAreJoinedFromTheLastFirstOneOn) {
  const std::vector<uint8_t> full(600, 1);
  const int64_t gold = Me().m_iMoney.gold;
  Hear(LHDB_Msg::START_GAME_RES, Piece(full, {}));
  // Index 0 again, so the first 600 stones are dropped. What remains is 600 + 600 + 37 = 1237. The
  // win of 7 does not count, as this is not the last piece.
  Hear(LHDB_Msg::START_GAME_RES, Piece(full, {.iWinMoney = 7}));
  Hear(LHDB_Msg::START_GAME_RES, Piece(full, {.cMsgIndex = 1}));
  EXPECT_FALSE(Me().m_bPlaying);
  Hear(LHDB_Msg::START_GAME_RES,
       Piece(std::span(full).first(37), {.iBetPoint = 200, .iWinMoney = -200, .cEnd = 1, .cMsgIndex = 2}));
  EXPECT_EQ(Me().m_vcStone.size(), 1237u);
  EXPECT_EQ(Me().m_iMoney.gold, gold - 200);
  EXPECT_EQ(Me().m_iAllWinMoney, 0);

  // The play above is still being shown, so this one is refused with a box and one logged error,
  // and the gold stays.
  Hear(LHDB_Msg::START_GAME_RES, Piece(full));
  EXPECT_EQ(BoxText(), kClientFault);
  EXPECT_EQ(Me().m_iMoney.gold, gold - 200);
  EXPECT_EQ(TakeErrors().size(), 1u);
}

TEST_F(InGems, StonesOfNoKnownTypeClearForNothingAndTooFewEndTheVisit) {
  // Twenty equal stones fill the sixteen places and the waiting row. All sixteen clear as one
  // group, but type 9 has no pay, and no stones are left for the refill, which ends the visit.
  Hear(LHDB_Msg::START_GAME_RES, Piece(std::vector<uint8_t>(20, 9)));
  ASSERT_TRUE(RunUntil([] { return Me().m_iMaxLineNum == 16; }));
  EXPECT_EQ(Me().m_iAllWinTimes, 0);
  EXPECT_TRUE(RunUntil([] { return Scene::ActiveName() == "ZQ_Lobby"; }));
  EXPECT_EQ(TakeErrors().back(), "LHDB_StoneLable::FillStone error 1");
}

TEST_F(InGems, UnsoundTablesAreDroppedAndWithoutOneTheGameEnds) {
  struct Case {
    int offset;
    LineWinTimeDef row;
  };
  // The first four rows are unsound in their smallest group, largest group or level, and are
  // dropped silently. The last three are sound but have bad offsets, which log the three errors
  // counted below. No row carries pays, so one that was taken would show as a changed table.
  for (const auto& [offset, row] : {Case{24, {1, 1, 12}},
                                    {24, {1, 4, 17}},
                                    {24, {0, 4, 12}},
                                    {24, {4, 4, 12}},
                                    {-8, {1, 5, 12}},
                                    {4, {1, 5, 12}},
                                    {5000, {1, 5, 12}}}) {
    Hear(LHDB_Msg::GAME_CONF_RES, GameConfResDef{.iConfType = 1, .iSize = offset}, row);
    EXPECT_EQ(Me().PayTable()->iLineWinTime, PayTable(1).iLineWinTime) << offset;
  }
  EXPECT_EQ(TakeErrors().size(), 3u);

  // Level 4 has no table. The next message stores no row either, but it ends the list and so
  // triggers the check.
  Hear(LHDB_Msg::LHDB_USER_LOGIN_RES, LHDBUserLoginResDef{.iCurLevel = 4});
  Hear(LHDB_Msg::GAME_CONF_RES, GameConfResDef{.iConfType = 3, .cEnd = 1});
  EXPECT_EQ(BoxText(), kClientFault);
  ExpectOkLeadsToLobby();
}

TEST_F(InGems, OnlyAWholeAndSuccessfulRechargeChangesTheGold) {
  const std::string before = TextOf("money_num");
  Hear(LHDB_Msg::REFRESH_USER_MSG, RefreshUserRes{.iResult = 1, .iMoney = 5});
  // Only a head, so reading the rest of the record fails.
  Hear(LHDB_Msg::REFRESH_USER_MSG, KXMsgHeadDef{});
  TakeErrors();
  EXPECT_EQ(TextOf("money_num"), before);
  Hear(LHDB_Msg::REFRESH_USER_MSG, RefreshUserRes{.iMoney = 1'234'567});
  EXPECT_EQ(TextOf("money_num"), "123,4567");

  // Each unit of the server's gold now shows as 100: 12,345 becomes 1,234,500, in groups of four
  // digits.
  ZQ_GlobalData::CLIENT_BET = 100;
  Hear(LHDB_Msg::REFRESH_USER_MSG, RefreshUserRes{.iMoney = 12'345});
  EXPECT_EQ(TextOf("money_num"), "123,4500");
}

TEST_F(InGems, GarbledMessagesBreakNothing) {
  localserver::Chance chance;
  const std::pair<int, Bytes> messages[] = {
      {LHDB_Msg::LHDB_USER_LOGIN_RES, XConvert::ToByte(LHDBUserLoginResDef{.iCurLevel = 3, .iOreLastNum = 2})},
      {LHDB_Msg::GAME_CONF_RES, XConvert::ToByte(GameConfResDef{.iConfType = 1, .iSize = 24}, PayTable(3))},
      {LHDB_Msg::GAME_CONF_RES,
       XConvert::ToByte(GameConfResDef{.iConfType = 2, .iSize = 24, .cEnd = 1}, localserver::gems::kBets)},
      {LHDB_Msg::OPEN_BAOHE_RES, XConvert::ToByte(OpenBaoheResDef{.iPropID = {1, 2, 3, 605, 608}})},
      {LHDB_Msg::REFRESH_USER_MSG, XConvert::ToByte(RefreshUserRes{})},
      {LHDB_Msg::START_GAME_RES, XConvert::ToByte(Piece(localserver::gems::Deal(3, chance).stones))},
  };
  // Only exceptions count as failures; logged errors are a proper answer to a garbled message.
  int failures = 0;
  Log::Written().Add(
      {&server, [&](Log::Level level, const std::string&) { failures += level == Log::Level::Exception; }});
  for (int round = 0; round < 40; ++round) {
    // A garbled message may have led to the lobby in the round before, so the game is entered
    // again.
    if (Scene::ActiveName() != "LHDB") Enter();
    for (const auto& [type, message] : messages) {
      if (Me().m_bPlaying) break;  // the sockets hold their messages back meanwhile
      const std::string garbled = Garbled({message.begin(), message.end()});
      Hear(type, Bytes(garbled.begin(), garbled.end()));
    }
    // A play that did start must run to its end, or the next round would send nothing.
    ASSERT_TRUE(RunUntil([] { return !Me().m_bPlaying; }, 90));
  }
  EXPECT_EQ(failures, 0);
  TakeErrors();
}

}  // namespace
