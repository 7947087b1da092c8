-- The third tollgate: a sunken temple's court, by the light of its crystals.
local art, s = require "art", require "seabed"
local at, chance, circle, disc, line, shape, times = s.at, s.chance, s.circle, s.disc, s.line, s.shape, s.times
s.seed(37)

local CYAN, MAGENTA = { "#d8ffff", "#3fd4f0", "#14609a" }, { "#ffd8fb", "#d660e0", "#5e2a8e" }
local look = {
  rock = { "#7a78c4", "#423f8c", "#201e56" },
  weed = { "#48c0b0", "#2a8c9c", "#22608a" },
  growths = { s.crystals, s.anemone, s.staghorn, s.sponges },
  colours = { CYAN, MAGENTA, { "#d0d8ff", "#7484ee", "#32368e" } },
  lushness = 0.65,
}
local PALE, STONE, SHADE, JOINT, RUNE = "#b4c0ee", "#7883c4", "#434a92", "#191b52", "#6ff0ff"

-- A ring of flagstones, of which the sand has swallowed a share.
local function flagstones(inner, outer, count, lost)
  return times(count, function(i)
    if chance(0, 1) < lost then return "" end
    local from, to = (i + 0.02) * 2 * math.pi / count, (i + 0.98) * 2 * math.pi / count
    local function corner(angle, radius) return ("%.1f %.1f"):format(s.polar(angle, radius)) end
    local path = ("M%sA%d %d 0 0 1 %sL%sA%d %d 0 0 0 %sZ"):format(corner(from, outer), outer, outer, corner(to, outer),
      corner(to, inner), inner, inner, corner(from, inner))
    return at(2, 4, shape(path, JOINT)) .. shape(path, s.pick { "#4c58a8", "#5562b2", "#454f9e" }) .. line(path, "#8794dc", 1.2, 0.5)
  end)
end

local function runes(radius, count)
  return times(count, function(i)
    local sign = s.pick { "M-9 9V-9H9V3H-2", "M-9 9L0-9 9 9M-5 2H5", "M0-10V10M-9-5L0 2 9-5", "M-9 0L0-10 9 0 0 10Z", "M-9-7H9L-9 7H9" }
    return at(0, 0, at(0, -radius, line(sign, RUNE, 8, 0.2) .. line(sign, RUNE, 2.5)), i * 360 / count)
  end)
end

local function court()
  local sun = art.starPath(0, 0, 140, 62, 8)
  return '<g opacity="0.6" filter="url(#rough)">' .. disc(0, 0, 156, "#4a56a6") .. flagstones(160, 216, 14, 0) .. flagstones(220, 284, 12, 0)
    .. flagstones(288, 350, 26, 0.06) .. flagstones(354, 420, 30, 0.2) .. flagstones(424, 492, 36, 0.45) .. flagstones(496, 566, 42, 0.68)
    .. shape(sun, "#6472c4") .. line(sun, JOINT, 3) .. disc(0, 0, 44, "#3c4694") .. "</g>"
    .. '<g opacity="0.34">' .. runes(252, 24) .. line(circle(218) .. circle(286) .. circle(44), RUNE, 2.5) .. "</g>"
end

-- One that still stands, on its plinth.
local function column()
  return shape("M-52-48h108v108h-108Z", SHADE) .. shape("M-54-54h106v106h-106Z", STONE) .. line("M-54 52V-54H52", PALE, 3)
    .. disc(8, 12, 44, JOINT, 0.5) .. times(16, function(i)
      local x, y = s.polar(i * math.pi / 8, 35)
      return disc(x, y, 8.5, SHADE) .. disc(x - 1, y - 1, 6.5, PALE)
    end) .. disc(0, 0, 34, PALE) .. line(circle(25), STONE, 3) .. line("M-30-12l18 8 8 16 22 4M-12-4l12-16", SHADE, 2) .. disc(0, 0, 43, "url(#round)")
end

local function fallenColumn()
  return times(4, function(i)
    local drum = "M-42-30h80l6 14-7 12 8 16-6 18h-81l5-20-6-16Z"
    return at(i * 92 - 230, chance(-9, 9), shape(drum, "url(#drum)") .. line("M-36-20h72M-36-8h70M-34 6h72M-34 19h70", SHADE, 3, 0.6), chance(-11, 11))
  end) .. at(-196, 0, shape("M-14-44h28v88h-28Z", "url(#drum)"), 8)
end

local function stone(body) return s.raised('<g filter="url(#rough)">' .. body .. "</g>") end

return { bg_ruins = s.picture {
  sand = { "#3f5cb4", "#33459c", "#252c7c", "#151552" }, water = "#3a48c8", deep = "#0c0838", light = "#b8d4ff",
  art.down("drum", { STONE, PALE, STONE, SHADE, JOINT }),
  at(800, 450, court()),
  s.reef({ 40, 30, 240, 130 }, look), s.reef({ 1560, 30, 240, 130 }, look), s.reef({ 40, 880, 240, 130 }, look),
  s.reef({ 1560, 880, 240, 130 }, look), s.reef({ -20, 450, 60, 170 }, look), s.reef({ 1620, 450, 60, 170 }, look),
  s.reef({ 800, -45, 170, 45 }, look), s.reef({ 800, 945, 170, 45 }, look),
  stone(at(190, 300, column(), 14) .. at(1410, 610, column(), 14) .. at(1400, 270, column(), -16) .. at(470, 50, column(), 48, 0.9)
    .. at(1130, 860, column(), 48, 0.9) .. at(230, 640, fallenColumn(), 52, 0.9) .. at(1190, 84, fallenColumn(), 196, 0.75)),
  at(128, 372, s.crystals(46, CYAN)), at(1470, 540, s.crystals(50, MAGENTA)), at(1462, 214, s.crystals(38, CYAN)),
  at(372, 800, s.crystals(40, MAGENTA)),
} }
