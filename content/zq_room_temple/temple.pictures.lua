-- The court of the lost temple at sunset and at night, its pool, and what stands before it.
local s, v = require "seabed", require "vista"
local at, chance, disc, line, pick, shape, times = s.at, s.chance, s.disc, s.line, s.pick, s.shape, s.times
local rect = v.rect

local DAY = { sky = { "#7a4890", "#d0688a", "#f8985c", "#ffd890" }, sun = "#fff4c8", hills = { "#c87880", "#8c5878" }, haze = "#f8b880",
  stone = { "#f0c888", "#b8864e", "#58341c" }, slabs = { "#86603e", "#7a5638", "#906a46", "#6e5038" }, joint = "#3c2c20", leaves = { "#98c040", "#4c8c38", "#204c2c" }, dark = "#281028" }
local NIGHT = { sky = { "#060a28", "#101c50", "#283c84", "#5878b8" }, sun = "#e8f4ff", hills = { "#304888", "#203060" }, haze = "#5070b8", stars = 260,
  stone = { "#98b0e0", "#54649c", "#1c2448" }, slabs = { "#344070", "#2c3864", "#3c4a7c", "#283258" }, joint = "#101630", leaves = { "#48a0a8", "#246078", "#10304c" }, dark = "#040818" }
local JADE = "#5ff5d8"

local function block(x, y, width, height, tones)
  return shape(rect(x, y, width, height), tones[2]) .. shape(rect(x, y, width, height * 0.2), tones[1]) .. line(rect(x, y, width, height), tones[3], 2, 0.8)
end

local function fret(x, y, count, size, colour)
  return line(times(count, function(i) return ("M%g %gv%gh%gv%gh%g"):format(x + (i - 1) * size * 1.4, y, -size, size, size * 0.65, -size * 0.55) end), colour, size / 6, 0.7)
end

