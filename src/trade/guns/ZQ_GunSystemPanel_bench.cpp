/*
 * Measures the slowest frame of opening the panel and changing its tabs when the account owns
 * whatever has a gun or wing profile from 601 to 1500. The script grants these before it logs in,
 * and its last check makes sure that they arrived as unlocked items.
 */
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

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

  watch(function() ZQ_GunSystemPanel.GetInstance():ShowPanel() end, 30)
  local collection = ZQ_GunSystemPanel.GetInstance()
  for _, tab in ipairs { "btnWings", "btnGunForging", "btnRobesForging", "btnGun" } do
    watch(function() collection:OnClick(collection[tab]) end, 30)
  end
  assert(not collection.m_listGunItems[10]:IsLocked())
)lua";

const Comparison kSlowest("the slowest frame of opening a full collection and its tabs, not drawn", 1,
                          SlowestFrame(kOpenFullCollection), Budget(0.033));

}  // namespace
