local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local parts = require "machine_parts"
local both, spot, repeated = draw.both, draw.spot, draw.repeated

return deep.fish {
  id = 1219, name = "黄铜潜艇鲸", score = 110, about = "肚子里住着十二个水手。",
  rooms = { 17 }, length = 350, height = 130, glitters = true, beat = 1.3, wave = 0.07, hit = { 100, -84, 34 },
  picture = builds.bigSwimmer { side = builds.WHALE, skin = { "#f0b030", "#fff0a8", "#503008" }, smooth = true, eye = { 80, 22, "#5ff5ff" },
    marks = parts.seams(64, 30, -4, -38) .. both(repeated(-20, 50, 34, function(x) return spot(x + 2, 17, 6, 6, "#503008") .. spot(x + 2, 17, 4.5, 4.5, "#80f0ff") end)), over = parts.cog(48, 11, "#e0e8f0") },
}
