-- Shows awards on the scene's ZQ_GetAwardPanel, one list at a time. It credits nothing: the callers have.
ZQ_NewGetAwardPanel = {}

local GOLD = 0
local TURNED_INTO_FRAGMENTS = 2
local CLOSING_SECONDS = 0.5

-- The space for the items, and what each takes of it at its full size.
local AREA = { height = 320, y = -24 }
local CELL = { width = 170, height = 184 }
local MOST_IN_ONE_ROW = 7
local LARGEST = 1.55

-- The method of ZQ_GlobalData that gives the percent of each kind of bonus.
local BONUSES = { "GetBuyCoinsAddPercent", "GetAristocraticGiftAddPercent", "GetVipAddPercent", "GetDailySignAddPercent",
  "GetPiggyYinhAddPercent", "GetJackpotTurnAddPercent", "GetFortuneAddPercent", "GetFreeLottAddPercent" }

local instance = setmetatable({ waiting = {} }, { __index = ZQ_NewGetAwardPanel })

function ZQ_NewGetAwardPanel:GetInstance() return instance end

-- How many items stand in a row, and their scale: the fewest rows that are narrow enough. A few items are larger.
local function layoutOf(count)
  for rows = 1, math.maxinteger do
    local columns, tallest = math.ceil(count / rows), AREA.height / (rows * CELL.height)
    if columns * math.min(1, tallest) <= MOST_IN_ONE_ROW then return columns, math.min(LARGEST, tallest, MOST_IN_ONE_ROW / columns) end
  end
end

local function placeOf(index, count, columns, scale)
  local row, rows = (index - 1) // columns, math.ceil(count / columns)
  local inRow = math.min(columns, count - row * columns)
  return { ((index - 1) % columns - (inRow - 1) / 2) * CELL.width * scale, AREA.y + ((rows - 1) / 2 - row) * CELL.height * scale, 0 }
end

local function layOut(panel, award)
  local count = math.min(#award.ids, #award.counts)
  local columns, scale = layoutOf(count)
  local items = {}
  for i = 1, count do
    local item = panel:GetAwardItem()
    item:SetParent(panel.gameObject:Find "awards", Keep.Local)
    item:SetLocalPosition(placeOf(i, count, columns, scale))
    item:SetLocalScale { scale, scale, 1 }
    item:SetActive(true)
    panel:SetAwardItem(item, award.ids[i], award.counts[i], false)
    items[i] = item
  end
  panel.m_currentAwardObjs = items
end

-- By how many percent the player's privileges have raised the award's gold; of several bonuses, the greatest.
local function bonusOf(award)
  local hasGold, percent = false, 0
  for _, id in ipairs(award.ids) do hasGold = hasGold or id == GOLD end
  for _, kind in ipairs(award.bonusKinds) do
    if BONUSES[kind] then percent = math.max(percent, ZQ_GlobalData[BONUSES[kind]]()) end
  end
  return hasGold and percent or 0
end

function ZQ_NewGetAwardPanel:Enqueue(award)
  if not IsAlive(self.panel) then
    -- Those that waited in an earlier scene have gone with it.
    self.panel, self.shown, self.waiting = ZQ_GetAwardPanel.OfScene(), nil, {}
    if not self.panel then return end
    UIEventListener.Get(self.panel.confirm_btn.gameObject).onClick:Set(function() self:Confirm() end)
  end
  table.insert(self.waiting, award)
  if not self.shown then self:ShowNext() end
end

function ZQ_NewGetAwardPanel:ShowNext()
  local panel, award = self.panel, table.remove(self.waiting, 1)
  self.shown = award
  if not award then return end
  panel:Show()
  layOut(panel, award)
  panel:UpdateShowText(award.text or "", bonusOf(award), award.tipType or 0)
  panel.m_panelAnimation:Replay "eff_UI_chuxian"
  SoundManager.GetInstance():PlayAudioItem "award_fanfare"
  if award.tipType == TURNED_INTO_FRAGMENTS then panel:PlayConversionSound() end
end

function ZQ_NewGetAwardPanel:Confirm()
  local panel, award = self.panel, self.shown
  if not award or award.confirmed then return end
  award.confirmed = true
  -- The panel's lists may be those of a later award by now.
  panel.m_awardIds, panel.m_awardNums = award.flies and award.ids or {}, award.counts
  panel:OnClick(panel.confirm_btn.gameObject)
  panel:Later(function() self:Close() end, CLOSING_SECONDS)
end

function ZQ_NewGetAwardPanel:Close()
  local onClose = self.shown.onClose
  self.panel:HidePanel()
  self.panel:Hide()
  self:ShowNext()
  if onClose then onClose() end
end

-- The three ways in, each called on the instance. Their further arguments, such as the prices, aren't shown.

function ZQ_NewGetAwardPanel:NativeCallLuaDisplay(_, isDrop, ids, counts, _, onClose, text, bonusKind, hasBonus, tipType)
  local bonusKinds = hasBonus and { bonusKind } or {}
  self:Enqueue { ids = ids, counts = counts, flies = isDrop, onClose = onClose, text = text, bonusKinds = bonusKinds, tipType = tipType }
end

-- A noble card's purchase, whose gold may have bonuses of several kinds: it is listed as `listedGold`, and `gold` was booked.
function ZQ_NewGetAwardPanel:MultiAddPercentDisplay(ids, counts, onClose, bonusKinds, _, listedGold, gold)
  for i, id in ipairs(ids) do
    if id == GOLD then counts[i] = gold end
  end
  self:Enqueue { ids = ids, counts = counts, flies = true, onClose = onClose, bonusKinds = gold > listedGold and bonusKinds or {} }
end

-- The gold of the monthly sign-in, which always has its kind of bonus.
function ZQ_NewGetAwardPanel:ZfAwardDisplay(_, isDrop, ids, counts, _, onClose, text, bonusKind)
  self:Enqueue { ids = ids, counts = counts, flies = isDrop, onClose = onClose, text = text, bonusKinds = { bonusKind } }
end

return ZQ_NewGetAwardPanel
