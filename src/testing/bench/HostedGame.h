#pragma once

#include <string_view>

#include "desktop/MainLoop.h"
#include "localserver/LocalServer.h"
#include "testing/bench/Comparison.h"

// The whole game inside the measuring process, in simulated time. Its local server works between the frames, so what
// is measured around `Frame::Run` is the client alone.
class HostedGame {
 public:
  HostedGame();

  // Runs a drive script, and throws when that fails.
  void Play(std::string_view script);
  // Lets the server work and moves the clock on; `Frame::Run` comes next.
  static void PrepareFrame(double seconds);
  // Returns when the graphics driver has finished the frame.
  static void Draw();
  // Of the whole process, with its local server and its graphics driver.
  static Measure Memory();

 private:
  MainLoop loop_{MainLoop::Mode::Simulated};
  localserver::LocalServer server_;
};
