/*
 * Checks the player's lookups and its list of big wins on a bare object, with tables filled in by
 * hand instead of by a server.
 */
#include "cards/gems/LHDB_GamePlayerNode.h"

#include "testing/EngineTest.h"

namespace {

class GemPlayer : public EngineTest {
 protected:
  LHDB_GamePlayerNode me;
};

TEST_F(GemPlayer, AGroupPaysByItsRowUpToTheLargest) {
  lhdb::LineWinTimeDef& table = me.m_lineWinTime[0].emplace(lhdb::LineWinTimeDef{1, 4, 16});
  // Each pay equals its own index, which shows the layout: six types for each stone count. Four
  // stones of type 1 give 4 * 6 + 0 = 24, and sixteen of type 6 give 16 * 6 + 5 = 101. Twenty
  // stones pay as sixteen.
  std::iota(table.iLineWinTime.begin(), table.iLineWinTime.end(), 0);
  for (const auto [level, type, stones, pay] : {std::array{1, 1, 4, 24},
                                                {1, 6, 16, 101},
                                                {1, 6, 20, 101},
                                                {1, 1, 3, 0},
                                                {1, 7, 4, 0},
                                                {1, 0, 4, 0},
                                                {0, 1, 4, 0},
                                                {2, 1, 4, 0}}) {
    me.m_iCurLevel = level;
    EXPECT_EQ(me.GetLinWinTimes(type, stones), pay) << level << " " << type << " " << stones;
  }
}

TEST_F(GemPlayer, TheDefaultBetGrowsWithTheGold) {
  // The thresholds not given are 0 and fit any gold, so 5001 stops at the third.
  me.m_betPointConf = {{1000, 5000}, {1, 2, 3, 4, 5, 6, 7, 8, 9, 10}};
  for (const auto [gold, bet] : {std::array{1000, 1}, {3000, 2}, {5001, 3}}) {
    me.m_iMoney = Gold(gold);
    EXPECT_EQ(me.GetCurDefultPoint(), bet);
  }
  // Gold is still 5001, above every threshold, so the last bet is taken.
  me.m_betPointConf.iBetLever.fill(5000);
  EXPECT_EQ(me.GetCurDefultPoint(), 10);
}

TEST_F(GemPlayer, KeepsTheLastFiftyBigWinsWhoseFiguresAgree) {
  const auto win = [&](int pay, int paid) {
    me.m_iBetPoint = 100;
    me.m_iAllWinTimes = pay;
    me.m_iAllWinMoney = paid;
    me.CheckAddBigWin();
  };
  win(999, 999);
  win(1000, 1200);
  EXPECT_TRUE(me.m_listBigWin.empty());
  // These are 51 wins, one more than the list holds, so the win of 1000 drops out.
  for (int pay = 1000; pay <= 1050; ++pay) win(pay, pay);
  ASSERT_EQ(me.m_listBigWin.size(), 50u);
  EXPECT_EQ(me.m_listBigWin.front().iAllWinTimes, 1001);
}

}  // namespace
