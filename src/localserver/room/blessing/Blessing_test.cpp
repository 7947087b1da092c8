/*
 * Tests the blessing by calling TakeLuck, Prepare and Tick directly, so that shots and time pass
 * at a pace the test sets. RunFrames is needed only where a message has to travel between the
 * guest and the server.
 */
#include "localserver/room/blessing/Blessing.h"

#include "localserver/room/play/Gunner.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;

class Blessed : public ServerTest {
 protected:
  static constexpr int kBet = 800, kTicksAShot = 4;

  TestServer::User Rich() {
    const TestServer::User user = server.NewUser("ann");
    user.account.gunBet = kBet;
    return user;
  }
  // Ticks the blessing alone; the rest of the room stands still.
  void Pass(int ticks) {
    while (ticks-- > 0) blessing.Tick();
  }

  Guest ann{server, Rich(), ROOM_CAISHEN};
  Gunner& gunner = ann.player.Get<Gunner>();
  Blessing& blessing = ann.player.Get<Blessing>();
};

// A mean luck of 1 shows that gifts and savings cancel out. Were each blessing the greater one,
// about 0.12 / 2.12 of the shots, or 5.7%, would still be blessed, which is above the 4% asked
// for. At level 3 a blessing costs three times its price, and equal rows show that the debt
// doesn't cut it short.
TEST_F(Blessed, LastsItsTimeAlsoInAFuryAndGivesBackWhatTheOtherShotsSave) {
  constexpr int kShots = 400'000, kTicksOfBlessing = 20 * kTicksASecond;
  gunner.bet = kBet;
  for (const int level : {1, 3}) {
    double stakes = 0;
    int blessed = 0, longest = 0, shortest = kShots;
    for (int shot = 0, inARow = 0; shot < kShots; ++shot) {
      const double luck = blessing.TakeLuck({kBet, level});
      stakes += luck;
      if (luck > 1) {
        // A row is measured when the first shot without a blessing follows it, so one still open
        // at the end of the loop doesn't count.
        ++blessed;
        ++inARow;
      } else if (const int row = std::exchange(inARow, 0); row > 0) {
        longest = std::max(longest, row);
        shortest = std::min(shortest, row);
      }
      Pass(kTicksAShot);
    }
    EXPECT_NEAR(stakes / kShots, 1, 0.005);
    EXPECT_GT(blessed, kShots / 25);
    EXPECT_NEAR(shortest * kTicksAShot, kTicksOfBlessing, kTicksAShot);
    EXPECT_EQ(longest, shortest);
  }
}

// A shot at 8,000 gets a luck of 1.2, and the 0.2 above 1 is worth 1,600: twice the 800 that it
// was saved for.
TEST_F(Blessed, GivesNoMoreThanForTheBetAtWhichItWasSavedFor) {
  constexpr int kHigher = 10 * kBet;
  gunner.bet = kBet;
  blessing.Prepare(Blessing::WealthFromAllSides);
  Pass(1);
  EXPECT_NEAR(kHigher * (blessing.TakeLuck({kHigher, 1}) - 1), kBet * Blessing::WealthFromAllSides, 0.001);
}

TEST_F(Blessed, TellsAlsoTheWayOutOfTheDebtThatAFuryLeaves) {
  // Old messages are thrown away first, so the percentage read is the one just asked for.
  const auto told = [&] {
    RunFrames(2);
    ann.fish.TakeAll();
    blessing.DescribeTo(ann.player);
    RunFrames(2);
    return ann.fish.Take<HBRStatusNotice>(ZQ_GameMsgType::UDP_ZQ_UNION_MSG).cPercent;
  };
  gunner.bet = kBet;
  blessing.Prepare(Blessing::TheGodComes);
  for (Pass(1); blessing.IsRunning(); Pass(kTicksAShot)) blessing.TakeLuck({kBet, 3});
  EXPECT_EQ(told(), 0);
  for (int shot = 0; shot < 1000; ++shot) blessing.TakeLuck({kBet, 1});
  EXPECT_THAT(told(), testing::AllOf(testing::Gt(25), testing::Lt(50)));
}

TEST_F(Blessed, BeginsOnlyAtABetThatTheRoomOffersAndLocksIt) {
  constexpr int kNukesBet = 300;
  for (const int bet : {kNukesBet, kBet}) {
    gunner.bet = bet;
    blessing.Prepare(Blessing::TheGodComes);
    Pass(1);
    EXPECT_EQ(blessing.IsRunning(), bet != kNukesBet);
  }
  ann.fish.Send(FishMsg::UDP_CHANGE_BET_REQ, ChangeBetReq{.cBetValue = kNukesBet});
  RunFrames(2);
  EXPECT_EQ(gunner.bet, kBet);
}

}  // namespace
