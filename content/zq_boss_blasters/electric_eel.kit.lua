-- The two electric eels, who differ in their colours and in how they discharge.

local builds = require "fish_builds"
local draw = require "fish_art"
local both, line = draw.both, draw.line

local eel = {}

function eel.picture(skin, spark)
  local function head(swing)
    return draw.placed(66, 0, 0, draw.glow(14, 0, 30, spark) .. draw.body({ { 34, 0 }, { 26, 12 }, { 0, 15 }, { -20, 10 }, { -24, 0 } }, skin, line("M18 -8L6 -2L12 2L-4 8", spark, 2.4)) .. both(draw.eye(18, 9, 4, spark)))
  end
  return builds.eel { skin = skin, girth = 12, fringe = spark, dots = spark, head = head }
end

-- Sparks about its body: `box` names the node, and further nodes stand beside it.
function eel.sparks(name, spark, rate, reach)
  return node(name) { at = { 0, 0.2, 0 }, active = false, component "LeanToCamera" {}, component "ParticleSystem" { atlas = "Effects_atlas", sprite = "bolt_", plane = "XZ", blend = "Additive", palette = { "#ffffff", spark }, loop = true,
    rate = rate, area = { reach * 0.5, reach }, speed = { 0, 0 }, life = { 0.12, 0.22 }, size = { 0.35, 0.7 }, rotation = { 0, 360 }, randomFrame = true } }
end

return eel
