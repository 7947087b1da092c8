-- What scripts do and look at in a fishing room.

local room = { LOCK = 0, FREEZE = 1, GOURD = 2 }

local function hud() return ZQ_UIMediator.Instance() end

local function seatOf(userId)
  for seat = 0, 3 do
    local player = GDUtil.GameTableItem():PlayerAt(seat)
    if player and player.m_iUserID == userId then return player end
  end
end

local function number(label) return tonumber((label:Text():gsub("%D", ""))) end

function room.shotsHaveEnded()
  local me = GDUtil.GamePlayerNode()
  return me.m_iShotReqConfirCount == 0 and GDUtil.GameTableItem().m_playerShotNumArr[me.m_iTableNumExtra + 1] == 0
end

-- Nil when the seat's model and its counters agree with the server; else what differs.
function room.differenceFromLedger(who)
  local account = server.ledger(who)
  local seat = seatOf(account.id)
  if not seat then return who .. " has no seat" end
  local counters = hud():PlayMainPanel().contains[seat.m_iDisplayPos + 1]
  for _, amount in ipairs {
    { "gold", account.gold, seat:GetGold(), number(counters.gold_num_lab) },
    { "gems", account.gems, seat:m_iIntegral(), number(counters.gem_num_lab) },
  } do
    local what, owned, modelled, shown = table.unpack(amount)
    if modelled ~= owned or shown ~= owned then
      return ("%s has %d %s; the model says %d, the screen %s"):format(who, owned, what, modelled, shown)
    end
  end
end

-- Opens the picker, and presses one of the unlocked bets that are in view.
function room.pickAnyBet()
  drive.wait(0.4)
  drive.await(function() return not GDUtil.GamePlayerNode().m_bAlreadyChangeBetReq end)
  drive.press "change_bet_btn"
  drive.wait(0.5)
  local items = hud():PlaneInfoPanel().gunBetItems
  for _ = 1, 100 do
    local item = items[math.random(#items)]
    local unlocked = item.betValue <= GDUtil.GamePlayerNode():m_iCurMaxBetValue()
    if unlocked and pcall(drive.press, item.gunBetBg.gameObject.name) then return drive.wait(0.5) end
  end
  error "the picker offers no bet"
end

-- Waits for its last use to end, and buys the card when there is none and the gems reach.
function room.useCard(slot)
  drive.await(function() return not drive.shows("prop_mask_" .. slot) end, 30)
  drive.press("prop_btn_" .. slot)
  drive.wait(0.6)
  if drive.shows "ZQ_AlertPanel" then
    drive.press "ZQ_AlertPanel/alert_confirm_btn"
    drive.wait(0.6)
  end
end

return room
