local parades = require "parades"
local tile = require "tile_art"
local tracks = require "tracks"
local at, weed = tile.at, tile.weed

local function scenery()
  return tile.floor(120, "#7fdcc8") .. at(40, 330, 1, weed "#2fae6a") .. at(258, 330, 0.9, weed "#3cc47a") .. tile.floor(90, "#ffe3a1")
    .. at(60, 335, 1, tile.starfish "#ff7a59", 15) .. at(240, 340, 0.7, tile.starfish "#ff9ad0")
end

local HEART = {
  ".ooo...ooo.",
  "oxxxo.oxxxo",
  "ox...o...xo",
  "ox...X...xo",
  ".ox.....xo.",
  "..ox...xo..",
  "...ox.xo...",
  "....oxo....",
  ".....o.....",
}

local OCTOPUS, OTTER, DOLPHIN = 312, 313, 46
local VISITORS = {
  { id = OTTER, tracks = { { id = 7123, { tracks.bezier { 11, 0, 3, -4.5, -2, -1.5, -11, -2 }, speed = 1 } } } },
  { id = DOLPHIN, tracks = { { id = 7124, { tracks.bezier { -11.5, 1, -5, -4, 3, -3.5, 11.5, 2 }, speed = 1.2 } } } },
  { id = OCTOPUS, tracks = { { id = 7125, { tracks.bezier { 11, -2.5, 2, -1, -1, -4.5, -11, 0.5 }, speed = 0.9 } } } },
}

return {
  type = 4, name = "新手海湾", firstGate = 10,
  -- It is never recommended, since the quick start doesn't ask whether a player has outgrown it.
  row = { is_recommend = 0, gun_min_bet = 1, gun_max_bet = 100, recommendation_gold_min = 0, initiative_gold_min = 0, max_gun_bet_limit = 100 },
  tile = { water = { "#c2fff0", "#3fd6d0", "#1595c4" }, scenery = scenery, fish = 314, length = 230 },
  -- The tutorial plays the swatch of the last stage, whose visitors come close to the gun. It also sends two dragons,
  -- which have ways of their own, and take from these tracks only how long they last.
  tracks = {
    { id = 23, { tracks.bezier { -12, -1, -4, 2.5, 4, -1.5, 12, 1.5 }, speed = 0.7 } },
    { id = 7122, { tracks.bezier { 12.5, 1.5, 4, -1, -4, 2.5, -12.5, 0 }, speed = 0.6 } },
  },
  music = "bgm_cove", guests = { 1, 4, 8, 25, 10, 46 },
  stages = {
    { floor = { picture = "bg_cove_jetty_png", light = "#ffffff30", motes = "#ffffff" },
      parade = parades.figure(HEART, { o = 8, x = 21, X = 310 }) },
    { floor = { picture = "bg_cove_sunset_png", light = "#ffe0b034", motes = "#fff0d8" },
      parade = parades.plaits(12, 21) },
    { floor = { picture = "bg_cove_beach_png", light = "#ffffff30", motes = "#ffffff" },
      parade = parades.court(313, 22, 4), visitors = VISITORS },
  },
}
