/*
 * Steps the plane room's sky by hand through two changes of tollgate, the second of which begins
 * before the first wave has ended. It checks the roles and places of the copies, the life of the
 * waves and the volume afterwards.
 */
#include "room/backgrounds/plane/ZQ_PlaneBGManager.h"

#include "app/sound/Volumes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Renderer.h"
#include "testing/InRoom.h"

namespace {

using PlaneSky = BeforeRoom;

TEST_F(PlaneSky, TheTwoCopiesTakeTurnsBehindOneWaveAndTheMusicKeepsThePlayersVolume) {
  user.account.gunBet = 400;
  EnterRoom(ROOM_PLANE);
  auto& sky = dynamic_cast<ZQ_PlaneBGManager&>(*Main().BackGroundManager());
  const auto steps = [&](int count) {
    while (count-- > 0) sky.LogicUpdate();
  };
  EXPECT_EQ(sky.m_curBg->Get<Renderer>()->material->Tint().a, 1);

  sky.ReadyChangeTollGate();
  const Ref<GameObject> firstWave = sky.m_changeEffect;
  // Six steps are too few for the swap; the twenty after them carry the change past it.
  steps(6);
  EXPECT_EQ(sky.m_curBg->name, "bg_0");
  steps(20);
  EXPECT_EQ(sky.m_curBg->name, "bg_1");
  EXPECT_EQ(sky.m_curBg->LocalPosition(), sky.m_bgPosition);

  sky.ReadyChangeTollGate();
  // The first wave had run for only 26 steps, so it was the new change that destroyed it.
  EXPECT_FALSE(firstWave);
  // The wave is still there after 149 steps, and step 150 ends it.
  steps(149);
  EXPECT_EQ(sky.m_changeEffect->LocalPosition(), Vec3(0, 0, -430));
  steps(1);
  EXPECT_FALSE(sky.m_changeEffect || sky.m_bStart);
  EXPECT_EQ(sky.m_nextBg->name, "bg_1");
  EXPECT_EQ(sky.m_nextBg->LocalPosition(), Vec3(0, -107, 4.99f));
  EXPECT_TRUE(sky.m_curBg->ActiveSelf() && !sky.m_nextBg->ActiveSelf());

  // The volume changes while the six seconds of the wave's sound may still run, so the timer must
  // restore the new value and not the one it began with.
  ApplyMusicVolume(0.4f);
  RunSeconds(6.5);
  EXPECT_EQ(ZQ_GlobalData::g_fBgVolum, 0.4f);
}

}  // namespace
