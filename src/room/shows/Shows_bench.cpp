#include "engine/core/Strings.h"
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

constexpr const char* kScript = R"lua(
  local steps, room = require "steps", require "room"
  steps.guest()
  steps.enter_room(5)
  for _ = 1, {} do
    for _, boss in ipairs(table.pack(1586, 1587, 1594, 1595, 1596)) do room.catch(boss) end
    drive.picture(scratch .. "/room.png")
  end
)lua";

const Comparison kGrowth("memory after each component boss has died five times", 1.1,
                         MemoryAfterPlaying(str::Format(kScript, 5)), MemoryAfterPlaying(str::Format(kScript, 1)));

}  // namespace
