/*
 * Runs lobby requests against a test server that can delay its answers or stop, and checks when a
 * request counts as under way, when it is given up and what the player sees of it. Each test moves
 * time on in steps, so the checks stand just before and just after the moment that matters. The
 * fixture notes failures in the order they are reported, which lets a test compare the whole
 * sequence and so catch one too many as well.
 */
#include "requests/ZQ_LbHttpMsgReq.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/scene/GameObject.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/controls/UIInput.h"
#include "lobby/account/ZQ_LbSetNickNamePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "net/records/lobby/ServerRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/InLobby.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

using testing::ElementsAre;

class LobbyRequests : public InLobby {
 protected:
  enum class Failure { Refused, Unanswered, Late };

  LobbyRequests() {
    ZQ_LbHttpMsgReq::OnRefused.Add([this](int) { failures.push_back(Failure::Refused); });
    ZQ_LbHttpMsgReq::OnUnanswered.Add([this](int) { failures.push_back(Failure::Unanswered); });
    ZQ_LbHttpMsgReq::OnLateReply.Add([this](int) { failures.push_back(Failure::Late); });
  }

  static bool AskForRooms() {
    return ZQ_LbHttpMsgReq::HttpSendMsg(ZQ_LbMsgType::GET_ROOM_LIST_INFO, GetRoomListInfoReqDef{});
  }
  static bool IsUnderWay() { return ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::GET_ROOM_LIST_INFO); }

  std::vector<Failure> failures;
};

// The answer is due at 2 s, so at 1.5 s the request still blocks a second one of its type. The
// last ask succeeds only because the reply has freed the type again.
TEST_F(LobbyRequests, OneOfATypeIsUnderWayAndLocksTheScreenUntilItsReply) {
  server.DelayAnswers(2);
  EXPECT_TRUE(AskForRooms());
  EXPECT_FALSE(AskForRooms());
  RunSeconds(1.5);
  EXPECT_TRUE(Mediator().ScreenColliderPanel()->IfLockScreen());
  EXPECT_TRUE(ZQ_LbHttpMsgReq::GetReqMsgLongTime());
  AwaitReplies();
  EXPECT_FALSE(Mediator().ScreenColliderPanel()->IfLockScreen());
  EXPECT_TRUE(AskForRooms());
}

// The text is fed while the request is unanswered, so the field must get it in spite of the wait.
TEST_F(LobbyRequests, WhatIsTypedMeanwhileReachesItsField) {
  ZQ_LbSetNickNamePanel::GetInstance()->Display();
  RunSeconds(0.5);
  server.DelayAnswers(2);
  AskForRooms();
  Input::FeedText("ann");
  RunFrames();
  EXPECT_EQ(Find<UIInput>("nickname_input")->GetValue(), "ann");
}

TEST_F(LobbyRequests, NobodyIsShownToWaitForAQuietQuestion) {
  server.DelayAnswers(2);
  ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::GET_ROOM_LIST_INFO, GetRoomListInfoReqDef{});
  RunSeconds(1.5);
  EXPECT_TRUE(IsUnderWay());
  EXPECT_FALSE(ZQ_LbHttpMsgReq::GetReqMsgLongTime());
}

// The quiet question starts at 0 s and the player's at 1 s, which is accepted though the type is
// taken. At 2.5 s the player's has waited 1.5 s and at 3.5 s it is answered; by 11.5 s the quiet
// one is under way again.
TEST_F(LobbyRequests, ThePlayersOwnGoesBeforeAQuietQuestionWhichIsAskedAgain) {
  server.DelayAnswers(2);
  ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::GET_ROOM_LIST_INFO, GetRoomListInfoReqDef{});
  RunSeconds(1);
  EXPECT_TRUE(AskForRooms());
  EXPECT_FALSE(AskForRooms());
  RunSeconds(1.5);
  EXPECT_TRUE(ZQ_LbHttpMsgReq::GetReqMsgLongTime());
  RunSeconds(1);
  EXPECT_FALSE(IsUnderWay());
  RunSeconds(8);
  EXPECT_TRUE(IsUnderWay());
}

// The first answer is due at 2 s, so a question under way at 3.5 s must be a second asking. It is
// answered by 5.5 s.
TEST_F(LobbyRequests, AQuietQuestionIsAskedOnceMoreIfThePlayerHasActedMeanwhile) {
  server.DelayAnswers(2);
  ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::GET_ROOM_LIST_INFO, GetRoomListInfoReqDef{});
  RunSeconds(1);
  ZQ_LbHttpMsgReq::SendInvestInfoReq();
  RunSeconds(2.5);
  EXPECT_TRUE(IsUnderWay());
  RunSeconds(2);
  EXPECT_FALSE(IsUnderWay());
}

