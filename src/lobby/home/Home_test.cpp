/*
 * Plays the lobby's home screen as a player would, by presses, drags and keys, and checks the
 * alerts, labels and scenes that follow. Most tests first write straight into the shared player,
 * room and global data and then press something, so the order of those writes and presses matters.
 * The fixture replaces the scene builder with an empty one, so reaching a room means that its
 * scene has become the active one, not that a room was built. The `GameNotice` tests at the end
 * need no lobby and call the parser and the indent fitting directly.
 */
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/core/Hashes.h"
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "lobby/home/GameNotice.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbNoticePanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbStartPanel_H5.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "localserver/cards/holdem/Seat.h"
#include "net/XConvert.h"
#include "net/records/lobby/SessionRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/LobbyScripts.h"
#include "testing/InLobby.h"

namespace {

class HomeScreen : public InLobby {
 protected:
  // The lobby has to stand and have its replies before a test presses anything. The 0.6 seconds
  // are longer than the chooser's slide of 0.3 and its fade of 0.5 seconds.
  void SetUp() override {
    InLobby::SetUp();
    AwaitReplies();
    RunSeconds(0.6);
    Scene::SetBuilder([](const std::string&) {});  // the rooms have tests of their own
  }

  static ZQ_LbPlayMainPanel& Bar() { return *Mediator().PlayMainPanel(); }
  static ZQ_LbChooseScenePanel& Chooser() { return *Mediator().ChooseScenePanel(); }
  static ZQ_LbTopMenuPanel& TopMenu() { return *Mediator().LbTopMenuPanel(); }
  static RoomAttribute& Room(int type) { return *ZQ_RoomProfiles::GetRoomAttri(type); }
  // Asks whether a request of that type is under way, which tells a refusal on the spot from a
  // start that has gone out.
  static bool Sends(int type) { return ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(type); }
  static bool Reaches(const std::string& scene) {
    return RunUntil([&] { return Scene::ActiveName() == scene; });
  }
};

// The count of 1 stands for an equip request whose reply never lowered it.
// `JudgeEquipedGunOverdue` sets it back to 0; otherwise the start request would wait for good.
// "item_1" is ROOM_GAOJI here because no beginners' tile was put in front of the row.
TEST_F(HomeScreen, ATileLeadsIntoItsRoomEvenAfterARefusedEquipRequest) {
  Player().m_bWaitGameStart = 1;
  Press("item_1");
  ASSERT_TRUE(Reaches(kFlatRoomScene));
  EXPECT_EQ(ZQ_GlobalData::m_serverRoomType, ROOM_GAOJI);
  EXPECT_EQ(ZQ_GlobalData::m_szIp, "127.0.0.1");
  EXPECT_FALSE(ZQ_LbMainMediator::Instance());
}

// The distance between two neighbouring tiles is measured on the screen and not taken from the
// chooser's tile width, as the screen may be scaled. The four seconds let the drag run out and the
// row spring to its place.
TEST_F(HomeScreen, TheRowOfRoomsRestsOnWholeTilesAndTheNextOneCanBePressed) {
  const auto leftOf = [](std::string_view tile) { return Find<UIWidget>(tile)->ScreenRect().x; };
  const float edge = leftOf("item_0");
  EXPECT_TRUE(CanPress("item_3"));
  Drag("item_1", {-250, 0});
  RunSeconds(4);
  EXPECT_LT(leftOf("item_0"), edge);
  EXPECT_NEAR(std::remainder(leftOf("item_0") - edge, leftOf("item_1") - leftOf("item_0")), 0, 2);
}

// Three replies that must not start a game: another result, a held player without a server number,
// and a held player with a number that fits no known server. The two seconds give a wrong scene
// change time to show itself.
TEST_F(HomeScreen, ARefusedStartStaysInTheLobby) {
  constexpr int kUnknownServer = 12345;
  constexpr int kHeld = GameStartResDef::kHeldInSmallGame;
  Receive(ZQ_LbMsgType::GAME_START, XConvert::ToByte(GameStartResDef{1}));
  Receive(ZQ_LbMsgType::GAME_START, XConvert::ToByte(GameStartResDef{kHeld}));
  Receive(ZQ_LbMsgType::GAME_START, XConvert::ToByte(GameStartResDef{kHeld}, kUnknownServer));
  RunSeconds(2);
  EXPECT_EQ(Scene::ActiveName(), kLobbyScene);
  EXPECT_EQ(AlertText(), "");
}

// The open stake is what makes the hand count as unfinished. The scene is checked before the alert
// is answered, since the way back to the card game must wait for the player's consent.
TEST_F(HomeScreen, AnUnfinishedHandIsOfferedInPlaceOfTheRoom) {
  user.account.Get<localserver::holdem::HoldemCareer>().openStake = 100;
  Press("item_1");
  ASSERT_TRUE(RunUntil([] { return !AlertText().empty(); }));
  EXPECT_EQ(AlertText(), "您还有一局德州扑克没有结束，\n请先回到该游戏");
  EXPECT_EQ(Scene::ActiveName(), kLobbyScene);
  AnswerAlert();
  EXPECT_TRUE(Reaches("DZPK"));
}

// The first check has to follow the press directly, before any time runs, or the request could
// already be out.
TEST_F(HomeScreen, TheStartButtonActsAfterAMoment) {
  Press("start_btn");
  EXPECT_FALSE(Sends(ZQ_LbMsgType::GAME_START));
  EXPECT_TRUE(Reaches(kFlatRoomScene));
}

// Skips the chooser: `StartLoadGame` picks the scene from the room type set just before.
TEST_F(HomeScreen, ThePartyRoomHasItsOwnScene) {
  ZQ_GlobalData::m_serverRoomType = ROOM_PARTY;
  Bar().StartLoadGame();
  EXPECT_TRUE(Reaches(kPartyRoomScene));
}

// Nothing is reset between the steps. Each new obstacle is one that is checked earlier than those
// before it, so it hides them: no gold, then gold in the safe box, then a bet too low, then a
// closed room.
TEST_F(HomeScreen, RefusalsSayWhyAndStartNoGame) {
  const auto expectRefusal = [](const std::string& text) {
    EXPECT_EQ(AlertText(), text);
    EXPECT_FALSE(Sends(ZQ_LbMsgType::GAME_START));
    // Gives the alert time to go away, so that the next step meets its own alert and not this one.
    RunSeconds(11);
  };
  Player().m_iMoney = Gold(0);
  Press("item_1");
  expectRefusal("金币不足");
  Player().m_iYinhMoney = 5;
  Press("item_1");
  expectRefusal("是否现在从保险箱取出游戏币并进游戏爽一把？");

  Room(ROOM_GAOJI).m_minBet = 70'000;
  Press("item_1");
  expectRefusal("至少解锁70000倍炮台才可进入游戏！");
  Room(ROOM_GAOJI).m_isOpen = 0;
  Press("item_1");
  expectRefusal("暂未开放，敬请期待");

  // Without a recommended room the list of candidates is empty, so no room fits.
  for (auto& [type, room] : ZQ_RoomProfiles::m_dicRoomAttri) room->m_isRecommend = 0;
  Chooser().QuickStartGame();
  expectRefusal("房间暂未开放");
  // `CallEnterGame` checks neither bet nor gold, so it gets as far as looking for a server, and
  // finds none.
  ConfigManager::Instance()->m_mapFishLobbyInfo.clear();
  Chooser().CallEnterGame();
  expectRefusal("房间暂未开放");
}

// Confirming the alert about missing gold runs `CallCrgePanel`, which comes to the first charge
// offer here.
TEST_F(HomeScreen, WhoeverHasNoGoldIsLedToTheRecharge) {
  Player().m_iMoney = Gold(0);
  Press("item_1");
  AnswerAlert("alert_confirm_btn");
  RunSeconds(1);
  EXPECT_TRUE(Shows("ZQ_LuaFirstChargePanel"));
}

// The bet is the gold divided by the room's expected number, held between the room's least bet and
// the player's 200. 10 / 500 gives 0, raised to 2 in room 4. 9,999 / 100 gives 99, short of room
// 7's 100, so room 5 gets 9,999 / 500 = 19. 10,000 / 100 just reaches room 7. The last amount
// would be 0 if cut to 32 bits.
TEST_F(HomeScreen, TheFittingRoomIsTheLastThatBetAndGoldSuit) {
  Room(4).m_minBet = 2, Room(5).m_minBet = 10, Room(7).m_minBet = 100;
  Room(4).m_iExpectedShowNum = Room(5).m_iExpectedShowNum = 500;
  Room(7).m_iExpectedShowNum = 0;  // counts as 100
  Player().m_iGunBetValue = 200;
  const std::tuple<int64_t, int, int> cases[] = {
      {10, 4, 2}, {9'999, 5, 19}, {10'000, 7, 100}, {int64_t{1} << 32, 7, 200}};
  for (const auto& [gold, room, bet] : cases) {
    Player().m_iMoney = Gold(gold);
    EXPECT_EQ(Bar().FindFitRoom({4, 5, 7}), room) << gold;
    EXPECT_EQ(ZQ_GlobalData::m_iFitBet, bet) << gold;
  }
}

// The gold changes after the lobby has opened, so the press itself must work out the bet anew:
// 10,000 / 500 = 20, below the player's 50.
TEST_F(HomeScreen, ARoomBeginsWithABetThatSuitsTheGoldWonInTheLobby) {
  Room(ROOM_GAOJI).m_iExpectedShowNum = 500;
  Player().m_iGunBetValue = 50;
  Player().m_iMoney = Gold(10'000);
  Press("item_1");
  ASSERT_TRUE(Reaches(kFlatRoomScene));
  EXPECT_EQ(ZQ_GlobalData::m_iFitBet, 20);
}

// 12,000 + 1,000 would be 13,000, but the label stops at the 12,345 owned and groups by four
// digits. Points show in whole hundreds, so 250 reads 2. Gems stop at 5 instead of 7, and a hidden
// bar leaves its count at 3. A `CLIENT_BET` of 0 must not lead to a division by zero.
TEST_F(HomeScreen, CountersShowNoMoreThanThePlayerHas) {
  Player().m_iMoney = Gold(12'345);
  Bar().SetMoney(12'000);
  Bar().AddMoney(1'000);
  EXPECT_EQ(TextOf("money_num_lab"), "1,2345");
  Bar().SetQuibPoint(250);
  EXPECT_EQ(TextOf("quibPoint_lab"), "2");

  Player().m_iIntegral(5);
  Bar().SetGem(3);
  Bar().AddGem(4);
  EXPECT_EQ(TextOf("gem_num_lab"), "5");
  Bar().SetGem(3);
  Bar().ShowPanel(false);
  Bar().AddGem(1);
  EXPECT_EQ(Bar().m_iGemNum, 3);
  ZQ_GlobalData::CLIENT_BET = 0;
  Bar().SetMoney(5);
  EXPECT_EQ(Bar().GetViewMoney(), 0);
}

// 49 is one short of the 50 that opens room_3. The bet then goes to 50 and back to 1: the mode
// stays open although the bet no longer reaches it, while room_5 stays shut throughout.
TEST_F(HomeScreen, ModesOpenWithTheBetAndNeverLockAgain) {
  Player().m_iGunBetValue = 49;
  Mediator().LbStartPanelH5()->Init();
  RunSeconds(3);
  EXPECT_FALSE(Shows("ZQ_LbStartPanel_H5"));
  Press("return_btn");
  RunSeconds(1);
  EXPECT_FALSE(CanPress("ZQ_LbStartPanel_H5/room_3"));
  EXPECT_EQ(TextOf("m_labArena"), "50倍炮");
  for (const int bet : {50, 1}) {
    Player().m_iGunBetValue = bet;
    Mediator().LbStartPanelH5()->reflashBet();
    EXPECT_TRUE(CanPress("ZQ_LbStartPanel_H5/room_3"));
    EXPECT_FALSE(CanPress("ZQ_LbStartPanel_H5/room_5"));
  }
}

// One tip is lit before the menu makes way and the other is not. Coming back must restore that
// state, and not simply show both.
TEST_F(HomeScreen, LeavingTheChooserBringsTheMenusAndTheirTipsBack) {
  ZQ_LbLeftMenuPanel& menu = *Mediator().LeftMenuPanel();
  menu.carnival_tip_lab->SetVisible(true);
  menu.ChangeView();
  Chooser().SetVisible(true);
  RunSeconds(1);
  EXPECT_FALSE(Shows("setup_btn"));
  Press("return_btn");
  RunSeconds(1);
  EXPECT_TRUE(CanPress("setup_btn"));
  EXPECT_TRUE(CanPress("month_card_btn"));
  EXPECT_TRUE(menu.carnival_tip_lab->gameObject->ActiveSelf());
  EXPECT_FALSE(menu.activity_tip_lab->gameObject->ActiveSelf());
}

// With one button less the strip is 65 narrower. The second press of the double click must not
// fold it again. The back key is used up by folding the strip, so no alert appears.
TEST_F(HomeScreen, TheSettingsStripClosesRanksAndFoldsAtEscapeAndAtAPressElsewhere) {
  ZQ_GlobalData::isFeedBackShow = ZQ_GlobalData::isChangePwdBtnShow = 1;
  ZQ_GlobalData::isOpenExchangeFunc = 0;
  TopMenu().Init();
  EXPECT_EQ(TopMenu().setup_bg_spr2->Width(), 550);
  ZQ_GlobalData::isFeedBackShow = 0;
  TopMenu().Init();
  EXPECT_EQ(TopMenu().setup_bg_spr2->Width(), 485);

  Press("setup_btn");
  Press("setup_btn");  // a double click
  RunSeconds(0.5);
  EXPECT_TRUE(CanPress("exit_btn"));
  PressOver("nickname_lab");
  EXPECT_FALSE(Shows("exit_btn"));
  Press("setup_btn");
  Strike(Key::Back);
  EXPECT_FALSE(Shows("exit_btn"));
  EXPECT_EQ(AlertText(), "");
}

// The bubble lies over other things that can be pressed, so the press goes to whatever is on top
// at that point.
TEST_F(HomeScreen, TheBubbleOverTheBackpackOpensItAndNoRoomBehindIt) {
  constexpr int kCoinBox = 727;
  Player().AddProp(kCoinBox, 1, 0, 0);
  ASSERT_TRUE(Shows("propTip"));
  PressOver("propTip");
  EXPECT_TRUE(RunUntil([] { return Shows("ZQ_LbBackPackPanel"); }));
}

// No page was opened here, so closing also has to work with an empty `m_webView`.
TEST_F(HomeScreen, EachMenuLetsTheWindowCloseAgainAfterItsPage) {
  for (HomeMenu* menu : std::initializer_list<HomeMenu*>{&TopMenu(), Mediator().LeftMenuPanel().Get()}) {
    Player().m_bCanCloseWindow = false;
    menu->HandleWebClose("");
    EXPECT_TRUE(Player().m_bCanCloseWindow);
  }
}

// Each script has a single fault and must leave exactly one error that names it. The last one goes
// past `LeftColumn` and asks the panel itself for a place.
TEST_F(HomeScreen, ALeftColumnsButtonIsRefusedWithTheReason) {
  const std::pair<const char*, const char*> faulty[] = {
      {"LeftColumn.Add('offers', { button = 'LobbyOffersButton_prefab', press = print })", "another feature"},
      {"LeftColumn.Add('mine', { button = 'Misspelt_prefab', press = print })", "no template Misspelt_prefab"},
      {"LeftColumn.Add('mine', { button = 'LobbyOffersButton_prefab', pres = print })", "nothing called pres"},
      {"LeftColumn.Add('mine', { button = 'LobbyOffersButton_prefab', press = 'print' })", "press is a string"},
      {"WidgetManager.GetPanel('ZQ_LbLeftActPanel'):AddBtnObj(12, GameObject.Create('other'))", "the place 12"},
  };
  for (const auto& [script, reason] : faulty) {
    EXPECT_FALSE(RunLobbyScript(script));
    EXPECT_THAT(TakeErrors(), testing::ElementsAre(testing::HasSubstr(reason)));
  }
}

// The mark is checked again after the full list has been opened and closed with the back key, as
// that counts as reading.
TEST_F(HomeScreen, NoticesRunInTheBarAndOpenInFullAndAreMarkedUntilTheyAreRead) {
  EXPECT_TRUE(TextOf("notice_lab").starts_with("欢迎来到海底世界！            捕鱼小贴士"));
  EXPECT_TRUE(Shows("notice_mark_spr"));
  EXPECT_EQ(Preferences::GetString("ZQ_noticeTime3"), Player().m_szNoticeTime) << "the next login marks them again";
  Press("BtnNotice");
  ASSERT_TRUE(RunUntil([] { return Shows("content_lab"); }));
  EXPECT_EQ(Mediator().NoticePanel()->m_listShowNoticeInfo.at(1)->title_lab->Text(), "捕鱼小贴士");
  RunSeconds(0.5);
  Strike(Key::Back);
  RunSeconds(0.5);
  EXPECT_FALSE(Shows("notice_mark_spr"));
}

// The delay is taken back right after the press, so that the second request, 22 seconds later, can
// be answered at once.
TEST_F(HomeScreen, NoticesThatDoNotComeMayBeAskedForAgain) {
  WebRequest::SetLatency(1000);
  Press("BtnNotice");
  WebRequest::SetLatency(0);
  RunSeconds(2);
  EXPECT_TRUE(Shows("ZQ_LbTipsPanel/tipsContent4"));
  RunSeconds(20);
  Press("BtnNotice");
  EXPECT_TRUE(RunUntil([] { return Shows("content_lab"); }));
}

// The list holds one notice with a body of four bytes. Refused are a count of 2 or of INT32_MAX,
// which the bytes can't fill, a length of 5, which runs past the end, and negative values of
// either.
TEST(GameNotice, AListThatDoesNotFitItsBytesIsRefused) {
  const auto parse = [](int count, int length) {
    const Bytes list = XConvert::ToByte(NoticeInfo{count}, NoticeContent{"title", "date", length}, AsBytes("body"));
    return GameNotice::ParseList(hex::EncodeUpper(AsText(list)));
  };
  EXPECT_EQ(parse(1, 4).value().at(0).body, "body");
  for (const auto& [count, length] : {std::pair{2, 4}, {INT32_MAX, 4}, {-1, 4}, {1, 5}, {1, -1}}) {
    EXPECT_FALSE(parse(count, length)) << count << " " << length;
  }
}

// The letters stay and just the indent shrinks, to 8, 4 or 0 in these cases. The total length
// alone doesn't decide: 6 + 24 and 7 + 23 both make 30, yet the second is left as it is. The "a"
// in front makes the tested line the second one.
TEST(GameNotice, IndentsAreFittedLineByLine) {
  const auto line = [](int spaces, int letters) { return std::string(spaces, ' ') + std::string(letters, 'x'); };
  const std::pair<std::string, std::string> cases[] = {
      {line(10, 40), line(8, 40)}, {line(8, 52), line(4, 52)}, {line(6, 50), line(4, 50)},
      {line(5, 50), line(0, 50)},  {line(6, 24), line(4, 24)}, {line(7, 23), line(7, 23)},
  };
  for (const auto& [written, shown] : cases) EXPECT_EQ(GameNotice::Reformat("a\n" + written), "a\n" + shown);
}

}  // namespace
