-- The taiji panda drifts through the bamboo on a cloud. Its class is `ZQ_PandaFish`.

local figure = require "figure"
local fx = require "fx"
local taiji = require "taiji_panda"
local tracks = require "tracks"

return figure.fish {
  id = 1577, name = "太极熊猫", about = "腾云驾雾的竹林宗师。捕获它，黑白两仪此消彼长，底分与倍数步步相乘。",
  score = 180, maxScore = 3000, row = { NeedChangeBgm = 1, ConvertAnimTime = 160 },
  rooms = { 25 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, -1, -4, -3, 4, 3, 11, 1 }, speed = 0.5 } }, { { tracks.bezier { 11, 2, 4, -3, -4, 3, -11, 0 }, speed = 0.5 } } },
  figure = taiji.figure, size = 0.98, clips = { "swim0", "standby0", "dead0" },
  effects = {
    node "eff_swim" { fx.glitter(taiji.JADE, 300, 280, 8) },
    node "eff_standby" { active = false, with(fx.seal(taiji.JADE, 460), { at = { 0, 0, 1 } }), fx.gather("#ffffff", 300) },
    node "eff_dead" { active = false, fx.burst(taiji.JADE, 640), fx.goldBurst(520), fx.ring("#ffffff", 700, 3) },
  },
}
