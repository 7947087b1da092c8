local gear = require "gear"
local ink = require "ink"
local machine = require "machine_beast"
local rig = require "rig"
local solid, metal, line, fill, cord = ink.solid, ink.metal, ink.line, ink.fill, ink.cord
local blob, even, oval, at, both = ink.blob, ink.even, ink.oval, ink.at, ink.both

local GREEN, STEEL, BRASS = "#4ac83a", "#b0c0d4", "#ffb52e"
local CROUCH = { body = { stretch = -0.16, y = 16 }, thighR = 16, thighL = 16 }
local LEAP = { whole = { y = -78 }, body = { stretch = 0.12 }, thighR = -44, thighL = -44, shinR = 66, shinL = 66, jaw = { y = 12 } }

local foot = metal(blob "-14,-8! 12,-8! 30,8 44,20! -26,20! -18,8", BRASS) .. ink.gem(0, 4, 5, "#5ff5ff")
local spring = cord("M-9 4L9 12L-9 20L9 28L-9 36L9 44", STEEL, 5)

return machine { colour = "#7dff5a", seconds = 2.6, hidden = 15,
  id = 1270, name = "弹簧蛙", about = "腿里装着两根大弹簧，跳起来能碰到天花板。", score = 110,
  figure = rig.figure { hit = { -100, -85, 100, 90 },
    motions = {
      swim0 = { seconds = 2, loops = true, rig.poses { { 0, {} }, { 0.18, CROUCH }, { 0.42, { whole = { y = -26 }, thighR = -18, thighL = -18, shinR = 26, shinL = 26 } }, { 0.68, CROUCH }, { 0.85, {} }, { 1, {} } } },
      standby0 = { seconds = 2, rig.poses { { 0, {} }, { 0.15, CROUCH }, { 0.34, LEAP }, { 0.52, CROUCH }, { 0.72, LEAP }, { 0.9, CROUCH }, { 1, {} } } },
    },
    gear.pair("thigh", { on = "body", at = { 56, 26 }, turn = -34, z = -1, art = solid(blob "-16,-14 20,-20 42,8 30,40! 4,36! -14,16", GREEN, line("M0 -8L24 22", ink.dark(GREEN), 4)) .. metal(oval(4, 2, 12), BRASS) }),
    each({ "R", "L" }, function(side) return { name = "shin" .. side, on = "thigh" .. side, at = { 20, 34 }, turn = 34, z = -1.5, art = spring .. at(2, 52, 0, foot) } end),
    { name = "body", art = metal(even "0,-44 60,-36 84,10 58,56 0,66", GREEN, fill(even "0,6 50,10 44,48 0,58", "#f4ffd0") .. line("M-40 22H40M-36 38H36", "#a8c890", 3) .. both(ink.gem(66, 2, 4, STEEL)))
      .. both(metal(oval(22, 64, 15, 9), BRASS)) },
    { name = "jaw", on = "body", at = { 0, 0 }, z = 0.5, art = metal(even "0,-8! 60,-20! 52,6 0,18", STEEL, ink.all(7, function(i) return at(i * 14 - 56, -9, 180, solid(ink.tongue(11, 9), ink.WHITE)) end)) },
    { name = "head", on = "body", at = { 0, -14 }, z = 1, sway = { 2, pace = 2 }, art = metal(even "0,-48 54,-44 74,-12! 60,-2 0,8", GREEN, line("M-58 -14Q0 6 58 -14", ink.dark(GREEN), 4) .. both(ink.gem(10, -20, 3, ink.LINE)))
      .. both(metal(oval(42, -50, 25), BRASS) .. solid(oval(42, -50, 19), "#ffffff", ink.gem(42, -48, 12, "#ff5a2a") .. ink.spot(42, -48, 5, 6, ink.LINE))) },
  },
}
