/*
 * Plays the lobby as a user would and checks what shows, what sounds and which scene is active.
 * InLobby tests start inside the lobby, while BeforeLobby tests first set up the server or the
 * globals and then load the scene themselves. Time moves through RunSeconds and RunUntil, so the
 * order of waits and key strokes is part of each test.
 */
#include "lobby/scene/ZQ_LobbyMain.h"

#include "app/CenterServerManage.h"
#include "app/sound/SoundManager.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/host/Preferences.h"
#include "engine/scene/Scene.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbBgPanel.h"
#include "lobby/panels/ZQ_LbTestPanel.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "login/ZQ_LoadingRoot.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "net/InsideMsgUtil.h"
#include "net/records/lobby/InventoryKinds.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/LuaManager.h"
#include "testing/InLobby.h"

using global_data::UserKey;
using testing::HasSubstr;

namespace {

ZQ_LobbyMain& Main() { return *ZQ_LobbyMain::GetInstance(); }
bool LoadingShows() { return ZQ_GlobalData::LoadingRoot()->gameObject->ActiveSelf(); }

TEST_F(InLobby, OpensOnTheSeaWithMusic) {
  EXPECT_FALSE(LoadingShows());
  EXPECT_TRUE(Shows("ZQ_LbBgPanel"));
  EXPECT_EQ(SoundManager::GetInstance().GetPlayingMusicName(), "zq_bg");
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  EXPECT_EQ(LuaManager::GetInstance().LuaEnv()->DoString("return Bugfix_StartUp.client.user").at(0), user.account.id);

  for (const bool dim : {true, false}) {
    Mediator().BgPanel()->PlayDimBg(dim);
    RunSeconds(1);
    EXPECT_EQ(Mediator().BgPanel()->bg_dim->ActiveSelf(), dim);
    EXPECT_NE(Mediator().BgPanel()->bg_lobby->ActiveSelf(), dim);
    SavePicture(dim ? "lobby_dim" : "lobby");
  }
}

TEST_F(BeforeLobby, WhoeverOnlyPassesThroughHearsNoMusic) {
  // The recorder counts starts, so music that began and was stopped before the next scene would be
  // noticed too.
  SoundRecorder ears;
  const auto expectWayTo = [&](const char* scene) {
    Scene::Load(kLobbyScene);
    RunFrames();
    ASSERT_TRUE(RunUntil([=] { return Scene::ActiveName() == scene; })) << scene;
    EXPECT_EQ(ears.Count("zq_bg"), 0) << scene;
  };
  ZQ_GlobalData::strLastEnterSmallGameModule = "FishPet";
  expectWayTo("ZQ_Fish_Pet");
  Preferences::SetInt(UserKey("ZQ_NewerGuidStep_"), 0);
  expectWayTo("ZQ_Game_2D");
}

TEST_F(InLobby, TheModelsOutlastAVisitAndEndAtTheLogin) {
  // This reference turns null when the object is destroyed, which is how the end of the models is
  // seen below.
  const Ref<ZQ_LbPlayerNode> first = &Player();
  EnterLobby();
  EXPECT_EQ(&Player(), first.Get());
  Scene::Load("ZQ_Login");
  EXPECT_TRUE(RunUntil([&] { return !first; }));
}

TEST_F(BeforeLobby, ASilentServerEndsInAnAlertThatLeadsToTheLogin) {
  // The delay far exceeds the 30 seconds waited below, so the alert must come from the lobby
  // giving up, not from an answer. Until then the back key does nothing under the loading screen.
  server.DelayAnswers(1000);
  Scene::Load(kLobbyScene);
  RunSeconds(5);
  Strike(Key::Back);
  EXPECT_TRUE(LoadingShows());
  EXPECT_EQ(AlertText(), "");

  ASSERT_TRUE(RunUntil(LobbyTakesInput, 30));
  EXPECT_EQ(AlertText(), "当前无网络可用，请检查网络。");
  server.DelayAnswers(0);
  AnswerAlert();
  EXPECT_EQ(Scene::ActiveName(), "ZQ_Login");
  TakeErrors();  // of the request that failed
}

TEST_F(BeforeLobby, ARefusedLoginLeadsOutAlsoWhenAnotherHasSucceededBefore) {
  // Stands for the earlier success; the refusal set next must win over it.
  ZQ_LBGlobalParam::m_bCallAuthenRes = true;
  ZQ_GlobalData::iReqType = ZQ_GlobalData::iErrorType = 1;
  ZQ_GlobalData::errorInfo = "账号已冻结";
  Scene::Load(kLobbyScene);
  ASSERT_TRUE(RunUntil([] { return AlertText() == "账号已冻结"; }, 20));
  AnswerAlert();
  EXPECT_TRUE(RunUntil([] { return Scene::ActiveName() == "ZQ_Login"; }));
  // These are globals and would otherwise refuse the login of later tests.
  ZQ_GlobalData::iReqType = ZQ_GlobalData::iErrorType = 0;
}

TEST_F(InLobby, BackKeyAsksWhoHasNotPlayedAndLeavesForTheLogin) {
  Strike(Key::Back);
  EXPECT_THAT(AlertText(), HasSubstr("一局游戏都还没玩"));
  // In this dialog the cancel button is the one that leaves; confirming would enter a room.
  AnswerAlert("alert_cancel_btn");
  ASSERT_TRUE(RunUntil([] { return Scene::ActiveName() == "ZQ_Login"; }));
  EXPECT_FALSE(ZQ_LbMainMediator::Instance());
}

TEST_F(InLobby, BackKeyRemindsANewPlayerOfTomorrowOnce) {
  ZQ_GlobalData::isIntoGame = ZQ_GlobalData::g_bIsNeedNewPlayerLeaveTip = true;
  Strike(Key::Back);
  EXPECT_EQ(AlertText(), Player().GetLeaveGameTip());
  AnswerAlert();
  EXPECT_EQ(AlertText(), "明天有\"免费\"金币可领哦！");
  EXPECT_FALSE(ZQ_GlobalData::g_bIsNeedNewPlayerLeaveTip);
  // The second alert gets no answer here, so the quit has to come by itself within 12 seconds.
  EXPECT_TRUE(RunUntil([] { return ZQ_LobbyMain::m_bQuitAllGame; }, 12));
}

TEST_F(InLobby, BackKeyIsLeftToTheAgentWithItsOwnDialog) {
  CenterServerManage::m_iAgentID = 204;
  Strike(Key::Back);
  EXPECT_EQ(AlertText(), "");
}

TEST_F(InLobby, AStayCountsOnceAndWithoutItsWholeDays) {
  ZQ_GlobalData::g_bIsNeedAddictionSys = true;
  // 25 hours and 10 minutes ago, in milliseconds. Without the whole day 70 minutes remain, and the
  // back key, which calls ExitGame again, must not add to them.
  ZQ_LBGlobalParam::m_iCurLoginTime = DateTime::Local(Clock::WallMs() - (25 * 60 + 10) * 60'000);
  Main().ExitGame();
  Strike(Key::Back);
  EXPECT_EQ(AlertText(), "");
  EXPECT_EQ(Preferences::GetInt(UserKey("TodayOnlineTime")), 70);
}

TEST_F(InLobby, AGuardedWindowClosesOnlyOnceThePlayerHasChosenToLeave) {
  EXPECT_FALSE(Main().OnWantsToQuit());
  EXPECT_EQ(AlertText(), Player().GetLeaveGameTip());
  // The flag is set at once, so the window may close although FinalQuit is still half a second
  // away.
  Main().ExitGame();
  EXPECT_TRUE(Main().OnWantsToQuit());
}

TEST_F(InLobby, TheCoverStaysDuringARoomSwitch) {
  ZQ_GlobalData::LoadingRoot()->Show();
  ZQ_GlobalData::ifSwitchRoom = true;
  Main().DestroyLoad(false);
  RunSeconds(2);
  EXPECT_TRUE(LoadingShows());
}

// The plate grows with the text: four characters give 226 and eight give 346, so 30 for each and
// 106 around them. The second message comes after two seconds and still shows one second later,
// but is gone after three.
TEST_F(InLobby, AMainTipFitsItsPlateAndFades) {
  InsideMsgUtil::SendInsideMsg("mainTipsShow", "金币不足");
  const ZQ_LbTipsPanel& tips = *Mediator().TipsPanel();
  EXPECT_EQ(tips.m_tipsBg->Width(), 226);
  RunSeconds(2);
  InsideMsgUtil::SendInsideMsg("mainTipsShow", "房间今天暂未开放");
  EXPECT_EQ(tips.m_tipsBg->Width(), 346);
  RunSeconds(1);
  EXPECT_TRUE(Shows("tipsContent"));
  SavePicture("lobby_tip");
  RunSeconds(2);
  EXPECT_FALSE(Shows("tipsContent"));
}

// A tip starts at its given height and climbs about 25 in the first second, from 20 to 45. The
// second tip starts one second later; at the check after 2.2 seconds the first has gone and the
// second, aged 1.2, is still there.
TEST_F(InLobby, SubTipsRiseAndGoInTheirOrder) {
  ZQ_LbTipsPanel& tips = *Mediator().TipsPanel();
  tips.AddSubTips("一", {10, 20, 0});
  RunSeconds(1);
  tips.AddSubTips("二", {});
  const auto first = tips.m_queSubTips[0], second = tips.m_queSubTips[1];
  EXPECT_NEAR(first->LocalPosition().y, 45, 2);
  RunSeconds(1.2);
  EXPECT_FALSE(first);
  EXPECT_TRUE(second);
  RunSeconds(1);
  EXPECT_FALSE(second);
}

// The answer takes two seconds. The spinner must be absent at 0.9, turning at 1.5 and gone at 2.5,
// so quick requests never make it flash.
TEST_F(InLobby, OnlyASlowRequestShowsTheSpinner) {
  Mediator().TipsPanel();
  server.DelayAnswers(2);
  ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kAll);
  RunSeconds(0.9);
  EXPECT_FALSE(Shows("tipsContent4"));
  RunSeconds(0.6);
  EXPECT_TRUE(Shows("tipsContent4"));
  EXPECT_NE(Find("circle_spr")->LocalEuler().z, 0);
  SavePicture("lobby_connecting");
  RunSeconds(1);
  EXPECT_FALSE(Shows("tipsContent4"));
}

TEST_F(InLobby, TheTestPanelCloses) {
  ZQ_LbTestPanel::GetInstance()->Show();
  RunSeconds(1);
  Press("btnClose");
  RunSeconds(1);
  EXPECT_FALSE(ZQ_LbTestPanel::CheckIsActive());
}

}  // namespace
