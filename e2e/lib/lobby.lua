-- What scripts do in the lobby.

local steps = require "steps"

local lobby = {}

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
