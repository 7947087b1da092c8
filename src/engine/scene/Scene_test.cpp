/*
 * Checks how objects wake, run, fail and end, how one scene gives way to the next, how routines
 * and delayed calls keep time, and how places follow parents. The components append what happens
 * to one shared string, and `Story` hands that string over and empties it, so an expectation
 * covers just what came after the previous one. Frames pass only when a test runs them, which lets
 * it look at the state between two frames.
 */
#include "engine/scene/Scene.h"

#include "engine/scene/Frame.h"
#include "testing/EngineTest.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

std::string story;

struct Teller : Component {
  void Tell(std::string_view what) { story += fmt::format("{}.{} ", Name(), what); }
  void Awake() override { Tell("awake"); }
  void OnEnable() override { Tell("on"); }
  void Start() override { Tell("start"); }
  void Update() override { Tell("update"); }
  void LateUpdate() override { Tell("late"); }
  void OnDisable() override { Tell("off"); }
  void OnDestroy() override { Tell("destroy"); }
};

// Several tests run frames with `onUpdate` or `onDestroy` unset, so they count on an unset Action
// being callable without effect.
struct Worker : Component {
  int ticks = 0;
  Action onUpdate;
  Action onDestroy;

  void Update() override { onUpdate(); }
  void OnDestroy() override { onDestroy(); }
  void Tick() { ++ticks; }
  Routine Inner() {
    story += "inner ";
    co_await Wait::Seconds(0.1f);
  }
  // While this waits, its parameter and `local` both hold the caller's pointer, so the use count
  // shows whether the ended routine was really freed.
  Routine Fail(std::shared_ptr<int> shared) {
    const auto local = shared;
    co_await Wait::NextFrame();
    throw std::runtime_error("broken");
  }
  Routine Outer() {
    co_await Inner();
    story += "back ";
    co_await Wait::Until([this] { return ticks > 0; });
    co_await Wait::EndOfFrame();
    story += "done ";
  }
};

class SceneTest : public EngineTest {
 protected:
  static std::string Story() { return std::exchange(story, ""); }
  Ref<Worker> worker = GameObject::Create("worker")->Add<Worker>();
};

// Rotations leave small float errors, so vectors are compared by distance.
MATCHER_P(IsNear, wanted, "") { return glm::distance(arg, wanted) < 1e-3f; }

TEST_F(SceneTest, ComponentsWakeOnceTheirTreeIsActive) {
  const auto parent = GameObject::Create("parent");
  parent->SetActive(false);
  GameObject::Create("a", parent)->Add<Teller>();
  RunFrames();
  EXPECT_EQ(Story(), "");
  parent->SetActive(true);
  RunFrames();
  EXPECT_EQ(Story(), "a.awake a.on a.start a.update a.late ");
  // The component has already woken and started, so the restart brings neither `awake` nor `start`
  // again.
  parent->Restart();
  RunFrames();
  EXPECT_EQ(Story(), "a.off a.on a.update a.late ");
}

TEST_F(SceneTest, DestroyedThingsReadAsEmptyAtOnceAndFinishWithTheFrame) {
  const auto child = GameObject::Create("a", worker->gameObject)->Add<Teller>();
  std::string seenByHandler;
  worker->onDestroy = [&] { seenByHandler = child->Name(); };
  // The worker was enabled first and so updates first. The child has started by then but is gone
  // before its own turn, hence no `a.update` in the story. Its name can't be read here, yet
  // `onDestroy` can still read it later.
  worker->onUpdate = [&] {
    worker->gameObject->Destroy();
    EXPECT_FALSE(child);
    EXPECT_THROW(child->Name(), std::runtime_error);
    EXPECT_FALSE(Scene::Find("worker"));
  };
  RunFrames();
  EXPECT_EQ(Story(), "a.awake a.on a.start a.off a.destroy ");
  EXPECT_EQ(seenByHandler, "a");
  EXPECT_FALSE(worker);
}

TEST_F(SceneTest, AFailingStepIsLoggedAndTheFrameGoesOn) {
  worker->onUpdate = [] { throw std::runtime_error("broken"); };
  GameObject::Create("a")->Add<Teller>();
  RunFrames();
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("Worker on worker: broken")));
  EXPECT_THAT(Story(), HasSubstr("a.update a.late"));
}

