local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local fan = draw.fan

return deep.fish {
  id = 611, name = "花瓣鱼", score = 3, about = "一群游过，像下了一场花雨。",
  rooms = { 13 }, shoals = true, length = 78, height = 170, beat = 0.55,
  picture = builds.reefFish(builds.PLUMP, { "#ff9ad0", "#fff0f8", "#6a1848", rim = 3 }, { "#ff68b0", "#ffe0f0", "#6a1848", rim = 2.5 }, fan(52, 70),
    builds.speckles(14, 6, "#fff")),
}
