-- A broad sword with nine rings along its back. At its death it cuts from the right, and then from the left.

local figure = require "figure"
local fx = require "fx"
local ink = require "ink"
local tracks = require "tracks"
local weapon = require "weapon"

local ID, FLAME = 1506, "#ff8a2a"

local blade = ink.metal(ink.blob "-14,60! -20,-60 -30,-150! 4,-176 44,-196! 48,-120 40,-30 18,60!", ink.SILVER, ink.line("M40 -188Q50 -90 14 56", "#ffffff", 6, 0.8) .. ink.line("M-8 50Q-12 -60 -18 -140", ink.GOLD, 5))
local rings = ink.all(9, function(i) return ink.cord(("M%g %ga11 11 0 1 0 2 -8"):format(-22 - i, 62 - i * 23), ink.GOLD, 5) end)
local grip = ink.metal(ink.even "0,54! 34,56 38,68! 20,74 0,74!", ink.GOLD) .. ink.cord("M0 74V140", "#a3252e", 12) .. ink.metal(ink.oval(0, 148, 13), ink.GOLD) .. ink.jewel(0, 64, 8, ink.RUBY)
local puppet = weapon.figure(rings .. blade .. grip, FLAME,
  { { name = "tassel", on = "blade", at = { 0, 156 }, z = -1, art = ink.fan(3, ink.solid(ink.tongue(60, 16, 4), ink.RUBY), 150, 210), sway = { 16 } } })

local cut = weapon.stroke(ID, puppet,
  { { 0, 560, 340, 60, 1 }, { 0.6, 420, 200, 100, 1.8 }, { 0.9, -380, -120, -60, 2 }, { 2, -400, -130, -60, 2 }, { 2.6, 200, 160, 40, 1.8 }, { 2.9, -300, -160, -80, 2 }, { 3.8, -320, -170, -80, 2 }, { 4.2, -900, -300, -90, 1 } },
  { { 0.75, 0, 40, with(fx.slash(FLAME, 900), { rotation = 20 }) }, { 0.95, -360, -80, fx.explosion(620) }, { 1.1, 120, 120, fx.goldBurst(480) },
    { 2.75, -40, 20, with(fx.slash("#ffd24a", 1000), { rotation = 200 }) }, { 3, -260, -120, fx.explosion(680) }, { 3.15, 260, -60, fx.goldBurst(520) } }, true)

return figure.fish {
  id = ID, name = "九环刀", title = "九环断浪", about = "刀背上九个金环叮当作响。捕获后左右开弓，刀刀断浪。",
  score = 180, maxScore = 1000, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100 },
  rooms = { 18 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { 11, 2, 4, -3, -4, 2, -11, -1 }, speed = 0.72 } }, { { tracks.bezier { -11, -2, -4, 3, 4, -2, 11, 2 }, speed = 0.72 } } },
  figure = puppet, size = 0.85, largest = 2,
  beside = { with(fx.fire(FLAME, 120, 120), { name = "eff_swim0" }) },
  files = function()
    return {
      ["1506_eff_standby1.prefab"] = cut,
    ["1506_1.ogg.sound"] = { length = 4.2, notes = merge(each({ 0.7, 2.7 }, function(start) return { start, "synth 1.2 pinknoise bandpass 1500 1100 fade q 0.1 1.2 0.9", 0.5 } end),
        each({ 0.1, 0.25, 0.4, 2.2, 2.35, 2.5 }, function(start) return { start, "synth 0.5 triangle 1900 fade l 0.001 0.5 0.48", 0.12 } end)) },
    }
  end,
}
