/*
 * Runs bullets, nets and freezes through logic steps and checks what reaches the socket and what
 * stays in the lists. Fish ids count up from 1 in the order of placing. The step counts matter,
 * since they fix when a bullet meets its fish or a net ends.
 */
#include "room/shots/ZQ_FreezeShotBase.h"
#include "testing/ShotStage.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

using ShotTest = ShotStage;

TEST_F(ShotTest, OwnBulletReportsTheFirstFishOnceAndIsUsedAgain) {
  Fish(0, 3);
  Fish(0, 0);
  const ZQ_ShotBase* first = &Fire();
  Step();
  EXPECT_EQ(table->m_playerShotNumArr[0], 1);
  Step(8);
  ASSERT_THAT(socket->types, ElementsAre(6));
  const auto [head, ids] = Report();
  EXPECT_THAT(ids, ElementsAre(2));
  EXPECT_EQ(std::tuple(head.cFishNum, head.cShotID, head.usBetValue, head.usCheckID),
            std::tuple(1, 101, 10u, ShotCheckValue(101)));
  EXPECT_EQ(table->m_playerShotNumArr[0], 0);

  // Addresses are compared: the very same objects must come back from the pool, after the net has
  // ended.
  const ZQ_NetBase* net = nets.m_lisNets.at(0).get();
  Step(10);
  EXPECT_THAT(nets.m_lisNets, IsEmpty());
  EXPECT_EQ(&Fire(), first);
  Step(8);
  EXPECT_EQ(nets.m_lisNets.at(0).get(), net);
}

TEST_F(ShotTest, EachPassShowsTheFishThatLiveThenAndTheUppermostIsHit) {
  Fish(0, 0);
  Fish(0, 0);
  for (const int uppermost : {1, 2}) {
    Fire();
    Step(9);
    EXPECT_THAT(Report().second, ElementsAre(uppermost));
    // With fish 1 gone the second bullet must report fish 2; a picture of the fish kept from the
    // first pass would still give 1.
    container->m_lisFishs.erase(container->m_lisFishs.begin());
  }
  EXPECT_THAT(socket->types, ElementsAre(6, 6));
}

TEST_F(ShotTest, BouncesOffEdgesAndIsSentBackWhenItHasStrayed) {
  struct Case {
    CollisionPoint nose;
    float heading, after;
    int lifeLeft;
    bool isViewTurned = false;
  };
  me->m_fShotHitFrameAddSpeed = 3;
  // Beyond a side the heading becomes 360 - a, so 300 turns to 60; beyond top or bottom it becomes
  // 180 - a, so 20 turns to 160. A heading that already leads back in stays, like 60 at x = -50.
  // The points far out, at -150 or 900, also cost 2 of the 7 lives. A turned view reverses what
  // leads out: 60 at the left becomes 300.
  for (const Case& one : std::vector<Case>{{{-50, 300}, 300, 60, 7},
                                           {{-50, 300}, 60, 60, 7},
                                           {{-150, 300}, 300, 60, 5},
                                           {{1300, 300}, 80, 280, 7},
                                           {{600, 730}, 20, 160, 7},
                                           {{600, -5}, 200, 340, 7},
                                           {{600, 900}, 170, 170, 5},
                                           {{600, -150}, 170, 10, 5},
                                           {{-5, 730}, 315, 45, 7},
                                           {{-150, 300}, 60, 300, 5, true},
                                           {{600, 900}, 170, 10, 5, true},
                                           {{600, -150}, 10, 170, 5, true}}) {
    ZQ_ShotBase& shot = Fire({.fAngle = one.heading});
    shot.m_bChangeRotation = one.isViewTurned;
    shot.InitShotDirction();
    shot.m_insuranceTime = 7;
    shot.m_lisCollisionPoint[0] = one.nose;
    shot.Antimissile();
    EXPECT_EQ(std::pair(shot.m_fSelfAngle, shot.m_insuranceTime), std::pair(one.after, one.lifeLeft))
        << one.nose.x << " " << one.nose.y;
  }
  // The first bullet bounced and gained the 3 set above; the second already headed inward and kept
  // its 30.
  EXPECT_EQ(shots.m_lisShots[0]->m_fCurSpeed, 33);
  EXPECT_EQ(shots.m_lisShots[1]->m_fCurSpeed, 30);
}

