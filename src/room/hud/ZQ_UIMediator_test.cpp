/*
 * Drives the HUD of a running room by messages, steps and taps, and checks what it shows, sends
 * and keeps. RoomHud swaps the room's connection for a Tap: Hear plays the server, Sent reads back
 * the HUD's own message, and Tick takes 50 ms steps of the HUD without running the rest of the
 * room. Tests on InRoom and BeforeRoom keep the room's own connection, since they need purchases
 * to be answered. The last ones run the reel and the seat wheel by themselves.
 */
#include "room/hud/ZQ_UIMediator.h"

#include "assets/AssetsUtil.h"
#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Content.h"
#include "engine/host/Preferences.h"
#include "engine/input/BoxCollider.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GDUtil.h"
#include "room/guns/ZQ_GunMediator.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/LabaMechine.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/ZhuanPan.h"
#include "room/hud/seat/PlayMainSubContain.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/lottery/ZQ_ChooseLottPanel.h"
#include "testing/FishSocketSpy.h"
#include "testing/InRoom.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::Field;
using testing::HasSubstr;
using testing::Not;
using Type = ZQ_GameUdpMsgType;

// Keeps what the HUD sends, and hands what it raises back to it.
class Tap : public FishSocketSpy {
 public:
  std::map<int, Bytes> sent;  // the last of each type
  std::vector<std::string> raised;

  int Send(Bytes message, int type) override {
    sent[type] = std::move(message);
    return 0;
  }

  void HandleInteralMsgDispatcher(const std::string& name, const Value& content) override {
    raised.push_back(name);
    if (name == "useSupportNuclear") raised.back() += fmt::format(" {} {}", content[0].As<int>(), content[1].As<int>());
    ZQ_UIMediator::Instance()->HandleInsideMsg(name, content);
  }
};

// A real room in which the HUD hears only what the test tells it, and speaks only to the tap.
class RoomHud : public InRoom {
 protected:
  void SetUp() override {
    InRoom::SetUp();
    // The room settles over its own connection first; after that its key and the inside messages
    // lead to the tap.
    RunSeconds(1);
    Params().m_strFishChildKey = tap->GetKey();
    DispatcherUtil::RegisterDispatcher(tap->GetKey(), tap);
    InsideMsgUtil::RegisterHandleMsgDispatcher(tap);
  }

  static ZQ_UIMediator& Ui() { return *ZQ_UIMediator::Instance(); }
  static uint8_t OwnSeat() { return Me().m_iTableNumExtra; }
  static uint8_t OtherSeat() { return (OwnSeat() + 1) % ZQ_GameTableItem::kSeats; }

  template <class Record>
  static void Hear(int type, const Record& record) {
    Ui().HandleNetMsg(type, XConvert::ToByte(record), sizeof record, "");
  }
  template <class Record>
  Record Sent(int type) {
    return XConvert::ToObject<Record>(tap->sent.at(type));
  }
  static void Tick(int count) {
    while (count-- > 0) Ui().UpdateFiftyMs();
  }
  static Ref<ZQ_GamePlayerNode> SeatAnother() {
    const auto player = std::make_shared<ZQ_GamePlayerNode>();
    player->m_iDisplayPos = player->m_iTableNumExtra = OtherSeat();
    // The player goes into the table alone; the HUD is not told of a new seat. A second call puts
    // a fresh player without money in place of the first.
    Table().m_ArrSPlayers[OtherSeat()] = player;
    return player.get();
  }
  static void OfferUnlock(int gemsHeld) {
    Me().m_iNextBetRedGemValue = 100;
    Me().m_iIntegral(gemsHeld);
    Ui().LockBetPanel()->UpdateRedGem(false);
  }

  const std::shared_ptr<Tap> tap = std::make_shared<Tap>();
};

// Has so many looks' worth to show.
class Show : public Object, public ZQ_SpeFishPanel {
 public:
  int left = 0;
  int asked = 0;

