-- The elves' glade by day and by night, the trees in front of it, and the rune stones.
local art, s, v = require "art", require "seabed", require "vista"
local around, at, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times

local DAY = { air = { "#f0ffc0", "#a8e8a8", "#58b890" }, mist = "#b8f0b8", sun = "#fffbd0", ground = { "#58b080", "#2c8058", "#1c6048", "#0e3c34" },
  far = { "#84cca0", "#54a488", "#347868" }, bark = { "#a07848", "#6a4828", "#34200f" }, leaves = { "#a8e04a", "#48a83a", "#1a6034" },
  stone = { "#a8c0a8", "#688878", "#304c48" }, caps = { "#f0483a", "#ffb02e", "#f078b8" }, shine = 0 }
local NIGHT = { air = { "#b8b0ff", "#6060d0", "#303890" }, mist = "#7078e0", sun = "#e0e8ff", ground = { "#3c4ca0", "#243878", "#182858", "#0c1438" },
  far = { "#6064c8", "#4448a4", "#2c3078" }, bark = { "#6a5c9c", "#3a3064", "#16122e" }, leaves = { "#58c8d8", "#2878a8", "#143468" },
  stone = { "#8890c8", "#4c5490", "#20244c" }, caps = { "#4af0ff", "#e070ff", "#80ffb8" }, shine = 0.75 }

local function trunk(width, height, colour)
  local w, lean = width / 2, chance(-0.4, 0.4) * width
  return shape(("M%g 6Q%g %g %g %gT%g %gH%gQ%g %g %g %gT%g 6Q0 %g %g 6Z"):format(-w * 2.2, -w, -w * 0.4, -w, -height * 0.3, lean - w * 0.8, -height, lean + w * 0.8,
    w * 0.8, -height * 0.6, w, -height * 0.2, w * 2.1, w * 0.5, -w * 2.2), colour)
    .. line(("M0 %gq%g %g %g %g"):format(-height * 0.5, width * 1.4, -height * 0.08, width * 2, -height * 0.4), colour, w * 0.6)
end

local function toadstool(look)
  local colour, cap = pick(look.caps), "M-56 -62Q-48 -118 0 -120T56 -62Q0 -44 -56 -62Z"
  return v.shadow(54) .. v.light(0, -70, 150, 130, colour, look.shine) .. shape("M-15 0Q-5 -30 -10 -62H10Q7 -30 16 0Q0 7 -15 0Z", "#f4e8cc") .. shape("M4 -62H10Q7 -30 16 0L4 3Z", "#403020", 0.25)
    .. shape(cap, colour) .. shape(cap, "url(#round)") .. times({ { -26, -82, 9 }, { 6, -102, 10 }, { 30, -76, 7 }, { 0, -70, 5 } }, function(dot) return shape(v.oval(dot[1], dot[2], dot[3], dot[3] * 0.7), "#fff", 0.9) end)
end

local function flowers(look)
  return times(4, function()
    local x, y, colour = chance(-34, 34), chance(-52, -22), pick(look.caps)
    return line(("M%g 0L%g %g"):format(x / 2, x, y), look.leaves[2], 2.5) .. at(x, y, around(5, function() return disc(6, 0, 5, colour) end) .. disc(0, 0, 3.5, "#fff8c0"))
  end)
end

local function glade(look, seed)
  s.seed(seed)
  local ground = v.ground(60)
  local function rank(count, y, width, colour)
    return times(count, function(i)
      local x = (i - 0.5) * 1600 / count + chance(-40, 40)
      return math.abs(x - 800) > width * 3 and at(x, y + chance(-10, 14), trunk(width * chance(0.7, 1.3), y + 40, colour)) or ""
    end)
  end
  local function undergrowth()
    return pick { function() return v.fern(chance(90, 150), look.leaves) end, function() return v.fern(chance(70, 110), look.leaves) end,
      function() return v.rock(chance(36, 70), look.stone) end, function() return at(0, 0, toadstool(look), chance(-10, 10), chance(0.5, 1.1)) end,
      function() return flowers(look) end, function() return v.foliage({ 0, -34, 70, 30 }, 30, look.leaves) end } ()
  end
  return v.picture {
    v.band("air", 0, 330, look.air), v.light(760, 90, 420, 260, look.sun), rank(22, 262, 16, look.far[1]),
    v.band("ground", 255, 900, look.ground), rank(13, 290, 30, look.far[2]), v.band("mist", 170, 380, { { look.mist, 0 }, { look.mist, 0.6 }, { look.mist, 0 } }),
    rank(7, 345, 54, look.far[3]), v.light(800, 560, 620, 230, look.mist, 0.3),
    ground.strew(70, 2.8, 0, function() return v.light(0, 0, chance(90, 220), chance(20, 44), pick { look.leaves[2], look.ground[4] }, 0.4) end),
    at(800, 545, v.squashed(0.4, around(26, function() return at(430, 0, s.faint(0.6, s.boulder(chance(36, 46), look.stone))) end))),
    s.faint(0.5, ground.strew(190, 3, 0, function() return v.grass(chance(24, 44), { look.leaves[2], look.leaves[3], look.ground[1] }) end)),
    ground.strew(92, 2.9, 520, undergrowth), v.rays(look.sun, 0.3),
    v.foliage({ 800, -34, 900, 76 }, 40, { look.leaves[2], look.leaves[3], look.far[3] }), v.vignette(look.ground[4]),
  }
