#pragma once

#include <chrono>
#include <optional>

#include "desktop/Window.h"
#include "engine/core/Object.h"

// Runs frames: in a window with sound at the game's frame rate, or unseen in simulated time. An interrupt signal quits
// in good order.
class MainLoop : public Object {
 public:
  explicit MainLoop(bool headless);
  ~MainLoop() override;

  void RunFrame();
  void RunUntilQuit();

 private:
  void AwaitFrameTime();

  std::optional<Window> window_;
  std::chrono::steady_clock::time_point nextFrame_;
};
