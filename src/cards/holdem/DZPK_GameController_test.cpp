/*
 * Plays the holdem table through its widgets and messages and checks what is shown, stored, heard
 * and paid. Some tests feed hand-made server messages to a scripted table, which fixes a hand down
 * to the card. Others run against a local server, where an account's gold, points and recharges
 * can be changed while the game is on. A scripted hand has to keep its order: first bets and hole
 * cards, then the community cards, then the result. Waits let the game run until a widget or a
 * condition appears, and several of their limits are part of what is tested.
 */
#include "cards/holdem/HoldemScene_test.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/DZPK_AniFlyCard.h"
#include "cards/holdem/table/DZPK_AniTableChip.h"
#include "cards/holdem/table/DZPK_AvatarPanel.h"
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"
#include "cards/holdem/table/DZPK_CardSpritePanel.h"
#include "data/LoginParameters.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/DailyGifts.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/core/Clock.h"
#include "engine/host/Application.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "events/EventTables.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "platform/InfullRequestManager.h"
#include "testing/Paying.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/backends/ZQ_QRcodePanel.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"
#include "trade/payments/waiting/ZQ_InfullCommonPanel.h"
#include "trade/shop/CommodityGear.h"
#include "trade/shop/CommodityPackages.h"
#include "trade/shop/ShopItemBase.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "trade/vip/ZQ_VipPanel.h"

namespace {

using namespace dzpk;
using Msg = DZPK_Msg;
using Ints = std::vector<int>;

// Splits an amount for position 0, whose bets in the table's model influence the chips, and checks
// on the way that the reported total is the sum of the chips handed out. That total can be less
// than the amount.
Ints Split(int amount) {
  Ints chips;
  const int total = Table().SplitChipValue(0, amount, chips);
  EXPECT_EQ(total, std::accumulate(chips.begin(), chips.end(), 0));
  return chips;
}

TEST(HoldemChips, SmallAmountsRepeatTheFirstBetAndNoPileHasMoreThanFifteen) {
  // No first bet is set yet that could be repeated, so 500 is a single chip.
  EXPECT_EQ(Split(500), Ints{500});
  Table().m_iBetOneValue[0] = Table().m_iBetCaiJinVale[0] = 100;
  Table().m_iBetBackTime[0] = 2;
  EXPECT_EQ(Split(500), Ints(5, 100));
  // 1259 gives 1000, 200 and 50. The remaining 9 gets no chip, so the total is 1250.
  EXPECT_EQ(Split(1259), (Ints{1000, 200, 50}));
  // Six million would need 20 chips of 300,000, but the pile stops at 15 and is worth 4,500,000.
  EXPECT_EQ(Split(20 * 300'000), Ints(15, 300'000));
  EXPECT_EQ(Split(-100), Ints());
  // The first bet of 100, the side bet of 100 and a raise of 2 times 100 make 400.
  EXPECT_EQ(Table().GetAllBetValue(0), 400);
}

// JudgeStrLegal answers true when the text holds an ASCII sign, whatever its name suggests.
// Letters, digits, spaces, Chinese characters and an empty text give false, while one underscore
// or ASCII exclamation mark is enough for true.
TEST(HoldemChat, OnlyAsciiSignsCountAsSigns) {
  for (const char* text : {"abc123", " 你好 ", ""}) EXPECT_FALSE(DZPK_GameController::JudgeStrLegal(text)) << text;
  for (const char* text : {"a_b", "好!"}) EXPECT_TRUE(DZPK_GameController::JudgeStrLegal(text)) << text;
}

// Deals one fixed hand in steps that a test can stop between. DealHoleCards has to run before
// DealCommunityCards. BankerTakesAll merely builds its message, so a test can change the result
// before it is heard. The own seat holds As Ah, and the community cards are Ac Kd 9s Kh 2s.
class HoldemHand : public AtScriptedTable {
 protected:
  static int GoldShownAt(int pos) { return Game().m_arrAvatarPanel[pos]->m_iMoney; }
  static int CardsAt(int pos) { return Game().m_arrHandCard[pos]->GetCardCount(); }

