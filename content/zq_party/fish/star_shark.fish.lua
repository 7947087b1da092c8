local art = require "art"
local builds = require "fish_builds"
local costumes = require "costumes"
local draw = require "fish_art"
local both, inked = draw.both, draw.inked

return {
  id = 872, name = "巨星金鲨", score = 100, about = "一身亮片，走到哪儿都是压轴。",
  rooms = { 15 }, glitters = true, length = 300, height = 120, beat = 1.2, hit = { 98, -84, 26 },
  picture = builds.bigSwimmer { side = builds.SHARK, skin = { "#ffd24a", "#fff3b0", "#6b3505" }, eye = { 76, 12 }, finTip = "#ff8a1a",
    marks = costumes.sequins(-70, 46, { "#fff", "#ff9a2b", "#fff3b0" }, 6), over = both(inked(art.starPath(76, 12, 11, 5.5, 5), "#ff4aa0", "#fff", 1.2)) },
}
