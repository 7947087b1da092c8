/*
 * Plays visits to the card game against a test server and checks them through the screen: buttons
 * are pressed by name, labels and boxes are read, and the purse and stock are compared with the
 * server's ledger. BeforeDouDizhu leaves entering to the test, while AtDouDizhu begins between
 * games. Some tests play real rounds; others hand messages straight to the client with Hear or the
 * Pretend helpers to reach states that a round seldom gives. Table and player state outlive a
 * scene, so tests that mimic a fresh start reset them by hand.
 */
#include "cards/doudizhu/KXDDZ_GameUIMediator.h"

#include "cards/doudizhu/KXDDZMain.h"
#include "cards/doudizhu/KXDDZ_UIConfInfo.h"
#include "cards/doudizhu/TableScene_test.h"
#include "cards/doudizhu/hand/KXDDZ_CardSprite.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/net/KXDDZMsg.h"
#include "engine/content/Template.h"
#include "engine/host/Settings.h"
#include "net/InsideMsgUtil.h"
#include "net/SocketStatusInfo.h"
#include "testing/Garble.h"

using namespace KXDDZ;

namespace {

// Seventeen cards, a full hand before the base cards. It has no ace, which
// NoticesOfCardsThatCannotBeAreDropped relies on.
constexpr char kHand[] = "33445566778899TJQ";
constexpr char kLinkLost[] = "断开连接咯\n请尝试重新连接服务器";
constexpr char kOk[] = "KXDDZ_GameTipsPanel_prefab/okBtn";
constexpr char kQuestion[] = "KXDDZ_GameTipsPanel1_prefab/tipsLab";
constexpr char kHarmless[] = "真的不想再多玩一会了吗？";
constexpr char kWarning[] = "游戏已开始,现在退出会损失大量金币,确定退出吗？";

TEST_F(BeforeDouDizhu, AWaitForTheLoginIsShownAndLeavesTheWayOutFree) {
  // The answers are held back so long that the login can't finish during the test, which keeps the
  // loading picture up.
  server.DelayAnswers(1000);
  Scene::Load("KXDDZ");
  RunFrames(2);
  AwaitShown("loading_spr");
  Await([] { return CanPress("exit_btn"); });
  EXPECT_FALSE(CanPress("music_btn") || CanPress("lott_btn"));
}

TEST_F(AtDouDizhu, BetweenGamesTheLinkMendsItselfButOnlyThreeTimesInARow) {
  game.FindPlayer(user.account.id)->Cut();
  RunSeconds(1);
  EXPECT_TRUE(game.FindPlayer(user.account.id));
  EXPECT_TRUE(CanPress("startBtn"));
  // HandleRadiusUserPropInfoRes adds to the counts it finds, so the second list must have replaced
  // the old stock for the ledger to agree.
  ExpectLedgerAgrees();  // the props have been listed twice

  int losses = 0;
  Log::Written().Add({&server, [&](Log::Level, const std::string& line) { losses += line == "Not Link Server"; }});
  server.Stop();
  RunSeconds(3);
  // The retries run silently: three seconds after the server stops there is still no box.
  EXPECT_EQ(BoxText(), "");
  RunSeconds(8);
  EXPECT_EQ(BoxText(), kLinkLost);
  // The first loss and three failed attempts to mend it make four lines.
  EXPECT_EQ(losses, 4);
  Press(kOk);
  RunFrames(2);
  EXPECT_EQ(Scene::ActiveName(), "ZQ_Lobby");
  TakeErrors();
}

// The start is withdrawn without ending the visit: the ready mark and task window go, the buttons
// work again, and StartGame shows that a new start succeeds.
TEST_F(AtDouDizhu, ALinkLostBeforeTheDealCallsTheStartOff) {
  Press("startBtn");
  RunSeconds(1);
  EXPECT_TRUE(Shows("readySpr1") && Shows("bigwindow"));
  game.FindPlayer(user.account.id)->Cut();
  RunSeconds(5);
  EXPECT_TRUE(CanPress("coin_add_btn") && CanPress("lott_btn"));
  EXPECT_FALSE(Shows("readySpr1") || Shows("bigwindow") || Shows("richman"));
  StartGame();
}

// The question is already open when the stage changes, and its text must change in place. The
// first half gets there by a normal deal, the second by coming back to a running game.
TEST_F(AtDouDizhu, WhoHasAskedToLeaveBeforeTheGameRunsIsWarnedOfTheLossOnceItDoes) {
  Press("startBtn");
  Press("exit_btn");
  EXPECT_EQ(TextOf(kQuestion), kHarmless);
  Await([] { return Table().iGameState == KXDDZ_WAIT_LAND; });
  EXPECT_EQ(TextOf(kQuestion), kWarning);
  Press("cancel");
  AwaitOwnTurn();
  EXPECT_FALSE(Shows(kQuestion));

  Table().iGameState = KXDDZ_WAIT_START;  // as when the program has just begun
  // The delay leaves time to open the question before the snapshot arrives. RestoreStage then sets
  // the bidding stage, and RenewQuestion replaces the text.
  server.DelayAnswers(4);
  Scene::Load("KXDDZ");
  RunFrames(2);
  Await([] { return CanPress("exit_btn"); });
  Press("exit_btn");
  EXPECT_EQ(TextOf(kQuestion), kHarmless);
  Await([] { return Table().iGameState == KXDDZ_WAIT_LAND; });
  EXPECT_EQ(TextOf(kQuestion), kWarning);
}

TEST_F(BeforeDouDizhu, WhoHasAskedToLeaveDuringTheGameIsNotWarnedAnyMoreOnceItIsOver) {
  EnterGame("22", "345", "678");
  // Hosting plays the round to its end while the question stays open.
  Press("host_btn");
  Press("exit_btn");
  EXPECT_EQ(TextOf(kQuestion), kWarning);
  Await([] { return Table().iGameState == KXDDZ_WAIT_START; });
  EXPECT_EQ(TextOf(kQuestion), kHarmless);
}

TEST_F(AtDouDizhu, ALinkLostBehindTheRechargePanelEndsTheVisitUnlessThePlayerIsPaying) {
  KXDDZ_GameGlobalParams::SetCrgePanelVisible(true);
  // Paying has to come first: the other case leaves for the lobby, and there would be no scene
  // left to test.
  for (const bool paying : {true, false}) {
    KXDDZ_GameGlobalParams::bClickCrgeBtn = paying;
    InsideMsgUtil::SendInsideMsg(SocketStatusInfo::SOCKET_NOT_LINK);
    EXPECT_FALSE(Shows("blocker"));
    RunFrames(2);
    EXPECT_EQ(Scene::ActiveName(), paying ? "KXDDZ" : "ZQ_Lobby");
  }
}

// The player sits on seat 2, whose mark is readySpr1. Seat 0 is shown at position 2 and seat 1 at
// position 0, so the message numbers and sprite numbers differ.
TEST_F(AtDouDizhu, TheOtherSeatsAreMarkedAsTheyComeDropOutAndGo) {
  const auto leave = [](uint8_t seat, uint8_t type) {
    Hear(Msg::TABLE_PLAYER_LEAVE_MSG, TablePlayerLeave{.cTableNumExtra = seat, .cLeaveType = type});
  };
  Hear(Msg::SITDOWN_REQ_MSG, SitDownRes{.cTableNumExtra = 2, .cReadyPos = {0, 255}});
  EXPECT_TRUE(Shows("readySpr1") && Shows("readySpr2") && !Shows("readySpr0"));
  Hear(Msg::TABLE_PLAYER_JOIN_MSG, TablePlayerJoin{.cTableNumExtra = 1});
  leave(0, TPL_QUIT_PROGRAME);
  leave(1, TPL_GAME_DISCONNECT);
  // This names the player's own seat, and the own ready mark must survive it.
  leave(2, TPL_QUIT_PROGRAME);
  EXPECT_TRUE(Shows("readySpr1") && !Shows("readySpr2") && Shows("readySpr0") && Shows("offlineSpr0"));
  RunSeconds(0.5);
  SavePicture("ddz_seats");
  leave(1, TPL_GAME_RECONNECT);
  EXPECT_FALSE(Shows("offlineSpr0"));
}

// At 0.6 seconds the money has arrived but the start button is still blocked; half a second later
// the count is through and it can be pressed.
TEST_F(BeforeDouDizhu, TheLoadingScreenCountsToAHundredEvenWhenAllIsThere) {
  Scene::Load("KXDDZ");
  RunSeconds(0.6);
  EXPECT_TRUE(Me().iMoney > 0 && Shows("percent"));
  SavePicture("ddz_loading");
  EXPECT_FALSE(CanPress("startBtn"));
  RunSeconds(0.5);
  EXPECT_TRUE(CanPress("startBtn"));
}

TEST_F(BeforeDouDizhu, WhoIsSentAwayReadsWhyAndStaysAway) {
  // The server's text is shown in three ways: the first loses only the "@", the second is replaced
  // by a fixed wording, and the third gets a line break in place of "!@".
  for (const auto& [said, shown] : {std::pair{"长时间没有操作游戏!@请重新进入", "长时间没有操作游戏!请重新进入"},
                                    {"您的账号在其他地方登录，!@请重新登录", "亲，您的账号在其他地点登录！"},
                                    {"维护中!@请稍候", "维护中\n请稍候"}}) {
    Enter();
    game.FindPlayer(user.account.id)->KickOut(said);
    RunSeconds(3);
    EXPECT_EQ(BoxText(), shown);
    // The client must not mend this link by itself, as it does after a mere cut.
    EXPECT_FALSE(game.FindPlayer(user.account.id));
  }
  Enter();
  Hear(Msg::AUTHEN_RES_MSG, AuthenRes{.cError = 17, .iGameID = 7, .iCenterServerID = 70});
  EXPECT_THAT(BoxText(), testing::StartsWith("该账号卡在"));
  Strike(Key::Back);
  // The server id from the refusal is still kept after the box has been dismissed.
  EXPECT_EQ(GlobalData::SmallGameCenterServerId, 70);
}

// The deal arrives while the task window is still large, and no cards may appear until that window
// has shrunk to its resting place.
TEST_F(AtDouDizhu, TheDealIsShownOnceWhetherTheTasksWindowRestsBeforeOrAfterIt) {
  Press("startBtn");
  Hear(Msg::KXDDZ_DEALCARDS_MSG, DealOf(kHand));
  RunSeconds(1.5);
  EXPECT_FALSE(PlayPanel().HasCards());
  SavePicture("ddz_task");
  RunSeconds(5);
  EXPECT_TRUE(Shows("smallwindow"));
  // A second call for the deal's animation must not lay the cards again: 17 sprites are expected,
  // not 34.
  InsideMsgUtil::SendInsideMsg(Msg::KXDDZ_PLAY_DEALANIM_MSG);
  RunSeconds(2);
  EXPECT_EQ(PlayPanel().PlayerHand->ChildCount(), 17);

  // A deal that finds cards replaces them, and a lost link stops the deck in its spread.
  Hear(Msg::KXDDZ_DEALCARDS_MSG, DealOf(kHand));
  RunSeconds(1.6);
  SavePicture("ddz_dealing");
  RunSeconds(2);
  EXPECT_EQ(PlayPanel().PlayerHand->ChildCount(), 17);
  Hear(Msg::KXDDZ_DEALCARDS_MSG, DealOf(kHand));
  RunSeconds(0.2);
  InsideMsgUtil::SendInsideMsg(SocketStatusInfo::SOCKET_NOT_LINK);
  // A deal that arrives after the loss must not bring cards either.
  Hear(Msg::KXDDZ_DEALCARDS_MSG, DealOf(kHand));
  RunSeconds(3);
  EXPECT_FALSE(PlayPanel().HasCards());
  EXPECT_EQ(BoxText(), kLinkLost);
}

TEST_F(AtDouDizhu, TheClockBidsAndLeadsForASilentPlayerAndThreeZerosDealAgain) {
  StartGame();
  const Cards first = Me().iCardsList;
  // Both other seats get poor hands so that they bid zero. Once the player's clock has bid zero
  // too, the cards are dealt again.
  ServersRound().hands[kRightSeat] = ServersRound().hands[kLeftSeat] =
      CardsNamed("33344455566778899");  // too poor to bid on
  server.chance.Of("doudizhu").Force({0});
  RunSeconds(24);
  // After 24 seconds the bid is still the player's; two seconds later the clock has bid in his
  // place.
  EXPECT_TRUE(Shows("zeroBtn"));
  RunSeconds(2);
  EXPECT_EQ(PlayPanel().point1Spr->SpriteName(), "zvddz_tips_2");
  AwaitOwnTurn();
  EXPECT_FALSE(CanPress("host_btn")) << "it can't bid";
  EXPECT_NE(Me().iCardsList, first);
  EXPECT_EQ(PlayPanel().PlayerHand->ChildCount(), 17);

  // Three is the highest bid and ends the bidding, so the silent player must lead next and the
  // clock has to do it.
  Press("threePointBtn");
  AwaitOwnTurn();
  RunSeconds(26);
  ASSERT_FALSE(ServersRound().plays.empty());
  // The client must have taken away the same cards that the server played for him.
  EXPECT_EQ(NamesOf(Me().iCardsList), NamesOf(ServersRound().hands[kOwnSeat]));
}

// The right seat holds six cards and beats 34567 with five, which leaves one and raises the
// warning. Entering again discards the scene, so everything checked afterwards comes from the
// snapshot.
TEST_F(BeforeDouDizhu, AGameThatIsComeBackToKnowsTheRunToBeatItsReaderAndItsTask) {
  EnterGame("34567789TJQK2", "456789", "AAA");
  Press("prop2/prop_spr");
  AwaitShown("cardReader");
  Play("34567");
  Await([] { return Table().iBiggestPos == kRightPos; });
  AwaitOwnTurn();
  Enter();
  AwaitOwnTurn();
  EXPECT_FALSE(Shows("startBtn"));
  EXPECT_EQ(TextOf("rightRemainLab"), "1");
  EXPECT_TRUE(Shows("rightflag"));
  EXPECT_TRUE(Shows("smallwindow"));
  EXPECT_TRUE(CardSpriteManage::Hand().back()->landflag->gameObject->ActiveSelf());
  // The left seat holds three aces, so 3 are still out. The button then switches the label to the
  // cards that are gone, 4 - 3 = 1.
  EXPECT_EQ(PlayPanel().m_listleftNumLab[kAce - kThree]->Text(), "3");
  Press("weichu_btn");
  EXPECT_EQ(PlayPanel().m_listleftNumLab[kAce - kThree]->Text(), "1");
  SavePicture("ddz_resumed");
  // The own cards are now 789TJQK2, which hold three runs of five. After the third the hint clears
  // the selection, and the next press starts over.
  for (const char* hint : {"789TJ", "89TJQ", "9TJQK", "", "789TJ"}) {
    Press("tipsBtn");
    EXPECT_EQ(Raised(), hint);
  }
  Press("host_btn");
  Await([] { return Table().iBiggestPos == kOwnPos; }, 1);
  // Hosting takes the lowest run, 789TJ, which leaves these three cards.
  EXPECT_EQ(NamesOf(Me().iCardsList), "QK2");
}

// After 34567 the hand is just 789TJ, so there is one hint. Without care for double clicks the
// second press would step on to the empty selection.
TEST_F(BeforeDouDizhu, ADoubleClickLeavesTheOnlyHintUp) {
  EnterGame("34567789TJ", "456789", "AAA");
  Play("34567");
  Await([] { return Table().iBiggestPos == kRightPos; });
  AwaitOwnTurn();
  for (int half = 0; half < 2; ++half) {
    Press("tipsBtn");
    EXPECT_EQ(Raised(), "789TJ");
  }
}

TEST_F(BeforeDouDizhu, ADoubleClickHostsAndALaterClickEndsIt) {
  EnterGame("3456789T22", "345", "678");
  // The second half of a double click must not switch off the hosting that the first half began.
  for (int half = 0; half < 2; ++half) {
    Press("host_btn");
    EXPECT_TRUE(Shows("hostSpr"));
  }
  RunSeconds(1);
  Press("host_btn");
  EXPECT_FALSE(Shows("hostSpr"));
  for (const bool hosts : {false, true}) {  // whoever taps on begins it again, but not at once
    RunSeconds(0.6);
    Press("host_btn");
    EXPECT_EQ(Shows("hostSpr"), hosts);
  }
}

TEST_F(BeforeDouDizhu, HostingThatBeginsDuringTheOwnShowWaitsForTheNextTurn) {
  EnterGame("3456789T22", "345", "678");
  Play("3456789T");
  Await([] { return Me().iCardsList.size() == 2; });
  // The player's own run is still being shown here. Had the hosting acted on the old turn, a card
  // would be raised after 0.7 seconds.
  Press("host_btn");
  RunSeconds(0.7);
  EXPECT_EQ(Raised(), "");
}

// The right seat is the landlord and the left seat the partner. The partner's 5 and pair of aces
// are left alone although higher cards are held, while the landlord's 5 is answered with the
// lowest card above it, the 6.
TEST_F(AtDouDizhu, HostingBeatsThePartnerOnlyToGoOut) {
  PretendGame("34567789TJQKA2222", kRightSeat, "333");
  Press("host_btn");
  const auto expectAnswer = [](uint8_t seat, std::string_view toBeat, std::string_view answer) {
    PretendPlay(seat, toBeat);
    PretendTurn(kOwnSeat);
    RunSeconds(0.7);
    EXPECT_EQ(Raised(), answer) << toBeat;
  };
  expectAnswer(kLeftSeat, "5", "");
  expectAnswer(kLeftSeat, "AA", "");
  expectAnswer(kRightSeat, "5", "6");
  Me().iCardsList = CardsNamed("9");
  // With only the 9 left, beating the partner's 5 ends the game, so this time it is played.
  expectAnswer(kLeftSeat, "5", "9");
}

TEST_F(BeforeDouDizhu, TheWildcardIsPlayedAsAnotherCardAndAloneAsTheLast) {
  Settings::Set("local_doudizhu_wildcard", "1");
  EnterGame("3457W22", "89", "TJ");
  EXPECT_EQ(Table().m_lisBaseCards.size(), 4u);
  EXPECT_FALSE(Shows("prop2"));
  // The wildcard stands for the missing 6 in 34567, yet the reader must count it under its own
  // value.
  Play("3457W");
  AwaitOwnTurn();
  EXPECT_EQ(NamesOf(Me().iCardsList), "22");
  EXPECT_EQ(Table().m_dicCardReader[kWild], 1);

  // The server's hand is changed and then fetched by entering again, so client and server agree on
  // it. Playing 22 leaves the wildcard as the last single card.
  ServersRound().hands[kOwnSeat] = CardsNamed("W22");
  Enter();
  Play("22");
  AwaitShown("heidi");
  Await([] { return Table().iGameState == KXDDZ_WAIT_START; });
  Press("heidi");
  EXPECT_EQ(PlayPanel().baseCardTf->LocalPosition().x, 44);
  ExpectLedgerAgrees();
}

TEST_F(AtDouDizhu, PropsComeOutOfTheStockAndThenCostRubies) {
  user.account.gems = 4;
  // With no stock of these two, every use has to be paid in rubies.
  Career().props[KXDDZ_PROP_GOODCARD] = Career().props[KXDDZ_PROP_PEEPCARD] = 0;
  Enter();
  StartGame();
  // The label shows the price, 5 rubies. The player has 4, so the press is refused and costs
  // nothing.
  EXPECT_EQ(TextOf("prop1/prop_num_lab"), "x5");
  Press("prop1/prop_spr");
  AwaitShown(kOk);
  EXPECT_EQ(BoxText(), "钻石不足\n请游戏结束后充值");
  Press(kOk);
  // The first press costs 3 rubies and leaves 4 - 3 = 1. The second finds the prop used up and
  // must not charge again.
  for (int twice = 0; twice < 2; ++twice) {
    Press("prop0/prop_spr");
    RunSeconds(1);
  }
  EXPECT_TRUE(Shows("prop0/prop_shadow"));
  EXPECT_EQ(Table().iListBaseCards, ServersRound().baseCards);
  EXPECT_EQ(user.account.gems, 1);
  Press("threePointBtn");
  AwaitOwnTurn();
  // The 17 dealt cards and the 3 base cards.
  EXPECT_EQ(CardSpriteManage::Hand().size(), 20u);
  Press("prop2/prop_spr");
  ExpectLedgerAgrees();
  // The card reader came out of the stock, so its count drops and no rubies are spent.
  EXPECT_EQ(Career().props[KXDDZ_PROP_CARDREADER], 1);
}

// The prices belong to the deal and live in the player's room record, which outlasts the scene.
// The third price, 7, is the card reader's.
TEST_F(BeforeDouDizhu, WhoComesBackHasThePricesOfTheDealWhileAnybodyKnowsThem) {
  const auto comeBack = [&](int owned) {
    Career().props[KXDDZ_PROP_CARDREADER] = owned;
    Enter();
    AwaitOwnTurn();
  };
  Enter();
  StartGame();
  Me().m_roomInfo.SetPropPrices({9, 8, 7});  // a server's own
  comeBack(0);
  Press("threePointBtn");
  AwaitOwnTurn();
  EXPECT_EQ(TextOf("prop2/prop_num_lab"), "x7");
  comeBack(0);
  EXPECT_EQ(TextOf("prop2/prop_num_lab"), "x7");
  Me().m_roomInfo = {};  // as when the program has just begun
  // Without a known price the prop can't be sold, so with none in stock its button is hidden. One
  // that is owned needs no price.
  comeBack(0);
  EXPECT_FALSE(Shows("prop2"));
  comeBack(1);
  EXPECT_TRUE(CanPress("prop2/prop_spr"));
}

// Five notices are refused in turn: a count of 22, a byte that is no card, the same card twice, an
// ace that the player doesn't hold, and 18 cards from a seat that has 17. As bFirstSend stays
// true, none of them counted as a play.
TEST_F(AtDouDizhu, NoticesOfCardsThatCannotBeAreDropped) {
  PretendGame(kHand, kRightSeat, "222");
  auto tooMany = PlayOf(kRightSeat, CardsNamed("3")), noCard = tooMany;
  tooMany.bCardNum = 22;
  noCard.cCards[0] = 0x0F;
  for (const auto& notice : {tooMany, noCard, PlayOf(kRightSeat, {2, 2}), PlayOf(kOwnSeat, CardsNamed("A")),
                             PlayOf(kLeftSeat, CardsNamed("333344445555666677"))}) {
    Hear(Msg::KXDDZ_SENDCARDS_MSG, notice);
    EXPECT_TRUE(Table().bFirstSend);
  }
  Hear(Msg::KXDDZ_SENDCARDS_MSG, PlayOf(kRightSeat, CardsNamed("AAAA")));
  // A valid play is still taken afterwards: the landlord's 20 cards become 16.
  EXPECT_EQ(TextOf("rightRemainLab"), "16");
  EXPECT_EQ(Table().iTimes, 6);
}

// Sends one sample of each kind below, damaged afresh each time, in roughly the order of a game,
// so that a message which survives meets the state it expects.
TEST_F(AtDouDizhu, GarbledMessagesBreakNothing) {
  GameAgainLoginSever snapshot{.cState = PS_WAIT_SEND, .cLeftCardCnt = {3, 4, 5}, .cTableCardPos = 1};
  WriteCards(CardsNamed("345"), snapshot.cLeftCard);
  WriteCards(CardsNamed("66"), snapshot.cTableCard);
  WriteCards(CardsNamed("789"), snapshot.cBaseCard);
  KXDDZGameResultMsg result{.iBoom = 1, .iSpring = 1, .iTotal = 4, .iMoneyResult = 400};
  WriteCards(CardsNamed("3456789TJQKA2brW3456789TJQKA2"), result.bLeftCard1);
  const std::pair<int, Bytes> messages[] = {
      {Msg::KXDDZ_BETINFO_MSG, XConvert::ToByte(KXDDZBetInfoNotice{.iBetLevel = {1, 2, 3, 4, 5}, .iMoney = 9})},
      {Msg::RADIUS_USER_PROP_INFO_RES,
       XConvert::ToByte(RadiusUserPropInfoRes{.iPropInfoNum = 1}, PropInfoDef{21601, 1})},
      {Msg::KXDDZ_UP_BASEPOINT_MSG, XConvert::ToByte(KXDDZUpBetPointMsgRes{.iUsedRuby = 1, .iNextBetPoint = 5})},
      {Msg::KXDDZ_LOTT_MAININFO_MSG, XConvert::ToByte(KXDDZLottMainInfo{})},
      {Msg::KXDDZ_LOTT_ALLINFO_MSG, XConvert::ToByte(KXDDZLottAllInfoRes{}, std::vector<OnePageInfo>(5))},
      {Msg::KXDDZ_AWARD_RES, XConvert::ToByte(KXDDZAwardRes{.iAwardID = 1})},
      {Msg::KXDDZ_TASKINFO_MSG, XConvert::ToByte(KXDDZTaskInfoNotice{.iAwardID = 1})},
      {Msg::SITDOWN_REQ_MSG, XConvert::ToByte(SitDownRes{.bBobotPlay = 1})},
      {Msg::TABLE_PLAYER_JOIN_MSG, XConvert::ToByte(TablePlayerJoin{})},
      {Msg::TABLE_PLAYER_LEAVE_MSG, XConvert::ToByte(TablePlayerLeave{.cTableNumExtra = 1, .cLeaveType = 3})},
      {Msg::KXDDZ_DEALCARDS_MSG, XConvert::ToByte(DealOf(kHand))},
      {Msg::KXDDZ_POINTROB_SERVER_MSG, XConvert::ToByte(KXDDZPointRobSeverMsg{})},
      {Msg::KXDDZ_USE_PROP_MSG,
       XConvert::ToByte(KXDDZUserPropRes{.iResult = 1, .iPropId = 21602, .cCards = {0, 1, 2, 3}})},
      {Msg::KXDDZ_POINTROB_MSG, XConvert::ToByte(KXDDZPointRobNotice{})},
      {Msg::KXDDZ_LANDLORD_NOTICE_MSG, XConvert::ToByte(KXDDZLandlordNoticeMsg{.bBaseCards = {0, 1, 2, 3}})},
      {Msg::AGAIN_LOGIN_SEVER, XConvert::ToByte(snapshot)},
      {Msg::KXDDZ_SENDCARDS_SERVER_MSG, XConvert::ToByte(KXDDZSendCardServer{})},
      {Msg::KXDDZ_SENDCARDS_MSG, XConvert::ToByte(PlayOf(kOwnSeat, CardsNamed("3")))},
      {Msg::KXDDZ_SENDCARDS_MSG, XConvert::ToByte(PlayOf(kLeftSeat, CardsNamed("KKKK")))},
      {Msg::KXDDZ_TASKRESULT_MSG, XConvert::ToByte(KXDDZTaskResult{.iResult = 1, .iAwardId = 1})},
      {Msg::KXDDZ_GET_BEST_AWARD_MSG, XConvert::ToByte(GetBestAward{})},
      {Msg::KXDDZ_GAME_RESULT_MSG, XConvert::ToByte(result)},
      {Msg::KXDDZ_GET_LEVELUP_AWARD_MSG, XConvert::ToByte(KXDDZGetlevelUpAward{.iNowLv = 2})},
      {Msg::KXDDZ_REFRESH_USER_MSG, XConvert::ToByte(KXDDZRefreshUserRes{})},
      {Msg::BULL_SEVER_NOTICE, XConvert::ToByte(DdzBullMsg{.szBullContent = "好消息"})},
  };
  std::vector<std::string> failures;
  // Handlers' exceptions reach the log and not the test, so they are collected from there.
  Log::Written().Add({&server, [&](Log::Level level, const std::string& line) {
                        if (level == Log::Level::Exception) failures.push_back(line);
                      }});
  for (int round = 0; round < 25; ++round) {
    for (const auto& [type, message] : messages) {
      const std::string garbled = Garbled({message.begin(), message.end()});
      Hear(type, Bytes(garbled.begin(), garbled.end()));
      // Between 0 and 4 frames pass after a message, so some pile up within one frame and others
      // meet running animations.
      RunFrames(round % 5);
    }
  }
  // Gives delayed steps and animations time to run, since they may fail long after the message
  // that began them.
  RunSeconds(12);
  EXPECT_THAT(failures, testing::IsEmpty());
  TakeErrors();
}

// The port, user id and token come from the settings and the login form here. The first attempt
// has no matching token and must end in a box, the second enters normally.
TEST_F(BeforeDouDizhu, ADeveloperEntersWithoutTheLobbyAndAWrongTokenIsToldSo) {
  GlobalData::m_strIp.clear();
  Settings::Set("card_test_port", std::to_string(game.port));
  Instantiate("KXDDZ_Login_prefab", anchor);
  RunFrames();
  Type("user_input", std::to_string(user.account.id));
  Press("start_btn");
  RunSeconds(5);
  EXPECT_EQ(BoxText(), "认证失败，请退出大厅后再登入");
  EXPECT_FALSE(KXDDZ_GameGlobalParams::GetPlayerNetStatus());
  Settings::Set("card_test_token", user.token);
  Enter();
  ExpectLedgerAgrees();

  // A recharge that the server is asked about.
  user.account.gold += 500;
  // The gold was added on the server alone. The request makes it send fresh totals, and the ledger
  // agrees only if the client takes them over.
  KXDDZMsg::SendInfullReq(0);
  ExpectLedgerAgrees();
}

// The order of the catalogue matters as well as its size, since the sixth entry is checked by
// name. A path without panels must give an empty list.
TEST(DouDizhuCatalogue, ListsThePanelsOfTheGamesInterfaceAlone) {
  const auto panels = KXDDZ_UIConfInfo::GetSonPanel(KXDDZ_UIConfInfo::GAME_UIROOT_PATH);
  ASSERT_EQ(panels.size(), 12u);
  EXPECT_EQ(panels[5].m_name, "KXDDZ_RewardPoolPanel");
  EXPECT_THAT(KXDDZ_UIConfInfo::GetSonPathPanel(KXDDZ_UIConfInfo::LOADING_UIROOT_PATH), testing::IsEmpty());
  EXPECT_EQ(KXDDZ_SonPanelInfo("root", "Anchor", "Plain").m_name, "Plain");
}

}  // namespace
