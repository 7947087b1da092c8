local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local parts = require "machine_parts"
local spot, inked, fan = draw.spot, draw.inked, draw.fan

return deep.fish {
  id = 1212, name = "电池鱼", score = 5, about = "电量永远是满格。",
  rooms = { 17 }, shoals = true, length = 92, height = 170, beat = 0.6,
  picture = builds.reefFish(builds.PLUMP, { "#58e058", "#d8ffc0", "#0c3810", rim = 3 }, { "#b0c8dc", "#ffffff", "#141c2c", rim = 2.5 }, fan(44, 56),
    spot(74, 0, 34, 60, "#e0e8f0") .. parts.seams(36), { over = inked("M30 4L-4 -20V-4H-36L0 22V4Z", "#fff040", "#0c3810") }),
}
