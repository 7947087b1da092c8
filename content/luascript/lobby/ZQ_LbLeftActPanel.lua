-- Lays out the left column of the home screen: the buttons that the left menu hands over, in the order of their numbers,
-- and then those of the features, by name.
require "Activities"
require "LeftColumn"

ZQ_LbLeftActPanel = class("ZQ_LbLeftActPanel", LuaPanel)

-- Below the choosers' return button, and above the bottom bar. Many buttons are smaller, and stand in two columns.
local TOP, LENGTH, STEP = 118, 290, 102
local FEW = { columns = { 62 }, size = 1 }
local MANY = { columns = { 36, 108 }, size = 0.76 }

function ZQ_LbLeftActPanel:Init()
  self.root = { delay = 0 } -- the column moves with the left menu's own tween
  self.buttons = {}
  EventSystem.AddListener(ZQ_EventTypes.RefreshGameActBtn, self.Arrange, self)
  for place, feature in pairs(LeftColumn.buttons) do
    if not feature.isOffered or feature.isOffered() then self:AddFeature(place, feature) end
  end
end

function ZQ_LbLeftActPanel:AddFeature(place, feature)
  local object = AssetsUtil.Instantiate(feature.button, ZQ_LbMainMediator.Instance():LeftMenuPanel().gameObject:Find "left_part")
  UIEventListener.Get(object:GetComponentBelow("UIButton").gameObject).onClick:Set(function()
    SoundManager.GetInstance():PlayAudioItem "popup_panel"
    feature.press()
  end)
  self:AddBtnObj(place, object)
end

function ZQ_LbLeftActPanel:AddBtnObj(activity, button)
  local other = self.buttons[activity]
  assert(not IsAlive(other) or other == button, "two buttons have the place " .. activity .. " in the left column")
  ServerActivity.Config[activity] = true
  self.buttons[activity] = button
  self:Arrange()
end

-- A group's buttons stand side by side with the others.
function ZQ_LbLeftActPanel:AddBtnObjToUnion(group, activity, button)
  self:AddBtnObj(activity, button)
end

local function comesBefore(one, other)
  if type(one) == type(other) then return one < other end
  return type(one) == "number"
end

function ZQ_LbLeftActPanel:Arrange()
  if not IsAlive(self.gameObject) then return EventSystem.RemoveListener(ZQ_EventTypes.RefreshGameActBtn, self.Arrange, self) end
  local running = {}
  for activity, button in pairs(self.buttons) do
    button:SetActive(ServerActivity.Config[activity])
    if ServerActivity.Config[activity] then running[#running + 1] = activity end
  end
  table.sort(running, comesBefore)
  local layout = #running > 4 and MANY or FEW
  local width = #layout.columns
  local step = math.min(STEP, LENGTH / math.max(math.ceil(#running / width) - 1, 1))
  local scale = math.min(layout.size, step / STEP)
  for i, activity in ipairs(running) do
    self.buttons[activity]:SetLocalPosition { layout.columns[(i - 1) % width + 1], TOP - step * ((i - 1) // width), 0 }
    self.buttons[activity]:SetLocalScale { scale, scale, 1 }
  end
end

return ZQ_LbLeftActPanel
