#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

// Calls `play(bosses)` in the room of the crabs, and then in that of the strategists.
constexpr const char* kInTheirRooms = R"lua(
  local steps, room = require "steps", require "room"
  Settings.Set("start_gun_bet", "500")
  Settings.Set("start_gold", "1000000")
  steps.guest()
  steps.enter_room(10)
  play(room, { 1594, 1595, 1596 })
  steps.leave_room()
  steps.enter_room(28)
  play(room, { 1586, 1587 })
)lua";

constexpr const char* kCatchOften = R"lua(
  local function play(room, bosses)
    for _ = 1, {} do
      for _, boss in ipairs(bosses) do room.catch(boss) end
    end
  end
)lua";

// Processor time, from one frame of the room to the next.
constexpr const char* kCatchTimed = R"lua(
  local slowest = 0
  local function play(room, bosses)
    local last = os.clock()
    local function measure() slowest, last = math.max(slowest, os.clock() - last), os.clock() end
    ZQ_GameContain.Instance().OnUpdate:Add(measure)
    for _, boss in ipairs(bosses) do room.catch(boss) end
    ZQ_GameContain.Instance().OnUpdate:Remove(measure)
    io.open(scratch .. "/slowest", "w"):write(slowest):close()
  end
)lua";

Measure SlowestFrame() {
  PlayGame(std::string(kCatchTimed) + kInTheirRooms);
  return {str::Parse<double>(files::Read(files::DataFolder() / "slowest").value())};
}

Comparison::Measurement MemoryAfterDeaths(int count) {
  return MemoryAfterPlaying(str::Format(kCatchOften, count) + kInTheirRooms);
}

const Comparison kSlowest("the slowest frame of a component boss's arrival and death", 1, SlowestFrame, Budget(0.033));
const Comparison kGrowth("memory after each component boss has died five times", 1.1, MemoryAfterDeaths(5),
                         MemoryAfterDeaths(1));

}  // namespace
