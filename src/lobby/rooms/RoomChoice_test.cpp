/*
 * Plays the table chooser and the fish preview against a test server, partly through widgets and
 * partly through calls to the panels. The table tests seat extra links, open the chooser from the
 * lobby and compare cards, rows and alerts with what the server holds. One test feeds raw messages
 * straight to the room command without opening the chooser. Two of the preview tests open rooms
 * one after another, and the first also rewrites their fish lists and reads the icons back. After
 * a press, time has to run before its result can be read.
 */
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_LbChooseRoomPanel.h"
#include "lobby/rooms/ZQ_LbRoomCommand.h"
#include "lobby/rooms/ZQ_LbRoomFishTypePanel.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/session/FishingRooms.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "net/XConvert.h"
#include "net/records/SessionRecords.h"
#include "net/records/lobby/RoomListRecords.h"
#include "net/session/GDUtil.h"
#include "testing/InRoom.h"

namespace {

using testing::ElementsAre;
using Global = ZQ_GlobalData;

constexpr int kBet = 200;  // the least of the room with a choice of tables

class TableChoice : public BeforeRoom {
 protected:
  // Set before Open enters the lobby, so the player arrives with exactly the least bet. One less,
  // 199, is refused further down.
  TableChoice() { user.account.gunBet = kBet; }

  static ZQ_LbChooseRoomPanel& Panel() { return *Mediator().ChooseRoomPanel(); }

  // Works from outside the lobby and from within it, so a test can open the chooser a second time.
  // A failed assertion in here ends only this helper, and the test goes on after the call.
  void Open() {
    if (Scene::ActiveName() != kLobbyScene) EnterLobby();
    AwaitReplies();
    RunSeconds(1);
    if (Shows("ZQ_LbVIPAwardPanel")) {  // a VIP's gifts of the day
      Press("ZQ_LbVIPAwardPanel/confirm_btn");
      RunSeconds(8);
    }
    Press("shenhai_btn");
    ASSERT_TRUE(RunUntil([] { return Shows("ZQ_LbChooseRoomPanel"); }));
    RunSeconds(0.5);
  }

  // Of the two servers of that room.
  localserver::Room& Area(int index) {
    // Relies on the rooms of this type lying side by side: index 1 is simply the entry after the
    // first match. The type must be present and the index 0 or 1.
    auto& rooms = server.FindService<localserver::FishingRooms>()->rooms;
    return *std::next(std::ranges::find(rooms, ROOM_ZHONGJI_CHOOSE, &localserver::Room::type), index);
  }
  // Seats a new user and keeps the link in `others` until the test ends. The number of links so
  // far makes each name unique.
  TestLink& Seat(int area, int table) {
    const TestServer::User other = server.NewUser("other" + std::to_string(others.size()));
    other.account.gunBet = kBet;
    others.emplace_back(Area(area), other, table);
    RunFrames(2);
    return others.back();
  }
  // Answers the alert after comparing it, so that it can't be taken for the result of the next
  // press.
  static void ExpectRefusal(std::string_view widget, const std::string& text) {
    Press(widget);
    RunSeconds(0.2);
    EXPECT_EQ(AlertText(), text);
    AnswerAlert();
  }

