/*
 * Checks the room's driver through its public calls: how many logic steps a frame takes, how
 * records and game objects are handed out and come back, and how taps and fingers are shared among
 * guns. The step tests enter a whole room and run simulated frames. The pool and input tests need
 * only a bare driver and the models it reads, so they set a status or feed a finger by hand and
 * look at the answer.
 */
#include "engine/core/Clock.h"
#include "engine/host/Device.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Scene.h"
#include "models/room/RoomClock.h"
#include "net/session/GDUtil.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/fish/shoal/ZQ_FakeModelManager.h"
#include "room/input/MultiTouch.h"
#include "room/schedule/FishGeneralInfo.h"
#include "room/schedule/ZQ_FishTollGate.h"
#include "room/shots/GeneralInfos.h"
#include "testing/InRoom.h"

namespace {

using testing::ElementsAre;

class RoomDriver : public InRoom {
 protected:
  void SetUp() override {
    EnterRoom();
    Main().CloseSocket();  // so that no heartbeat moves the schedule
    // Restarts the step timing, so that the first frame of a test counts from zero and 49 ms are
    // still short of a step.
    Driver().SkipFrame(0);
    Driver().OnUpdate.Add([this] { ++updates; });
  }

  static int Step() { return Driver().m_fishTollGate->GetNowTollGateFrameIndex(); }
  static int StepsInFrameAfter(int ms) {
    const int before = Step();
    Frame::RunSimulated(ms / 1000.);
    return Step() - before;
  }

  int updates = 0;
};

// The 380 ms hold seven steps and 30 ms. The stalled frame takes four of them, the next three
// frames one each though no time passes, and the 30 ms wait until 20 more complete a step.
TEST_F(RoomDriver, StepsEveryFiftyMillisecondsAndMakesUpForAStall) {
  std::vector<int> steps;
  for (const int ms : {49, 1, 380, 0, 0, 0, 0, 20}) steps.push_back(StepsInFrameAfter(ms));
  EXPECT_THAT(steps, ElementsAre(0, 1, 4, 1, 1, 1, 0, 1));
  // OnUpdate comes once a frame, not once a step: eight frames ran, but nine steps were taken.
  EXPECT_EQ(updates, 8);

  const int before = Step();
  Clock::Advance(2);
  // Two seconds would be 40 steps, but SkipFrame moves on by exactly 25 and drops the waiting
  // time, so 49 ms more give none.
  Driver().SkipFrame(25);
  EXPECT_EQ(Step(), before + 25);
  EXPECT_EQ(StepsInFrameAfter(49), 0);
}

TEST_F(RoomDriver, KeepsPaceWhenFramesLastLongerThanSteps) {
  const int before = Step();
  // 32 frames of 62.5 ms make 2 s, or 40 steps, so some frames have to take two.
  for (int frame = 0; frame < 32; ++frame) Frame::RunSimulated(1 / 16.);
  EXPECT_NEAR(Step() - before, 40, 1);
}

class RoomPools : public UiTest {
 protected:
  RoomPools() {
    GDUtil::init<ZQ_GamePlayerNode, ZQ_GameTableItem, ZQ_GameGlobalParam>(false);
    ZQ_GameContain::SetInstance(&driver);
  }

