-- The free match's pool: its racing lanes, and its ring.
local art = require "art"
local s, scenery = require "seabed", require "scenery"
local around, at, box, circle, disc, line, shape, times = s.around, s.at, s.box, s.circle, s.disc, s.line, s.shape, s.times
s.seed(8)

local COLOURS = { "#f0483a", "#fff", "#ffd24a", "#fff" }

local function tiles() return s.faint(0.4, scenery.paving(50, { "#3aa8f0", "#2f98e8", "#48b4f4" }, "#9cdcff")) end

local function deck()
  local edge = box(1520, 830)
  return s.raised(at(800, 450, line(box(1600, 910), "#f5ecd8", 80) .. line(edge, "#1a5ab8", 14) .. line(edge, "#fff", 4)))
end

local function bunting(length)
  return line(("M0 0H%d"):format(length), "#fff", 2) .. times(length // 40, function(i) return at(i * 40 - 20, 0, shape("M-16 0H16L0 38Z", ({ "#f0483a", "#ffd24a", "#4fc62e", "#a65cf2" })[i % 4 + 1])) end)
end

local function corners()
  return s.raised(at(30, 300, bunting(440), -42) .. at(1250, 6, bunting(440), 42) .. at(350, 894, bunting(440), 222) .. at(1570, 600, bunting(440), 138))
end

local function lanes()
  return times(5, function(i) return line(("M190 %d H1410M190 %dv56M1410 %dv56"):format(i * 166 - 48, i * 166 - 76, i * 166 - 76), "#0c3c9c", 16, 0.3) end)
    .. s.faint(0.6, s.raised(times(4, function(i) return at(30, i * 166 + 35, scenery.floats(1540, COLOURS)) end)))
end

local function blocks()
  return s.raised(times(5, function(i)
    return times({ 62, 1538 }, function(x) return at(x, i * 166 - 48, shape(box(76, 66), "#fff") .. shape(box(62, 52), "#ff9a2b") .. shape(art.starPath(0, 0, 18, 8, 5), "#fff")) end)
  end))
end

local function target() return times(4, function(i) return line(circle(i * 84), i % 2 == 0 and "#fff" or "#0c3c9c", 34) end) .. shape(art.starPath(0, 0, 56, 24, 5), "#ffd24a") end
local function ring() return around(108, function(i) return at(390, 0, disc(0, 0, 10, COLOURS[i // 3 % 4 + 1]) .. disc(0, 0, 10, "url(#round)")) end) end
local function picture(...) return s.picture { sand = { "#1f8ce8", "#1a7cdc", "#1468cc", "#0e54b4" }, smooth = true, water = "#38b0ff", deep = "#1460c8", light = "#ffffff", tiles(), ... } end

return {
  bg_pool_lanes = picture(lanes(), deck(), blocks(), corners()),
  bg_pool_ring = picture(s.faint(0.2, at(800, 450, target())), s.faint(0.7, s.raised(at(800, 450, ring()))), deck(), corners()),
}
