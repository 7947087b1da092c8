-- The lantern octopus. Its class is `ZQ_OctopusFish`.

local figure = require "figure"
local fx = require "fx"
local octopus = require "octopus"
local tracks = require "tracks"

return figure.fish {
  id = 1602, name = "彩灯章鱼", about = "八臂各提一盏彩灯。捕获它，跑马灯为你转动，点亮的倍数全部归你，问号里还藏着大满贯。",
  score = 20, maxScore = 29040, row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 },
  rooms = { 10 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, -1.5, -4, 3, 4, -3, 11, 1 }, speed = 0.55 } }, { { tracks.bezier { 11, 1.5, 4, -3, -4, 3, -11, -1 }, speed = 0.55 } } },
  figure = octopus.figure, size = 0.82, largest = 1.2, clips = { "swim0", "standby0", "dead0" },
  effects = {
    node "eff_swim" { fx.bubbles(260, 200), fx.glitter("#ffd24a", 340, 260, 7) },
    node "eff_standby" { active = false, with(fx.sunburst("#ff8fd0", 560), { at = { 0, 0, 1 } }), fx.glitter("#ffffff", 380, 320, 26) },
    node "eff_dead" { active = false, fx.burst("#ff8fd0", 620) },
  },
}
