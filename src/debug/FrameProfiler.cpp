/*
 * Hooks into the phases of a frame and builds one tab-separated line from them, which is written
 * at Draw. The hooks share the line and the stopwatch, so they depend on Input coming first and
 * Draw last.
 */
#include "debug/FrameProfiler.h"

#include "app/files/Disk.h"
#include "engine/core/Clock.h"
#include "engine/scene/Frame.h"

namespace {

using Stopwatch = std::chrono::steady_clock;  // the machine's own time, in a simulated run too

Stopwatch::time_point lapStart;
std::string line;  // empty until a frame is seen from its start

void BeginFrame() {
  line = std::to_string(Clock::FrameNumber());
  lapStart = Stopwatch::now();
}

void EndLap() {
  // Hooks added in mid-frame have no start to measure from, so that frame is left out.
  if (line.empty()) return;
  const Stopwatch::time_point now = Stopwatch::now();
  line += fmt::format("\t{:.3f}", std::chrono::duration<double, std::milli>(now - lapStart).count());
  lapStart = now;
}

void EndFrame() {
  EndLap();
  if (!FrameProfiler::logging || line.empty()) return;
  FrameProfiler::logging = Guarded("FrameProfiler", [] { disk::Append(FrameProfiler::logFile, line + "\n"); });
}

}  // namespace

void FrameProfiler::Enable() {
  using enum Frame::Phase;
  Frame::On(Input).AddOnce(&BeginFrame);
  // The hook of a phase closes the lap before it: Tween ends the logic and Draw ends the layout,
  // so drawing isn't timed.
  for (const Frame::Phase phase : {Tween, Animation, Layout}) Frame::On(phase).AddOnce(&EndLap);
  Frame::On(Draw).AddOnce(&EndFrame);
}
