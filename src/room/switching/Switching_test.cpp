/*
 * Tests how a player moves between rooms: by the list, by the choice of a fitting room, and by the
 * advice that follows a new bet. The tests press the widgets of the real panels and play against a
 * local server, whose state they can read too. Account values must be set before entering. Later
 * changes to Me() alter only what the client believes, which lets a test separate the client's own
 * checks from the server's.
 */
#include "data/global/LoginSwitches.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UISprite.h"
#include "localserver/room/session/Room.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/switching/ZQ_NextRoomPanel.h"
#include "room/switching/ZQ_RoomSwitchPanel.h"
#include "testing/InRoom.h"

namespace {

using testing::HasSubstr;
using Global = ZQ_GlobalData;
using EnterType = ZQ_NextRoomPanel::EnterType;

// With a bet of 100 and 100,000 gold, unless a test sets others before it enters.
class RoomSwitching : public BeforeRoom {
 protected:
  static ZQ_RoomSwitchPanel& List() { return *ZQ_UIMediator::Instance()->RoomSwitchPanel(); }
  static ZQ_NextRoomPanel& Advice() { return *ZQ_UIMediator::Instance()->NextRoomPanel(); }
  static RoomAttribute& Row(int type) { return *ZQ_RoomProfiles::GetRoomAttri(type); }

