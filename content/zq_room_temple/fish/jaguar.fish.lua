local builds = require "fish_builds"
local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local limb, band = draw.limb, draw.band

return deep.fish {
  id = 718, name = "美洲豹", score = 45, about = "神殿的台阶，是它午睡的地方。",
  rooms = { 14 }, length = 260, height = 140, beat = 0.9, wave = 0.02,
  picture = creatures.beast { skin = { "#f8b830", "#ffe8a0", "#482408" }, girth = 28, tail = limb("M0 0Q24 -14 46 6", "#f8b830", "#482408", 8),
    marks = builds.speckles(44, 5, "#482408") .. band(22, 8, "#20c8b0", "#ffd24a"), face = builds.speckles(60, 2.5, "#482408") },
}
