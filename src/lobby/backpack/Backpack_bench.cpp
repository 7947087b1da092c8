#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

// Processor time, which includes the server's.
constexpr const char* kOpenFullBags = R"lua(
  local steps = require "steps"
  steps.register("bagful01", "secret1")
  require("lobby").leave()
  server.recharge("bagful01", 6000)
  for id = 1, 90000 do
    if ZQ_PropManage.GetPropDes(id) and ZQ_PropManage.CheckPropIfInPack(id) then server.set_prop("bagful01", id, 30) end
  end
  steps.login("bagful01", "secret1")
  drive.wait(2)

  local lobby, slowest = ZQ_LbMainMediator.Instance(), 0
  local function open(name, show)
    local last = os.clock()
    show()
    for _ = 1, 30 do
      drive.wait(0)
      slowest, last = math.max(slowest, os.clock() - last), os.clock()
    end
    assert(drive.shows(name))
  end
  open("ZQ_LbBackPackPanel", function() lobby:BackPackPanel():SetVisible(true) end)
  lobby:BackPackPanel():SetVisible(false)
  open("ZQ_LbSafePanel", function() lobby:SafePanel():ShowPanel() end)
  io.open(scratch .. "/slowest", "w"):write(slowest):close()
)lua";

Measure SlowestFrame() {
  PlayGame(kOpenFullBags);
  return {str::Parse<double>(files::Read(files::DataFolder() / "slowest").value())};
}

const Comparison kSlowest("the slowest frame of opening a full backpack and safe box, not drawn", 1, SlowestFrame,
                          Budget(0.033));

}  // namespace
