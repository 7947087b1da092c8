-- The whale of the opera, in the dress of a general: painted face, plumed helmet, flags on its back, and a fan. It looks
-- to the right. `mask` is a painted face of the same school, in any colours.

local heads = require "heads"
local ink = require "ink"
local rig = require "rig"
local solid, metal, line, spot, fill, cord = ink.solid, ink.metal, ink.line, ink.spot, ink.fill, ink.cord
local blob, even, oval, at = ink.blob, ink.even, ink.oval, ink.at
local GOLD, RUBY, WHITE, BLACK = ink.GOLD, ink.RUBY, ink.WHITE, ink.BLACK

local opera = { SKIN = "#2f62d8" }

local CREAM, AQUA, VIOLET = "#fff1d0", "#35d0e0", "#8a4ae0"

local function scroll(x, y, size, colour) return at(x, y, 0, line("M0 0c-9 0 -9 -12 0 -12c2 -9 16 -8 16 1c9 0 8 11 0 11zm5 -5q4 -5 7 0", colour, 2.2, 0.9), size) end

-- The body, with its paint

local SHAPE = blob "-150,4 -118,-40 -54,-76 30,-88 100,-70 140,-30 146,14 122,48 62,72 -16,74 -88,46 -132,20"
local belly = fill(blob "150,22! 118,30 70,36 -10,36 -80,22 -150,8! -120,70 0,100 110,80", CREAM)
  .. ink.all(6, function(i) return line(("M%g 34Q%g 58 %g 84"):format(i * 22 - 88, i * 22 - 80, i * 24 - 66), "#e0b088", 2.4, 0.8) end)
local waves = scroll(-104, -8, 1.2, "#9fd0ff") .. scroll(-64, -34, 1.5, "#9fd0ff") .. scroll(-40, 2, 1.1, "#9fd0ff") .. scroll(-18, -50, 1.1, "#9fd0ff")
local collar = line("M26 -96Q0 -10 40 84", ink.dark(RUBY, 0.4), 36) .. line("M26 -96Q0 -10 40 84", RUBY, 28) .. line("M10 -92Q-17 -10 23 84M42 -96Q17 -10 57 80", GOLD, 5)
  .. ink.all(5, function(i) return ink.gem(17 - (2 - math.abs(i - 3)) * 3 + math.abs(i - 3) ^ 2 * 2.4, i * 30 - 92, 5.5, i % 2 == 0 and AQUA or GOLD) end)
local paint = fill(blob "54,-96! 150,-80! 160,30! 128,30 100,14 76,18 56,2 52,-40", WHITE)
  .. fill(blob "62,-36! 70,-66 100,-82 150,-70! 128,-56 104,-50 84,-40", RUBY) .. fill(blob "74,-44! 92,-60 124,-64! 104,-52 92,-44", GOLD)
  .. fill(blob "70,-18! 78,-38 108,-42 146,-34! 136,-14 110,2 84,0", BLACK) .. fill(blob "140,-6! 130,10 108,12 92,8! 112,24 150,24!", RUBY)
  .. line("M60 -4Q66 12 82 14", AQUA, 5)
local smile = line("M142 24Q112 44 82 34Q74 31 72 24", ink.LINE, 4.5) .. line("M138 29Q112 46 88 38", "#ff8a8a", 2.4)
local body = solid(SHAPE, opera.SKIN, belly .. waves .. paint .. collar) .. at(106, -18, 0, heads.eyes.lovely "#1a9ae0", { 1.55, 1.55 }) .. smile

-- What it wears

local function pompom(x, y, radius, colour)
  return solid(oval(x, y, radius), colour, spot(x - radius * 0.3, y - radius * 0.35, radius * 0.4, radius * 0.32, WHITE, 0.7)) .. line(("M%g %gv-%g"):format(x, y - radius, radius * 0.7), GOLD, 1.6)
end
local helmet = metal(blob "-48,22! -52,-8 -28,-38 6,-44 34,-28 46,0 44,16! 0,8", GOLD, line("M-44 6Q0 -10 42 4", RUBY, 7) .. line("M-22 -30L-30 8M2 -42L0 0M24 -32L28 0", ink.dark(GOLD), 2))
  .. pompom(-38, -24, 9, AQUA) .. pompom(-20, -42, 10, RUBY) .. pompom(4, -52, 11, "#ff8ad0") .. pompom(27, -42, 10, RUBY) .. pompom(42, -22, 9, AQUA) .. ink.jewel(4, -14, 9, "#ff4a5a")
  .. metal(even "0,-92! 7,-70 4,-60! 0,-60", GOLD)
