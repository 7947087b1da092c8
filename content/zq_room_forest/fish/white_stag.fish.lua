local builds = require "fish_builds"
local creatures = require "fish_creatures"
local deep = require "deep_fish"
local draw = require "fish_art"
local both, spot, limb, glow = draw.both, draw.spot, draw.limb, draw.glow

return deep.sparkling({ "#ffe98f", "#a0ffb0" }, {
  id = 656, name = "灵鹿", score = 80, about = "鹿角上住着整个春天。",
  rooms = { 13 }, length = 270, height = 170, glitters = true, beat = 0.9, wave = 0.02,
  picture = creatures.beast { skin = { "#ffe8a8", "#fff8e0", "#70480c" }, girth = 27, paws = "#d8a040", tail = spot(8, 0, 12, 7, "#fff"), marks = builds.speckles(26, 3.5, "#e8a830"),
    over = both(limb("M58 12Q44 44 6 62M48 32L60 58M30 50L34 74M34 44L10 40", "#ffd24a", "#70480c", 4) .. glow(60, 58, 10, "#ff90d0") .. glow(34, 72, 9, "#80ffb0") .. glow(6, 62, 10, "#ff90d0")) },
})
