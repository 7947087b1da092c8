/*
 * Drives the match dialogs, boards and result panels against a local server and checks what they
 * show and what the account holds. A test usually prepares the account or its Contest before it
 * enters the room, since the state found on entering decides which dialog opens. After that it
 * feeds in notices with Receive, lets time pass with RunSeconds, presses buttons by path and reads
 * texts back.
 */
#include "app/sound/MusicManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "engine/widgets/UILabel.h"
#include "localserver/room/matches/Contest.h"
#include "localserver/room/missions/Missions.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/PlayMainSubContain.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/matches/ZQ_FreeMatchBoardPanel.h"
#include "room/matches/ZQ_FreeMatchPanel.h"
#include "room/matches/ZQ_FreeMatchResultPanel.h"
#include "room/matches/ZQ_MatchBoardPanel.h"
#include "room/matches/ZQ_MatchPanel.h"
#include "room/matches/ZQ_MatchResultPanel.h"
#include "room/matches/ZQ_MatchStartPanel.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "testing/InRoom.h"

namespace {

using Type = ZQ_GameUdpMsgType;
using localserver::MatchKind;

class Matches : public BeforeRoom {
 protected:
  void SetUp() override { user.account.gunBet = 500; }

  localserver::Contest& Contest(MatchKind kind) { return localserver::ContestOf(user.account, kind); }
  uint8_t Seat() { return static_cast<uint8_t>(Me().m_iTableNumExtra); }
  // The free match has no counter of gold, which `ExpectAgreement` would compare as well.
  void ExpectGems(int gems) {
    // Gems are held in three places, the server's account, the player's model and the counter at
    // the seat, and all must agree once nothing is falling any more.
    const int shown = ZQ_UIMediator::Instance()->PlayMainPanel()->contains.at(Me().m_iDisplayPos)->m_iGemNum;
    EXPECT_THAT((std::array{user.account.gems, Me().m_iIntegral(), shown}), testing::Each(gems));
  }
};

TEST_F(Matches, APrizeResultAddsItsBonusesAndPaysItsGemsHoweverEarlyItIsClosed) {
  EnterRoom(ROOM_MATCH);
  // The notice only tells the client of its gems, so the account is raised by hand to match the
  // 100 announced below.
  user.account.gems += 100;
  Receive(Type::UDP_MATCH_USER_END_NOTICE, MatchResult{.cPos = Seat(),
                                                       .sVipAdditionCoeff = 50,
                                                       .sGunBetAdditionCoeff = 30,
                                                       .sGemAwardNum = 100,
                                                       .iMatchPoint = 1000,
                                                       .iCurRank = 4,
                                                       .sSignupAdditionCoeff = 25});
  // The three coefficients are in thousandths and are summed: 50 + 30 + 25 = 105, so 1000 points
  // become 1105. The sign-up's 25 alone reads as 2.5%.
  EXPECT_EQ(Me().m_iMatchHighestPoint, 1105);
  EXPECT_EQ(ZQ_UIMediator::Instance()->MatchResultPanel()->challenge_add_coeff_lab->Text(), "2.5%");
  RunSeconds(1);
  // One second in, the panel is closed early, and the gems must still be paid.
  Press("BG_all/dialog/close_btn");
  RunSeconds(0.5);
  EXPECT_FALSE(Shows("ZQ_MatchResultPanel"));
  EXPECT_TRUE(Shows("ZQ_MatchPanel"));  // for the next attempt
  EXPECT_FALSE(MusicManage::IsPlaying2DEffMusic()) << "the points are still being counted";
  ExpectAgreement(1);
}

TEST_F(Matches, GemsThatAResultHasYetToShowAreNotCountedAsBought) {
  for (const int room : {ROOM_MATCH, ROOM_FREE_MATCH}) {
    EnterRoom(room);
    // The account has the gems at once, whereas the client holds them back until its result panel
    // gets to them. The purchase below falls into that gap.
    user.account.gems += 100;
    room == ROOM_MATCH
        ? Receive(Type::UDP_MATCH_USER_END_NOTICE, MatchResult{.cPos = Seat(), .sGemAwardNum = 100})
        : Receive(Type::UDP_FREE_MATCH_RESULT_NOTICE, UdpFreeMatchResultDef{.cPos = Seat(), .usGemAwardNum = 100});
    Me().m_iQuibPoint(user.account.points + 100);  // which a purchase has cost
    ZQ_UIMediator::Instance()->InfullPanel()->OnQuibPointBuyItemSuccess();
    // Long enough for either result to play to its end and for the gems to land. Had the purchase
    // counted them too, the client would now be ahead of the account.
    RunSeconds(8);
    ExpectGems(user.account.gems);
  }
}

TEST_F(Matches, AMissionsBonusDoesNotBurstOverTheResult) {
  Contest(MatchKind::Prize).Begin(50, 0);
  EnterRoom(ROOM_MATCH);
  auto& missions = MeOnServer().Get<localserver::Missions>();
  missions.Begin([](localserver::Player&, int) {});
  ASSERT_TRUE(RunUntil([] { return bool(Me().m_CurMatchTask); }, 15));
  const MissionStart mission = *Me().m_CurMatchTask;
  // Every goal is met in full just before the result arrives, so that the mission's bonus comes
  // due while the result is on show.
  for (size_t goal = 0; goal < mission.sKillType.size(); ++goal) {
    for (int kill = 0; kill < mission.cKillNum[goal]; ++kill) missions.Count({.fishType = mission.sKillType[goal]});
  }
  RunSeconds(1);
  Receive(Type::UDP_MATCH_USER_END_NOTICE, MatchResult{.cPos = Seat(), .iMatchPoint = 1000, .iCurRank = 4});
  RunSeconds(2);
  const Ref<GameObject> burst = ZQ_UIMediator::Instance()->MatchBoardPanel()->eff_add_jifen_di;
  // The effect may not have been created at all, which is as good as being inactive.
  EXPECT_FALSE(burst && burst->ActiveSelf());
}

TEST_F(Matches, TheFreeMatchGoesOnWhereItWasLeft) {
  localserver::Contest& contest = Contest(MatchKind::Free);
  // With 321 shots left the attempt is still running, so entering the room must restore it and
  // leave the sign-up dialog closed.
  contest.Begin(321, 0);
  contest.points = 77;
  EnterRoom(ROOM_FREE_MATCH);
  RunSeconds(1);
  EXPECT_FALSE(Shows("ZQ_FreeMatchPanel"));
  EXPECT_EQ(ZQ_UIMediator::Instance()->FreeMatchPanel()->m_iStatus, ZQ_FreeMatchPanel::kPlaying);
  EXPECT_EQ(Me().m_iFreeMatchLeftShotNum, 321);
  EXPECT_EQ(TextOf("match_board/point_lab"), "77");
  // Position 9 is no seat in the room, so the board logs one error and draws nothing. TakeErrors
  // collects that error here.
  ZQ_UIMediator::Instance()->FreeMatchBoardPanel()->RefreshFreeMatchPoint(1, 9);  // where no seat is
  EXPECT_THAT(TakeErrors(), testing::SizeIs(1));
}

TEST_F(Matches, WhoHasNoGoldUsesHisSkillsInTheFreeMatchWhoseShotsCostNone) {
  Contest(MatchKind::Free).Begin(321, 0);
  user.account.gold = 0;
  for (const int card : {ZQ_PropManage::m_sc_iLockFishCardID, ZQ_PropManage::m_sc_iFreeViolentCard,
                         ZQ_PropManage::m_sc_iFreeAvatarCard}) {
    // One card of each kind is enough, as each button is pressed once.
    user.account.props[card].count = 1;
  }
  EnterRoom(ROOM_FREE_MATCH);
  RunSeconds(1);
  for (const char* button : {"prop_btn_0", "prop_btn_3", "prop_btn_4"}) {
    Press(button);
    RunSeconds(0.5);
  }
  // The tip on the screen is printed with a failure, as it may say why a skill was refused.
  EXPECT_TRUE(Me().bUsingLock() && Me().bUsingAllSkill()) << TextOf("tipsContent");
}

TEST_F(Matches, AnAttemptOutlastsItsDay) {
  Contest(MatchKind::Prize).Begin(50, 0);
  // The day changes before the room is entered, so the client meets an attempt that was begun the
  // day before with its 50 shots unspent.
  localserver::calendar::SkipADay();
  EnterRoom(ROOM_MATCH);
  RunSeconds(1);
  EXPECT_EQ(ZQ_UIMediator::Instance()->MatchPanel()->m_iCurStatus, ZQ_MatchPanel::kPlaying);
}

TEST_F(Matches, AnAttemptThatEndsOnTheNextDayOffersThatDaysFreeOne) {
  EnterRoom(ROOM_FREE_MATCH);
  Receive(Type::UDP_FREE_MATCH_RESULT_NOTICE, UdpFreeMatchResultDef{.cPos = Seat(), .usMatchPoint = 100});
  RunSeconds(2);
  SavePicture("free_match_on_the_next_day");
  // No sign-up has been counted for this day, and for a count of zero the result panel writes a
  // price of 0.
  EXPECT_EQ(TextOf("resign_up_spr/resign_cost_lab"), "0");
}

TEST_F(Matches, AtMidnightTheDaysFirstAttemptIsOfferedAgain) {
  localserver::Contest& contest = Contest(MatchKind::Prize);
  contest.Begin(0, 0);
  // The attempt is over with 2500 points, which leaves one sign-up used and the repeat face on the
  // button.
  contest.End(2500);
  EnterRoom(ROOM_MATCH);
  RunSeconds(1);
  SavePicture("match_before_midnight");
  EXPECT_TRUE(Shows("resign_up_spr"));
  EXPECT_EQ(TextOf("player_point_lab"), "2500");
  // The room is not entered again: the open dialog has to follow the change of day by itself.
  localserver::calendar::SkipADay();
  RunSeconds(1);
  SavePicture("match_after_midnight");
  EXPECT_FALSE(Shows("resign_up_spr"));
  EXPECT_EQ(TextOf("player_point_lab"), "0");
}

TEST_F(Matches, AtMidnightTheFreeMatchCanBePlayedAgain) {
  *Contest(MatchKind::Free).signUps = 9;
  EnterRoom(ROOM_FREE_MATCH);
  RunSeconds(1);
  const ZQ_FreeMatchPanel& panel = *ZQ_UIMediator::Instance()->FreeMatchPanel();
  EXPECT_EQ(panel.m_iStatus, ZQ_FreeMatchPanel::kNoChance);
  // With the chances used up, the result offers only its confirm face. It stays open over
  // midnight, so the check after the skipped day shows that an open result is updated as well as
  // the status.
  Receive(Type::UDP_FREE_MATCH_RESULT_NOTICE, UdpFreeMatchResultDef{.cPos = Seat()});
  EXPECT_FALSE(Shows("BG_all/sign_up_btn/resign_up_spr"));
  localserver::calendar::SkipADay();
  RunSeconds(1);
  EXPECT_EQ(panel.m_iStatus, ZQ_FreeMatchPanel::kMaySignUp);
  EXPECT_TRUE(Shows("BG_all/sign_up_btn/resign_up_spr"));
}

TEST_F(Matches, AResultThatIsShownAtMidnightOffersTheNewDaysFreeAttempt) {
  *Contest(MatchKind::Prize).signUps = 1;
  EnterRoom(ROOM_MATCH);
  Receive(Type::UDP_MATCH_USER_END_NOTICE, MatchResult{.cPos = Seat()});
  // One sign-up is already counted, so the next costs 20. After midnight the count starts anew and
  // the same label must fall to 0.
  EXPECT_EQ(TextOf("BG_all/sign_up_btn/resign_cost_lab"), "20");
  localserver::calendar::SkipADay();
  RunSeconds(1);
  EXPECT_EQ(TextOf("BG_all/sign_up_btn/resign_cost_lab"), "0");
}

TEST_F(Matches, ARankingThatIsStillOnItsWayNamesNoEmptyPlaces) {
  BeginToEnterRoom(ROOM_MATCH);
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_MatchPanel"); }, 60));
  // The dialog is up before the ranking has arrived. Until then neither tip may claim that a place
  // is empty, and a second later the real names and points are there.
  EXPECT_FALSE(Shows("no_week_rank_lab") || Shows("award_00/no_rank_tip"));
  RunSeconds(1);
  EXPECT_TRUE(Shows("week_rank_name_lab") && Shows("award_00/point_lab"));
}

TEST_F(Matches, TheDaysFirstGemsPayForTheNextAttemptWhileTheyStillFall) {
  localserver::Contest& contest = Contest(MatchKind::Free);
  // No shots are left, so the result comes soon after entering, with just enough points for the
  // day's first gems.
  contest.Begin(0, 0);
  contest.points = ZQ_FreeMatchProfile::AWARD_GEM_POINT;
  user.account.gems = 7;
  EnterRoom(ROOM_FREE_MATCH);
  const Ref<ZQ_FreeMatchResultPanel> result = ZQ_UIMediator::Instance()->FreeMatchResultPanel();
  ASSERT_TRUE(RunUntil([&] { return result->m_iAddGemNum != 0; }));
  // The amount returns to zero when the gems are handed to the drop, so the press below comes
  // while they are still falling.
  ASSERT_TRUE(RunUntil([&] { return result->m_iAddGemNum == 0; }));
  Press("BG_all/sign_up_btn");
  RunSeconds(5);
  EXPECT_EQ(*contest.signUps, 2);
  // The award and the price of the second attempt cancel out, which leaves the 7 gems from the
  // start.
  ExpectGems(7);
}

TEST_F(Matches, AShotOpensTheFreeMatchsDialogUnlessASignUpIsUnderWay) {
  *Contest(MatchKind::Free).signUps = 1;
  EnterRoom(ROOM_FREE_MATCH);
  ZQ_FreeMatchPanel& panel = *ZQ_UIMediator::Instance()->FreeMatchPanel();
  const auto close = [] {
    RunSeconds(1);
    Press("ZQ_FreeMatchPanel/dialog/close_btn");
    RunSeconds(1);
  };
  const auto signUpAndFire = [&] {
    panel.SignUp();
    // Stands for a shot, which asks for the dialog while the request sent above has no answer yet.
    panel.ShowPanel(true);
    RunSeconds(1);
    return Shows("ZQ_FreeMatchPanel");
  };
  close();
  // Only the account is emptied. The client still believes in its gems and sends the request, so
  // the refusal comes from the server, with another alert than that for too few gems.
  const int gems = std::exchange(user.account.gems, 0);
  EXPECT_FALSE(signUpAndFire());
  EXPECT_EQ(AlertText(), "免费赛报名失败！");
  AnswerAlert();
  // After a refusal the dialog can be opened again, which close() relies on to find its button.
  panel.ShowPanel(true);
  close();
  user.account.gems = gems;
  EXPECT_FALSE(signUpAndFire());
  EXPECT_EQ(panel.m_iStatus, ZQ_FreeMatchPanel::kPlaying);
}

TEST_F(Matches, ASecondAttemptNeedsGems) {
  localserver::Contest& contest = Contest(MatchKind::Prize);
  contest.Begin(0, 0);
  contest.End(10);
  // Emptied before entering, unlike in the test above, so the client knows it and stops the
  // sign-up itself. The count therefore stays at 1.
  user.account.gems = 0;
  EnterRoom(ROOM_MATCH);
  RunSeconds(1);
  ASSERT_TRUE(Shows("ZQ_MatchPanel"));
  EXPECT_EQ(TextOf("resign_cost_lab"), "20");
  Press("ZQ_MatchPanel/dialog/sign_up_btn");
  RunSeconds(0.3);
  EXPECT_EQ(AlertText(), "钻石不足，请前往充值！");
  EXPECT_EQ(*contest.signUps, 1);
}

TEST_F(Matches, TheStartBannerTakesTheDialogsPlaceOnceForEachSignUp) {
  EnterRoom(ROOM_MATCH);
  RunSeconds(1);
  const PanelRecipe recipe{"ZQ_MatchStartPanel"};
  const auto banner = recipe.Create<ZQ_MatchStartPanel>(ZQ_UIMediator::Instance()->m_centerAnchor);
  // Without the flag that a sign-up sets, the call must show nothing.
  banner->ShowPanel();
  EXPECT_FALSE(Shows("ZQ_MatchStartPanel"));

  ZQ_GlobalData::g_bIsShowMatchStart = true;
  // The second call must not start the banner over again, or it would still be up 2.6 seconds
  // later.
  for (int call = 0; call < 2; ++call) banner->ShowPanel();
  RunSeconds(0.8);
  SavePicture("match_start");
  EXPECT_TRUE(Shows("ZQ_MatchStartPanel"));
  EXPECT_FALSE(Shows("ZQ_MatchPanel"));
  RunSeconds(1.8);
  EXPECT_FALSE(Shows("ZQ_MatchStartPanel"));
}

}  // namespace