TEST_F(ShotTest, BulletThatMeetsNothingStaysOnTheScreenAndEndsWithAnEmptyReport) {
  me->m_fShotHitFrameAddSpeed = 3;
  const ZQ_ShotBase& shot = Fire();
  Step(750);
  EXPECT_LT(glm::length(shot.m_shotObj->Position() - Vec3(0, kPlane, 0)), 12);
  // Steps of 3 from 30 would pass over 34, so the gain stops at a limit.
  EXPECT_EQ(shot.m_fCurSpeed, 34);
  EXPECT_THAT(socket->types, IsEmpty());
  Step();
  ASSERT_THAT(socket->types, ElementsAre(6));
  EXPECT_EQ(Report().first.cFishNum, 0);
}

TEST_F(ShotTest, LockedBulletPassesOverOthersAndFliesOnWhenTheLockIsLost) {
  Fish(1.5f, -1);
  Fish(3, 2.5f);
  me->m_iLockFishMainId[1] = 2;
  Fire({.iLockedMainId = 2});
  Step(12);
  ASSERT_THAT(socket->types, ElementsAre(6));
  EXPECT_THAT(Report().second, ElementsAre(2));
  EXPECT_NEAR(nets.m_lisNets.at(0)->m_netBody->Position().x, 3, 0.6);

  Fire({.iLockedMainId = 2});
  Step();
  me->m_iLockFishMainId[1] = 0;
  Step(8);
  EXPECT_THAT(Report().second, ElementsAre(1));

  me->m_iLockFishMainId[1] = 2;
  const ZQ_ShotBase& atItsFish = Fire({.iLockedMainId = 2});
  // Small frames stop right at the contact, so the lock is lost only after the hit, and fish 2
  // must still be reported. The bound ends the loop on a miss.
  for (int frame = 0; frame < 100 && !atItsFish.m_bHitFish; ++frame) shots.MonoUpdate(0.01f);
  me->m_iLockFishMainId[1] = 0;
  Step(2);
  EXPECT_THAT(Report().second, ElementsAre(2));
}

TEST_F(ShotTest, ShotAtAFishThatHasGoneOrFromAnEmptySeatNeverFlies) {
  // Only the own shot, id 101, has a charge on record, so its 20 alone is given back.
  me->m_dicShotMoneyHistroy[101] = 20;
  Fire({.iLockedMainId = 55});
  Fire({.iPos = 3});
  Fire({.iPos = 200});
  Step();
  EXPECT_THAT(shots.m_lisShots, IsEmpty());
  EXPECT_THAT(nets.m_lisNets, IsEmpty());
  EXPECT_THAT(me->m_queExtraAddMoney, ElementsAre(20));
}

TEST_F(ShotTest, OtherSeatsBulletsExplodeOnlyOnTheServersWord) {
  Fish(0, 0);
  Fire({.iPos = kOtherSeat});
  Step(7);
  EXPECT_THAT(nets.m_lisNets, IsEmpty());
  shots.Explosion(lastShot, kOtherSeat);
  Step();
  EXPECT_EQ(nets.m_lisNets.size(), 1);
  EXPECT_THAT(socket->types, IsEmpty());

  // Sends shot 5 for the other seat and tells whether a bullet came of it, then clears the seat
  // for the next try.
  const auto isMade = [&] {
    const auto record = driver->GetIdleShotGeneral();
    *record = {.position = kMuzzle, .iShotID = 5, .iPos = kOtherSeat, .iShotLevel = 1, .iGunID = 1000};
    driver->AddShotGeneral(record);
    Step();
    const bool made = shots.GetPlayerShotNum(kOtherSeat) == 1;
    shots.RemoveShot(kOtherSeat);
    Step();
    return made;
  };
  // An explosion that arrives before its shot cancels it, but only once: the next shot 5 flies.
  // RemoveShot also forgets such an early explosion.
  shots.Explosion(5, kOtherSeat);
  EXPECT_FALSE(isMade());
  EXPECT_TRUE(isMade());
  shots.Explosion(5, kOtherSeat);
  shots.RemoveShot(kOtherSeat);
  EXPECT_TRUE(isMade());
}

