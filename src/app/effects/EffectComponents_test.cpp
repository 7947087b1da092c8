/*
 * Tests the effect components on objects built from small JSON prefabs or made directly, then
 * advanced by simulated frames. Results are read from the object itself: its position, material,
 * particles or clip states. Script callbacks report through notes, and expected complaints are
 * taken from the error list. Many waits are chosen to fall just before or after a component's own
 * delay, so changing a default time there can break a test.
 */
#include "app/effects/ArrayDrawer.h"
#include "app/effects/EffectData.h"
#include "app/effects/EffectFollowers.h"
#include "app/effects/EffectTiming.h"
#include "app/effects/EffectUtil.h"
#include "app/effects/ParticleControls.h"
#include "app/effects/SimplePathControl.h"
#include "app/effects/SpriteAnim.h"
#include "app/motion/ShakeTransform.h"
#include "engine/content/Template.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/ControlPath.h"
#include "engine/motion/PathPlayer.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UIWidget.h"
#include "testing/ScriptTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class EffectComponents : public ScriptTest {
 protected:
  Ref<GameObject> Make(const std::string& components, const std::string& children = "") {
    // The running number gives every prefab of a test its own content key.
    const std::string key = fmt::format("effect{}_prefab", made_++);
    Content::Add(key,
                 fmt::format(R"({{"name": "effect", "components": [{}], "children": [{}]}})", components, children));
    return Instantiate(key, anchor);
  }

  // The offsets that the sheet of that object shows in so many seconds, one after the other.
  static std::vector<Vec2> CellsShown(GameObject& object, double seconds) {
    const Material& material = *object.Get<Renderer>()->OwnMaterial();
    std::vector<Vec2> cells;
    // Notes an offset only when a frame changed it. The cell already showing at the start is
    // therefore left out, while a return to an earlier cell is listed again.
    for (const double end = Clock::Now() + seconds; Clock::Now() < end;) {
      const Vec2 before = material.mainTextureOffset;
      RunFrames();
      if (material.mainTextureOffset != before) cells.push_back(material.mainTextureOffset);
    }
    return cells;
  }

 private:
  int made_ = 0;
};

TEST_F(EffectComponents, AShakeMovesFourTimesAndARestartedOneEndsWhereTheFirstBegan) {
  const Ref<GameObject> object = GameObject::Create("crab");
  object->SetPosition({3, 4, 0});
  const Ref<ShakeTransform> shake = object->Add<ShakeTransform>();
  shake->_delayBetweenShakes = 0.25f;
  std::string ended;
  shake->Begin([&] { ended += "first"; });
  RunSeconds(0.4);
  EXPECT_NE(object->Position(), Vec3(3, 4, 0));

  // Restarted in the middle of a shake, while the object is off its place. The first callback must
  // be dropped, and the object must still end where the first shake began.
  shake->Begin([&] { ended += "second"; });
  std::set<float> places;
  ASSERT_TRUE(RunUntil([&] {
    places.insert(object->Position().x);
    return !ended.empty();
  }));
  RunSeconds(1);
  // The set keeps each x once: the resting place and the four places it is shaken to.
  EXPECT_EQ(places.size(), 1u + 4);
  EXPECT_EQ(object->Position(), Vec3(3, 4, 0));
  EXPECT_EQ(ended, "second");

  shake->Begin([&] { ended = "after its end"; });
  RunSeconds(0.3);
  // Destroyed during the shake, the object must not call back any more.
  object->Destroy();
  RunSeconds(2);
  EXPECT_EQ(ended, "second");
}

TEST_F(EffectComponents, ADelayedObjectIsLateAtEveryShowing) {
  const Ref<GameObject> object = Make(R"({"type": "Z1_Delay"})");
  for (int showing = 0; showing < 2; ++showing) {
    RunSeconds(0.9);
    EXPECT_FALSE(object->ActiveSelf());
    RunSeconds(0.3);
    EXPECT_TRUE(object->ActiveSelf());
    // Hiding and showing the object starts the wait anew. The last round thus begins a third
    // showing, which the Stop below cuts short.
    object->SetActive(false);
    object->SetActive(true);
  }
  object->Get<Z1_Delay>()->Stop();
  // Half a second is less than the delay, so the object is visible only because of Stop.
  RunSeconds(0.5);
  EXPECT_TRUE(object->ActiveSelf());
}

