local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, fin, placed, line, fan = draw.both, draw.fin, draw.placed, draw.line, draw.fan

return {
  id = 338, name = "鸳鸯", score = 20, about = "打扮得最花哨的水鸟。",
  rooms = { 10 }, length = 156, height = 200, beat = 0.9, wave = 0, hit = { 86, -70, 60 },
  picture = creatures.bird { skin = { "#7a3a8c", "#c87a3a", "#2a1420" }, head = { "#1f9a7a", "#fff3dc", "#2a1420" }, wings = "#f5902a", tips = "#1f6ad0", beak = "#f0303a",
    marks = both(line("M28 4L22 20M20 4L14 22", "#fff", 2.5)),
    tail = function(swing) return placed(-34, 0, 180 + 6 * swing, fin(fan(46, 34), { "#3a2a4a", "#fff3dc", "#2a1420" }, true)) end },
}
