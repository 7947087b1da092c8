-- The trench, where only living things give light: its chasm, a sunken steamer, and the bones of a whale.
local s, scenery = require "seabed", require "scenery"
local around, at, box, chance, disc, line, pick, shape, times = s.around, s.at, s.box, s.chance, s.disc, s.line, s.pick, s.shape, s.times
s.seed(6)

local ROCK, BONE, RUST = { "#46568c", "#232c58", "#0c1030" }, { "#e8f0e8", "#9cb0b8", "#2c3c54" }, { "#b87a58", "#6b4638", "#1c1420" }
local GLOWS = { "#4ff5d8", "#5fb8ff", "#ff6ad0", "#c8ff6b" }

local function tubeWorms(radius)
  local colour = pick(GLOWS)
  return scenery.light(0, 0, radius * 2.2, colour, 0.5) .. around(11, function()
    local length, bend = radius * chance(0.4, 1), chance(-14, 14)
    return line(("M0 0Q%g %g %g 0"):format(length / 2, bend, length), "#8c9cc8", 4) .. disc(length, 0, 5.5, colour) .. disc(length, 0, 2.5, "#fff")
  end)
end

local function glowCaps(radius)
  local colour = pick(GLOWS)
  return s.scatter({ 0, 0, radius, radius }, 5, function()
    local size = chance(7, 17)
    return scenery.light(0, 0, size * 3, colour, 0.5) .. disc(0, 0, size, colour) .. disc(0, 0, size, "url(#round)") .. around(6, function() return disc(size * 0.6, 0, size * 0.12, "#fff") end)
  end)
end

local function walls(size)
  return scenery.rim(size, function(area)
    return scenery.rocks(area, 5, 34, 78, ROCK) .. scenery.strew(area, 0.75, function() return pick { tubeWorms, glowCaps }(chance(26, 46)) end)
  end) .. s.scatter(scenery.WHOLE, 90, function() return scenery.light(0, 0, chance(3, 9), pick(GLOWS), 0.6) end)
end

local function chasm()
  local function rift(width)
    local function lip(i, side) return ("%.0f %.0f "):format(i * 70 - 980, 40 * math.sin(i * 0.7) + side * width * chance(0.7, 1.1)) end
    return "M" .. times(27, function(i) return lip(i, -1) end) .. times(27, function(i) return lip(28 - i, 1) end) .. "Z"
  end
  return times(4, function(i)
    local path = rift(200 - i * 42)
    return shape(path, "#020418", 0.36) .. line(path, "#3a58a8", 2, 0.5 - i * 0.09)
  end) .. times(9, function(i) return scenery.light(i * 200 - 1000, 40 * math.sin(i * 2), 110, "#1fd0e0", 0.3) end)
end

local function steamer()
  local hull = "M400 0Q300 -104 120 -108H-330L-360 -70L-318 -34L-372 6L-326 50L-352 108H120Q300 104 400 0Z"
  local function funnel(x) return disc(x + 10, 14, 42, RUST[3], 0.6) .. disc(x, 0, 40, "#a8402c") .. disc(x, 0, 40, "url(#round)") .. disc(x, 0, 29, "#06060f") end
  return s.raised(s.rough(shape(hull, RUST[2]) .. line(times(9, function(i) return ("M-320 %dH%d"):format(i * 20 - 100, 380 - math.abs(i - 5) ^ 2 * 11) end), RUST[3], 2, 0.6)) .. scenery.beam(hull, 9, RUST))
    .. s.raised(s.rough(at(-60, 0, shape(box(380, 124), "#5a6a84") .. line(box(380, 124), "#9cb0c8", 4))) .. funnel(-180) .. funnel(-70) .. funnel(40)
      .. at(230, 0, shape(box(76, 76), "#06060f") .. scenery.beam(box(76, 76), 6, RUST)) .. scenery.beam("M310 0L470 -110", 8, RUST))
    .. times(9, function(i) return scenery.light(i * 52 - 300, -84, 24, "#ffe98f") .. scenery.light(i * 52 - 300, 84, 24, "#ffe98f", i % 3 / 2) end)
end

local function whaleFall()
  local skull = "M190 -84Q300 -92 470 -16Q490 0 470 16Q300 92 190 84Q150 0 190 -84Z"
  return times(11, function(i)
    local x, reach = 160 - i * 38, 170 * math.sin(0.75 + i * 0.18)
    return scenery.beam(("M%d %gQ%d %g %d 0Q%d %g %d %g"):format(x - 60, -reach, x + 16, -reach * 0.7, x, x + 16, reach * 0.7, x - 60, reach), 10, BONE)
  end) .. times(24, function(i) return at(180 - i * 32, i > 12 and (i - 12) ^ 2 * 0.7 or 0, scenery.beam(("M0 %gV%g"):format(i * 0.6 - 20, 20 - i * 0.6), 20 - i * 0.4, BONE)) end)
    .. shape(skull, BONE[2]) .. shape(skull, "url(#round)") .. line(skull .. "M270 0H470", BONE[3], 4) .. disc(232, -48, 21, BONE[3]) .. disc(232, 48, 21, BONE[3])
end

local function picture(sand, water, ...) return s.picture { sand = sand, water = water, deep = "#01020f", light = "#2a58a8", scenery.pebbles(120, 2, 8, { ROCK }), ... } end

return {
  bg_trench_chasm = picture({ "#1c3474", "#162a64", "#0e1a48", "#070c2c" }, "#0c2a78", at(800, 450, chasm(), -17), walls(1)),
  bg_trench_steamer = picture({ "#124068", "#0e3258", "#092244", "#04102a" }, "#0a3a68", walls(0.9), at(1350, 700, steamer(), -148, 0.95),
    s.scatter({ 1480, 760, 140, 90 }, 4, function() return tubeWorms(36) end)),
  bg_trench_bones = picture({ "#2a2670", "#201c5c", "#141244", "#0a0828" }, "#281c78", s.faint(0.42, s.raised(at(760, 470, whaleFall(), -14, 1.1))), walls(1)),
}
