-- A broad sword with nine rings along its back. At its death it cuts from the right, and then from the left.

local figure = require "figure"
local fx = require "fx"
local ink = require "ink"
local tracks = require "tracks"
local weapon = require "weapon"

local ID, FLAME = 1506, "#ff8a2a"
local FIRST_CUT, SECOND_CUT = 1.45, 3.95 -- as the gold bursts

local blade = ink.metal(ink.blob "-14,60! -20,-60 -30,-150! 4,-176 44,-196! 48,-120 40,-30 18,60!", ink.SILVER, ink.line("M40 -188Q50 -90 14 56", "#ffffff", 6, 0.8) .. ink.line("M-8 50Q-12 -60 -18 -140", ink.GOLD, 5))
local rings = ink.all(9, function(i) return ink.cord(("M%g %ga11 11 0 1 0 2 -8"):format(-22 - i, 62 - i * 23), ink.GOLD, 5) end)
local grip = ink.metal(ink.even "0,54! 34,56 38,68! 20,74 0,74!", ink.GOLD) .. ink.cord("M0 74V140", "#a3252e", 12) .. ink.metal(ink.oval(0, 148, 13), ink.GOLD) .. ink.jewel(0, 64, 8, ink.RUBY)
local puppet = weapon.figure(rings .. blade .. grip, FLAME,
  { { name = "tassel", on = "blade", at = { 0, 156 }, z = -1, art = ink.fan(3, ink.solid(ink.tongue(60, 16, 4), ink.RUBY), 150, 210), sway = { 16 } } })

local cut = weapon.stroke(ID, puppet,
  { { 0, 700, 330, 60, 1 }, { 0.5, 300, 130, 70, 1.5 }, { FIRST_CUT - 0.3, 380, 170, 110, 1.6 }, { FIRST_CUT, -300, -10, -70, 1.75 }, { 2.4, -320, -20, -72, 1.7 },
    { 3.1, -380, 150, -110, 1.6 }, { SECOND_CUT - 0.3, -400, 170, -115, 1.6 }, { SECOND_CUT, 300, 0, 75, 1.8 }, { 4.9, 320, -10, 76, 1.75 }, { 5.6, 0, 70, 360, 1.05 }, { 6.5, 0, 74, 360, 1.05 }, { 6.9, 0, 760, 360, 1 } },
  { { FIRST_CUT - 0.15, 0, 60, with(fx.slash(FLAME, 900), { rotation = 20 }) }, { FIRST_CUT, -330, -20, fx.explosion(560) }, { FIRST_CUT + 0.15, 180, 140, fx.goldBurst(480) },
    { SECOND_CUT - 0.15, 0, 60, with(fx.slash("#ffd24a", 1000), { rotation = 200 }) }, { SECOND_CUT, 330, 0, fx.explosion(620) }, { SECOND_CUT + 0.15, -220, 130, fx.goldBurst(520) }, { 5.6, 0, 60, fx.ring(FLAME, 900, 3) } },
  { mirrors = true, dark = 6.5 })

return figure.fish {
  id = ID, name = "九环刀", title = "九环断浪", about = "刀背上九个金环叮当作响。捕获后左右开弓，刀刀断浪。",
  score = 180, maxScore = 1000, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100, PerformLayer = 1 },
  rooms = { 18 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { 11, 2, 4, -3, -4, 2, -11, -1 }, speed = 0.72 } }, { { tracks.bezier { -11, -2, -4, 3, 4, -2, 11, 2 }, speed = 0.72 } } },
  figure = puppet, size = 0.85, largest = 2,
  beside = { with(fx.fire(FLAME, 120, 120), { name = "eff_swim0" }) },
  files = function()
    return {
      ["1506_eff_standby1.prefab"] = cut,
      ["1506_1.ogg.sound"] = { length = 6.8, notes = merge(each({ FIRST_CUT, SECOND_CUT }, function(cut) return { cut - 0.3, "synth 1.2 pinknoise bandpass 1500 1100 fade q 0.1 1.2 0.9", 0.5 } end),
        each({ 0.1, 0.25, 0.4, 2.7, 2.85, 3, 5.2, 5.35, 5.5 }, function(start) return { start, "synth 0.5 triangle 1900 fade l 0.001 0.5 0.48", 0.12 } end)) },
    }
  end,
}
