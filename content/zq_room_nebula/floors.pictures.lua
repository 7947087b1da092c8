-- A sea of stars: a spiral galaxy, a ringed planet, and a wheel of constellations.
local art = require "art"
local s, scenery = require "seabed", require "scenery"
local around, at, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times
s.seed(27)

local ROCK = { "#9c90d0", "#54488c", "#1c1444" }
local CRYSTALS = { { "#d8ffff", "#3fd4f0", "#14609a" }, { "#ffd8fb", "#d660e0", "#5e2a8e" } }

local function sky(colours)
  return times(22, function() return scenery.light(chance(-100, 1700), chance(-100, 1000), chance(140, 380), pick(colours), chance(0.16, 0.36)) end)
    .. times(700, function() return disc(chance(0, 1600), chance(0, 900), chance(0.5, 1.7), pick { "#fff", "#c8e0ff", "#ffe8c8" }, chance(0.3, 1)) end)
    .. times(26, function() return at(chance(0, 1600), chance(0, 900), scenery.light(0, 0, 18, "#c8e0ff", 0.6) .. shape(art.starPath(0, 0, chance(6, 14), 1.4, 4), "#fff")) end)
end

local function galaxy()
  return around(3, function()
    return times(70, function(i)
      local x, y = s.polar(i * 0.075, 26 + i * 8)
      return scenery.light(x, y, 44 + i * 0.7, i < 24 and "#ffc8f0" or "#6ab8ff", 0.2 - i * 0.002) .. s.scatter({ x, y, 40, 40 }, 5, function() return disc(0, 0, chance(0.6, 1.8), "#fff", 0.7) end)
    end)
  end) .. scenery.light(0, 0, 170, "#fff0d0", 0.6)
end

local function planet(radius, tones)
  local id = "planet" .. radius
  return scenery.light(0, 0, radius * 1.7, tones[2], 0.8) .. ('<clipPath id="%s"><circle r="%d"/></clipPath><g clip-path="url(#%s)">'):format(id, radius, id) .. disc(0, 0, radius, tones[2])
    .. times(14, function(i) return line(("M%d %gq%d %g %d 0"):format(-radius, (i / 7.5 - 1.1) * radius, radius, radius * 0.3, 2 * radius), pick(tones), radius * chance(0.03, 0.12), 0.65) end)
    .. "</g>" .. disc(0, 0, radius, "url(#round)") .. disc(0, 0, radius, "url(#round)")
end

local function ringed(radius, tones)
  local function rings(sweep)
    return times(5, function(i)
      local reach = radius * (1.3 + i * 0.13)
      return line(("M%g 0A%g %g 0 0 %d %g 0"):format(-reach, reach, reach * 0.26, sweep, reach), tones[i % 2 + 1], radius * 0.035, 0.75)
    end)
  end
  return rings(1) .. planet(radius, tones) .. rings(0)
end

local function asteroid(radius)
  return s.boulder(radius, ROCK) .. s.scatter({ 0, 0, radius * 0.55, radius * 0.55 }, 4, function()
    local size = radius * chance(0.08, 0.2)
    return disc(1, 1.5, size, ROCK[1], 0.6) .. disc(0, 0, size, ROCK[3])
  end)
end

local function belt(size)
  return scenery.rim(size, function(area)
    return s.rough(scenery.strew({ area[1], area[2], area[3] * 1.3, area[4] * 1.3 }, 1.4, function() return asteroid(chance(5, 16)) end) .. scenery.strew(area, 1.1, function() return asteroid(chance(28, 62)) end))
      .. scenery.strew(area, 0.2, function() return s.crystals(chance(26, 42), pick(CRYSTALS)) end)
  end)
end

local function zodiac(colour)
  return line(circle(410) .. circle(396) .. circle(270) .. circle(120), colour, 2.5) .. around(72, function() return line("M380 0H396", colour, 2) end)
    .. line(art.starPath(0, 0, 270, 120, 6), colour, 2) .. around(12, function()
      local stars = each(5, function(i) return { 286 + chance(0, 84), i * 24 - 2 } end)
      return line("M270 0H396M" .. times(stars, function(star) return ("%.0f %.0f "):format(star[1], star[2]) end), colour, 2)
        .. times(stars, function(star) return disc(star[1], star[2], 4.5, "#fff") end)
    end)
end

local function picture(sand, ...) return s.picture { sand = sand, smooth = true, water = "#281070", deep = "#060218", light = "#4a2a9c", ... } end
local AMBER, ICE, ROSE = { "#ffe8b8", "#f0a050", "#a8502c" }, { "#d8ffff", "#3ab0e8", "#1a4aa8" }, { "#ffd8f0", "#e85aa8", "#7a2078" }

return {
  bg_nebula_galaxy = picture({ "#281868", "#1e1058", "#140a40", "#0a0428" }, sky { "#c83ad8", "#3a6aff" }, at(800, 450, '<g transform="scale(1.15 0.62)">' .. galaxy() .. "</g>", -18), belt(0.9),
    at(150, 600, planet(70, ICE), -20), at(1450, 290, planet(48, ROSE), 20)),
  bg_nebula_planet = picture({ "#381460", "#2c0e54", "#1c083c", "#0e0324" }, sky { "#ff4f9a", "#ff9a4a", "#8a3aff" }, belt(0.7), at(1440, 690, ringed(210, AMBER), -24), at(140, 280, planet(84, ICE), 15),
    at(290, 170, asteroid(24))),
  bg_nebula_zodiac = picture({ "#122c6c", "#0e205c", "#0a1444", "#050828" }, sky { "#2ae0c8", "#3a6aff", "#8a3aff" }, s.faint(0.36, at(800, 450, zodiac "#ffe08a")), belt(1),
    at(130, 610, ringed(60, ROSE), 20), at(1470, 300, planet(76, AMBER), -15)),
}
