#include "testing/FishStage.h"
#include "testing/bench/Comparison.h"

namespace {

constexpr int kTypes[] = {1, 4, 5, 6, 7, 9, 38, 41, 44, 49};
constexpr int kTracks = 80;

// The fish go round their tracks, so that their number stays the same.
Comparison::Measurement StepAndFrame(int count) {
  return Timed([count](benchmark::State& state) {
    Clock::Simulate();
    static FishStage stage;
    for (int id = stage.container->m_lisFishs.size(); id < count; ++id) {
      const auto record = stage.driver->GetIdleFishGeneral();
      *record = {
          .iFishType = kTypes[id % std::size(kTypes)], .iMainID = id, .iTrackID = 1 + id % kTracks, .bCycle = true};
      stage.container->CreateLocalFish(record);
    }
    for (auto _ : state) {
      stage.container->Update();
      stage.RunFrame();
    }
  });
}

const Comparison few("a logic step and a frame with 150 fish, not drawn", 1, StepAndFrame(150), Budget(0.5e-3));
const Comparison many("the same with 600 fish, against 150", 5, StepAndFrame(600), StepAndFrame(150));

}  // namespace
