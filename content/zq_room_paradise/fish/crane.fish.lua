local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, fin, placed, line, spot, fan = draw.both, draw.fin, draw.placed, draw.line, draw.spot, draw.fan

return {
  id = 526, name = "仙鹤", score = 45, about = "丹顶白羽，是仙人的坐骑。",
  rooms = { 26 }, length = 240, height = 200, beat = 1.5, wave = 0, hit = { 96, -60, 62 },
  picture = creatures.bird { skin = { "#ffffff", "#e8ecf8", "#3a3a5a" }, head = { "#2a2a3c", "#fff", "#14141f" }, neck = 22, wings = "#ffffff", tips = "#24243a", beak = "#e8c050",
    over = spot(2, 0, 7, 5, "#f0241e"),
    tail = function(swing) return both(line(("M-30 4L-96 %gl-10 4m10 -4l-11 -2"):format(7 + 2 * swing), "#3a3a4a", 2.4)) .. placed(-32, 0, 180, fin(fan(36, 32), { "#fff", "#24243a", "#3a3a5a" }, true)) end },
}