  ZQ_GameContain& driver = *GameObject::Create("driver")->Add<ZQ_GameContain>();
};

TEST_F(RoomPools, RecordsComeInOrderAndAreResetForTheirNextUse) {
  EXPECT_FALSE(driver.GameStart());
  int added = 0;
  int taken = 0;
  for (int round = 1; round < 20; ++round) {  // the queue wraps round, and grows meanwhile
    for (int i = 0; i <= round; ++i) {
      const auto shot = driver.GetIdleShotGeneral();
      // Records that were returned had an id set, so a zero here shows the reset.
      ASSERT_EQ(shot->iShotID, 0);
      shot->iShotID = ++added;
      driver.AddShotGeneral(shot);
    }
    for (int i = 0; i < round; ++i) {
      const auto shot = driver.GetShotGeneral();
      ASSERT_EQ(shot->iShotID, ++taken);
      driver.ReturnShotGeneral(shot);
    }
  }
  // Each round left one record behind, so 19 are still queued here.
  driver.ClearShotGeneral();
  EXPECT_FALSE(driver.GetShotGeneral());
}

TEST_F(RoomPools, NoFishIsAdmittedInTheSpecialScene) {
  for (const int status : {0, 1, 2}) {
    GDUtil::GameTableItem()->m_iSpecialSceneStatus = status;
    const auto fish = driver.GetIdleFishGeneral();
    driver.AddFishGeneral(fish, FishSource::SPECIAL);
    EXPECT_EQ(driver.GetFishGeneral() == fish, status == 0);
    // A refused record is idle again at once, so the next request gets the same one.
    EXPECT_EQ(driver.GetIdleFishGeneral() == fish, status != 0);
  }
}

TEST_F(RoomPools, ARewardIsShownByItsKindAndAmount) {
  // The third number is the expected kind. For prop 0 the amount decides: 3000 still gives 3, 3001
  // gives 0.
  for (const auto [prop, count, kind] : {std::array{0, 3000, 3}, {0, 3001, 0}, {1, 5, 0}, {7, 1, 1}}) {
    driver.AddReward(prop, count, 1, 2, 3);
    EXPECT_EQ(driver.GetPropGeneralInfo()->m_iExtraData, kind);
  }
}

TEST_F(RoomPools, ObjectsAreReusedUnlessTheyAreGone) {
  EXPECT_FALSE(driver.GetGameObject(""));
  const Ref<GameObject> first = driver.GetGameObject("none_prefab", "1_prefab");
  const Ref<GameObject> second = driver.GetGameObject("1_prefab");
  driver.ReturnGameObject("1_prefab", first);
  driver.ReturnGameObject("1_prefab", second);
  first->Destroy();
  // The destroyed object is passed over, and the reused one is handed out inactive.
  EXPECT_EQ(driver.GetGameObject("1_prefab"), second);
  EXPECT_FALSE(second->ActiveSelf());

  EXPECT_FALSE(driver.GetGameObject("moduleConfig_json"));
  EXPECT_THAT(TakeErrors(), ElementsAre("GetGameObject:moduleConfig_json"));
}

struct Copy : FakeModelInfo {
  void StopFakeModel() override { _fakeModel->SetActive(false); }
};
struct Copies : ZQ_FakeModelManager {};

TEST_F(RoomPools, FakeModelsShareOneContainerAndStopByManager) {
  Copies one;
  Copies other;
  one.Init<Copy>("1_prefab", 2);
  other.Init<Copy>("none_prefab", 2);
  other.Init<Copy>("4_prefab", 1);
  one.StopAllFakeModel();
  std::vector<bool> shown;
  // Two copies of 1_prefab come first and are hidden; the one of 4_prefab belongs to the other
  // manager and stays.
  for (const auto& model : Scene::Find("fakeModelContainer")->Children()) shown.push_back(model->ActiveSelf());
  EXPECT_THAT(shown, ElementsAre(false, false, true));
}

class SplitGunInput : public RoomPools {
 protected:
  // For each gun, "d" where its button is down, "u" where it is up, else "-".
  std::string Read() {
    RunFrames();
    std::string states;
    for (int gun = 0; gun < 3; ++gun) {
      states += touch.GetMouseButtonDown(0, gun) ? 'd' : touch.GetMouseButtonUp(0, gun) ? 'u' : '-';
    }
    return states;
  }
  Vec3 Places() { return {touch.GetMousePosition(0).x, touch.GetMousePosition(1).x, touch.GetMousePosition(2).x}; }

  MultiTouch touch{3};
};

TEST_F(SplitGunInput, FingersAreSharedOut) {
  Device::platform = RuntimePlatform::Android;
  EXPECT_EQ(Read(), "uuu");
  Input::FeedTouch(0, {10, 0}, true);
  Input::FeedTouch(1, {20, 0}, true);
  EXPECT_EQ(Read(), "ddd");
  // With two fingers for three guns, the last gun shares the second finger.
  EXPECT_EQ(Places(), Vec3(10, 20, 20));
  Input::FeedTouch(2, {30, 0}, true);
  Read();
  EXPECT_EQ(Places(), Vec3(20, 10, 30));
  EXPECT_FALSE(touch.GetMouseButtonDown(0, 3) || touch.GetMouseButtonDown(3, 0));
}

TEST_F(SplitGunInput, WhileLockingOnATapGoesToTheNextGun) {
  ZQ_GamePlayerNode& me = *GDUtil::GamePlayerNode();
  me.m_dicLogicGunStatus.Add(ZQ_GameGlobalParam::GUNBASE_LOCKFISH_STATUS, {});
  me.m_dicLogicGunStatus.Add(ZQ_GameGlobalParam::GUNBASE_TRIBLESHOT_STATUS, {});
  // Presses and releases before one read. That read returns the states, and the next must find
  // every gun up again.
  const auto tap = [&](int guns, int lastGun, int lockedFish) {
    touch.m_iShowGunNum = guns;
    me.m_iLastLockFishGunIndex = lastGun;
    me.m_iLockFishMainId[0] = lockedFish;
    Input::FeedPointer({5, 5}, true);
    Input::FeedPointer({5, 5}, false);
    const std::string states = Read();
    EXPECT_EQ(Read(), "uuu");
    return states;
  };
  // The gun after the last one takes the tap, here 1 after 0, while the last one reports neither
  // down nor up.
  EXPECT_EQ(tap(3, 0, 9), "-du");
  EXPECT_EQ(tap(3, 1, 9), "u-d");
  // The count of shown guns sets the wrap: of two guns, 0 follows 1.
  EXPECT_EQ(tap(2, 1, 9), "d-u");
  EXPECT_EQ(tap(3, 2, 9), "du-");
  // With no locked fish the tap reaches all three guns, and the last index falls back to -1.
  EXPECT_EQ(tap(3, 1, 0), "ddd");
  EXPECT_EQ(me.m_iLastLockFishGunIndex, -1);
}

}  // namespace
