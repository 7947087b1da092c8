/*
 * Drives the small games' panel through the lobby's own buttons and checks which tiles stand
 * where, who is refused with which text, and which server and scene an entry ends in. The fixture
 * replaces the lists of games, names, prices and servers, so the numbers expected below come from
 * `SetUp`. Since a server's port equals its id, `GlobalData::m_iPort` tells which one was chosen.
 */
#include "lobby/smallgames/ZQ_LbSmallGamesPanel.h"

#include "app/GlobalData.h"
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Content.h"
#include "engine/scene/Scene.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "localserver/cards/holdem/Holdem.h"
#include "testing/InLobby.h"
#include "trade/shop/ZQ_ShopPanel.h"

namespace {

using Global = ZQ_GlobalData;

constexpr int kDouDizhu = 301, kHoldem = 302, kGems = 303, kAquarium = 304;

// The lobby's lists are the test's own, and every game's scene is empty.
class SmallGamesDoor : public InLobby {
 protected:
  void SetUp() override {
    InLobby::SetUp();
    Global::haveSmallGame = 1;
    // "ZZMJ" and "YZZJ" have no record, so four tiles are shown: the aquarium's and those of the
    // first three games here.
    Global::m_listSmallGameInfo = {
        {kDouDizhu, "", "KXDDZ", 1}, {kHoldem, "", "DZPK", 1}, {kGems, "", "LHDB", 1}, {kAquarium, "", "FishPet", 1}};
    // The second name for the same id must replace the first.
    Global::m_listSmallGameNameInfo = {
        {kDouDizhu, "斗地主"}, {kHoldem, "旧名"}, {kHoldem, "德州"}, {kGems, "宝石"}, {kAquarium, "水族馆"}};
    // Entries come in threes, with the price last. The key 30103, which is 301 * 100 + 3, prices
    // room 3 at 2000, apart from the 5 of the game itself.
    Global::gameIds = {kDouDizhu, 1, 5, kDouDizhu * 100 + 3, 1, 2000, kHoldem, 1, 1000};
    auto& servers = ConfigManager::Instance()->m_mapSmallGameInfo;
    servers.clear();
    // The server of room 3 is second on purpose: taking the first by mistake would give port 11
    // instead of 12.
    servers[kDouDizhu] = {Server(11, 4), Server(12, 3), Server(13, 5)};
    servers[kHoldem] = {Server(21, 1), Server(22, 1)};
    servers[kGems] = {};
    for (const std::string scene : {"KXDDZ", "DZPK", "LHDB", "ZQ_Fish_Pet"})
      Content::Add(scene + "_scene", R"({"name": "empty"})");
  }

