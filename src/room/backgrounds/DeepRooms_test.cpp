/*
 * Plays the rooms with depth from end to end: enters a room, spawns fish or sends a boss's
 * messages, lets time run, and checks cameras, backgrounds and pixels. A logic step lasts 50 ms,
 * so some waits are chosen to end just before or just after a step that a manager counts to. Where
 * a test needs exact counts, it calls the manager's `LogicUpdate` by hand instead of letting time
 * pass. The tests that loop over several rooms leave each one before they enter the next.
 */
#include "data/profiles/ZQ_SkillProfiles.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Texture.h"
#include "engine/draw/Volume.h"
#include "engine/input/Input.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/scene/Scene.h"
#include "net/InsideMsgUtil.h"
#include "net/records/room/TollGateBits.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/backgrounds/forest/ZQ_ForestRoomBGManager.h"
#include "room/backgrounds/lava/ZQ_RongYanRoomBGManager.h"
#include "room/backgrounds/machine/ZQ_MachineRoomBGManager.h"
#include "room/backgrounds/ruin/ZQ_RuinRoomBGManager.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shots/ZQ_ShotBase.h"
#include "room/shots/ZQ_ShotContain.h"
#include "room/skills/support/ZQ_BulletSelectPanel.h"
#include "testing/InRoom.h"