TEST_F(SceneTest, TheOldSceneIsGoneBeforeTheNewOneWakes) {
  GameObject::Create("old")->Add<Teller>();
  worker->gameObject->KeepAcrossScenes();
  Scene::SetBuilder([](const std::string& name) { GameObject::Create(name)->Add<Teller>(); });
  Scene::Load("new");
  // Adding to an active object wakes and enables at once, while `Load` changes nothing until a
  // frame runs.
  EXPECT_EQ(Story(), "old.awake old.on ");
  RunFrames();
  EXPECT_THAT(Story(), testing::StartsWith("old.off old.destroy new.awake"));
  EXPECT_TRUE(worker);
}

TEST_F(SceneTest, AFailingRoutineGivesUpItsLocalsOnce) {
  const auto shared = std::make_shared<int>();
  worker->StartRoutine(&Worker::Fail, shared);
  RunFrames(3);
  // Only the test's own pointer is left: the argument, the parameter and the local have all been
  // given up.
  EXPECT_EQ(shared.use_count(), 1);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("broken")));
}

TEST_F(SceneTest, RoutinesNestWaitAndEndWithTheirObject) {
  const RoutineHandle handle = worker->StartRoutine(&Worker::Outer);
  // `Inner` waits 0.1 seconds, which is three frames, so after two there is no "back".
  RunFrames(2);
  EXPECT_EQ(Story(), "inner ");
  RunFrames(5);
  EXPECT_EQ(Story(), "back ");
  // The condition now holds, and the end-of-frame wait that follows it is over within the same
  // frame, so one frame reaches "done".
  worker->Tick();
  RunFrames();
  EXPECT_EQ(Story(), "done ");
  EXPECT_FALSE(handle.IsRunning());

  // Both runs write "inner" as they start. `ticks` is still 1, so a run that survived would also
  // write "back" and "done" within the second.
  worker->StartRoutine(&Worker::Outer);
  worker->StopRoutine(&Worker::Outer);
  RunSeconds(1);
  worker->StartRoutine(&Worker::Outer);
  worker->gameObject->Restart();
  RunSeconds(1);
  EXPECT_EQ(Story(), "inner inner ");
}

TEST_F(SceneTest, DelayedCallsRunWhileInactiveAndCatchUpUnlessAskedNotTo) {
  worker->SetVisible(false);
  worker->Later(&Worker::Tick, 0.5);
  worker->Later(&Worker::Tick, 0.5);
  RunSeconds(0.5);
  EXPECT_EQ(std::exchange(worker->ticks, 0), 2);
  EXPECT_FALSE(worker->IsPending(&Worker::Tick));

  worker->Repeat(&Worker::Tick, 0.02, 0.02);
  RunSeconds(1);
  // A second has 30 frames but 50 intervals of 0.02, so some frames make two calls. Once a frame,
  // the same interval gives 30.
  EXPECT_EQ(std::exchange(worker->ticks, 0), 50);
  worker->CancelLater(&Worker::Tick);
  worker->Repeat(&Worker::Tick, 0.02, 0.02, Component::Pace::OnceAFrame);
  RunSeconds(1);
  EXPECT_EQ(worker->ticks, 30);
}

TEST_F(SceneTest, PlacesFollowTheirParents) {
  const auto parent = GameObject::Create("parent");
  const auto child = GameObject::Create("child", parent);
  child->SetLocalPosition({0, 0, 1});
  EXPECT_THAT(child->Position(), IsNear(Vec3(0, 0, 1)));
  parent->SetLocalPosition({10, 0, 0});
  parent->SetLocalEuler({0, 90, 0});
  parent->SetLocalScale(Vec3(2));
  // The child's (0, 0, 1) is doubled to (0, 0, 2), turned to (2, 0, 0) and moved by 10 to (12, 0,
  // 0).
  EXPECT_THAT(child->Position(), IsNear(Vec3(12, 0, 0)));
  EXPECT_THAT(parent->PointToLocal({12, 0, 0}), IsNear(Vec3(0, 0, 1)));
  child->SetParent(nullptr, Keep::World);
  EXPECT_THAT(child->LocalPosition(), IsNear(Vec3(12, 0, 0)));
  EXPECT_THAT(child->Forward(), IsNear(kRight));
  EXPECT_THAT(child->LocalScale(), IsNear(Vec3(2)));
  for (const Vec3& angles : {Vec3(20, 200, 340), Vec3(90, 30, 0), Vec3(300, 0, 10)}) {
    EXPECT_THAT(ToEuler(FromEuler(angles)), IsNear(angles));
  }
}

}  // namespace