  explicit Show(int left) : left(left) {}
  // With left at 1 the first call returns true and the second false; with 0 the first already ends
  // the show. asked counts the refusing call too.
  bool CheckShowPanel() override { return ++asked <= left; }
};

TEST_F(RoomHud, APanelIsMadeOnceAndAgainWhenItIsGone) {
  const Ref<ZQ_SelectPanel> first = Ui().SelectPanel();
  EXPECT_EQ(Ui().SelectPanel(), first);
  EXPECT_EQ(first->gameObject->Parent(), Ui().m_anchor);
  first->gameObject->Destroy();
  EXPECT_TRUE(Ui().SelectPanel()->mask);

  EXPECT_FALSE(Ui().LoadPanel("Nothing_prefab", "Nothing", Ui().m_anchor));
  EXPECT_THAT(TakeErrors(), Contains(HasSubstr("加载面板Nothing_prefab错误！")));
}

TEST_F(RoomHud, TheSeatIsAskedForOnceThereIsALoginAndAGun) {
  // The fixture's room has logged in already, so this takes it back to the state before that.
  Ui().bLogin = Ui().bInit = Me().m_bUdpLoginSuccess = false;
  const auto weapons = std::exchange(Me().m_equipmentWeapons, {});
  Ui().HandleNetMsg(Type::UDP_LOGIN_RES_MSG, {}, 0, "");
  EXPECT_FALSE(Ui().bLogin);

  Me().m_bUdpLoginSuccess = true;
  Ui().HandleNetMsg(Type::UDP_LOGIN_RES_MSG, {}, 0, "");
  // The login is there but no weapon is, so three steps pass without a request; one step after the
  // weapons return it is sent.
  Tick(3);
  EXPECT_FALSE(tap->sent.contains(Type::UDP_SELECT_SEAT_REQ));
  Me().m_equipmentWeapons = weapons;
  Tick(1);
  EXPECT_EQ(Sent<SelectSeatReq>(Type::UDP_SELECT_SEAT_REQ).cSelectSeat, OwnSeat());
  EXPECT_GT(Preferences::GetInt(fmt::format("auto_userProp_{}", Me().m_iUserID)), 0);
}

TEST_F(RoomHud, TheDailyLossLimitEndsPlayWhenItIsReached) {
  ZQ_GlobalData::isSpeSHAgent = 1;
  ZQ_GlobalData::lostMoneyMax = 500;
  // The loss stands at 499, one short of the limit; losing one more makes it 500, which already
  // counts as reached.
  ZQ_GlobalData::dayStartMoney = Me().getMoney() + 499;
  Tick(1);
  EXPECT_EQ(AlertText(), "");
  Me().ReduceMoney(1);
  Tick(1);
  EXPECT_THAT(AlertText(), HasSubstr("今日已达输分上限"));
}

TEST_F(RoomHud, ThatLimitCountsGoldAlsoWhereOnePlaysWithEnergy) {
  Params().m_iRoomType = ROOM_PARTY;
  ZQ_GlobalData::isSpeSHAgent = 1;
  ZQ_GlobalData::lostMoneyMax = 500;
  // Counted in gold the loss is 0. With the energy of 0 taken for the player's money, the whole
  // fortune would look lost and the alert would come.
  ZQ_GlobalData::dayStartMoney = Me().GetRealGold();
  Me().m_iEnergy = 0;
  Tick(1);
  EXPECT_EQ(AlertText(), "");
}

TEST_F(RoomHud, ARefusedShotIsRefundedOnceAndNotWhenTheServerSendsTheTrueGold) {
  Me().m_queExtraAddMoney.clear();
  Me().m_dicShotMoneyHistroy = {{7, 30}, {8, 40}};
  // Shot 7 is refused twice but pays its 30 once, as the history is cleared. Shot 8 with type 2
  // pays nothing, yet its history is cleared too.
  for (const uint16_t id : {7, 7})
    Hear(Type::UDP_SHOT_FALI_NOTICE_MSG, UdpShotFailNoticeDef{.cPos = OwnSeat(), .cFailType = 1, .cShotID = id});
  Hear(Type::UDP_SHOT_FALI_NOTICE_MSG, UdpShotFailNoticeDef{.cPos = OwnSeat(), .cFailType = 2, .cShotID = 8});
  EXPECT_THAT(Me().m_queExtraAddMoney, ElementsAre(30));
  EXPECT_EQ(Me().m_dicShotMoneyHistroy[8], 0);
}