local PLUME = "M0 0C-8 -96 -92 -158 -206 -116"
local plume = cord(PLUME, "#c8401f", 9) .. ('<path d="%s" fill="none" stroke="#ffe08a" stroke-width="7" stroke-dasharray="5 13"/>'):format(PLUME) .. spot(-206, -116, 7, 6, "#ffe08a")

local function flag(colour, trim)
  local cloth = solid(blob "2,-126! 34,-112 72,-92! 40,-66 2,-34!", colour, line("M8 -117L62 -92L8 -44", trim, 5) .. scroll(12, -74, 1.3, trim))
  return cord("M0 6V-134", GOLD, 4.5) .. cloth .. metal(even "0,-154! 7,-138 0,-130", GOLD) .. at(74, -92, 10, line("M0 0v20M-4 0v16M4 0v16", trim, 2.4))
end

local fin = solid(blob "-16,-10! 18,-14! 22,22 6,66 -12,86! -30,72 -28,28", opera.SKIN, fill(blob "-14,-6 6,-4 -2,60 -14,84 -26,66", "#6fa0ff", 0.5)) .. at(-2, 22, 10, metal(blob "-27,-8! 25,-8! 24,9! -27,9!", GOLD, line("M-24 0H24", RUBY, 4)))
local function fan()
  local ribs = 9
  local function edge(angle, radius) return radius * math.sin(math.rad(angle)), -radius * math.cos(math.rad(angle)) end
  local leaves = ink.all(ribs, function(i)
    local from, to = (i - 1) * 15 - 67, i * 15 - 67
    local x1, y1 = edge(from, 34)
    local x2, y2 = edge(from, 92)
    local x3, y3 = edge(to, 92)
    local x4, y4 = edge(to, 34)
    return fill(("M%.1f %.1fL%.1f %.1fL%.1f %.1fL%.1f %.1fZ"):format(x1, y1, x2, y2, x3, y3, x4, y4), i % 2 == 0 and "#ff5a4a" or "#d8202e")
  end)
  -- In short chords, since an "A" would count as far wider than it is, and the whale's pictures would be small.
  local function arc(radius, colour, width) return line("M" .. table.concat(each(19, function(i) return ("%.1f %.1f"):format(edge(i * 7.5 - 74.5, radius)) end), "L"), colour, width) end
  return ink.all(ribs + 1, function(i) local x, y = edge((i - 1) * 15 - 67, 92) return line(("M0 0L%.1f %.1f"):format(x, y), "#8a4a22", 3) end) .. leaves
    .. arc(92, ink.LINE, 8) .. arc(92, GOLD, 5.5) .. arc(35, GOLD, 4) .. at(0, -64, 0, ink.jewel(0, 0, 8, AQUA)) .. ink.jewel(0, 0, 6, RUBY)
end

local tail = solid(blob "16,-24! 22,24! -20,22 -66,12 -84,0 -66,-14 -20,-24", opera.SKIN, line("M-2 -26V26", GOLD, 9) .. line("M-2 -26V26", RUBY, 4) .. scroll(-46, 6, 1, "#9fd0ff"))
local fluke = solid(blob "12,-8! 12,10! -14,22 -50,66 -88,74! -74,40 -58,6 -46,0! -58,-6 -74,-40 -88,-74! -50,-66 -14,-20", opera.SKIN,
  line("M-88 -74Q-48 -10 -46 0Q-48 10 -88 74", GOLD, 12) .. line("M-92 -74Q-56 -10 -54 0Q-56 10 -92 74", RUBY, 9) .. line("M0 -6L-50 -46M0 8L-50 48", "#9fd0ff", 3))
-- A water sleeve: silk that trails behind the far fin.
local sleeve = solid(blob "-12,-8! 14,-8! 26,30 14,66 34,104! 6,112 -28,104! -22,66 -26,28", WHITE, line("M-28 98Q4 108 34 98", "#ff8ad0", 7) .. line("M-2 6Q8 40 0 92M12 10Q22 40 14 92", "#c8c8e8", 2.4))
local ribbon = solid(blob "0,-8! -40,-20 -80,2 -120,-10 -166,8! -150,22! -118,12 -80,24 -40,4 0,10!", "#ff8ad0", line("M-6 0Q-40 -12 -80 12T-156 14", "#ffd0ec", 3))

