-- The hall in which the hammer is auctioned, as large as the screen but for a rim, and the rails behind which the bidders stand.

local ink = require "ink"
local solid, metal, line, fill, cord, at, both, box = ink.solid, ink.metal, ink.line, ink.fill, ink.cord, ink.at, ink.both, ink.box

local WIDTH, HEIGHT, TOP = 1220, 696, -348
local STAGE = -18 -- where its boards end
local VIOLET, WOOD, GOLD, WALL = "#7a2fb0", "#a85a2a", ink.GOLD, "#1d5a6a"

-- So many folds hang side by side.
local function folds(count, width, height, colour)
  local fold = width / count
  return ink.all(count, function(i)
    local x = (i - 1) * fold - width / 2
    return solid(("M%g 0h%gq7 %g 0 %gh-%gq-7 -%g 0 -%gZ"):format(x, fold + 2, height / 2, height, fold + 2, height / 2, height), i % 2 == 0 and colour or ink.dark(colour, 0.35))
  end)
end

-- A bow of cloth between two points, with a fringe.
local function swag(x, width, depth)
  local w = width / 2
  local cloth = ("M%g 0H%gQ%g %g 0 %gQ%g %g %g 0Z"):format(-w, w, w * 0.7, depth, depth, -w * 0.7, depth, -w)
  local hem = ("M%g 2Q%g %g 0 %gQ%g %g %g 2"):format(w, w * 0.7, depth, depth, -w * 0.7, depth, -w)
  return at(x, 0, 0, solid(cloth, VIOLET, ink.all(3, function(i) return line(("M%g 0Q0 %g %g 0"):format(-w * (1 - i * 0.2), depth * (1.5 - i * 0.36), w * (1 - i * 0.2)), ink.dark(VIOLET, 0.7), 4, 0.6) end)) .. line(hem, ink.edge(GOLD), 12) .. line(hem, GOLD, 8) .. line(hem, "#fff0a8", 2))
end
local function tassel(x, y) return at(x, y, 0, cord("M0 -22V4", GOLD, 4) .. metal(ink.oval(0, 6, 9), GOLD) .. solid("M-8 12H8L12 46H-12Z", GOLD, line("M-4 14L-6 44M0 14V44M4 14L6 44", ink.dark(GOLD), 2))) end

local function pillar(x) return at(x, 0, 0, metal("M-25 -330H25V-40H-25Z", "#c8b48a", line("M-11 -330V-40M4 -330V-40M16 -330V-40", "#7a6a50", 3, 0.7)) .. metal("M-36 -62H36V-34H-36Z", GOLD) .. metal("M-34 -258H34L28 -236H-28Z", GOLD)) end
local function niche(x) return at(x, 0, 0, ink.wash("M-66 -44V-196Q0 -268 66 -196V-44Z", "#2f8a90", "#123a4c") .. line("M-66 -44V-196Q0 -268 66 -196V-44", GOLD, 5)) end

local hall = { SIZE = { WIDTH + 8, HEIGHT + 8 }, RAIL = { 1140, 78 } }

local inside = box(WIDTH - 28, HEIGHT - 28, 22)
local boards = ("M-620 -76H620V%gH-620Z"):format(STAGE)
local stage = ink.wash(boards, "#d88a48", WOOD) .. ink.within(boards, ink.all(17, function(i) return line(("M%g -76L%g %g"):format(i * 64 - 576, i * 84 - 756, STAGE), "#6a3014", 3, 0.7) end))
  .. metal(("M-620 %gH620V%gH-620Z"):format(STAGE, STAGE + 26), GOLD) .. ink.all(25, function(i) return ink.gem(i * 48 - 624, STAGE + 13, 6, i % 2 == 0 and "#fff4c0" or "#ff8a4a") end)
local wall = ink.wash(box(WIDTH, HEIGHT, 0), WALL, "#0c2030") .. ink.all(36, function(i) return at(i % 12 * 104 - 572 + i // 12 % 2 * 52, i // 12 * 78 - 290, 45, line(box(26, 26, 4), "#5fc0b8", 3, 0.3)) end)
local parterre = ink.wash(("M-620 %gH620V360H-620Z"):format(STAGE + 26), "#4a1a5a", "#1c0a2a") .. ink.glow(0, STAGE + 60, 560, "#c86ad0", 0.35)

hall.board = metal(box(WIDTH, HEIGHT, 34), GOLD) .. ink.within(inside, wall .. both(niche(250) .. niche(480)) .. niche(0) .. both(pillar(126) .. pillar(366)) .. parterre .. stage
    .. both(at(560, TOP, 0, folds(5, 130, 290, VIOLET)) .. at(556, -118, 0, metal("M-74 -12Q0 8 74 -16V6Q0 30 -74 10Z", GOLD)) .. tassel(500, -96))
    .. at(0, TOP + 10, 0, both(swag(508, 220, 96) .. swag(306, 210, 84)) .. swag(0, 430, 74)) .. both(tassel(204, TOP + 36) .. tassel(408, TOP + 36)))
  .. line(inside, ink.edge(GOLD), 5) .. both(ink.jewel(WIDTH / 2 - 22, TOP + 22, 8, "#35d49a") .. ink.jewel(WIDTH / 2 - 22, -TOP - 22, 8, "#35d49a"))

hall.rail = solid("M-566 -28H566V32H-566Z", VIOLET, ink.all(12, function(i) return line(("M%g 12q24 -24 48 0t48 0"):format(i * 94 - 658), GOLD, 4, 0.8) end) .. line("M-566 26H566", GOLD, 5)) .. at(0, -29, 0, metal(box(1138, 16, 7), GOLD)) .. ink.all(7, function(i) return ink.jewel(i * 187 - 748, 2, 8, "#35d49a") end)

hall.lamp = cord("M0 -60V-30", GOLD, 4) .. metal("M-30 -28H30L22 -16H-22Z", GOLD) .. solid(ink.even "0,-18! 24,-16! 30,6 18,26! 0,28!", "#fff0b0", ink.glow(0, 4, 30, "#ffb52e", 0.9) .. line("M-10 -16L-12 26M10 -16L12 26", GOLD, 3)) .. metal("M-18 26H18L8 38H-8Z", GOLD) .. ink.gem(0, 44, 6, "#35d49a")

return hall