TEST_F(EffectComponents, SpeedsReachClipsAndStoppedParticles) {
  const Ref<GameObject> sparks =
      Make(R"({"type": "ParticleSystem", "playOnAwake": false, "duration": 4, "startDelay": 1},
              {"type": "ParticleSpeed", "speed": 2, "effect_children": true})",
           R"({"name": "bare"}, {"name": "playing", "components": [{"type": "ParticleSystem", "duration": 4}]})");
  const Ref<GameObject> fish = Make(R"({"type": "AniSpeed"})", R"({"name": "fish", "components": [
    {"type": "ClipPlayer", "clips": [{"name": "swim0", "length": 1}, {"name": "hit", "length": 1}]}]})");
  // Make names every prefab "effect", so the name is set here, before the first frames run.
  fish->name = "fish";
  RunFrames(2);
  // A system that is not playing has its times divided by the speed: 4 becomes 2 and 1 becomes
  // 0.5. The playing child keeps its duration and gets a simulation speed instead.
  EXPECT_EQ(sparks->Get<ParticleSystem>()->duration, 2);
  EXPECT_EQ(sparks->Get<ParticleSystem>()->startDelay, 0.5f);
  EXPECT_EQ(sparks->Find<ParticleSystem>("playing")->duration, 4);
  EXPECT_EQ(sparks->Find<ParticleSystem>("playing")->simulationSpeed, 2);

  ClipPlayer& player = *fish->GetBelow<ClipPlayer>();
  EXPECT_EQ(player.State("swim0")->speed, 0.5f);
  EXPECT_EQ(player.State("hit")->speed, 1);
  const Ref<AniSpeedControl> control = fish->Add<AniSpeedControl>();
  RunFrames(2);
  // Set after the component has already run, so the new value must be picked up in a later frame.
  control->m_fAniSetSpeed = 3;
  RunFrames();
  EXPECT_EQ(player.State("hit")->speed, 3);
}

TEST_F(EffectComponents, AFollowerKeepsItsDistanceWithoutBecomingAChild) {
  const Ref<GameObject> target = GameObject::Create("claw");
  const Ref<GameObject> object = GameObject::Create("glow");
  object->SetPosition({1, 0, 0});
  object->Add<Z1_ArtToolKit::Z1_EffectFollow>()->FollowTarget = target;
  // One frame passes before the target moves, so that the follower starts from the distance (1, 0,
  // 0). Added to the new (0, 5, 0), it gives (1, 5, 0).
  RunFrames();
  target->SetPosition({0, 5, 0});
  RunFrames();
  EXPECT_EQ(object->Position(), Vec3(1, 5, 0));
  EXPECT_FALSE(object->Parent());
  // A helper named after the follower hangs below the target in its place.
  EXPECT_TRUE(target->Find("glow_temp"));
}

TEST_F(EffectComponents, AFollowerTurnsInTheSameFrameAsItsRootUntilItIsDisabled) {
  const Ref<GameObject> root = GameObject::Create("boat");
  const Ref<GameObject> object = GameObject::Create("flag");
  const Ref<EffRotationFollow> follower = object->Add<EffRotationFollow>();
  follower->root = root;
  Tweens::Rotate(*root, {0, 0, 90}, 1);
  RunSeconds(0.5);
  // Makes sure that the root has really turned; otherwise two unturned objects would pass the
  // comparison below.
  EXPECT_GT(root->LocalEuler().z, 10);
  EXPECT_EQ(object->LocalRotation(), root->LocalRotation());
  follower->SetEnabled(false);
  // Still inside the one-second turn, so the root moves on while the disabled follower stays
  // behind.
  RunSeconds(0.4);
  EXPECT_NE(object->LocalRotation(), root->LocalRotation());
}