local function flagPart(name, x, turn, colour, trim, z) return { name = name, on = "body", at = { x, -64 }, scale = 1.12, turn = turn, z = z, art = flag(colour, trim), sway = { 4, phase = turn / 90 } } end

-- The strike of a pose: it rears, holds still, and shakes its plumes.
local POSE = { whole = { turn = -16, y = -18, grow = 0.14 }, fin = -62, fan = -30, flag1 = -14, flag2 = -7, flag3 = 7, flag4 = 14, plumeNear = 16, plumeFar = 22, tail = 14 }
local function shaken(from, to)
  return function(t, add)
    if t < from or t > to then return end
    local swing = math.sin((t - from) / (to - from) * math.pi * 8) * 9
    add("plumeNear", "turn", swing)
    add("plumeFar", "turn", -swing)
  end
end
local function unseen(pose) return merge(pose, { whole = { grow = -0.98, fade = 1, y = 70 } }) end

opera.figure = rig.figure {
  hit = { -230, -170, 140, 100 },
  { name = "plumeFar", on = "helmet", at = { -6, -34 }, turn = -8, z = -5, art = plume, sway = { 5, phase = 0.4 } },
  flagPart("flag1", -74, -74, "#2fb070", "#fff0a0", -4), flagPart("flag2", -50, -46, "#ff9a2a", "#fff0a0", -3.6), flagPart("flag3", -24, -20, VIOLET, "#ffd8ff", -3.2), flagPart("flag4", 4, 6, RUBY, "#fff0a0", -2.8),
  { name = "sleeve", on = "body", at = { 66, 52 }, turn = 16, z = -2, art = sleeve, sway = { 12, phase = 0.3 } },
  { name = "tail", on = "body", at = { -132, 8 }, z = -1.5, art = tail, sway = { 9, phase = 0.1 } },
  { name = "fluke", on = "tail", at = { -72, 0 }, z = -1.6, art = fluke, sway = { 14, phase = 0.3 } },
  { name = "ribbon", on = "helmet", at = { -44, 10 }, z = 1.5, art = ribbon, sway = { 8, phase = 0.2 } },
  { name = "body", art = body },
  { name = "lids", on = "body", z = 0.5, art = at(106, -18, 0, spot(1, 0, 18, 17, BLACK) .. line("M-15 4Q2 14 20 2", GOLD, 3.4)), hidden = true, blinks = true },
  { name = "helmet", on = "body", at = { 62, -76 }, turn = 14, z = 2, art = helmet, sway = { 2, phase = 0.2 } },
  { name = "plumeNear", on = "helmet", at = { -2, -36 }, turn = -26, z = 1.8, art = plume, sway = { 6, phase = 0.25 } },
  { name = "fan", on = "fin", at = { -16, 78 }, turn = 128, z = 2.5, art = fan(), sway = { 8, phase = 0.5 } },
  { name = "fin", on = "body", at = { 20, 40 }, turn = 8, z = 3, art = fin, sway = { 12, phase = 0.15 } },
  motions = {
    swim0 = { seconds = 2, loops = true, rig.sway("whole", 8, { channel = "y" }), rig.sway("whole", 2.5, { phase = 0.2 }) },
    appear0 = { seconds = 2.466, rig.poses { { 0, unseen {} }, { 0.58, unseen {} }, { 0.72, merge(POSE, { whole = { grow = 0.34, turn = 360, y = -20 } }) }, { 0.86, merge(POSE, { whole = { grow = 0.1, turn = 360 } }) }, { 1, { whole = { turn = 360 } } } } },
    standby0 = { seconds = 2.866, rig.poses { { 0, {} }, { 0.16, POSE }, { 0.6, POSE }, { 0.74, { whole = { turn = 12, grow = 0.05 }, fan = 40, fin = 24 } }, { 1, {} } }, shaken(0.24, 0.6) },
    perform = { seconds = 4, loops = true, rig.sway("whole", 8, { channel = "y", pace = 2 }), rig.sway("fin", 34, { pace = 1 }), rig.sway("fan", 30, { pace = 1, phase = 0.2 }), rig.sway("body", 6, { pace = 1 }), rig.sway("helmet", 4, { pace = 2 }) },
    dead0 = { seconds = 2.6, rig.tremble(5), rig.poses { { 0, {} }, { 0.2, POSE }, { 0.5, POSE }, { 1, { whole = { turn = 720, grow = -0.7, y = -40, fade = 0.9 } } } } },
  },
}

return opera
