/*
 * Plays the seats' panels in a room against a local test server and checks what a player would
 * see. BeforeSeatHud leaves the entry to the test, so that the account, the clock or the guests
 * can be set first; SeatHud enters the room in SetUp. The tests act by presses, by calls to the
 * panels and by messages of guests, then let frames or seconds pass and read widgets, the player's
 * model or the server's account. The waits belong to the cases, since many check what holds just
 * before and just after a moment.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/input/BoxCollider.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/layout/UIGrid.h"
#include "localserver/room/play/Seating.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/ZhuanPan.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/hud/seat/PlayMainSubContain.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/TidePanels.h"
#include "room/hud/tips/ZQ_ReadygoPanel.h"
#include "room/hud/tips/ZQ_ScreenEffPanel.h"
#include "room/hud/tips/ZQ_TipsPanel.h"
#include "testing/InRoom.h"

namespace {

class BeforeSeatHud : public BeforeRoom {
 protected:
  // A guest leaves the room when this is destroyed, since the links go with it. They are declared
  // after the user and are therefore destroyed before it.
  struct Guest {
    TestServer::User user;
    std::unique_ptr<TestLink> main;
    std::unique_ptr<TestLink> fish;
  };

  static ZQ_UIMediator& Hud() { return *ZQ_UIMediator::Instance(); }
  static ZQ_PlaneInfoPanel& Seats() { return *Hud().PlaneInfoPanel(); }
  static ZQ_PlayMainPanel& Money() { return *Hud().PlayMainPanel(); }
  static PlayMainSubContain& OwnReadout() { return *Money().contains[Me().m_iDisplayPos]; }

  void Enter() {
    EnterRoom();
    RunSeconds(1);
  }

  // Takes the next free seat.
  void Join(const std::string& name) {
    Guest& guest = guests.emplace_back(server.NewUser(name));
    auto& room = *server.FindRoom(ROOM_CHUJI);
    // The new guest is already counted in the size. Before the own player is in the room, the
    // guests take the seats from 0; afterwards seat 0 is hers, and the first guest gets 1.
    const auto seat = static_cast<uint8_t>(guests.size() - (ZQ_UIMediator::Instance() ? 0 : 1));
    guest.main = std::make_unique<TestLink>(room, guest.user, 1);
    guest.fish = std::make_unique<TestLink>(room.FishPort(), TestLink::Kind::Fish);
    // A few frames pass after each step, so that the links and then the login are handled before
    // the seat is asked for.
    RunFrames(3);
    guest.fish->Send(ZQ_GameUdpMsgType::UDP_LOGIN_REQ_MSG,
                     UdpLoginReqDef{.iUserID = guest.user.account.id, .szUserToken = guest.user.token.substr(0, 20)});
    RunFrames(3);
    guest.fish->Send(ZQ_GameUdpMsgType::UDP_SELECT_SEAT_REQ,
                     SelectSeatReq{.cPos = seat, .cSelectSeat = static_cast<int8_t>(seat)});
    RunSeconds(1);
  }

  // A deque leaves its elements in place as it grows, so references to earlier guests stay valid.
  std::deque<Guest> guests;
};

class SeatHud : public BeforeSeatHud {
 protected:
  void SetUp() override { Enter(); }

  // Longer than a frame, as a hand does.
  static void PressRightGun() {
    for (const bool down : {true, false}) {
      // Feeds the raw pointer at the gun of slot 1, so that its collider decides whether the press
      // is the panel's or a shot.
      Input::FeedPointer({940, 60}, down);
      RunSeconds(0.25);
    }
  }
};

TEST_F(BeforeSeatHud, ASeatShowsItsGoldFromTheFirst) {
  user.account.gold = 1'000'000;
  BeginToEnterRoom();
  ASSERT_TRUE(RunUntil([] { return ZQ_GlobalData::canChangeScence == 1; }));
  // Digits are grouped by four, so a million reads 100,0000. The balance has to stand there as
  // soon as the scene may change, not after a timed step.
  EXPECT_EQ(OwnReadout().gold_num_lab->Text(), "100,0000");
}

TEST_F(SeatHud, AutomaticFireSpendsWhatTheCounterShows) {
  const int64_t start = Me().getMoney();
  EXPECT_EQ(OwnReadout().m_iGoldNum, start);
  SavePicture("seat_alone");
  Press("auto_btn");
  RunSeconds(8);
  SavePicture("seat_auto");
  EXPECT_TRUE(Shows("shootAuto_spr"));
  EXPECT_TRUE(Me().m_bAutoFire);
  Seats().ShowChat(Me().m_iTableNumExtra, "大家好");
  Press("auto_btn");
  EXPECT_FALSE(Me().m_bAutoFire);
  // Shots in flight can still win, and gains take time to reach the counter. Both have to be over
  // before the counter and the model can agree.
  ASSERT_TRUE(RunUntil([] { return Me().m_iCurExistsShot == 0; }, 120));
  RunSeconds(15);
  EXPECT_NE(Me().getMoney(), start);
  EXPECT_EQ(OwnReadout().m_iGoldNum, Me().getMoney());
}

TEST_F(SeatHud, AutomaticFireIsNoLongerFreeOnTheSecondDay) {
  ZQ_GlobalData::g_iRegisterDays = 2;
  // On the second day level 1 gets the gift panel in place of automatic fire, and level 2 gets the
  // fire: the limit lies between the two.
  Me().m_iVipLev = 1;
  Press("auto_btn");
  EXPECT_FALSE(Me().m_bAutoFire);
  RunSeconds(0.5);
  Press("ZQ_AristocraticGiftPanel/root/btn_close");
  RunSeconds(0.5);
  Me().m_iVipLev = 2;
  Press("auto_btn");
  EXPECT_TRUE(Me().m_bAutoFire);
}

TEST_F(BeforeSeatHud, AnOldAccountIsOfferedTheNobleGiftsForAutomaticFire) {
  // The LL is needed: the product is 2,592,000,000, more than a 32-bit int holds.
  constexpr int64_t kMonthMs = 30LL * 24 * 3600 * 1000;
  Clock::SetWallMs(Clock::WallMs() + kMonthMs);
  Enter();
  Press("auto_btn");
  EXPECT_FALSE(Me().m_bAutoFire);
  EXPECT_TRUE(Shows("ZQ_AristocraticGiftPanel"));
}

TEST_F(SeatHud, ThePickerFitsItsRowsAndChangesTheBet) {
  Seats().ShowGunBetSelect({1000, 500, 200, 100, 50, 20, 10, 5, 2, 1}, 100);
  EXPECT_EQ(Seats().gunBetBg->Height(), 391);
  RunSeconds(0.5);
  SavePicture("seat_picker");
  // Of ten bets, the eighth cannot be pressed as the list opens. With three, the background
  // shrinks from 391 to 223 and there is no fourth row.
  EXPECT_FALSE(CanPress("gunBetItem8"));
  Seats().ShowGunBetSelect({5, 2, 1}, 1);
  EXPECT_EQ(Seats().gunBetBg->Height(), 223);
  EXPECT_EQ(Seats().gunBetGrid->gameObject->LocalPosition().y, 117);
  EXPECT_FALSE(Shows("gunBetItem4"));
  Press("auto_btn");
  RunSeconds(0.5);
  // With the picker open, a press on the button for automatic fire closes the picker and does not
  // start the fire.
  EXPECT_FALSE(Shows("gunBetBg") || Seats().isAuto);
  EXPECT_FALSE(Shows("weizhi_myself")) << "the marker stands where the controls open";

  const int highest = Me().GetBetList(false).front();
  // No row stands for 0, so the bet can match the highest one afterwards only if the pick took
  // effect.
  Me().m_iCurBetValue = 0;
  Press("change_bet_btn");
  RunSeconds(0.5);
  Press("gunBetItem1");
  RunSeconds(0.5);
  EXPECT_EQ(Me().m_iCurBetValue, highest);
  EXPECT_EQ(TextOf("part_0/bet_bg/bet_lab"), std::to_string(highest));

  Press("change_bet_btn");
  RunSeconds(0.5);
  Drag("gunBetItem1", {300, 0});
  RunSeconds(0.5);
  EXPECT_TRUE(Shows("gunBetBg")) << "it closes while the player scrolls";
  Input::FeedPointer({640, 400}, true);
  RunSeconds(0.5);
  EXPECT_FALSE(Shows("gunBetBg")) << "it stays open over the sea while the player fires";
  Input::FeedPointer({640, 400}, false);
}

TEST_F(SeatHud, APickerThatFadesOutTakesNoMorePresses) {
  Press("change_bet_btn");
  RunSeconds(0.5);
  // No time passes between the two presses, so the second one meets a picker that is still fading
  // out, and must not open it again.
  for (int half = 0; half < 2; ++half) Press("change_bet_btn");
  RunSeconds(0.5);
  EXPECT_FALSE(Shows("gunBetBg")) << "a double click closes it, too";

  Press("change_bet_btn");
  RunSeconds(0.5);
  Press("gunBetItem1");
  // The picker is still fading out here. Unlike an open one, it must not swallow the press, so the
  // fire starts.
  Press("auto_btn");
  EXPECT_TRUE(Seats().isAuto);
}

TEST_F(BeforeSeatHud, APlayerWithoutGoldWaitsForReliefAndGetsIt) {
  user.account.gold = 1;
  Enter();
  // The wait is set to 66 seconds, so half a second later the label has 01:05 left.
  ZQ_OperationProfiles::m_lisReliefTimes.assign(5, 66);
  Seats().ShowPoCan();
  RunSeconds(0.5);
  EXPECT_EQ(TextOf("jiuJiLab"), "还需等[ffff00]01:05[ffffff]才可领取招财金");
  Money().AddMoney(50, Me().m_iDisplayPos);  // the coins of a win that has been spent since
  EXPECT_TRUE(Shows("jiuJiBtn"));
  for (const char* offer : {"ZQ_LuaFirstChargePanel/dialog/close_btn", "ZQ_ShopPanel/root/Close_Btn"}) {
    ASSERT_TRUE(RunUntil([&] { return CanPress(offer); }, 5)) << offer;
    RunSeconds(0.5);
    Press(offer);
  }
  RunSeconds(0.5);
  Press("jiuJiBtn");
  // Pressed too early, the button must not send a request.
  EXPECT_FALSE(Me().m_bAlreadySendReliefReq);
  ASSERT_TRUE(RunUntil([] { return Seats().GetIsReadyGetRelief(); }, 66));
  localserver::DescribeRules(MeOnServer());  // as at midnight
  RunSeconds(0.2);
  // A player who has waited long enough stays ready when the rules are told again.
  EXPECT_TRUE(Seats().GetIsReadyGetRelief());
  SavePicture("seat_broke");
  Press("jiuJiBtn");
  RunSeconds(8);
  EXPECT_FALSE(Shows("jiuJiBtn") || Shows("part_0/pochan_spr"));
  EXPECT_GT(user.account.gold, 1);
  // The 50 shown above were never on the account. A relief merely added to the counter would leave
  // it 50 too high.
  EXPECT_EQ(OwnReadout().m_iGoldNum, user.account.gold);
  EXPECT_EQ(Me().m_iCurBetValue, ZQ_RoomProfiles::GetMinGunBet(ROOM_CHUJI));
}

TEST_F(BeforeSeatHud, APlayerOfTheFarSideSeesHerSeatAtTheBottom) {
  for (const char* name : {"ann", "bob", "cyd"}) Join(name);
  Enter();
  ASSERT_EQ(Me().m_iDisplayPos, 3);
  Seats().ShowChat(0, "大家好，一起打鱼！");
  Seats().ShowExpression(2, 2);
  Seats().ShowSupportBullet(608, 1);
  Seats().ShowSkillLab(309, 3, 0);
  Money().AddMoney(12345, 3);
  RunSeconds(0.8);
  SavePicture("seat_far_side");
  // On the far side slot 3 takes part_1, which stands at y -180, and the target lies 150 further
  // out, at -330.
  EXPECT_EQ(ZQ_PlaneInfoPanel::m_arrChangeGunPos[3], Vec3(300, -330, 0));
  EXPECT_EQ(Seats().change_bet_btn->gameObject->LocalPosition().x, 208);
  for (const GameObject* object : {OwnReadout().gold_num_lab->gameObject, Seats().m_zhuanpan[3]->m_go.Get()}) {
    EXPECT_GT(object->Position().x, 0);
    EXPECT_LT(object->Position().y, 0);
    // A step to the right and up in the object's own space has to go right and up in the world as
    // well, so nothing is upside down or mirrored.
    EXPECT_GT(object->PointToWorld({1, 1, 0}).x, object->Position().x);
    EXPECT_GT(object->PointToWorld({1, 1, 0}).y, object->Position().y);
  }
}

TEST_F(SeatHud, WhatAPlayerSaysMakesWayForWhatHeWins) {
  const auto speech = [] { return Seats().m_chatSpr[0]->Alpha(); };
  Seats().ShowChat(0, "恭喜发财！");
  RunFrames(2);
  EXPECT_EQ(speech(), 1);
  Hud().ZhuanpanPanel()->ShowZhuanPan(20, 100, 0, 0, 0, false, false);
  RunFrames(2);
  // The speech gives way by its alpha, and has to be back at 1 once the wheel is over.
  EXPECT_EQ(speech(), 0);
  ASSERT_TRUE(RunUntil([] { return !Hud().ZhuanpanPanel()->CheckShowZhuanPan(0); }));
  RunFrames(2);
  EXPECT_TRUE(Shows("part_0/chat_spr") && speech() == 1);
}

TEST_F(SeatHud, APressOnTheOwnGunBuysNoBetThoughItsOwnIsLocked) {
  // Sets the account and the local number alike. With 1000 gems at hand a purchase could go
  // through, so the unchanged account shows that the press only opened the panel.
  const int gems = user.account.gems = 1000;
  Me().m_iIntegral(gems);
  Me().m_iCurBetValue = Me().m_iCurMaxBetValue() + 1;
  Seats().OnChangeBet(Me().m_iCurBetValue, Me().m_iDisplayPos);
  EXPECT_TRUE(Shows("lock_spr"));
  Press("part_0/weizhi");
  RunSeconds(1);
  EXPECT_TRUE(Shows("ZQ_GunSystemPanel"));
  EXPECT_EQ(user.account.gems, gems);
}

TEST_F(SeatHud, AnotherPlayerComesIsLookedAtAndLeaves) {
  const auto takesPresses = [] { return Find<BoxCollider>("part_1/weizhi")->Enabled(); };
  RunSeconds(1);
  EXPECT_FALSE(takesPresses()) << "a press at a free seat is a shot";
  PressRightGun();
  EXPECT_FALSE(Shows("PlayerInfoPanel"));

  Join("深海里的大鲨鱼");
  EXPECT_FALSE(Shows("part_1/weizhi/weizhi_spr"));
  // The first name is cut to five characters, while the second keeps all seven.
  EXPECT_EQ(Table().PlayerAt(1)->m_strNickName, "深海里的大");
  EXPECT_EQ(Table().PlayerAt(1)->m_strNickName2, "深海里的大鲨鱼");
  EXPECT_TRUE(takesPresses());
  EXPECT_EQ(Money().contains[1]->m_iGoldNum, guests[0].user.account.gold);
  Table().PlayerAt(1)->m_strNickName = "深海 大鲨鱼";
  Table().PlayerAt(1)->m_strNickName2 = "";
  Table().PlayerAt(1)->m_iVipLev = 5;
  PressRightGun();
  SavePicture("seat_pop_up");
  EXPECT_TRUE(Shows("PlayerInfoPanel"));
  // Of the six characters, the space included, the middle two are masked.
  EXPECT_EQ(TextOf("username_lab"), "深海**鲨鱼");
  RunSeconds(5);
  EXPECT_FALSE(Shows("PlayerInfoPanel"));

  // 0 and 10 lie just outside the expressions, and 200 is no seat. These calls must show nothing,
  // while 9 below is still shown.
  for (const int index : {0, 10}) Seats().ShowExpression(1, index);
  Seats().ShowExpression(200, 1);
  EXPECT_FALSE(Shows("part_1/use_expression_bg"));
  Seats().ShowExpression(1, 9);
  // The expression is there after 199 frames and gone after 201.
  RunFrames(199);
  EXPECT_TRUE(Shows("rjbzd"));
  RunFrames(2);
  EXPECT_FALSE(Shows("rjbzd"));

  guests.clear();
  RunSeconds(1);
  EXPECT_TRUE(Shows("part_1/weizhi/weizhi_spr"));
  EXPECT_FALSE(Shows("widge2"));
}

TEST_F(SeatHud, OtherRoomsHaveLayoutsOfTheirOwn) {
  for (const auto& [roomType, gunX] : {std::pair(ROOM_PARTY, -300), std::pair(ROOM_MACHINE, -384)}) {
    Seats().gameObject->Destroy();
    Money().gameObject->Destroy();
    // Has to come after the old panels are destroyed and before the new ones start, since these
    // choose their layout by the room type.
    ZQ_GlobalData::m_serverRoomType = Params().m_iRoomType = roomType;
    Seats().Init();
    Money().Init();
    Seats().AddPlayer(0);
    Money().AddPlay(0, 0);
    Money().PowerAdjust();
    RunSeconds(1);
    SavePicture(fmt::format("seat_room_{}", int{roomType}));
    EXPECT_EQ(ZQ_PlaneInfoPanel::m_arrChangeGunPos[0], Vec3(gunX, -330, 0));
    EXPECT_EQ(Seats().m_betLabs[0]->Text(), std::to_string(Me().m_iCurBetValue * ZQ_GlobalData::ENERGY_BET));
    EXPECT_TRUE(Seats().m_betLabs[0]->IsVisible());
    EXPECT_TRUE(Seats().auto_btn->gameObject->ActiveInHierarchy());
  }
}

TEST_F(SeatHud, GainsAreCountedByOneTimerAndNoneIsLostToACost) {
  PlayMainSubContain& readout = OwnReadout();
  // If each Init left a timer of its own, the two waiting gains would land together, and the
  // counter would show 30 after 0.7 seconds.
  for (int i = 0; i < 3; ++i) readout.Init(0, 0);
  for (int i = 0; i < 3; ++i) readout.AddGold(10);
  RunSeconds(0.7);
  EXPECT_EQ(readout.m_iGoldNum, 20);  // the first is the balance, which shows at once
  readout.ReductionGold(25);
  EXPECT_EQ(readout.m_iGoldNum, 0);
  readout.RefreshGold(0);  // as the server tells a player who is broke
  RunSeconds(2);
  // The cost of 25 left 0 and a debt of 5, which the last gain of 10 pays. RefreshGold must not
  // have wiped that debt.
  EXPECT_EQ(readout.m_iGoldNum, 5);

  for (int i = 0; i < 30; ++i) readout.AddGold(1);
  // At the first speed 30 gains would take 18 seconds. Here the second step already reaches the
  // highest speed, and the rest follow at 0.1 seconds each.
  RunSeconds(4);
  EXPECT_EQ(readout.gold_num_lab->Text(), "35");
  EXPECT_LE(readout.m_queUseRiseNum.size(), 11);
}

TEST_F(SeatHud, ShotsOfAMatchAreCountedOnceHoweverFastTheyAreTold) {
  PlayMainSubContain& readout = OwnReadout();
  readout.ResetGold(0);
  // All three come before a timed step: 1200 is queued, 1199 drops the queue and sets the counter,
  // and 1198 takes 1 off.
  for (const int left : {1200, 1199, 1198}) readout.SetFreeMatchShotNum(left);
  RunSeconds(2);
  EXPECT_EQ(readout.m_iGoldNum, 1198);
}

TEST_F(SeatHud, GemsThatAreSpentBeforeTheyLandDontStayOnTheCounter) {
  PlayMainSubContain& readout = OwnReadout();
  readout.ResetGem(5);
  readout.ReductionGem(20);
  // 5 less 20 leaves a debt of 15. The first 10 bring it down to 5, and the second 10 pay it and
  // leave 5.
  EXPECT_EQ(readout.m_iGemNum, 0);
  readout.AddGem(10);
  EXPECT_EQ(readout.m_iGemNum, 0);
  readout.AddGem(10);
  EXPECT_EQ(readout.m_iGemNum, 5);
}

TEST_F(SeatHud, AnIdlePlayerIsWarnedAndThenSentOut) {
  Params().m_iNoFireLimtTime = 20;
  Me().m_activeTime = RoomNowMs();
  RunSeconds(6.5);
  EXPECT_EQ(TextOf("tipsContent"), "15秒内不发射子弹将退出游戏");
  SavePicture("seat_tip");
  // The wall clock jumps ten hours, yet no alert comes early: idle time must not be measured by
  // it.
  Clock::SetWallMs(Clock::WallMs() + 10 * 3'600'000);
  RunSeconds(14);
  EXPECT_EQ(AlertText(), "");
  RunSeconds(2);
  EXPECT_EQ(AlertText(), "由于您长时间未发射子弹\n已退出游戏");
}

TEST_F(SeatHud, ASubTipIsDroppedWhileTheOldestBeginsAlike) {
  ZQ_TipsPanel& tips = *Hud().TipsPanel();
  for (const char* text : {"冰冻 X1", "冰冻 X2", "锁", "锁"}) tips.AddSubTips(text, Vec3(0));
  // The second text is dropped, as it begins like the oldest one. The two equal texts both stay,
  // since neither is compared with the other.
  EXPECT_EQ(tips.m_queSubTips.size(), 3);
  RunSeconds(2.2);
  EXPECT_TRUE(tips.m_queSubTips.empty());
}

TEST_F(SeatHud, AnnouncementsEndByThemselves) {
  Hud().CentTipsPanel()->RestFish();
  Hud().PlaneResetFishPanel()->RestFish();
  RunSeconds(0.7);
  SavePicture("seat_tide");
  RunSeconds(1.6);
  EXPECT_FALSE(Shows("ycll") || Shows("jet_1"));

  // An early end waits for the coming animation.
  Hud().ScreenEffPanel()->Display(ZQ_ScreenEffPanel::FISH_COMING, 0);
  const Ref<ZQ_ReadygoPanel> countdown = Hud().ReadygoPanel();
  countdown->ShowPanel();
  RunSeconds(1);
  Hud().ScreenEffPanel()->Display(ZQ_ScreenEffPanel::FISH_COMING_OVER, 0);
  RunSeconds(1.8);
  SavePicture("seat_thicket");
  EXPECT_TRUE(Shows("eff_camera_bg_13_ui/layer_3"));
  RunSeconds(0.5);
  EXPECT_FALSE(Shows("eff_camera_bg_13_ui/layer_3"));
  RunSeconds(2.5);
  EXPECT_FALSE(Shows("ZQ_ScreenEffPanel"));
  // The Ref is empty once the countdown has been destroyed.
  EXPECT_FALSE(countdown);
  // And a late one finds nothing to end.
  Hud().ScreenEffPanel()->Display(ZQ_ScreenEffPanel::FISH_COMING_OVER, 0);
  EXPECT_FALSE(Shows("ZQ_ScreenEffPanel"));
}

}  // namespace
