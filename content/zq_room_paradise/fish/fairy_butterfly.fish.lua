local creatures = require "fish_creatures"
local draw = require "fish_art"
local fin, placed, spot, fan = draw.fin, draw.placed, draw.spot, draw.fan

local function wing(length, width, colour)
  return fin(fan(length, width), { "#ffe96a", colour, "#3a1468", rim = 3.5 }, true) .. spot(length * 0.7, 0, 13, 13, "#3a1468") .. spot(length * 0.7, 0, 9, 9, "#8ff0ff")
end

return {
  id = 525, name = "彩蝶", score = 8, about = "从王母的花园里偷跑出来的。",
  rooms = { 26 }, length = 104, height = 220, beat = 0.5, wave = 0, hit = { 84, -46, 76 },
  picture = creatures.insect { skin = { "#5a2a9c", "#8a5ae0", "#24084a" }, length = 56, front = wing(98, 80, "#ff4fb0"), hind = placed(0, 0, 22, wing(84, 62, "#9a5af5")) },
}