namespace {

class DeepRooms : public BeforeRoom {
 protected:
  // `Manager` must be the class that `roomType` brings, or a base of it: loops over several rooms
  // ask for `DeepBackGroundManager`, which serves them all. The bet is set before the room is
  // entered.
  template <class Manager>
  Manager& Enter(int roomType) {
    user.account.gunBet = 2000;
    EnterRoom(roomType);
    RunSeconds(1);
    return *Main().BackGroundManager().As<Manager>();
  }
  // As a boss does.
  static void Tell(const std::string& message, const Value& status) {
    // The two frames give the message time to act before the caller looks at the room, so a wait
    // that follows is longer than its number by those frames.
    InsideMsgUtil::SendInsideMsg(message, status, Params().m_strFishChildKey);
    RunFrames(2);
  }
  // No frame runs between the calls, so the manager takes exactly `count` logic steps.
  static void Steps(int count) {
    for (int i = 0; i < count; ++i) Main().BackGroundManager()->LogicUpdate();
  }
  static bool GunRests() { return ZQ_GunContain::m_Instance->m_arrGun[Me().m_iTableNumExtra]->m_bPauseFire; }
  static void ExpectAt(const GameObject& object, Vec3 place) {
    EXPECT_LT(glm::distance(object.Position(), place), 0.02f) << object.name;
  }
  // Whether the screen looks the same without what the fish's camera sees.
  static bool IsSeaHidden() {
    // Two pictures are compared at every 40th pixel both ways, which is quick but overlooks a
    // difference that falls between the samples. No frame is run between the pictures, or moving
    // scenery would count as a difference.
    constexpr int kStep = 40;
    const auto whole = TakePicture();
    // A mask of 0 makes the fish's camera draw no layer. The old mask must be put back before the
    // loop, which can return early.
    const auto seen = std::exchange(Driver().m_fishCamera->cullingMask, 0);
    const auto without = TakePicture();
    Driver().m_fishCamera->cullingMask = seen;
    for (int x = 0; x < whole->Width(); x += kStep) {
      for (int y = 0; y < whole->Height(); y += kStep) {
        if (whole->Pixel(x, y) != without->Pixel(x, y)) return false;
      }
    }
    return true;
  }
  static bool PostProcesses(const GameObject& camera) {
    return camera.Get<AdditionalCameraData>()->renderPostProcessing;
  }
};

// Follows the runes from the small snakes to the big one, then checks that a change of tollgate
// puts the stones back, and that a small snake which leaves, instead of dying, clears the runes.
TEST_F(DeepRooms, FishComeNearerAndGoAwayAndTheFlySnakeIsLetOutOnce) {
  using Forest = ZQ_ForestRoomBGManager;
  Forest& forest = Enter<Forest>(ROOM_FOREST);
  const Ref<GameObject> body = Spawn(630)->GetRootNode();
  // The depth before the fish's camera, not the distance in a straight line, so swimming sideways
  // does not count.
  const auto distance = [&] { return Driver().m_fishCamera->WorldToScreenPoint(body->Position()).z; };
  RunSeconds(1);
  const float before = distance();
  RunSeconds(5);
  EXPECT_GT(std::abs(distance() - before), 0.5f);
  // The root's up axis must point back at the camera: a dot product below -0.85 allows about 32
  // degrees between that axis and the line towards the viewer.
  EXPECT_LT(glm::dot(body->Find("root")->Up(), forest.fishMainCamera->Forward()), -0.85f);

  const auto step = [](int step, int rune) { Tell("fly_snake_step", Value::List{Value(step), Value(rune)}); };
  // The status list has five entries, 0 to 4, so 9 lies outside it and must leave no trace in the
  // check below.
  for (const int rune : {1, 2, 9}) step(Forest::kSmallAppears, rune);
  RunSeconds(1.6);
  SavePicture("forest_runes");
  EXPECT_THAT(forest.m_iRuneStatus, testing::ElementsAre(0, 1, 1, 2, 2));
  EXPECT_TRUE(forest.m_stoneGlow[3]->ActiveSelf() && !forest.m_stoneGlow[1]->ActiveSelf());
  EXPECT_EQ(forest.m_StoneAni[1]->Current().name, "moved");

  for (const int rune : {1, 2}) step(Forest::kSmallDies, rune);
  RunSeconds(2.8);
  // Both small snakes are dead by now. Entry 0 must turn to 1 first, and only in the next wait
  // does the big snake get out.
  EXPECT_EQ(forest.m_iRuneStatus[0], 1);
  RunSeconds(2.4);
  SavePicture("forest_snake");
  EXPECT_EQ(forest.m_iFlySnakeStep, Forest::kBigIsLetOut);
  RunSeconds(3.5);
  EXPECT_TRUE(forest.m_effSnakeFire->ActiveSelf() && !forest.m_StoneAni[2]->gameObject->ActiveSelf());

  // Kept apart from `m_curBg`, so that the checks go on looking at the first background after the
  // manager has moved on to another.
  const Ref<GameObject> day = forest.m_curBg;
  for (const bool isDay : {false, true}) {
    forest.ReadyChangeTollGate();
    // `ReadyChangeTollGate` sets the count to 0, so four steps still show the old background, and
    // the fifth both swaps it and ends the change. The second round goes from night back to day in
    // the same way.
    Steps(4);
    EXPECT_EQ(day->ActiveSelf(), !isDay);
    Steps(1);
    EXPECT_TRUE(day->ActiveSelf() == isDay && !forest.m_bStart);
    if (!isDay) SavePicture("forest_night");
  }
  EXPECT_TRUE(forest.m_StoneAni[2]->gameObject->ActiveSelf());

  step(Forest::kSmallAppears, 4);
  RunSeconds(1.6);
  step(Forest::kSmallLeaves, 4);
  // Every entry must be 0, also those of the runes that had no snake, which read 2 while others
  // were lit in the first part.
  EXPECT_THAT(forest.m_iRuneStatus, testing::Each(0));
  EXPECT_FALSE(forest.m_stoneGlow[1]->ActiveSelf() || forest.m_swimSnakeObj->ActiveSelf());
}

TEST_F(DeepRooms, ATideHidesTheSeaWhileTheFishGo) {
  for (const int roomType : {ROOM_FOREST, ROOM_RUIN_PALACE, ROOM_MACHINE, ROOM_RONGYAN}) {
    SCOPED_TRACE(roomType);
    Enter<DeepBackGroundManager>(roomType);
    RunSeconds(5);
    // Proves that the probe can see the sea at all, without which the checks below would pass in a
    // room that shows no fish.
    EXPECT_FALSE(IsSeaHidden());
    const TollGateBits next{.id = Table().m_iTollGateId, .change = TollGateBits::kFishLeaveFirst};
    Receive(ZQ_GameUdpMsgType::UDP_TOLL_GATE_NOTICE_MSG, next.ToNotice());
    RunSeconds(2.6);
    // The fish may go in any of the next 20 frames. The sea must be hidden in each frame that
    // still has some, or the player would see them vanish.
    for (int frame = 0; frame < 20 && !Driver().GetFishs().empty(); ++frame) {
      EXPECT_TRUE(IsSeaHidden());
      RunFrames();
    }
    EXPECT_TRUE(Driver().GetFishs().empty() && IsSeaHidden());
    LeaveRoom();
  }
}

TEST_F(DeepRooms, AWarheadLandsWhereItsFishWillBeAndANukeWhereThePlayerTaps) {
  constexpr int kSilver = 607;
  constexpr Vec2 kTap{700, 340};
  ZQ_UIMediator* hud = nullptr;
  // Blasts are seen by the gun's camera and fish by their own, so places are compared as pixels on
  // the screen and not as points in the world.
  const auto pixelOf = [](Vec3 blast) { return Vec2(Driver().m_gunCamera->WorldToScreenPoint(blast)); };
  for (const auto& [roomType, fishType] :
       {std::pair{ROOM_FOREST, 622}, {ROOM_RUIN_PALACE, 719}, {ROOM_RONGYAN, 1016}}) {
    SCOPED_TRACE(roomType);
    Enter<DeepBackGroundManager>(roomType);
    hud = ZQ_UIMediator::Instance();
    const Ref<IFishEntity> fish = Spawn(fishType);
    RunSeconds(3);
    const int steps = ZQ_BulletSelectPanel::GetLaterFrame(kSilver);
    // The place is foretold before the wait. The wait then lasts as long as the warhead's flight,
    // for instance 20 steps at 0.05 s are 1 s, and the fish must have arrived there.
    const Vec3 target = hud->BulletSelectPanel()->GetLaterPosition(steps, *fish);
    RunSeconds(steps * 0.05);
    const Vec2 body = Driver().m_fishCamera->WorldToScreenPoint(fish->GetRootNode()->Position());
    EXPECT_LT(glm::distance(pixelOf(target), body), 25);

    Input::FeedPointer(kTap, false);
    RunFrames(2);
    hud->SelectPanel()->HandleBomb();
    RunSeconds(0.5);
    const auto blasts = Scene::Find("supportContain")->Children();
    ASSERT_FALSE(blasts.empty());
    EXPECT_LT(glm::distance(pixelOf(blasts.back()->Position()), kTap), 90) << "it falls on whole units";
    LeaveRoom();
  }
}

TEST_F(DeepRooms, AWhirlwindGathersInSightBeforeItsGun) {
  for (const int roomType : {ROOM_FOREST, ROOM_RUIN_PALACE, ROOM_RONGYAN}) {
    SCOPED_TRACE(roomType);
    Enter<DeepBackGroundManager>(roomType);
    const uint8_t seat = Me().m_iTableNumExtra;
    const Ref<ZQ_GunBase> gun = Driver().GetMainGun(seat);
    gun->UseWeaponsSkill({.cPos = seat, .cWeaponFuncID = ZQ_SkillProfiles::SKILL_STORM, .cBombCount = 1});
    RunSeconds(2);
    ASSERT_EQ(Driver().m_shotContain->m_lisShots.size(), 1u);
    const GameObject& whirlwind = *Driver().m_shotContain->m_lisShots[0]->m_shotObj;
    // The camera is looked up by the layer of the whirlwind, since it need not be the one that
    // shows the gun.
    const Vec2 place = Camera::ForLayer(whirlwind.layer)->WorldToScreenPoint(whirlwind.Position());
    EXPECT_LT(glm::distance(place, Vec2(Driver().m_gunCamera->WorldToScreenPoint(gun->GetFirePoint()))), 200);
    LeaveRoom();
  }
}

// Flies to the boss and back, then tries a boss that leaves too early and one that is there
// already.
TEST_F(DeepRooms, TheRuinsCamerasFlyToItsBossAndBack) {
  auto& ruin = Enter<ZQ_RuinRoomBGManager>(ROOM_RUIN_PALACE);
  Spawn(178);
  RunSeconds(6);
  SavePicture("ruin_day");
  Tell("kingKongComing", 1);
  EXPECT_TRUE(ruin.m_bgNight->ActiveSelf() && ruin.m_Volumes[1]->ActiveSelf() && !ruin.m_Volumes[0]->ActiveSelf());
  // The background changes at once, but the camera still rests after 3 s. It has arrived when 5.5
  // s are over.
  RunSeconds(3);
  ExpectAt(*ruin.threeCamera, ruin.m_vCameraPos[0]);
  RunSeconds(2.5);
  SavePicture("ruin_boss");
  for (const auto& camera : {ruin.threeCamera, ruin.fishMainCamera}) ExpectAt(*camera, ruin.m_vCameraPos[1]);

  Tell("kingKongComing", 0);
  // The return takes 40 steps, or 2 s, and the gun rests for the first 30, or 1.5 s. The checks at
  // 1.3, 1.7 and 2.2 s therefore find the gun at rest, then the gun free but the night still
  // there, then the day.
  RunSeconds(1.3);
  EXPECT_TRUE(GunRests());
  RunSeconds(0.4);
  EXPECT_FALSE(GunRests() || ruin.m_bgDay->ActiveSelf());
  RunSeconds(0.5);
  EXPECT_TRUE(ruin.m_bgDay->ActiveSelf());
  ExpectAt(*ruin.threeCamera, ruin.m_vCameraPos[0]);

  // A boss that leaves before the flight.
  for (const int status : {1, 0}) Tell("kingKongComing", status);
  // Longer than the 5.5 s in which the first flight was complete, so a flight that was not called
  // off would show here.
  RunSeconds(6);
  ExpectAt(*ruin.threeCamera, ruin.m_vCameraPos[0]);

  // Status 2 puts the cameras at the boss without a flight: only the two frames of `Tell` have
  // passed.
  Tell("kingKongComing", 2);
  ExpectAt(*ruin.fishMainCamera, ruin.m_vCameraPos[1]);
  EXPECT_TRUE(ruin.m_bgNight->ActiveSelf());
}

TEST_F(DeepRooms, TheLavaRigMovesForTheFireLord) {
  auto& cave = Enter<ZQ_RongYanRoomBGManager>(ROOM_RONGYAN);
  const Vec3 rest{0, -72.9f, -17.9f};
  ExpectAt(*cave.threeCamera, rest);
  // Post-processing depends on the quality, so the level is raised before the boss is announced.
  // The last lines repeat the announcement at the low level and expect none.
  QualityManager::ChangeQualityLevel(QualityLevel::High);
  for (const int status : {1, 2}) Tell("fireLordComing", status);
  EXPECT_TRUE(cave.m_postVolume->Enabled() && PostProcesses(*cave.threeCamera) && !cave.m_objTieLian->ActiveSelf());
  RunSeconds(2.2);
  SavePicture("lava_boss");
  EXPECT_NEAR(glm::distance(cave.fishMainCamera->Position(), rest), 4, 0.02);

  Tell("fireLordComing", 4);
  EXPECT_NEAR(glm::distance(cave.fishMainCamera->Position(), rest), 4, 0.2) << "it swings from where it stands";
  RunSeconds(1.6);
  Tell("fireLordComing", 3);
  // The way back starts from the boss's pose too: just after the message, the camera must still be
  // more than 3 of the 4 units away.
  EXPECT_GT(glm::distance(cave.fishMainCamera->Position(), rest), 3);
  RunSeconds(2.2);
  ExpectAt(*cave.fishMainCamera, rest);
  EXPECT_TRUE(!cave.m_postVolume->Enabled() && cave.m_objTieLian->ActiveSelf());

  QualityManager::ChangeQualityLevel(QualityLevel::Low);
  Tell("fireLordComing", 1);
  EXPECT_FALSE(cave.m_postVolume->Enabled() || PostProcesses(*cave.threeCamera));
}

// The show is played once with a living boss and once with a dead one. Its steps must come at the
// same times, but only the living boss may become a normal fish at the end.
TEST_F(DeepRooms, TheRobotsShowKeepsItsStepsAndRevivesNoDeadBoss) {
  auto& factory = Enter<ZQ_MachineRoomBGManager>(ROOM_MACHINE);
  const auto cameras = {factory.threeCamera, factory.fishMainCamera};
  const Ref<ZQ_FishBase> boss = factory.robotFishBody = Spawn(1220).As<ZQ_FishBase>();
  // Steps until the condition holds and gives the steps taken so far. The count lives in the
  // closure, so later calls go on from it. At 300 it gives up, and a step that never comes fails
  // the test instead of hanging it.
  const auto stepOf = [count = 0](const std::function<bool()>& condition) mutable {
    for (; !condition() && count < 300; ++count) Steps(1);
    return count;
  };
  for (const bool first : {true, false}) {
    // A copy starts again from 0 for each show, while `stepOf` itself is never run.
    auto when = stepOf;
    boss->m_fishStatus = first ? ENTER_SCREEN_STATUS : FISH_DESTROY_STATUS;
    factory.ChangeCameraView(1);
    // `first` adds 1 when true: the living boss's show has these three events at steps 91, 106 and
    // 111, the second show at 90, 105 and 110. From 159 on, both agree.
    EXPECT_EQ(when([&] { return factory.battery4->ActiveSelf(); }), 90 + first);
    EXPECT_EQ(when([&] { return factory.battery1->ActiveSelf(); }), 105 + first);
    // The condition is tested before any step is made, so the red screen must still be on when the
    // step before it is reached.
    EXPECT_EQ(when([&] { return !factory.redScreenEff->ActiveSelf(); }), 110 + first);
    EXPECT_EQ(when([&] { return factory.sparkEff->ActiveSelf(); }), 159);
    EXPECT_EQ(when([&] { return factory.m_bgB->ActiveSelf(); }), 189);
    EXPECT_EQ(when([&] { return !factory.robotFake->ActiveSelf(); }), 254);
    EXPECT_EQ(boss->m_fishStatus, first ? NORMAL_FISH_STATUS : FISH_DESTROY_STATUS);
    factory.SetCameraView();
  }

  Tell("robotFishComing", 1);
  RunSeconds(6);
  SavePicture("machine_entry");
  RunSeconds(6.4);
  SavePicture("machine_boss");
  // One camera draws the boss, and its hits are reckoned through the other.
  for (const auto& camera : cameras) ExpectAt(*camera, {0.33f, -86.85f, -7.05f});
  RunSeconds(1);
  Tell("robotFishComing", 3);
  RunSeconds(4.8);
  EXPECT_LT(factory.robotFake->Find("boss")->Position().y, -99);
  Tell("robotFishComing", 2);
  ExpectAt(*factory.threeCamera, factory.m_vCameraPos[0]);
  EXPECT_TRUE(factory.m_bgA->ActiveSelf() && !factory.robotFake->ActiveSelf());

  // A boss that has gone before the camera moves.
  for (const int status : {1, 2}) Tell("robotFishComing", status);
  // 13 s are 260 steps, which is past step 254, where the show above ended.
  RunSeconds(13);
  ExpectAt(*factory.threeCamera, factory.m_vCameraPos[0]);

  // A late joiner is told of the boss, and then of the seat.
  Tell("robotFishComing", 5);
  // The seat comes second and must not undo the boss's view: the background and both fields of
  // view have to stay.
  factory.AdjustCameraBg();
  EXPECT_TRUE(factory.m_bgB->ActiveSelf());
  for (const auto& camera : cameras) EXPECT_EQ(camera->Get<Camera>()->fieldOfView, 40);
  Tell("robotFishComing", 2);
  for (const auto& camera : cameras) ExpectAt(*camera, factory.m_vCameraPos[0]);
}

}  // namespace
