/*
 * Compares the cost of a simulated frame over many components, each adding one in `Update`, with a
 * plain loop of virtual calls doing the same work on as many objects.
 */
#include "engine/scene/Frame.h"

#include "engine/core/Clock.h"
#include "engine/scene/GameObject.h"
#include "testing/bench/Comparison.h"

namespace {

constexpr int kCount = 10'000;

struct Counter : Component {
  void Update() override { ++count; }
  int count = 0;
};

struct Plain {
  virtual ~Plain() = default;
  virtual void Update() = 0;
};

struct PlainCounter : Plain {
  void Update() override { ++count; }
  int count = 0;
};

void Frames(benchmark::State& state) {
  Clock::Simulate();
  const Ref<GameObject> root = GameObject::Create("root");
  for (int i = 0; i < kCount; ++i) GameObject::Create("counter", root)->Add<Counter>();
  // Untimed frames come first, so that waking, `Start` and the steps that `Counter` doesn't
  // override, which drop out when first called, aren't measured.
  for (int i = 0; i < 3; ++i) Frame::RunSimulated();
  for (auto _ : state) Frame::RunSimulated();
  root->Destroy();
}

void VirtualCalls(benchmark::State& state) {
  std::vector<std::unique_ptr<Plain>> counters;
  for (int i = 0; i < kCount; ++i) counters.push_back(std::make_unique<PlainCounter>());
  benchmark::DoNotOptimize(counters.data());
  for (auto _ : state) {
    for (const auto& counter : counters) counter->Update();
    // Makes the compiler treat the counts as read, so it can't drop the additions or merge them
    // across rounds.
    benchmark::ClobberMemory();
  }
}

const Comparison row("a frame over 10,000 components", 3, Timed(Frames), Timed(VirtualCalls));

}  // namespace
