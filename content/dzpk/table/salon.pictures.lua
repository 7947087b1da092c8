-- The salon of a sunken liner, and the table that stands in it. Places count from the top left of the screen.

local art = require "art"
local deck = require "deck"
local draw = require "fish_art"
local holdem = require "holdem"
local tile = require "tile_art"
local shape, line, spot, at, join, box, text = draw.shape, draw.line, draw.spot, tile.at, tile.join, holdem.box, holdem.text

local WALL_FOOT = 300

local function arch(halfWidth, top) return ("M-%d %dV%dA%d %d 0 0 1 %d %dV%dZ"):format(halfWidth, 250, top + halfWidth, halfWidth, halfWidth, halfWidth, top + halfWidth, 250) end

-- A window on the reef.
local function window(x, halfWidth, top, view)
  local pane = arch(halfWidth, top)
  local rays = join(4, function(i) return shape(("M%d 0h22l70 260h-46Z"):format(i * 62 - 220), "url(#ray)") end)
  return at(x, 0, 1, draw.glow(0, 150, halfWidth * 1.7, "#1f78d8") .. shape(pane, "url(#sea)") .. draw.within(pane, rays .. view)
    .. line(pane, palette.bronze, 13) .. line(pane, "url(#gold)", 8))
end

local function reef(side)
  local shoal = join(7, function(i)
    return at(side * (i * 19 - 84), 92 + i * 37 % 46, 0.8, shape("M-9 0Q0 -7 8 0L14 -5V5L8 0Q0 7 -9 0Z", "#0f5cb0", 'opacity="0.6"'))
  end)
  return shoal .. at(-62 * side, 256, 0.95, tile.weed "#12907c") .. at(70 * side, 256, 0.7, tile.weed "#0f7a78")
    .. at(30 * side, 254, 0.85, tile.coral("#f0608a", "#ffb0c4")) .. at(-24 * side, 258, 0.6, tile.coral("#ff9a3c", "#ffd9a0"))
end

local function column(x)
  return at(x, 0, 1, box(0, WALL_FOOT / 2, 40, WALL_FOOT, 0, 'fill="url(#marble)"') .. line("M-10 30V280M0 30V280M10 30V280", palette.night, 1.5, 0.35)
    .. join({ 22, 284 }, function(y) return box(0, y, 54, 14, 4, 'fill="url(#gold)" stroke="$bronze"') end)
    .. draw.glow(0, 104, 62, "#ffd98a") .. tile.inked("M-15 112Q0 138 15 112Z", "url(#gold)", palette.bronze, 1.2) .. spot(0, 104, 11, 11, "#fffbe6"))
end

local function carpet()
  return ('<rect y="%d" width="1280" height="420" fill="url(#carpet)"/>'):format(WALL_FOOT) .. join(8, function(row)
    local y, size = WALL_FOOT + row * 22 + row * row * 3.6, 0.5 + row * 0.09
    return join(25, function(i) return at(640 + (i - 13 + row % 2 / 2) * 104 * size, y, size, shape("M0 -16L30 0L0 16L-30 0Z", "none", 'stroke="#ffd24a" stroke-width="2" opacity="0.13"')) end)
  end)
end

local hall = art.svg(1280, 720, art.goldGradient .. art.down("wall", { "#071a48", "#10307a" }) .. art.down("carpet", { "#241456", "#3a1660", "#1c0c3c" })
  .. art.down("sea", { "#7fe6ff", "#2aa6ee", "#1560c0" }) .. art.down("ray", { { "#fff", 0.4 }, { "#fff", 0 } })
  .. art.across("marble", { "#2c58a8", "#86b4ec", "#3a68b8", "#1c3c84" }) .. art.radial("dusk", { { "#010816", 0 }, { "#010816", 0 }, { "#010816", 0.75 } })
  .. '<rect width="1280" height="720" fill="url(#wall)"/>' .. carpet()
  .. window(640, 128, 14, "") .. window(338, 88, 44, reef(1)) .. window(942, 88, 44, reef(-1)) .. window(76, 88, 44, reef(-1)) .. window(1204, 88, 44, reef(1))
  .. box(640, WALL_FOOT - 6, 1280, 12, 0, 'fill="#081640"') .. line("M0 288H1280", palette.amber, 2, 0.7) .. join({ 207, 470, 810, 1073 }, column)
  .. spot(640, 330, 900, 560, "url(#dusk)"))

-- The table has a sheet of its own, 1100 by 480, with room for its shadow below.
local function oval(inset, attributes, drop) return box(550, 228 + (drop or 0), 1030 - 2 * inset, 404 - 2 * inset, 202 - inset, attributes) end

local slots = join(5, function(i) return box(550 + 80 * (i - 3), 173, 68, 91, 7, 'fill="#023a30" fill-opacity="0.28" stroke="#bff5d8" stroke-opacity="0.3" stroke-width="1.5"') end)
local suits = join(4, function(i) return at(550 + ({ -128, -100, 80, 108 })[i], 240, 0.32, deck.suit(i - 1)) end)

local felt = art.svg(1100, 480, art.goldGradient .. art.blur("soft", 9) .. art.radial("felt", { "#22b48c", "#12906f", "#086050" })
  .. art.down("leather", { "#a85a2a", "#7a3416", "#5a220e" })
  .. oval(-6, 'fill="#000" opacity="0.55" filter="url(#soft)"', 24) .. oval(0, 'fill="#2c0f06"', 14) .. oval(0, 'fill="url(#leather)" stroke="#2c0f06" stroke-width="2"')
  .. oval(7, 'fill="none" stroke="#ffc890" stroke-width="3" opacity="0.3"') .. oval(14, 'fill="none" stroke="#ffd9a0" stroke-dasharray="6 6" opacity="0.5"')
  .. oval(24, 'fill="url(#gold)" stroke="$bronze" stroke-width="1.5"') .. oval(29, 'fill="url(#felt)" stroke="#033a30" stroke-width="2"')
  .. oval(36, 'fill="none" stroke="#022a22" stroke-width="10" opacity="0.4" filter="url(#soft)"')
  .. oval(62, 'fill="none" stroke="$gold" stroke-width="2" opacity="0.35"') .. slots
  .. '<g opacity="0.3">' .. text("德州扑克", 550, 250, 30, palette.cream) .. suits .. "</g>")

return { dzpk_hall = hall, dzpk_table = felt }