  // A deque, because growing it at the end keeps the references that Seat has returned valid,
  // which a vector would not.
  std::deque<TestLink> others;
};

TEST_F(TableChoice, ShowsHowFullTheTablesAreAndSeatsThePlayerAtTheChosenOne) {
  // Four guests fill table 3 and two make 2/4 at table 4. The one at table 5 sits on the second
  // server, so it counts only once that row is pressed.
  for (const int table : {3, 3, 3, 3, 4, 4}) Seat(0, table);
  Seat(1, 5);
  Open();
  SavePicture("table_chooser");
  EXPECT_EQ(TextOf("table_4/person_lab"), "2/4");
  EXPECT_TRUE(Shows("table_4/bar_spr2") && !Shows("table_4/bar_spr3"));
  EXPECT_EQ(Find<UISprite>("table_3/bar_spr4")->SpriteName(), "lw_chooseroom_bar03");
  ExpectRefusal("table_3", "该房间已满，请选择其他房间");
  ExpectRefusal("table_1", "VIP1及以上才可入座本桌");
  Seat(0, 4);
  // The card has to follow without a press: within this time the third guest turns 2/4 into 3/4.
  RunSeconds(4.1);
  EXPECT_EQ(TextOf("table_4/person_lab"), "3/4");

  Press("serverGrid/b1");
  RunSeconds(0.5);
  // Two cards read in one go: 0/4 at table 4 and 1/4 at table 5, both of the second server.
  EXPECT_EQ(TextOf("table_4/person_lab") + TextOf("table_5/person_lab"), "0/41/4");
  Press("table_5");
  ASSERT_TRUE(RunUntil([this] { return Area(1).PlayersAt(5) == 2; }));
  EXPECT_EQ(Global::m_serverRoomType, ROOM_ZHONGJI_CHOOSE);
}

TEST_F(TableChoice, ATableThatHasFilledMeanwhileIsRefusedAndTheChooserOpensAgain) {
  Open();
  // The table fills after the chooser has opened, so the press must be judged by a newer count
  // than the one shown at opening.
  for (int i = 0; i < 4; ++i) Seat(0, 3);
  ExpectRefusal("table_3", "该房间已满，请选择其他房间");
  RunSeconds(15);
  EXPECT_FALSE(Shows("ZQ_LbChooseRoomPanel"));

  Open();
  Player().m_iMoney = Gold(Global::MAX_MONEY + 1);
  ExpectRefusal("table_4", "金币高于房间进入限制\n可以把多出的金币存入保险箱（点头像可见，VIP10开放）");
  Player().m_iGunBetValue = kBet - 1;
  ExpectRefusal("serverGrid/b1", "您的炮台低于200倍，请选择其他房间");
  server.CutLinks();
  EXPECT_TRUE(RunUntil([] { return AlertText() == "无法连接服务器,请稍后再试"; }));
}

TEST_F(TableChoice, TheServerKeepsOutOfATableWhomTheChooserWould) {
  const auto resultAt = [this](int table) {
    return Seat(0, table).Take<SitDownResDef>(FactoryMessage::SITDOWN_RES_MSG).cResult;
  };
  // Each call brings a new user. Braced elements are evaluated from left to right, so they sit
  // down in the order of the expected results.
  EXPECT_THAT((std::array{resultAt(2), resultAt(51), resultAt(3)}), ElementsAre(33, 0, 1));

  TestLink list(Area(0).ListPort());
  // A table number far beyond any real one is answered as a full table, with 4 players.
  list.Send(ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG, ClientRoomCheckTableMsgDef{.iTableNum = INT32_MAX});
  RunFrames(2);
  EXPECT_EQ(list.Take<ClientRoomCheckTableResDef>(ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG).iPlayerCount, 4);

  // Without this level the same table_1 is refused in the first test.
  localserver::RechargeToVip(user.account, 1);
  Open();
  Press("table_1");
  EXPECT_TRUE(RunUntil([this] { return Area(0).PlayersAt(1) == 1; }));
}

TEST_F(TableChoice, TheRowsFollowAListOfServersThatShrinks) {
  Open();
  // Chooses the second row, which is the one that then disappears. The chosen look, the number of
  // rows and the port must all fall back to the first server.
  Press("serverGrid/b1");
  auto& servers = ConfigManager::Instance()->m_mapFishLobbyInfo.at(ROOM_ZHONGJI_CHOOSE);
  servers.pop_back();
  Panel().Display(false);
  EXPECT_TRUE(Shows("b0/server_choose_spr"));
  EXPECT_EQ(Panel().m_listShowServerInfo.size(), 1u);
  EXPECT_EQ(Global::m_iPort, Area(0).port);

  servers.clear();
  Panel().Display(true);
  EXPECT_TRUE(Panel().m_listShowServerInfo.empty());
  ExpectRefusal("table_1", "房间暂未开放");
}

TEST_F(TableChoice, CountsAreReadByHalfBytesAndACutAnswerStartsNoGame) {
  EnterLobby();
  ZQ_LbRoomCommand command;
  const auto hear = [&](int type, const Bytes& message) { command.HandleNetMsg(type, message, message.size(), ""); };
  ZQ_LBGlobalParam::m_iRoomDetailTables = 5;
  // Each byte holds two tables, the low half first. 0x32 gives 2 and 3, 0x4F gives 15, cut to 4,
  // and then 4, and 0x90 gives 0. Its 9 would be a sixth table, beyond the five set above.
  hear(ZQ_LbRoomMsgType::CLIENT_ROOM_TABLE_MSG,
       XConvert::ToByte(ClientRoomTableRes{.cTablePlayer = {0x32, 0x4F, 0x90}}));
  EXPECT_THAT(GDUtil::LobbyGlobalParam()->m_cRoomNums, ElementsAre(2, 3, 4, 4, 0));

  // The type waits in the command until a complete answer comes. A bare header leaves one error
  // and no change of the global type, while the full answer with 3 players applies it.
  command.HandleInsideMsg("CHANGE_TYPE", ROOM_PARTY);
  hear(ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG, Bytes(sizeof(MsgHeadDef)));
  EXPECT_NE(Global::m_serverRoomType, ROOM_PARTY);
  EXPECT_THAT(TakeErrors(), testing::SizeIs(1));
  hear(ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG, XConvert::ToByte(ClientRoomCheckTableResDef{.iPlayerCount = 3}));
  EXPECT_EQ(Global::m_serverRoomType, ROOM_PARTY);
}

class FishPreview : public InLobby {
 protected:
  static ZQ_LbRoomFishTypePanel& Panel() { return *Mediator().RoomFishTypePanel(); }