TEST_F(ShotTest, PenetratingBulletReportsAllItsFishWithTheLast) {
  for (const float z : {-2.5f, 0.f, 2.5f}) Fish(0, z);
  Fire({.shotType = Param::SHOT_PENETRATE, .iPenetrateNum = 3});
  Step(9);
  // The first two hits send a message each; the third sends the full report of all three.
  EXPECT_THAT(socket->types, ElementsAre(52, 52, 6));
  EXPECT_THAT(Report().second, ElementsAre(1, 2, 3));
}

TEST_F(ShotTest, EachFreezeCatchesTheFishOfItsOwnPlacesOnce) {
  Fish(-3.5f, 0.8f);
  Fish(7.4f, -2);
  const auto& own = static_cast<ZQ_FreezeShotBase&>(Fire({.shotType = Param::SHOT_FREEZE, .uiExtraData = 0x3F02}));
  Fire({.shotType = Param::SHOT_FREEZE, .iPos = kOtherSeat, .uiExtraData = 0x9});
  EXPECT_THAT(own.m_explosioinPos, ElementsAre(2, 3));
  Step(2);
  EXPECT_THAT(socket->types, IsEmpty());
  Step(50);
  ASSERT_THAT(socket->types, ElementsAre(85));
  EXPECT_THAT(Report<UdpFreezeNetReqDef>().second, ElementsAre(1));
  EXPECT_THAT(shots.m_lisShots, IsEmpty());
}

TEST_F(ShotTest, RelatedFishStandsForAllOfThemUpToWhatTheCountHolds) {
  Fish(0, 0, kRelatedFish);
  Fish(0, 0, kRelatedFish);
  Fish(0, 0, kRelatedFish).Status(ENTER_SCREEN_STATUS);
  OpenNet({50, 1}, {kPlainFish, kRelatedFish});
  // Fish 2 joins as it is of the same kind as 1, while 3 is still entering the screen and is left
  // out; the count stays at the 2 fish hit.
  EXPECT_THAT(Report().second, ElementsAre(50, 1, 2));
  EXPECT_EQ(Report().first.cFishNum, 2);

  OpenNet(std::vector<int>(300, 1), std::vector<int>(300, kPlainFish));
  EXPECT_EQ(Report().second.size(), 255);
  EXPECT_EQ(Report().first.cFishNum, 255);
}

TEST_F(ShotTest, WhatANetSendsDependsOnItsShotRoomAndSeat) {
  for (const auto netClass : {Param::NET_NORMAL, Param::NET_GAIN_SKILL}) {
    // Refilled each time round, because opening the net takes 7 off the list.
    me->m_lisFailShot = {7, 8};
    OpenNet({1}, {kPlainFish}, netClass);
    EXPECT_THAT(me->m_lisFailShot, ElementsAre(8));
  }
  OpenNet({1}, {kPlainFish}, Param::NET_VIRTUAL);
  EXPECT_THAT(socket->types, IsEmpty());

  room->m_iRoomType = 15;
  me->m_iVipLev = 6;
  me->m_dicLogicGunStatus[Param::GUNBASE_LOCKFISH_STATUS] = {};
  OpenNet({1}, {1031});
  OpenNet({1}, {kPlainFish});
  EXPECT_THAT(socket->types, ElementsAre(134, 134, 10));
}

TEST_F(ShotTest, ArcsAndLinksGoBackToThePool) {
  ZQ_GlobalData::SetQualityIsMagnificent(true);
  table->m_listNumbFishInfo = {&Fish(0, 0)};
  Fish(-4, 2);
  Fish(4, 1);
  table->m_lisLastDeadFishInfo = {{.iMainID = 2}, {.iMainID = 3}};
  shots.OnElectric(1);
  shots.OnRelateFishDead();
  EXPECT_EQ(shots.m_dicElectric.at(1).size(), 5);
  EXPECT_EQ(shots.m_lisRelateEff.size(), 3);
  const Ref<GameObject> head = shots.m_dicElectric.at(1).front();

  Step(29);
  EXPECT_FALSE(shots.m_effContainObj->ActiveSelf());
  // 29 and 271 make 300 steps with the arc still shown; the next one returns it to the pool, where
  // its prefab name finds the same object.
  Step(271);
  EXPECT_TRUE(head->ActiveSelf());
  Step();
  EXPECT_EQ(driver->GetGameObject("net_tou_prefab"), head);
}

}  // namespace
