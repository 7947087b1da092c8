-- An iron jar full of powder, with a burning fuse: what the ships under the red cliffs throw at each other.

local bomb = require "screen_bomb"
local fx = require "fx"
local ink = require "ink"

local PAPER = "#e8332a"

local shell = ink.even "0,-78! 40,-74! 92,-34 96,20 62,74 34,86! 0,88!"
local jar = ink.metal(shell, "#4c4668", ink.line("M-110 44Q0 66 110 44M-90 -44Q0 -26 90 -44", ink.GOLD, 7) .. ink.spot(-52, -24, 14, 24, "#ffffff", 0.5))
  .. ink.metal(ink.even "0,-92! 44,-90! 48,-72! 0,-70!", ink.GOLD) .. ink.at(0, -20, 0, bomb.eyes "#ffb52e")
  .. ink.at(0, 40, 0, ink.solid("M-28 -28H28V32H-28Z", PAPER, ink.line("M-23 -23H23V27H-23Z", "#ffd24a", 2.5)) .. ink.text(0, 2, 42, "雷", "#ffe98f"))
local spark = ink.glow(0, 0, 44, "#ff9a2a") .. ink.fan(8, ink.flame(32, 11, "#ffc533"))

return bomb.fish {
  id = 529, name = "震天雷", about = "火攻船上滚落的铁罐火药，引线已经点燃。击中后一声巨响，四面的鱼全都炸翻。", rooms = { 28 },
  figure = bomb.puppet({ -95, -90, 95, 90 }, shell, "spark", {
    { name = "fuse", at = { 0, -86 }, z = 0, art = ink.cord("M0 4C-4 -26 30 -24 34 -46", "#f0d8a0", 8), sway = { 6, pace = 2 } },
    { name = "spark", on = "fuse", at = { 35, -50 }, z = 3, art = spark, sway = { 0.2, channel = "grow", pace = 9 },
      carries = fx.particles("sparks", "streak", { palette = { "#ffffff", "#ffc533" }, loop = true, rate = 24, speed = { 60, 170 }, life = { 0.2, 0.4 }, size = { 10, 22 }, alignToMotion = true }) },
    { name = "jar", z = 2, art = jar },
  }),
}
