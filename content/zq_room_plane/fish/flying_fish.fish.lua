local builds = require "fish_builds"
local draw = require "fish_art"
local both, placed, fin, fan, fork = draw.both, draw.placed, draw.fin, draw.fan, draw.fork

return {
  id = 402, name = "飞鱼", score = 3, about = "跳得太高，索性不回海里了。",
  rooms = { 11 }, shoals = true, length = 72, height = 200, beat = 0.5,
  picture = builds.reefFish(builds.NEEDLE, { "#ff9a2b", "#fff0c0", "#6b2a05", rim = 3.5 }, { "#ff5a4d", "#ffd8a0", "#6b1410", rim = 3 }, fork(48, 60), "",
    { under = both(placed(44, 8, 112, fin(fan(92, 62), { "#ffd24a", "#fffbe0", "#6b2a05", rim = 3 }, true))) }),
}
