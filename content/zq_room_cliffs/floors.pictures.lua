-- The river under the Red Cliffs: the fleet at anchor, the altar of the east wind, and the fleet on fire.
local art = require "art"
local s, scenery = require "seabed", require "scenery"
local around, at, box, chance, circle, disc, line, shape, times = s.around, s.at, s.box, s.chance, s.circle, s.disc, s.line, s.shape, s.times
s.seed(28)

local CLIFF, CHARRED = { "#f09060", "#b8442c", "#54140f" }, { "#5a3428", "#34201c", "#140808" }
local IRON = { "#9ca8b8", "#4c5464", "#14141c" }

local function cliffs(size)
  return scenery.rim(size, function(area)
    return times(3, function(tier) return scenery.rocks({ area[1], area[2], area[3] * (1.3 - tier * 0.3), area[4] * (1.3 - tier * 0.3) }, 4.4, 20 + tier * 10, 36 + tier * 14, CLIFF) end)
      .. s.raised(scenery.strew(area, 0.14, function() return scenery.tree(chance(34, 52), { "#6a9a4a", "#38642f", "#183420" }) end))
  end)
end

local function current(colour) return s.scatter(scenery.WHOLE, 90, function() return line("M0 0q22 -16 44 0t44 0t44 0", colour, chance(1.5, 3.5), chance(0.06, 0.18)) end) end

local function warship(hull, roof)
  return times(7, function(i) return scenery.beam(("M%d -74L%d 0L%d 74"):format(i * 22 - 112, i * 22 - 90, i * 22 - 112), 2, hull) end)
    .. scenery.boat(hull, at(-34, 0, scenery.roof(46, 4, roof)) .. scenery.beam("M40 -58Q56 0 40 58", 11, { "#fff8e0", "#e8d0a0", "#5a3418" }))
end

local function chain(length) return times(length // 15, function(i) return at(i * 15, 0, i % 2 == 0 and scenery.beam(box(16, 9), 1.5, IRON) or scenery.beam("M-8 0H8", 2.5, IRON)) end) end

local function fleet(count, hull, roof, burning)
  return s.raised(at(70, -40, chain(count * 150 - 40), 90) .. at(-80, -40, chain(count * 150 - 40), 90) .. times(count, function(i) return at(chance(-12, 12), i * 150 - 150, warship(hull, roof), chance(-7, 7)) end))
    .. times(burning and count or 0, function(i) return s.scatter({ 0, i * 150 - 150, 100, 30 }, 3, function() return scenery.flame(chance(26, 52)) end) end)
end

local function trigrams(colour)
  local function eight(radius) return art.starPath(0, 0, radius, radius, 4) end
  return at(0, 0, line(eight(400) .. eight(380) .. eight(220), colour, 4), 22.5) .. around(8, function(i)
    return times(3, function(bar)
      local x = 216 + bar * 34
      return line((i >> bar - 1) % 2 == 1 and ("M%d -62V62"):format(x) or ("M%d -62V-16M%d 16V62"):format(x, x), colour, 16)
    end)
  end) .. line(circle(140), colour, 5) .. shape("M-140 0a140 140 0 0 0 280 0a70 70 0 0 0 -140 0a70 70 0 0 1 -140 0Z", colour) .. disc(-70, 0, 18, "#301828") .. disc(70, 0, 18, colour)
end

local function brazier() return disc(0, 0, 36, IRON[3]) .. line(circle(32), "#c8963a", 7) .. scenery.flame(34) end
local function wreckage() return s.faint(0.7, scenery.strew(scenery.WHOLE, 0.2, function() return scenery.beam(("M0 0H%d"):format(chance(24, 70) // 1), 7, CHARRED) .. scenery.light(0, 0, 18, "#ff8a2a", 0.8) end)) end
local function picture(sand, water, light, ...) return s.picture { sand = sand, water = water, deep = "#1c0408", light = light, ... } end
local RED, SLATE = { "#ff8a6a", "#b8281e", "#400808" }, { "#8c9cb0", "#3c4c64", "#141c2c" }

return {
  bg_cliffs_fleet = picture({ "#5c4c60", "#5c3c4c", "#642c34", "#541c1c" }, "#a84830", "#ffc080", current "#ffd0a0", cliffs(1), s.faint(0.75, at(1530, 600, fleet(3, RED, SLATE), 180, 0.95)),
    s.raised(at(60, 330, scenery.banner("#1f5ad0", "#ffd24a"), -14) .. at(50, 540, scenery.banner("#1f8a4a", "#ffd24a"), -8))),
  bg_cliffs_altar = picture({ "#48345c", "#442848", "#441c34", "#38101c" }, "#703050", "#c890c0", current "#e0b0e0", s.faint(0.16, at(800, 450, trigrams "#ffd890")), cliffs(1.05),
    times({ { 120, 290 }, { 190, 450 }, { 120, 610 }, { 1480, 290 }, { 1410, 450 }, { 1480, 610 }, { 800, 40 } }, function(place) return at(place[1], place[2], brazier()) end)),
  bg_cliffs_fire = picture({ "#5c2830", "#5c1c24", "#6c1818", "#701c0c" }, "#c83810", "#ff9a40", current "#ffa040", wreckage(), cliffs(0.8),
    at(60, 230, fleet(4, CHARRED, CHARRED, true), -6), at(1540, 680, fleet(4, CHARRED, CHARRED, true), 174)),
}
