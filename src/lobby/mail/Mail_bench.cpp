#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

// Processor time, which includes the server's.
constexpr const char* kOpenFullMailbox = R"lua(
  require("steps").register("mail01", "secret1")
  for i = 2, 100 do server.send_letter("mail01", "维护补偿，请查收。" .. i, 0, 100) end
  local slowest, last = 0, os.clock()
  ZQ_LbMainMediator.Instance():PlayMainPanel():ShowLetterWeb()
  for _ = 1, 10 do
    drive.wait(0)
    slowest, last = math.max(slowest, os.clock() - last), os.clock()
  end
  assert(drive.find "letter_100")
  io.open(scratch .. "/slowest", "w"):write(slowest):close()
)lua";

Measure SlowestFrame() {
  PlayGame(kOpenFullMailbox);
  return {str::Parse<double>(files::Read(files::DataFolder() / "slowest").value())};
}

const Comparison kSlowest("the slowest frame of a first opening of 100 letters, not drawn", 1, SlowestFrame,
                          Budget(0.033));

}  // namespace
