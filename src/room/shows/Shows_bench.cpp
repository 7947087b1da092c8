/*
 * Measures what the bosses' arrivals and deaths cost, with Lua scripts that catch the bosses
 * listed for a room. Each script defines a local `play`, and kInEveryRoom is appended to it to
 * call that in one room after another, so the two have to stand in this order.
 */
#include "engine/core/Strings.h"
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

// Calls `play(room, bosses)` in each open room but the newcomers' and the matches'.
constexpr const char* kInEveryRoom = R"lua(
  local steps, room = require "steps", require "room"
  local NOT_BY_A_TILE, ENERGY = { [4] = true, [8] = true, [9] = true }, 2
  Settings.Set("start_gun_bet", "2000")
  Settings.Set("start_gold", "5000000")
  steps.guest()
  server.grant(ZQ_GlobalData.m_iUserId, ENERGY, 5000000)
  for _, roomType in ipairs(ZQ_RoomProfiles.GetRoomTypes()) do
    if ZQ_RoomProfiles.IsOpen(roomType) and not NOT_BY_A_TILE[roomType] then
      server.set_gold(ZQ_GlobalData.m_iUserId, 5000000) -- from a hundred million on, the counters don't show it all
      steps.enter_room(roomType)
      play(room, ZQ_RoomProfiles.GetRoomAttri(roomType).m_listFloatFishId)
      steps.leave_room()
    end
  end
)lua";

// Takes the number of rounds in place of the braces. The script for the rooms is joined on after
// the formatting, as its own table braces would be read as placeholders.
constexpr const char* kCatchOften = R"lua(
  local function play(room, bosses)
    for _ = 1, {} do
      for _, boss in ipairs(bosses) do room.catch(boss) end
    end
  end
)lua";

// From one frame of the room to the next.
constexpr const char* kCatchTimed = R"lua(
  local function play(room, bosses)
    last = os.clock()
    ZQ_GameContain.Instance().OnUpdate:Add(frameEnds)
    for _, boss in ipairs(bosses) do room.catch(boss) end
    ZQ_GameContain.Instance().OnUpdate:Remove(frameEnds)
  end
)lua";

Comparison::Measurement MemoryAfterDeaths(int count) {
  return MemoryAfterPlaying(str::Format(kCatchOften, count) + kInEveryRoom);
}

// Two plain string literals can't be added, hence the std::string around the first.
const Comparison kSlowest("the slowest frame of any boss's arrival and death", 1,
                          SlowestFrame(std::string(kCatchTimed) + kInEveryRoom), Budget(0.033));
// What the first death of a boss loads for good is in both measurements, so the difference shows
// what further deaths leave behind.
const Comparison kGrowth("memory after every boss has died five times", 1.1, MemoryAfterDeaths(5),
                         MemoryAfterDeaths(1));

}  // namespace
