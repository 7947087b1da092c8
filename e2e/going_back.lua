-- Escape goes back: it closes whatever a button of the lobby, a room or a card game has opened, and asks whether to leave only
-- where nothing is open. A second stroke takes the question back.
local choosers = require "choosers"
local room = require "room"
local steps = require "steps"

local MOST_WINDOWS = 2 -- an offer may lie over the shop
local ROOM = 5
local NUKE = 368
local SLOW_LINK = 2 -- seconds: the nuke is put back before the server has answered the change of the bet
local QUESTIONS = { "ZQ_AlertPanel/messageContent", "KXDDZ_GameTipsPanel1_prefab/tipsLab", "DZPK_CommonDlgPanel_prefab/Content", "LHDB_MessageBox/text" }

local function question()
  for _, label in ipairs(QUESTIONS) do
    if drive.shows(label) then return drive.text(label) end
  end
end

local function goBack()
  drive.key "Back"
  drive.wait(0.8)
  return question()
end

local function buttons()
  local paths, known = {}, {}
  for y = 12, 719, 24 do
    for x = 12, 1279, 24 do
      local object = UIEventRouter.HitAt { x, 719 - y }
      local path = object and object:Path()
      if path and not known[path] then paths[#paths + 1], known[path] = path, true end
    end
  end
  return paths
end

-- But for `doors`, which lead out of the scene.
local function tryEveryButton(doors)
  local function isDoor(path)
    for _, door in ipairs(doors or {}) do
      if path:find(door, 1, true) then return true end
    end
  end
  local leaving = assert(goBack(), "Escape doesn't ask in the bare scene")
  assert(not goBack(), "the question stays")
  for _, path in ipairs(buttons()) do
    if UIDriver.CanPress(path) and not isDoor(path) then
      drive.press(path)
      drive.wait(1.5)
      local strokes = 1
      while goBack() ~= leaving do
        strokes = strokes + 1
        assert(strokes <= MOST_WINDOWS + 1, "Escape can't close what this opens: " .. path)
      end
      assert(not goBack(), "the question stays after " .. path)
    end
  end
end

local function logIn()
  steps.backToLogin()
  steps.login("escaper1", "secret99")
end

steps.register("escaper1", "secret99")
server.set_gun_bet("escaper1", 1000)
server.set_gold("escaper1", 5000000)
server.recharge("escaper1", 400) -- VIP3 may throw a nuke
server.set_prop("escaper1", NUKE, 1)
logIn()
drive.wait(4)
tryEveryButton { "/Grid/item_", "/start_btn", "/curSeasonNewRoom" }
choosers.close()
for _, mode in ipairs { "room_2", "room_4", "room_5" } do
  drive.press("ZQ_LbStartPanel_H5/" .. mode)
  drive.wait(1.2)
  assert(not goBack() and drive.shows "ZQ_LbStartPanel_H5", "Escape doesn't lead back from what this opens: " .. mode)
end
steps.enter_room(ROOM)
drive.wait(3)
for opener, opened in pairs { change_bet_btn = "gunBetBg", nuclear_spr = "nuclear_button_part", btnExtend = "btnLHDB", union_btn = "union/row" } do
  drive.press(opener)
  drive.wait(0.8)
  assert(drive.shows(opened), opener .. " opens nothing")
  assert(not goBack() and not drive.shows(opened), "Escape doesn't fold what this opens: " .. opener)
end
drive.press "nuclear_spr"
drive.wait(0.6)
local me = GDUtil.GamePlayerNode()
local bet = me.m_iCurBetValue
server.delay(SLOW_LINK)
room.pressSlot(room.NUKE)
drive.wait(1.5)
assert(me.m_bSupport, "the nuke isn't aimed")
assert(not goBack(), "Escape asks whether to leave while a nuke is aimed")
server.delay(0)
drive.wait(12)
assert(me.m_iCurBetValue == bet, "the nuke's bet stays when it is put back")
assert(server.ledger("escaper1").props[NUKE] == 1, "a nuke that was put back is used up")
tryEveryButton()
for _, game in ipairs { "KXDDZ", "DZPK", "LHDB" } do
  logIn()
  steps.enter_game(game)
  tryEveryButton { "/startBtn" }
end
