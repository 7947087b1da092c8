local builds = require "fish_builds"
local draw = require "fish_art"
local both, line, spot, fork = draw.both, draw.line, draw.spot, draw.fork

return {
  id = 808, name = "海盗鱼", score = 3, about = "今晚不抢船，只抢蛋糕。",
  rooms = { 15 }, shoals = true, length = 68, height = 160, beat = 0.5,
  picture = builds.reefFish(builds.PLUMP, { "#ffb22b", "#fff0b0", "#5a2804", rim = 3.5 }, { "#3a3050", "#8a80b0", "#14101f", rim = 3 }, fork(48, 62),
    draw.band(30, 30, "#e0282a") .. both(spot(36, 10, 4, 4, "#fff") .. spot(28, 28, 4, 4, "#fff")), { over = line("M52 -34L84 22", "#14101f", 5) }),
}
