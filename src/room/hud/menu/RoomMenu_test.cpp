/*
 * Drives the room's folding menu and the panels it opens as a player would, by pressing named
 * buttons and letting time run. Choose is the common path: it unfolds the menu if needed and
 * presses one entry. The tests cover folding, leaving, switching rooms, the pay table and the
 * settings. Several of them rewrite the room's attributes or the globals first, which must happen
 * before the panel concerned is opened.
 */
#include "app/sound/SoundManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/host/Preferences.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_OptionPanel.h"
#include "testing/InRoom.h"

namespace {

using testing::HasSubstr;
using Global = ZQ_GlobalData;

class RoomMenu : public InRoom {
 protected:
  static ZQ_OptionPanel& Menu() { return *ZQ_UIMediator::Instance()->OptionPanel(); }
  static void Choose(std::string_view button) {
    RunSeconds(1);
    // The arrow also folds an open menu, so it is pressed only when the menu is closed.
    if (!Menu().m_bExtend) Press("arrowControl");
    RunSeconds(0.3);
    Press(button);
    RunSeconds(0.5);
  }
  static std::string InCell(const std::string& cell, std::string_view label) {
    return Find(cell)->FindDeep(label)->Get<UILabel>()->Text();
  }
};

TEST_F(RoomMenu, FoldsTenSecondsAfterTheLastTouch) {
  const auto touch = [] {
    Choose("switch_btn");
    Press("ZQ_RoomSwitchPanel/dialog/close_btn");
  };
  Press("arrowControl");
  RunSeconds(1);
  EXPECT_FALSE(Menu().m_bExtend);
  // No time runs between the two presses. Taken as two separate toggles they would leave the menu
  // folded again.
  for (int half = 0; half < 2; ++half) Press("arrowControl");
  EXPECT_TRUE(Menu().m_bExtend) << "a double click opens it, too";
  touch();
  RunSeconds(8);
  // The second touch starts the count anew. Counted from the first one, the ten seconds would be
  // over long before the nine that follow have passed.
  touch();
  RunSeconds(9);
  EXPECT_TRUE(CanPress("leave_btn"));
  RunSeconds(1);
  EXPECT_FALSE(CanPress("leave_btn"));

  Press("arrowControl");
  RunSeconds(9.7);
  // The press begins at 9.7 seconds and lasts beyond the tenth. The fold must not take the button
  // away from under it.
  Drag("fish_table_btn", Vec2(0), 40);  // a slow click
  EXPECT_TRUE(Shows("ZQ_AwardFishPanel"));
}

TEST_F(RoomMenu, GivesWayToTheFirstShot) {
  ASSERT_TRUE(Menu().m_bExtend);
  for (const bool down : {true, false}) {
    Input::FeedPointer({640, 360}, down);
    RunSeconds(0.5);
  }
  EXPECT_FALSE(CanPress("leave_btn"));
}

TEST_F(RoomMenu, LeavesOnlyWhenThePlayerConfirms) {
  Choose("leave_btn");
  AnswerAlert("alert_cancel_btn");
  EXPECT_NE(Scene::ActiveName(), kLobbyScene);
  Me().m_iOnlineGiftState = 1;
  Choose("leave_btn");
  EXPECT_THAT(AlertText(), HasSubstr("在线奖励"));
  // In this alert the cancel button is the one that leads to the lobby, unlike in the plain
  // question above, where it keeps the player in the room.
  Press("alert_cancel_btn");
  EXPECT_TRUE(RunUntil([] { return Scene::ActiveName() == kLobbyScene; }));
}

TEST_F(RoomMenu, WhoStaysForTheBonusTimeIsNotSentOnLater) {
  Params().m_iRoomType = ROOM_CAISHEN;
  Global::g_iHBRState = 1;
  Global::g_iHBRPower = 2;
  // The empty entry stands for no answer at all: the alert is left to run out. Both globals are
  // set again in each round, so each way of staying has to clear them itself.
  for (const std::string answer : {"alert_confirm_btn", "alert_cance_top_btn", ""}) {
    Global::ifEnterNextLevelRoom = true;
    Global::strLastEnterSmallGameModule = "cards";
    Menu().LeaveGame(false);
    EXPECT_THAT(AlertText(), HasSubstr("200%"));
    answer.empty() ? RunSeconds(10.5) : AnswerAlert(answer);
    EXPECT_FALSE(Global::ifEnterNextLevelRoom) << answer;
    EXPECT_EQ(Global::strLastEnterSmallGameModule, "") << answer;
  }
}

TEST_F(RoomMenu, ASwitchNeedsGoldWithinTheRoomsLimits) {
  EXPECT_TRUE(Menu().CheckSwitchRoom());
  ZQ_RoomProfiles::GetRoomAttri(ROOM_CHUJI)->m_iInitiativeGoldMin = 100;
  // With a minimum of 100, the amounts 0 and 99 are both too low, yet having nothing gets its own
  // wording. The last amount exceeds the upper limit.
  const std::pair<int64_t, const char*> refusals[] = {
      {0, "金币不足"}, {99, "金币需要大于"}, {2'000'000'001, "金币高于"}};
  for (const auto& [gold, text] : refusals) {
    Me().SetRealGold(gold);
    EXPECT_FALSE(Menu().CheckSwitchRoom());
    EXPECT_THAT(AlertText(), HasSubstr(text));
    AnswerAlert();
  }
}

TEST_F(RoomMenu, ThePayTableListsTheDearestFishFirstAndFillsItsRows) {
  constexpr int kCroaker = 1, kClownfish = 8, kWhiteShark = 28, kGoldDragon = 51;
  RoomAttribute& room = *ZQ_RoomProfiles::GetRoomAttri(ROOM_CHUJI);
  room.m_listFloatFishId.clear();
  room.m_listSpeFishId = {kWhiteShark, kGoldDragon};
  room.m_listAwardFishID = {kWhiteShark};
  // Fifteen equal cheap fish come before the dearer one, so the clownfish can only reach the
  // second cell by sorting.
  room.m_listNormalFishId.assign(15, kCroaker);
  room.m_listNormalFishId.push_back(kClownfish);
  Choose("fish_table_btn");
  SavePicture("pay_special");
  EXPECT_FALSE(Shows("bossFishButton"));
  EXPECT_EQ(InCell("specialFish_tab/1_0", "Name"), "金龙");
  Press("normalFishButton");
  RunSeconds(0.2);
  SavePicture("pay_normal");
  EXPECT_FALSE(Shows("specialFish_tab"));
  EXPECT_EQ(InCell("normalFish_tab/0_0", "Name"), "大白鲨");
  EXPECT_EQ(InCell("normalFish_tab/0_1", "Name"), "小丑鱼");
  EXPECT_EQ(InCell("normalFish_tab/4_0", "Name"), "小黄鱼");
  // One award fish and sixteen plain ones make 17 cells, and placeholders complete the fifth row
  // of four.
  EXPECT_EQ(Find("normalFish_tab")->ChildCount(), 20);

  // The list is scrolled away and closed on the plain fish, so reopening has to restore both the
  // first tab and the scroll position.
  Drag("normalFish_tab/1_1", {0, 200});
  Press("cancel_btn");
  Choose("fish_table_btn");
  EXPECT_TRUE(Shows("specialFish_tab"));
  EXPECT_EQ(Find("fishTypeScrollView")->LocalPosition(), Vec3(0));
}

TEST_F(RoomMenu, ThePayTableOfARoomWithPlainFishAloneOpensOnThem) {
  RoomAttribute& room = *ZQ_RoomProfiles::GetRoomAttri(ROOM_CHUJI);
  // With floating and special fish both gone, two tabs are removed in turn and the plain fish are
  // what remains to open on.
  room.m_listFloatFishId.clear();
  room.m_listSpeFishId.clear();
  Choose("fish_table_btn");
  EXPECT_TRUE(Shows("normalFish_tab/0_0"));
  EXPECT_FALSE(Shows("specialFishButton"));
}

TEST_F(RoomMenu, FloatingBossesComeFirstAndLeaveTheAwardFish) {
  RoomAttribute& room = *ZQ_RoomProfiles::GetRoomAttri(ROOM_CHUJI);
  constexpr int kWhiteShark = 28, kLongDragon = 186;
  room.m_listAwardFishID = {kWhiteShark, 49, 50};
  room.m_listFloatFishId = {49, 50, kLongDragon};
  for (const int id : room.m_listFloatFishId) {
    // The bets grow with the id, so 186 has the highest maximum, 1860, and must come first
    // although it is listed last.
    room.m_dicFloatMinBet[id] = id;
    room.m_dicFloatMaxBet[id] = id * 10;
  }
  Choose("fish_table_btn");
  SavePicture("pay_boss");
  EXPECT_TRUE(Shows("boss2Fish_tab"));
  EXPECT_EQ(InCell("bossFish_tab/0_0", "BetValue"), "186-1860");
  EXPECT_LT(Find("bossFish_tab/0_0")->FindDeep("spr")->Get<UISprite>()->Width(), 440) << "it sticks out of its card";
  // Two of the three bosses go to the upper table. The third is joined by five placeholders to
  // make two rows of three.
  EXPECT_EQ(Find("boss2Fish_tab")->ChildCount(), 6);
  Press("normalFishButton");
  // 49 and 50 are struck from the award fish because they float, which leaves the shark in front.
  EXPECT_EQ(InCell("normalFish_tab/0_0", "Name"), "大白鲨");
}

TEST_F(RoomMenu, SettingsActAtOnceAndAreKept) {
  Global::canChat = 1;
  Choose("music_btn");
  EXPECT_TRUE(Shows("bull_open_spr"));
  Press("bull_close_btn");
  Press("eff_close_btn");
  Press("Slider_Music");
  SavePicture("settings");
  EXPECT_FALSE(Shows("bull_open_spr"));
  EXPECT_TRUE(Shows("eff_close_spr"));
  EXPECT_TRUE(Shows("chat_open_spr"));
  EXPECT_NEAR(SoundManager::GetInstance().MUSIC_VOLUME(), 0.5, 0.02);
  EXPECT_EQ(Global::g_f2DEffVolum, 1);

  Press("ZQ_GameSettingsPanel/dialog/close_btn");
  RunSeconds(0.5);
  // The preferences are read afresh, so the checks below see what was stored and not what was
  // still in memory.
  Preferences::Reload();
  EXPECT_FALSE(Shows("ZQ_GameSettingsPanel"));
  EXPECT_EQ(Global::GetGameBullIsvisible(), 0);
  EXPECT_NEAR(Preferences::GetFloat("music_volume"), 0.5, 0.02);
}

}  // namespace
