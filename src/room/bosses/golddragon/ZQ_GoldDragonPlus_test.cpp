/*
 * Checks where the gold dragon is within its passes and whether bullets can hit its body. The
 * first two tests spawn it on a clip of known length and compare its pass count and clip time with
 * the steps of its track. The other two enter a room, spawn fish 186 there and measure the clip
 * and the collision outline it gets.
 */
#include "room/bosses/golddragon/ZQ_GoldDragonPlus.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "room/fish/hits/ZQ_FishCollision.h"
#include "testing/FishTest.h"
#include "testing/InRoom.h"

namespace {

using GoldDragon = FishTest;

// Its clip takes it across the screen, so whoever sits down later must see it where the others do.
TEST_F(GoldDragon, IsAsFarInItsPassAsItsTrackSays) {
  constexpr int kTrackSteps = 1000;
  GameObject::Create("ZQ_ui_jinlong");
  NextPlayer(1).AddClip(ClipOf(7.5f), "swim0");  // so that a pass takes 300 steps
  // 650 steps are two passes of 300 and 50 steps more. A step is 7.5 s / 300 = 0.025 s of the
  // clip, so 50 steps are 1.25 s.
  const auto& dragon = Spawn<ZQ_GoldDragonPlus>({.iNowFrameIndex = 650, .iFreeFishExistFrames = kTrackSteps});
  EXPECT_EQ(dragon.loopCount, 2);
  EXPECT_FLOAT_EQ(dragon.m_pAnimation->State("swim0")->time, 1.25f);
}

// Otherwise it would rest beyond the screen's edge while the tutorial asks for a shot at it.
TEST_F(GoldDragon, CrossesToAndFroForAsLongAsItsTrackCycles) {
  ZQ_GlobalData::s_bNeedNewerGuide = true;
  GameObject::Create("ZQ_ui_jinlong");
  // 900 steps hold exactly three passes, 1000 leave 100 over. Three rounds of 1000 with three
  // whole passes each make the nine asked for below.
  for (const int trackSteps : {900, 1000}) {
    NextPlayer(1).AddClip(ClipOf(7.5f), "swim0");
    auto& dragon = Spawn<ZQ_GoldDragonPlus>({.bCycle = true, .iFreeFishExistFrames = trackSteps});
    for (int step = 0; step < 3000; ++step) dragon.NormalUpdate();
    EXPECT_GE(dragon.loopCount, 9) << trackSteps;
  }
}

TEST_F(BeforeRoom, TheClipOfTheGoldDragonFillsItsPass) {
  user.account.gunBet = 20;
  EnterRoom(ROOM_XINSHOU);
  const auto dragon = Spawn(186).As<ZQ_GoldDragonPlus>();
  ClipPlayer& clips = *dragon->m_pAnimation;
  // Length divided by speed is the time the clip takes to play.
  EXPECT_FLOAT_EQ(clips.Length("swim0") / clips.State("swim0")->speed, dragon->loopTime);
}

TEST_F(BeforeRoom, BulletsDontFlyThroughTheGoldDragonsCoils) {
  user.account.gunBet = 20;
  EnterRoom(ROOM_XINSHOU);
  const auto dragon = Spawn(186).As<ZQ_GoldDragonPlus>();
  RunSeconds(dragon->loopTime / 2);
  int missed = 0;
  for (int coil = 2; coil <= 28; ++coil) {
    const Ref<GameObject> node = dragon->m_pFishBodyInfo->Find(fmt::format("root/186/whole/coil{}", coil));
    const Vec3 at = Driver().m_fishCamera->WorldToScreenPoint(node->Position());
    const int x = ToInt(at.x), y = ToInt(at.y);
    // Five corners around the coil's point on the screen, 22 wide and 72 high.
    const CollisionOutline bullet{{x, y + 36}, {x + 11, y + 18}, {x + 9, y - 36}, {x - 9, y - 36}, {x - 11, y + 18}};
    missed += !ZQ_FishCollision::OccurCollision(dragon->GetCollision(), bullet, dragon->NeedRound());
  }
  EXPECT_LE(missed, 3) << "a bullet that is between two corners is caught a step earlier or later";
}

}  // namespace
