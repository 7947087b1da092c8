/*
 * Measures the game as a separate program: the script leaves its figure in a file in the data
 * folder, and the measurement reads it once the program has ended.
 */
#include "testing/bench/PlayedGame.h"

#include <cstdlib>

#include "engine/core/Files.h"
#include "engine/core/Strings.h"

void PlayGame(std::string_view script) {
  const std::string scratch = files::DataFolder().string();
  // The Lua long brackets take the path without escapes.
  if (!files::Write(scratch + "/drive.lua", fmt::format("local scratch = [[{}]] {}", scratch, script))) {
    throw std::runtime_error("the drive script can't be written");
  }
  const std::string command =
      fmt::format("'{1}/fishing' --headless --data '{0}/game' --drive '{0}/drive.lua' >/dev/null 2>&1", scratch,
                  files::ProgramFolder().string());
  if (std::system(command.c_str()) != 0) throw std::runtime_error("the drive script failed");
}

Comparison::Measurement SlowestFrame(std::string script) {
  constexpr std::string_view kWatch = R"lua(
    local slowest, last = 0, 0
    local function frameEnds() slowest, last = math.max(slowest, os.clock() - last), os.clock() end
    local function watch(action, frames)
      last = os.clock()
      action()
      for _ = 1, frames do
        drive.wait(0)
        frameEnds()
      end
    end)lua";
  return [=] {
    // All three parts form one Lua chunk, or the last couldn't see the local `slowest`.
    PlayGame(fmt::format("{} {} io.open(scratch .. '/slowest', 'w'):write(slowest):close()", kWatch, script));
    return Measure{str::Parse<double>(files::Read(files::DataFolder() / "slowest").value())};
  };
}

Comparison::Measurement MemoryAfterPlaying(std::string script) {
  return [script] {
    PlayGame(script + R"lua(
      local kilobytes = io.open("/proc/self/status"):read("a"):match("VmRSS:%s*(%d+)")
      io.open(scratch .. "/memory", "w"):write(kilobytes):close())lua");
    // VmRSS is in units of 1024 bytes, so 204800 becomes 209715200 B.
    return Measure{1024 * str::Parse<double>(files::Read(files::DataFolder() / "memory").value()), "B"};
  };
}
