local builds = require "fish_builds"
local draw = require "fish_art"
local fan = draw.fan

return {
  id = 22, name = "箱鲀", score = 6, about = "方头方脑，像一颗会游泳的骰子。",
  rooms = { 4, 8, 9 }, spins = true, length = 84, height = 170, beat = 0.5, wave = 0.03,
  picture = builds.reefFish({ { 92, 0 }, { 80, 38, true }, { 20, 46 }, { -38, 40, true }, { -58, 8, true } }, { "#ffd81f", "#fff07a", "#6b4a00", rim = 3 },
    { "#ffb400", "#fff7c0", "#6b4a00", rim = 2.5 }, fan(44, 46), builds.speckles(26, 6, "#20202c"), { eye = 12 }),
}
