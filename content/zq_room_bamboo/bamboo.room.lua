local art = require "art"
local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local shape, line, spot = draw.shape, draw.line, draw.spot
local at, join = tile.at, tile.join

local function bamboo(colour, dark)
  return line("M0 0V-420", colour, 17) .. join(7, function(i) return line(("M-10 -%dh20"):format(i * 56), dark, 4) end)
    .. join({ { -168, 30 }, { -224, 150 }, { -280, -20 }, { -280, 25 } }, function(leaf) return at(0, leaf[1], 1, shape("M0 0Q26 -14 58 0Q26 10 0 0Z", dark), leaf[2]) end)
end

local function panda()
  local ink = "#22303a"
  local side = spot(36, -36, 17, 17, ink) .. spot(40, 46, 17, 13, ink)
  local eye = at(19, -2, 1, spot(0, 0, 12, 16, ink), -25) .. spot(17, -4, 5, 5, "#fff") .. spot(17, -4, 2.6, 2.6, ink) .. spot(34, 18, 8, 5, "#ffb0b8")
  return art.mirrored(side) .. spot(0, 0, 52, 45, "#fffdf4") .. art.mirrored(eye) .. spot(0, 15, 7, 5, ink) .. line("M-10 25Q-4 31 0 22Q4 31 10 25", ink, 2.5)
end

local function scenery()
  return at(96, 400, 0.9, bamboo("#5cc46a", "#44a85a"), 3) .. at(200, 400, 0.9, bamboo("#5cc46a", "#44a85a"), -4) .. at(30, 400, 1, bamboo("#b3e85a", "#3d8f2c"), 2)
    .. at(270, 400, 1, bamboo("#b3e85a", "#3d8f2c"), -2) .. tile.floor(96, "#2c8a48") .. at(92, 272, 1, panda(), -8)
end

local PAW = {
  "...oo.oo...",
  "...oo.oo...",
  "oo.......oo",
  "oo..xxx..oo",
  "...xooox...",
  "..xooooox..",
  "..xooooox..",
  "...xx.xx...",
}

return {
  type = 25, name = "熊猫竹海", firstGate = 13,
  row = { gun_min_bet = 100, gun_max_bet = 2000, recommendation_gold_min = 50000, initiative_gold_min = 50000 },
  tile = { water = { "#e0ffb0", "#62cf7a", "#16805a" }, scenery = scenery, fish = 365, length = 170, place = { 40, 44 } },
  music = "bgm_bamboo", guests = { 14, 41 },
  stages = {
    { floor = { picture = "bg_bamboo_morning_png", light = "#f0ffc024", motes = "#b8f05a", drift = "leaves" },
      parade = parades.figure(PAW, { o = 361, x = 360 }) },
    { floor = { picture = "bg_bamboo_ford_png", light = "#ffffff24", motes = "#d8f07a", drift = "leaves" },
      parade = parades.court(1578, 362, 361) },
    { floor = { picture = "bg_bamboo_fireflies_png", light = "#80ffd014", motes = "#e0ff6b", drift = "glimmers" },
      parade = parades.whirl { 360, 361, 344, 362 } },
  },
}