TEST_F(RoomHud, AnotherSeatsJackpotIsPaidAfterTheSpinAndOnlyToItsWinner) {
  const ServerJackpotLottRes draw{.cPos = OtherSeat(), .lWinMoney = 9000};
  const Ref<ZQ_GamePlayerNode> winner = SeatAnother();
  Hear(Type::UDP_SERVER_JACKPOT_LOTT_REQ, draw);
  // The first draw is still spinning after 12.5 seconds and has paid by 13.5. The second, heard at
  // 12.5, is still open when the successor sits down, and 13 seconds later its gold has not gone
  // to the new player.
  RunSeconds(12.5);
  EXPECT_EQ(winner->getMoney(), 0);
  Hear(Type::UDP_SERVER_JACKPOT_LOTT_REQ, draw);
  RunSeconds(1);
  EXPECT_EQ(winner->getMoney(), 9000);

  const Ref<ZQ_GamePlayerNode> successor = SeatAnother();
  RunSeconds(13);
  EXPECT_EQ(successor->getMoney(), 0);
}

TEST_F(RoomHud, GoldIsCountedWhereItsSeatIsShown) {
  constexpr int kPosition = 3;
  ASSERT_NE(OtherSeat(), kPosition);
  SeatAnother()->m_iDisplayPos = kPosition;
  Ui().PlayMainPanel()->AddPlay(OtherSeat(), kPosition);
  const auto gold = [] { return Ui().PlayMainPanel()->contains[kPosition]->m_iGoldNum; };
  Ui().ShowGoldWithZhuanPan(5, 100, OtherSeat(), 1, 7);
  RunSeconds(2);
  EXPECT_EQ(gold(), 500);
  Hear(Type::UDP_RELIEF_RES,
       ReliefRes{.cPos = OtherSeat(), .cReliefType = ReliefRes::kGranted, .uiAddMoney = 2000, .iNowMoney = 2300});
  // The player has 2300 by now, but 2000 of it is the grant still to be counted in, so the counter
  // stands at 300.
  EXPECT_EQ(gold(), 300);
}

TEST_F(RoomHud, TheCounterOfABrokePlayerWaitsForTheCoinsThatStillFly) {
  Ui().PlayMainPanel()->ClearMoney(Me().m_iDisplayPos, 0);
  Me().SetMoney(190);
  for (const int gold : {190, 90}) {
    Hear(Type::UDP_BROKE_REQ, BrokeRes{.cPos = OwnSeat(), .iMoney = gold});
    // The first message agrees with the 190 the player has, so the counter stays at 0 until the
    // coins land. The second says 90, and the counter is set to it.
    EXPECT_EQ(Ui().PlayMainPanel()->contains[Me().m_iDisplayPos]->m_iGoldNum, gold == 190 ? 0 : gold);
  }
}

TEST_F(RoomHud, CutMessagesAreLoggedAndContentsOfAnotherShapeIgnored) {
  const int64_t gold = Me().getMoney();
  Ui().HandleNetMsg(Type::UDP_BROKE_REQ, {17, OwnSeat(), 0}, 3, "");
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("BrokeRes")));
  for (int type = 0; type < 256; ++type) Ui().HandleNetMsg(type, {}, 0, "");
  EXPECT_THAT(TakeErrors(), Not(Contains(HasSubstr("ZQ_UIMediator"))));  // logged as cut, and no handler failed
  EXPECT_EQ(Me().getMoney(), gold);

  // Nothing, text, an empty list, words, a seat beyond the table and a negative one: no handler
  // may read past its content or act on such a seat.
  const Value shapes[] = {
      {}, "text", Value::ListOf(), Value::ListOf("a", "b", "c"), Value::ListOf(99), Value::ListOf(-1, 43, 5, 99)};
  for (const char* name :
       {"addAircraft", "removeAircraft", "appearGunStatus", "removeGunStatus", "changeSeat", "setPauseFire",
        "makeUpFishGold", "getAccountRes", "playUpgrade", "checkWaitingPanel", "showKingKongPanel", "bullMessage"}) {
    for (const Value& shape : shapes) Ui().HandleInsideMsg(name, shape);
  }
  EXPECT_FALSE(Me().m_bIsPauseFire);
  EXPECT_FALSE(Me().m_bWaitLuckyBox);
}