end

local function tree(look)
  s.seed(13)
  local outline = "M-60 920V-20H120Q96 120 150 150Q220 120 330 30L352 52Q250 170 128 250Q84 420 104 640Q120 790 270 880Q190 890 130 850Q140 900 170 920Z"
  return v.picture({ shape(outline, look.bark[2]), line(outline, look.bark[3], 5),
    times(16, function(i) return line(("M%d %dq%d 130 %d 300"):format(i % 5 * 20 - 4, i * 43 - 90, chance(-18, 10) // 1, chance(-8, 14) // 1), look.bark[i % 3 == 0 and 1 or 3], chance(3, 6), 0.6) end),
    line("M118 256Q76 420 96 640Q112 790 236 868", look.bark[1], 7, 0.8), shape(v.oval(48, 470, 22, 36), look.bark[3]), v.light(48, 476, 26, 34, "#ffd860"),
    times({ { 200, 90, 220 }, { 280, 60, 140 }, { 350, 30, 180 } }, function(vine) return at(vine[1], vine[2], v.vine(vine[3], look.leaves)) end),
    v.foliage({ 140, 14, 290, 92 }, 46, look.leaves), at(150, 900, v.fern(190, look.leaves)), at(64, 800, toadstool(look), 8, 0.9),
  }, { 0, 0, 500, 900 })
end

local MOSSY = { "#c0d0c0", "#7c9490", "#34484c" }
local RUNES = { "M-12 -30V-104L16 -82L-12 -62L16 -32", "M0 -30V-106M-18 -92L0 -70L18 -92", "M-16 -32V-102L16 -66V-102V-32", "M0 -106L18 -78L-16 -32M0 -106L-18 -78L16 -32" }
local SIGIL = line(circle(128) .. circle(96) .. circle(30), "$ink", 6) .. line(art.starPath(0, 0, 96, 44, 4), "$ink", 6)
  .. around(16, function() return line("M106 -5l12 10", "$ink", 5) end)

local pictures = { forest_day = glade(DAY, 5), forest_night = glade(NIGHT, 9), forest_tree_day = tree(DAY), forest_tree_night = tree(NIGHT) }
local RUNE_FRAME, DISC_FRAME = { -70, -150, 140, 170 }, { -170, -80, 340, 180 }
for i, rune in ipairs(RUNES) do
  local stone = "M-40 0L-48 -70L-30 -128L8 -142L40 -116L48 -50L38 0Q0 12 -40 0Z"
  pictures["rune_stone_" .. i] = v.picture({ v.shadow(68), shape(stone, MOSSY[2]), shape(stone, "url(#column)"), line(stone, MOSSY[3], 3), line(rune, MOSSY[3], 7),
    shape("M-33 -120L-30 -128L8 -142L34 -121Q20 -112 8 -122Q-10 -108 -33 -120Z", "#68b848"), at(-30, 6, v.grass(30, DAY.leaves)) }, RUNE_FRAME)
  pictures["rune_glow_" .. i] = v.picture({ v.light(0, -68, 70, 82, "#40ffd0", 0.8), line(rune, "#60ffe0", 13, 0.6), line(rune, "#fff", 6) }, RUNE_FRAME)
end
pictures.rune_disc = v.picture({ shape(v.oval(0, 20, 152, 62), MOSSY[3]), shape(v.oval(0, 0, 150, 60), MOSSY[2]), shape(v.oval(0, 0, 150, 60), "url(#round)"),
  v.squashed(0.4, art.fill(SIGIL, { ink = MOSSY[3] })) }, DISC_FRAME)
pictures.rune_glow_0 = v.picture({ v.light(0, 0, 170, 78, "#40ffd0", 0.8), v.squashed(0.4, art.fill(SIGIL, { ink = "#e0fff8" })) }, DISC_FRAME)
pictures.snake_shade = v.picture({ times(46, function(i) return v.light(i * 9 - 210, math.sin(i / 5) * 26, 8 + i * 0.45, 8 + i * 0.45, "#50ffc0", 0.7) end),
  at(130, 10, at(0, 0, v.leaf(100, "#50ffc0"), -125) .. at(0, 0, v.leaf(100, "#50ffc0"), 125)) }, { -240, -90, 480, 200 })
return pictures
