-- Random presses hurt nothing. In every scene, poor and rich, a player who has never heard of patience presses whatever can
-- be pressed, drags, types and strikes keys, faster than any panel opens. Nothing may crash or log an error, and wherever
-- that leads there must be a way back to the lobby.
-- PRESSES_MINUTES sets the simulated length, and PRESSES_SEED another player.
local steps = require "steps"

local MINUTES = tonumber(os.getenv "PRESSES_MINUTES") or 5
local SEED = tonumber(os.getenv "PRESSES_SEED") or 1
local SECONDS_A_SCENE = 20

local ROOMS = { 4, 5, 6, 7, 8, 9, 10, 11, 13, 14, 15, 17, 18, 19, 25, 26, 27, 28, 29 }
local GAMES = { "FishPet", "KXDDZ", "DZPK", "LHDB" }
local KEYS = { "Back", "Enter", "Space", "Tab", "A", "Delete" }
local TEXTS = { "1", "-5", "99999999999", "abc123", "深海船长", "'; --", "" }
local ENERGY, POINTS = 2, -1
local PROPS = { 309, 310, 318, 319, 364, 368, 602, 603, 604, 605, 606, 607, 608, 350, 351, 352, 353, 355, 727, 80001, 80003 }
local NEWCOMERS_ROOM, BET_OF_A_NEWCOMER, HIGHEST_BET = 4, 80, 10000
-- What leads out of a panel or a scene, as the end of its name says.
local WAYS_OUT = { "close", "return", "exit", "quit", "leave", "back", "cancel", "confirm", "ok", "skip", "continue", "sure", "arrowcontrol", "btnset" }
local SECONDS_OF_A_SHOW = 180

local function any(list) return list[math.random(#list)] end

-- What was done last, for the report of a failure.
local trail = {}
local function note(what)
  local last = trail[#trail]
  if last and last.what == what then
    last.times = last.times + 1
    return
  end
  trail[#trail + 1] = { at = Clock.RealNow(), what = what, times = 1 }
  if #trail > 40 then table.remove(trail, 1) end
end

local function report()
  local lines = {}
  for i, move in ipairs(trail) do lines[i] = ("%8.2f %s%s"):format(move.at, move.what, move.times > 1 and " x " .. move.times or "") end
  return table.concat(lines, "\n")
end

-- What can be pressed now, each with a point: as far as so many looks find it. The open sea counts too.
local function lookAround(looks)
  local places, known = {}, {}
  for _ = 1, looks do
    local x, y = math.random(0, 1279), math.random(0, 719)
    local object = UIEventRouter.HitAt { x, 719 - y }
    local path = object and object:Path() or ""
    if not known[path] then
      known[path] = true
      places[#places + 1] = { x, y, path, object and object.name:lower() or "" }
    end
  end
  return places
end

local function aim() return table.unpack(any(lookAround(40))) end

local function press()
  local x, y, path = aim()
  note("press " .. path)
  drive.pointer(x, y, true)
  if math.random(8) == 1 then drive.wait(math.random()) end
  drive.pointer(x, y, false)
end

local function drag()
  local x, y, path = aim()
  note("drag " .. path)
  for _ = 1, 5 do
    drive.pointer(x, y, true)
    x, y = x + math.random(-120, 120), y + math.random(-120, 120)
  end
  drive.pointer(x, y, false)
end

local function strike()
  local key = any(KEYS)
  if key == "Back" and drive.scene() == "ZQ_Login" then return end -- it offers to end the game
  note("key " .. key)
  drive.key(key)
end

local function write()
  local text = any(TEXTS)
  note("text " .. text)
  Input.FeedText(text)
  drive.wait(0)
end

local MOVES = { press, press, press, press, press, press, press, press, drag, strike, write }

local function pressAround(seconds)
  local stop = Clock.RealNow() + seconds
  while Clock.RealNow() < stop do
    any(MOVES)()
    if math.random(4) == 1 then drive.wait(2 * math.random()) end
    assert(drive.errors() == 0, "an error was logged")
  end
end

local function isHome()
  return drive.scene() == "ZQ_Login" and UIDriver.CanPress "guest_btn" or drive.scene() == "ZQ_Lobby" and UIDriver.CanPress "shop/shop_btn"
end

local function leadsOut(name)
  for _, way in ipairs(WAYS_OUT) do
    if name:find(way, 1, true) then return not name:find "backdrop" end
  end
end

-- Like a player who has had enough: looks for a button that seems to lead out, and presses anything when there is none.
local function findTheWayOut()
  local stop = Clock.RealNow() + SECONDS_OF_A_SHOW
  while not isHome() do
    assert(Clock.RealNow() < stop, "there is no way out")
    local ways = {}
    for _, place in ipairs(lookAround(400)) do
      if leadsOut(place[4]) then ways[#ways + 1] = place end
    end
    if #ways == 0 then press() else
      local x, y, path = table.unpack(any(ways))
      note("leave by " .. path)
      drive.pointer(x, y, true)
      drive.pointer(x, y, false)
    end
    drive.wait(0.7)
  end
end

-- The last player may have taken the consent back.
local function agreeToTheTerms()
  steps.toLoginScreen()
  if not drive.find("agree_box"):GetComponent("UIToggle"):GetValue() then drive.press "agree_box" end
end

local visitor = 0
local function logInAs(isRich, roomType)
  visitor = visitor + 1
  local who = "monkey" .. visitor
  agreeToTheTerms()
  steps.register(who, "secret12")
  server.set_gun_bet(who, roomType == NEWCOMERS_ROOM and BET_OF_A_NEWCOMER or HIGHEST_BET)
  server.set_gold(who, isRich and 50000000 or 500)
  server.set_gems(who, isRich and 5000 or 0)
  if isRich then
    server.recharge(who, 3000)
    server.grant(who, POINTS, 500000)
    server.grant(who, ENERGY, 50000000)
    for _, id in ipairs(PROPS) do server.grant(who, id, 5) end
  end
  steps.backToLogin()
  steps.login(who, "secret12")
end

local function stayInTheLobby() end
local stops = { { "the lobby", stayInTheLobby }, { "the login", steps.backToLogin } }
for _, roomType in ipairs(ROOMS) do
  stops[#stops + 1] = { "room " .. roomType, function() steps.enter_room(roomType) end, roomType }
end
for _, game in ipairs(GAMES) do
  stops[#stops + 1] = { game, function() steps.enter_game(game) end }
end

local function visit(stop, isRich)
  local name, enter, roomType = table.unpack(stop)
  note(("%s, %s"):format(name, isRich and "rich" or "poor"))
  logInAs(isRich, roomType)
  pcall(enter) -- the door may be shut to the poor
  pressAround(SECONDS_A_SCENE)
  findTheWayOut()
  assert(drive.errors() == 0, "an error was logged")
  if drive.scene() == "ZQ_Lobby" then steps.backToLogin() end
end

server.seed(SEED)
server.company(true)
Settings.Set("picture_code", steps.PICTURE_CODE)
Application.WantsToQuit():Add(function() return false end)
while Clock.RealNow() < 60 * MINUTES do
  local played, failure = xpcall(visit, debug.traceback, any(stops), math.random(2) == 1)
  if not played then
    steps.picture "random_presses_failure"
    error(("%s\nThe last moves were\n%s"):format(failure, report()), 0)
  end
end
