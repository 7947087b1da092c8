local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local performer = require "performer"
local person = require "person"
local rig = require "rig"

-- A crescent at one end, and a spade at the other.
local staff = ink.cord("M0 -116V88", "#6b3a1a", 8) .. ink.at(0, -128, 0, ink.metal(ink.even "0,-4 18,-10 38,-38! 34,-2 16,15 0,17", "#dfe8f4")) .. ink.metal(ink.oval(0, -108, 8, 5), ink.GOLD)
  .. ink.metal(ink.even "0,84! 15,84! 24,112! 0,120", "#dfe8f4")
local beads = ink.all(9, function(i)
  local angle = math.rad(22.5 * (i - 1))
  return ink.gem(-34 * math.cos(angle), -52 + 50 * math.sin(angle), 6.5, "#8a3a1a")
end)
local flower = ink.fan(5, ink.fill(ink.tongue(10, 8), "#ff5a8a", 0.9), -144, 144) .. ink.spot(0, 0, 3, 3, "#ffe04a")

local DRINKS = { armL = -44, forearmL = -58, heldL = 196, head = -12, body = -4 }
local STAMPS = { armR = -40, forearmR = 20, heldR = 20, armL = -60, forearmL = 20, heldL = 40, whole = { y = -34 } }

return performer {
  id = 1502, name = "花和尚", about = "倒拔过垂杨柳，如今改行给荷花松土。", score = 180, rooms = { 18 }, light = "#ffc84a",
  figure = person { dress = "belly", cloth = "#6f8a9c", under = "#4a5f70", sash = "#e0902a", trim = "#f0c060", bulk = 1.14, right = staff, left = gear.gourd "#e0702a",
    badge = beads .. ink.at(20, 12, 0, flower) .. ink.at(-22, 6, 30, flower, 0.8), head = { face = "plump", eyes = "laughing", brows = "bushy", mouth = "grin", beard = "full", hairColour = "#3a2c28",
      paint = ink.both(ink.spot(6, -32, 2.2, 2.2, "#a86a4a") .. ink.spot(15, -30, 2.2, 2.2, "#a86a4a")) },
    motions = { standby0 = { seconds = 2.6, rig.poses { { 0, {} }, { 0.15, DRINKS }, { 0.45, DRINKS }, { 0.62, STAMPS }, { 0.7, { whole = { y = 14, stretch = -0.06 } } }, { 0.84, { whole = { y = 10 } } }, { 1, {} } } } } },
  trick = { fx.after(1.75, fx.group("stamp", { with(fx.ring("#ffe0a0", 620, 3), { at = { 0, -80 } }), with(fx.smoke("#d8c8a0", 320), { at = { 0, -90 } }) })) },
}
