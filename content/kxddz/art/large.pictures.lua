-- The pictures that are too large for the atlas: the tea house under the sea, and the trains.

local art = require "art"
local deck = require "deck"
local pen = require "ddz_pen"
local tile = require "tile_art"
local at, join, line, spot = pen.at, pen.join, pen.line, pen.spot
local inked, disc, box, mirrored = pen.inked, pen.disc, pen.box, pen.mirrored

local WIDTH, HEIGHT = 1280, 720

local function moonWindow(x, y, radius, fish)
  local round = ("M%g %ga%g %g 0 1 0 0.1 0Z"):format(x, y - radius, radius, radius)
  return pen.within(round, box(x - radius, y - radius, 2 * radius, 2 * radius, 0, "url(#sea)") .. pen.glow(x, y - radius, radius * 1.2, "#9ff0ff")
      .. at(x - radius * 0.55, y + radius * 0.6, 0.8, tile.coral("#ff7a8a", "#ffc0c8")) .. at(x + radius * 0.6, y + radius * 0.6, 0.8, tile.weed("#2fbf8a"))
      .. at(x + 6, y - radius * 0.12, 0.3, tile.fish(fish)))
    .. line(round, "#4a1410", 18) .. line(round, "#a83a22", 11) .. line(round, palette.gold, 2)
end

local function lantern(x, y)
  return line(("M%g 0V%g"):format(x, y), palette.amber, 2) .. pen.glow(x, y, 84, "#ff8a3a")
    .. at(x, y, 1, line("M0 28V54M-4 40V56M4 40V56", palette.gold, 2.5) .. spot(0, 0, 31, 26, "url(#red)")
      .. line("M0 -26V26M-6 -25Q-26 0 -6 25M6 -25Q26 0 6 25", palette.gold, 1.2, 0.8) .. box(-13, -30, 26, 7, 2, "url(#gold)") .. box(-13, 23, 26, 7, 2, "url(#gold)"))
end

local lattice = join(33, function(i) return ("M%d 0l260 260M%d 0l-260 260"):format(i * 48 - 300, i * 48) end)
local wall = art.down("wall", { "#081c48", "#123f86", "#0a2558" }) .. art.down("sea", { "#5fdcff", "#1670d0", "#0c3f94" })
  .. art.across("pillar", { "#5a1010", "#d0402e", "#7a1612" })
  .. box(0, 0, WIDTH, HEIGHT, 0, "url(#wall)") .. line(lattice, palette.lagoon, 1.5, 0.13)
  .. moonWindow(330, 168, 104, 6) .. moonWindow(950, 168, 104, 5)
  .. mirrored(640, box(168, 0, 36, 420, 0, "url(#pillar)") .. box(163, 96, 46, 12, 4, "url(#gold)") .. lantern(490, 116))

local function oval(inset, attributes)
  return ('<ellipse cx="640" cy="560" rx="%g" ry="%g" %s/>'):format(780 - inset * 1.2, 398 - inset, art.fill(attributes))
end
local table_ = art.down("wood", { "#c8742e", "#6b3010", "#3a1808" }) .. art.blur("shade", 14)
  .. '<radialGradient id="felt" cy="0.36" r="0.6"><stop stop-color="#27b5a8"/><stop offset="0.55" stop-color="#11808e"/><stop offset="1" stop-color="#08405e"/></radialGradient>'
  .. oval(-8, 'fill="#000" opacity="0.55" filter="url(#shade)"') .. oval(0, 'fill="url(#wood)" stroke="#2a1006" stroke-width="3"')
  .. oval(7, 'fill="none" stroke="#ffc880" stroke-opacity="0.5" stroke-width="2"')
  .. oval(26, 'fill="url(#felt)" stroke="$gold" stroke-width="4"') .. oval(33, 'fill="none" stroke="#032838" stroke-opacity="0.35" stroke-width="10"')
  .. oval(62, 'fill="none" stroke="#c8fff0" stroke-opacity="0.22" stroke-width="2" stroke-dasharray="3 9" stroke-linecap="round"')
  .. '<g opacity="0.13">' .. join(4, function(i) return at(520 + 42 * i, 362, 0.48, deck.suit(i - 1)) end) .. "</g>"

local function wheel(x, radius)
  return disc(x, 236 - radius, radius, "url(#red)", 4) .. disc(x, 236 - radius, radius * 0.35, "url(#gold)")
    .. join(6, function(i) return at(x, 236 - radius, 1, line(("M0 %gV%g"):format(radius * 0.4, radius * 0.85), palette.gold, 3), i * 60) end)
end

-- It runs to the left unless told otherwise, with a straight in its wagons.
local function train(gloss, toTheRight)
  local function turned(width, drawing) return toTheRight and ('<g transform="translate(%d 0) scale(-1 1)">%s</g>'):format(width, drawing) or drawing end
  local paint = "url(#" .. gloss .. ")"
  local wagons = join(3, function(i)
    local x = 130 + 222 * i
    return line(("M%d 186h-30"):format(x), pen.INK, 8)
      .. join(toTheRight and { 3, 2, 1 } or 3, function(card) return at(x + 54 * card - 42, 52, 0.56, turned(deck.SIZE[1], deck.face(3 * i + card - 2, i + card & 3)), card * 4 - 8) end)
      .. box(x, 124, 200, 76, 12, paint, pen.INK, 4) .. box(x + 12, 136, 176, 46, 7, "none", palette.gold, 3) .. wheel(x + 44, 26) .. wheel(x + 156, 26)
  end)
  return art.svg(1024, 240, pen.paints .. turned(1024, wagons
    .. join({ { 104, 32, 20 }, { 142, 24, 22 }, { 184, 20, 17 }, { 220, 16, 12 } }, function(puff) return spot(puff[1], puff[2], puff[3] * 1.3, puff[3], "#fff", 0.9) end)
    .. inked("M76 108L64 52H124L112 108Z", "#2a3050", 4) .. box(58, 46, 72, 14, 6, "url(#gold)", pen.INK, 3) .. inked("M150 104Q168 66 186 104Z", "url(#gold)", 4)
    .. box(40, 100, 190, 88, 40, paint, pen.INK, 4) .. line("M100 104V184M170 104V184", palette.gold, 7) .. line("M66 118H200", "#fff", 5, 0.5)
    .. box(214, 62, 108, 132, 8, paint, pen.INK, 4) .. box(202, 48, 132, 20, 9, "#2a3050", pen.INK, 4) .. box(236, 82, 64, 48, 9, "#d9f5ff", pen.INK, 3)
    .. pen.glow(34, 140, 34, palette.gold) .. disc(40, 140, 14, palette.cream) .. inked("M56 180H324V200H62L50 228H6Z", "#2a3050", 4)
    .. wheel(104, 27) .. wheel(172, 27) .. wheel(268, 44)))
end

return {
  ddz_hall = art.svg(WIDTH, HEIGHT, pen.paints .. wall .. table_),
  ddz_train_1 = train "green",
  ddz_train_2 = train("violet", true),
  ddz_rays = art.svg(512, 512, pen.rays(256, 256, 256, 18, "#ffe987")),
  ddz_dim = art.svg(8, 8, box(0, 0, 8, 8, 0, "#010816")),
}