TEST_F(RoomHud, ShowsTakeTurnsAndTheLateQueueComesLast) {
  Show first(1), second(0), late(0);
  Ui().AddSpeFishPanelLate(0, &late);
  Ui().AddSpeFishPanel(0, &first);
  Ui().AddSpeFishPanel(0, &second);
  const auto asked = [&] { return std::vector{first.asked, second.asked, late.asked}; };

  // The held look sets 20 steps, so the show is not asked in the first 20 steps and is asked in
  // the 21st.
  Me().m_bSpecialBombPlaying = 1;
  Ui().HandleInsideMsg("checkWaitingPanel", 0);
  Tick(1);
  Me().m_bSpecialBombPlaying = 0;
  Tick(19);
  EXPECT_THAT(asked(), ElementsAre(0, 0, 0));
  Tick(1);
  EXPECT_THAT(asked(), ElementsAre(1, 0, 0));
  // The show is asked again after 100 steps, ends with its second answer and is dropped. Its
  // successor would be asked 100 steps later, one step beyond these 199.
  Tick(199);
  EXPECT_THAT(asked(), ElementsAre(2, 0, 0));
  // Step 1 asks the second show, step 101 the late one, which had to wait although it was queued
  // first.
  Tick(101);
  EXPECT_THAT(asked(), ElementsAre(2, 1, 1));

  // An entry without a panel is dropped, and as no new wait is set the counter runs on to -1.
  Ui().AddSpeFishPanel(0, nullptr);
  Tick(100);
  EXPECT_TRUE(Ui().m_lisSpeFishPanel.empty());
  EXPECT_EQ(Ui().m_iCheckWaitPanelTime, -1);
}

TEST_F(RoomHud, ASeatThatLeavesTakesItsSmallShowsAlong) {
  Show show(0);
  // Filled directly because AddSmallSpeFishPanel wants a gun at the seat. Two neighbouring entries
  // for seat 3 and one at the end check that none is skipped.
  for (const int seat : {0, 3, 3, 2, 3}) Ui().m_lisSmallSpeFishPanel.emplace_back(seat, &show);
  Ui().HandleInsideMsg("removeAircraft", 3);
  EXPECT_THAT(Ui().m_lisSmallSpeFishPanel, ElementsAre(Field(&ZQ_SpeGeneral::iPos, 0), Field(&ZQ_SpeGeneral::iPos, 2)));
}

TEST_F(RoomHud, AFeatureHoldsTheQueuesAndHearsOfSeatsThatLeave) {
  static int busySeat = 3;
  const HudHooks hooks({.seatLeft = [](ZQ_UIMediator&, int seat) { busySeat = seat == busySeat ? -1 : busySeat; },
                        .holdsShows = [](ZQ_UIMediator&) { return busySeat >= 0; },
                        .holdsSmallShows = [](ZQ_UIMediator&) { return busySeat >= 0; }});
  Show big(0), small(0);
  Ui().AddSpeFishPanel(0, &big);
  Ui().m_lisSmallSpeFishPanel.emplace_back(0, &small);
  Ui().ResetWaitPanelTime();
  Ui().HandleCheckWaitSmallPanelTime(0);
  Tick(50);
  EXPECT_EQ(big.asked + small.asked, 0);
  Ui().HandleInsideMsg("removeAircraft", 3);
  // A held queue is looked at again every 20 steps, so within 20 steps of the seat leaving both
  // shows are asked, and once only, since a show with nothing left is dropped.
  Tick(20);
  EXPECT_EQ(big.asked, 1);
  EXPECT_EQ(small.asked, 1);
}

