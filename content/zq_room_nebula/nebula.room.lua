local draw = require "fish_art"
local parades = require "parades"
local tile = require "tile_art"
local shape, line, spot = draw.shape, draw.line, draw.spot
local at, join, inked = tile.at, tile.join, tile.inked

local function scenery()
  return draw.glow(60, 250, 130, "#ff5ad0") .. draw.glow(250, 150, 120, "#3ad6ff") .. tile.stars(34, "#fff") .. spot(230, 116, 28, 28, "#ffb86a") .. spot(223, 108, 17, 15, "#ffe0a8", 0.7)
    .. at(230, 116, 1, line("M-27 -6C-70 6 -30 16 0 12S70 -8 26 -10", "#fff3d0", 4), -15) .. tile.floor(92, "#2c1670")
    .. join({ { 40, 1, -12 }, { 70, 0.6, 18 }, { 254, 0.85, 10 } }, function(crystal)
      return at(crystal[1], 335, crystal[2], inked("M-13 0L-17 -58L0 -82L17 -58L13 0Z", "#8fe9ff", "#4a5ae0") .. shape("M0 0V-82L17 -58L13 0Z", "#6a9cff"), crystal[3])
    end)
end

local STAR = {
  ".....o.....",
  "....oxo....",
  "....oxo....",
  "oooox.xoooo",
  ".ox..X..xo.",
  "..ox...xo..",
  "..ox.o.xo..",
  ".oxoo.ooxo.",
  ".oo.....oo.",
}

return {
  type = 27, name = "星云之海", firstGate = 25,
  row = { gun_min_bet = 300, gun_max_bet = 5000, recommendation_gold_min = 150000, initiative_gold_min = 150000 },
  tile = { water = { "#8a5af0", "#4a1fb0", "#160a4a" }, scenery = scenery, fish = 378, length = 250 },
  music = "bgm_nebula", guests = { 39 },
  stages = {
    { floor = { picture = "bg_nebula_galaxy_png", light = "#8a6aff0e", motes = "#c8e0ff", drift = "glimmers" },
      parade = parades.whirl { 371, 370, 12, 372 } },
    { floor = { picture = "bg_nebula_planet_png", light = "#ff7ad00c", motes = "#ffd0f0", drift = "glimmers" },
      parade = parades.court(377, 376, 370) },
    { floor = { picture = "bg_nebula_zodiac_png", light = "#5fd0ff0c", motes = "#ffe9a8", drift = "glimmers" },
      parade = parades.figure(STAR, { o = 371, x = 12, X = 373 }) },
  },
}
