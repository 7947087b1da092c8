-- The left column of a room with one row of seats. It finds a place between the menu and the room's events for the
-- buttons of other panels, the next bet's lock and the award pool, in the order of their numbers.
ZQ_GameSuperRoomLeftActPanel = class("ZQ_GameSuperRoomLeftActPanel", LuaPanel)

local X, X_BESIDE_A_NOTCH = 46, 96
local MIDDLE, STEP = -216, 88

function ZQ_GameSuperRoomLeftActPanel:Init() self.buttons = {} end

function ZQ_GameSuperRoomLeftActPanel:AddBtnObj(activity, button)
  self.buttons[activity] = button
  self:Arrange()
end

function ZQ_GameSuperRoomLeftActPanel:RemoveActBtn(activity)
  self.buttons[activity] = nil
  self:Arrange()
end

function ZQ_GameSuperRoomLeftActPanel:Arrange()
  local shown = {}
  for activity in pairs(self.buttons) do shown[#shown + 1] = activity end
  table.sort(shown)
  local corner = ZQ_UIMediator.Instance().m_topLeftAnchor
  local x = ZQ_GlobalData.IsNotch() and X_BESIDE_A_NOTCH or X
  local top = MIDDLE + STEP * (#shown - 1) / 2
  for i, activity in ipairs(shown) do
    self.buttons[activity]:SetPosition(corner:PointToWorld { x, top - STEP * (i - 1), 0 })
  end
end

return ZQ_GameSuperRoomLeftActPanel