TEST_F(RoomHud, ABossKillIsHandedOverOnce) {
  Table().m_lisKunOperaNotices = {{.cPos = OtherSeat(), .iMianId = 5}, {.cPos = OwnSeat(), .iMianId = 6}};
  Ui().HandleKunOperaDead(Value::ListOf(6));
  // Boss 6 was killed from the own seat. The hand-over uses up its notice and sets a wait of 40
  // steps.
  EXPECT_EQ(Ui().m_iCheckWaitPanelTime, 40);
  Ui().ResetWaitPanelTime();
  Hear(Type::UDP_KUN_SHOW_PANEL_REQ, KunShowPanelReqDef{.iMianId = 6});
  // The same kill announced again finds no notice, otherwise the counter would be back at 40.
  EXPECT_EQ(Ui().m_iCheckWaitPanelTime, 0);

  Ui().HandleKunOperaDead(Value::ListOf(5));
  EXPECT_TRUE(Logged("player has leave"));
  EXPECT_EQ(Ui().m_iCheckWaitSmallPanelTime, -1);
}

TEST_F(RoomHud, TheNukeFallsWhereThePlayerTaps) {
  Me().m_iCurMaxBetValue(1000);
  Ui().SelectPanel()->Display();
  EXPECT_TRUE(Me().m_bIsPauseFire);
  EXPECT_EQ(Sent<ChangeBetReq>(Type::UDP_CHANGE_BET_REQ).cBetValue, 300u);
  EXPECT_FALSE(CanPress("collisionBombArea"));
  RunSeconds(3);
  EXPECT_EQ(Find<UISprite>("ZQ_SelectPanel/time_spr")->SpriteName(), "lw_game_font_7");
  Input::FeedPointer({900, 100}, false);
  RunSeconds(0.45);
  SavePicture("nuke_aim");

  // Press and release at the same point. The tap lands at 4, -4 in the playfield, and the second
  // number also goes out as sExtraDataB.
  for (const bool down : {true, false}) Input::FeedPointer({900, 100}, down);
  DeliverInput();
  EXPECT_THAT(tap->raised, Contains("useSupportNuclear 4 -4"));
  const auto request = Sent<UsePropReq>(Type::UDP_USE_SUPPORT_REQ);
  EXPECT_EQ(request.iPropID, 368);
  EXPECT_EQ(request.sExtraDataB, -4);

  Me().m_iLastSupportID = 368;
  Hear(Type::UDP_USE_SKILL_PROP_FAIL, UseSkillPropFailMsg{.cPos = OwnSeat()});
  EXPECT_FALSE(Me().m_bIsPauseFire);
  // An unanswered nuke raises the alert after about ten seconds; a refusal counts as an answer, so
  // 11 seconds bring none.
  RunSeconds(11);
  EXPECT_EQ(AlertText(), "");
}

TEST_F(RoomHud, ANukeThatIsNeverAnsweredEndsInTheAlert) {
  Ui().SelectPanel()->Display();
  RunSeconds(1);
  Press("collisionBombArea");
  RunSeconds(10.1);
  EXPECT_THAT(AlertText(), HasSubstr("您的网络不给力"));
}

TEST_F(RoomHud, ATapBesideThePlayfieldGivesTheGunBack) {
  // A copy of the list is walked, as switching colliders off may change the original. With the UI
  // layer alone left on, the tap meets no playfield.
  for (BoxCollider* collider : std::vector(BoxCollider::All())) {
    if (collider->gameObject->layer != kUILayer) collider->SetEnabled(false);
  }
  Ui().SelectPanel()->Display();
  RunSeconds(1);
  Press("collisionBombArea");
  EXPECT_FALSE(Me().m_bSupport);
  EXPECT_FALSE(Me().m_bIsPauseFire);
}

