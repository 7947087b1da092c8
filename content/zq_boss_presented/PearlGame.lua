-- The mussel throws pearls into three shells. Which way each takes stands in the tables `musselPathInfo` and `musselPointInfo`.
-- Whenever one touches a shell, another share of the win is shown; the finale shows the last.
local pearls = require "PearlCounts"
local WinShow = require "WinShow"

local PearlGame = class("PearlGame", WinShow)

local LANDS = 2 -- a point's type; at the others a pearl bounces off the lid
local LID_Y = 92

-- All ways at once. The kill's number decides at which shells the pearls are aimed, so that the whole table sees the same.
function PearlGame:PlanWays()
  local counts, number = { 0, 0, 0 }, self.fish.MainID
  self.ways, self.launched, self.touches = {}, 0, 0
  for launch = 1, pearls.THROWN do
    local way = ZQ_MusselPathProfiles.GetPathPointInfoList(launch, number % pearls.SHELLS + 1, counts)
    number = number // pearls.SHELLS
    counts[way[#way].index] = counts[way[#way].index] + 1
    self.ways[launch], self.touches = way, self.touches + #way
  end
end

function PearlGame:StartGameplayProcess(kill, onEnd)
  self:PlanWays()
  self:ClearReef()
  WinShow.StartGameplayProcess(self, kill, onEnd)
  self.shares = self.shares + self.touches
  for shell = 1, pearls.SHELLS do self:Shell(shell):GetComponent("ClipPlayer"):Play "rest" end
end

-- The stage is that of the last game.
function PearlGame:ClearReef()
  self.reef, self.lying = self.timeline:Find "stage/world/reef", { 0, 0, 0 }
  for shell = 1, pearls.SHELLS do
    self:SetOpen(shell, true)
    for _, name in ipairs { "whole/pearl1", "whole/pearl2", "touch", "gold" } do self:Shell(shell):Find(name):SetActive(false) end
  end
  for launch = 1, pearls.THROWN do self.reef:Find("pearl" .. launch):SetActive(false) end
end

function PearlGame:Shell(number) return self.reef:Find("shell" .. number) end

function PearlGame:SetOpen(shell, open)
  self:Shell(shell):Find("whole/inside"):SetActive(open)
  self:Shell(shell):Find("whole/lid"):SetActive(not open)
end

function PearlGame:Animate(shell, clip, effect)
  local node = self:Shell(shell)
  node:GetComponent("ClipPlayer"):Play(clip)
  node:Find(effect):SetActive(false) -- it may still be on from the last time
  node:Find(effect):SetActive(true)
end

function PearlGame:OnCustom(event)
  WinShow.OnCustom(self, event)
  if not self.show:IsOf(event.fishType, event.mainId, event.subId) then return end
  if event.content == "launch" then self:Launch() else self:ShowAllPearls() end
end

function PearlGame:Launch()
  self.launched = self.launched + 1
  local pearl, mussel = self.reef:Find("pearl" .. self.launched), self.reef:Find("mussel"):LocalPosition()
  pearl:SetLocalPosition { mussel.x, mussel.y, pearl:LocalPosition().z }
  pearl:SetActive(true)
  self:Fly(pearl, self.ways[self.launched], 1)
end

-- In an arc that begins with the point's speeds.
function PearlGame:Fly(pearl, way, step)
  local point, from = way[step], pearl:LocalPosition()
  local shell = self:Shell(point.index):LocalPosition()
  local toX, toY = shell.x - from.x, shell.y + (point.type == LANDS and 0 or LID_Y) - from.y
  local seconds = math.abs(toX) / point.speedX
  local rise = point.speedY * seconds
  Tweens.Float(0, 1, seconds, function(t) pearl:SetLocalPosition { from.x + toX * t, from.y + rise * t + (toY - rise) * t * t, from.z } end)
    :SetEase(Ease.Linear):SetTarget(pearl):OnComplete(function() self:Touch(pearl, way, step) end)
end

function PearlGame:Touch(pearl, way, step)
  local point = way[step]
  local shell, lands = point.index, point.type == LANDS
  self:Animate(shell, lands and "catch" or "knock", lands and "gold" or "touch")
  self:PlaySound("pearl_" .. self.sharesShown + 1)
  self:AddShare()
  if not lands then return self:Fly(pearl, way, step + 1) end
  pearl:SetActive(false)
  self.lying[shell] = self.lying[shell] + 1
  self:Shell(shell):Find("whole/pearl" .. self.lying[shell]):SetActive(true)
  if self.lying[shell] == pearls.ROOM then self:SetOpen(shell, false) end
end

function PearlGame:ShowAllPearls()
  for shell = 1, pearls.SHELLS do
    self:SetOpen(shell, true)
    self:Animate(shell, "cheer", "touch")
  end
end

return PearlGame
