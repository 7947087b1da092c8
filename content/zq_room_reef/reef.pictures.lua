-- The first tollgate: a sunny lagoon, ringed with coral.
local s = require "seabed"
s.seed(11)

local PINK, ORANGE, VIOLET = { "#ffd3e0", "#f2699b", "#8f2a63" }, { "#ffe9a8", "#f59a3c", "#a04a1c" }, { "#e9d0ff", "#a171e8", "#4c2f96" }
local LIME, AQUA, RED = { "#f0ffb8", "#9fd24e", "#3f7a33" }, { "#d5fff6", "#43d1c4", "#157484" }, { "#ffc7b0", "#ea5a4c", "#8a2333" }
local look = {
  rock = { "#7fc4c4", "#3b8196", "#1b4a6b" },
  weed = { "#5fd07a", "#2fa56a", "#1b7a5e" },
  growths = { s.brainCoral, s.staghorn, s.staghorn, s.anemone, s.sponges, s.plateCoral },
  colours = { PINK, ORANGE, VIOLET, LIME, AQUA, RED },
}
local FLOOR = { 800, 450, 760, 420 }

local function beachcomb()
  local find = s.pick { s.starfish, s.scallop }
  return s.at(0, 0, find(s.chance(9, 16), s.pick { PINK, ORANGE, RED }), s.chance(0, 360))
end

return { bg_reef = s.picture {
  sand = { "#3fb4bd", "#2a9db8", "#177aa8", "#0d5590" }, water = "#18a5d8", deep = "#063a78", light = "#eaffff",
  s.scatter(FLOOR, 130, function() return s.boulder(s.chance(2, 6), { "#a5e6df", "#4fb0ba", "#2a84a2" }) end),
  '<g opacity="0.55">', s.raised(s.scatter(FLOOR, 16, beachcomb)), "</g>",
  s.reef({ 800, -25, 230, 60 }, look), s.reef({ 830, 925, 200, 60 }, look),
  s.reef({ 0, 470, 70, 170 }, look), s.reef({ 1610, 400, 80, 190 }, look),
  s.reef({ 90, 60, 290, 170 }, look), s.reef({ 1500, 40, 250, 140 }, look),
  s.reef({ 70, 850, 230, 160 }, look), s.reef({ 1500, 820, 280, 190 }, look),
} }