TEST_F(RoomHud, TheBetLockShowsMissingGemsAndFoldsAgain) {
  ZQ_LockBetPanel& panel = *Ui().LockBetPanel();
  OfferUnlock(0);
  EXPECT_FALSE(Shows("redGemBar"));
  // With 10 and 60 of 100 gems the bar is 1.2 wide per gem, giving 12 and 72.
  for (const auto& [gems, width] : {std::pair{5, 17}, {10, 12}, {60, 72}}) {
    OfferUnlock(gems);
    EXPECT_EQ(panel.redGemBar->Width(), width);
  }
  // The offer folds about three seconds after it came, between 2.9 and 3.1.
  RunSeconds(2.9);
  EXPECT_TRUE(panel.GetIsExtend());
  SavePicture("bet_lock_short");
  RunSeconds(0.2);
  EXPECT_FALSE(panel.GetIsExtend());

  OfferUnlock(60);
  // Now the price can be paid, so the offer stays open past the three seconds.
  Me().m_iIntegral(100);
  RunSeconds(4);
  EXPECT_TRUE(panel.GetIsExtend());
}

TEST_F(RoomHud, TheLastUnlockRetiresTheBetLock) {
  Me().m_iCurMaxBetValue_Sever = ZQ_GlobalData::m_maxBetValueCanBuy;
  Hear(Type::UDP_NEXT_UNLOCK_BET_NOTICE, NextUnlockBetRes{.cPos = OwnSeat()});
  EXPECT_FALSE(Shows("root/control"));
  Ui().LockBetPanel()->Init();
  EXPECT_FALSE(Shows("root/control"));
}

TEST_F(InRoom, TwoPressesOnTheBetLockBuyTheNextBet) {
  RunSeconds(1);
  const uint32_t next = Me().m_iNextBetValue;
  ASSERT_GE(Me().m_iIntegral(), static_cast<int>(Me().m_iNextBetRedGemValue));
  Press("root/control");
  RunSeconds(1);
  EXPECT_EQ(TextOf("betLockBet"), std::to_string(next));
  EXPECT_EQ(TextOf("priceNum"), std::to_string(Me().m_iNextBetRedGemValue));
  EXPECT_EQ(TextOf("dearer"), "再点小锁解锁");
  SavePicture("bet_lock_award");
  Press("root/control");
  RunSeconds(1.5);
  EXPECT_EQ(Me().m_iCurMaxBetValue_Sever, next);
  EXPECT_EQ(TextOf("betLockBet"), std::to_string(Me().m_iNextBetValue));
}

TEST_F(BeforeRoom, TheNextBetIsBoughtByCalmPressesOnItsLockAndByNobodyWhoShoots) {
  user.account.gems = 1000;
  EnterRoom();
  RunSeconds(1);
  ZQ_LockBetPanel& panel = *ZQ_UIMediator::Instance()->LockBetPanel();
  // A click takes 0.2 seconds, half of it pressed, followed by the given rest.
  const auto clickAt = [](Vec2 pixel, double rest) {
    for (const bool down : {true, false}) {
      Input::FeedPointer(pixel, down);
      RunSeconds(0.1);
    }
    RunSeconds(rest);
  };
  const auto bet = [] { return Me().m_iCurMaxBetValue_Sever; };
  const Vec2 sea(640, 360);
  const uint32_t first = bet();
  clickAt(sea, 1);
  ASSERT_TRUE(panel.GetIsExtend());
  const Vec2 offer = rects::At(panel.betLockBet->ScreenRect(), Vec2(0.5f));
  const Vec2 lock = rects::At(panel.control->ScreenRect(), Vec2(0.5f));

  panel.HandleShenShuo();
  RunSeconds(0.5);
  for (int i = 0; i < 30; ++i) {
    if (i == 5) panel.UpdateRedGem(false);
    clickAt(offer, 0);
  }
  EXPECT_NE(TextOf("dearer"), "再点小锁解锁") << "it unfolds under a burst of shots";
  for (int i = 0; i < 5; ++i) {
    clickAt(sea, 4);
    clickAt(offer, 4);
  }
  EXPECT_EQ(bet(), first) << "now and then the aim is changed";

  clickAt(sea, 0.5);
  const int shots = Me().iTotalShotNum;
  for (int i = 0; i < 3; ++i) clickAt(offer, 1);
  EXPECT_EQ(TextOf("dearer"), "再点小锁解锁");
  for (int i = 0; i < 12; ++i) clickAt(lock, 0);
  EXPECT_EQ(bet(), first) << "nobody reads a price that fast";
  // Neighbouring clicks in this row lie 20 pixels apart, slow enough to buy but not on one spot.
  for (const float x : {-10, 10, -10, 10}) clickAt(lock + Vec2(x, 0), 1);
  EXPECT_EQ(bet(), first) << "a fish is followed across the lock";
  // Two clicks on one spot, 0.8 seconds apart, do buy. The shot count taken before shows that the
  // clicks on the offer and the lock fired nothing.
  for (int i = 0; i < 2; ++i) clickAt(lock, 0.6);
  const uint32_t second = bet();
  EXPECT_GT(second, first);
  EXPECT_EQ(Me().iTotalShotNum, shots);

  RunSeconds(1);
  for (const Vec2& place : {sea, offer, lock, lock}) clickAt(place, 0.6);
  EXPECT_GT(bet(), second) << "right after a shot";
}

