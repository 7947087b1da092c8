-- The steel vault in which the robot's bombs are defused, about 1200 by 690, and the gear that turns in it.

local ink = require "ink"
local metal, line, spot, fill, cord, at, both = ink.metal, ink.line, ink.spot, ink.fill, ink.cord, ink.at, ink.both

local WIDTH, HEIGHT, RIM = 1196, 686, 40
local STEEL, PLATE, DARK, BRASS, YELLOW, CYAN, RED = "#8fa4c0", "#31435f", "#26324c", "#ffb52e", "#ffd22e", "#5ff5ff", "#ff4a3a"

-- A rectangle about the origin with its corners cut off.
local function cut(width, height, corner)
  local x, y, c = width / 2, height / 2, corner
  return ("M%g %gH%gL%g %gV%gL%g %gH%gL%g %gV%gZ"):format(c - x, -y, x - c, x, c - y, y - c, x - c, y, c - x, -x, y - c, c - y)
end

local function bolt(x, y) return metal(ink.oval(x, y, 8), STEEL) .. line(("M%g %gh8"):format(x - 4, y), DARK, 2.4) end
local function gear(radius, colour)
  return ink.fan(14, metal(("M-%g -%gH%gL%g -%gH-%gZ"):format(radius * 0.13, radius * 0.86, radius * 0.13, radius * 0.09, radius * 1.08, radius * 0.09), colour)) .. metal(ink.oval(0, 0, radius * 0.92), colour)
    .. ink.fan(6, spot(0, -radius * 0.56, radius * 0.2, radius * 0.2, DARK)) .. line(ink.oval(0, 0, radius * 0.84), ink.dark(colour), 5)
end
local function pipe(path, width) return cord(path, BRASS, width) end
local function lamp(x, y) return ink.glow(x, y, 54, RED, 0.7) .. metal(ink.oval(x, y, 17), STEEL) .. ink.gem(x, y, 11, RED) end

-- What a bomb rests on, where the panel has it.
local function cradle(x, y)
  return at(x, y, 0, fill(ink.box(322, 196, 18), "#0a1122", 0.55) .. metal("M-160 70H160L144 100H-144Z", STEEL, line("M-140 86H140", DARK, 3)) .. both(bolt(138, 84)) .. both(metal("M150 -66H166V74H150Z", STEEL)))
end

local vault = { gear = gear(214, "#4c5f84") }

local frame, room = cut(WIDTH, HEIGHT, 46), cut(WIDTH - 2 * RIM, HEIGHT - 2 * RIM, 26)
local stripes = ink.all(36, function(i) return fill(("M%g -360h30l-720 720h-30Z"):format(i * 60 - 700), "#26242e") end)
local wall = ink.all(7, function(i)
  local x = i * 166 - 664
  return metal(("M%g -300H%gV300H%gZ"):format(x - 80, x + 80, x - 80), PLATE, line(("M%g -210h100M%g -196h100M%g -182h100"):format(x - 50, x - 50, x - 50), DARK, 6)) .. bolt(x - 66, -286) .. bolt(x + 66, -286)
end)

vault.board = metal(frame, YELLOW, stripes) .. line(room, DARK, 12)
  .. ink.within(room, fill(room, DARK) .. wall .. ink.glow(0, 10, 420, "#ff6a2a", 0.5) .. both(at(470, -236, 10, gear(76, BRASS)) .. pipe("M566 -330V-120Q566 -90 536 -90H250", 20) .. pipe("M300 -330V-250", 16))
    .. fill("M-600 196H600V330H-600Z", "#141c30") .. line("M-600 196H600", CYAN, 4, 0.8) .. ink.all(9, function(i) return line(("M%g 200L%g 320"):format(i * 100 - 500, i * 150 - 750), "#3f5a80", 3) end))
  .. line(room, STEEL, 5) .. both(cradle(383, -97) .. cradle(383, 124)) .. both(lamp(560, -306) .. lamp(560, 306)) .. both(bolt(250, 324) .. bolt(250, -324) .. bolt(420, 324) .. bolt(420, -324))

return vault