  static std::vector<std::string> Icons(UIGrid& grid) {
    std::vector<std::string> ids;
    // Cuts off the nine characters of `taskFish_`, so a shorter sprite name would throw here.
    for (const auto& entry : grid.GetChildList())
      ids.push_back(entry->FindDeep("spr")->Get<UISprite>()->SpriteName().substr(9));
    return ids;
  }
};

TEST_F(FishPreview, ListsExactlyTheFishOfTheRoomThatWasAskedForLast) {
  RunSeconds(1);
  SavePicture("tiles");
  // A name of its own lets the press find the button of this very tile.
  Find("item_3")->FindDeep("preview_btn")->name = "wanted_btn";
  Press("wanted_btn");
  RunSeconds(0.5);
  SavePicture("fish_preview");
  EXPECT_EQ(Panel().m_iCurRoomType, ROOM_PANDA);
  PressOver("ZQ_LbRoomFishTypePanel/hint");
  RunSeconds(0.5);
  EXPECT_FALSE(Shows("ZQ_LbRoomFishTypePanel"));

  RoomAttribute& room = *ZQ_RoomProfiles::GetRoomAttri(ROOM_CHUJI);
  // 51 stands in both lists of the upper grid but is expected once, while 50 is expected in both
  // grids: a repeat is dropped within the upper grid, not between the two.
  room.m_listLbBossId = {178, 51, 50, 49, 28, 47, 46};
  room.m_listLbPreTopId = {51, 0, 44};
  room.m_listLbPreBottomId = {5, 43, 1, 50};
  Panel().ShowPanel(ROOM_CHUJI, true);
  EXPECT_THAT(Icons(*Panel().previewUpGrid), ElementsAre("178", "51", "50", "49", "28", "47", "quan", "44"));
  EXPECT_THAT(Icons(*Panel().previewDownGrid), ElementsAre("50", "43", "5", "1")) << "the puffer isn't its king";
  EXPECT_THAT(TextOf("previewUpGrid/1/betValue"), testing::MatchesRegex("[0-9]+-[0-9]+"));
  EXPECT_EQ(TextOf("previewUpGrid/2/betValue"), "500");

  ZQ_RoomProfiles::GetRoomAttri(ROOM_GAOJI)->m_listLbBossId = {228, 78, 2078};
  ZQ_RoomProfiles::GetRoomAttri(ROOM_GAOJI)->m_listLbPreTopId = {229};
  Panel().Init(ROOM_GAOJI);
  EXPECT_THAT(Icons(*Panel().previewUpGrid), ElementsAre("228", "78", "2078", "229"));
  EXPECT_EQ(TextOf("previewUpGrid/2/betValue"), "100-500");
  EXPECT_EQ(TextOf("previewUpGrid/3/betValue"), "200-900") << "a fish of its own";
}

TEST_F(FishPreview, BeginsAtTheFirstFishWhereverAnotherRoomsWasLeft) {
  RunSeconds(1);
  // Covers a change of room as well as the same room twice in a row, since each pass leaves its
  // lists at the far end.
  for (const int room : {ROOM_GAOJI, ROOM_PANDA, ROOM_PANDA}) {
    Panel().ShowPanel(room, true);
    RunSeconds(0.5);
    for (const auto& list : Panel().gameObject->GetAllBelow<UIScrollView>()) {
      EXPECT_EQ(list->gameObject->LocalPosition(), Vec3(0));
      list->SetDragAmount(1, 1);
    }
    Panel().ShowPanel(room, false);
    RunSeconds(0.5);
  }
}

TEST_F(FishPreview, PromisesNoPoolWhereThereIsNone) {
  for (const int fish : ZQ_RoomProfiles::GetRoomAttri(ROOM_CAISHEN)->m_listLbPreTopId) {
    // The words looked for mean an accumulated prize.
    EXPECT_THAT(TbFishBaseConfig::Instance->GetOrDefault(fish)->Describe, testing::Not(testing::HasSubstr("累积奖金")))
        << fish;
  }
}

}  // namespace
