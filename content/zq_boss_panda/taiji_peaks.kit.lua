-- Where the panda teaches: peaks above the clouds at dawn, between canes of bamboo. As large as the screen.

local ink = require "ink"
local line, spot, cord, at = ink.line, ink.spot, ink.cord, ink.at

local WIDTH, HEIGHT = 1280, 720
local SUN_Y = -30

-- Steep rocks with round heads: { x, top, half width }.
local function range(peaks, foot, top, bottom)
  return ink.all(peaks, function(peak)
    local x, y, w = table.unpack(peak)
    local rock = ink.blob(("%g,%g %g,%g %g,%g %g,%g! %g,%g! %g,%g %g,%g"):format(x, y, x + w * 0.42, y + w * 0.34, x + w * 0.6, y + w * 1.5, x + w, foot, x - w, foot, x - w * 0.66, y + w * 1.3, x - w * 0.4, y + w * 0.3))
    return ink.wash(rock, top, bottom) .. ink.within(rock, line(("M%g %gq%g %g %g %gM%g %gq%g %g %g %g"):format(x + w * 0.1, y + w * 0.3, w * 0.2, w * 0.7, w * 0.1, w * 1.6, x - w * 0.24, y + w * 0.5, w * 0.1, w * 0.6, -w * 0.1, w * 1.3), ink.dark(top, 0.4), 5, 0.4))
  end)
end

-- Thickens downward.
local function mist(y, height) return at(0, y, 0, ink.wash(ink.box(WIDTH, height, 0), "#fff2d4"), { 1, -1 }) end

-- A scroll of cloud, as embroiderers sew it.
local function cloud(x, y, size)
  local shape = "M-70 18Q-104 18 -98 -4Q-90 -24 -66 -18Q-58 -48 -22 -42Q8 -60 32 -34Q66 -42 72 -14Q100 -12 96 6Q92 20 70 18Z"
  return at(x, y, 0, ink.wash(shape, "#fffdf2", "#ffd9a0") .. line(shape, "#e8a04a", 3, 0.7) .. line("M-58 2q-12 -10 -22 0q0 10 12 8M-6 -8q-16 -16 -30 -2q-2 14 14 12M52 -4q-16 -14 -30 0q0 12 14 10", "#e8a04a", 3, 0.6), size)
end

local function cane(x, lean, width, colour)
  local leaves = ink.all(5, function(i) return at(i % 2 == 0 and 6 or -6, i * 128 - 400, i % 2 == 0 and 58 or -64, ink.fan(4, ink.solid(ink.tongue(92, 22, 10), ink.light(colour, 0.12 * (i % 3))), -40, 44)) end)
  return at(x, 0, lean, cord("M0 -420V420", colour, width) .. ink.all(8, function(i) return line(("M%g %dH%g"):format(-width / 2 - 2, i * 104 - 470, width / 2 + 2), ink.dark(colour, 0.8), 5) end) .. leaves)
end

local grove = ink.both(cane(600, 5, 26, "#3f9a4a") .. cane(540, -3, 18, "#5fba54") .. cane(632, -2, 34, "#2f8040"))

local function bank(y, size, shift) return ink.all(9, function(i) return cloud((i - 5) * 150 * size + shift, y + i % 2 * 16, size) end) end

return ink.framed(ink.wash(ink.box(WIDTH, HEIGHT, 0), "#2f86b8", "#ffd890") .. ink.glow(0, SUN_Y, 620, "#ffc45a", 0.9) .. spot(0, SUN_Y, 290, 290, "#fff0b8", 0.35) .. spot(0, SUN_Y, 258, 258, "#fff6d0", 0.9)
  .. range({ { -470, -170, 74 }, { -390, -40, 52 }, { -296, -90, 50 }, { 326, -120, 62 }, { 410, -20, 54 }, { 492, -210, 80 } }, 300, "#8ac4b8", "#ffe0a8") .. mist(100, 260)
  .. range({ { -556, -60, 84 }, { -440, 60, 70 }, { -330, 130, 58 }, { 356, 110, 62 }, { 452, 20, 76 }, { 570, -70, 92 } }, 380, "#3a8a8a", "#9ac8a0") .. mist(240, 240)
  .. cloud(-262, -262, 0.8) .. cloud(286, -274, 1) .. bank(256, 1.1, -40) .. bank(316, 1.5, 60) .. grove, WIDTH, HEIGHT)
