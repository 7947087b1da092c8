-- What the party's guests wear, seen from above like themselves.

local draw = require "fish_art"
local both, inked, line, placed, repeated, spot = draw.both, draw.inked, draw.line, draw.placed, draw.repeated, draw.spot

local costumes = {}

local INK = "#1c1030"
local MIRRORS = { "#ffffff", "#8ff0ff", "#c8b0f0", "#ffb0e8", "#e8f0ff" }

local function worn(x, size, content) return placed(x, 0, 0, draw.scaled(size, content)) end

function costumes.bowTie(x, size, colour) return worn(x, size, both(inked("M0 0L-14 26Q0 32 14 26Z", colour, INK, 2.5)) .. inked("M-6 -6h12v12h-12Z", colour, INK, 2.5)) end

-- It leans back from `x`.
function costumes.partyHat(x, size, colour)
  local cone = "M-6 -22Q10 0 -6 22L-60 0Z"
  return worn(x, size, draw.shape(cone, colour) .. draw.within(cone, line("M-10 -24q10 24 0 48M-26 -24q10 24 0 48M-42 -24q10 24 0 48", "#ffe14a", 5))
    .. line(cone, INK, 2.5) .. spot(-60, 0, 9, 9, INK) .. spot(-60, 0, 7, 7, "#fff"))
end

function costumes.shades(x, size)
  return worn(x, size, line("M0 -32V32", INK, 4) .. both(inked("M-7 4V28Q14 30 14 16T-7 4Z", "#20184a", "#ffd24a", 2) .. line("M-1 10L7 18", "#8ff0ff", 2.5)))
end

function costumes.headphones(x, halfWidth, colour)
  return draw.limb(("M%g %gQ%g 0 %g %g"):format(x, -halfWidth, x + 16, x, halfWidth), "#f0f4ff", INK, 7)
    .. both(spot(x, halfWidth, 20, 12, INK) .. spot(x, halfWidth, 17, 9, colour))
end

function costumes.record(x, y, radius)
  return placed(x, y, 0, draw.scaled(radius / 30, spot(0, 0, 31.5, 31.5, "#8ff0ff") .. spot(0, 0, 30, 30, INK) .. line("M-24 0a24 24 0 1 1 0 0.1M-18 0a18 18 0 1 1 0 0.1", "#fff", 0.8, 0.35)
    .. spot(0, 0, 10, 10, "#ffd24a") .. spot(0, 0, 2, 2, INK)))
end

function costumes.flower(x, y, radius, colour)
  return placed(x, y, 0, repeated(1, 5, 1, function(i) return placed(0, 0, i * 72, spot(radius * 0.55, 0, radius * 0.48, radius * 0.38, colour)) end) .. spot(0, 0, radius * 0.28, radius * 0.28, "#fff8d6"))
end

-- These two are marks for a body, from x = `from` to `to`.
function costumes.sequins(from, to, colours, gap)
  gap = gap or 12
  return repeated(from, to, gap, function(x)
    return repeated(-36, 36, gap, function(y) return spot(x, y + x // gap % 2 * gap / 2, gap * 0.28, gap * 0.28, colours[(x + 2 * y) // gap % #colours + 1], 0.9) end)
  end)
end

function costumes.mirrors(from, to, size)
  return repeated(from, to, size, function(x)
    return repeated(-5 * size, 4 * size, size, function(y) return draw.shape(("M%g %gh%gv%gh%gZ"):format(x, y, size - 1.2, size - 1.2, 1.2 - size), MIRRORS[(x // size * 3 + y // size * (y // size)) % #MIRRORS + 1]) end)
  end)
end

return costumes
