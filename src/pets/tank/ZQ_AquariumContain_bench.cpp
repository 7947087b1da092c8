#include <chrono>

#include "engine/scene/Frame.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "testing/bench/HostedGame.h"

namespace {

constexpr double kStepSeconds = 0.05;
constexpr int kStepsBetweenPresses = 8;

// As many pets as the largest bowl holds.
constexpr const char* kFullBowl = R"lua(
  local steps = require "steps"
  steps.register("keeper01", "secret99")
  steps.backToLogin()
  server.set_gun_bet("keeper01", 100)
  server.aquarium_stock("keeper01", 151, 152, 153, 154, 155, 156, 157, 158, 159, 160, 161, 165, 181)
  server.aquarium_give("keeper01", 386, 9000)
  steps.login("keeper01", "secret99")
  ZQ_GlobalData.IosCloseFunc = 1 -- no guide
  require("aquarium").enter()
)lua";

// Every frame here has a logic step. No pet ever has enough, and the player keeps the pellets coming.
double MeanFeedingFrame(int frames) {
  std::chrono::duration<double> spent{};
  for (int i = 0; i < frames; ++i) {
    for (const auto& [id, pet] : pets::Me().m_dicFishPetInBowl) pet->iFishState = HUNGRY_STATUS;
    if (i % kStepsBetweenPresses == 0) ZQ_FPMainMediator::Instance()->m_pFPOperationPanel->ClickFoodBtn();
    HostedGame::PrepareFrame(kStepSeconds);
    const auto start = std::chrono::steady_clock::now();
    Frame::Run();
    spent += std::chrono::steady_clock::now() - start;
  }
  return spent.count() / frames;
}

// The best of some rounds, as the other timed rows have it.
Measure FeedingFrame() {
  constexpr int kRounds = 5;
  constexpr int kFramesOfARound = 400;
  static HostedGame game;
  game.Play(kFullBowl);
  double best = INFINITY;
  for (int round = 0; round < kRounds; ++round) best = std::min(best, MeanFeedingFrame(kFramesOfARound));
  return {best};
}

const Comparison kFeeding("a step and a frame of the fullest aquarium at feeding time, not drawn", 1, FeedingFrame,
                          Budget(1e-3));

}  // namespace
