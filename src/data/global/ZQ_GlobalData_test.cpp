/*
 * Tests the static state and helpers of ZQ_GlobalData: function masks, room switching, small
 * games, tasks, timed offers, layout, stored settings, friends and portraits. Most cases set
 * static members or a local ConfigManager, call the parser or setter and compare what the getters
 * then return. Time is moved by hand through Clock, and Preferences::Reload stands between writing
 * and reading where stored values matter. Within a case the order of the steps counts, since later
 * expectations build on the state left by earlier ones.
 */
#include "data/global/ZQ_GlobalData.h"

#include <sys/wait.h>
#include <unistd.h>

#include "app/CenterServerManage.h"
#include "app/util/TimeUtil.h"
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/GlobalRecords.h"
#include "engine/core/Files.h"
#include "engine/core/Hashes.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Texture.h"
#include "engine/host/Application.h"
#include "engine/host/Preferences.h"
#include "engine/host/Settings.h"
#include "engine/scene/Scene.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "testing/UiTest.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::SizeIs;

namespace {

using Global = ZQ_GlobalData;

class GlobalData : public UiTest {
 protected:
  // Server id and port are derived from the room, so a test can tell which server was picked: room
  // 4 has id 904 and port 7004.
  static std::shared_ptr<FishLobbyInfoDef> Server(int roomId, int16_t enabled) {
    return std::make_shared<FishLobbyInfoDef>(FishLobbyInfoDef{.iServerId = 900 + roomId,
                                                               .szServerIp = "10.0.0.1",
                                                               .iServerPort = 7000 + roomId,
                                                               .iRoomId = roomId,
                                                               .sChecked = enabled,
                                                               .iEndTime = 24});
  }
};

// The two tables run in parallel: a true entry in m_DeprecatedBet takes out the bet at the same
// index. The expected list must be changed along with either table.
TEST_F(GlobalData, BetStepsSkipTheUnevenOnes) {
  std::vector<int> used;
  for (int i = 0; i < Global::kBetCount; ++i) {
    if (!Global::m_DeprecatedBet[i]) used.push_back(Global::m_allBet[i]);
  }
  EXPECT_THAT(used, ElementsAre(1, 2, 3, 4, 5, 10, 20, 30, 40, 50, 80, 100, 200, 300, 400, 500, 800, 1000, 1500, 2000,
                                2500, 3000, 3500, 4000, 4500, 5000, 6000, 7000, 8000, 9000, 10000));
}

TEST_F(GlobalData, FunctionsAreOpenWhenBuildAndServerBothOfferThem) {
  Global::initAppFunc();
  // 501 is 256+128+64+32+16+4+1, so bits 0, 2 and 4 to 8 are set.
  EXPECT_EQ(Global::isAppFuncOpen, 501);
  EXPECT_TRUE(Global::checkIsOpen(FUNC_TYPE_OPEN::CARNIVAL));
  Global::m_iFuncOpenStatus = 0;
  EXPECT_FALSE(Global::checkIsOpen(FUNC_TYPE_OPEN::CARNIVAL));
  EXPECT_EQ(Global::checkIsNeedArena(), 0);
  // Just bit 2, one of the two match functions. The build mask 501 has it as well, which gives -1;
  // with the build mask cut to 1 the server stands alone and the answer is 1.
  Global::m_iFuncOpenStatus = 4;
  EXPECT_EQ(Global::checkIsNeedArena(), -1);
  Global::isAppFuncOpen = 1;
  EXPECT_EQ(Global::checkIsNeedArena(), 1);
}

TEST_F(GlobalData, ShotCheckOrderMustBeAPermutation) {
  Settings::Set("shot_check_order", "7|6|5|4|3|2|1|0");
  Global::initAppFunc();
  // The 8 lies outside 0 to 7 and the 7 is missing, so this order is refused with one error and
  // the reversed one set before stays in force.
  Settings::Set("shot_check_order", "0|1|2|3|4|5|6|8");
  Global::initAppFunc();
  EXPECT_THAT(TakeErrors(), SizeIs(1));
  EXPECT_THAT(Global::rankOrder, ElementsAre(7, 6, 5, 4, 3, 2, 1, 0));
}

TEST_F(GlobalData, SwitchingWithoutAServerLeavesTheRunningRoomAlone) {
  ConfigManager config;
  // An empty builder lets scenes load without any content.
  Scene::SetBuilder([](const std::string&) {});
  // One room type gets an empty server list and the other no entry at all; SwitchRoom has to
  // refuse both with the message and keep the room type.
  config.m_mapFishLobbyInfo[ROOM_GAOJI] = {};
  Global::m_serverRoomType = ROOM_CHUJI;
  Global::SwitchRoom(ROOM_GAOJI);
  Global::SwitchRoom(ROOM_PANDA);
  EXPECT_EQ(Global::m_serverRoomType, ROOM_CHUJI);
  EXPECT_FALSE(Scene::IsLoading());
  EXPECT_EQ(TextOf("messageContent"), "房间暂未开放");

  for (const auto& [type, scene] :
       {std::pair{ROOM_PARTY, "ZQ_Party"}, {ROOM_FOREST, "ZQ_Game"}, {ROOM_PLANE, "ZQ_Game_2D"}}) {
    config.m_mapFishLobbyInfo[type] = {Server(type, 1)};
    Global::SwitchRoom(type);
    // The load needs frames to run before the scene name can be compared.
    RunFrames(2);
    EXPECT_EQ(Global::GetSceneName(), scene);
    EXPECT_TRUE(Global::IsInZQGame());
    EXPECT_EQ(Global::m_serverRoomType, type);
    EXPECT_EQ(Global::m_iPort, 7000u + type);
  }
}

// The base of 100 counts even with an empty pack. Gear 1301 adds 5 and the other two pieces add 7
// together, which shows when 1301 drops out at the end and 107 remains.
TEST_F(GlobalData, BonusesAddUpOverTheGearThatIsHeldAndHasNotExpired) {
  ConfigManager config;
  config.OnCreate({});
  config.LoadConfig();
  GDUtil::init<ZQ_GamePlayerNode, ZQ_GameTableItem, ZQ_GameGlobalParam>(false);
  // The server clock has to be well past 1970, so that rented gear with an end time of 0 counts as
  // expired.
  TimeUtil::serverRealTimeStamp(1'700'000'000);
  Global::YuZhuoAddPercent = 100;
  EXPECT_EQ(Global::GetDailySignAddPercent(), 100);

  auto& gear = GDUtil::GamePlayerNode()->m_packWeapons;
  gear = {{.sPropID = 1301}, {.sPropID = 617}, {.sPropID = 1302}};
  gear[1].sLevel = 2;
  EXPECT_EQ(Global::GetDailySignAddPercent(), 100 + 5 + 7);
  EXPECT_EQ(Global::GetBuyCoinsAddPercent(), 2);
  gear[0].cHaveType = 1;  // rented, until 1970
  EXPECT_EQ(Global::GetDailySignAddPercent(), 100 + 7);
}

TEST_F(GlobalData, SmallGameStateFollowsItsServers) {
  ConfigManager config;
  // Three whole triples, for game 500 and its rooms 3 and 4, followed by a lone 77 that must not
  // be read as a listing.
  Global::gameIds = {500, 2, 100, 50003, 1, 30, 50004, 2, 0, 77};
  // Game 500 is listed, but it counts as closed as long as m_listSmallGameInfo has no record of
  // it.
  EXPECT_EQ(Global::getSmallGameState(500), kSmallGameClosed);
  Global::m_listSmallGameInfo = {{.iGameId = 500, .szGamePackage = "Cards", .iGameState = 1}};
  EXPECT_EQ(Global::getSmallGameState(500), kSmallGameUnlisted);
  // Room key 50003 is listed as open, so the answer comes from the missing server list.
  EXPECT_EQ(Global::getSmallGameState(500, 3), kSmallGameNoServer);
  config.m_mapSmallGameInfo[500] = {Server(3, 0)};
  EXPECT_EQ(Global::getSmallGameState(500), kSmallGameNoServer);
  config.m_mapSmallGameInfo[500].push_back(Server(4, 1));
  EXPECT_EQ(Global::getSmallGameState(500), kSmallGameOpen);
  // The only enabled server belongs to room 4: enough for the game as a whole, not for room 3.
  EXPECT_EQ(Global::getSmallGameState(500, 3), kSmallGameNoServer);
  // The listed state of 50004 comes back unchanged, though room 4 has an enabled server.
  EXPECT_EQ(Global::getSmallGameState(500, 4), 2);
  config.m_mapSmallGameInfo[500][0]->sChecked = 1;
  EXPECT_EQ(Global::getSmallGameState(500, 3), kSmallGameOpen);

  EXPECT_EQ(Global::getSmallGameNeedMoney(500, 3), 30);
  EXPECT_EQ(Global::getSmallGameNeedMoney(77), 0) << "a cut triple";
  EXPECT_EQ(Global::getSmallGameIdFromCenterServerId(904), 500);
  EXPECT_TRUE(Global::getSmallGameInfoByName("Cards"));
  // The running scene isn't called "Cards", so the stored g_iGameId is returned.
  EXPECT_EQ(Global::GetCurrentGameId(), 249);
}

TEST_F(GlobalData, SignInAndRechargeAdvanceTheirFirstTasksAndPassOverUndefinedOnes) {
  // Task 9 has no config and must be passed over. Tasks 1 and 2 share type 1, of which only the
  // first may advance; task 3 has type 10, the one UpdateInfullSign looks for.
  Global::newDailyTasks = {{.iTaskId = 9}, {.iTaskId = 1}, {.iTaskId = 2}, {.iTaskId = 3}};
  Global::newWeekTasks = {{.iTaskId = 9}, {.iTaskId = 1, .iTaskProgress = 4}};
  Global::g_dicNewDailyTaskConfig[1].iTaskType = Global::g_dicNewDailyTaskConfig[2].iTaskType = 1;
  Global::g_dicNewDailyTaskConfig[3].iTaskType = 10;
  Global::g_dicNewWeekTaskConfig[1].iTaskType = 1;
  // Must change nothing. If it counted, the daily task would end at 2 and the weekly one at 6.
  Global::updateMonthSign();  // no reply has come yet
  Global::newDailyTaskInfo = std::make_shared<GetNewDailyTaskInfoResDef>();
  Global::newWeekTaskInfo = std::make_shared<GetNewWeekTaskInfoResDef>();
  Global::updateMonthSign();
  Global::UpdateInfullSign();

  std::vector<int> progress;
  for (const auto& task : Global::newDailyTasks) progress.push_back(task.iTaskProgress);
  EXPECT_THAT(progress, ElementsAre(0, 1, 0, 1));
  EXPECT_EQ(Global::getNewWeekTaskById(1)->iTaskProgress, 5);
}

TEST_F(GlobalData, SuperTaskTextSkipsMalformedParts) {
  // The parts are a head with task and progress, the lottery awards, and then tasks of six fields
  // each.
  Global::ParseSuperTaskInfo("ok_4_20_1|a_309_2|1_2_3_4_5_6|2_2_3_4_5_7|3_2_3_4_5_8");
  // Too few usable parts: the three tasks and the award of the first text must survive.
  Global::ParseSuperTaskInfo("ok_5_0_0|too|few|parts");
  EXPECT_THAT(Global::superTaskConfig, SizeIs(3));
  EXPECT_EQ(Global::superTaskLottConfig.at(0).iAwardID, 309);

  // The short head is skipped, so the progress is still the 20 of the first text. The lists are
  // replaced all the same: no award is valid, and of the tasks only number 7 has six numeric
  // fields.
  Global::ParseSuperTaskInfo("ok_5|1_2|a_b_c|1_2_x_4_5_6|7_2_3_4_5_6");
  EXPECT_EQ(Global::superTaskInfo.progress, 20);
  EXPECT_THAT(Global::superTaskLottConfig, SizeIs(0));
  EXPECT_THAT(Global::superTaskConfig, ElementsAre(testing::Field(&SuperTaskConfig::iTaskId, 7)));

  // Without a count the award is refused. The accepted one also moves superTaskInfo on to task 6
  // and resets its progress.
  EXPECT_FALSE(Global::ParseSuperTaskGetAward("ok_6_310"));
  EXPECT_EQ(Global::ParseSuperTaskGetAward("ok_6_310_3")->iAwardNum, 3);
  EXPECT_EQ(Global::superTaskInfo.iTaskId, 6);
  EXPECT_EQ(Global::superTaskInfo.progress, 0);
}

TEST_F(GlobalData, TheLuckyEndIsInTheZonesSummerTime) {
  // A POSIX zone one hour ahead of UTC in winter and two in summer. It changes the whole process,
  // and tzset makes the C library take it up.
  setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
  tzset();
  constexpr int64_t kInJuly = 1'690'000'000;
  Global::ParseLuckyInfo(fmt::format("{}|", kInJuly));
  // Reading the local fields as if they were UTC exposes the offset: 7200 seconds, the two hours
  // of summer time.
  EXPECT_EQ(Global::luckyEndTime.UtcToUnixMs(), (kInJuly + 7200) * 1000);
}

TEST_F(GlobalData, ASecondLuckyReplyReplacesTheFirst) {
  Global::ParseLuckyInfo("100|1*0_2*0_3*0_4*0_5*0_6*0");
  Global::ParseLuckyInfo("100|1*1_2*0_3*0_4*0_5*0_6*0");
  // Five items instead of six: the end time is taken over, but the items of the second reply stay.
  Global::ParseLuckyInfo("200|1*0_2*0_3*0_4*0_5*0");
  ASSERT_THAT(Global::m_lisLuckyItems, SizeIs(6));
  EXPECT_EQ(Global::m_lisLuckyItems[0].isSold, 1);
  EXPECT_EQ(Global::luckyEndTime.LocalToUnixMs(), 200'000);
  // Six items again, but the fourth has no sold flag. This empties the list instead of leaving the
  // old one.
  Global::ParseLuckyInfo("100|1*0_2*0_3*0_4_5*0_6*0");
  EXPECT_THAT(Global::m_lisLuckyItems, SizeIs(0));
}

TEST_F(GlobalData, ShopDiscountCountsDownInsideItsWindow) {
  // Noon on 10 May 2026, local time. From there to 14:00 the next day is 1 day and 2 hours, and to
  // 12:01:30 it is 90 seconds. A window not yet begun, already over or unreadable, like one ending
  // on day 32, gives an empty text.
  Clock::SetWallMs(DateTime{2026, 5, 10, 12}.LocalToUnixMs());
  const std::pair<const char*, const char*> cases[] = {
      {"2026-5-1$2026-05-11 14:00", "1天02小时"},
      {"2026/5/1 0:00$2026/5/10 12:01:30", "00:01:30"},
      {"2026-5-11$2026-5-12", ""},
      {"2026-5-1$2026-5-9", ""},
      {"2026-5-1$2026-5-32", ""},
      {"soon", ""},
  };
  for (const auto& [window, left] : cases) {
    Global::shopDiscount = window;
    EXPECT_EQ(Global::GetShopDiscountLeftTime(), left) << window;
  }
}

TEST_F(GlobalData, LayoutFollowsTheScreenButTheHalfSizesStay) {
  EXPECT_EQ(Global::GetScreenOffset(), 80);
  EXPECT_EQ(Global::GetScreenDistance(), 256);
  // Asked for before the screen changes and again at the end: the half width is fixed at its first
  // value, while offsets and widths are worked out anew.
  EXPECT_NEAR(Global::g_iScreenW(), 640, 0.01);
  // The corners run from the lower left through the lower right to the upper left.
  EXPECT_THAT(Global::GetPanelPos(250),
              ElementsAre(Vec3(-300, -250, 0), Vec3(300, -250, 0), Vec3(300, 250, 0), Vec3(-300, 250, 0)));

  Screen::SetSize(1024, 768);
  EXPECT_EQ(Global::GetScreenWidth(), 1200);
  EXPECT_TRUE(Global::IsIPad());
  EXPECT_EQ(Global::GetMoveDis(1560, 100), 0);

  Screen::SetSize(2340, 1080);
  EXPECT_TRUE(Global::needChangeBg());
  EXPECT_EQ(Global::GetMoveDis(1440, 100), 100);
  EXPECT_NEAR(Global::GetMoveDis(1800, 100), 60, 0.01);
  EXPECT_NEAR(Global::g_iScreenW(), 640, 0.01);
}

TEST_F(GlobalData, ChannelsNameTheirAccountsAndFiles) {
  // With an agent id alone, the id selects the account name and becomes part of the file name.
  // Once agentType is "qk", the name comes from m_agentName and the file name has no id.
  CenterServerManage::m_iAgentID = 231;
  EXPECT_EQ(Global::agentName(), "Tolk账号");
  EXPECT_EQ(Global::GetPrefsInfoFileName(), "/info_231.ini");
  CenterServerManage::m_agentName = "商店";
  Global::agentType = "qk";
  EXPECT_EQ(Global::agentName(), "商店账号");
  EXPECT_EQ(Global::GetPrefsInfoFileName(), "/info.ini");

  // No package type is defined for 9, so the fallback is returned and an error is logged.
  CenterServerManage::m_iPackageType = 9;
  EXPECT_EQ(Global::GetPackageType(), PACKAGE_TYPE::ORVANE);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("no package type is  9")));
}

TEST_F(GlobalData, IdentityNumbersHideTheBirthDateAndTheLastDigit) {
  // 14 characters fit neither known length and come back unchanged. With 15, the first 6 stay and
  // 9 are hidden; with 18, the first 6 stay, 8 are hidden, 3 stay and the last is hidden.
  EXPECT_EQ(Global::CoverIdNumber("12345678901234"), "12345678901234");
  EXPECT_EQ(Global::CoverIdNumber("123456789012345"), "123456*********");
  EXPECT_EQ(Global::CoverIdNumber("12345678901234567X"), "123456********567*");
}

TEST_F(GlobalData, RefusingThePrivacyTermsQuitsOnlyOnTheLesserButton) {
  // Set once for both rounds, so the confirm button, which must leave it at 1, has to go first.
  // The cancel button writes 0 and quits.
  Preferences::SetInt("private_key", 1);
  for (const auto& [button, quits] : {std::pair{"alert_confirm_btn", false}, {"alert_cancel_btn", true}}) {
    Global::OnRejectPrivacy();
    RunSeconds(20);
    EXPECT_EQ(TextOf("cancel_lab"), "确定");
    Press(button);
    EXPECT_EQ(Application::IsQuitting(), quits);
    EXPECT_EQ(Preferences::GetInt("private_key"), !quits);
  }
}

TEST_F(GlobalData, ModulePathsAreDerivedOnce) {
  CenterServerManage::m_fClientVersion = "1.2.3";
  Global::downloadUrl = "http://first";
  Global::LoadModuleConf();
  // The second call must keep the paths built from the first address, so the new one has no
  // effect.
  Global::downloadUrl = "http://second";
  Global::LoadModuleConf();
  EXPECT_EQ(Global::BUNDLE_VERSION(), "123");
  EXPECT_THAT(Global::MODULE_SOUR_SERVER_FILE_PATH(), testing::StartsWith("http://first/kelvo/"));
}

TEST_F(GlobalData, OnlyTheParentCountsAsTheLauncher) {
  const pid_t bystander = fork();
  // The child only waits for a signal. If pause ever returned, _exit would end it without running
  // the rest of the tests a second time.
  if (bystander == 0) {
    pause();
    _exit(0);
  }
  // This process is a child of the test and not its parent, so CloseLaunchProcess must leave it
  // alone.
  Global::g_hwnd = std::to_string(bystander);
  Global::CloseLaunchProcess();
  kill(bystander, SIGVTALRM);  // comes after SIGTERM, should both be waiting
  int status = 0;
  waitpid(bystander, &status, 0);
  // Had CloseLaunchProcess sent SIGTERM, the child would have died of that signal instead.
  EXPECT_EQ(WTERMSIG(status), SIGVTALRM);
}

TEST_F(GlobalData, ReportsAreRationed) {
  Global::s_lastReportTime = Clock::RealNow();
  // Seconds since the last report sent are 1, 6, 3 and 6. The last round shows that a refused
  // report doesn't restart the wait: counted from the refusal, only 3 seconds would have passed.
  for (const auto& [wait, sent] : {std::pair{1, false}, {5, true}, {3, false}, {3, true}}) {
    Clock::Advance(wait);
    Global::ClientReport("lag");
    EXPECT_EQ(Global::s_lastReportTime == static_cast<float>(Clock::RealNow()), sent);
  }
}

TEST_F(GlobalData, VisibilityIsKeptForEachUserAndVolumesForAll) {
  Global::m_iUserId = 7;
  Global::g_fBgVolum = 0;
  Global::saveSoundNum();
  Global::SetGameBullIsvisible(0);
  Preferences::Reload();
  EXPECT_EQ(Global::GetGameBullIsvisible(), 0);
  // Never set for user 7, so the default of 1 applies.
  EXPECT_EQ(Global::GetGameChatsvisible(), 1);

  Global::m_iUserId = 8;
  // Set to 1 so that the 0 expected below can only come from the preferences, where it was saved
  // while user 7 was current.
  Global::g_fBgVolum = 1;
  Global::initSound();
  EXPECT_EQ(Global::GetGameBullIsvisible(), 1);
  EXPECT_EQ(Global::g_fBgVolum, 0);
}

TEST_F(GlobalData, AReliefStampEndsWithItsUtcDay) {
  Clock::SetWallMs(DateTime{1970, 1, 1, 23, 59, 59}.UtcToUnixMs());
  Global::SetReliefTimestamp(7);
  // Stamps count seconds from the start of year 1; 62,135,596,800 of them lie before 1970, and
  // 86,399 is the last second of the day.
  EXPECT_EQ(Global::GetReliefTimestamp(7), 62'135'596'800 + 86'399);
  EXPECT_EQ(Global::GetReliefTimestamp(8), 0);
  // One second on, the UTC day has changed: reading gives 0 and also deletes the key.
  Clock::Advance(1);
  EXPECT_EQ(Global::GetReliefTimestamp(7), 0);
  EXPECT_FALSE(Preferences::HasKey("ReliefTimestamp7"));
}

TEST_F(GlobalData, HarvestReminderCountsWholeSeconds) {
  Clock::SetWallMs(1'800'000'000'000);
  EXPECT_EQ(Global::GetPetHarvestLeftTime(), 0);
  Global::SetPetHarvestTips(10);
  EXPECT_TRUE(Global::GetPetHarvestTips());
  // 1.5 seconds remain, which is reported as 1. After 5 more the harvest is past and the answer
  // stays at 0.
  Clock::Advance(8.5);
  EXPECT_EQ(Global::GetPetHarvestLeftTime(), 1);
  Clock::Advance(5);
  EXPECT_EQ(Global::GetPetHarvestLeftTime(), 0);
  // Turning the reminder off leaves the harvest time stored, so it is the flag that makes the
  // getter false.
  Global::SetPetHarvestTips(-1);
  EXPECT_FALSE(Global::GetPetHarvestTips());
}

std::vector<int> Ids(const std::vector<std::shared_ptr<FriendInfoDetail>>& friends) {
  std::vector<int> ids;
  for (const auto& detail : friends) ids.push_back(detail->iUserId);
  return ids;
}

// Fields are token, name, icon address and user id. The list holds a user's own record (id 7), one
// with a field too many, a second record for id 1, an id that is no number and a record that is
// too short.
constexpr const char* kFriends =
    "a,阿 海+%,http://p?a&s=40,1|b,Bo,,2|me,Me,,7|c,Cy,,3,extra|d,Again,,1|e,Bad,,x|f,Short,4";

TEST_F(GlobalData, FriendsAreRankedAndBadRecordsCostOnlyThemselves) {
  Global::m_iUserId = 7;
  ASSERT_TRUE(Global::ParseFriendInfoBase(kFriends));
  // An empty text is refused and leaves the friends already parsed in place.
  EXPECT_FALSE(Global::ParseFriendInfoBase(""));
  EXPECT_THAT(Ids(Global::m_listFriendLobbyInfoDetail), ElementsAre(1, 2, 3));
  EXPECT_EQ(Global::m_mapFriendInfoDetail.at(1)->szIconUrl, "http://p?a&s=100");

  // User 99 is no friend. The unreadable level of user 1 doesn't stop the money of 5 from being
  // taken, and 5,000,000,000 shows that money needs more than 32 bits.
  EXPECT_EQ(Global::ParseFriendInfoGameData("99,1,1,0|1,5,x,0|2,5000000000,9,0|3,7,30"), 1);
  EXPECT_THAT(Ids(Global::m_listFriendLobbyInfoDetail), ElementsAre(3, 2, 1));
  EXPECT_EQ(Global::m_mapFriendInfoDetail.at(1)->iMoney, 5);
  EXPECT_EQ(Global::m_mapFriendInfoDetail.at(2)->iMoney, 5'000'000'000);
  EXPECT_EQ(Global::topFriends.at(0).nickName.Get(), "Cy");
  EXPECT_EQ(Global::ParseFriendInfoGameData("1,5,99,0"), 0) << "three of three stay as they are";

  Global::ParseFriendAquariumInfo("2,8,1|3,4,1");
  EXPECT_THAT(Ids(Global::m_listFriendAquariumInfoDetail), ElementsAre(1, 2, 3));
  Global::ParseAquariumOperationInfo("3,2");
  EXPECT_THAT(Ids(Global::m_listFriendAquariumInfoDetail), ElementsAre(2, 3, 1));
  EXPECT_EQ(Global::m_mapFriendInfoDetail.at(3)->iOperationTimes, 2);
}

TEST_F(GlobalData, SavedFriendsComeBackAndGoStale) {
  EXPECT_TRUE(Global::CheckGetFriendInfoBase());
  Global::SaveFriendInfoBase(kFriends);
  Global::SaveFriendInfoGameData("1,5,12,0");
  Preferences::Reload();
  // One second short of four hours the game data is still fresh, while the base data, with its
  // shorter term, is already due.
  Clock::Advance(14399);
  EXPECT_TRUE(Global::CheckGetFriendInfoBase());
  EXPECT_FALSE(Global::CheckGetFriendInfoGameData());
  Clock::Advance(1);
  EXPECT_TRUE(Global::CheckGetFriendInfoGameData());

  Global::LoadLocalFriendInfo();
  // The space, plus and percent signs must come through saving and loading unchanged.
  EXPECT_EQ(Global::m_mapFriendInfoDetail.at(1)->szNickName, "阿 海+%");
  EXPECT_EQ(Global::m_mapFriendInfoDetail.at(1)->iLevel, 12);
}

TEST_F(GlobalData, ATokenCannotAddFieldsToTheFriendAddress) {
  Global::m_szUserToken = "a&pid=1#";
  // Escaping keeps the token a single value: a raw & would start a second pid field, and a raw #
  // would cut off the rest of the address.
  EXPECT_THAT(Global::GetFriendUrl(), testing::EndsWith("userId=0&userToken=a%26pid%3D1%23&pid=11"));
}

TEST_F(GlobalData, PortraitAddressesSurviveARestartWhole) {
  Global::ParseUserIconUrl(std::vector{9});
  // Only the first comma separates, so address 1 keeps its ",40". Two records are malformed,
  // "null" isn't saved, and the second address for user 1 is refused.
  Global::ParseUserIconUrl("1,http://p/40,40|broken|x,y|2,null|3,c|1,second");
  EXPECT_EQ(Global::GetUserIconUrl(9), "");
  EXPECT_EQ(files::Read(files::DataFolder() / "UserIconUrl.txt"), "1,http://p/40,40\n3,c\n");

  // Stands in for a restart: only what is in the file can come back, so user 9 with its blank
  // address is unknown.
  Global::g_dicUserIconUrl.clear();
  Global::InitUserIconDic();
  EXPECT_EQ(Global::GetUserIconUrl(1), "http://p/40,40");
  EXPECT_EQ(Global::GetUserIconUrl(9), std::nullopt);
}

TEST_F(GlobalData, AnAnimatedPortraitGivesAllItsFrames) {
  // One pixel with the colours red and blue, shown in that order.
  const std::string gif = *hex::Decode(
      "47494638396101000100800000ff00000000ff"
      "21f904000a0000002c0000000001000100000202440100"
      "21f904000a0000002c00000000010001000002024c01003b");
  const auto frames = Global::GifToTextureByCS(gif);
  ASSERT_THAT(frames, SizeIs(2));
  EXPECT_EQ(frames[0]->Pixel(0, 0), Color::Rgb(0xff0000));
  EXPECT_EQ(frames[1]->Pixel(0, 0), Color::Rgb(0x0000ff));
  // Text that is no picture gives one null frame, not an empty list.
  EXPECT_THAT(Global::GifToTextureByCS("no picture"), ElementsAre(nullptr));
}

}  // namespace