  static void OpenList() {
    RunSeconds(1);
    Press("switch_btn");
  }
  // Call this while the old room still stands, right after the press that leaves it. It first
  // waits for the old ZQ_GameMain to go, since the checks could otherwise look at the room being
  // left. Then the client and the server must both name the new room.
  bool SitsIn(int roomType) {
    const Ref<ZQ_GameMain> before = &Main();
    return RunUntil([&] { return !before; }) && RunUntil([] { return Global::canChangeScence == 1; }) &&
           Params().m_iRoomType == roomType && MeOnServer().room.type == roomType;
  }
  static void ExpectRefusal(std::string_view entry, const std::string& text) {
    Press(entry);
    EXPECT_EQ(AlertText(), text);
    // The alert has to be closed before the next entry can be pressed.
    AnswerAlert();
  }
};

TEST_F(RoomSwitching, TheListLeadsToTheRoomsThatTheBetReaches) {
  EnterRoom();
  OpenList();
  SavePicture("switch_classic");
  EXPECT_FALSE(Shows("room_4"));
  EXPECT_TRUE(Shows("room_25/tj_spr") && !Shows("room_18/tj_spr"));
  // The fixture's bet of 100 is below the 200 that this room asks for, so the entry names the bet
  // and a press is refused.
  EXPECT_EQ(TextOf("room_6/name_spr/bet_lab"), "200倍炮解锁");
  ExpectRefusal("room_6", "至少解锁200倍炮台才可进入游戏！");

  Press("button_chaoji");
  SavePicture("switch_super");
  EXPECT_FALSE(Shows("room_7"));
  ExpectRefusal("random_switch_room", "当前炮倍无法进入该模式房间，请继续提升炮倍哦！");
  Press("button_jingji");
  SavePicture("switch_match");
  EXPECT_FALSE(Shows("random_switch_room"));
  // Just below the 50 that the free match asks for.
  Me().m_iCurMaxBetValue_Sever = 40;
  ExpectRefusal("free_match_spr", "至少解锁50倍炮才能参赛！");

  Press("button_jingdian");
  Press("room_7");
  ASSERT_TRUE(SitsIn(ROOM_GAOJI));
  ExpectAgreement(2);
}

TEST_F(RoomSwitching, TheServerSaysWhoMaySwitchToThePrizeMatch) {
  user.account.gunBet = 500;
  EnterRoom();
  OpenList();
  Press("button_jingji");
  // A reference into the login parameters, so that the test can withdraw the permission and later
  // put back the very value the server sent. The second press then depends on the server's answer,
  // not on a value made up here.
  bool& mayJoin = Global::ifLoginParams2[login_switches::kMayJoinMatch];
  const bool asTheServerSays = std::exchange(mayJoin, false);
  ExpectRefusal("match_spr", "您的充值金额尚未满足大奖赛需求！");
  mayJoin = asTheServerSays;
  Press("match_spr");
  EXPECT_TRUE(SitsIn(ROOM_MATCH)) << AlertText();
}

TEST_F(RoomSwitching, OnlyTheFirstRoomAfterAReliefBeginsAtItsLeastBet) {
  EnterLobby();
  // Set in the lobby, so that it is there when the first room starts. That room begins at bet 1,
  // and the next one is back at the fixture's 100.
  Global::g_bReceiveRelief = true;
  EnterRoom();
  RunSeconds(1);
  EXPECT_EQ(Me().m_iCurBetValue, 1);
  Global::SwitchRoom(ROOM_GAOJI);
  ASSERT_TRUE(SitsIn(ROOM_GAOJI));
  RunSeconds(1);
  EXPECT_EQ(Me().m_iCurBetValue, 100);
}

TEST_F(RoomSwitching, TheFittestRoomIsTheLastThatBetAndGoldSuit) {
  EnterRoom();
  Row(5).m_minBet = 100, Row(7).m_minBet = 1000, Row(18).m_minBet = 5000;
  for (const int type : {5, 7, 18}) Row(type).m_iExpectedShowNum = 100;
  // Each case gives the highest bet, the gold, the expected room and the expected bet. 50,000 gold
  // is 100 times a bet of 500, which reaches room 5's least bet of 100 but not room 7's 1000. With
  // 10 gold the answer is still room 5 at its least bet. A highest bet of 50 reaches no room,
  // hence -1 and a bet of 1.
  const std::tuple<uint32_t, int64_t, int, int> cases[] = {{1000, 150'000, 7, 1000},
                                                           {1000, 50'000, 5, 500},
                                                           {1000, 10, 5, 100},
                                                           {50, 50'000, -1, 1},
                                                           {1000, 1LL << 32, 7, 1000}};
  for (const auto& [bet, gold, room, fitBet] : cases) {
    Me().m_iCurMaxBetValue_Sever = bet;
    Me().SetRealGold(gold);
    EXPECT_EQ(List().FindFitRoom({5, 7, 18}), room) << gold;
    EXPECT_EQ(List().m_iFitBet, fitBet) << gold;
  }
  EXPECT_EQ(List().FindFitRoom({}), -1);
}

TEST_F(RoomSwitching, TheBonusTimeHoldsASwitchBackUntilThePlayerInsists) {
  user.account.gunBet = 1000;
  EnterRoom(ROOM_CAISHEN);
  Global::g_iHBRState = 2;
  OpenList();
  Press("room_5");
  EXPECT_THAT(AlertText(), HasSubstr("八方来财"));
  // This answer keeps the player in the room. In the second round the cancel button is the one
  // that goes through with the switch.
  AnswerAlert();
  EXPECT_EQ(Global::m_serverRoomType, ROOM_CAISHEN);
  Press("room_18");
  RunSeconds(0.5);
  Press("alert_cancel_btn");
  EXPECT_TRUE(SitsIn(ROOM_WATER_MARGIN));
}

TEST_F(RoomSwitching, ARefusedSwitchEndsInTheLobbyAndACutOneAtTheLogin) {
  // A failed ASSERT leaves only this lambda, and the test itself goes on.
  const auto confirmAlert = [] {
    ASSERT_TRUE(RunUntil([] { return !AlertText().empty(); }));
    RunSeconds(1);
    Press("alert_confirm_btn");
  };
  EnterRoom();
  // This gets the press past the list's own check, so that the refusal has to come from the
  // server.
  Me().m_iCurMaxBetValue_Sever = 1000;  // more than the server knows of
  OpenList();
  Press("room_28");
  confirmAlert();
  ASSERT_TRUE(RunUntil([] { return Scene::ActiveName() == kLobbyScene && LobbyTakesInput(); }));

  EnterRoom();
  OpenList();
  Press("room_7");
  // Waits until the server has seated the player in the new room, so that the cut falls in the
  // middle of the switch.
  ASSERT_TRUE(RunUntil([this] { return server.FindRoom(ROOM_GAOJI)->PlayerCount() == 1; }));
  server.CutLinks();
  confirmAlert();
  // Either button shows that the login has been reached.
  EXPECT_TRUE(RunUntil([] { return CanPress("guest_btn") || CanPress("agree_btn"); }));
}

TEST_F(RoomSwitching, UnlockingARoomsEntryBetAdvisesToGoThere) {
  user.account.gold = 500'000;
  EnterRoom();
  // Bought, not just set on the client, because the server must know the new bet to let the player
  // in at the end.
  Me().BuyUnlockBet();
  RunSeconds(1.5);
  SavePicture("advice");
  ASSERT_TRUE(Shows("congratulation") && !Shows("hongyundangtou"));
  EXPECT_EQ(Advice().roomname_spr->SpriteName(), "nextroom_name_shenhai");
  Press("btn_spr");
  ASSERT_TRUE(SitsIn(ROOM_ZHONGJI));
  ExpectAgreement(2);
}

TEST_F(RoomSwitching, AdviceIsGivenOnlyAtTheEntryBetAndNotTwiceInARow) {
  EnterRoom();
  int closings = 0;
  const auto isAdvised = [&](uint32_t bet) {
    Me().m_iCurMaxBetValue_Sever = bet;
    Advice().CheckIfNextRoom([&] { ++closings; });
    RunSeconds(1);
    if (!Shows("ZQ_NextRoomPanel")) return false;
    Press("body/close_btn");
    RunSeconds(1);
    return true;
  };
  // 80 is no room's entry bet and gives no advice. 50 does so once but not when repeated, and 100
  // is a new one.
  EXPECT_FALSE(isAdvised(80));
  EXPECT_TRUE(isAdvised(50));
  EXPECT_FALSE(isAdvised(50));
  EXPECT_TRUE(isAdvised(100));
  // One for each of the two panels that were shown and closed.
  EXPECT_EQ(closings, 2);

  // The panel is hidden in between, so the second round is a new showing, and the picture must not
  // come again.
  for (const bool isFirst : {true, false}) {
    Advice().ShowPanel(2, EnterType::BetValueReachCurMax);
    RunSeconds(1);
    EXPECT_EQ(Shows("paobeishangxian"), isFirst);
    Advice().Hide();
    RunSeconds(1);
  }
}

}  // namespace
