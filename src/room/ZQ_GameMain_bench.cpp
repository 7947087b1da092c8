/*
 * Compares the memory of a game after 50 visits to a room with that after 2, which shows what each
 * visit leaves behind.
 */
#include "engine/core/Strings.h"
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

// The braces take the number of visits.
constexpr const char* kScript = R"lua(
  local steps = require "steps"
  steps.guest()
  for _ = 1, {} do
    steps.enter_room(5)
    drive.wait(5)
    drive.picture(scratch .. "/room.png")
    steps.leave_room()
  end
)lua";

const Comparison kGrowth("memory after entering and leaving a room 50 times", 1.1,
                         MemoryAfterPlaying(str::Format(kScript, 50)), MemoryAfterPlaying(str::Format(kScript, 2)));

}  // namespace
