/*
 * Plays kills of the fairy dragon in a room and checks that the panel's count ends at the prize,
 * and that awards the wheels cannot spell out are still closed exactly once. The first test goes
 * through real kills, the second puts made-up spin lists into the profiles and calls the panel
 * directly.
 */
#include "data/profiles/prizes/ZQ_FairyDragonProfiles.h"
#include "localserver/room/play/Gunner.h"
#include "room/bosses/fairydragon/ZQ_FairyDragonTurntablePanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

constexpr int kFairyDragon = 1507;

class FairyDragon : public BeforeRoom {
 protected:
  void SetUp() override {
    user.account.gunBet = 20;
    EnterRoom(ROOM_XINSHOU);
  }
  static ZQ_FairyDragonTurntablePanel& Panel() { return *ZQ_UIMediator::Instance()->FairyDragonTurntablePanel(); }
};

TEST_F(FairyDragon, ItsWheelsAddUpToThePrizeOfEachKill) {
  Kill(Spawn(kFairyDragon), localserver::Luck::Greatest);
  // Index 2 is the third wheel, so the picture is taken when the last turn has begun.
  EXPECT_TRUE(RunUntil([] { return Shows("total_num") && Panel().rotateIndex == 2; }, 20));
  SavePicture("fairy_dragon_wheels");
  EXPECT_TRUE(RunUntil([] { return TextOf("total_num") == std::to_string(Panel().m_iGold); }, 10));
  ExpectAgreement(10);

  localserver::Player& bob = SeatCompanion("bob");
  Kill(Spawn(kFairyDragon), bob);
  Kill(Spawn(kFairyDragon));  // which settles bob's at once
  ExpectAgreement(bob, 1);
  ExpectAgreement(30);
}

TEST_F(FairyDragon, APrizeThatTheWheelsCannotShowIsPaidAtOnce) {
  int closings = 0;
  Panel().OnClose.Add([&] { ++closings; });
  // The first list ends at a wheel with no matching slot, the second has four entries for three
  // wheels. Both must reach RotateOver through a failed CalculateAngle.
  for (const std::vector<int>& spins : {std::vector{21}, std::vector{20, 40, 100, 5}}) {
    ZQ_FairyDragonProfiles::m_dicAllScores[500] = {spins};
    Panel().GetAward(500, 1, Me().m_iDisplayPos, kFairyDragon);
    EXPECT_TRUE(RunUntil([&] { return !Shows("total_num") && closings > 0; }, 30));
    EXPECT_EQ(std::exchange(closings, 0), 1);
  }
}

}  // namespace
