-- The golden toad hops across by itself; only the length of its track counts.

local figure = require "figure"
local fx = require "fx"
local toad = require "gold_toad"

return figure.fish {
  id = 78, name = "三足金蟾", about = "衔着金钱一蹦一跳，身价时高时低。", score = 100, maxScore = 500, row = { LocalTrackFish = true, NeedChangeBgm = 1, AnimSpeed = 0 }, -- half speed
  rooms = { 29 }, comes = "sent", announced = "banner", tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 47 } } },
  figure = toad, size = 1, turnsAround = true, clips = { "swim0", "dead0" }, beside = { with(fx.glitter("#ffd24a", 240, 160, 8), { name = "eff" }) },
}
