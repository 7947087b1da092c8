local art = require "art"
local builds = require "fish_builds"
local draw = require "fish_art"
local both, line, spot, fork, inked = draw.both, draw.line, draw.spot, draw.fork, draw.inked

return {
  id = 343, name = "锦鲤王", score = 360, about = "在池中修行百年，只差一跃龙门。",
  rooms = { 10 }, announced = "banner", glitters = true, length = 400, height = 160, beat = 1.8, wave = 0.07, hit = { 94, -88, 34 },
  picture = builds.reefFish(builds.SLIM, { "#fffaf0", "#ffffff", "#6b2a1a", rim = 1 }, { "#ff8a5a", "#fffbe8", "#a8502f", rim = 0.8 }, fork(54, 110, 0.55),
    spot(20, -12, 30, 22, "#e8241a") .. spot(-30, 10, 24, 16, "#e8241a") .. spot(70, 0, 14, 13, "#e8241a") .. spot(36, 22, 12, 9, "#20202c") .. spot(-8, 2, 9, 7, "#20202c")
      .. draw.scales(-56, 46, 7, "#d9a020", 0.6),
    { eye = 4, under = both(line("M88 8Q112 18 92 36T60 52", "#ffd24a", 1.2)), over = inked(art.starPath(58, 0, 11, 6, 6), "#ffd24a", "#8a4404", 0.8) .. spot(58, 0, 3, 3, "#19b8b0") }),
}
