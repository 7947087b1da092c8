-- The circus seal. Its class places it at the left for everybody, so `offset` moves it to the middle, where players on both
-- sides of the table see it at the same place. It stays for as long as its track.

local figure = require "figure"
local fx = require "fx"
local seal = require "seal"

return figure.fish {
  id = 175, name = "马戏海狮", about = "顶球高手，只在原地献艺。捕获它，它就顶起彩球，把底分翻上二到九倍。",
  score = 200, maxScore = 7200, row = { IsUIFish = true, LocalTrackFish = true, NeedChangeBgm = 1 },
  rooms = { 5 }, comes = "sent", announced = "banner",
  tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 45 } } },
  figure = seal.figure, size = 0.74, largest = 1.5, offset = { 4, 0, 1.84 }, clips = { "swim0", "move", "dead0" },
  effects = { node "eff_swim" { fx.glitter("#ffd24a", 300, 300, 7) } },
}
