/*
 * Fires laser, lightning and storm shots at fish on a stage, steps the logic and checks what is
 * sent, shown and heard. Pulse, Bolt and Whirlwind each fire one kind of shot with its own gun.
 * Fish are numbered from 1 in the order in which a test adds them, and the expected ids rest on
 * that.
 */
#include <set>

#include "app/sound/SceneSound.h"
#include "app/sound/SoundManager.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/draw/LineRenderer.h"
#include "net/RecordReader.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/WeaponRecords.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/hits/ZQ_CollisionOperator.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/skills/shots/SkillNets.h"
#include "room/skills/shots/ZQ_SkillLaserBaseShot.h"
#include "testing/ShotStage.h"

namespace {

using testing::AllOf;
using testing::Each;
using testing::ElementsAre;
using testing::Le;
using testing::SizeIs;

constexpr int kLightningGun = 1301, kLaserGun = 1302, kStormGun = 628;

class SkillShots : public ShotStage {
 protected:
  SkillShots() { driver->m_gunContain = &guns; }

  ZQ_ShotBase& Pulse(ShotGeneralInfo shot = {}) {
    shot.shotType = Param::SHOT_LASER_SKILL;
    shot.iGunID = kLaserGun;
    return Fire(shot);
  }
  ZQ_ShotBase& Bolt(int seat = 0) {
    return Fire({.shotType = Param::SHOT_LIGHTING_SKILL, .iPos = seat, .iGunID = kLightningGun});
  }
  ZQ_ShotBase& Whirlwind() {
    return Fire({.position = {5, kPlane, -2}, .shotType = Param::SHOT_STORM_SKILL, .iGunID = kStormGun});
  }
  int LinesShown() const {
    // Needs a lightning net as the first one: `at` throws without a net, and the cast throws for a
    // net of another class.
    const auto& net = dynamic_cast<ZQ_SkillLightingNet&>(*nets.m_lisNets.at(0));
    // A line counts only if the net's body is shown too, since the whole hierarchy must be active.
    return std::ranges::count_if(net.m_lisNetLine,
                                 [](const auto& line) { return line->gameObject->ActiveInHierarchy(); });
  }

