/*
 * Checks the rules by which bonus games cut a prize into pieces, mostly by trying every total up
 * to a limit. The pieces must add up to the prize and stay within their bounds, and orders must
 * keep what they were given. No exact split is expected, so the games may vary theirs as long as
 * these rules hold.
 */
#include <gtest/gtest.h>

#include <numeric>

#include "net/records/room/WaitingKillRecords.h"
#include "room/bonus/firelord/ZQ_FireLordZhuaZhuaLePanel.h"
#include "room/bonus/kingkong/KingKongAuction.h"
#include "room/bonus/mech/ZQ_GunDamPanel.h"
#include "room/bonus/robot/BombPrize.h"

namespace {

constexpr int kGreatest = 12000;

template <class Pieces>
int SumOf(const Pieces& pieces) {
  // An empty list sums to 0, which the test of the bombs relies on.
  return std::reduce(pieces.begin(), pieces.end());
}

TEST(PrizePieces, AnAuctionRisesToThePrizeAndNobodyOutbidsHimself) {
  for (int total = KingKongAuction::kLeastTotal; total <= kGreatest; ++total) {
    const KingKongAuction auction = KingKongAuction::Of(total);
    const auto& prices = auction.m_priceList;
    ASSERT_EQ(prices.back(), total);
    ASSERT_GT(prices.front(), KingKongAuction::kFirstPrice);
    // With less_equal as the order, two equal neighbours count as unsorted, so each price must be
    // higher than the one before.
    ASSERT_TRUE(std::ranges::is_sorted(prices, std::less_equal())) << total;
    ASSERT_EQ(prices.size(), auction.m_callList.size());
    // Finding no equal neighbours means that no caller bids twice in a row; the same caller may
    // return later.
    ASSERT_EQ(std::ranges::adjacent_find(auction.m_callList), auction.m_callList.end());
    // The size is signed, so a negative index passes too and isn't turned into a huge number.
    ASSERT_LT(std::max(auction.m_falseStopIndex, auction.m_specialIndex), std::ssize(prices));
  }
}

TEST(PrizePieces, ARobotsBombsHoldThePrizeUnlessTheFirstGoesOff) {
  for (int total = 1; total <= kGreatest; ++total) {
    const BombPrize prize = BombPrize::Of(total);
    // No pieces at all is the case in which the first bomb goes off; otherwise nothing of the
    // prize may be lost.
    ASSERT_EQ(SumOf(prize.m_arrBet), prize.m_arrBet.empty() ? 0 : total);
    ASSERT_LE(prize.m_arrBet.size(), size_t{BombPrize::kBombs});
    ASSERT_TRUE(std::ranges::all_of(prize.m_arrBet, [](int piece) { return piece > 0; })) << total;
    ASSERT_EQ(prize.m_arrOrder.back(), BombPrize::kBombs - 1);
  }
}

TEST(PrizePieces, ThreeGrabsOfTheFireLordsClawBringUpAnyPrize) {
  const ZQ_FireLordZhuaZhuaLePanel panel;
  // The limit is what the grabs can hold if each brings up the greatest score.
  for (int total = 1; total <= panel.capture_number * panel.maxScore; ++total) {
    const auto pieces = panel.RandomScore(total);
    ASSERT_EQ(SumOf(pieces), total);
    ASSERT_LE(std::ranges::max(pieces), panel.maxScore);
    // The lower bound can only hold once the total is enough to give every grab the least score.
    if (total >= panel.capture_number * panel.minScore) ASSERT_GE(std::ranges::min(pieces), panel.minScore) << total;
  }
}

TEST(PrizePieces, AMechWarriorsThingsFlyOutOnceEach) {
  for (int cells = 0; cells <= ZQ_GunDamPanel::kCells; ++cells) {
    // The braces zero the whole notice, so it holds no treasures but the three copied in below.
    MechWarriorNoticeDef notice{};
    notice.cPowCoin = cells;
    const int treasures[] = {3, 5, 7};
    std::ranges::copy(treasures, notice.cData.begin());
    // Repeated because the order may differ from call to call.
    for (int i = 0; i < 200; ++i) {
      std::vector<int> order = ZQ_GunDamPanel::OrderOf(notice);
      // Erasing returns how many energy cells there were and leaves the treasures alone, which
      // must still be in the notice's order.
      ASSERT_EQ(std::erase(order, ZQ_GunDamPanel::kEnergy), size_t(cells));
      ASSERT_TRUE(std::ranges::equal(order, treasures));
    }
  }
}

}  // namespace
