#include <chrono>

#include "cards/gems/LHDB_GamePlayerNode.h"
#include "engine/scene/Frame.h"
#include "testing/bench/HostedGame.h"

namespace {

// Two plays full of kill stones lead to the largest board.
constexpr char kToTheThirdLevel[] = R"lua(
  local steps = require "steps"
  server.seed(1)
  steps.register("miner001", "secret99")
  steps.enter_game("LHDB")
  drive.press("btn_guaji")
  for level = 2, 3 do
    server.force("gem_stones", 6, 6, 6, 6, 6, 6, 6, 6, 6, 6, 6, 6, 6, 6, 6)
    drive.await(function() return LHDB_GamePlayerNode.GetInstance().m_iCurLevel == level end, 90)
  end
  drive.wait(2.1)
)lua";

// From the end of one play to the end of the next.
double SlowestFrameOfAPlay() {
  const LHDB_GamePlayerNode& me = *LHDB_GamePlayerNode::GetInstance();
  std::chrono::duration<double> slowest{};
  for (bool begun = false; !begun || me.m_bPlaying; begun |= me.m_bPlaying) {
    HostedGame::PrepareFrame(Frame::kSimulatedLength);
    const auto start = std::chrono::steady_clock::now();
    Frame::Run();
    slowest = std::max<std::chrono::duration<double>>(slowest, std::chrono::steady_clock::now() - start);
  }
  if (me.m_iCurLevel != me.MAX_LEVEL) throw std::runtime_error("the game has left the third level");
  return slowest.count();
}

// Of the middle one of some plays, so that a moment in which the machine was busy doesn't count.
Measure SlowestFrame() {
  static HostedGame game;
  game.Play(kToTheThirdLevel);
  std::array<double, 7> plays;
  std::ranges::generate(plays, SlowestFrameOfAPlay);
  std::ranges::sort(plays);
  return {plays[plays.size() / 2]};
}

const Comparison kPlay("the slowest frame of a gem play on the 6 x 6 board, not drawn", 1, SlowestFrame, Budget(5e-3));

}  // namespace
