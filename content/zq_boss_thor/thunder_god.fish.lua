-- The thunder god rides his cloud through the sky of the planes. Now and then he calls a bolt down.

local figure = require "figure"
local fx = require "fx"
local thor = require "thor"
local tracks = require "tracks"

return figure.fish {
  id = 1517, name = "雷神托尔", about = "驾着雷云的北境战神。捕获他，翻开神锤金币，层层加倍，直到三盏神灯熄灭。",
  score = 200, maxScore = 8000, row = { NeedChangeBgm = 1, ConvertAnimTime = 160 },
  rooms = { 11 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 2, -4, -2, 4, 3, 11, -1 }, speed = 0.45 } }, { { tracks.bezier { 11, 1, 4, 3, -4, -2, -11, 2 }, speed = 0.45 } } },
  figure = thor.figure, size = 1, clips = { "swim0", "standby0", "dead0" },
  effects = {
    node "eff_swim" { fx.glitter(thor.STORM, 300, 280, 8) },
    node "eff_standby" { active = false, with(fx.lightning(thor.STORM, 460), { at = { 70, -60 } }), fx.crackle(thor.STORM, 360, 320) },
    node "eff_dead" { active = false, fx.burst(thor.STORM, 700), with(fx.lightning(thor.STORM, 620), { at = { 0, -110 } }), fx.goldBurst(520) },
  },
}
