/*
 * Times a logic step together with a frame, for shoals of 150 and 600 fish that either circle or
 * leave and get replaced. Before each step Fill tops the shoal up to its count, so the load stays
 * level, and the warm-up steps run ahead of the timed loop.
 */
#include "testing/FishStage.h"
#include "testing/bench/Comparison.h"

namespace {

constexpr int kTypes[] = {1, 4, 5, 6, 7, 9, 38, 41, 44, 49};
constexpr int kTracks = 80;
constexpr int kStepsToMingle = 2000;  // until the fish no longer leave all at once

void Fill(FishStage& stage, size_t count, bool cycling) {
  // Runs on over all calls, so a replacement gets a new id; 13, for example, gives type 6 and
  // track 14.
  static int id = 0;
  for (size_t fish = stage.container->m_lisFishs.size(); fish < count; ++fish, ++id) {
    const auto record = stage.driver->GetIdleFishGeneral();
    *record = {
        .iFishType = kTypes[id % std::size(kTypes)], .iMainID = id, .iTrackID = 1 + id % kTracks, .bCycle = cycling};
    stage.container->CreateLocalFish(record);
  }
}

// The fish go round their tracks, or leave at the end and are replaced.
Comparison::Measurement StepAndFrame(int count, bool cycling = true) {
  return Timed([=](benchmark::State& state) {
    Clock::Simulate();
    static FishStage stage;
    const auto step = [&] {
      Fill(stage, count, cycling);
      stage.container->Update();
      stage.RunFrame();
    };
    for (static int warmUp = 0; warmUp < kStepsToMingle; ++warmUp) step();
    for (auto _ : state) step();
  });
}

const Comparison few("a logic step and a frame with 150 fish, not drawn", 1, StepAndFrame(150), Budget(0.5e-3));
const Comparison many("the same with 600 fish, against 150", 5, StepAndFrame(600), StepAndFrame(150));
const Comparison replaced("600 fish against 150, all leaving and being replaced", 5, StepAndFrame(600, false),
                          StepAndFrame(150, false));

}  // namespace
