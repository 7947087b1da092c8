#pragma once

#include <chrono>
#include <optional>

#include "desktop/Window.h"
#include "engine/core/Object.h"

// Runs frames: in a window with sound at the game's frame rate, unseen in simulated time, or unseen in real time, which
// another process can share. An interrupt signal quits in good order.
class MainLoop : public Object {
 public:
  enum class Mode { Window, Simulated, Unseen };

  explicit MainLoop(Mode mode);
  ~MainLoop() override;

  void RunFrame();
  void RunUntilQuit();

 private:
  void AwaitFrameTime();

  std::optional<Window> window_;
  std::chrono::steady_clock::time_point nextFrame_;
};
