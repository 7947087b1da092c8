-- The palace of the god of wealth: its great hall, its garden of money trees, and its vault.
local art = require "art"
local s, scenery = require "seabed", require "scenery"
local around, at, box, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.box, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times
s.seed(29)

local GOLD, LACQUER = scenery.GOLD, { "#ff8a6a", "#d0241e", "#5a0808" }

local function ingot(size)
  local boat = "M-34 0Q-20 -22 0 -20Q20 -22 34 0Q20 22 0 20Q-20 22 -34 0Z"
  return at(0, 0, at(2, 4, shape(boat, GOLD[3])) .. shape(boat, "#ffd24a") .. at(0, 0, shape(boat, "#d98a14"), 0, 0.74) .. disc(0, 0, 13, "#ffe27a") .. disc(-4, -4, 5, "#fff", 0.8), 0, size / 34)
end

local function jewel()
  local colour, cut = pick { "#f0244a", "#19c890", "#2d8cf2", "#b05cf2" }, art.starPath(0, 0, 13, 13, 3)
  return shape(cut, colour) .. line(cut, "#0004", 2) .. at(-1, -1, shape(cut, "#fff", 0.45), 0, 0.55)
end

local function hoard(area)
  local function coin() return scenery.coin(chance(10, 15)) end
  return scenery.light(area[1], area[2], math.max(area[3], area[4]) * 1.7, "#ffb82e", 0.45) .. scenery.strew({ area[1], area[2], area[3] * 1.3, area[4] * 1.3 }, 3, coin)
    .. s.raised(scenery.strew(area, 34, coin)) .. s.raised(scenery.strew(area, 1.3, function() return ingot(chance(24, 42)) end) .. scenery.strew(area, 0.9, jewel))
end

local function medallion(colour)
  return scenery.fret(370, 44, colour) .. line(circle(290) .. circle(268) .. box(150, 150) .. box(178, 178), colour, 6)
    .. around(4, function() return at(182, 0, line("M-30 -46Q40 -56 34 -14Q60 0 34 14Q40 56 -30 46Q-6 30 -14 14Q10 0 -14 -14Q-6 -30 -30 -46Z", colour, 5)) end)
end

local function pillar()
  return shape(box(132, 132), GOLD[3]) .. shape(box(122, 122), GOLD[2]) .. line(box(106, 106), GOLD[1], 3) .. disc(6, 9, 54, "#300", 0.5) .. disc(0, 0, 52, LACQUER[2])
    .. scenery.fret(35, 10, GOLD[1]) .. disc(0, 0, 52, "url(#round)")
end

local function moneyTree(radius)
  return scenery.tree(radius, { "#ffe98f", "#e8a82a", "#8a5410" }, 46, function()
    return chance(0, 1) < 0.7 and scenery.coin(13) or at(0, 0, shape(box(20, 30), "#e8241e") .. disc(0, -3, 4.5, GOLD[1]), chance(-40, 40))
  end)
end

local function bowl(radius) return disc(0, 0, radius, LACQUER[2]) .. scenery.fret(radius * 0.85, 28, GOLD[2]) .. scenery.beam(circle(radius), 7, GOLD) .. disc(0, 0, radius * 0.7, GOLD[3]) end

local function lattice(colour)
  return times(8, function(row) return times(13, function(column) return at(column * 140 - 140, row * 140 - 140, line(circle(70), colour, 3) .. at(70, 70, line(circle(70), colour, 3))) end) end)
end

local function lanterns(places) return times(places, function(place) return at(place[1], place[2], scenery.lantern(30, "#e8241e")) end) end
local function picture(sand, water, deep, ...) return s.picture { sand = sand, smooth = true, water = water, deep = deep, light = "#ffe0a0", ... } end

return {
  bg_treasury_hall = picture({ "#7a1830", "#681028", "#500a20", "#340414" }, "#901830", "#280410",
    s.faint(0.3, scenery.paving(160, { "#8c1c30", "#74142c" }, "#d8902a")), disc(800, 450, 410, "#5c0c24", 0.85), s.faint(0.4, at(800, 450, medallion(GOLD[2]))), scenery.rim(0.85, hoard),
    s.raised(at(150, 300, pillar()) .. at(150, 600, pillar()) .. at(1450, 300, pillar()) .. at(1450, 600, pillar()))),
  bg_treasury_trees = picture({ "#5c1848", "#501240", "#400c30", "#2c061c" }, "#801848", "#200414",
    s.faint(0.14, lattice(GOLD[2])), s.faint(0.4, scenery.strew(scenery.WHOLE, 0.3, function() return scenery.coin(9) end)), scenery.rim(0.7, hoard),
    s.raised(at(70, 260, moneyTree(170)) .. at(1530, 640, moneyTree(180)) .. at(1540, 190, moneyTree(120)) .. at(70, 700, moneyTree(120))), lanterns { { 230, 420 }, { 1370, 470 }, { 560, 30 }, { 1040, 870 } }),
  bg_treasury_vault = picture({ "#6c2418", "#5c1a14", "#481010", "#300808" }, "#983018", "#240604",
    s.faint(0.16, at(800, 450, around(24, function() return shape("M0 0L1000 -66V66Z", GOLD[2]) end))), s.faint(0.3, at(800, 450, scenery.fret(200, 24, GOLD[1]) .. scenery.coin(130))),
    scenery.rim(1.05, hoard), s.raised(at(110, 450, bowl(140)) .. at(1490, 450, bowl(140))), hoard { 110, 450, 80, 80 }, hoard { 1490, 450, 80, 80 }),
}
