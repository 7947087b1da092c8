-- What scripts do and look at in a fishing room.

local steps = require "steps"

local room = { LOCK = 0, FREEZE = 1, GOURD = 2, FURY = 3, SPLIT = 4, NUKE = 5, LIGHTNING = 11, LASER = 12, STORM = 15 }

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
  if not counters then return who .. " isn't shown yet" end
  for _, amount in ipairs {
    ZQ_GlobalData.IsEnergyRoom() and { "energy", account.energy, seat:GetGold(), number(counters.gold_num_lab) / ZQ_GlobalData.ENERGY_BET }
      or { "gold", account.gold, seat:GetGold(), number(counters.gold_num_lab) },
    { "gems", account.gems, seat:m_iIntegral(), number(counters.gem_num_lab) },
  } do
    local what, owned, modelled, shown = table.unpack(amount)
    if modelled ~= owned or shown ~= owned then
      return ("%s has %d %s; the model says %d, the screen %s"):format(who, owned, what, modelled, shown)
    end
  end
end

-- Opens the picker, and presses one of the unlocked bets that are in view. The god of wealth's blessing locks the bet. The
-- picker is still open if a show has taken the last press.
function room.pickAnyBet()
  drive.wait(0.4)
  drive.await(function() return ZQ_GlobalData.g_iHBRState == 0 and not GDUtil.GamePlayerNode().m_bAlreadyChangeBetReq end, 30)
  local panel = hud():PlaneInfoPanel()
  repeat
    drive.press "change_bet_btn"
    drive.wait(0.5)
  until panel.gunBetSelect:ActiveSelf()
  local items = panel.gunBetItems
  for _ = 1, 100 do
    local item = items[math.random(#items)]
    local unlocked = item.betValue <= GDUtil.GamePlayerNode():m_iCurMaxBetValue()
    if unlocked and pcall(drive.press, item.gunBetBg.gameObject.name) then return drive.wait(0.5) end
  end
  error "the picker offers no bet"
end

-- Until its last use has ended. No prop can be used while a tide is near, and a mask covers the bar while it comes.
local function awaitSlot(slot)
  local function isTideNear()
    local second = ZQ_GameContain.Instance().m_fishTollGate:GetNowTollGateFrameIndex() / 20
    return second > ZQ_GameExtraConfig.Instance().FishWaveConfig.duration - 2 or drive.shows "mask_collider"
  end
  drive.await(function() return not isTideNear() and not drive.shows("prop_mask_" .. slot) end, 60)
end

-- Buys the card when there is none and the gems reach.
function room.useCard(slot)
  awaitSlot(slot)
  drive.press("prop_btn_" .. slot)
  drive.wait(0.6)
  if drive.shows "ZQ_AlertPanel" then
    drive.press "ZQ_AlertPanel/alert_confirm_btn"
    drive.wait(0.6)
  end
end

-- Gives a gun or wings and puts them on; the client learns of it when the account next sits down.
function room.arm(who, weapon)
  server.grant(who, weapon, 30)
  server.equip(who, weapon)
end

-- Presses a button of the operation bar as soon as it can be used.
function room.pressSlot(slot)
  awaitSlot(slot)
  drive.press("prop_btn_" .. slot)
end

-- A tide or the last one's show may have to end before a boss comes.
local SECONDS_UNTIL_ONE_COMES, SECONDS_OF_AN_APPROACH, SECONDS_OF_A_SHOW = 150, 60, 180
local ROUNDS_BETWEEN_STILLS = 8 -- of a quarter of a second
-- A shoal around the gun may take every bullet, wave after wave.
local MOST_ESCAPES = 10

-- The file of games/ that is named after the fish type says which panel its bonus game is, and how to play that. Where the
-- table may be quiet before the game begins, `isDue` tells whether it is still to come.
local function gameOf(fishType)
  local found, game = pcall(require, "games." .. fishType)
  assert(found or game:find "not found", game)
  return found and game or nil
end

local allGames -- the files of games/, found when they are first asked for
local function everyGame()
  local LAST_FISH_TYPE = 1899
  if not allGames then
    allGames = {}
    for fishType = 1, LAST_FISH_TYPE do allGames[#allGames + 1] = gameOf(fishType) end
  end
  return allGames
end

local function pointAt(suits)
  local camera = ZQ_GameContain.Instance().m_fishCamera
  for _, fish in ipairs(ZQ_GameContain.Instance():GetFishs()) do
    if fish:CanBeLocked() and (not suits or suits(fish)) then
      local at = camera:WorldToScreenPoint(fish:GetRootNode():Position())
      if at.x > 250 and at.x < 1050 and at.y > 160 and at.y < 560 then return at.x, 720 - at.y end
    end
  end
  return 640, 300
end

-- Holds the mouse for so long on a fish in view, of those that `suits(fish)` says yes to, if it is given.
function room.fire(seconds, suits)
  local stop = Clock.RealNow() + seconds
  while Clock.RealNow() < stop do
    local x, y = pointAt(suits)
    drive.pointer(x, y, true)
    drive.wait(0.25)
  end
  drive.pointer(640, 300, false)
end

local function aimPointOf(fish)
  local body = fish:GetRootNode()
  return (body:FindDeep "autofire" or body:FindDeep "autofire_0" or body):Position()
end

-- False when it has got away, as it may behind a shoal that takes every bullet.
local function shootUntilDead(me, mainId, fishType)
  local function find() return ZQ_FishContain.m_instance:GetFishByMainIDAndType(mainId, fishType) end
  drive.await(function() return find() and find():CanBeLocked() end, SECONDS_OF_AN_APPROACH)
  while server.doomed(me, fishType) do
    local fish = find()
    if not fish then break end
    local at = ZQ_GameContain.Instance().m_fishCamera:WorldToScreenPoint(aimPointOf(fish))
    drive.pointer(math.min(math.max(at.x, 200), 1150), math.min(math.max(720 - at.y, 130), 560), true)
    drive.wait(0.1)
  end
  drive.pointer(640, 360, false)
  return not server.doomed(me, fishType)
end

local function isQuiet(who)
  return server.shows(who) == 0 and room.shotsHaveEnded() and not hud():CheckPanel() and #hud().m_lisSpeFishPanel == 0
end

-- Plays whatever game of that fish comes up, until no show is left and the seat agrees with the ledger. With
-- `films`, stills of the show are kept.
local function seeItThrough(who, fishType, films)
  local game, deadline, rounds = gameOf(fishType), Clock.RealNow() + SECONDS_OF_A_SHOW, 0
  local function isDue() return game and game.isDue and game.isDue(who) end
  while not isQuiet(who) or isDue() or room.differenceFromLedger(who) do
    assert(Clock.RealNow() < deadline, room.differenceFromLedger(who) or "the show never ends")
    if films and rounds % ROUNDS_BETWEEN_STILLS == 0 then steps.picture(("show_%d_%02d"):format(fishType, rounds // ROUNDS_BETWEEN_STILLS)) end
    rounds = rounds + 1
    if game and drive.shows(game.panel) then game.play() end
    drive.wait(0.25)
  end
end

-- For scripts that fire at whatever swims: plays or waits out what covers the room, and tells whether anything had.
function room.sitThroughShows()
  local function isCovered() return drive.scene() ~= "ZQ_Lobby" and hud() and (hud():CheckPanel() or #hud().m_lisSpeFishPanel > 0) end
  local wasCovered, deadline = isCovered(), Clock.RealNow() + SECONDS_OF_A_SHOW
  while isCovered() do
    assert(Clock.RealNow() < deadline, "the show never ends")
    for _, game in ipairs(everyGame()) do
      if drive.shows(game.panel) then game.play() end
    end
    drive.wait(0.25)
  end
  return wasCovered
end

-- Returns when the player's shots have ended, and model, counter and ledger agree.
function room.settle(who) seeItThrough(who, 0) end

local function bring(fishType)
  return drive.await(function() return server.spawn(ZQ_GlobalData.m_iUserId, fishType) end, SECONDS_UNTIL_ONE_COMES)
end

-- Brings a fish of that type and shoots it. `prize` is as for `server.doom`.
function room.shoot(fishType, prize)
  local me = ZQ_GlobalData.m_iUserId
  local mainId, escapes = bring(fishType), 0
  server.doom(me, fishType, prize)
  while not shootUntilDead(me, mainId, fishType) do
    escapes = escapes + 1
    assert(escapes <= MOST_ESCAPES, ("fish %d keeps getting away"):format(fishType))
    mainId = bring(fishType)
  end
end

-- The same; or, with `killer`, lets that stand-in shoot it. Returns when the table is quiet and the killer's model, counter
-- and ledger agree. Of the greatest prize's show, PICTURES gets stills: "show_<type>_00.png" and so on.
function room.catch(fishType, prize, killer)
  if killer then
    local mainId = bring(fishType)
    drive.await(function() return ZQ_FishContain.m_instance:GetFishByMainIDAndType(mainId, fishType) end)
    server.doom(killer, fishType, prize)
    server.let_play(killer, true)
    drive.await(function() return not server.doomed(killer, fishType) end)
    server.let_play(killer, false)
  else
    room.shoot(fishType, prize)
  end
  drive.wait(1)
  seeItThrough(killer or ZQ_GlobalData.m_iUserId, fishType, prize == "greatest")
end

return room
