local builds = require "fish_builds"
local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, fin, placed, line, fan, repeated = draw.both, draw.fin, draw.placed, draw.line, draw.fan, draw.repeated

return {
  id = 364, name = "娃娃鱼", score = 40, about = "叫起来像个娃娃，其实已经一百岁了。",
  rooms = { 25 }, length = 250, height = 110, beat = 1.3, wave = 0.07, hit = { 98, -88, 28 },
  picture = creatures.lizard { skin = { "#f59aa0", "#ffd8d0", "#7a2a3a" }, head = { { 100, 0 }, { 92, 19 }, { 68, 25 }, { 48, 16 }, { 44, 0 } }, eye = { 84, 14, 3.6 },
    marks = builds.speckles(40, 3, "#c8506a", 0.7),
    over = both(repeated(95, 145, 25, function(degrees) return placed(58, 20, degrees, fin(fan(24, 10), { "#f0508c", "#ff9ac0", "#7a2a3a", rim = 1 })) end)) .. line("M93 -9Q98 0 93 9", "#7a2a3a", 1.2) },
}
