-- What scripts do in the lobby.

local steps = require "steps"

local lobby = {}

-- The buttons that end what may greet the player, the day's first login above all.
local GREETINGS = {
  "ZQ_LbThreeDaysGiftPanel/dialog/play_btn",
  "ZQ_LbVIPAwardPanel/confirm_btn", "btn_skip", "ZQ_NewGetAwardPanel/confirm_btn", "ZQ_VipPanel/root/dialog/close_btn",
  "lb_fuliCenterPanel/dialog/close_btn", "ZQ_LbPiggyYinhPanel/close_btn", "ZQ_ShopPanel/root/Close_Btn", "alert_cance_top_btn",
}

-- With the back key, as a player who hasn't entered a room does.
function lobby.leave()
  drive.key("Back")
  drive.wait(0.5)
  drive.press("alert_cancel_btn")
  drive.await(function() return drive.scene() == "ZQ_Login" end)
end

function lobby.leaveAndReturn()
  lobby.leave()
  steps.guest()
end

local function endGreeting()
  for _, button in ipairs(GREETINGS) do
    if drive.shows(button) and pcall(drive.press, button) then return true end
  end
end

-- When the day ends, the home screen comes up anew a few seconds later, and would swallow a press.
local function isDayChanging()
  local isAtHome = drive.shows "ZQ_LbStartPanel_H5" or drive.shows "ZQ_LbChooseScenePanel"
  return ServerDay.HasEnded() and isAtHome or not drive.shows "money_num_lab"
end

-- Ends them all. One may follow another.
function lobby.takeGreetings()
  local quiet = 0
  while quiet < 3 do
    quiet = (endGreeting() or isDayChanging()) and 0 or quiet + 1
    drive.wait(1)
  end
end

-- In the backpack, which it opens.
function lobby.select_prop(id)
  if not drive.shows "ZQ_LbBackPackPanel" then drive.press "pack_btn" end
  drive.await(function() return drive.shows "show_detail" end)
  drive.wait(0.3)
  local backpack = ZQ_LbMainMediator.Instance():BackPackPanel()
  for _, cell in ipairs(backpack.m_listObjPropInfo) do
    if cell.m_iShowGoodsID == id then
      drive.press("goodsTable/" .. cell.singleObjGoods.name)
      assert(backpack:GetSelectPropID() == id)
      return
    end
  end
  error("the backpack doesn't show " .. id)
end

return lobby
