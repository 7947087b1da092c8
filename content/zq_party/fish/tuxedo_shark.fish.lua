local builds = require "fish_builds"
local costumes = require "costumes"
local draw = require "fish_art"
local both, line, shape = draw.both, draw.line, draw.shape

return {
  id = 824, name = "礼服鲨", score = 45, about = "守在门口查请柬，没有请柬的就吃掉。",
  rooms = { 15 }, length = 250, height = 120, beat = 1.2, hit = { 98, -84, 26 },
  picture = builds.bigSwimmer { side = builds.SHARK, skin = { "#8fa8d0", "#e8f0ff", "#141c38" }, eye = { 76, 12 },
    marks = both(shape("M56 30V12L-10 1H-80V30Z", "#242848") .. line("M56 12L-10 1", "#ffd24a", 1.6)), over = costumes.bowTie(52, 0.55, "#f0283a") },
}
