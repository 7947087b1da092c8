#include "room/bosses/golddragon/ZQ_GoldDragonPlus.h"

#include "testing/FishTest.h"

namespace {

using GoldDragon = FishTest;

// Its clip takes it across the screen, so whoever sits down later must see it where the others do.
TEST_F(GoldDragon, IsAsFarInItsPassAsItsTrackSays) {
  constexpr int kTrackSteps = 1000;
  GameObject::Create("ZQ_ui_jinlong");
  NextPlayer(1).AddClip(ClipOf(7.5f), "swim0");  // so that a pass takes 300 steps
  const auto& dragon = Spawn<ZQ_GoldDragonPlus>({.iNowFrameIndex = 650, .iFreeFishExistFrames = kTrackSteps});
  EXPECT_EQ(dragon.loopCount, 2);
  EXPECT_FLOAT_EQ(dragon.m_pAnimation->State("swim0")->time, 1.25f);
}

}  // namespace