TEST_F(InRoom, ADoubleClickOnTheBetLockOnlyShowsThePrice) {
  RunSeconds(1);
  const uint32_t next = Me().m_iNextBetValue;
  Press("root/control");
  // The second press follows with no time in between, so it must not count as agreement to the
  // price.
  Press("root/control");
  RunSeconds(0.5);
  EXPECT_TRUE(Shows("priceNum"));
  EXPECT_LT(Me().m_iCurMaxBetValue_Sever, next);
}

TEST_F(BeforeRoom, TheSmallGamesAreOfferedOnceTheirBetIsUnlockedAndFoldInAtAShot) {
  user.account.gunBet = 100;
  user.account.gems = 1000;
  ZQ_GlobalData::haveSmallGame = 1;
  EnterRoom();
  EXPECT_FALSE(Shows("btnExtend"));
  Me().BuyUnlockBet();
  RunSeconds(1);
  EXPECT_TRUE(Shows("btnExtend"));

  Press("btnExtend");
  RunSeconds(1);
  ASSERT_TRUE(CanPress("btnLHDB"));
  for (const bool down : {true, false}) {
    Input::FeedPointer({400, 200}, down);
    RunSeconds(0.1);
  }
  EXPECT_FALSE(CanPress("btnLHDB")) << "a shot at what swims behind it would leave the room";
}

TEST_F(BeforeRoom, WithOneRowOfSeatsTheBetLockIsBelowTheMenuAndLeavesItsPlaceToThePool) {
  user.account.gunBet = 900;
  user.account.gems = 1'000'000;
  EnterRoom(ROOM_PLANE);
  RunSeconds(1);
  const auto height = [](const char* button) { return Find(button)->Position().y; };
  const float poolBelowTheLock = height("awardRoot/control");
  EXPECT_LT(height("root/control"), height("arrowControl"));
  EXPECT_LT(poolBelowTheLock, height("root/control"));

  // At 900 the next bet must be the dearest one, so that a single purchase retires the lock.
  ASSERT_EQ(Me().m_iNextBetValue, ZQ_GlobalData::m_maxBetValueCanBuy);
  for (int press = 0; press < 2; ++press) {
    Press("root/control");
    RunSeconds(1);
  }
  EXPECT_FALSE(Shows("root/control"));
  EXPECT_GT(height("awardRoot/control"), poolBelowTheLock);
}

