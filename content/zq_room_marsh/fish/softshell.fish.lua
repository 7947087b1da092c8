local builds = require "fish_builds"
local draw = require "fish_art"
local line = draw.line

return {
  id = 352, name = "甲鱼", score = 22, about = "咬住了就不松口。",
  rooms = { 18 }, length = 156, height = 210, beat = 1.4, wave = 0, hit = { 92, -70, 56 },
  picture = builds.turtle { skin = { "#c8c078", "#9a9450", "#38340f" }, shell = { "#7a7438", "#b8b060", "#38340f" },
    marks = builds.speckles(44, 3.5, "#38340f", 0.6) .. line("M44 0H-60", "#38340f", 2, 0.4), over = draw.limb("M94 0H104", "#c8c078", "#38340f", 5) },
}
