-- The factory's two halls and their moving parts.
local art, s, v = require "art", require "seabed", require "vista"
local around, at, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times
local rect = v.rect
s.seed(17)

local INK, CYAN, BRASS, STEEL = "#0a1220", "#5ff5ff", { "#ffe098", "#d8982e", "#6a4010" }, { "#b0c8dc", "#5a7a98", "#243850" }

local function plate(path, colour) return shape(path, colour) .. shape(path, "url(#column)") .. line(path, INK, 3) end
local function lamp(x, y, radius, colour) return v.light(x, y, radius * 4, radius * 4, colour, 0.7) .. disc(x, y, radius, colour) .. disc(x, y, radius / 2, "#fff") end
local function pipe(path, width, tones) return line(path, INK, width + 6) .. line(path, tones[3], width) .. line(path, tones[2], width * 0.7) .. at(-width / 8, -width / 8, line(path, tones[1], width / 6, 0.8)) end

local function gear(tones)
  return around(14, function() return plate("M112 -20L146 -12V12L112 20Z", tones[2]) end) .. disc(0, 0, 122, INK) .. disc(0, 0, 119, tones[2]) .. disc(0, 0, 119, "url(#round)")
    .. line(circle(98), tones[1], 4) .. around(6, function() return disc(64, 0, 22, INK) .. at(64, 0, line(circle(23), tones[3], 4)) end) .. disc(0, 0, 26, tones[3]) .. disc(0, 0, 15, tones[1])
end

local function tank(colour)
  return v.shadow(150) .. plate("M-92 0V-270Q0 -340 92 -270V0Q0 44 -92 0Z", STEEL[2]) .. shape("M-58 -50V-220Q0 -196 58 -220V-50Q0 -26 -58 -50Z", colour, 0.85) .. v.light(0, -126, 130, 150, colour, 0.7)
    .. times(7, function() return disc(chance(-44, 44), chance(-190, -60), chance(4, 9), "#fff", 0.6) end) .. pipe("M-92 -252Q0 -212 92 -252M-92 -16Q0 26 92 -16", 12, BRASS)
end

local function crate()
  return v.shadow(110) .. plate(rect(-60, -84, 120, 84), BRASS[2]) .. shape("M-60 -84l10 -46h100l10 46Z", BRASS[1]) .. line("M-60 -84l10 -46h100l10 46M-48 -72L48 -12M48 -72L-48 -12", BRASS[3], 4)
end

local function wall(bottom, glow)
  return v.band("wall", 0, bottom, { "#0a1428", "#1c3454" }) .. times(10, function(i)
    local x = i * 160 - 160
    return line(rect(x + 8, 10, 144, bottom - 24), "#30507a", 3) .. v.light(x + 80, bottom * 0.5, 90, bottom * 0.4, glow, 0.3)
      .. times(5, function(j) return shape(rect(x + 36, bottom * (0.26 + j * 0.075), 88, bottom * 0.04), glow, 0.6) end)
  end) .. pipe(("M-20 %gH1620"):format(bottom - 22), 26, STEEL) .. pipe("M-20 44H1620", 18, BRASS)
    .. times(10, function(i) return plate(rect(i * 160 - 90, bottom - 42, 20, 40), STEEL[2]) .. lamp(i * 160, bottom * 0.5, 5, i % 2 == 0 and "#ff6a4a" or glow) end)
end

local function floor(ground, top, length, last)
  return shape(rect(0, top, 1600, 900), INK) .. ground.slabs(190, length, last, function(path, x, far)
    local vent = chance(0, 1) < 0.1 and times(5, function(i) return shape(ground.patch(x + 30, far + length * i * 0.145, 130, length * 0.07), INK, 0.7) end) or ""
    return shape(path, pick { "#24405c", "#284664", "#203a56", "#2c4a68" }) .. line(path, "#4a7094", 1.5, 0.5) .. vent
  end) .. times({ -570, 570 }, function(x) return shape(ground.patch(x - 16, 0.9, 32, last - 0.9), CYAN, 0.15) .. shape(ground.patch(x - 4, 0.9, 8, last - 0.9), CYAN, 0.8) end)
end

local function hallA()
  local ground = v.ground(-700)
  return v.picture { floor(ground, 170, 0.085, 1.83), wall(180, CYAN), v.light(760, 520, 640, 380, "#58b8e8", 0.3),
    at(762, 528, v.squashed(0.76, disc(0, 0, 268, INK) .. line(circle(250), "#b88a28", 26) .. around(24, function() return shape("M237 -12l26 -14v26l-26 14Z", INK) end))),
    v.mirrored(pipe("M-20 520H70Q110 520 110 560V920", 40, STEEL) .. pipe("M-20 620H20Q44 620 44 650V920", 22, BRASS) .. plate(rect(80, 690, 60, 22), BRASS[2])
      .. ground.stand(-1010, 1.52, tank "#38e0b0") .. ground.stand(-960, 1.33, tank "#40b8ff") .. ground.stand(-640, 1.06, crate())),
    v.vignette("#040814") }
end

local function hallB()
  return v.picture { floor(v.ground(430), 560, 0.2, 3.5), wall(570, "#ff6a4a"), v.light(800, 300, 520, 420, "#ff5a3a", 0.6),
    at(800, 300, at(0, 0, gear(STEEL), 0, 1.9) .. lamp(0, 0, 60, "#ff8a4a")),
    v.mirrored(pipe("M330 -20V200Q330 260 400 260H520", 44, STEEL) .. at(250, 640, tank "#ff8a3a", 0, 1.1) .. at(70, 760, tank "#ff4a5a", 0, 1.5)), v.vignette("#080410") }
end

local WHEEL = { -150, -150, 300, 300 }
return {
  machine_hall_a = hallA(), machine_hall_b = hallB(),
  machine_gear_steel = v.picture({ gear(STEEL) }, WHEEL), machine_gear_brass = v.picture({ gear(BRASS) }, WHEEL),
  machine_deck = v.picture({ disc(0, 0, 148, INK), disc(0, 0, 144, "#34547a"), disc(0, 0, 144, "url(#round)"), line(circle(112) .. circle(44), CYAN, 3, 0.7),
    around(8, function() return line("M46 0H142", INK, 3) .. at(0, 0, disc(128, 0, 4, STEEL[1]), 22.5) end) }, WHEEL, 1.5),
  machine_alarm = v.picture({ art.radial("alarm", { { "#f00", 0 }, { "#f00", 0 }, { "#f01010", 0.3 }, { "#f01010", 0.9 } }), shape(v.oval(800, 450, 1140, 640), "url(#alarm)") }, nil, 0.2),
}
