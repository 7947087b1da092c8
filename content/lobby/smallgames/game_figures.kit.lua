-- What stands for each small game: its figure, on 280 x 190.

local art = require "art"
local deck = require "deck"
local draw = require "fish_art"
local tile = require "tile_art"
local at, inked, join = tile.at, tile.inked, tile.join
local shape, line, spot = draw.shape, draw.line, draw.spot

-- Cards that turn about a point below them.
local function fan(x, y, scale, step, cards)
  return join(cards, function(card, i)
    return at(x, y, scale, at(-deck.SIZE[1] / 2, -deck.SIZE[2] - 70, 1, card), (i - (#cards + 1) / 2) * step)
  end)
end

-- A plump goldfish from the side.
local function pet(body, fin, ink)
  return inked("M46 62Q22 18 4 30Q16 46 10 60Q16 76 4 92Q22 102 46 62Z", fin, ink) .. inked("M62 34Q70 4 100 8Q98 20 108 28Z", fin, ink)
    .. art.down("pet" .. body:sub(2), { body, body, "#fff3d0" }) .. inked("M38 62Q50 22 96 22Q140 24 142 62Q140 102 96 102Q50 102 38 62Z", "url(#pet" .. body:sub(2) .. ")", ink, 2.5)
    .. line("M62 46q7 8 0 16q7 8 0 16M76 38q7 8 0 16", "#fff", 2.5, 0.6) .. inked("M90 72Q66 76 68 96Q90 98 96 76Z", fin, ink)
    .. inked("M114 38a14 15 0 1 0 0.1 0Z", "#fff", ink) .. spot(117, 54, 8, 9.5, palette.night) .. spot(114, 50, 3.2, 3.2, "#fff")
    .. spot(108, 76, 7, 4.5, "#ff6f8a", 0.7) .. line("M124 78Q132 82 137 73", ink, 2.5)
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

local function mahjong(sign, colour)
  return inked("M-28 -34H34V46H-28Z", "#2fae6a", "#2fae6a", 10) .. inked("M-30 -40H30V40H-30Z", "#fffdf4", "#fffdf4", 10)
    .. ('<text y="18" text-anchor="middle" font-family="Noto Serif CJK SC, serif" font-weight="bold" font-size="52" fill="%s">%s</text>'):format(colour, sign)
end

local sword = art.goldGradient .. inked("M0 -84L12 -66V26H-12V-66Z", "#e6f0fa", "#39425e") .. shape("M0 -84L12 -66V26H0Z", "#a8bcd6")
  .. inked("M-6 34H6V62H-6Z", "#a8581c", palette.bronze) .. inked("M-32 20Q0 30 32 20L28 34Q0 42 -28 34ZM0 58a8 8 0 1 0 0.1 0Z", "url(#gold)", palette.bronze)

return {
  stone = stone,
  szg = at(52, 34, 1, pet("#ff9a2e", "#ff6a3d", "#8a3204")) .. at(186, 12, 0.42, pet("#ffe23d", "#4fc62e", "#6b5a04")),
  kxddz = fan(140, 204, 0.74, 15, { deck.face(0, 0), deck.face(1, 1), deck.face(13), deck.face(14) }),
  dzpk = fan(140, 206, 0.76, 17, { deck.back(), deck.face(0, 0), deck.face(12, 1) }),
  lhdb = draw.glow(140, 92, 90, "#ff8ab0") .. at(76, 62, 1, stone(5, 29, "green"), -12) .. at(206, 66, 1, stone(6, 29, "blue"), 10)
    .. at(140, 98, 1, stone(8, 54, "red"), 0),
  zzmj = at(100, 96, 1, mahjong("發", "#17804c"), -12) .. at(178, 96, 1, mahjong("中", "#d81f34"), 10),
  yzzj = at(140, 98, 1, sword, -32) .. at(140, 98, 1, sword, 32),
}
