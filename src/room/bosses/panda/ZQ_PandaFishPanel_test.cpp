/*
 * Checks that the planned steps add up to both factors, that overlapping kills are each paid once,
 * and that a neighbour's show leaves the sea undimmed.
 */
#include "room/bosses/panda/ZQ_PandaFishPanel.h"

#include <numeric>

#include "localserver/room/play/Gunner.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/shows/MaskShare.h"
#include "testing/InRoom.h"
#include "ui/effects/AddScreenMask.h"

namespace {

constexpr int kPanda = 1577;

class PandaProduct : public BeforeRoom {
 protected:
  void SetUp() override {
    user.account.gunBet = 2000;
    EnterRoom(ROOM_PANDA);
  }
  static ZQ_PandaFishPanel& Panel() { return *ZQ_UIMediator::Instance()->PandaFishPanel(); }
};

TEST_F(PandaProduct, ItsStepsReachBothNumbersWhole) {
  // The pairs reach the edges of the plan: 24 has room for a single gold step of at least 20,
  // while 3000 x 10 needs at least 6 gold and 3 multiplier steps out of 10.
  for (const auto& [gold, bet] : {std::pair{24, 5}, {40, 4}, {21, 3}, {3000, 10}, {333, 9}}) {
    Panel().DisposeData(gold, bet);
    const std::vector<int>&golds = Panel().m_listGoldList, &bets = Panel().m_listBetList;
    EXPECT_EQ(std::reduce(golds.begin(), golds.end()), gold);
    // The multiplier starts at 1, so its steps add up to one less.
    EXPECT_EQ(1 + std::reduce(bets.begin(), bets.end()), bet);
    EXPECT_LE(golds.size() + bets.size(), 10u);
  }
}

TEST_F(PandaProduct, EachKillIsPaidOnceWhateverCutsItsShowShort) {
  localserver::Player& bob = SeatCompanion("bob");
  Kill(Spawn(kPanda), bob);
  Kill(Spawn(kPanda));  // before the first has begun to show
  ExpectAgreement(bob, 1);
  ExpectAgreement(90);

  Panel().GetAward(23, 1, Me().m_iDisplayPos, kPanda);  // a prime number is no product
  EXPECT_TRUE(ZQ_UIMediator::Instance()->ZhuanpanPanel()->CheckShowZhuanPan(Me().m_iDisplayPos));
}

TEST_F(PandaProduct, ANeighboursLeavesTheSeaInSight) {
  Kill(Spawn(kPanda), SeatCompanion("bob"));
  // Waits until the show is up, since both checks below would also hold with no show at all.
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_PandaFishPanel/root/master"); }, 20));
  EXPECT_FALSE(Shows("ZQ_PandaFishPanel/root/scene"));
  EXPECT_FALSE(MaskShare::OfSea()->Enabled());
}

}  // namespace
