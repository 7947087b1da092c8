/*
 * Plays whole visits to the aquarium against a local server and checks how they end: by the
 * player's wish, a lost line, a refused start, half an hour's silence, a new day or a closed
 * window. `Pet()` shows the client's view and `Kept()` the server's record, so a test can tell
 * what has been reported. Results take time to arrive, so they are awaited with `RunUntil` and an
 * upper limit, which is often part of what is tested.
 */
#include "pets/scene/ZQ_FishPetMain.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/host/Application.h"
#include "engine/host/Device.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "localserver/Calendar.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/tank/ZQ_PetBase.h"
#include "testing/InAquarium.h"

namespace {

using pets::Me;

class PetScene : public BeforeAquarium {
 protected:
  // The whole text has to match, so an alert with an additional line counts as a different one.
  static bool Alerts(const std::string& text, double seconds = 10) {
    return RunUntil([&] { return AlertText() == text; }, seconds);
  }
  static bool ReachesLobby() { return RunUntil(LobbyTakesInput, 20); }

  // The server hasn't heard of the meal yet.
  void FeedAPetBehindTheQuestionWhetherToLeave() {
    Stock({150, 165});
    EnterAquarium();
    Press("fish_food_btn");
    Press("return_btn");
    ASSERT_TRUE(Alerts("[ffff00]您还有鱼儿处于饥饿状态[-]\n是否要返回大厅？"));
    // From here on the client is ahead: its pet already produces while the server's is still
    // hungry. The tests that start from this state check that leaving closes the gap.
    ASSERT_TRUE(RunUntil([] { return Pet(1).GetCurPetStatus() == PRODUCE_STATUS; }, 6));
    ASSERT_TRUE(Kept().Find(1)->IsHungry());
  }
};

TEST_F(PetScene, WhatIsEatenWhileTheQuestionIsUpIsReportedAndRipensDuringTheAbsence) {
  FeedAPetBehindTheQuestionWhetherToLeave();
  AnswerAlert();
  ASSERT_TRUE(ReachesLobby());
  EXPECT_TRUE(ZQ_GlobalData::GetPetHungryTips());

  // Three minutes pass by the wall clock between the visits, so the pet can only have ripened if
  // the server had learnt of the meal.
  Clock::SetWallMs(Clock::WallMs() + 180'000);
  EnterAquarium();
  EXPECT_EQ(Pet(1).GetCurPetStatus(), HARVEST_STATUS);
  ExpectAgreement();
}

TEST_F(PetScene, ALostReportEndsTheVisitAndTheNextFindsThePetStillRipe) {
  EnterAquarium();
  server.Stop();
  // The report meets a stopped server. The limit of one second on the alert shows that a refused
  // connection isn't waited out.
  Panels().m_pFPFishInfoPanel->OnClickPet(1);
  ASSERT_TRUE(Alerts("网络异常，请重新进入水族箱，核对刚才的操作是否完成。", 1));
  TakeErrors();  // of the failed request
  server.Start();
  AnswerAlert();
  ASSERT_TRUE(ReachesLobby());

  EnterAquarium();
  EXPECT_EQ(Pet(1).GetCurPetStatus(), HARVEST_STATUS);
  ExpectAgreement();
}

// The delay far outlasts the 20 seconds allowed for the waiting panel, so Back is pressed while
// the start is still unanswered. The delay is lifted before the lobby is awaited.
TEST_F(PetScene, EscapeLeadsBackFromAnAquariumThatDoesNotCome) {
  server.DelayAnswers(1000);
  Scene::Load("ZQ_Fish_Pet");
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_FPSendingMsgPanel_prefab/tip_spr/tip_lab"); }, 20));
  Strike(Key::Back);
  server.DelayAnswers(0);
  EXPECT_TRUE(ReachesLobby());
}

TEST_F(PetScene, AVisitDoesNotWaitForWhatTheLastOneLeftPending) {
  EnterAquarium();
  // These are traces of a visit cut short: two flags, a pending request and a filled rank list.
  // The second entry has to succeed in spite of them and leave the list empty.
  Me().m_bSendingMessage = Me().m_bRefreshPet = true;
  ZQ_FPHttpMsgReq::m_dicSendReqMsg[39] = Clock::Now();
  pets::Params().m_listAquariumRank.resize(1);
  ZQ_FishPetMain::GetInstance()->ExceptionExitFun();
  ASSERT_TRUE(ReachesLobby());
  Kept().props.clear();
  EnterAquarium();
  ExpectAgreement();
  EXPECT_TRUE(pets::Params().m_listAquariumRank.empty());
}

TEST_F(PetScene, ARefusedStartOffersTheWayOut) {
  server.LogIn(user.account);  // voids the client's token
  Scene::Load("ZQ_Fish_Pet");
  ASSERT_TRUE(Alerts("登录已失效，请重新登录"));
  // Nobody answers the alert here, so the scene has to change without it.
  EXPECT_TRUE(RunUntil([] { return Scene::ActiveName() == "ZQ_Lobby"; }));
}

TEST_F(PetScene, AFailedStartIsToldAtOnceAlsoAfterOneThatWasGivenUp) {
  server.DelayAnswers(1000);
  Scene::Load("ZQ_Fish_Pet");
  // The first failure may take up to 30 seconds, as the server is merely silent. The second, with
  // the server stopped, must be told within 5, so nothing of the first attempt may hold it up.
  ASSERT_TRUE(Alerts("网络异常，请重试", 30));
  server.DelayAnswers(0);
  AnswerAlert();
  ASSERT_TRUE(ReachesLobby());
  server.Stop();
  Scene::Load("ZQ_Fish_Pet");
  EXPECT_TRUE(Alerts("网络异常，请重试", 5));
  TakeErrors();
}

TEST_F(PetScene, AFailedDownloadLeadsToTheLobby) {
  EnterAquarium();
  ZQ_FishPetMain::GetInstance()->OnModuleDownloadOver(false);
  EXPECT_TRUE(ReachesLobby());
}

TEST_F(PetScene, HalfAnHourWithoutARequestEndsTheVisit) {
  EnterAquarium();
  // The wall clock jumps by the full 1,800 seconds, yet after another 1,790 of running the visit
  // must still be on. `ReachesLobby` then allows 20 more, so the end has to fall between 1,790 and
  // 1,810.
  Clock::SetWallMs(Clock::WallMs() + 1'800'000);  // a machine that has slept doesn't count
  RunSeconds(1'790);
  EXPECT_EQ(Scene::ActiveName(), "ZQ_Fish_Pet");
  EXPECT_TRUE(ReachesLobby());
}

TEST_F(PetScene, ANewDayIsEnteredOnceNothingIsGoingOn) {
  Stock({150, 165});
  SetLevel(8);  // from which on harvests are reported late
  RipenAll();
  EnterLobby();  // which is told when the day ends
  EnterAquarium();
  // Both values are marks that a new entry overwrites. As long as the energy stays 0, the aquarium
  // hasn't been entered again.
  Me().m_iEnergy = 0;
  ZQ_GlobalData::g_bAquariumFriendOperation = true;
  localserver::calendar::SkipADay();
  // An open panel counts as something going on, so 8 seconds in each must not bring the new day.
  for (const char* name : {"shop_btn", "exchange_btn"}) {
    PressAndWait(name);
    RunSeconds(8);
    EXPECT_EQ(Me().m_iEnergy, 0) << name;
    Strike(Key::Back);
    RunSeconds(1);
  }
  Press("harvest_btn");
  RunSeconds(8);
  Press("fish_food_btn");
  ASSERT_TRUE(RunUntil([] { return Shows("receive_btn"); }, 60));
  RunSeconds(1);
  EXPECT_GT(Me().m_iEnergy, 0);
  EXPECT_FALSE(ZQ_GlobalData::g_bAquariumFriendOperation) << "whom one has helped was yesterday's";
  PressAndWait("receive_btn");
  ExpectAgreement();
  // The reference turns false when its scene is destroyed, so it must still hold after 10 seconds
  // in which no further entry is due.
  const Ref<ZQ_FishPetMain> entered = ZQ_FishPetMain::GetInstance();
  PressAndWait("ZQ_FPShipTaskPanel_prefab/dialog/close_btn");
  RunSeconds(10);
  EXPECT_TRUE(entered) << "it is entered again and again";
}

TEST_F(PetScene, EscapeAsksToLeave) {
  EnterAquarium();
  Strike(Key::Back);
  EXPECT_TRUE(Alerts("是否要返回大厅？"));
}

TEST_F(PetScene, TheWindowClosesOnceTheServerHasHeardOfTheMeals) {
  FeedAPetBehindTheQuestionWhetherToLeave();
  server.DelayAnswers(0.5);
  // The second request comes while the first still waits for the server's answer, and must not cut
  // that wait short.
  for (int press = 0; press < 2; ++press) Application::RequestQuit();
  EXPECT_FALSE(Application::IsQuitting());
  EXPECT_TRUE(RunUntil(Application::IsQuitting, 1));
  EXPECT_FALSE(Kept().Find(1)->IsHungry());
}

TEST_F(PetScene, ADeadLineKeepsTheWindowOpenForNoMoreThanTwoSeconds) {
  FeedAPetBehindTheQuestionWhetherToLeave();
  server.DelayAnswers(1000);
  Application::RequestQuit();
  // A tenth of a second is left over the two-second limit.
  EXPECT_TRUE(RunUntil(Application::IsQuitting, 2.1));
}

TEST_F(PetScene, TheWindowAlsoClosesOnTheWayToTheLobby) {
  EnterAquarium();
  ZQ_FishPetMain::GetInstance()->ExitGame();
  Application::RequestQuit();
  EXPECT_TRUE(RunUntil(Application::IsQuitting, 2.1));
}

TEST_F(PetScene, OnWindowsClosingTheWindowAsksFirst) {
  EnterAquarium();
  Device::platform = RuntimePlatform::Windows;
  Application::RequestQuit();
  EXPECT_FALSE(Application::IsQuitting());
  ASSERT_TRUE(Alerts("是否要返回大厅？"));
  AnswerAlert("alert_cancel_btn");
  // Cancelling has to give the aquarium back, not just hide the question.
  EXPECT_TRUE(CanPress("harvest_btn"));
  LeaveAquarium();
}

}  // namespace
