-- Each chip twice: from above for the bet buttons, and at a slant for the piles.

local art = require "art"
local holdem = require "holdem"
local ring, text = holdem.ring, holdem.text

local CHIPS = {
  { 20, "#8d9db3" }, { 50, "#22b8c8" }, { 100, "#2d7ff2" }, { 200, "#2fae3e" }, { 500, "#9a4ef0" }, { 1000, "#e8342f" },
  { 2000, "#f07a1a" }, { 5000, "#2a2f48" }, { 10000, "#e0489a" }, { 20000, "#12808a" }, { 50000, "#8a4a1c" },
  { 100000, "#d8a010" }, { 200000, "#5a2fb0" }, { 300000, "#8a1020" },
}

-- With a radius of 40.
local function disc(colour)
  return ring(0, 0, 40, ('fill="%s" stroke="$night" stroke-width="1.5"'):format(colour))
    .. ring(0, 0, 35, 'fill="none" stroke="#fff" stroke-width="8.5" stroke-dasharray="11 16.49" stroke-dashoffset="5.5"')
end

local function face(colour)
  return disc(colour) .. art.goldGradient .. art.down("inlay", { "#fff", "#f3e6c4" }) .. art.down("shine", { { "#fff", 0.3 }, { "#fff", 0 }, { "#000", 0.18 } })
    .. ring(0, 0, 39, 'fill="url(#shine)"') .. ring(0, 0, 27, 'fill="url(#inlay)" stroke="url(#gold)" stroke-width="3"')
end

local function amount(value, colour, y, times)
  local words = value < 10000 and tostring(value) or value // 10000 .. "万"
  return text(words, 0, y, times * (#words > 3 and 20 or 25), colour)
end

local function slanted(y, drawing) return ('<g transform="translate(0 %g) scale(0.56 0.44)">%s</g>'):format(y, drawing) end

local pictures = {}
for _, chip in ipairs(CHIPS) do
  local value, colour = table.unpack(chip)
  local shade = ring(0, 0, 40, 'fill="#000" opacity="0.35"')
  pictures["kxdz_chip_" .. value] = holdem.picture(88, 88, ring(0, 3, 41, 'fill="#000" opacity="0.35"') .. face(colour) .. amount(value, colour, 0, 1))
  pictures["kxdz_point_chip_" .. value] = holdem.picture(48, 44,
    slanted(3.5, shade) .. slanted(1.5, disc(colour) .. shade) .. slanted(-3, face(colour)) .. amount(value, colour, -3, 0.56))
end
return pictures
