-- The gameplay of a fish whose whole win is known at its kill: it plays the timeline "show", counts the win up on the
-- score board, flies that to the killer and raises his counter. The seat's model has had the gold since the kill.
-- Another seat's show plays small, before that seat's gun, and neither sounds nor shakes.
local WinShow = class "WinShow"

local PIXELS_PER_UNIT, MIDDLE = 72, { x = 640, y = 360 }
local DIGIT_STEP, COMMA_STEP, COMMA_FRAME, MOST_SIGNS, WIDEST_NUMBER = 39, 18, 10, 13, 309
local OTHERS_SCALE, OTHERS_PULL = 0.42, { x = 1.15, y = 0.4 } -- how far from the middle to the gun
local ROLL_SECONDS, FLIGHT_SECONDS = 0.5, 0.6

local function sharesIn(markers)
  local count = 0
  for _, track in ipairs(markers.EventList) do
    for _, marker in ipairs(track) do
      local content = marker.EventParameters[4]
      if content and content.parameter == "score" then count = count + 1 end
    end
  end
  return count
end

-- On the stage.
local function placeOfGun(seat)
  local driver = ZQ_GameContain.Instance()
  if not driver:GetGun(seat) then return 0, 0 end
  local muzzle = Vec3(0, 0, 0)
  driver:GetGunFirePointInfo(seat, 0, muzzle)
  local pixel = driver.m_gunCamera:WorldToScreenPoint(muzzle)
  return pixel.x - MIDDLE.x, pixel.y - MIDDLE.y
end

function WinShow:Prepare(fish)
  self.fish = fish
  self.timeline = self.gameObject:Find "show"
  self.world = self.timeline:Find "stage/world"
  if not self.board then
    self.board = self.gameObject:Find "score"
    self.home = self.board:LocalPosition()
    self.board:SetParent(ZQ_UIMediator.Instance().m_centerAnchor, Keep.Local)
  end
  self.timeline:SetActive(false)
end

function WinShow:StartGameplayProcess(kill, onEnd)
  local notice, markers = kill.notice, self.timeline:GetComponent "TimeLineEventHandler"
  self.seat, self.gold, self.onEnd = notice.cPos, notice.iTotalBet * notice.iShotBet, onEnd
  self.killer = ZQ_FishContain.m_instance:KillerOf(self.fish.MainID, self.seat)
  self.isOwn = self.seat == GDUtil.GamePlayerNode().m_iTableNumExtra
  self.shown, self.sharesShown, self.shares = 0, 0, sharesIn(markers)

  self.show = self.show or TimelineShow()
  self.show:Begin(self.fish)
  self.show:Stamp(markers)
  self.show:CountAtSeat(self.seat)
  if self.isOwn then
    self.show:BlockPopUps(true)
    self.show:PlayMusic(TimelineShow.kOpeningMusic)
  end
  self:SetStage()
  self:Listen(EventSystem.AddListener)
  self.timeline:SetActive(true)
  local player = self.timeline:GetComponent "TimelinePlayer"
  TimeLineUtil.SetTrackState(player, not self.isOwn, { "sounds", "shakes" }) -- at every start, since all players share the timeline
  player:Play()
end

function WinShow:SetStage()
  local x, y = placeOfGun(self.seat)
  x, y = x * OTHERS_PULL.x, y * OTHERS_PULL.y
  if self.isOwn then x, y = 0, 0 end
  self.scale = self.isOwn and 1 or OTHERS_SCALE
  self.world:SetLocalScale { self.scale / PIXELS_PER_UNIT, self.scale / PIXELS_PER_UNIT, 1 }
  self.world:SetLocalPosition { x / PIXELS_PER_UNIT, y / PIXELS_PER_UNIT, 0 }
  self.world:Find("veil"):SetActive(self.isOwn)
  self.board:SetActive(false)
  self.board:SetLocalPosition { x + self.home.x * self.scale, y + self.home.y * self.scale, 0 }
  self.board:SetLocalScale { self.scale, self.scale, 1 }
end

function WinShow:PlaySound(name)
  if self.isOwn then SoundManager.GetInstance():PlayAudioItem(name) end
end

function WinShow:Listen(change)
  change("TimeLineFishCustomEvent", self.OnCustom, self)
  change("TimeLineFishPerformEndEvent", self.OnEnd, self)
end

function WinShow:OnCustom(event)
  if event.content == "score" and self.show:IsOf(event.fishType, event.mainId, event.subId) then self:AddShare() end
end

function WinShow:AddShare()
  self.sharesShown = self.sharesShown + 1
  self.board:SetActive(true)
  Tweens.Kill(self.board, true)
  self:ShowNumber(self.shown)
  Tweens.Integer(self.shown, self.gold * self.sharesShown // self.shares, ROLL_SECONDS, function(gold) self:ShowNumber(gold) end):SetTarget(self.board)
  Tweens.PunchScale(self.board, { 0.2 * self.scale, 0.2 * self.scale, 0 }, 0.3, 6)
end

function WinShow:ShowNumber(gold)
  self.shown = gold
  local text = GlobalMethod.GetGoldNumString(gold * ZQ_GlobalData.CLIENT_BET, ",")
  local _, commas = text:gsub(",", "")
  local width = (#text - commas) * DIGIT_STEP + commas * COMMA_STEP
  local squeeze, x = math.min(WIDEST_NUMBER / width, 1), -width / 2
  for i = 1, MOST_SIGNS do
    local sign, node = text:sub(i, i), self.board:Find("digit" .. i)
    local step = sign == "," and COMMA_STEP or DIGIT_STEP
    node:SetActive(sign ~= "")
    node:SetLocalPosition { (x + step / 2) * squeeze, 0, node:LocalPosition().z }
    node:SetLocalScale { squeeze, 1, 1 }
    node:GetComponent("SpriteRenderer").frame = tonumber(sign) or COMMA_FRAME
    x = x + step
  end
end

function WinShow:OnEnd(event)
  if not self.show:IsOf(event.fishType, event.mainid, event.subid) then return end
  self:Listen(EventSystem.RemoveListener)
  self.timeline:GetComponent("TimelinePlayer"):Pause()
  self.world:Find("veil"):SetActive(false)
  local x, y = placeOfGun(self.seat)
  Tweens.Scale(self.board, { 0.2 * self.scale, 0.2 * self.scale, 1 }, FLIGHT_SECONDS):SetEase(Ease.InQuad)
  Tweens.LocalMove(self.board, { x, y, 0 }, FLIGHT_SECONDS):SetEase(Ease.InBack):OnComplete(function() self.this:GameplayOver() end)
end

function WinShow:GameplayOver()
  if IsAlive(self.killer) then ZQ_UIMediator.Instance():PlayMainPanel():AddMoney(self.gold, self.killer.m_iDisplayPos) end
  self:PlaySound "show_coins"
  if self.isOwn then self.show:FinishMusic() end
  self.show:End()
  ZQ_FishContain.m_instance:HandleSpecialFishShowEnd(self.fish.FishID, self.fish.MainID)
  if self.onEnd then self.onEnd() end
  ZQ_GameContain.Instance():GameObjectPool():ReturnToPool(self.gameObject.name .. "_prefab", self.gameObject)
end

function WinShow:OnDisable()
  if IsAlive(self.board) then self.board:SetActive(false) end
end

function WinShow:OnDestroy()
  self:Listen(EventSystem.RemoveListener)
  if self.show then self.show:End() end
  if IsAlive(self.board) then self.board:Destroy() end
end

return WinShow
