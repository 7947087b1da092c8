/*
 * Checks in a running room that the near whale's collision outline follows the drawn body, and
 * that a killed whale dies where it was caught. Both tests jump over the arc with Arrive and
 * compare positions on the screen.
 */
#include "room/bosses/lavakun/ZQ_RongYanKun.h"

#include "engine/draw/Camera.h"
#include "testing/InRoom.h"

namespace {

class MoltenWhale : public BeforeRoom {
 protected:
  void SetUp() override {
    user.account.gunBet = 2000;
    EnterRoom(ROOM_RONGYAN);
  }

  // It has been around the cave.
  void Arrive() {
    whale = Spawn(1031).As<ZQ_RongYanKun>();
    // The count now equals m_iMoveFrame, so the next step that raises it swaps in the near model.
    whale->m_fNormalUpdateCountNum = static_cast<float>(whale->m_iMoveFrame);
  }
  Vec2 Drawn() const {
    const Vec3 body = whale->m_pFishBodyInfo->Find("1031/whole/body")->Position();
    return Vec2(Driver().m_fishCamera->WorldToScreenPoint(body));
  }

  Ref<ZQ_RongYanKun> whale;
};

TEST_F(MoltenWhale, IsHitWhereItIsDrawnWhileItSwimsIn) {
  Arrive();
  float farthestLeft = 0;
  for (int quarter = 0; quarter < 20; ++quarter) {
    RunSeconds(0.25f);
    Vec2 middle{0};
    // Each corner adds an eighth, so the sum is the middle of an outline of eight points.
    for (const CollisionPoint& corner : whale->GetCollision()) middle += Vec2(corner.x, corner.y) / 8.f;
    EXPECT_LT(glm::distance(middle, Drawn()), 90) << quarter;  // a step behind
    farthestLeft = std::min(farthestLeft, Drawn().x);
  }
  EXPECT_LT(farthestLeft, -100) << "it came from beyond the edge";
  EXPECT_TRUE(whale->CanBeLocked());
}

TEST_F(MoltenWhale, DiesWhereItIsCaughtAlsoWhileItSwimsInOrOut) {
  constexpr float kTrembles = 40;
  // One moment early and one late in the near stage.
  for (const float seconds : {2.2f, 26.2f}) {
    Arrive();
    RunSeconds(seconds);
    const float caught = Drawn().x;
    Kill(whale);
    for (int step = 0; step < 10; ++step) {
      EXPECT_NEAR(Drawn().x, caught, kTrembles) << seconds << " " << step;
      RunSeconds(0.05f);
    }
    ExpectAgreement(20);
  }
}

}  // namespace
