-- The prize match's arena: under its laurel, and under its cup.
local art = require "art"
local s, scenery = require "seabed", require "scenery"
local around, at, box, disc, line, pick, shape, times = s.around, s.at, s.box, s.disc, s.line, s.pick, s.shape, s.times
s.seed(9)

local GOLD = scenery.GOLD
local CROWD = { "#ff6a5a", "#ffd24a", "#5fe0ff", "#8af07a", "#ff8ad0", "#fff" }
local CUP = "M-110 -150H110Q110 20 24 50V110H80V150H-80V110H-24V50Q-110 20 -110 -150ZM-108 -116H-170Q-170 -20 -84 -6M108 -116H170Q170 -20 84 -6"

-- Tiers of seats about an oval, with the crowd on them and lamps before them.
local function stands()
  local function oval(grow) return ("M%d 0a%d %d 0 1 1 0 0.01"):format(-770 - grow, 770 + grow, 440 + grow) end
  local function onOval(count, grow, make)
    return times(count, function(i)
      local x, y = s.polar(i * 2 * math.pi / count, 1)
      return at(x * (770 + grow), y * (440 + grow), make())
    end)
  end
  return at(800, 450, times(6, function(tier)
    return line(oval(tier * 44 - 10), tier % 2 == 0 and "#281858" or "#38247a", 46) .. onOval(170, tier * 44 - 10, function() return disc(0, 0, 10, pick(CROWD), 0.85) .. disc(0, 0, 10, "url(#round)") end)
  end) .. s.raised(scenery.beam(oval(0), 16, GOLD)) .. onOval(40, 0, function() return scenery.light(0, 0, 44, "#fff0b0", 0.9) .. disc(0, 0, 6, "#fff") end))
end

local function spotlights(colours)
  return times({ { 0, 0, 29 }, { 1600, 0, 151 }, { 0, 900, -29 }, { 1600, 900, 209 } }, function(lamp, i)
    return at(lamp[1], lamp[2], times(4, function(layer) return shape(("M0 0L1100 %dV%dZ"):format(-layer * 36, layer * 36), colours[i % 2 + 1], 0.025) end), lamp[3])
  end)
end

local function laurel()
  local half = times(14, function(i) return at(0, 0, at(0, 300, at(0, 0, scenery.leaf(92, GOLD[2]), 150) .. at(0, 0, scenery.leaf(92, GOLD[1]), 205)), i * 11 - 6) end)
  return half .. '<g transform="scale(-1 1)">' .. half .. "</g>" .. shape(art.starPath(0, 0, 150, 62, 5), GOLD[2])
end

local function confetti() return s.faint(0.45, scenery.strew(scenery.WHOLE, 0.9, function() return shape(box(10, 5), pick(CROWD)) end)) end
local function picture(sand, ...) return s.picture { sand = sand, smooth = true, water = "#4838c8", deep = "#100838", light = "#e0d0ff", ... } end

return {
  bg_arena_laurel = picture({ "#3448b8", "#2c38a4", "#242884", "#181458" }, s.faint(0.2, scenery.paving(114, { "#4458d0", "#2c34a0" }, "#8c9cff")), s.faint(0.26, at(800, 440, laurel())),
    confetti(), spotlights { "#fff", "#8ff0ff" }, stands()),
  bg_arena_cup = picture({ "#5c34ac", "#4c2898", "#381c7c", "#241054" }, s.faint(0.08, at(800, 450, around(20, function() return shape("M0 0L1000 -78V78Z", "#fff") end))),
    s.faint(0.26, at(800, 450, scenery.fret(320, 40, GOLD[2]) .. line(CUP, GOLD[1], 12) .. shape(art.starPath(0, -64, 56, 24, 5), GOLD[1]))), confetti(), spotlights { "#ffd24a", "#ff8ad0" }, stands()),
}
