/*
 * Plays missions, newcomer tasks and the award road in a test room and checks what the panels
 * show. Two tests begin a mission on the local server and wait for its messages to arrive; the
 * others call a panel or the mediator directly. Time is run on between the steps, so the checks
 * depend on how long the fades, slides and swims take.
 */
#include "localserver/room/missions/Missions.h"
#include "data/rules/Newcomers.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/missions/ZQ_NewGuideTaskPanel.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "room/missions/ZQ_TaskStartPanel.h"
#include "testing/InRoom.h"

namespace {

using Type = ZQ_GameUdpMsgType;

class MissionCards : public InRoom {
 protected:
  static ZQ_TaskPanel& Card() { return *ZQ_UIMediator::Instance()->TaskPanel(); }
  static ZQ_NewGuideTaskPanel& Road() { return *ZQ_UIMediator::Instance()->NewGuideTaskPanel(); }
};

// Shared by the tests and never reset, so a test that is paid before the first one would upset its
// exact comparison.
int pointsWon = 0;
void TakePoints(localserver::Player&, int points) { pointsWon += points; }

TEST_F(MissionCards, AMatchsMissionIsAnnouncedCountedAndPaidOnce) {
  Card().MatchAdjust();
  auto& missions = MeOnServer().Get<localserver::Missions>();
  missions.Begin(TakePoints);
  ASSERT_TRUE(RunUntil([] { return Shows("award_point_lab"); }, 15));
  RunSeconds(0.6);
  SavePicture("mission");
  // A copy, so that the targets stay at hand even if the player's mission is replaced.
  const MissionStart mission = *Me().m_CurMatchTask;
  EXPECT_EQ(TextOf("award_point_lab"), fmt::format("+{}", mission.iRewardPointNum));
  // Accepts 01:20 to 01:29, so a few seconds may pass before the card is read.
  EXPECT_TRUE(TextOf("time_lab").starts_with("01:2"));
  for (int row = 0; row < ZQ_TaskPanel::kRows; ++row) {
    // One catch more than asked for: a target of 5 gets 6. The surplus must neither push the shown
    // count past the target nor pay the points again.
    for (int i = 0; i < mission.cKillNum[row] + 1; ++i) missions.Count({.fishType = mission.sKillType[row]});
  }
  RunSeconds(1);
  SavePicture("mission_done");
  EXPECT_EQ(pointsWon, static_cast<int>(mission.iRewardPointNum));
  EXPECT_EQ(Card().m_CurFishLabs[2]->Text(), std::to_string(mission.cKillNum[2]));
  EXPECT_TRUE(RunUntil([] { return !Shows("award_point_lab"); }, 5));
  missions.End();
  EXPECT_FALSE(Me().m_bInScoreTask);
}

TEST_F(MissionCards, ABannerThatIsAskedForWhileTheLastOneFadesStays) {
  // The second banner is asked for 2.2 seconds after the first and looked at 1.0 second later. If
  // the first one's hiding were still due, it would take the second away.
  for (const double seconds : {2.2, 1.0}) {
    ZQ_UIMediator::Instance()->TaskStartPanel()->ShowPanel(ZQ_TaskStartPanel::kCompleted, false);
    RunSeconds(seconds);
  }
  EXPECT_TRUE(Shows("ZQ_TaskStartPanel"));
}

TEST_F(MissionCards, AMissionThatIsOverBeforeItsCardComesShowsNone) {
  Card().MatchAdjust();
  auto& missions = MeOnServer().Get<localserver::Missions>();
  missions.Begin(TakePoints);
  // Waits for the flag and not for the card, so that the mission ends in the gap between the two.
  ASSERT_TRUE(RunUntil([] { return Me().m_bInScoreTask; }, 15));
  missions.End();
  RunSeconds(2.5);
  EXPECT_FALSE(Shows("award_point_lab"));
  EXPECT_FALSE(Me().m_bInScoreTask);
}

TEST_F(MissionCards, TheNewcomersCardTakesItsArrowAlongAndStaysFoldedAfterTheLastTask) {
  const NewerTaskAskResDef task{.iTaskID = static_cast<int>(rules::NewcomerTask::UseLock), .iTaskParams = {1}};
  Me().newerTaskInfo = std::make_shared<NewerTaskAskResDef>(task);
  Card().StartNewPlayerTask();
  ASSERT_TRUE(RunUntil([] { return Shows("taskNumLab"); }, 10));
  RunSeconds(1);
  *Me().newerTaskInfo = task;  // the server has sent its own meanwhile
  // The arrow must come out with the card and go when it folds.
  Card().HandleExtend(true);
  EXPECT_TRUE(Card().prop_guide->ActiveSelf());
  Card().HandleExtend(false);
  EXPECT_FALSE(Card().prop_guide->ActiveSelf());
  RunSeconds(1);
  // Taken after a second, when the fold has come to rest; the card must still be at this place at
  // the end.
  const Vec3 folded = Card().NewPlayerTask->LocalPosition();
  // ID 0 stands for no further task. Hiding the panel must then leave the folded card alone and
  // not slide it a second time.
  Me().newerTaskInfo->iTaskID = 0;
  Card().HidePanel();
  RunSeconds(3);
  EXPECT_EQ(Card().NewPlayerTask->LocalPosition(), folded);
}

TEST_F(MissionCards, TheFishOfTheRoadEatsItsWayFromAwardToAward) {
  NewGuideTaskBeginNotice begin;
  for (int slot = 0; slot < 4; ++slot) {
    begin.iPropId[slot] = slot == 0 ? 0 : 310;
    begin.iPropNum[slot] = 100;
    // The types run 1, 2, 3, 1 over the four slots, so each kind of target is drawn at least once.
    begin.cTaskType[slot] = 1 + slot % 3;
    begin.iKillFishType[slot] = 28;
    begin.iKillFishNum[slot] = 5;
  }
  ZQ_UIMediator::Instance()->HandleNewGuideTaskBeginNotice(XConvert::ToByte(begin));
  const auto tell = [](int slot, int percent, bool award) {
    ZQ_UIMediator::Instance()->HandleNewGuideTaskProgressNotice(XConvert::ToByte(
        NewGuideTaskNotice{.iTaskIndex = slot, .iTaskProgress = percent, .cIfGetAward = uint8_t(award)}));
  };
  tell(7, 100, true);  // there is no such slot
  tell(0, 40, false);
  RunSeconds(0.5);
  EXPECT_TRUE(Shows("start_all"));
  RunSeconds(3);
  SavePicture("road");
  EXPECT_EQ(Road().m_iCurTaskProgress, 40);
  tell(0, 30, false);  // comes too late
  tell(0, 100, true);
  // The notices are made by the test and not by the server, so its account is raised by hand by
  // the 100 that the panel adds for slot 0. Otherwise the two sides would disagree below.
  MeOnServer().account.gold += 100;
  EXPECT_TRUE(RunUntil([] { return Road().m_iCurTaskIndex == 1; }, 10));
  ExpectAgreement(8);
  tell(1, 100, false);
  EXPECT_TRUE(RunUntil([] { return Road().m_iCurTaskIndex == 2; }, 10));
  // Slot 2 begins the second row, where the fish swims to the left, so the length is negative.
  EXPECT_LT(Road().GUIDE_TASK_MOVE_LEN, 0);
  // Slot 1 was the last of the row just left: its mark must be gone and its button back.
  EXPECT_TRUE(Shows("gray_1") == false && Shows("prop_1"));
  RunSeconds(1);
  SavePicture("road_back");
}

}  // namespace
