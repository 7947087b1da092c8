local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local performer = require "performer"
local person = require "person"

local MOTTO = { "替", "天", "行", "道" }
local banner = ink.cord("M0 -190V96", "#6b3505", 7) .. ink.metal(ink.even "0,-214! 8,-196 0,-186!", ink.GOLD)
  .. ink.solid(ink.blob "4,-182! 56,-184! 54,-46! 30,-32! 4,-46!", "#ffd02e", ink.line("M4 -182L56 -184L54 -46L30 -32L4 -46", "#c8202e", 8))
  .. ink.all(#MOTTO, function(i) return ink.text(30, -180 + i * 31, 27, MOTTO[i], "#8a1018") end)

-- It never turns around, since one couldn't read his banner.
return performer {
  id = 1504, name = "及时雨", about = "江湖上谁缺金币，只要喊一声哥哥。", score = 280, rooms = { 18 }, turnsAround = false, light = "#ffd24a",
  clips = { "swim0", standby0 = "cast", dead0 = { "dead0", seconds = 1.7 } },
  figure = person { dress = "robe", cloth = "#b8202e", under = "#2a2440", sash = "#2a2440", trim = "#ffd24a", accent = "#38c89a", right = banner, left = gear.ingot(),
    head = { face = "plump", skin = "#d8a070", eyes = "calm", beard = "goatee", hat = "official", hatColour = "#2a2440", accent = "#38c89a" }, gear.cloud "#e4ecff" },
  trick = { fx.seal("#ffd24a", 480), with(fx.particles("rain", "gold_", { atlas = "Drops_atlas", blend = "Alpha", loop = true, rate = 16, direction = -90, spread = 6, speed = { 260, 340 }, area = { 380, 20 }, life = { 0.8, 1.1 }, size = { 26, 40 }, alphaOverLife = { 0, 1, 1, 0 } }), { at = { 0, 190, -0.2 } }) },
}