  ZQ_GunContain guns;
};

// Fish 1 stands beside the beam and must never be caught. The second pulse has eight fish in its
// way, 2 to 9, of which five are kept, and the locked one is the last added, so only the lock can
// bring it to the front.
TEST_F(SkillShots, ALaserReportsFiveOfTheFishInItsBeamTheLockedOneFirst) {
  Fish(5, 0);
  for (int i = 0; i < 3; ++i) Fish(0, i - 3);
  Pulse();
  Step(3);
  EXPECT_THAT(Report().second, ElementsAre(2, 3, 4));

  for (int i = 0; i < 5; ++i) Fish(0, i);
  me->m_iLockFishMainId[1] = 9;
  Pulse({.iLockedMainId = 9});
  Step(2);
  const std::vector<int> ids = Report().second;
  EXPECT_THAT(std::set(ids.begin(), ids.end()), AllOf(SizeIs(5), Each(testing::Ne(1))));
  EXPECT_EQ(ids.at(0), 9);
}

TEST_F(SkillShots, ABeamGoesOutASecondAfterItsLastShotOrOnItsSeatsWord) {
  Fish(0, 0);
  table->PlayerAt(kOtherSeat)->m_iLaserShotStatus = me->m_iLaserShotStatus = 1;
  Pulse();
  Pulse({.iPos = kOtherSeat});
  const ZQ_SkillLaserBaseShot &own = *shots.m_laserBaseShots[0], &other = *shots.m_laserBaseShots[kOtherSeat];
  // One step short of MAX_SHOW_TIME, so the own beam is still lit.
  Step(19);
  // Each step adds a flash, and each lasts while its time runs from 5 down to 0, which makes six
  // at once.
  ASSERT_THAT(own.m_listNet, SizeIs(6));
  EXPECT_LT(own.m_listNet[0].netObj->Position().z, 0) << "the flash is on the gun's side of the fish";
  // The 20th step ends the beam and narrows it twice, from 2 to 1; the next two steps take it to
  // 0.5 and 0, which hides it.
  Step(3);
  EXPECT_THAT(socket->types, ElementsAre(6, 94));
  EXPECT_EQ(RecordReader(socket->last).Read<ContinueShotNoticeDef>().cStatus, 1);
  EXPECT_FALSE(own.m_shotObj->ActiveSelf());
  EXPECT_TRUE(other.m_shotObj->ActiveSelf());

  table->PlayerAt(kOtherSeat)->m_iLaserShotStatus = 0;
  Pulse();
  Step(3);
  EXPECT_EQ(own.m_lineWidth, 2);
  EXPECT_FALSE(other.m_shotObj->ActiveSelf());
}

TEST_F(SkillShots, TheOwnLaserHumsForAsLongAsItShines) {
  SetUpSceneSound();
  const SoundRecorder ears;
  // The shots come 15 steps apart, under the limit of 20, so the beam never fades and its sound
  // starts just once.
  for (int shot = 0; shot < 5; ++shot) {
    Pulse();
    Step(15);
  }
  ASSERT_THAT(ears.sounds, SizeIs(1));
  EXPECT_TRUE(ears.sounds.front().loop);
  Step(10);
  EXPECT_FALSE(SoundManager::GetInstance().StopEffect("shot_laser")) << "it hums on after the beam";
}

TEST_F(SkillShots, ANewBurstCatchesNothingWhereTheLastOneShone) {
  Fish(0, 0);
  Pulse();
  Step(30);
  ASSERT_THAT(socket->types, ElementsAre(6, 94));
  Pulse({.fAngle = 90});
  Step(3);
  // An empty report shows that the pulse took the new outline and not the one that lay over the
  // fish.
  EXPECT_THAT(Report().second, testing::IsEmpty());
}

// Six fish stand near the first and fish 8 stands out of reach. The chain takes the first and four
// of the six, so it needs four lines, and it is shared before the net reports.
TEST_F(SkillShots, LightningJumpsToFourFishNearTheFirst) {
  Fish(0, -2);
  for (int i = 0; i < 6; ++i) Fish(i % 2 ? 2 : -2, i * 0.3f - 1);
  Fish(7, 3);
  Bolt();
  Step(6);
  EXPECT_THAT(socket->types, ElementsAre(95, 6));
  const std::vector<int> ids = Report().second;
  EXPECT_THAT(std::set(ids.begin(), ids.end()), AllOf(SizeIs(5), Each(Le(7))));
  EXPECT_EQ(ids.at(0), 1);
  EXPECT_EQ(LinesShown(), 4);
}

TEST_F(SkillShots, ALightningReportEndsAtARelatedFish) {
  Fish(0, 0);
  Fish(2, 0, kRelatedFish);
  Fish(4, 0);
  Fish(6, 0, kRelatedFish);
  // Fish 3 follows the related fish 2 in the chain and is left out. Fish 4, which isn't in the
  // net, is still reported, but outside the count of 2.
  OpenNet({1, 2, 3}, {kPlainFish, kRelatedFish, kPlainFish}, Param::NET_LIGHTING_SKILL);
  EXPECT_THAT(Report().second, ElementsAre(1, 2, 4));
  EXPECT_EQ(Report().first.cFishNum, 2);
}

TEST_F(SkillShots, AnotherSeatsLightningShowsTheRelayedChainWithoutTheFishThatAreGone) {
  for (int i = 0; i < 3; ++i) Fish(i, 3);
  const int16_t id = Bolt(kOtherSeat).GetShotID();
  // Only fish 1 and 3 exist, so a single line joins them across the two ids that find nothing.
  shots.OnSpecialShotHitFish({.cPos = kOtherSeat, .sShotID = id, .iMainIDs = {77, 1, 78, 3}});
  shots.Explosion(id, kOtherSeat);
  Step(2);
  EXPECT_EQ(LinesShown(), 1);
  EXPECT_TRUE(socket->types.empty());
}

TEST_F(SkillShots, AWhirlwindReportsTwentyFishOnceAsItLeavesOrRunsOutOfTime) {
  Fish(0, 0, kRelatedFish);
  for (int i = 0; i < 25; ++i) Fish(i * 0.2f, 1);
  const ZQ_ShotBase& whirlwind = Whirlwind();
  Step(42);
  EXPECT_LT(whirlwind.m_shotObj->Position().x, 5);
  EXPECT_TRUE(socket->types.empty());
  Step(40);
  EXPECT_THAT(socket->types, ElementsAre(252));
  // The related fish 1 is left out, and of the other 25 the first twenty, 2 to 21, are reported.
  EXPECT_THAT(Report<WeaponFuncBombFishReq>().second, AllOf(SizeIs(20), Each(AllOf(testing::Ge(2), Le(21)))));

  Whirlwind().m_insuranceTime = 2;
  Step(82);
  EXPECT_THAT(socket->types, ElementsAre(252, 252));
}

}  // namespace
