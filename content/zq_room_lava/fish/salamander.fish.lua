local builds = require "fish_builds"
local creatures = require "fish_creatures"
local deep = require "deep_fish"

return deep.standby {
  id = 1005, name = "火蜥蜴", score = 48, about = "洗澡要用最烫的那一池。",
  rooms = { 19 }, length = 270, height = 110, beat = 1.3, wave = 0.06, hit = { 102, -84, 28 },
  picture = creatures.lizard { skin = { "#f84828", "#ffb040", "#500c08" }, head = { { 104, 0 }, { 96, 12 }, { 72, 19 }, { 48, 13 }, { 44, 0 } }, eye = { 80, 12, 4.5, "#80f0ff" },
    marks = builds.speckles(46, 5, "#ffe860") },
}
