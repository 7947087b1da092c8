/*
 * Checks the arithmetic of the two models without a scene: turning seats into positions, what a
 * reset clears, the gold for a base point and the counters of props. The tests set fields directly
 * and compare the results with numbers worked out by hand.
 */
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "testing/EngineTest.h"

using namespace KXDDZ;

namespace {

class DouDizhuModels : public EngineTest {
 protected:
  // The tests work on the two members below; this call gives `GDUtil` the types that `Table()` and
  // `Player()` cast to.
  DouDizhuModels() { GDUtil::init<KXDDZ_GamePlayerNode, KXDDZ_GameTableItem, KXDDZ_GameGlobalParams>(true); }

  KXDDZ_GameTableItem table;
  KXDDZ_GamePlayerNode player;
};

TEST_F(DouDizhuModels, SeatsAndPositionsMapBothWays) {
  for (int own = 0; own < kSeats; ++own) {
    table.iTableNumExtra = own;
    EXPECT_EQ(table.GetTablePosPVP(own), kOwnPos);
    EXPECT_EQ(table.GetTablePosPVP(255), kOwnPos);
    EXPECT_EQ(table.GetNumExtraByPos(kOwnPos), -1);
    // One seat after the own one is on the right, two after it on the left, whichever seat is the
    // own.
    for (const auto& [pos, after] : {std::pair{kRightPos, 1}, {kLeftPos, 2}}) {
      EXPECT_EQ(table.GetTablePosPVP((own + after) % kSeats), pos);
      EXPECT_EQ(table.GetNumExtraByPos(pos), (own + after) % kSeats);
    }
  }
  // An own seat outside 0 to 2 leaves nothing to count from.
  table.iTableNumExtra = 3;
  EXPECT_EQ(table.GetTablePosPVP(0), kNoPos);
  EXPECT_EQ(table.GetNumExtraByPos(kLeftPos), -1);
  // Still answers, because it counts from seat 0 and doesn't look at the own seat.
  EXPECT_EQ(table.GetTablePos(2), kLeftPos);
  EXPECT_EQ(table.GetTablePos(3), kNoPos);
  EXPECT_EQ(table.GetMusicPos(kRightPos), 0);
  EXPECT_EQ(table.GetMusicPos(kNoPos), 1);
}

TEST_F(DouDizhuModels, ANewGameForgetsTheLastOneButNotThatARedealIsDue) {
  table.m_dicCardReader[18] = 1;
  table.iTableValue = 9;
  table.iGameState = KXDDZ_SEND;
  table.izeroRobPointCount = 3;
  table.bRedealCards = true;
  table.ResetGameTableInfo(false);
  // One entry for each value up to 18, so the reset has neither dropped nor added a key.
  EXPECT_EQ(table.m_dicCardReader.size(), 16u);
  EXPECT_THAT(table.m_dicCardReader, testing::Each(testing::Pair(testing::_, 0)));
  EXPECT_EQ(table.iTableValue, -1);
  EXPECT_EQ(table.iGameState, KXDDZ_WAIT_START);
  EXPECT_EQ(table.izeroRobPointCount, 0);
  EXPECT_TRUE(table.bRedealCards);
}

TEST_F(DouDizhuModels, TheGoldThatABasePointTakesFollowsTheRoom) {
  player.m_roomInfo = {.bBetTimesLimit = 20, .iBetTimesLimit2 = 50, .iSubLimit = 100};
  EXPECT_EQ(player.GetThisPointNeedMoney(50), 1000);
  EXPECT_EQ(player.GetThisPointNeedMoney(100), 5000);
  // 100,000,000 * 50 doesn't fit in 32 bits.
  EXPECT_EQ(player.GetThisPointNeedMoney(100'000'000), 5'000'000'000);
  EXPECT_EQ(player.GetThisPointNeedMoney(0), 99'999'999);
  EXPECT_EQ(player.GetCanSelectMinPoint(), 0);

  player.iCanSelectPoint = {10, 50, 100};
  player.iMoney = 1000;
  // The needs are 200, 1000 and 5000, so the purse just reaches the second.
  EXPECT_EQ(player.GetCanSelectMinPoint(), 50);
  // Both modes end at 10, for different reasons. In the wildcard room the multiple is 50
  // throughout, so 10 takes 500 and 50 already 2500. Mode 2 is unknown, so no point is affordable
  // and the first one is the fallback.
  for (const int mode : {1, 2}) {
    player.m_roomInfo.bMode = mode;
    EXPECT_EQ(player.GetCanSelectMinPoint(), 10);
  }
  // Brings the mode back to plain but keeps the second multiple and `iSubLimit`, hence 100 * 50
  // again.
  player.m_roomInfo.Init();
  EXPECT_EQ(player.GetThisPointNeedMoney(100), 5000);
}

TEST_F(DouDizhuModels, CountsOfPropsNeverGoBelowZero) {
  player.AddPropNum(KXDDZ_PROP_GOODCARD, 2);
  player.AddPropNum(KXDDZ_PROP_GOODCARD, -1);
  EXPECT_EQ(player.GetPropNum(KXDDZ_PROP_GOODCARD), 2);
  player.SetPropCanUse(KXDDZ_PROP_PEEPCARD, -3);
  // This prop has no counter, so the set has no effect and the getter says 0.
  player.SetPropCanUse(KXDDZ_PROP_BOOM, 1);
  EXPECT_EQ(player.GetPropCanUse(KXDDZ_PROP_PEEPCARD), 0);
  EXPECT_EQ(player.GetPropCanUse(KXDDZ_PROP_BOOM), 0);
  // The counter was at 0 and is back at one use per game.
  player.Init();
  EXPECT_EQ(player.GetPropCanUse(KXDDZ_PROP_PEEPCARD), 1);
}

}  // namespace