  // The own seat and the seats 0 and 3 bet 100. Of the others, one watches and one has never answered.
  static void DealHoleCards() {
    OpenFirstRound({6, 6, 5, 6, 6});
    Press("WgtPointBet/Btn1");
    for (const int seat : {0, 3}) HearFirstBet(seat, 100);
    Hear(Msg::KXDZ_DEAR_CARD_SERVER_ONE, KXDZDearCardSeverOneDef{.cSelfHandCard = Cards<2>("As Ah")});
    // The helper returns once the raise buttons are there, so a test can press one of them right
    // away.
    Await("ThreeBtn");
  }
  static void DealCommunityCards() {
    Hear(Msg::KXDZ_DEAR_CARD_SERVER_TWO, KXDZDearCardSeverTwoDef{.cBaseCard = Cards<3>("Ac Kd 9s")});
    // The first three cards get time to land before the last two are announced.
    RunSeconds(1.5);
    Hear(Msg::KXDZ_DEAR_CARD_SERVER_THREE, KXDZDearCardSeverThreeDef{.cBaseCard = Cards<2>("Kh 2s")});
    RunSeconds(1);
  }
  // Seat 3 has shown its cards and lost; the own seat and seat 0 have given up.
  static KXDZGameResultSeverDef BankerTakesAll() {
    // The numbers fit together: the own seat loses 100 and another 100 on the side bet, hence
    // kGold - 200, and seat 3 loses 200 and 100, hence kGold - 300. The card types have a sixth
    // entry for the banker, whose three kings are type 4, while the pair of kings at seat 3 is
    // type 2 and the own full house type 7.
    KXDZGameResultSeverDef result{.cBaseCard = Cards<5>("Ac Kd 9s Kh 2s"),
                                  .cCardType = {2, 7, 0, 2, 0, 4},
                                  .iWinResult = {kGaveUp, kGaveUp, kSatOut, kLost, kSatOut},
                                  .iWinMoney = {-100, -100, 0, -200, 0},
                                  .iWinCaiJin = {-100, -100, 0, -100, 0},
                                  .iLastMoney = {kGold - 200, kGold - 200, kGold, kGold - 300, kGold}};
    result.cPlayerCard[3] = Cards<2>("4h 5h");
    result.cPlayerCard[kBanker] = Cards<2>("Ks 3c");
    result.cMaxCard[kOwnPos] = Cards<5>("As Ah Ac Kh Kd");
    result.cMaxCard[3] = Cards<5>("Ac Kh Kd 9s 5h");
    result.cMaxCard[kBanker] = Cards<5>("Ac Ks Kh Kd 9s");
    return result;
  }
};

TEST_F(HoldemHand, OwnBetsShowAtOnceAndOnlyThoseWhoBetAreServedWithTheBankerLast) {
  Me().m_iSelfMoney = 12'345;
  EXPECT_EQ(Game().GetMaxBetOneValue(), 1220);
  DealHoleCards();
  Ints served;
  for (const auto& card : DZPK_AniFlyCard::GetInstance().m_lstFlyCard) served.push_back(card->m_iTablePos);
  // Two cards go to each place in dealing order: seat 3, the own seat 1, seat 0 and the banker at
  // 5. Seats 2 and 4 have made no bet and get none.
  EXPECT_EQ(served, (Ints{3, 3, 1, 1, 0, 0, 5, 5}));
  EXPECT_TRUE(Game().m_arrHandCard[kOwnPos]->CheckHasCard(15));
  // Two hole cards alone make no type yet, which is reported as -1.
  EXPECT_EQ(Game().JudgeCardType(kOwnPos), -1);

  Press("FourBtn");
  // The echo names 5000 and the notice after it names no multiple, yet the gold shown follows
  // neither, because the own bets were taken off when the buttons were pressed.
  HearFirstBet(kOwnPos, 5000);
  Hear(Msg::KXDZ_BET_BACK_NOTICE, KXDZBetBackNoticeDef{.cTableNumExtra = kOwnPos});
  // The first bet of 100, the side bet of 100 and a raise of four times 100 make 600. Seat 3 has
  // not raised and is down by 200.
  EXPECT_EQ(GoldShownAt(kOwnPos), kGold - 600);
  EXPECT_EQ(GoldShownAt(3), kGold - 200);

  DealCommunityCards();
  EXPECT_FALSE(Shows("WgtBet")) << "who has raised isn't asked again";
  // As Ah together with Ac Kd Kh is a full house, type 7.
  EXPECT_EQ(TextOf("CardTypeObj2/LabType"), dzpk::TextOf("card_type_7"));
}

TEST_F(HoldemHand, EmptyClocksPassAndGiveUpAndTheShowdownSkipsThoseWhoDid) {
  DealHoleCards();
  // Nothing is pressed, so the betting widget goes when its clock has run out. In this round that
  // counts as a pass.
  ASSERT_TRUE(RunUntil([] { return !Shows("WgtBet"); }, 17));
  EXPECT_EQ(TextOf("LabDemandType2"), dzpk::TextOf("demand_type_2"));
  DealCommunityCards();
  Hear(Msg::KXDZ_BET_BACK_NOTICE, KXDZBetBackNoticeDef{.cTableNumExtra = 0});
  // With this leave type the player is offline, and his seat is vacated later by ShowResult.
  Hear(Msg::KXDZ_TABLE_LEAVE_NOTICE, KXDZTableLeaveNoticeDef{.cTableNumExtra = 0, .cLeaveType = 1});
  // The second empty clock runs after the last community cards and gives the hand up. The own two
  // cards stay in shadow, while those of seat 0 are gone.
  ASSERT_TRUE(RunUntil([] { return !Shows("WgtBet"); }, 17));
  EXPECT_EQ(std::pair(CardsAt(0), CardsAt(kOwnPos)), std::pair(0, 2));
  EXPECT_TRUE(Game().m_arrHandCard[kOwnPos]->m_lstSpriteCard[0]->isShadow);

  Hear(Msg::KXDZ_GAME_RESULT_SEVER, BankerTakesAll());
  const double start = Clock::Now();
  // StartShowdown picks the position before its first timer runs. Seats 0 and 1 gave up, so seat 3
  // shows its cards and the banker comes next.
  EXPECT_EQ(Table().m_iCurBasePlayer, 3);
  Await("YinhWin");
  // The sum is 7.16 seconds: 160 ms before the first hand, 2.5 seconds of type effect for seat 3,
  // 1200 ms before the banker, another 2.5 seconds for his effect and 800 ms after it. Whoever
  // changes those waits in the showdown has to change them here too.
  EXPECT_NEAR(Clock::Now() - start, 0.16 + 2.5 + 1.2 + 2.5 + 0.8, 0.2);
  Await("WgtResultAlter");
  EXPECT_EQ(GoldShownAt(kOwnPos), kGold - 200);
  EXPECT_EQ(GoldShownAt(3), kGold - 300);
  EXPECT_FALSE(Game().IsOccupied(0)) << "who is offline leaves with the result";
}

TEST_F(HoldemHand, WhatANewLinkHasClearedDoesNotGoOnOverTheNextHand) {
  DealHoleCards();
  Hear(Msg::KXDZ_DEAR_CARD_SERVER_TWO, KXDZDearCardSeverTwoDef{.cBaseCard = Cards<3>("Ac Kd 9s")});
  // Sitting down anew while the three cards are still on their way has to stop them, or they would
  // land on the cleared table.
  SitDown();
  RunSeconds(1);
  EXPECT_EQ(Game().m_pBaseCard->GetCardCount(), 0);

  DealHoleCards();
  DealCommunityCards();
  Hear(Msg::KXDZ_GAME_RESULT_SEVER, BankerTakesAll());
  // The own loss appears in ClearTable, so the result panel is due 1.5 seconds later. The new hand
  // starts within that gap, and ten seconds are ample for the old timer to fire. If it still did,
  // ShowResult would reset the new hand.
  Await("LabLoseMoney2");
  SitDown();
  OpenFirstRound();
  RunSeconds(10);
  EXPECT_TRUE(CanPress("WgtPointBet/Btn1"));
}

TEST_F(BeforeHoldem, AServerThatNeverAnswersLeadsBackToTheLobby) {
  // A delay of 1000 outlasts the wait of 40 below, so the game has to give up by itself. BtnSet
  // stays within reach meanwhile, because SetWaiting hides the mask as long as the own seat is
  // empty.
  server.DelayAnswers(1000);
  Load();
  Await("DZPK_PendingPanel_prefab");
  EXPECT_TRUE(CanPress("BtnSet"));
  ASSERT_TRUE(RunUntil([] { return AlertText() == "服务器没有响应，请稍后再试"; }, 40));
  AnswerAlert();
  EXPECT_TRUE(RunUntil([] { return Scene::ActiveName() == "ZQ_Lobby"; }));
}

TEST_F(HoldemHand, WhoeverTakesASeatInMidHandFindsNothingOnItAndAKnownFaceMayChange) {
  DealHoleCards();
  Hear(Msg::KXDZ_TABLE_LEAVE_NOTICE, KXDZTableLeaveNoticeDef{.cTableNumExtra = 0});
  KXDZPlayerInfoDef newcomer = PlayerAt(0, PS_LOOK);
  newcomer.iUserID = 900;
  // The same user is announced twice, the second time while already seated. Sprite names count
  // from 1, so head 1 shows kxdz_icon_2 and head 3 shows kxdz_icon_4.
  for (const int head : {1, 3}) {
    newcomer.iHeadID = head;
    Hear(Msg::KXDZ_USER_SIT_NOTICE, KXDZUserSitNoticeDef{.playerInfo = newcomer});
    EXPECT_EQ(Game().m_arrAvatarPanel[0]->m_pSpriIcon->SpriteName(), fmt::format("kxdz_icon_{}", head + 1));
  }
  EXPECT_EQ(CardsAt(0), 0);
  EXPECT_THAT(DZPK_AniTableChip::GetInstance().m_lstChips[0], testing::Each(testing::IsEmpty()));
  // The gold left takes the seat's bets into account, so a bet of the former player that had
  // stayed behind would make it less than kGold.
  Game().ShowGoldLeft(0);
  EXPECT_EQ(GoldShownAt(0), kGold);
}

TEST_F(HoldemHand, AResultWithoutASoundBankerStillEnds) {
  KXDZGameResultSeverDef result = BankerTakesAll();
  // No seat shows cards, so the showdown begins with the banker, whose empty hand ends at once.
  // The waits of 160, 800 and 1500 ms leave about 1.5 of the four seconds for the chips.
  result.iWinResult = {kSatOut, kGaveUp, kSatOut, kSatOut, kSatOut};
  Hear(Msg::KXDZ_GAME_RESULT_SEVER, result);  // no cards were dealt
  Await("WgtResultAlter", 4);
  RunSeconds(0.5);
  Press("WgtResultAlter/BtnContinue");

  DealHoleCards();
  DealCommunityCards();
  // Type 11 lies outside the range that TurnBankerHand accepts, so the banker's cards are raised
  // but there is no type effect to wait for.
  result.cCardType[kBanker] = 11;
  Hear(Msg::KXDZ_GAME_RESULT_SEVER, result);
  Await("WgtResultAlter", 4);
}

TEST_F(InHoldem, MinimisingActsForThePlayerAndALongAbsenceEndsTheVisit) {
  Await("WgtBet");
  Application::SetPaused(true);
  // Going to the background settles the open bet for the player, who is a watcher from then on.
  EXPECT_TRUE(Game().IsInState(kOwnPos, PS_LOOK));
  Clock::Advance(13);
  Application::SetPaused(false);
  EXPECT_EQ(DialogText(), "");

  Application::SetPaused(true);
  // An absence of 13 was forgiven and one of 15 is not, so the limit lies between them. Time then
  // stands still until the dialog is confirmed.
  Clock::Advance(15);
  Application::SetPaused(false);
  EXPECT_EQ(Clock::TimeScale(), 0);
  // The link breaks while the dialog is up, and its text must still be the one about the long
  // absence.
  server.CutLinks();
  RunSeconds(1);
  EXPECT_EQ(DialogText(), dzpk::TextOf("long_time_kick"));
  Press("WarningObj/BtnConfirm");
  RunFrames(2);
  EXPECT_EQ(Scene::ActiveName(), "ZQ_Lobby");
  EXPECT_EQ(Clock::TimeScale(), 1);
}

TEST_F(InHoldem, ASceneThatEndsWithoutQuittingLeavesNothingBehind) {
  Await("WgtBet");
  // The scene is left with time stopped, so the scale of 1 below shows that the teardown restores
  // it even without OnBtnQuit.
  Clock::SetTimeScale(0);
  Scene::Load("ZQ_Lobby");
  RunFrames(2);
  EXPECT_FALSE(DZPK_GameController::CheckInstance());
  EXPECT_FALSE(DZPK_AniFlyCard::CheckInstance());
  EXPECT_FALSE(Timers().m_bDirty);
  EXPECT_EQ(Clock::TimeScale(), 1);

  // Entering again shows that the singletons are made afresh and carry a bet through to the raise
  // round.
  Load();
  Await("WgtBet");
  Game().SendBetPointOne(100);
  Await("ThreeBtn");
}

TEST_F(AtScriptedTable, WhatArrivesInTheFrameOfQuittingIsDropped) {
  Game().OnBtnQuit();
  // Both calls come after quitting but within the same frame. HasQuit in the mediator drops them,
  // since their handlers would reach for a controller that is gone.
  Hear(Msg::KXDZ_BET_ONE_SERVER, KXDZBetOneSeverDef{});
  dzpk::Mediator().HandleInsideMsg("socketNotLink", {});
  RunFrames(2);
  EXPECT_EQ(Scene::ActiveName(), "ZQ_Lobby");
  EXPECT_FALSE(DZPK_GameController::CheckInstance());
}

TEST_F(InHoldem, APaymentOutlastsALongAbsenceAndTheShopIsClosedAfterABet) {
  using Bridge = InfullRequestManager;
  EventHandler& events = Common::Util::EventSystem::EventDispatcher::GetInstance().MainEventManager();
  const int64_t gold = user.account.gold;
  Await("WgtBet");
  Game().OnBtnBBBYMoney();
  // OnKickedOut returns early while m_bOpenBBBY is set, so neither its flags nor its dialog come
  // into play.
  dzpk::Mediator().HandleInsideMsg("kickOutServrMsgCommand", Value::ListOf("ignored while the shop is open"));
  events.TriggerEvent(Bridge::EVENT_INFULL_ARCHIVE);
  EXPECT_TRUE(Shows("DZPK_PendingPanel_prefab"));
  // Asking for the account doesn't end the payment by itself. TakeFunds clears m_bIsPPPYing, and
  // that takes a reply with result 0.
  events.TriggerEvent(Bridge::EVENT_REQUIRE_ACCOUNTINFO);
  RunFrames(3);
  EXPECT_TRUE(Game().m_bIsPPPYing) << "nothing is paid yet";

  const auto beAway = [] {
    Application::SetPaused(true);
    // This is longer than the 15 that end the visit in the minimising test, so it is the payment
    // that keeps the player here.
    Clock::Advance(16);
    Application::SetPaused(false);
  };
  beAway();
  const auto isLinked = [&] {
    events.TriggerEvent(Bridge::EVENT_REQUIRE_ACCOUNTINFO);
    return Game().m_bLinkServer;
  };
  ASSERT_TRUE(RunUntil(isLinked)) << "each question makes the link anew";
  localserver::Recharge(user.account, 6);
  localserver::Grant(user.account, localserver::kGold, 7000);
  ASSERT_TRUE(RunUntil([] { return !Game().m_bIsPPPYing; }));
  ZQ_InfullCommonPanel::GetInstance()->Display();  // until the purchase that the money was for is made
  beAway();
  ZQ_InfullCommonPanel::GetInstance()->Hide();
  events.TriggerEvent(Bridge::EVENT_INFULL_CLOSE);
  EXPECT_EQ(Me().m_iSelfMoney, gold + 7000);
  EXPECT_EQ(DialogText(), "");

  // With a bet in the hand the shop stays shut and a dialog gives the reason.
  Game().m_arrPlayerInfo[kOwnPos].cStatus = PS_BET_ONE_END;
  Game().OnBtnBBBYMoney();
  EXPECT_EQ(DialogText(), dzpk::TextOf("bbby_error"));
  EXPECT_FALSE(Game().m_bOpenBBBY);
}

TEST_F(InHoldem, WhoOnlyWatchesAShowdownStillHearsOfTheGoldThatHeHasBought) {
  // The player has made no bet, so HoldMessages lets the refresh reply through during the showdown
  // instead of locking everything.
  ASSERT_TRUE(RunUntil([] { return Table().m_iGameStatus == TB_ST_SHOW_RESULT; }, 60));
  localserver::Grant(user.account, localserver::kGold, 7000);
  dzpk::Mediator().SendRefreshReq();
  RunSeconds(1);
  EXPECT_EQ(Me().m_iSelfMoney, user.account.gold);
  EXPECT_EQ(Table().m_iGameStatus, TB_ST_SHOW_RESULT);
}

TEST_F(BeforeHoldem, GoldThatIsBoughtWhileHandsGoByReachesTheSeat) {
  constexpr int kGoldForSixPoints = 511;
  ZQ_InfullManager::GetInstance().Init();
  EnterLobby();  // which tells the payment layer who plays
  const int64_t gold = user.account.gold;
  Enter();
  Game().OnBtnBBBYMoney();
  RunSeconds(1);
  // Looks the package up anew at each call, so no reference is kept while the shop is closed and
  // opened again. If the shelf lacks the package, the result is an empty reference.
  const auto card = [] {
    Ref<Commodity_GoldCoin> found;
    for (const auto& each : ZQ_ShopPanel::GetInstance()->shopItems.at(0)->CommodityList) {
      const auto package = each.As<Commodity_GoldCoin>();
      if (package && package->itemID == kGoldForSixPoints) found = package;
    }
    return found;
  };
  EXPECT_TRUE(card()->GoldCoinRestrictionObj->ActiveSelf());
  card()->OnClicked(*card()->BuyButton);
  ASSERT_TRUE(RunUntil([] { return !Game().m_bOpenBBBY; }));
  Press("recommendAmount_button");
  Await("ZQ_QRcodePanel");
  // Going from one showdown through a first bet to the next proves that a hand has passed under
  // the payment window, and it leaves the game in a showdown for the payment to arrive in.
  for (const TableState state : {TB_ST_SHOW_RESULT, TB_ST_BET_ONE, TB_ST_SHOW_RESULT}) {
    ASSERT_TRUE(RunUntil([=] { return Table().m_iGameStatus == state; }, 60));
  }
  SavePicture("holdem_paying");

  paying::PayAt(server, ZQ_QRcodePanel::GetInstance()->m_qxQRStr);
  ASSERT_TRUE(RunUntil([] { return !AlertText().empty(); }));
  EXPECT_EQ(Table().m_iGameStatus, TB_ST_SHOW_RESULT) << "the payment has waited for the showdown";
  RunSeconds(0.5);
  SavePicture("holdem_paid");
  EXPECT_GT(user.account.gold, gold);
  EXPECT_EQ(Game().m_arrAvatarPanel[kOwnPos]->m_iMoney, user.account.gold);
  EXPECT_EQ(ZQ_GlobalData::g_iTotalInfullNum, user.account.rechargeTotal);
  AnswerAlert();
  RunSeconds(1);

  Game().OnBtnBBBYMoney();
  RunSeconds(1);
  // The mark was there before the first purchase of this package and has to be gone after it.
  EXPECT_FALSE(card()->GoldCoinRestrictionObj->ActiveSelf());

  // The 600 points are exactly the price of the package, so none are left afterwards.
  localserver::Grant(user.account, localserver::kPoints, 600);
  ZQ_QuibPointPanel::GetInstance()->Display(kGoldForSixPoints);
  RunSeconds(1);
  AnswerAlert();  // which tells of the points
  Press("confirm_button");
  RunSeconds(3);
  EXPECT_EQ(user.account.points, 0);
  EXPECT_EQ(AlertText(), "购买成功");
  SavePicture("holdem_bought");
  AnswerAlert();
  RunSeconds(1);
  EXPECT_FALSE(Shows("DZPK_PendingPanel_prefab"));
}

TEST_F(BeforeHoldem, TheShopKnowsWhatItHasSoldAndHidesWhatItCannotGive) {
  constexpr int kEelGun = 1301;
  const auto row = ZQ_InfullProfiles::GetShopGunAttriByGunID(kEelGun);
  ZQ_InfullManager::GetInstance().Init();
  localserver::Grant(user.account, localserver::kPoints, 10'000);
  EnterLobby();
  Enter();
  Game().OnBtnBBBYMoney();
  ZQ_QuibPointPanel::GetInstance()->Display(row->iItemId);
  RunFrames(2);
  Press("confirm_button");
  RunSeconds(2);
  AnswerAlert();

  Game().OnBtnBBBYMoney();
  RunSeconds(1);
  const ZQ_ShopPanel& shop = *ZQ_ShopPanel::GetInstance();
  EXPECT_EQ(shop.m_iPTotalInfullNumPoint, user.account.rechargeTotal);
  // A card of another kind would convert to an empty reference and fail here.
  for (const auto& card : shop.shopItems.at(0)->CommodityList) EXPECT_TRUE(card.As<Commodity_GoldCoin>());
  for (const auto& card : shop.shopItems.at(3)->CommodityList) {
    const auto gun = card.As<Commodity_Artillery>();
    // A gun that has been bought is offered at its renewal price, which the card shows as a tenth
    // of iRenewVVPointNum.
    if (gun->GunID == kEelGun) EXPECT_EQ(gun->ArtilleryPrice->Text(), std::to_string(row->iRenewVVPointNum / 10));
  }
}

TEST_F(BeforeHoldem, TheShopIsHeard) {
  EnterLobby();
  Enter();
  // The recorder has to exist before the shop opens, or it would miss the sound.
  SoundRecorder ears;
  Game().OnBtnBBBYMoney();
  RunSeconds(1);
  EXPECT_EQ(ears.Count("shang_chen"), 1);
}

TEST_F(BeforeHoldem, AVipsGiftsAreSoldAtTheTableAndThenNoLongerOnOffer) {
  constexpr int kPrivilegeGift = 1, kDailyGift = rules::kFirstLevelOfDailyGifts;
  ZQ_InfullManager::GetInstance().Init();
  localserver::RechargeToVip(user.account, kDailyGift);
  localserver::Grant(user.account, localserver::kPoints, 1'000'000);
  EnterLobby();
  Enter();
  Game().OnBtnBBBYMoney();
  for (const int level : {kPrivilegeGift, kDailyGift}) {
    // The points are read again for each gift, so each purchase has to lower them on its own.
    const int points = user.account.points;
    ZQ_VipPanel& vip = *ZQ_VipPanel::GetInstance();
    vip.Display(user.account.rechargeTotal / 100, {});
    vip.PrivilegeShow(level);
    RunSeconds(1);
    vip.BuyPrivillegeGift();
    RunFrames(2);
    Press("confirm_button");
    RunSeconds(2);
    EXPECT_LT(user.account.points, points) << level;
    AnswerAlert();
  }
  // Levels count from 1 and the list from 0. The daily gift is recorded elsewhere, as a count in
  // the login parameters.
  EXPECT_TRUE(ZQ_GlobalData::listPrivilegeGiftGet.at(kPrivilegeGift - 1));
  EXPECT_EQ(LoginParameters::Get(rules::DailyGiftsBought(kDailyGift)), 1);
}

TEST_F(BeforeHoldem, WhatIsPaidForAtTheTableIsNamedWhole) {
  constexpr int kGodOfWar = 1420;
  const auto wings = ZQ_InfullProfiles::m_lisShopGunBaseAttribute.front();
  EnterLobby();
  Enter();
  for (const auto& [item, text] : {std::pair(ZQ_InfullProfiles::GetShopGunAttriByGunID(kGodOfWar)->iItemId,
                                             std::string("不朽战神[ffffff]永久有效")),
                                   {wings->iItemId, "获得" + ZQ_PropManage::getItemName(wings->iGunId)}}) {
    const auto window = ZQ_InfullCommonPanel::GetInstance();
    window->m_iItemID = item;
    // Success is reported directly, without a purchase, because just the wording is tested. The
    // text depends on the item, so m_iItemID is set first.
    window->OnInfullSuccess(0, 0, false, 0, 0);
    EXPECT_THAT(AlertText(), testing::HasSubstr(text));
    AnswerAlert();
  }
}

}  // namespace