TEST_F(EffectComponents, SteeredParticlesArriveAsTheyDieDespiteACurrent) {
  // Three particles against a limit of two: the first two are steered, and the third drifts off
  // and serves as the comparison.
  const Ref<GameObject> coins =
      Make(R"({"type": "ParticleSystem", "bursts": [[0, 3]], "speed": [50, 90], "drift": [0, 30]},
                                        {"type": "ParticleSystemFlyToTarget", "m_maxParticleCount": 2})");
  coins->SetLocalPosition({100, 0, 0});
  ParticleSystemFlyToTarget& flight = *coins->Get<ParticleSystemFlyToTarget>();
  // The target is given in world space, while the particle positions below are compared in the
  // object's own space.
  flight.m_target = coins->PointToWorld({200, 0, 0});
  flight.SetMoveEndCallBack(LuaTable::From(Run("return {name = 'purse'}")),
                            LuaFunction::From(Run("return function(target) note(target.name) end")));
  RunSeconds(0.8);
  EXPECT_THAT(TakeNotes(), ElementsAre());
  const std::vector<Particle>& particles = coins->Get<ParticleSystem>()->Particles();
  // Stops late in the flight, while the particles can still be measured. If they were already
  // gone, at would throw instead of reading past the end.
  ASSERT_TRUE(RunUntil([&] { return particles.at(0).age > 0.96; }));
  EXPECT_LT(glm::distance(particles[1].position, Vec3(200, 0, 0)), 10);
  EXPECT_GT(glm::distance(particles[2].position, Vec3(200, 0, 0)), 50);
  EXPECT_THAT(TakeNotes(), testing::Contains("purse"));
}

TEST_F(EffectComponents, TheParticleToolHoldsAMomentAndStops) {
  const Ref<GameObject> effect =
      Make(R"({"type": "ParticleSystem", "rate": 10, "life": [5, 5]}, {"type": "Z1_ParticleSystemTool"})");
  Z1_ParticleSystemTool& tool = *effect->Get<Z1_ParticleSystemTool>();
  // At 10 particles a second, 0.55 seconds give 5, and with a life of 5 seconds none has died. The
  // negative time after it must leave that moment as it is.
  tool.SetPlaybackTime(0.55f);
  tool.SetPlaybackTime(-1);
  tool.OnPlayerStateChanged(ParticlePlayerStates::Pause);
  // A second of play would add ten particles, so a count of 5 shows that the pause holds.
  RunSeconds(1);
  EXPECT_EQ(effect->Get<ParticleSystem>()->ParticleCount(), 5);
  tool.OnPlayerStateChanged(ParticlePlayerStates::Stop);
  EXPECT_FALSE(effect->Get<ParticleSystem>()->IsAlive());
  EXPECT_THROW(tool.OnPlayerStateChanged(ParticlePlayerStates{7}), std::out_of_range);
}

TEST_F(EffectComponents, ParticlesStayInFrontOfTheirPanelsDeepestWidget) {
  const Ref<GameObject> panel = Make(R"({"type": "UIPanel"})", R"(
    {"name": "sparks", "components": [{"type": "ParticleSystem"}, {"type": "ParticleChange"}]},
    {"name": "front", "components": [{"type": "UIWidget", "depth": 7}]},
    {"name": "list", "components": [{"type": "UIPanel"}], "children": [{"name": "row", "components": [{"type": "UIWidget", "depth": 90}]}]})");
  const Renderer& sparks = *panel->Find<Renderer>("sparks");
  // The widget's depth decides both values: 7 gives queue 3008 and order 8, and 20 gives 3021 and
  // 21. The row with depth 90 sits under a nested panel and must not count.
  for (const int depth : {7, 20}) {
    panel->Find<UIWidget>("front")->SetDepth(depth);
    RunFrames(2);
    EXPECT_EQ(sparks.material->renderQueue, 3001 + depth);
    EXPECT_EQ(sparks.sortingOrder, 1 + depth);
  }
  // Without a panel above it the component reports an error.
  GameObject::Create("alone")->Add<ParticleChange>();
  RunFrames();
  EXPECT_THAT(TakeErrors(), ElementsAre("there is no UIPanel component in parent!"));
}

TEST_F(EffectComponents, ASheetRunsFromItsTopRowAndStaysOnItsLastCell) {
  const Ref<GameObject> sheet = Make(R"({"type": "SpriteRenderer"},
    {"type": "ZQ_SpriteAnim", "interval": 0.05, "xTile": 2, "yTile": 2, "iLoopTimes": 2})");
  // Offsets of a sheet of two by two, where the top row has the larger y.
  const Vec2 first(0, 0.5f), second(0.5f, 0.5f), third(0, 0), last(0.5f, 0);
  // Two loops of four cells make eight, less the first, which is already showing when the
  // recording starts.
  EXPECT_THAT(CellsShown(*sheet, 2), ElementsAre(second, third, last, first, second, third, last));
  ZQ_SpriteAnim& animation = *sheet->Get<ZQ_SpriteAnim>();
  EXPECT_TRUE(animation.GetPlayeStatus());

  animation.animTime = 1;
  animation.animTimer = Clock::Now();
  animation.needHide = true;
  // The replay goes back to the first cell at once, before the recording starts, so the list
  // begins with the second.
  animation.replay();
  EXPECT_THAT(CellsShown(*sheet, 0.9), ElementsAre(second));
  EXPECT_THAT(CellsShown(*sheet, 1), ElementsAre(third, last));
  // With needHide set, the object is switched off after the last cell instead of staying on it.
  EXPECT_FALSE(sheet->ActiveSelf());

  // Only xTile is given, so yTile is 0 and the component complains.
  Make(R"({"type": "SpriteAnim", "xTile": 4})");
  RunFrames(2);
  EXPECT_THAT(TakeErrors(), ElementsAre("xTile和yTile不能为0"));
}

