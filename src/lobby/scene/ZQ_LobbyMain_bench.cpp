/*
 * Holds the memory of the drawn lobby against a budget of 250e6 bytes, and the memory after 50
 * returns against that after 2, so that what the first returns load does not count as growth.
 */
#include "engine/core/Strings.h"
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

constexpr const char* kScript = R"lua(
  require("steps").guest()
  drive.picture(scratch .. "/lobby.png")
  for _ = 1, {} do
    require("lobby").leaveAndReturn()
    drive.picture(scratch .. "/lobby.png")
  end
)lua";

Comparison::Measurement MemoryAfterReturns(int returns) { return MemoryAfterPlaying(str::Format(kScript, returns)); }

const Comparison kMemory("memory in the lobby, drawn", 1, MemoryAfterReturns(0), Budget(250e6, "B"));
const Comparison kGrowth("memory after 50 times to the login and back", 1.1, MemoryAfterReturns(50),
                         MemoryAfterReturns(2));

}  // namespace
