local art = require "art"
local draw = require "fish_art"
local tile = require "tile_art"

local INK = "#1e0a48"

-- A wizard's cloak with nobody in it, but for two eyes in the hood and a whirl between its hems.
local function cloak()
  local hem = "M0 -46Q44 -58 62 -26Q84 26 128 70Q104 74 100 104Q74 92 58 118Q42 40 0 -22Z"
  local stars = tile.join({ { 62, 22, 9 }, { 92, 66, 7 }, { 66, 76, 6 }, { 42, -22, 6 } }, function(star)
    return draw.shape(art.starPath(star[1], star[2], star[3], star[3] * 0.42, 5), palette.gold)
  end)
  return art.svg(280, 270, art.goldGradient .. art.down("cloth", { "#b678ff", "#7a3ad8", "#44189a" }) .. tile.at(140, 142, 1,
    tile.inked("M0 -40L70 110Q0 126 -70 110Z", "#180a40", INK, 3) .. draw.glow(0, 62, 58, "#5ff5ff")
    .. art.mirrored(tile.inked(hem, "url(#cloth)", INK, 4) .. draw.line("M4 -20Q44 40 59 112", palette.gold, 5) .. stars)
    .. tile.inked("M14 -134Q-40 -122 -50 -66Q-46 -34 0 -26Q46 -34 50 -66Q44 -100 24 -112Q30 -128 46 -128Q30 -138 14 -134Z", "url(#cloth)", INK, 4)
    .. tile.inked("M0 -98Q-34 -84 -32 -58Q-22 -40 0 -38Q22 -40 32 -58Q34 -84 0 -98Z", "#120630", palette.gold, 4)
    .. art.mirrored(draw.glow(13, -62, 15, "#5ff5ff") .. draw.spot(13, -62, 5, 7, "#e8ffff"))
    .. draw.spot(0, -24, 14, 14, "url(#gold)") .. draw.spot(0, -24, 8, 8, "#ff5a9a") .. draw.spot(-3, -27, 3, 3, "#fff", 0.8)))
end

local function runeRing()
  return art.svg(280, 280, tile.at(140, 140, 1, draw.line("M-132 0a132 132 0 1 1 0 0.1M-106 0a106 106 0 1 1 0 0.1", "#fff", 3)
    .. draw.line(art.starPath(0, 0, 106, 61, 6), "#fff", 2, 0.7)
    .. tile.join(18, function(i) return draw.placed(0, 0, i * 20, draw.shape(art.starPath(119, 0, 8, 3, 3 + i % 3), "#fff")) end)))
end

return { cloak = cloak(), rune_ring = runeRing() }
