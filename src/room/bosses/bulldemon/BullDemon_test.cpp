/*
 * Checks the bull demon's combo panel in a running room: that a new kill settles the one still
 * being counted, and that the blows add up to the total they were split from.
 */
#include "localserver/room/play/Gunner.h"
#include "room/bosses/bulldemon/ZQ_MagicCattlePanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

constexpr int kBullDemon = 189;

class BullDemon : public BeforeRoom {
 protected:
  void SetUp() override { EnterRoom(ROOM_GAOJI); }
  static ZQ_MagicCattlePanel& Panel() { return *ZQ_UIMediator::Instance()->MagicCattlePanel(); }
  static bool IsCounting() { return Panel().gameObject->ActiveSelf() && Panel().mComboNum > 0; }
};

TEST_F(BullDemon, ASecondKillPaysTheFirstAtOnce) {
  localserver::Player& bob = SeatCompanion("bob");
  Kill(Spawn(kBullDemon));
  ASSERT_TRUE(RunUntil(IsCounting, 20));
  Kill(Spawn(kBullDemon), bob);
  // The count drops to 0 when the second kill takes over the panel, before its own first blow.
  ASSERT_TRUE(RunUntil([] { return Panel().mComboNum == 0; }, 10));
  ExpectAgreement(1);
  ASSERT_TRUE(RunUntil(IsCounting, 10));
  Panel().RemovePlayer(Panel().m_iDisplayPos);
  EXPECT_FALSE(Panel().gameObject->ActiveSelf());
}

TEST_F(BullDemon, TheBlowsAddUpToEveryTotal) {
  // Takes each total up to 200, where rounding matters most, then every 97th.
  for (int total = 1; total <= 5000; total += total < 200 ? 1 : 97) {
    const bool great = total >= 3500;
    Panel().ShowPanel(total, 1, great ? 9 : 7, great ? 11 : 4, 0, kBullDemon);
    // Twelve rounds exceed the longest list of 11, so surplus calls must add nothing.
    for (int i = 0; i < 12; ++i) {
      Panel().AddSmall(0.1f);
      Panel().AddBig(0);
    }
    ASSERT_EQ(Panel().mComboNum, total);
  }
}

}  // namespace
