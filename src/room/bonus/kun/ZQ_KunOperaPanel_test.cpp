/*
 * Checks the opera game from the planned runs to the closing of the panel, and the small panel of
 * another seat when its player leaves. StopsFor follows the steps of the plan round the ring and
 * compares each stop with the multiple it should show, so it covers the random choice of cells and
 * laps without waiting for the animation.
 */
#include "room/bonus/kun/ZQ_KunOperaPanel.h"

#include "room/bonus/kun/ZQ_SmallKunOperaPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

using testing::ElementsAre;
using Panel = ZQ_KunOperaPanel;
using Bets = decltype(KillKunOperaNoticeDef::usFishBets);

class OperaGame : public InRoom {
 protected:
  static Panel& Board() { return *ZQ_UIMediator::Instance()->KunOperaPanel(); }

  // The multiples of the cells on which the frame will stop.
  static std::vector<int> StopsFor(const Bets& won) {
    Panel& panel = Board();
    panel.kill.notice.usFishBets = won;
    // The runs can be read straight after this call, since the routine waits two seconds before it
    // takes the first.
    panel.ShowPanel();
    std::vector<int> stops;
    int step = panel.curSelectIndex;
    for (const Panel::Run& run : panel.runs) {
      EXPECT_GE(run.steps / Panel::kCells, 3);
      EXPECT_LE(run.steps / Panel::kCells, 4);
      step += run.steps;
      stops.push_back(panel.kunOperaData.m_dicBets.at(step % Panel::kCells));
      EXPECT_EQ(stops.back(), run.bet);
    }
    return stops;
  }
};

TEST_F(OperaGame, TheFrameStopsOnWhatWasWonAndThenOnTheCurtainCall) {
  EXPECT_THAT(StopsFor({30, 1000, 30}), ElementsAre(30, 1000, 30, 0));
  EXPECT_THAT(StopsFor({30, 31, 100}), ElementsAre(30, 0));
  Bets most;
  most.fill(50);
  // Fourteen wins leave four of the 18 cells, the point from which no closing run is added.
  EXPECT_THAT(StopsFor(most), testing::AllOf(testing::SizeIs(14), testing::Each(50)));
}

TEST_F(OperaGame, WithoutACellToStopOnItEndsAllTheSame) {
  Board().kunOperaData.m_dicBets.clear();
  Board().AddNotice({.iTotalBet = 100, .usFishBets = {100}}, 1);
  EXPECT_TRUE(Board().CheckShowPanel());
  // With no runs, only the opening of 2 seconds and the closing of 1 remain.
  EXPECT_TRUE(RunUntil([] { return !Board().mIsPanelRunning; }, 5));
}

TEST_F(OperaGame, WhoLeavesDuringItsResultLeavesTheNextPlayerNothing) {
  SeatCompanion("bob");
  const auto seat = static_cast<uint8_t>(1 - Me().m_iTableNumExtra);
  ZQ_SmallKunOperaPanel& result = *ZQ_UIMediator::Instance()->SmallKunOperaPanel();
  const KillKunOperaNoticeDef win{.cPos = seat, .iTotalBet = 80, .usFishBets = {50, 30}};
  // One win will be on show and the other still waiting, and leaving must clear both.
  for (int i = 0; i < 2; ++i) result.AddNotice(win, 1);
  EXPECT_TRUE(result.CheckShowPanel());
  // Late enough for the second count, which ends at about 7.6 seconds, and before the payment at
  // about 12.2.
  RunSeconds(8);
  EXPECT_EQ(result.totalBet->Text(), "80");
  result.RemovePlayer(seat);
  EXPECT_FALSE(result.gameObject->ActiveSelf());
  EXPECT_FALSE(result.m_bNeedAddMoney);
  EXPECT_FALSE(result.CheckShowPanel());
}

}  // namespace
