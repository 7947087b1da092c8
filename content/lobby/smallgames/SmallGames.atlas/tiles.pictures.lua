-- The tiles of the small games: a scene each, and what moves in front of it.

local art = require "art"
local deck = require "deck"
local draw = require "fish_art"
local tile = require "tile_art"
local at, coral, inked, join, weed = tile.at, tile.coral, tile.inked, tile.join, tile.weed
local shape, line, spot = draw.shape, draw.line, draw.spot

local WIDTH, HEIGHT = 304, 252

local function scene(water, scenery) return tile.card(WIDTH, HEIGHT, water, scenery) end
local function ground(rise, colour) return tile.ground(WIDTH, HEIGHT, rise, colour) end

-- Cards that turn about a point below them.
local function fan(x, y, scale, step, cards)
  return join(cards, function(card, i)
    return at(x, y, scale, at(-deck.SIZE[1] / 2, -deck.SIZE[2] - 70, 1, card), (i - (#cards + 1) / 2) * step)
  end)
end

local function aquarium()
  local castle = inked("M-30 0V-52H-36V-68H-26V-60H-18V-68H-8V-40H8V-84H2L20 -112L38 -84H32V0Z", "#ffc7dd", "#b8527e")
    .. inked("M2 -84L20 -112L38 -84Z", "#ff6f9c", "#b8527e") .. shape("M-8 0V-16A9 9 0 0 1 10 -16V0ZM16 -58V-68A4 4 0 0 1 24 -68V-58Z", "#7a2c58")
  return ground(92, "#2fb5d8") .. at(236, 186, 0.95, castle) .. at(26, 200, 1.05, weed "#25b36b") .. at(286, 200, 0.85, weed "#6fdc5a")
    .. at(66, 196, 0.85, coral("#ff7a59", "#ffd0b8")) .. ground(70, "#ffe3a1") .. at(112, 186, 0.7, tile.starfish "#ff5a8d", 15)
end

-- A plump goldfish from the side.
local function pet(body, fin, ink)
  return inked("M46 62Q22 18 4 30Q16 46 10 60Q16 76 4 92Q22 102 46 62Z", fin, ink) .. inked("M62 34Q70 4 100 8Q98 20 108 28Z", fin, ink)
    .. art.down("pet" .. body:sub(2), { body, body, "#fff3d0" }) .. inked("M38 62Q50 22 96 22Q140 24 142 62Q140 102 96 102Q50 102 38 62Z", "url(#pet" .. body:sub(2) .. ")", ink, 2.5)
    .. line("M62 46q7 8 0 16q7 8 0 16M76 38q7 8 0 16", "#fff", 2.5, 0.6) .. inked("M90 72Q66 76 68 96Q90 98 96 76Z", fin, ink)
    .. inked("M114 38a14 15 0 1 0 0.1 0Z", "#fff", ink) .. spot(117, 54, 8, 9.5, palette.night) .. spot(114, 50, 3.2, 3.2, "#fff")
    .. spot(108, 76, 7, 4.5, "#ff6f8a", 0.7) .. line("M124 78Q132 82 137 73", ink, 2.5)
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

-- A cut stone with so many corners, about the origin.
local function stone(corners, radius, gloss)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  local function corner(i, share) return ("%.1f %.1f"):format(share * radius * math.sin(2 * math.pi * i / corners), -share * radius * math.cos(2 * math.pi * i / corners)) end
  local function ring(share) return "M" .. table.concat(each(corners, function(i) return corner(i, share) end), "L") .. "Z" end
  return inked(ring(1), middle, edge, 3) .. join(corners, function(i)
    local turn = (i + 0.5) / corners % 1
    return shape(("M%sL%sL%sL%sZ"):format(corner(i, 1), corner(i + 1, 1), corner(i + 1, 0.55), corner(i, 0.55)),
      turn > 0.7 and light or turn > 0.2 and turn < 0.6 and dark or middle)
  end) .. inked(ring(0.55), middle, light, 1.2) .. shape(art.starPath(-radius * 0.3, -radius * 0.35, radius * 0.4, radius * 0.09, 4), "#fff")
end

local function cave()
  return shape("M0 0H304V46L288 88L272 40L250 60L232 26L196 36L176 16L130 30L104 18L78 56L58 34L34 96L18 50L0 70Z", "#2a1068")
    .. ground(84, "#351478") .. at(58, 190, 1, tile.coins(12, 110, 50)) .. at(248, 190, 1, tile.coins(12, 110, 50))
    .. at(40, 142, 1, stone(4, 21, "blue"), -14) .. at(266, 140, 1, stone(3, 24, "orange"), 16)
end

local function mahjong(sign, colour)
  return inked("M-28 -34H34V46H-28Z", "#2fae6a", "#2fae6a", 10) .. inked("M-30 -40H30V40H-30Z", "#fffdf4", "#fffdf4", 10)
    .. ('<text y="18" text-anchor="middle" font-family="Noto Serif CJK SC, serif" font-weight="bold" font-size="52" fill="%s">%s</text>'):format(colour, sign)
end

local sword = art.goldGradient .. inked("M0 -84L12 -66V26H-12V-66Z", "#e6f0fa", "#39425e") .. shape("M0 -84L12 -66V26H0Z", "#a8bcd6")
  .. inked("M-6 34H6V62H-6Z", "#a8581c", palette.bronze) .. inked("M-32 20Q0 30 32 20L28 34Q0 42 -28 34ZM0 58a8 8 0 1 0 0.1 0Z", "url(#gold)", palette.bronze)

local function figure(drawing) return art.svg(280, 190, drawing) end

return {
  szg = scene({ "#d8fff6", "#4fdcf0", "#1683d8" }, aquarium()),
  szg_figure = figure(at(52, 34, 1, pet("#ff9a2e", "#ff6a3d", "#8a3204")) .. at(186, 12, 0.42, pet("#ffe23d", "#4fc62e", "#6b5a04"))),
  kxddz = scene({ "#ffe2a0", "#f5682a", "#a81c30" }, teaHouse()),
  kxddz_figure = figure(fan(140, 204, 0.74, 15, { deck.face(0, 0), deck.face(1, 1), deck.face(13), deck.face(14) })),
  dzpk = scene({ "#b8e6ff", "#2d6fd8", "#0c2a78" }, casino()),
  dzpk_figure = figure(fan(140, 206, 0.76, 17, { deck.back(), deck.face(0, 0), deck.face(12, 1) })),
  lhdb = scene({ "#f0c8ff", "#8a46e0", "#2c1280" }, cave()),
  lhdb_figure = figure(draw.glow(140, 92, 90, "#ff8ab0") .. at(76, 62, 1, stone(5, 29, "green"), -12) .. at(206, 66, 1, stone(6, 29, "blue"), 10)
    .. at(140, 98, 1, stone(8, 54, "red"), 0)),
  zzmj = scene({ "#d8ffb8", "#45cf86", "#12888a" }, ground(70, "#0e6a62")),
  zzmj_figure = figure(at(100, 96, 1, mahjong("發", "#17804c"), -12) .. at(178, 96, 1, mahjong("中", "#d81f34"), 10)),
  yzzj = scene({ "#fff3b0", "#ffb22b", "#d9601a" }, ground(70, "#8a3c0c")),
  yzzj_figure = figure(at(140, 98, 1, sword, -32) .. at(140, 98, 1, sword, 32)),
}
