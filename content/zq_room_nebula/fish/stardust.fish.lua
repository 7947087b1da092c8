local art = require "art"
local builds = require "fish_builds"
local draw = require "fish_art"
local fork, inked = draw.fork, draw.inked

return {
  id = 371, name = "星尘鱼", score = 3, about = "一把撒进海里的星星。",
  rooms = { 27 }, shoals = true, length = 62, height = 150, beat = 0.5,
  picture = builds.reefFish(builds.PLUMP, { "#ffd83a", "#fffbd0", "#8a4a04", rim = 3.5 }, { "#ff9a3a", "#fff7b8", "#8a4a04", rim = 3 }, fork(50, 70, 0.4), "",
    { over = inked(art.starPath(4, 0, 30, 13, 5), "#fff", "#e8901c", 3) }),
}
