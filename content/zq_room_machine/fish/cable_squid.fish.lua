local creatures = require "fish_creatures"
local deep = require "deep_fish"
local parts = require "machine_parts"

return deep.fish {
  id = 1218, name = "电缆乌贼", score = 46, about = "十条腕，接着十台机器。",
  rooms = { 17 }, length = 260, height = 130, beat = 1.2, wave = 0, hit = { 100, -60, 30 },
  picture = creatures.squid { skin = { "#28c8d8", "#d0ffff", "#0c3040" }, suckers = "#fff040", iris = "#ff6a4a", marks = parts.seams(70, 48, 26) },
}
