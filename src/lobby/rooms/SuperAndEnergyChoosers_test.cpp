/*
 * Drives the super and the energy chooser from the lobby's start panel, up to the scene of the
 * room or the alert that refuses it. Tests change the profile rows, the account or the globals to
 * force a case, then press tiles and compare texts, positions and the active scene. Changes to the
 * account, and the globals for a room switch, come before EnterLobby, while rows are changed after
 * it. Rows that a tile displays are changed before OpenMode.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_LbChooseEnergyScenePanel.h"
#include "lobby/rooms/ZQ_LbRoomFishTypePanel.h"
#include "lobby/rooms/ZQ_LbSuperScenePanel.h"
#include "testing/InRoom.h"

namespace {

using Global = ZQ_GlobalData;
using testing::ElementsAre;

class DearChoosers : public BeforeRoom {
 protected:
  // Less than the 1500 that one super room asks for, so that room can be refused over the bet.
  DearChoosers() { user.account.gunBet = 1000; }

  static RoomAttribute& Room(int type) { return *ZQ_RoomProfiles::GetRoomAttri(type); }

  void OpenMode(const std::string& tile) {
    AwaitReplies();
    RunSeconds(1);
    // The mode tiles are pressed on the start panel, so an open room chooser is left first.
    if (Shows("ZQ_LbChooseScenePanel")) Press("ZQ_LbChooseScenePanel/return_btn");
    RunSeconds(1);
    Press("ZQ_LbStartPanel_H5/" + tile);
    RunSeconds(1.2);
  }
  static void ExpectAlert(const std::string& text, std::string_view answer = "alert_confirm_btn") {
    RunSeconds(0.2);
    EXPECT_EQ(AlertText(), text);
    AnswerAlert(answer);
  }
  static std::vector<std::string> FishOn(const RoomTile& tile) {
    std::vector<std::string> fish;
    for (const Ref<GameObject>& item : tile.fishGridBtn->gameObject->Children()) {
      const Ref<UISprite> icon = item->Find<UISprite>("fishmask/fishSpr");
      // The arrow is a child of the strip too, but it has no fish picture and is passed over.
      if (icon) fish.push_back(icon->SpriteName() + (item->Find("bossLabel")->ActiveSelf() ? " boss" : ""));
    }
    return fish;
  }
};

TEST_F(DearChoosers, SuperTilesShowTheirRoomsRowsAndExplainWhyTheyAreShut) {
  EnterLobby();
  Global::ifShowJackpot = true;
  RoomAttribute& plane = Room(ROOM_PLANE);
  plane.m_listLbBossId = {1, 4};
  plane.m_listLbEntranceId = {5, 6, 7};
  plane.m_iInitiativeGoldMin = plane.m_minBet = 1;
  // With a maximum of 0 the label is expected to read "1 times or more" instead of a range.
  plane.m_maxBet = 0;
  plane.m_bShowJackpot = true;
  plane.m_iJackpotGoldMin = 5000;
  plane.m_iJackpotGoldMax = 10000;
  Room(ROOM_RONGYAN).m_isOpen = 0;
  // Of these five bosses the strip may show three. The plane's two bosses above leave room for one
  // entrance fish, 5.
  Room(ROOM_FOREST).m_listLbBossId = {1, 4, 5, 6, 7};
  OpenMode("room_2");

  ZQ_LbSuperScenePanel& panel = *Mediator().SuperScenePanel();
  const auto& tiles = panel.m_listShowSceneInfo;
  EXPECT_THAT(FishOn(*tiles[0]), ElementsAre("taskFish_1 boss", "taskFish_4 boss", "taskFish_5"));
  EXPECT_THAT(FishOn(*tiles[2]), ElementsAre("taskFish_1 boss", "taskFish_4 boss", "taskFish_5 boss"));
  EXPECT_EQ(TextOf("room_11/part_static/RoomLimit/gold_lab"), "1以上");
  EXPECT_EQ(TextOf("room_11/part_static/RoomLimit/bet_lab"), "1倍以上");
  for (int i = 0; i < 3; ++i) {
    EXPECT_EQ(tiles[i]->ObjSceneInfo->LocalPosition(), Vec3(300 * i, 0, 1));
    EXPECT_EQ(tiles[i]->unlock_spr->gameObject->ActiveSelf(), i > 0);
    EXPECT_EQ(tiles[i]->chooseStaticBtn->IsInteractable(), i == 0);
  }
  // One below the maximum of 10000. After the next addition the amount must lie in the upper half
  // of the span from 5000 to 10000, that is from 7500 on.
  panel.m_iShowMoney.at(0) = 9999;
  panel.AddWinNum();
  EXPECT_THAT(panel.m_iShowMoney[0], testing::AllOf(testing::Ge(7500), testing::Lt(10000)));
  SavePicture("super_chooser_jackpot");

  Press("Grid/room_19");
  ExpectAlert("暂未开放，敬请期待");
  Room(ROOM_FOREST).m_isOpen = 1;
  // The account's bet of 1000 falls short of 1500. The text shows the bet multiplied by
  // CLIENT_BET.
  Press("Grid/room_13");
  RunSeconds(0.2);
  EXPECT_EQ(AlertText(), fmt::format("至少解锁{}倍炮台才可进入游戏！", 1500 * Global::CLIENT_BET));
  // The alert is left unanswered here, and the remembered click must be gone all the same.
  RunSeconds(11);
  EXPECT_EQ(panel.m_CurClickType, 0);
}

TEST_F(DearChoosers, TheSuperQuickStartTakesAnOpenRecommendedRoomOrSaysThatThereIsNone) {
  EnterLobby();
  OpenMode("room_2");
  // Clearing the mark in every row makes the outcome independent of the table data: first no room
  // qualifies, then the plane alone.
  for (auto& [type, room] : ZQ_RoomProfiles::m_dicRoomAttri) room->m_isRecommend = 0;
  Press("ZQ_LbSuperScenePanel/start_btn");
  ExpectAlert("房间暂未开放");
  Room(ROOM_PLANE).m_isRecommend = 1;
  Press("ZQ_LbSuperScenePanel/start_btn");
  EXPECT_TRUE(RunUntil([] { return Scene::ActiveName() == kFlatRoomScene; }));
  EXPECT_EQ(Global::m_serverRoomType, ROOM_PLANE);
}

TEST_F(DearChoosers, AQuickStartIsForgottenWhenAnotherChooserOpens) {
  EnterLobby();
  for (const char* mode : {"room_2", "room_4"}) {
    OpenMode(mode);
    Press("return_btn");
    RunSeconds(1);
    Press("start/start_btn");
    RunSeconds(0.2);
    // The other chooser opens 0.2 seconds after the quick start was pressed. Still being in the
    // lobby two seconds later shows that the start was dropped.
    Press(fmt::format("ZQ_LbStartPanel_H5/{}", mode));
    RunSeconds(2);
    ASSERT_EQ(Scene::ActiveName(), kLobbyScene) << mode;
    Press("return_btn");
  }
}

TEST_F(DearChoosers, TheSuperTilesStandInTheirPlaceWhateverWasLeftHalfway) {
  EnterLobby();
  OpenMode("room_2");
  const Vec3 place = Find("Grid/room_11")->Position();
  // The chooser is left after 0.1 and after 0.3 seconds, while tiles may still be sliding. The
  // next full opening must end at the position measured before.
  for (const double seconds : {0.1, 0.3}) {
    Press("ZQ_LbSuperScenePanel/return_btn");
    RunSeconds(1);
    Press("ZQ_LbStartPanel_H5/room_2");
    RunSeconds(seconds);
    Press("ZQ_LbSuperScenePanel/return_btn");
    OpenMode("room_2");
    EXPECT_EQ(Find("Grid/room_11")->Position(), place) << seconds;
  }
}

TEST_F(DearChoosers, ATileLeadsToItsFishAndToItsTables) {
  EnterLobby();
  OpenMode("room_4");
  Press("room_15/fishInfo/fishGrid/jiantou");
  RunSeconds(0.6);
  SavePicture("party_fish");
  EXPECT_EQ(Mediator().RoomFishTypePanel()->m_iCurRoomType, ROOM_PARTY);
  // The preview is closed before the chooser's own button is pressed.
  Mediator().RoomFishTypePanel()->ShowPanel(ROOM_PARTY, false);
  RunSeconds(0.6);

  Press("patry_btn");
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_LbChooseRoomPanel"); }));
  RunSeconds(0.5);
  SavePicture("party_tables");
  Press("table_3");
  EXPECT_TRUE(RunUntil([] { return Scene::ActiveName() == kPartyRoomScene; }));
}

TEST_F(DearChoosers, ARefusedSwitchToASuperRoomEndsInALobbyThatTakesInput) {
  user.account.gold = 0;
  // The lobby has to find the wanted switch when it starts, so both globals are set before it is
  // entered.
  Global::ifSwitchRoom = true;
  Global::iNowSwitchRoomType = ROOM_PLANE;
  EnterLobby();
  EXPECT_EQ(AlertText(), "金币不足");
  EXPECT_FALSE(Shows("ZQ_LoadingRoot"));
}

TEST_F(DearChoosers, OnlyTheFirstRefusalOfAnEnergyRoomOffersTheQuickStart) {
  user.account.energy = Global::MAX_ENERGY + 1;
  EnterLobby();
  OpenMode("room_4");
  ZQ_LbChooseEnergyScenePanel& panel = *Mediator().LbChooseEnergyScenePanel();
  EXPECT_EQ(panel.m_listShowSceneInfo[0]->ObjSceneInfo->LocalPosition(), Vec3(-180, 0, 1));

  Press("ZQ_LbChooseEnergyScenePanel/room_15");
  ExpectAlert("能量高于房间进入限制");
  // Confirming the first alert runs the quick start, which is refused again for the same energy.
  // This second alert has the added line and no follow-up, so nothing appears after it is
  // answered.
  ExpectAlert("能量高于房间进入限制\n请联系客服");
  RunSeconds(1);
  EXPECT_EQ(AlertText(), "");

  Room(ROOM_MACHINE).m_isOpen = 1;
  // The second room is open now, but the bet is still below its minimum, so the search falls back
  // to tile 0. With the bet raised to that minimum it gives tile 1.
  EXPECT_EQ(panel.FindFitRoom(), 0);
  Player().m_iGunBetValue = Room(ROOM_MACHINE).m_minBet;
  EXPECT_EQ(panel.FindFitRoom(), 1);
  EXPECT_EQ(panel.m_iEnterRoomType, ROOM_MACHINE);

  Press("ZQ_LbChooseEnergyScenePanel/return_btn");
  RunSeconds(1);
  EXPECT_TRUE(CanPress("ZQ_LbStartPanel_H5/room_4"));
}

}  // namespace
