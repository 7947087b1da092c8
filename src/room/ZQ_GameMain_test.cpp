/*
 * Plays the room from entry to exit against a test server. Tests under RoomMain begin inside a
 * room, while those under RoomStart begin before one and can so watch or disturb the loading.
 * Together they cover the ways in and out, the stacking of cameras, the script bridge and the
 * offer of a lower quality. Keys, pauses and the clock are driven by hand, and state is read from
 * the globals that the room and lobby share.
 */
#include "app/CenterServerManage.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/host/Application.h"
#include "engine/host/Device.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Scene.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "login/ZQ_LoadingRoot.h"
#include "net/session/GDUtil.h"
#include "net/session/SessionMessages.h"
#include "room/FPSChecker.h"
#include "room/camera/CameraService.h"
#include "room/camera/ZQ_CameraMediator.h"
#include "room/net/ZQ_GameLogicCommand.h"
#include "script/LuaManager.h"
#include "testing/InRoom.h"
#include "trade/offers/ZQ_GameLuaBrige.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using Global = ZQ_GlobalData;
using RoomMain = InRoom;
using RoomStart = BeforeRoom;

// Lists the stack on m_mainCamera from back to front, which holds the overlays only in a flat
// room, where that camera is the base.
std::vector<std::string> Overlays() {
  std::vector<std::string> names;
  const GameObject& base = *ZQ_GameMain::GetInstance()->m_mainCamera->gameObject;
  for (const Ref<Camera>& camera : base.Get<AdditionalCameraData>()->cameraStack) names.push_back(camera->Name());
  return names;
}

