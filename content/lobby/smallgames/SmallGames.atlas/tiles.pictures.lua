-- The tiles of the small games: a scene each, and what moves in front of it.

local art = require "art"
local draw = require "fish_art"
local figures = require "game_figures"
local tile = require "tile_art"
local at, coral, inked, join, weed = tile.at, tile.coral, tile.inked, tile.join, tile.weed
local shape, line, spot = draw.shape, draw.line, draw.spot

local WIDTH, HEIGHT, ROW_WIDTH = 304, 252, 964

local function scene(water, scenery, width) return tile.card(width or WIDTH, HEIGHT, water, scenery) end
local function ground(rise, colour) return tile.ground(WIDTH, HEIGHT, rise, colour) end

local function aquarium()
  local castle = inked("M-30 0V-52H-36V-68H-26V-60H-18V-68H-8V-40H8V-84H2L20 -112L38 -84H32V0Z", "#ffc7dd", "#b8527e")
    .. inked("M2 -84L20 -112L38 -84Z", "#ff6f9c", "#b8527e") .. shape("M-8 0V-16A9 9 0 0 1 10 -16V0ZM16 -58V-68A4 4 0 0 1 24 -68V-58Z", "#7a2c58")
  return ground(92, "#2fb5d8") .. at(236, 186, 0.95, castle) .. at(26, 200, 1.05, weed "#25b36b") .. at(286, 200, 0.85, weed "#6fdc5a")
    .. at(66, 196, 0.85, coral("#ff7a59", "#ffd0b8")) .. ground(70, "#ffe3a1") .. at(112, 186, 0.7, tile.starfish "#ff5a8d", 15)
end

local function lantern()
  return line("M0 -40V-16M0 16V34", "#ffd24a", 2) .. draw.glow(0, 0, 40, "#ffb060") .. inked("M0 -16a19 16 0 1 0 0.1 0Z", "#f4402f", "#8a1010", 1.5)
    .. line("M0 -16Q-13 0 0 16Q13 0 0 -16", "#ffb070", 1.2) .. line("M-7 -16H7M-7 16H7", "#ffd24a", 4)
end

local function teaHouse()
  return at(34, 48, 1, lantern()) .. at(270, 48, 1, lantern()) .. spot(152, 250, 220, 82, "#6b2a0c") .. spot(152, 252, 206, 74, "#b8621e")
    .. at(44, 196, 0.8, tile.coins(8, 80, 40)) .. at(262, 196, 0.8, tile.coins(8, 80, 40))
end

local function chips(count, colour)
  return join(count, function(i)
    return at(0, -7 * i, 1, inked("M-24 0V7A24 10 0 0 0 24 7V0Z", colour, palette.night, 1.2) .. line("M-15 9V14M0 11V16M15 9V14", "#fff", 4)
      .. inked("M0 -10a24 10 0 1 0 0.1 0Z", colour, palette.night, 1.2)
      .. '<ellipse rx="17" ry="6.5" fill="none" stroke="#fff" stroke-width="2.5" stroke-dasharray="7 5"/>')
  end)
end

local function casino()
  return spot(152, 236, 230, 108, "#4a2208") .. spot(152, 238, 216, 98, "#12874f") .. '<ellipse cx="152" cy="240" rx="190" ry="82" fill="none" stroke="#ffe9a0" stroke-opacity="0.6" stroke-width="2"/>'
    .. at(40, 176, 1, chips(7, "#e0233a")) .. at(76, 190, 1, chips(3, "#2d7ff2")) .. at(264, 176, 1, chips(6, "#39425e")) .. at(232, 192, 1, chips(3, "#ffb22b"))
end

local stalactites = shape("M0 0H304V46L288 88L272 40L250 60L232 26L196 36L176 16L130 30L104 18L78 56L58 34L34 96L18 50L0 70Z", "#2a1068")

local function cave()
  return stalactites .. ground(84, "#351478") .. at(58, 190, 1, tile.coins(12, 110, 50)) .. at(248, 190, 1, tile.coins(12, 110, 50))
    .. at(40, 142, 1, figures.stone(4, 21, "blue"), -14) .. at(266, 140, 1, figures.stone(3, 24, "orange"), 16)
end

-- The same cave along the whole row, with a hoard on either side of the figure.
local function hall()
  local function heap(x, width, height)
    local path = ("M%g 252Q%g %g %g %gQ%g %g %g 252Z"):format(x - width, x - width / 2, 252 - height, x, 252 - height, x + width / 2, 252 - height, x + width)
    return inked(path, "url(#heap)", "#8a4a08") .. at(x, 238, 1, tile.coins(math.floor(width / 5), width * 1.5, height - 12))
  end
  local crystals = at(318, 214, 1, inked("M-16 0L-24 -60L-8 -84L6 -58L4 0Z", "#c86bff", "#4a148a") .. inked("M0 0L8 -44L24 -58L32 -38L22 0Z", "#ff8ae0", "#7a1470") .. line("M-12 -56L-8 -8M20 -44L14 -6", "#fff", 3, 0.6))
  local hoard = crystals .. heap(238, 96, 70) .. heap(88, 130, 108)
    .. at(52, 112, 1, figures.stone(6, 34, "blue"), -16) .. at(142, 104, 1, figures.stone(8, 42, "green"), 8)
    .. at(238, 158, 1, figures.stone(5, 32, "orange"), 14)
  return art.down("heap", { "#ffe08a", "#f0a424", "#a85a0c" }) .. join(4, function(i) return at(WIDTH * (i - 1) - 120, 0, 1, stalactites) end)
    .. tile.ground(ROW_WIDTH, HEIGHT, 84, "#351478") .. hoard .. ('<g transform="translate(%g 0) scale(-1 1)">%s</g>'):format(ROW_WIDTH, hoard)
end

local function figure(game) return art.svg(280, 190, figures[game]) end

return {
  szg = scene({ "#d8fff6", "#4fdcf0", "#1683d8" }, aquarium()),
  szg_figure = figure "szg",
  kxddz = scene({ "#ffe2a0", "#f5682a", "#a81c30" }, teaHouse()),
  kxddz_figure = figure "kxddz",
  dzpk = scene({ "#b8e6ff", "#2d6fd8", "#0c2a78" }, casino()),
  dzpk_figure = figure "dzpk",
  lhdb = scene({ "#f0c8ff", "#8a46e0", "#2c1280" }, cave()),
  lhdb_wide = scene({ "#f0c8ff", "#8a46e0", "#2c1280" }, hall(), ROW_WIDTH),
  lhdb_figure = figure "lhdb",
  zzmj = scene({ "#d8ffb8", "#45cf86", "#12888a" }, ground(70, "#0e6a62")),
  zzmj_figure = figure "zzmj",
  yzzj = scene({ "#fff3b0", "#ffb22b", "#d9601a" }, ground(70, "#8a3c0c")),
  yzzj_figure = figure "yzzj",
}