  // Its port is its id.
  static std::shared_ptr<FishLobbyInfoDef> Server(int id, int room) {
    return std::make_shared<FishLobbyInfoDef>(
        FishLobbyInfoDef{.iServerId = id, .szServerIp = "127.0.0.1", .iServerPort = id, .iRoomId = room});
  }
  static ZQ_LbSmallGamesPanel& Door() { return *Mediator().LbSmallGamesPanel(); }
  static void Open() {
    Press("ZQ_LbChooseScenePanel/return_btn");
    RunSeconds(1);
    Press("room_5");
    RunSeconds(1);
  }
  static Vec2 PlaceOf(std::string_view tile) { return Find(tile)->LocalPosition(); }
  // Answering the alert also runs its callback, so after a refusal for lack of gold the shop
  // opens.
  static std::string RefusalOf(std::string_view tile) {
    Press(tile);
    const std::string text = AlertText();
    AnswerAlert();
    return text;
  }
};

TEST_F(SmallGamesDoor, FourTilesStandInTwoRowsAndTheWayBackLeadsToTheModes) {
  Open();
  SavePicture("small_games");
  EXPECT_EQ(PlaceOf("szgBtn"), Vec2(-330, 148));
  EXPECT_EQ(PlaceOf("lhdbBtn"), Vec2(-330, -130));
  EXPECT_FALSE(Shows("zzmjBtn"));
  Press("ZQ_LbSmallGamesPanel/closeBtn");
  RunSeconds(1);
  EXPECT_FALSE(Shows("szgBtn"));
  EXPECT_TRUE(CanPress("room_5"));
}

// State 2 takes one tile away, and the three that are left move into the single row, the aquarium
// in its middle.
TEST_F(SmallGamesDoor, OnlyOpenGamesAndThoseUnderMaintenanceHaveATile) {
  Global::getSmallGameInfoById(kDouDizhu)->iGameState = 2;
  Global::getSmallGameInfoById(kHoldem)->iGameState = 4;
  Open();
  EXPECT_FALSE(Shows("kxddzBtn"));
  EXPECT_EQ(PlaceOf("szgBtn"), Vec2(0, 50));
  EXPECT_EQ(PlaceOf("dzpkBtn"), Vec2(-330, 50));
  EXPECT_EQ(RefusalOf("dzpkBtn"), "德州正在维护中，暂无法进入！");
  Global::haveSmallGame = 0;
  EXPECT_FALSE(ZQ_LbSmallGamesPanel::CheckBtnShow("LHDB"));
  EXPECT_TRUE(ZQ_LbSmallGamesPanel::CheckBtnShow("SZG"));
}

// Three different causes: the aquarium's record is removed, "LHDB" has a record but an empty list
// of servers, and 1999 is one short of the price of 2000.
TEST_F(SmallGamesDoor, WithoutARecordAServerOrThePriceThePlayerStays) {
  Global::m_listSmallGameInfo.pop_back();
  Player().m_iMoney = Gold(1999);
  Open();
  EXPECT_EQ(RefusalOf("szgBtn"), "没有找到该小游戏");
  EXPECT_EQ(RefusalOf("lhdbBtn"), "没有找到该小游戏");
  EXPECT_EQ(RefusalOf("kxddzBtn"), "您的金币不足2000，无法进入斗地主哦，请前往补充！");
  EXPECT_EQ(Scene::ActiveName(), "ZQ_Lobby");
}

TEST_F(SmallGamesDoor, DouDizhuGetsTheServerOfItsRoomAndTheLobbyThenShowsTheLedger) {
  Global::g_bLoginSuccess = true;  // as a fishing room leaves it, with totals that are out of date by now
  Open();
  Press("kxddzBtn");
  RunFrames(2);
  EXPECT_EQ(Scene::ActiveName(), "KXDDZ");
  EXPECT_EQ(GlobalData::m_iPort, 12);
  EXPECT_EQ(GlobalData::m_strUserToken, user.token);

  // The account changes while the lobby is gone, so the values checked below can't be the ones it
  // showed before.
  user.account.gold += 500;
  user.account.gems += 5;
  GlobalData::SmallGameQuit(0);
  EnterLobby();
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  EXPECT_EQ(Player().m_iIntegral(), user.account.gems);
  EXPECT_EQ(Player().m_iGunBetValue, user.account.gunBet);
}

TEST_F(SmallGamesDoor, AHeldPlayerGoesBackToItsServerWhateverItsGold) {
  Player().m_iMoney = Gold(1);
  // Server 13 belongs to room 5, so port 13 proves that the seat counts for more than room 3. The
  // next call gets 12, because the seat has been used up by then.
  Mediator().JudgeBlockRoom(13);
  EXPECT_EQ(GlobalData::m_iPort, 13);
  EXPECT_TRUE(Door().SetGlobalConfData("KXDDZ", 3));
  EXPECT_EQ(GlobalData::m_iPort, 12);
  // With an even choice, twenty draws miss one of the two servers about once in 500,000 runs.
  std::set<int> ports;
  for (int i = 0; i < 20 && Door().SetGlobalConfData("DZPK", -1); ++i) ports.insert(GlobalData::m_iPort);
  EXPECT_THAT(ports, testing::ElementsAre(21, 22));
  RunFrames(2);
  EXPECT_EQ(Scene::ActiveName(), "KXDDZ");
}

TEST_F(SmallGamesDoor, WhoeverLacksGoldIsLedToTheGoldWhateverTheShopShowedLast) {
  ZQ_ShopPanel::GetInstance()->Display(0, ZQ_ShopPanel::ShopPanelItem::Diamond);
  RunSeconds(1);
  Press("Close_Btn");
  RunSeconds(1);
  Player().m_iMoney = Gold(1);
  Open();
  RefusalOf("kxddzBtn");
  RunSeconds(1);
  EXPECT_EQ(TextOf("Choose_Label"), "金币");
}

TEST_F(SmallGamesDoor, OnlyTheGameThatHoldsAPlayerIsFree) {
  Player().m_iMoney = Gold(1);
  Door().blockCenterServer = 13;
  // The seat is in the other game, so this one still asks for its 2000.
  Door().blockSmallGameInfo = *Global::getSmallGameInfoById(kHoldem);
  Open();
  EXPECT_THAT(RefusalOf("kxddzBtn"), testing::HasSubstr("您的金币不足2000"));
}

// Gold of 1 pays for neither game. The first round's hand has ended and the second presses the
// wrong game, so both must leave the player in the lobby, which the check at the start of the next
// round confirms. The third goes back to a hand that still runs, and is let in.
TEST_F(SmallGamesDoor, ARunningHandThatWasLeftIsFreeToGoBackToUntilItEnds) {
  int& stake = user.account.Get<localserver::holdem::HoldemCareer>().openStake;
  user.account.gold = 1;
  ConfigManager::Instance()->m_mapSmallGameInfo[kHoldem] = {Server(localserver::holdem::Holdem::kListing.id, 1)};
  for (const auto& [tile, hasEnded] : {std::pair("dzpkBtn", true), {"kxddzBtn", false}, {"dzpkBtn", false}}) {
    EXPECT_EQ(Scene::ActiveName(), "ZQ_Lobby");
    stake = 100;
    GlobalData::SmallGameQuit(0);
    EnterLobby();
    if (hasEnded) stake = 0;
    RunSeconds(6);
    Open();
    Press(tile);
    RunFrames(2);
  }
  EXPECT_EQ(Scene::ActiveName(), "DZPK");
}

TEST_F(SmallGamesDoor, AGameAskedForInARoomIsEnteredOnce) {
  Global::strLastEnterSmallGameModule = "FishPet";
  Mediator().OnZQGameQuit();
  RunFrames(2);
  EXPECT_EQ(Scene::ActiveName(), "ZQ_Fish_Pet");
  // The aquarium gets the player's data instead of a server, and the name shows that it was handed
  // over.
  EXPECT_EQ(Global::m_szNickName, user.account.nickName);
  EXPECT_EQ(Global::strLastEnterSmallGameModule, "");
}

}  // namespace