TEST_F(RoomMain, LeavesByTheBackKeyAndIsEnteredAfresh) {
  EXPECT_EQ(Me().GetRealGold(), Global::g_iMoney);
  // The session token must not turn up in the log.
  EXPECT_FALSE(Logged(user.token));
  // Both sides are milliseconds of local time, so they may differ by a minute.
  EXPECT_NEAR(Global::connectNeedTime, ticks::LocalNow() / ticks::kPerMs, 60'000);
  const Ref<ZQ_GamePlayerNode> first = &Me();
  // Set in the room's player alone, so 1234 can reach the global only if leaving hands the money
  // back.
  Me().SetRealGold(1234);
  Strike(Key::Back);
  RunSeconds(0.5);
  Press("alert_confirm_btn");
  ASSERT_TRUE(RunUntil([] { return !ZQ_GameMain::GetInstance(); }));
  EXPECT_EQ(Global::g_iMoney, 1234);
  ASSERT_TRUE(RunUntil(LobbyTakesInput));
  EXPECT_FALSE(ZQ_GameContain::Instance());

  AwaitReplies();
  EnterRoom();
  EXPECT_NE(&Me(), first.Get());
  EXPECT_TRUE(RunUntil([] { return !Driver().GetFishs().empty(); }));
}

TEST_F(RoomMain, TheNextRoomKnowsWhatWasSpentInTheLast) {
  Me().m_iQuibPoint(77);
  // The test already stands in a room, so this goes from one room to another.
  EnterRoom(ROOM_GAOJI);
  EXPECT_EQ(Me().m_iQuibPoint(), 77);
}

TEST_F(RoomStart, TheBackKeyWaitsForTheLoadingScreenAndSparesOneAgent) {
  BeginToEnterRoom();
  // Slow answers keep the loading screen up while the key is struck.
  server.DelayAnswers(1);
  RunFrames(3);
  Strike(Key::Back);
  EXPECT_EQ(AlertText(), "");
  server.DelayAnswers(0);
  ASSERT_TRUE(RunUntil([] { return Global::canChangeScence == 1; }));
  // The loading has ended by now, so only the agent's id can keep the question away.
  CenterServerManage::m_iAgentID = 204;
  Strike(Key::Back);
  EXPECT_EQ(AlertText(), "");
}

TEST_F(RoomStart, TheLoadingScreenCoversEveryFrameOfBothWays) {
  // Goes on frame by frame until canChangeScence turns 1, and demands an active loading screen
  // before each step.
  const auto expectCover = [] {
    for (; Global::canChangeScence != 1; RunFrames(1)) ASSERT_TRUE(Global::LoadingRoot()->gameObject->ActiveSelf());
  };
  BeginToEnterRoom();
  expectCover();
  Main().ReturnLobby();
  // The old room has to be gone before the flag is read again. It may still be 1 from the entry,
  // and the loop would then check nothing.
  ASSERT_TRUE(RunUntil([] { return !ZQ_GameMain::GetInstance(); }));
  expectCover();
}

TEST_F(RoomStart, TheRoomIsSeenOnceItsFishAreThereAndTheGunShowsItsBet) {
  EnterRoom();
  // No frame runs after EnterRoom returns, so fish and bet must be there the moment the room is
  // seen.
  EXPECT_FALSE(Driver().GetFishs().empty());
  EXPECT_EQ(TextOf("part_0/bet_bg/bet_lab"), std::to_string(Me().m_iCurBetValue));
}

TEST_F(RoomStart, StartedDirectlyItConnectsAsTheTestAccount) {
  // Each exchange moves the value over and clears the global one, which leaves the state of a room
  // scene opened without a login.
  CenterServerManage::m_iUserId = std::exchange(Global::m_iUserId, 0);
  CenterServerManage::m_szUserToken = std::exchange(Global::m_szUserToken, "");
  CenterServerManage::m_s_strServerIP = "127.0.0.1";
  CenterServerManage::m_s_iPort = server.FindRoom(ROOM_CHUJI)->port;
  Global::m_serverRoomType = ROOM_CHUJI;
  Scene::Load(kFlatRoomScene);
  RunFrames(2);
  EXPECT_TRUE(RunUntil([] { return Me().m_bUdpLoginSuccess; }));
}

TEST_F(RoomStart, AFailedDownloadLeadsBackToTheLobbyWithAllThatOneHad) {
  user.account.energy = 12'345;
  EnterRoom();
  // Read before the switch, since the player of this room goes with it.
  const int reliefs = Me().m_iCanReliefCount;
  Global::SwitchRoom(ROOM_PARTY);
  ASSERT_TRUE(RunUntil([] { return Params().m_iRoomType == ROOM_PARTY; }));
  // Stops the real loading, so that it cannot report a result of its own beside the failure given
  // next.
  Main().StopAllRoutines();
  Main().OnModuleDownloadOver(false);
  EXPECT_EQ(TextOf("LabelAlertContent"), "网络异常，请重试");
  RunSeconds(4);
  // The set-up that makes the manager was not reached, so the way back has to work without it.
  EXPECT_FALSE(Main().BackGroundManager());
  ASSERT_TRUE(RunUntil(LobbyTakesInput));
  EXPECT_EQ(std::tuple(Player().CurEnergy(), Player().m_iRemainReceiveTimes), std::tuple(12'345, reliefs));
}

TEST_F(RoomStart, WhoeverIsKickedOutBeforeTheLoadingEndsReadsWhy) {
  BeginToEnterRoom();
  // If the loading were already over, the rest would prove nothing.
  ASSERT_NE(Global::canChangeScence, 1);
  ZQ_GameLogicCommand::GetInstance()->HandleInsideMsg(SessionMessages::KICK_OUT_SERVER_MSG_COMMAND,
                                                      Value::ListOf("您被管理员踢出!", 4));
  EXPECT_EQ(AlertText(), "您被管理员踢出!");
  EXPECT_EQ(Global::canChangeScence, 1) << "the loading screen lies over it";
}

TEST_F(RoomMain, APendingReturnIsTakenWhenTheLoadingEnds) {
  // Stands for a return asked for during loading. It must be cleared when taken, or the end of the
  // next loading would send the player back again.
  Global::NEED_CUT_DOWN_WHEN_LINK_SUCCESS = true;
  Main().delayDestory();
  EXPECT_TRUE(RunUntil(LobbyTakesInput));
  EXPECT_FALSE(Global::NEED_CUT_DOWN_WHEN_LINK_SUCCESS);
}

TEST_F(RoomMain, MoreThanFiveMinutesInTheBackgroundEndTheSession) {
  // Both sides of the limit: 300,000 ms keeps the room, and one millisecond more loads another
  // scene. The clock is moved instead of waiting.
  for (const int awayMs : {300'000, 300'001}) {
    Application::SetPaused(true);
    Clock::SetWallMs(Clock::WallMs() + awayMs);
    Application::SetPaused(false);
    EXPECT_EQ(Scene::IsLoading(), awayMs > 300'000);
  }
}

TEST_F(RoomMain, TheDesktopEditionAsksBeforeItsWindowCloses) {
  // Other platforms let the window close without a question.
  Device::platform = RuntimePlatform::Windows;
  Application::RequestQuit();
  EXPECT_FALSE(Application::IsQuitting());
  EXPECT_NE(AlertText(), "");
  ZQ_GameMain::m_bQuitAllGame = true;
  Application::RequestQuit();
  EXPECT_TRUE(Application::IsQuitting());
}

TEST_F(RoomMain, ExtraCamerasAreStackedWhileSomeoneNeedsThem) {
  ZQ_CameraMediator& cameras = *Main().m_cm;
  // Requests are counted and the count stops at zero. These four lead through 0, 1, 2 and 1, so
  // the top camera stays. Had the first gone down to -1, the last would end at 0 and hide it.
  cameras.onTopChange(false);
  cameras.onTopChange(true);
  cameras.onTopChange(true);
  cameras.onTopChange(false);
  cameras.onBottomChange(true);
  RunFrames(2);
  EXPECT_THAT(Overlays(), ElementsAre("Bottom", "Middle", "Top", "FishGunCamera", "UICamera"));

  // Brings the count for the top camera from 1 to 0, so it leaves the stack.
  cameras.onTopChange(false);
  cameras.onBottomChange(false);
  cameras.onBottomChange(true);  // before the switch that waits
  RunFrames(2);
  EXPECT_THAT(Overlays(), ElementsAre("Bottom", "Middle", "FishGunCamera", "UICamera"));
  EXPECT_FALSE(Main().m_topCamera->gameObject->ActiveSelf());
}

TEST_F(RoomMain, AFishBringsItsOwnCameraOnce) {
  const Ref<Camera> own = GameObject::Create("Own")->Add<Camera>();
  EventTypes::FishCameraChangeEvent change;
  change.obj = own;
  // Between the interface at 10 and the gun at 15, so the new camera must stand between those two
  // in the stack.
  change.depth = 12;
  change.add = true;
  // A camera without AdditionalCameraData is reported and not stacked.
  EventUtils::Dispatch(change);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("Additional camera data not found")));
  own->gameObject->Add<AdditionalCameraData>();
  EventUtils::Dispatch(change);
  // The same request again must not stack the camera twice.
  EventUtils::Dispatch(change);
  EXPECT_THAT(Overlays(), ElementsAre("Middle", "FishGunCamera", "Own", "UICamera"));

  const auto processes = [](std::string_view name) { return Find<AdditionalCameraData>(name)->renderPostProcessing; };
  QualityManager::ChangeQualityLevel(QualityLevel::Medium);
  // Medium leaves post-processing to the interface's camera alone, and low takes it from that one
  // as well.
  EXPECT_TRUE(processes("UICamera") && !processes("Own") && !processes("FishMainCamera"));
  QualityManager::ChangeQualityLevel(QualityLevel::Low);
  EXPECT_FALSE(processes("UICamera"));

  ICameraService& service = *ServiceLocator::Current->Get<ICameraService>();
  // Removing the base must take its overlays along.
  service.RemoveCamera(Main().m_mainCamera);
  EXPECT_FALSE(service.IsContainsCamera(own));
  EXPECT_THAT(Overlays(), ElementsAre());
}

TEST_F(RoomMain, TheBridgeOffersOnlyWhatItsScriptHas) {
  ZQ_GameLuaBrige& bridge = *ZQ_GameLuaBrige::GetInstance();
  EXPECT_EQ(bridge.luaTable.Get("roomType").As<int>(), ROOM_CHUJI);
  // The table has none of these functions yet, so the calls answer false and cancelPop passes
  // quietly.
  EXPECT_FALSE(bridge.showLuaMoneyCrgeNew(1));
  EXPECT_FALSE(bridge.checkNeedGetWeapon());
  bridge.cancelPop();

  LuaManager::GetInstance().LuaEnv()->Compile(R"(
    local script = ...
    function script:ShowMoneyCrgeNew(kind) self.kind = kind end
    function script:CheckNeedGetWeapon() return true end)")(bridge.luaTable);
  // Functions added to the table count only after this call.
  bridge.OnBindLuaTableEnd();
  EXPECT_TRUE(bridge.showLuaMoneyCrgeNew(7));
  EXPECT_TRUE(bridge.checkNeedGetWeapon());
  Params().m_iRoomType = ROOM_MACHINE;
  // In this room type the bridge refuses before it reaches the script, so kind below is still 7
  // and not 8.
  EXPECT_FALSE(bridge.showLuaMoneyCrgeNew(8));
  EXPECT_EQ(bridge.luaTable.Get("kind").As<int>(), 7);
}

TEST_F(RoomMain, ASlowDeviceIsOfferedTheLowQualityOnce) {
  // Frames of 0.1 seconds make ten a second, so 22 seconds are 220 frames.
  const auto crawl = [](int seconds) {
    for (int frame = 0; frame < seconds * 10; ++frame) Frame::RunSimulated(0.1);
  };
  QualityManager::ChangeQualityLevel(QualityLevel::Medium);
  crawl(22);
  EXPECT_EQ(AlertText(), "");
  QualityManager::ChangeQualityLevel(QualityLevel::High);
  crawl(5);
  // A pause and return in between must not prevent the offer.
  for (const bool paused : {true, false}) Application::SetPaused(paused);
  crawl(21);
  EXPECT_THAT(AlertText(), HasSubstr("帧率过低"));
  // Nobody answers, yet within six seconds the low quality is taken.
  crawl(6);
  EXPECT_EQ(QualityManager::GetCurrentQuality(), QualityLevel::Low);
  QualityManager::ChangeQualityLevel(QualityLevel::High);
  crawl(22);
  EXPECT_EQ(AlertText(), "");

  // A quality the player has chosen must not be questioned, even in a room entered afresh.
  Global::SetQualityIsMagnificent(true);
  LeaveRoom();
  EnterRoom();
  crawl(25);
  EXPECT_EQ(AlertText(), "");
}

TEST_F(RoomMain, TheOfferOfLowQualityWaitsForShowsAndWindowsAndIsRefusedForGood) {
  const auto crawl = [](int seconds) {
    for (int frame = 0; frame < seconds * 10; ++frame) Frame::RunSimulated(0.1);
  };
  // While this is set the offer is held back, although the frame rate has long been low enough.
  Me().m_bSupport = true;
  crawl(25);
  EXPECT_EQ(AlertText(), "");
  ShowAlert("购买锁定？");
  Me().m_bSupport = false;
  crawl(1);
  // The offer must not replace a question that is already open.
  EXPECT_EQ(AlertText(), "购买锁定？");
  AnswerAlert();
  crawl(1);
  // By now the offer has followed the answered question. Refusing it keeps the high quality and
  // does not count as a choice of quality.
  AnswerAlert("alert_cancel_btn");
  EXPECT_EQ(QualityManager::GetCurrentQuality(), QualityLevel::High);
  EXPECT_FALSE(QualityManager::IsChosen());

  LeaveRoom();
  EnterRoom();
  // The refusal holds beyond the room in which it was given.
  crawl(25);
  EXPECT_EQ(AlertText(), "");
}

}  // namespace
