/*
 * Checks the pace, the reported points, a seek from inside a listener and a loop without length.
 * The fixture builds the path, starts the player and records, for each event, the point and the
 * body's x at that moment.
 */
#include "engine/motion/PathPlayer.h"

#include "engine/motion/ControlPath.h"
#include "testing/EngineTest.h"

namespace {

// From the origin 2 to the right, and on to 10; its handles are so uneven that the curve's own pace is too.
class PathPlaying : public EngineTest {
 protected:
  PathPlaying() {
    player->path = GameObject::Create("path")->Add<ControlPath>();
    player->path->points = {{{0, 0, 0}, {0.1, 0, 0}}, {{2, 0, 0}, {1.5, 0, 0}}, {{10, 0, 0}, {0.1, 0, 0}}};
    player->path->Recalculate();
    player->target = body;
    player->pointReached.Add([this](int point) { passed.emplace_back(point, body->Position().x); });
    player->Play();
  }

  Ref<GameObject> body = GameObject::Create("body");
  Ref<PathPlayer> player = body->Add<PathPlayer>();
  std::vector<std::pair<int, float>> passed;
};

TEST_F(PathPlaying, MovesEvenlyHeadFirstAndTellsOfEachPointWhileOnIt) {
  player->SetSpeed(2);
  // At speed 2, 15 frames make 1 unit and so last half a second. The second 10 is read after the
  // end, where the body rests.
  for (const float x : {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 10}) {
    RunFrames(15);
    EXPECT_NEAR(body->Position().x, x, 0.03);
    EXPECT_NEAR(body->Forward().x, 1, 1e-4);
  }
  ASSERT_EQ(passed.size(), 2u);
  EXPECT_NEAR(passed[0].second, 2, 1e-4);
  EXPECT_EQ(passed[1].first, 2);
  EXPECT_FALSE(player->IsPlaying());
}

TEST_F(PathPlaying, AListenerMaySeekAndThePointItSeeksIsNotToldAgain) {
  player->pointReached.Add([this](int) { player->Seek(player->path->ShareAt(1)); });
  player->SetSeconds(1);
  RunFrames(60);
  // Two seconds at 10 units a second make 20 units: 10 to the end, 8 from x = 2 to the end again,
  // and 2 more up to x = 4. So the points told are 1, 2 and 2.
  EXPECT_EQ(passed.size(), 3u);
  EXPECT_EQ(passed.back().first, 2);
  EXPECT_NEAR(body->Position().x, 4, 0.03);
}

TEST_F(PathPlaying, ALoopWithoutLengthDoesNotHang) {
  player->path->points.assign(3, {{1, 2, 3}});
  player->path->Recalculate();
  player->mode = PathPlayer::Mode::Loop;
  RunFrames(2);
  EXPECT_LT(glm::distance(body->Position(), Vec3(1, 2, 3)), 1e-4);
}

}  // namespace
