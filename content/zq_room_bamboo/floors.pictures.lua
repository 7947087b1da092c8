-- A clear stream in the bamboo forest: in the morning, at the pandas' ford, and among the fireflies.
local s, scenery = require "seabed", require "scenery"
local at, chance, disc, line, pick, times = s.at, s.chance, s.disc, s.line, s.pick, s.times
s.seed(25)

local CANE, DUSK = { "#e0f58a", "#8acc3a", "#2f6a1c" }, { "#8ad8a0", "#3a9468", "#10402c" }
local MOSSY, GRASS = { "#a8d08a", "#6a8c78", "#2c4840" }, { "#7ac84a", "#4a9a38", "#2a6a30" }
local PEBBLES = { { "#e0f8e0", "#7cc0a0", "#2c7a64" }, { "#f0f0c8", "#a0b880", "#4a7a58" }, { "#b8e8e0", "#48988c", "#1c5c58" } }

local function cane(length, width, tones)
  return scenery.beam(("M0 0H%g"):format(length), width, tones) .. times(length // 56, function(i) return line(("M%g %gv%g"):format(i * 56 - 10, -width / 2 - 1, width + 2), tones[3], 3.5) end)
end

local function spray(tones) return times(5, function(i) return at(0, 0, scenery.leaf(chance(50, 78), pick(tones)), i * 26 - 78 + chance(-8, 8)) end) end

-- Canes that lean from an area toward the picture's middle.
local function thicket(area, tones)
  local toward = math.deg(math.atan(450 - area[2], 800 - area[1]))
  return s.raised(s.scatter(area, area[3] * area[4] // 3600 + 2, function()
    local length = chance(150, 250) // 1
    return at(0, 0, at(-150, 0, cane(length, chance(12, 19), tones) .. times(3, function(i) return at(length - i * 44 + 44, 0, spray(tones), chance(-70, 70)) end)), toward + chance(-28, 28))
  end))
end

local function banks(size, tones)
  return scenery.rim(size, function(area) return scenery.land({ area[1], area[2], area[3] * 0.8, area[4] * 0.8 }, GRASS, "#d8ffe8") .. scenery.rocks(area, 1.5, 18, 44, MOSSY) end)
    .. scenery.rim(size * 0.85, function(area) return thicket(area, tones) end)
end

local function stream(tones)
  return s.faint(0.36, scenery.pebbles(620, 6, 22, PEBBLES)) .. s.scatter(scenery.WHOLE, 36, function() return line("M0 0q60 -18 120 -4t130 -10", "#fff", chance(1.5, 3), 0.14) end)
    .. s.faint(0.55, scenery.strew(scenery.WHOLE, 0.26, function() return scenery.leaf(chance(26, 42), pick(tones)) end))
end

local function raft() return times(7, function(i) return at(-130 + chance(-8, 8), i * 17 - 68, cane(260, 13, { "#fff0b0", "#d8c060", "#6b5a1c" })) end) .. scenery.beam("M-90 -62V62M90 -62V62", 7, scenery.WOOD) end

-- It lies on its back, asleep.
local function panda()
  local INK = "#22303a"
  local function side(sign)
    return disc(sign * 30, -84, 15, INK) .. line(("M%d -20L%d 4M%d 40L%d 66"):format(sign * 36, sign * 62, sign * 26, sign * 42), INK, 28) .. disc(sign * 44, 68, 7, "#f0a8b0")
  end
  local function eye(sign) return at(sign * 15, -60, disc(0, 0, 10, INK) .. line("M-5 0q5 5 10 0", "#fff", 2)) end
  return side(-1) .. side(1) .. disc(0, 10, 48, "#fffdf4") .. disc(0, 10, 48, "url(#round)", 0.5) .. line("M-38 -22Q0 -8 38 -22", INK, 18) .. disc(0, -56, 38, "#fffdf4") .. eye(-1) .. eye(1) .. disc(0, -46, 5, INK)
end

local function picture(sand, water, deep, light, ...) return s.picture { sand = sand, smooth = true, water = water, deep = deep, light = light, ... } end

return {
  bg_bamboo_morning = picture({ "#107468", "#106c5c", "#10684c", "#0c5838" }, "#30b088", "#08482c", "#f8ffc0", stream(CANE), banks(1.1, CANE)),
  bg_bamboo_ford = picture({ "#1c9484", "#168474", "#127058", "#0e5840" }, "#58c8a0", "#0a4838", "#ffffff", stream(CANE), banks(0.9, CANE),
    s.raised(s.rough(times(6, function(i) return at(1290 + i * 34 + 30 * math.sin(i * 1.3), 90 + i * 100, s.boulder(chance(38, 48), MOSSY)) end))),
    s.raised(at(170, 520, raft(), -72)), s.raised(at(172, 520, panda(), 18, 0.95))),
  bg_bamboo_fireflies = picture({ "#146464", "#0f5456", "#0a4044", "#062a30" }, "#107060", "#021c20", "#80e0c0", stream(DUSK), banks(1.1, DUSK),
    s.raised(at(1460, 560, scenery.roof(100, 6, { "#d8c880", "#9a8840", "#4a4018" }))), at(1366, 510, scenery.lantern(15, "#f5902a")),
    scenery.rim(1.6, function(area) return scenery.strew(area, 0.9, function() return scenery.light(0, 0, chance(10, 24), "#e8ff6b") .. disc(0, 0, 2.2, "#fff") end) end)),
}
