-- The builds of the plane room's flying machines, which are drawn like fish: from above, nose to the right.

local art = require "art"
local draw = require "fish_art"
local both, body, inked, line, placed, shape, spot = draw.both, draw.body, draw.inked, draw.line, draw.placed, draw.shape, draw.spot

local aircraft = {}

function aircraft.roundel(x, y, radius, colour) return spot(x, y, radius, radius, "#fff") .. shape(art.starPath(x, y, radius * 0.9, radius * 0.38, 5), colour) end

function aircraft.canopy(x, length, width) return spot(x, 0, length + 1.5, width + 1.5, "#10203a") .. spot(x, 0, length, width, "#4cc4ff") .. spot(x + 2, -width * 0.35, length * 0.6, width * 0.3, "#fff", 0.75) end

-- One that is seen edge-on.
function aircraft.propeller(x, y, radius, swing)
  return spot(x, y, 3.5, radius, "#fff", 0.4) .. spot(x, y, 2.2, 2 + radius * math.abs(swing), "#30384c") .. spot(x + 2, y, 5, 4, "#ffd24a")
end

-- One that is seen from above. Its four blades come round to the same picture in a beat.
function aircraft.rotor(x, y, radius, turn, ink)
  local blades = line(("M%g 0H%gM0 %gV%g"):format(-radius, radius, -radius, radius), ink, math.min(5, radius / 6), 0.85)
  return spot(x, y, radius, radius, "#fff", 0.22) .. placed(x, y, math.deg(turn) / 4 + 30, blades) .. spot(x, y, 5.5, 5.5, "#ffd24a")
end

function aircraft.exhaust(x, y, width, swing)
  local function tongue(length, half, colour) return shape(("M%g %gQ%g %g %g %gQ%g %g %g %gZ"):format(x, y - half, x - length / 2, y - half * 1.3, x - length, y, x - length / 2, y + half * 1.3, x, y + half), colour) end
  return tongue(27 + 5 * swing, width, "#ff8a2b") .. tongue(17 - 3 * swing, width * 0.55, "#fff6c8")
end

-- look: skin; the paths of one `wing` and one `tail` plane, and the colour of the `wings`; what is `onWing`; marks; the
-- fuselage's `side`; and what is `under(swing)` and `over(swing)` it.
function aircraft.plane(look)
  local side = look.side or { { 92, 0 }, { 84, 13 }, { 36, 18 }, { -30, 11 }, { -92, 3 }, { -96, 0 } }
  local function surface(path, marks)
    return shape(path, look.wings) .. draw.within(path, (marks or "") .. placed(-7, 0, 0, line(path, "#fff", 5, 0.3)) .. placed(9, 0, 0, line(path, look.skin[3], 1.2, 0.4)))
      .. line(path, look.skin[3], look.skin.rim or 2)
  end
  return function(swing)
    return (look.under and look.under(swing) or "") .. both(surface(look.tail) .. surface(look.wing, look.onWing)) .. body(side, look.skin, look.marks)
      .. draw.limb("M-62 0H-84", look.wings, look.skin[3], 2) .. look.over(swing)
  end
end

-- look: as for `plane`, without what is under and over it.
function aircraft.jet(look)
  return aircraft.plane(merge({
    side = { { 106, 0, true }, { 70, 10 }, { 10, 17 }, { -50, 18 }, { -78, 14, true } },
    under = function(swing) return both(aircraft.exhaust(-76, 7.5, 6.5, swing) .. draw.limb("M-30 46H22", "#f0f4ff", look.skin[3], 4) .. inked("M22 42.5L32 46L22 49.5Z", "#f0382a", look.skin[3], 1)) end,
    over = function() return aircraft.canopy(50, 20, 6.5) end,
  }, look))
end

return aircraft