TEST_F(UiTest, TheReelStopsOnEveryNumberFromEveryOther) {
  const Ref<GameObject> root = GameObject::Create("reel", anchor);
  for (int i = 0; i < 6; ++i) GameObject::Create(fmt::format("Label_{}", i), root)->Add<UILabel>();
  GameObject::Create("result_step_lab", root)->Add<UILabel>();
  LabaMechine reel;
  reel.Init(*root);
  reel.ReadyShow();
  // Seven is on none of the six labels, so the reel has nothing to turn to and stays idle.
  reel.ShowBet(7);
  EXPECT_EQ(reel.Update(), LabaMechine::IDLE);

  for (int pair = 0; pair < 36; ++pair) {
    // The pair gives start and target from 1 to 6: pair 13 yields 3, then 2. Pairs such as 7,
    // which yields 2 twice, make the reel come round to where it was.
    for (const int number : {pair / 6 + 1, pair % 6 + 1}) {
      reel.Reset();
      reel.ShowBet(number);
      int steps = 1;
      while (reel.Update() == LabaMechine::MOVING) ASSERT_LE(++steps, 122);
      EXPECT_GE(steps, 88);
      EXPECT_EQ(reel.m_lisBets[number - 1]->gameObject->LocalPosition().y, 0);
      reel.SetFinalVal();
      EXPECT_EQ(TextOf("result_step_lab"), std::to_string(number));
    }
  }
}

// A wheel at the own seat, stepped as the seat panel does.
class SeatWheel : public RoomHud {
 protected:
  void SetUp() override {
    RoomHud::SetUp();
    object = AssetsUtil::Instantiate("seat_wheel_prefab", centerAnchor);
    wheel = std::make_unique<ZhuanPan>(*object, OwnSeat());
  }
  bool ShowsAfter(double seconds) {
    for (const double end = Clock::Now() + seconds; Clock::Now() < end; RunFrames()) {
      if (!wheel->bEnd()) wheel->Update();
    }
    return object->ActiveSelf();
  }

  Ref<GameObject> object;
  std::unique_ptr<ZhuanPan> wheel;
};

TEST_F(SeatWheel, ShowsAnAmountAtOnceAndAnAwardAfterASecond) {
  EXPECT_FALSE(ShowsAfter(0.1));
  ZQ_GlobalData::CLIENT_BET = 100;
  // 500 at a bet of 100 reads 50000. The wheel is still up after 1.9 seconds and gone by 2.2.
  wheel->Play(500, 0);
  EXPECT_TRUE(ShowsAfter(1.9));
  EXPECT_EQ(wheel->money_num_self->Text(), "50000");
  SavePicture("wheel_amount");
  EXPECT_FALSE(ShowsAfter(0.3));

  // With this second argument the wheel starts later: hidden at 0.9 seconds, seen at 3.2, gone at
  // 3.5.
  wheel->Play(3, 602);
  EXPECT_FALSE(ShowsAfter(0.9));
  EXPECT_TRUE(ShowsAfter(2.3));
  EXPECT_EQ(wheel->gunBaseNum->Text(), "x3");
  SavePicture("wheel_award");
  EXPECT_FALSE(ShowsAfter(0.3));
}

TEST_F(SeatWheel, ShowsOnlyFishThatHaveAPictureAndNothingThatIsStale) {
  // The prefab's name carries the fish type, as in zhuanpan_51_prefab. Type 1 has no picture, so
  // nothing is shown.
  wheel->PlaySpeFish(1);
  EXPECT_FALSE(ShowsAfter(0.1));
  Content::Add("zhuanpan_51_prefab", R"({"name": "fish", "children": [{"name": "Texture", "components": [
      {"type": "UITexture", "texture": "fish_51_png", "width": 180, "height": 90}]}]})");
  wheel->PlaySpeFish(51);
  EXPECT_TRUE(ShowsAfter(1));
  SavePicture("wheel_fish");
  EXPECT_FALSE(ShowsAfter(1.2));

  wheel->Play(1, 0);
  // The wheel gets no update for 12 seconds, so the amount is too old to be shown when updates
  // resume.
  RunSeconds(12);
  EXPECT_FALSE(ShowsAfter(0.05));
}

}  // namespace
