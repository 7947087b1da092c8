/*
 * Plays the seal's game against a local server and reads the outcome from the panel's fields and
 * labels. One test queues kills by two seats and checks the numbers on the balls and the prize;
 * the other hands the panel a notice of its own making, so that the prize can be chosen freely.
 */
#include "room/bonus/seal/ZQ_CircusSealPanel.h"

#include "localserver/room/play/Gunner.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

constexpr int kSeal = 175;
constexpr const char* kPanel = "ZQ_CircusSealPanel";

class SealGame : public InRoom {
 protected:
  static ZQ_CircusSealPanel& Panel() { return *ZQ_UIMediator::Instance()->CircusSealPanel(); }

  // How many of the five balls have the number of the one that is headed.
  static int BallsWithTheFinalNumber() {
    int count = 0;
    for (int ball = 1; ball <= 5; ++ball) {
      count += TextOf(fmt::format("bool_{}/num", ball)) == std::to_string(Panel().m_finalBallNum);
    }
    return count;
  }
};

TEST_F(SealGame, ItsBallMultipliesUpToThePrizeAndEachKillIsPaidToItsOwnSeat) {
  localserver::Player& bob = SeatCompanion("bob");
  Kill(Spawn(kSeal), localserver::Luck::Greatest);
  Kill(Spawn(kSeal), localserver::Luck::Least);
  ASSERT_TRUE(RunUntil([] { return Shows(kPanel); }, 20));
  // Another seat's kill arrives while a game is showing, and two seconds later the panel must
  // still be there.
  Kill(Spawn(kSeal), bob);
  RunSeconds(2);
  EXPECT_TRUE(Shows(kPanel));
  EXPECT_EQ(Panel().m_finalBallNum * Panel().m_curBasicBet, int(Panel().mSpecialFishInfo->notice.iTotalBet));
  // Of balls 1 to 5 exactly one may carry the final number, and bool_6 must repeat it.
  EXPECT_EQ(BallsWithTheFinalNumber(), 1);
  EXPECT_EQ(TextOf("bool_6/num"), std::to_string(Panel().m_finalBallNum));
  ExpectAgreement(60);
  ExpectAgreement(bob, 20);
  EXPECT_TRUE(Panel().CallBack.empty());
}

TEST_F(SealGame, APrizeThatNoBallDividesIsShownByABallOfOne) {
  const KillSpecialFishDetailhNoticeDef kill{
      .cPos = static_cast<uint8_t>(Me().m_iTableNumExtra), .iTotalBet = 1100, .iFishGold = 1100, .iShotBet = 1};
  Panel().AddNotice(std::make_shared<SpecialFishInfo>(kill, kSeal, SpeicalFishNoticeType::NORMAL_PROBABILITY));
  EXPECT_TRUE(Panel().CheckShowPanel());
  EXPECT_TRUE(RunUntil([] { return Shows(kPanel); }));
  // The prize is the basic bet times the ball, so 1100 left whole means a ball of 1.
  EXPECT_EQ(Panel().m_curBasicBet, 1100);
  EXPECT_TRUE(RunUntil([] { return !Panel().mIsPanelRunning; }, 20));
}

}  // namespace
