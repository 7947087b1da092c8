/*
 * Checks the shakes by running frames and comparing the camera's local position with its starting
 * place. Most tests build a service with one camera; the fourth has none, and the last moves the
 * camera through an event.
 */
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/scene/GameObject.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "room/camera/CameraShakeService.h"
#include "room/camera/CameraShakers.h"
#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;

// Away from zero, so that a camera put at the origin by mistake is not taken for one that came
// home.
constexpr Vec3 kHome{1, 2, 3};

// Gives the same sample at each call, so the mix can be worked out by hand.
struct Push : CameraShakeData {
  Push(float seconds, float x) : CameraShakeData(seconds), x(x) {}
  ShakeTransInfo CalculateShakeData(float) const override { return {.position = {x, 0, 0}}; }
  float x;
};

class CameraShake : public EngineTest {
 protected:
  CameraShake() { eye->SetLocalPosition(kHome); }
  Ref<CameraShakeService> MakeService() {
    const auto service = GameObject::Create("service")->Add<CameraShakeService>();
    service->AddCamera(camera);
    return service;
  }
  Vec3 Offset() const { return eye->LocalPosition() - kHome; }

  Ref<GameObject> eye = GameObject::Create("FishThreeCamera");
  Ref<Camera> camera = eye->Add<Camera>();
};

TEST_F(CameraShake, LaterRequestsWeighMoreAndTheCameraReturnsExactly) {
  const auto service = MakeService();
  int completed = 0;
  service->cameraShakesCompleted.Add([&] { ++completed; });
  const auto second = std::make_shared<Push>(9, 8);
  // Above the limit of 5, to show that the clamp writes into the request itself.
  second->Magnitude = 8;
  service->DoShake(std::make_shared<Push>(0.5f, 4));
  service->DoShake(second);
  EXPECT_EQ(second->Magnitude, 5);
  RunFrames(2);
  EXPECT_FLOAT_EQ(Offset().x, (4 + 3 * 8) / 4.f);
  RunSeconds(1);
  // The first request ended after half a second. The one left gives its full 8, whatever its
  // weight.
  EXPECT_FLOAT_EQ(Offset().x, 8);
  service->DoCancelShake(second);
  // The second cancel finds nothing and must not report completion again.
  service->DoCancelShake(second);
  EXPECT_EQ(Offset(), Vec3(0));
  EXPECT_EQ(completed, 1);
}

TEST_F(CameraShake, StaysOverTheSeaFloorAfterLongFrames) {
  // The greatest jump is 0.375. If the 0.3 second frames counted in full, it could reach 5 * 10 *
  // 0.3 / 2 = 7.5.
  constexpr float kFloorBeyondTheScreen = 0.4f;
  const auto service = MakeService();
  const auto quake = std::make_shared<CurveCameraShakeData>(100);
  quake->Magnitude = 5;
  service->DoShake(quake);
  RunFrames(2);
  for (int frame = 0; frame < 10; ++frame) {
    Clock::Advance(0.3);
    RunFrames();
    EXPECT_LT(glm::length(Offset()), kFloorBeyondTheScreen);
  }
}

TEST_F(CameraShake, RequestsWaitWhileItIsDisabledAndARemovedCameraIsPutBack) {
  const auto service = MakeService();
  service->DisableCameraShake();
  GameObject::Create("blast")->Add<CameraShakeTrigger>();
  // Longer than the usual two-second shake. The service's clock stands still while it is disabled,
  // so the wait uses up none of the request.
  RunSeconds(3);
  EXPECT_EQ(Offset(), Vec3(0));
  service->EnableCameraShake();
  RunFrames(2);
  EXPECT_NE(Offset(), Vec3(0));
  service->RemoveCamera(camera);
  // No frame runs in between: the removal itself puts the camera back.
  EXPECT_EQ(Offset(), Vec3(0));
}

TEST_F(CameraShake, WithoutAServiceAnEffectShakesByItselfAndEndsAtHome) {
  GameObject::Create("blast")->Add<Skarn_CameraShake>();
  RunSeconds(0.5);
  EXPECT_NE(Offset(), Vec3(0));
  RunSeconds(2);
  EXPECT_EQ(Offset(), Vec3(0));
  EXPECT_THAT(TakeErrors(), ElementsAre("赋值相机位置"));
}

TEST_F(CameraShake, AFollowerMovesWithTheShowsCameraAndGoesBack) {
  eye->Add<CameraTimeLineShakeSyn>();
  const Ref<GameObject> leader = GameObject::Create("leader");
  const auto follow = [&](bool flag) {
    EventTypes::TimeLineFishCameraShakeSynEvent event;
    event.go = leader;
    event.flag = flag;
    EventUtils::Dispatch(event);
  };
  // The frames between the steps let the follower take up the leader's starting place before the
  // leader moves, so the offset equals the leader's move of 5.
  RunFrames();
  follow(true);
  RunFrames();
  leader->SetPosition({5, 0, 0});
  RunFrames();
  EXPECT_EQ(Offset(), Vec3(5, 0, 0));
  follow(false);
  // The way back may take a moment, so the test allows 0.3 seconds before it expects the camera at
  // home.
  RunSeconds(0.3);
  EXPECT_EQ(Offset(), Vec3(0));
}

}  // namespace
