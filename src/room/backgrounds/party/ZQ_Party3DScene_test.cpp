/*
 * Enters the party room and checks that the stage's camera has joined the camera service and that
 * the crystal's light obeys only while the stage shows.
 */
#include "room/backgrounds/party/ZQ_Party3DScene.h"

#include "engine/draw/Camera.h"
#include "room/backgrounds/ZQ_BaseBackGroundManager.h"
#include "room/camera/CameraService.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

using PartyStage = BeforeRoom;

TEST_F(PartyStage, HasItsOwnCameraAndACrystalThatShinesOnlyWhileTheStageShows) {
  user.account.gunBet = 1000;
  EnterRoom(ROOM_PARTY);
  ZQ_Party3DScene& stage = *ZQ_UIMediator::Instance()->Party3DScene();
  EXPECT_TRUE(
      ServiceLocator::Current->Get<ICameraService>()->IsContainsCamera(stage.gameObject->Find<Camera>("Main Camera ")));
  EXPECT_FALSE(stage.effShuiLiang->ActiveSelf());

  // The light is asked for in every round, and the change of tollgate at its end flips the stage,
  // so the request succeeds, fails and succeeds again.
  for (const bool shows : {true, false, true}) {
    stage.ShowShuiJingEff(true);
    EXPECT_EQ(stage.effShuiLiang->ActiveSelf(), shows);
    Main().BackGroundManager()->ReadyChangeTollGate();
  }
}

}  // namespace
