local builds = require "fish_builds"
local draw = require "fish_art"
local both, line, fan = draw.both, draw.line, draw.fan

return {
  id = 350, name = "大鲶鱼", score = 30, about = "留着长胡子的水寨军师。",
  rooms = { 18 }, length = 210, height = 130, beat = 1.2, hit = { 92, -88, 30 },
  picture = builds.bigSwimmer { side = { { 92, 0 }, { 84, 22 }, { 50, 28 }, { -6, 17 }, { -52, 8 }, { -78, 4, true } }, skin = { "#4a4a6a", "#c8c0b0", "#14142a" }, smooth = true,
    marks = builds.speckles(40, 4, "#24243c", 0.7), tail = fan(30, 34), flipper = fan(38, 22), eye = { 74, 17, "#ffe14a" },
    over = both(draw.limb("M86 14Q108 34 84 48T44 58", "#c8c0b0", "#14142a", 1.2) .. line("M90 6Q104 8 106 18", "#c8c0b0", 1.4)) },
}
