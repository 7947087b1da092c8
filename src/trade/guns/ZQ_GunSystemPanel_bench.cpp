#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

// Processor time, which includes the server's.
constexpr const char* kOpenFullCollection = R"lua(
  local steps = require "steps"
  steps.register("gunsmith1", "secret1")
  require("lobby").leave()
  server.set_gun_bet("gunsmith1", 1000)
  for id = 601, 1500 do
    if ZQ_SpecialGunProfiles.GetEquipmentBaseAtt(id) or ZQ_WingProfiles.GetWingAttri(id) then server.grant("gunsmith1", id, 9999) end
  end
  steps.login("gunsmith1", "secret1")
  drive.wait(2)

  local slowest = 0
  local function measure(action)
    local last = os.clock()
    action()
    for _ = 1, 30 do
      drive.wait(0)
      slowest, last = math.max(slowest, os.clock() - last), os.clock()
    end
  end
  measure(function() ZQ_GunSystemPanel.GetInstance():ShowPanel() end)
  local collection = ZQ_GunSystemPanel.GetInstance()
  for _, tab in ipairs { "btnWings", "btnGunForging", "btnRobesForging", "btnGun" } do
    measure(function() collection:OnClick(collection[tab]) end)
  end
  assert(not collection.m_listGunItems[10]:IsLocked())
  io.open(scratch .. "/slowest", "w"):write(slowest):close()
)lua";

Measure SlowestFrame() {
  PlayGame(kOpenFullCollection);
  return {str::Parse<double>(files::Read(files::DataFolder() / "slowest").value())};
}

const Comparison kSlowest("the slowest frame of opening a full collection and its tabs, not drawn", 1, SlowestFrame,
                          Budget(0.033));

}  // namespace
