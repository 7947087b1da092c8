-- The Jade Pool above the clouds: its peach orchard, its terrace, and its rainbow.
local art = require "art"
local s, scenery = require "seabed", require "scenery"
local around, at, chance, circle, disc, line, pick, shape, times = s.around, s.at, s.chance, s.circle, s.disc, s.line, s.pick, s.shape, s.times
s.seed(26)

local JADE, GOLD = { "#ffffff", "#e0e4f8", "#8c88c0" }, scenery.GOLD
local BLOSSOM, LOTUS = { "#ffe4ee", "#ff9ac0", "#d0508c" }, { "#fff8fb", "#ffb0d4", "#d0589c" }

local function cloud(radius, tones)
  return times({ { -1, 0.2, 0.55 }, { 1, 0.25, 0.5 }, { -0.45, -0.25, 0.7 }, { 0.45, -0.1, 0.75 }, { 0, 0.35, 0.6 } }, function(puff)
    local size = radius * puff[3]
    return at(puff[1] * radius, puff[2] * radius, disc(2, 5, size, tones[3]) .. disc(0, 0, size, tones[2]) .. disc(-size * 0.1, -size * 0.14, size * 0.8, tones[1])
      .. at(0, 0, line("M26 6A26 24 0 1 0 -6 24A15 15 0 1 0 -8 -6A7 7 0 0 0 2 6", tones[3], 2.4, 0.7), 0, size / 44))
  end)
end

local function clouds(size, tones)
  return scenery.rim(size, function(area) return s.scatter(area, area[3] * area[4] // 2600 + 2, function() return cloud(chance(36, 66), tones) end) end)
end

local function mist(colours)
  return times(12, function() return scenery.light(chance(0, 1600), chance(0, 900), chance(180, 340), pick(colours), 0.3) end)
    .. s.scatter(scenery.WHOLE, 70, function() return shape(art.starPath(0, 0, chance(3, 8), 1.2, 4), "#fff", 0.6) end)
end

local function peachTree(radius)
  return scenery.tree(radius, BLOSSOM, 46, function()
    if chance(0, 1) < 0.8 then return scenery.flower(chance(7, 12), { "#fff", "#fff", "#ffc83a" }) end
    return at(0, 0, scenery.leaf(34, "#4fb85a"), chance(0, 360)) .. disc(0, 0, 16, "#ffd8a8") .. disc(3, 3, 12, "#ff6a7a", 0.75) .. disc(0, 0, 16, "url(#round)", 0.6)
  end)
end

local function mandala()
  local petal = "M120 0Q210 -84 310 0Q210 84 120 0Z"
  return around(12, function() return shape(petal, "#fff", 0.25) .. line(petal, "#fff", 3) end) .. scenery.fret(360, 44, "#fff") .. line(circle(116) .. circle(100), "#fff", 4)
    .. around(8, function() return line("M0 0Q50 -40 96 0Q50 40 0 0", "#fff", 3) end)
end

local function terrace()
  return disc(0, 0, 230, JADE[2]) .. disc(0, 0, 230, "url(#round)", 0.4) .. scenery.beam(circle(222), 9, JADE) .. around(22, function() return at(222, 0, disc(0, 0, 11, GOLD[2]) .. disc(0, 0, 11, "url(#round)")) end)
    .. at(8, 12, disc(0, 0, 150, JADE[3], 0.5)) .. scenery.roof(170, 8, { "#fff0a8", "#f0b030", "#a8641c" })
end

local function rainbow() return times({ "#ff6a7a", "#ffb05a", "#fff07a", "#7af0a0", "#6ac8ff", "#b08aff" }, function(colour, i) return line(circle(1010 - i * 30), colour, 31) end) end

local function lotuses(area)
  return s.raised(scenery.strew(area, 1.3, function() return scenery.lilyPad(chance(30, 52), { "#d8fff0", "#5fd0b0", "#2a8c88" }) end))
    .. s.raised(scenery.strew(area, 0.7, function() return scenery.lotus(chance(34, 56), LOTUS) end))
end

local function petals() return s.faint(0.6, scenery.strew(scenery.WHOLE, 0.6, function() return scenery.leaf(chance(12, 20), pick(BLOSSOM)) end)) end
local function picture(sand, deep, ...) return s.picture { sand = sand, smooth = true, water = "#e8c8ff", deep = deep, light = "#fff0f8", ... } end
local WHITE, ROSY = { "#ffffff", "#f0e4ff", "#b89ce0" }, { "#fff8f0", "#ffdce4", "#e094b8" }

return {
  bg_paradise_orchard = picture({ "#7a68d0", "#8a68d0", "#b070cc", "#e088c4" }, "#d880d0", mist { "#ff9ad0", "#8fd0ff" }, petals(), clouds(1.05, WHITE),
    s.raised(at(70, 240, peachTree(170)) .. at(1530, 640, peachTree(180)) .. at(1520, 120, peachTree(130)) .. at(130, 770, peachTree(120)))),
  bg_paradise_terrace = picture({ "#4c88cc", "#5880d0", "#8078d4", "#b884d4" }, "#a880e0", mist { "#8ff5e8", "#e0a0ff" }, s.faint(0.22, at(800, 450, mandala())), clouds(1, WHITE),
    s.raised(at(20, 450, terrace()) .. at(1580, 450, terrace()))),
  bg_paradise_rainbow = picture({ "#8060c4", "#9860c0", "#cc70b0", "#f89ca8" }, "#f890b0", mist { "#ffd08a", "#ff8ad0" }, s.faint(0.24, at(900, 1190, rainbow())), petals(), clouds(1.05, ROSY),
    lotuses { 90, 330, 120, 150 }, lotuses { 1510, 560, 120, 170 }),
}
