local builds = require "fish_builds"
local draw = require "fish_art"
local fin, placed, band, fan = draw.fin, draw.placed, draw.band, draw.fan

return {
  id = 382, name = "铁甲鱼", score = 7, about = "披着一身札甲的水军小卒。",
  rooms = { 28 }, length = 96, height = 170, beat = 0.7,
  picture = builds.reefFish(builds.PLUMP, { "#8da4c0", "#e4edf8", "#1a2238", rim = 3 }, { "#1f6ad0", "#8fd0ff", "#0c1c4a", rim = 2.5 }, fan(48, 60),
    draw.scales(-50, 34, 15, "#1a2238", 0.9) .. band(44, 8, "#ffd24a", "#1a2238"), { over = placed(44, 0, 180, fin(fan(44, 20), { "#e8241a", "#ff7a4a", "#5a0c04" }, true)) }),
}