local function pyramid(tones)
  return times(6, function(tier)
    local half = 440 - tier * 54
    return block(-half, -tier * 36, 2 * half, 36, tones) .. fret(-half + 10, 29 - tier * 36, half // 11 - 1, 16, tones[3]) .. shape(rect(0, -tier * 36, half, 36), tones[3], 0.22)
  end) .. shape("M-84 0L-42 -216H42L84 0Z", tones[1]) .. line("M-84 0L-42 -216M84 0L42 -216", tones[3], 7)
    .. line(times(17, function(i) return ("M%g %gH%g"):format(-84 + i * 2.4, -i * 12, 84 - i * 2.4) end), tones[2], 4)
    .. block(-70, -276, 140, 60, tones) .. block(-84, -292, 168, 18, tones) .. shape(rect(-22, -260, 44, 44), tones[3]) .. v.light(0, -238, 60, 60, JADE)
end

local function column(look, height)
  local tones = look.stone
  return v.shadow(130) .. block(-72, -34, 144, 34, tones) .. at(0, -34, v.cylinder(104, height, tones[2]))
    .. line(times(4, function(i) return ("M%d -36v%d"):format(i * 21 - 52, 4 - height) end), tones[3], 3, 0.35)
    .. line(times(height // 110, function(i) return ("M-52 %dq52 12 104 0"):format(-i * 110 - 20) end), tones[3], 3, 0.7)
    .. (height > 400 and block(-76, -height - 78, 152, 46, tones) .. fret(-64, -height - 42, 4, 24, tones[3]) .. at(-34, -height - 70, v.vine(280, look.leaves))
      or shape(("M-52 %dl22 -34l26 18l24 -40l32 56Z"):format(-height - 33), tones[2])) .. at(50, 4, v.fern(90, look.leaves))
end

local function palm(look)
  return line("M0 0Q16 -80 -6 -150", look.leaves[3], 10) .. at(-6, -150, times(9, function(i) return at(0, 0, v.leaf(chance(60, 84), look.leaves[2 + i % 2]), 140 + i * 26) end))
end

local function court(look)
  s.seed(14)
  local ground = v.ground(190)
  return {
    shape(rect(-400, -800, 2400, 900), look.sky[1]), v.band("sky", look.stars and -500 or -60, 300, look.sky),
    times(look.stars or 0, function() return disc(chance(-300, 1900), chance(-760, 140), chance(1, 3), "#fff", chance(0.3, 1)) end),
    look.stars and v.light(1240, -330, 380, 380, "#90b0ff", 0.8) .. disc(1240, -330, 110, look.sun) .. disc(1210, -360, 22, "#c0d0f0") .. disc(1276, -296, 30, "#c8d8f4")
      or v.light(1130, 150, 380, 240, look.sun) .. disc(1130, 150, 58, look.sun),
    times(14, function() return v.light(chance(-200, 1800), chance(20, 170), chance(140, 300), chance(10, 20), look.haze, 0.7) end),
    v.ridge(200, 44, 130, 340, look.hills[1]), v.ridge(256, 22, 70, 340, look.hills[2]),
    shape(rect(-400, 318, 2400, 640), look.joint),
    ground.slabs(250, 0.2, 5.4, function(path) return shape(path, chance(0, 1) < 0.06 and look.leaves[3] or pick(look.slabs)) end),
    times(22, function(i) return at(i * 100 - 350 + chance(-30, 30), 326, palm(look), chance(-8, 8), chance(0.5, 0.9)) end),
    v.foliage({ 800, 308, 1200, 16 }, 22, look.leaves), v.band("haze", 200, 470, { { look.haze, 0 }, { look.haze, 0.45 }, { look.haze, 0 } }),
    at(800, 350, pyramid(look.stone)),
    s.faint(0.7, ground.strew(70, 4, 0, function() return v.grass(chance(26, 50), look.leaves) end)),
    ground.strew(34, 3.6, 560, function() return chance(0, 1) < 0.5 and v.rock(chance(40, 80), look.stone) or v.fern(chance(90, 150), look.leaves) end),
    times({ { 3.3, 560, 240 }, { 2.5, 200, 560 }, { 1.85, 560, 560 } }, function(row)
      return ground.stand(-1130, row[1], column(look, row[2])) .. ground.stand(1130, row[1], column(look, row[3]))
    end),
    v.band("dusk", 560, 930, { { look.dark, 0 }, { look.dark, 0.55 } }),
  }
end

local function idol(look)
  s.seed(3)
  local tones = look.stone
  return v.picture({ at(40, 930, column(look, 760), 0, 1.1),
    at(96, 900, block(-80, -190, 160, 190, tones) .. shape(rect(-80, -190, 160, 190), "url(#column)") .. block(-92, -222, 184, 40, tones) .. fret(-80, -190, 6, 20, tones[3])
      .. line(rect(-56, -150, 36, 22) .. rect(20, -150, 36, 22) .. "M0 -146l-14 52h28Z" .. rect(-42, -70, 84, 24), tones[3], 6) .. v.light(-38, -139, 26, 20, JADE) .. v.light(38, -139, 26, 20, JADE), 5),
    at(170, 0, v.vine(220, look.leaves)), at(240, 0, v.vine(120, look.leaves)), v.foliage({ 90, 6, 200, 56 }, 42, look.leaves), at(200, 910, v.fern(150, look.leaves)),
  }, { 0, 0, 380, 900 })
end

local function brazier(tones)
  return v.picture({ block(-40, -20, 80, 20, tones), at(0, -20, v.cylinder(42, 96, tones[2])), fret(-13, -56, 1, 26, tones[3]),
    shape("M-48 -146H48Q42 -114 0 -112Q-42 -114 -48 -146Z", "#e0a030"), line("M-48 -146H48", "#fff0a8", 5), v.light(0, -160, 50, 44, "#ffb040") }, { -52, -206, 104, 206 })
end

local function basin(tones)
  return v.picture({ shape(rect(0, 0, 800, 600), "#0c3c4c"), v.light(400, 300, 460, 360, "#1c8890", 0.8),
    times(16, function(i) return block(i * 50 - 50, 0, 50, 44, tones) .. block(i * 50 - 50, 556, 50, 44, tones) end),
    times(8, function(i) return block(0, i * 64 - 20, 30, 64, tones) .. block(770, i * 64 - 20, 30, 64, tones) end) }, { 0, 0, 800, 600 })
end

local pictures = { temple_day = v.picture(court(DAY)), temple_night = v.picture(court(NIGHT), { -320, -770, 2240, 1700 }, 0.8) }
for time, look in pairs { day = DAY, night = NIGHT } do
  pictures["temple_idol_" .. time], pictures["temple_brazier_" .. time], pictures["temple_basin_" .. time] = idol(look), brazier(look.stone), basin(look.stone)
end
return pictures
