-- A little dragon with the wings of a butterfly, which carries its wheel as a pearl. Its class is `ZQ_FairyDragonFish`.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"
local ink = require "ink"

local PINK = "#ff9fd4"

local dragon = creatures.dragon { skin = PINK, belly = "#fff2fb", iris = "#22c6e8", mane = "#7fe9ff", horn = "#ffe27a", wings = { "butterfly", "#b98bff", "#fff0a0" },
  { name = "pearl", on = "head", at = { 124, 4 }, z = 5, art = ink.glow(0, 0, 46, "#ffe27a") .. ink.jewel(0, 0, 20, "#58d8ff"), sway = { 8, channel = "y", pace = 2 } },
}

return figure.fish {
  id = 1507, name = "神龙转盘", about = "小仙龙衔着宝珠往来嬉戏。捕获它，三层神龙转盘依次转动，层层加奖。",
  score = 160, maxScore = 1000, row = { LocalTrackFish = true, NeedChangeBgm = 1 },
  rooms = { 4 }, comes = "sent", announced = "banner",
  -- It swims its own legs of 550 frames, so only the length counts: that of two, and a moment.
  tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 58 } } },
  figure = dragon, size = 0.92, turnsAround = true, clips = { "swim0", "dead0", "standby0" },
  effects = { node "eff_swim" { fx.glitter("#ffc8f0", 420, 160, 10) }, node "eff_standby" { active = false, fx.glitter("#fff0a0", 460, 200, 40) } },
}
