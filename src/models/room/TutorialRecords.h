#pragma once

namespace tutorial {

// How far newcomers come, for the server's statistics.
enum Record {
  kLineStarted = 630,
  kFirstShotsDone = 640,
  kWheelDone = 650,
  kBetDone = 660,
  kDragonDone = 670,
  kAwardTaken = 680,
  kSkipped = 690,
  kLeft = 700,
};

}  // namespace tutorial
