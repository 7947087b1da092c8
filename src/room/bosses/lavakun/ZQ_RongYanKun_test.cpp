#include "room/bosses/lavakun/ZQ_RongYanKun.h"

#include "engine/draw/Camera.h"
#include "testing/InRoom.h"

namespace {

TEST_F(BeforeRoom, TheMoltenWhaleIsHitWhereItIsDrawnWhileItSwimsIn) {
  user.account.gunBet = 2000;
  EnterRoom(ROOM_RONGYAN);
  const auto whale = Spawn(1031).As<ZQ_RongYanKun>();
  whale->m_fNormalUpdateCountNum = static_cast<float>(whale->m_iMoveFrame);  // it has been around the cave
  const Ref<GameObject> body = whale->m_pFishBodyInfo->Find("1031/whole/body");
  float farthestLeft = 0;
  for (int quarter = 0; quarter < 20; ++quarter) {
    RunSeconds(0.25f);
    Vec2 middle{0};
    for (const CollisionPoint& corner : whale->GetCollision()) middle += Vec2(corner.x, corner.y) / 8.f;
    const Vec2 drawn{Driver().m_fishCamera->WorldToScreenPoint(body->Position())};
    EXPECT_LT(glm::distance(middle, drawn), 90) << quarter;  // a step behind
    farthestLeft = std::min(farthestLeft, drawn.x);
  }
  EXPECT_LT(farthestLeft, -100) << "it came from beyond the edge";
  EXPECT_TRUE(whale->CanBeLocked());
}

}  // namespace
