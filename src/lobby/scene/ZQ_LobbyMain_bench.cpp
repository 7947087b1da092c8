#include "engine/core/Files.h"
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
  local kilobytes = io.open("/proc/self/status"):read("a"):match("VmRSS:%s*(%d+)")
  io.open(scratch .. "/memory", "w"):write(kilobytes):close()
)lua";

// Of the whole process, with its local server and its graphics driver.
Comparison::Measurement MemoryAfterReturns(int returns) {
  return [returns] {
    PlayGame(str::Format(kScript, returns));
    return Measure{1024 * str::Parse<double>(files::Read(files::DataFolder() / "memory").value()), "B"};
  };
}

const Comparison kMemory("memory in the lobby, drawn", 1, MemoryAfterReturns(0), Budget(250e6, "B"));
const Comparison kGrowth("memory after 50 times to the login and back", 1.1, MemoryAfterReturns(50),
                         MemoryAfterReturns(2));

}  // namespace