TEST_F(EffectComponents, TheUtilitiesSkipWhatIsInactiveOrMissing) {
  const Ref<GameObject> object = Make("", R"({"name": "shown"}, {"name": "hidden", "active": false})");
  // Puts the whole tree on a known layer first, so that the hidden child's 0 below means it was
  // skipped.
  object->SetLayerOfTree(0);
  EffectUtil::SetLayerAll(*object, 11);
  // An unknown layer is reported and leaves the earlier 11 in place.
  EffectUtil::SetLayerAll(*object, 31);
  EXPECT_THAT(TakeErrors(), ElementsAre("未找到要设置的层级！"));
  EXPECT_EQ(object->Find("shown")->layer, 11);
  EXPECT_EQ(object->Find("hidden")->layer, 0);

  const auto material = std::make_shared<Material>();
  // The material has no such value yet, so there is nothing to animate and the tween is empty.
  EXPECT_FALSE(EffectUtil::DOFloat(material, 1, "_Diss", 1));
  material->SetFloat("_Diss", 0);
  const Tween fade = EffectUtil::DOFloat(material, 1, "_Diss", 1);
  RunSeconds(0.5);
  // The raw pointer finds the tween by its target. Killing it empties the handle and leaves the
  // value where it was, about halfway.
  Tweens::Kill(material.get());
  EXPECT_FALSE(fade);
  EXPECT_GT(material->GetFloat("_Diss"), 0.4f);

  const auto asset = CurveAssets::Decode(R"({"AnimationCurve": {"keys": [{"time": 0}, {"time": 1, "value": 4}]}})");
  // The first key gives no value and counts as 0, so the middle between 0 and 4 is 2.
  EXPECT_EQ(asset->GetAnimationCurve()->Evaluate(0.5f), 2);
}

TEST_F(EffectComponents, TheMouseTriesOutAPath) {
  const Ref<PathPlayer> player = Make(R"({"type": "PathPlayer"}, {"type": "SimplePathControl"})")->Get<PathPlayer>();
  player->target = player->gameObject;
  player->path = GameObject::Create("path")->Add<ControlPath>();
  player->path->points = {{.position = {0, 0, 0}}, {.position = {90, 0, 0}}};
  player->path->Recalculate();
  for (const bool plays : {true, false}) {
    // Press and release make one click: the first starts the player and the second halts it.
    for (const bool down : {true, false}) Input::FeedPointer({5, 5}, down);
    DeliverInput();
    EXPECT_EQ(player->IsPlaying(), plays);
  }
  player->Seek(0.5f);
  Strike(Key::RightButton);
  EXPECT_TRUE(player->IsPlaying());
  // The share was 0.5 before the right button, so a small one shows that the path began again.
  EXPECT_LT(player->Share(), 0.1f);
}

TEST_F(EffectComponents, TheTestPatternHasElevenCellsASide) {
  // At time 0 the sine is 0 and the cosine 1, so the grid has not slid and is at full brightness.
  const auto cells = GameObject::Create("pattern")->Add<ArrayDrawer>()->CellsAt(0);
  ASSERT_EQ(cells.size(), 121u);
  // Cells are stored column by column, so index 10 is the top of the first column: x is -5 and y
  // is -5 + 10 = 5. The second colour is full there and the first adds nothing.
  EXPECT_EQ(cells[10].position, Vec3(-5, 5, 0));
  EXPECT_FLOAT_EQ(cells[10].emission.r, 1);
  EXPECT_EQ(cells[10].emission.g, 0);
}

}  // namespace
