local builds = require "fish_builds"
local deep = require "deep_fish"
local draw = require "fish_art"
local glow = draw.glow

return deep.fish {
  id = 1016, name = "熔岩龟", score = 28, about = "背着一座小火山。",
  rooms = { 19 }, length = 200, height = 190, beat = 1.6, wave = 0, hit = { 92, -70, 56 },
  picture = builds.turtle { skin = { "#f08838", "#ffd080", "#501808" }, shell = { "#ff9020", "#ffd040", "#501008" }, plates = { "#684048", "#ffc030", "#98606a" }, over = glow(-8, 0, 26, "#ff7a1a") },
}
