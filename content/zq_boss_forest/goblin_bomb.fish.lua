-- The goblin on his bomb. His class looks for the bomb and for its blast directly under the body.

local figure = require "figure"
local fx = require "fx"
local goblin = require "goblin"
local tracks = require "tracks"

return figure.fish {
  id = 629, name = "哥布林炸弹", about = "骑着炸弹的哥布林。击败它会引爆炸弹，炸飞周围的一切。",
  score = 220, maxScore = 720, row = { ConvertAnimTime = 160 }, rooms = { 13 }, comes = "sent",
  tracks = { { { tracks.bezier { 11.5, -1, 4, 1.8, -4, -2.4, -11.5, 0.4 }, speed = 0.6 } }, { { tracks.bezier { -11.5, 0.6, -4, -2.4, 4, 1.6, 11.5, -1 }, speed = 0.6 } } }, -- near the middle
  figure = goblin.figure, size = 0.72, direct = true,
  clips = { "swim0", "dead0" },
  beside = { node "eff_standby" { active = false, fx.explosion(900), with(fx.ring("#ffb52e", 1500, 3), { at = { 0, 0, -0.3 } }), with(fx.sparks("#ffe27a", 700, 80), { at = { 0, 0, -0.4 } }) } },
}
