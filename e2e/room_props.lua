-- Buys the lock, the freeze and the gourd, which are then used at once, and leaves by the menu.
local steps = require "steps"

local NAME = "diver01"
local LOCK, FREEZE, GOURD = 0, 1, 2

steps.register(NAME, "secret12")
steps.enter_room(5)
drive.wait(5) -- the freeze waits for the first fish

for _, slot in ipairs { GOURD, FREEZE, LOCK } do
  local button, gems = "prop_btn_" .. slot, server.ledger(NAME).gems
  local price = drive.shows(button .. "/prop_price") and tonumber(drive.text(button .. "/prop_price/price_lab")) or 0
  drive.press(button)
  drive.wait(0.5)
  if price > 0 then drive.press("ZQ_AlertPanel/alert_confirm_btn") end
  drive.await(function() return drive.shows("prop_mask_" .. slot) end)
  assert(server.ledger(NAME).gems == gems - price, "the price of " .. button .. " wasn't what it showed")
  drive.wait(1.5)
  steps.picture("room_props_" .. slot)
end

steps.leave_room()
