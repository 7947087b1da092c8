/*
 * Checks how a win is split into the rounds of a fight, and how fights in a running room end
 * early. The first test calls GenerateJumpSequence directly with fixed thresholds. The others kill
 * the boss for a companion, then interrupt the fight by a second kill or by the winner's leaving.
 */
#include "localserver/room/play/Gunner.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bosses/monkeyking/ZQ_SunWuKongTimeLine.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/PlayMainSubContain.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "testing/InRoom.h"

namespace {

using testing::ElementsAre;
using King = ZQ_SunWuKongTimeLine;

constexpr int kKing = 190;
constexpr SunWuKongConfig kConfig{.superComboThreshold = 100,
                                  .criticalHitThreshold = 200,
                                  .awakeningThreshold = 400,
                                  .criticalHitAdd = 30,
                                  .awakeningAdd = 50,
                                  .loopTimes = 3,
                                  .maxBaseBet = 40};

TEST(MonkeyKing, AGreaterWinTakesMoreRounds) {
  // One object serves all the calls, so each must replace the rounds of the one before.
  King king;
  EXPECT_EQ(king.GenerateJumpSequence(60, kConfig, true), King::LOOP_FIGHT_THEN_OUT);
  EXPECT_THAT(king.mRoundBet, ElementsAre(60));
  EXPECT_EQ(king.GenerateJumpSequence(150, kConfig, true), King::DRAW_GAME);
  EXPECT_THAT(king.mRoundBet, ElementsAre(40, 110));
  // 251 is past the critical threshold, so 30 is set aside and 221 is left. The first two rounds
  // make 110, half of that rounded down.
  EXPECT_EQ(king.GenerateJumpSequence(251, kConfig, false), King::NIU_MO_WANG_WIN);
  EXPECT_THAT(king.mRoundBet, ElementsAre(40, 70, 30));
  EXPECT_EQ(king.mCriticalHitScore, 221);
  // Past the last threshold both extras come off: 500 - 30 - 50 = 420, and 40 + 170 is half of it.
  EXPECT_EQ(king.GenerateJumpSequence(500, kConfig, true), King::CG_WIN);
  EXPECT_THAT(king.mRoundBet, ElementsAre(40, 170, 30, 50));
  EXPECT_EQ(king.mCriticalHitScore, 420);
}

class MonkeyKings : public BeforeRoom {
 protected:
  void SetUp() override {
    user.account.gunBet = 2000;
    EnterRoom(ROOM_YAOCHI);
  }
  static int64_t OwnCounter() {
    return ZQ_UIMediator::Instance()->PlayMainPanel()->contains.at(Me().m_iDisplayPos)->m_iGoldNum;
  }
};

TEST_F(MonkeyKings, ASecondFightSettlesTheFirst) {
  localserver::Player& bob = SeatCompanion("bob");
  Kill(Spawn(kKing), bob, localserver::Luck::Greatest);
  RunSeconds(2.5);
  Kill(Spawn(kKing), localserver::Luck::Least);
  ExpectAgreement(bob, 1);
  // Taken while the second fight is still on, so a payment that comes too early shows up as a
  // change.
  const int64_t counter = OwnCounter();
  RunSeconds(5);
  EXPECT_EQ(OwnCounter(), counter) << "the second has been paid at the first's end";
  ExpectAgreement(30);
}

TEST_F(MonkeyKings, AFightEndsWithItsWinnersVisit) {
  localserver::Player& bob = SeatCompanion("bob");
  Kill(Spawn(kKing), bob, localserver::Luck::Greatest);
  // The test must stop if the panel never shows, or the check for its absence below would pass
  // without proving a thing.
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_190CriticalHitPanel"); }, 20));
  bob.Leave();
  RunSeconds(1);
  EXPECT_FALSE(Shows("ZQ_190CriticalHitPanel"));
  // No drop may be left waiting for the winner who has gone.
  EXPECT_TRUE(Driver().m_fishContain->m_listWaitDropFishInfo.empty());
}

}  // namespace
