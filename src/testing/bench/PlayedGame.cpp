#include "testing/bench/PlayedGame.h"

#include <cstdlib>

#include "engine/core/Files.h"
#include "engine/core/Strings.h"

void PlayGame(std::string_view script) {
  const std::string scratch = files::DataFolder().string();
  if (!files::Write(scratch + "/drive.lua", fmt::format("local scratch = [[{}]] {}", scratch, script))) {
    throw std::runtime_error("the drive script can't be written");
  }
  const std::string command =
      fmt::format("'{1}/fishing' --headless --data '{0}/game' --drive '{0}/drive.lua' >/dev/null 2>&1", scratch,
                  files::ProgramFolder().string());
  if (std::system(command.c_str()) != 0) throw std::runtime_error("the drive script failed");
}

Comparison::Measurement MemoryAfterPlaying(std::string script) {
  return [script] {
    PlayGame(script + R"lua(
      local kilobytes = io.open("/proc/self/status"):read("a"):match("VmRSS:%s*(%d+)")
      io.open(scratch .. "/memory", "w"):write(kilobytes):close())lua");
    return Measure{1024 * str::Parse<double>(files::Read(files::DataFolder() / "memory").value()), "B"};
  };
}
