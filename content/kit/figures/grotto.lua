-- A grotto of the sea, where shells are shown.

local ink = require "ink"
local shell = require "shell"

local grotto = {}

local function coral(x, y, size, colour)
  local branch = ink.cord("M0 0Q-6 -40 -34 -66M-12 -40Q8 -60 6 -104M0 -20Q26 -50 44 -84M-22 -58Q-30 -84 -20 -106M28 -56Q50 -60 66 -52", colour, 11)
  return ink.at(x, y, 0, branch, size)
end

-- Wavy blades that spread from one root.
local function weed(x, y, length, colour)
  return ink.all({ -22, 18, -6, 8 }, function(turn, i)
    local l = length * (0.7 + 0.1 * i)
    return ink.at(x, y, turn, ink.solid(ink.blob(("-9,0 -14,%g 2,%g -8,%g 0,%g! 9,%g 18,%g 4,%g 11,0"):format(-l * 0.3, -l * 0.58, -l * 0.8, -l, -l * 0.78, -l * 0.52, -l * 0.28)), colour, ink.line(("M0 0Q-4 %g 6 %g"):format(-l * 0.4, -l * 0.8), ink.light(colour), 2, 0.6)))
  end)
end

-- About 980 by 590, in a golden frame that is set with pearls.
function grotto.scene()
  local inside = ink.even "0,-280 250,-272 420,-226 470,-90 474,110 466,228 410,274 0,278"
  local beams = ink.all(6, function(i) return ink.fill(("M%d -290L%d 300H%dZ"):format(i * 120 - 420, i * 190 - 760, i * 190 - 600), "#d9fffb", 0.1) end)
  local rocks = ink.all(7, function(i) return ink.solid(ink.oval(i * 136 - 544, -268 + i % 2 * 16, 92, 54 + i % 3 * 14), i % 2 == 0 and "#1d6f8f" or "#2a86a0") end)
  local sand = ink.fill(ink.oval(0, 292, 560, 150), "#d8b878") .. ink.fill(ink.oval(0, 306, 520, 140), "#f3dca4") .. ink.all(5, function(i) return ink.line(("M%d %dq40 -12 80 0t80 0"):format(i * 170 - 590, 222 + i % 2 * 26), "#cfae70", 3, 0.7) end)
  local garden = ink.both(weed(430, 256, 230, "#2fb47a") .. coral(380, 252, 0.9, "#ff7a8a") .. coral(430, 262, 1.1, "#c86bff"))
  local scene = ink.wash(inside, "#35d0d0", "#12408f") .. beams .. rocks .. sand .. garden
  local pearls = ink.both(ink.all({ { 60, -279 }, { 160, -277 }, { 254, -271 }, { 344, -254 }, { 420, -220 }, { 452, -150 }, { 468, -70 }, { 472, 20 }, { 472, 110 }, { 460, 200 } }, function(place) return ink.at(place[1], place[2], 0, shell.pearl(11, "#fff2fb")) end))
  return ink.within(inside, scene) .. ink.line(inside, ink.edge(ink.GOLD), 22) .. ink.line(inside, ink.GOLD, 15) .. ink.line(inside, "#fff4c0", 4) .. pearls
end

-- For a shell to lie on, about 220 by 104.
grotto.stage = ink.solid(ink.even "0,-22! 92,-22! 104,44! 0,50!", "#2a8fb4", ink.all(5, function(i) return ink.line(("M%d -20L%d 48"):format(i * 34 - 102, i * 39 - 117), "#1a6a92", 3, 0.7) end) .. ink.line("M-110 40Q0 52 110 40", ink.GOLD, 8))
  .. ink.solid(ink.oval(0, -22, 100, 27), "#8ff0e4", ink.spot(0, -22, 74, 17, "#e6fffb", 0.7)) .. ink.line(ink.oval(0, -22, 100, 27), ink.GOLD, 5)

return grotto
