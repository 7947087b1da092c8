/*
 * Times the slowest frame while a full backpack and then a full safe box open, against a budget of
 * 0.033 seconds, about 30 frames a second.
 */
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

// The bag is filled on the server before the login, with 30 of each catalogue prop that belongs in
// the pack.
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

  local lobby = ZQ_LbMainMediator.Instance()
  watch(function() lobby:BackPackPanel():SetVisible(true) end, 30)
  assert(drive.shows "ZQ_LbBackPackPanel")
  lobby:BackPackPanel():SetVisible(false)
  watch(function() lobby:SafePanel():ShowPanel() end, 30)
  assert(drive.shows "ZQ_LbSafePanel")
)lua";

const Comparison kSlowest("the slowest frame of opening a full backpack and safe box, not drawn", 1,
                          SlowestFrame(kOpenFullBags), Budget(0.033));

}  // namespace
