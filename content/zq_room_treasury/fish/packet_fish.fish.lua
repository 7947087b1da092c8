local art = require "art"
local builds = require "fish_builds"
local draw = require "fish_art"
local placed, line, fork, scaled = draw.placed, draw.line, draw.fork, draw.scaled

return {
  id = 392, name = "红包鱼", score = 6, about = "恭喜发财，红包游来。",
  rooms = { 29 }, shoals = true, length = 84, height = 170, beat = 0.6, wave = 0.05,
  picture = builds.reefFish({ { 92, 0 }, { 88, 38, true }, { 20, 40 }, { -52, 38, true }, { -56, 0 } }, { "#ff3a2e", "#ff6a4a", "#fff0b0", rim = 3.5 },
    { "#ffc21f", "#fff7b8", "#8a4404", rim = 2.5 }, fork(50, 66), line("M50 -40L16 0L50 40", "#ffd24a", 4), { over = placed(-6, -19, 0, scaled(0.6, art.coin)) }),
}
