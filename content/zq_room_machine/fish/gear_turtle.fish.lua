local builds = require "fish_builds"
local deep = require "deep_fish"
local parts = require "machine_parts"

return deep.fish {
  id = 1216, name = "齿轮龟", score = 26, about = "慢是慢了点，可从不误点。",
  rooms = { 17 }, length = 200, height = 190, beat = 1.6, wave = 0, hit = { 92, -70, 56 },
  picture = builds.turtle { skin = { "#a8c0d8", "#e8f4ff", "#141c2c" }, shell = { "#c86838", "#f0b070", "#401808" }, marks = parts.seams(34, -52), over = parts.cog(-8, 36, "#ffd24a") },
}
