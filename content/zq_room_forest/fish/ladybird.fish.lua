local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local both, line, spot = draw.both, draw.line, draw.spot

return deep.fish {
  id = 614, name = "七星瓢虫", score = 9, about = "背上的星星，数一数正好七颗。",
  rooms = { 13 }, length = 108, height = 190, beat = 1.6, wave = 0, hit = { 92, -70, 56 },
  picture = builds.turtle { skin = { "#303038", "#585868", "#101014" }, shell = { "#f83828", "#ff8850", "#500c08" },
    marks = line("M54 0H-70", "#500c08", 3) .. spot(40, 0, 10, 10, "#201014") .. both(spot(14, 26, 10, 10, "#201014") .. spot(-16, 14, 9, 9, "#201014") .. spot(-40, 24, 9, 9, "#201014")) },
}
