local creatures = require "fish_creatures"
local draw = require "fish_art"
local both, fin, line, spot, fan = draw.both, draw.fin, draw.line, draw.spot, draw.fan

return {
  id = 313, name = "海獭", score = 30, about = "套着救生圈，其实水性好得很。",
  rooms = { 4 }, length = 180, height = 140, beat = 1, wave = 0.03, hit = { 98, -80, 46 },
  picture = creatures.beast { skin = { "#a06a3c", "#7a4a26", "#33190a" }, girth = 27, face = spot(84, 0, 26, 30, "#f0dcc0"), tail = fin(fan(52, 20), { "#a06a3c", "#7a4a26", "#33190a" }),
    over = draw.limb("M4 -36Q-14 0 4 36", "#fff", "#7a1408", 20) .. both(line("M1 29Q-2 21 -3 14", "#f5382a", 19) .. line("M92 10l4 14M88 12l-2 14", "#fff", 1)) },
}
