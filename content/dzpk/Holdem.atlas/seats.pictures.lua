-- The heads of the players, their frames, and the marks at a seat.

local art = require "art"
local draw = require "fish_art"
local holdem = require "holdem"
local portraits = require "portraits"
local tile = require "tile_art"
local shape, line, spot, picture, box, text = draw.shape, draw.line, draw.spot, holdem.picture, holdem.box, holdem.text

local WIDTH, HEIGHT = table.unpack(holdem.SEAT)

-- In the order of the heads' numbers, which also choose the voices.
local HEADS = { "man01", "man02", "woman02", "woman01", "man03", "woman03" }

local function head(portrait)
  return picture(100, 100, art.down("sky", portrait.sky) .. '<clipPath id="window">' .. box(0, 0, 94, 94, 9, "") .. '</clipPath><g clip-path="url(#window)">'
    .. box(0, 0, 96, 96, 0, 'fill="url(#sky)"') .. '<g transform="translate(-48 -48)">' .. portrait.figure .. "</g></g>")
end

local function backing(shades) return picture(100, 100, art.down("sky", shades) .. box(0, 0, 97, 97, 10, 'fill="url(#sky)" stroke="$gold" stroke-width="2"')) end

local pictures = {
  kxdz_icon_manbg = backing { "#9ff0ff", "#2d7ff2" },
  kxdz_icon_womanbg = backing { "#ffe0f0", "#f06ab0" },
  seat = picture(WIDTH, HEIGHT, art.goldGradient .. art.down("plate", { palette.sea, palette.night })
    .. box(0, 0, WIDTH - 3, HEIGHT - 3, 15, 'fill="url(#plate)" stroke="url(#gold)" stroke-width="2"')),
  hand_tray = picture(112, 104, art.goldGradient .. art.radial("felt", { "#5ff0b0", "#18a070", "#0a5a44" }) .. box(0, 0, 108, 100, 10, 'fill="url(#felt)" stroke="url(#gold)" stroke-width="2.5"')),
  clock = picture(WIDTH + 12, HEIGHT + 12, box(0, 0, WIDTH + 3, HEIGHT + 3, 18, 'fill="none" stroke="#fff" stroke-width="8"')),

  ready = picture(110, 44, line("M-46 1L-38 10L-24 -10", "#0c4d12", 10) .. line("M-46 1L-38 10L-24 -10", "#b9f76b", 5.5) .. text("准备", 16, 0, 28, "#d8ffa0", { rim = "#0c4d12" })),
  watching = picture(96, 28, box(0, 0, 95, 27, 8, 'fill="$night" opacity="0.8"') .. text("旁观中", 0, 0, 19, palette.foam)),
  offline = picture(44, 44, holdem.ring(0, 0, 20, 'fill="#c21f2a" stroke="#fff" stroke-width="2"')
    .. line("M-12 -4Q0 -15 12 -4M-7 2Q0 -4 7 2", "#fff", 3) .. spot(0, 8, 2.6, 2.6, "#fff") .. line("M-12 12L12 -12", "#c21f2a", 6) .. line("M-12 12L12 -12", "#fff", 2.4)),
  speech = picture(64, 52, tile.inked("M-16 -22H16Q29 -22 29 -9V-2Q29 11 16 11H-6L-22 24L-18 11Q-29 9 -29 -2V-9Q-29 -22 -16 -22Z", "#fff", palette.deep, 2)
    .. tile.join({ -13, 0, 13 }, function(x) return spot(x, -5, 3.8, 3.8, palette.sea) end)),
  arrow = picture(56, 56, art.goldGradient .. tile.inked("M-11 -25H11V-2H24L0 25L-24 -2H-11Z", "url(#gold)", palette.bronze, 2.5) .. shape("M-7 -21H-1V2H-13L-7 0Z", "#fff", 'opacity="0.45"')),
}

for i, name in ipairs(HEADS) do pictures["kxdz_icon_" .. i] = head(portraits[name]) end
for type, hand in ipairs(holdem.hands) do
  if hand.pays then
    pictures["kxdz_head_caijin_" .. type] = picture(96, 30, text(hand.name, 0, 0, utf8.len(hand.name) > 3 and 17 or 22, palette.gold, { rim = palette.bronze }))
  end
end
return pictures