// Still waiting at 19 s and given up by 21 s, while the answer comes at 25 s and is then reported
// as late.
TEST_F(LobbyRequests, OneWithoutAReplyIsGivenUpButItsAnswerMayStillCome) {
  server.DelayAnswers(25);
  AskForRooms();
  RunSeconds(19);
  EXPECT_TRUE(IsUnderWay());
  RunSeconds(2);
  EXPECT_FALSE(IsUnderWay());
  RunSeconds(5);
  EXPECT_THAT(failures, ElementsAre(Failure::Unanswered, Failure::Late));
}

TEST_F(LobbyRequests, WhatHasFailedIsToldAtOnceAndSpoilsNoLaterOne) {
  server.Stop();
  AskForRooms();
  // Five seconds are far less than the wait for a silent server, so the alert must come from the
  // failure itself.
  EXPECT_TRUE(RunUntil([] { return !AlertText().empty(); }, 5));
  AnswerAlert();
  server.Start();
  EXPECT_TRUE(AskForRooms());
  AwaitReplies();
  EXPECT_THAT(failures, ElementsAre(Failure::Unanswered));
  TakeErrors();
}

// The second request starts at 55 s. The first fails at 60 s, and at 65 s the second is only 10 s
// old and must still be waiting.
TEST_F(LobbyRequests, TheEndOfOneThatWasGivenUpLeavesTheNextUnderWay) {
  constexpr int kSecondsOfSilence = 60;  // after which the first one fails on its way, too
  server.DelayAnswers(2 * kSecondsOfSilence);
  AskForRooms();
  RunSeconds(kSecondsOfSilence - 5);
  EXPECT_TRUE(AskForRooms());
  RunSeconds(10);
  EXPECT_TRUE(IsUnderWay());
  TakeErrors();
}

// The second starts at 21 s and must outlive the first one's answer at 25 s. By 42 s it has waited
// 21 s itself and is given up, before its own answer is due at 46 s.
TEST_F(LobbyRequests, ALateReplyLeavesTheNextUnderWay) {
  server.DelayAnswers(25);
  AskForRooms();
  RunSeconds(21);
  EXPECT_TRUE(AskForRooms());
  RunSeconds(5);
  EXPECT_TRUE(IsUnderWay());
  RunSeconds(16);
  EXPECT_THAT(failures, ElementsAre(Failure::Unanswered, Failure::Late, Failure::Unanswered));
}

TEST_F(LobbyRequests, TheFailureOfOneThatWasForgottenLeavesTheNextUnderWay) {
  constexpr int kSecondsOfSilence = 60;
  server.DelayAnswers(2 * kSecondsOfSilence);
  AskForRooms();
  RunSeconds(kSecondsOfSilence - 5);
  ZQ_LbHttpMsgReq::ClearReqMsg();
  EXPECT_TRUE(AskForRooms());
  RunSeconds(10);
  EXPECT_TRUE(IsUnderWay());
  TakeErrors();
}

TEST_F(LobbyRequests, WhatALostAnswerHasBroughtIsSeenAllTheSame) {
  const int64_t gold = Player().m_iMoney.gold;
  server.DelayAnswers(1000);
  ZQ_LbHttpMsgReq::SendExchangeCodeReq("ocean2025");
  ZQ_LbHttpMsgReq::GetAwardFuLiCenterReq(1);
  RunSeconds(1);
  // Answers are prompt again from here, so that what is asked after the loss can bring the new
  // balances.
  server.DelayAnswers(0);
  RunSeconds(21);
  EXPECT_THAT(AlertText(), testing::HasSubstr("可能已经完成"));
  EXPECT_GT(Player().m_iMoney.gold, gold);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  EXPECT_EQ(Player().m_iIntegral(), user.account.gems);
}

using LobbyThatLoads = BeforeLobby;

TEST_F(LobbyThatLoads, ShowsNoAlertOnALostAnswerSinceNobodyCouldCloseIt) {
  Scene::Load("ZQ_Lobby");
  ASSERT_TRUE(RunUntil([] { return ZQ_GlobalData::IsInLobby(); }));
  // Pins the moment between entering the lobby and its taking input, when an alert would have
  // nobody to close it.
  ASSERT_FALSE(LobbyTakesInput());
  ZQ_LbHttpMsgReq::OnUnanswered(ZQ_LbMsgType::INVEST);
  EXPECT_FALSE(Scene::Find("ZQ_AlertPanel"));
}

}  // namespace
