local gear = require "gear"
local ink = require "ink"
local machine = require "machine_beast"
local rig = require "rig"
local metal, line, fill = ink.metal, ink.line, ink.fill
local blob, even, oval, at, both = ink.blob, ink.even, ink.oval, ink.at, ink.both

local VIOLET, STEEL, BRASS, EYE = "#7a5af0", "#b0c0d4", "#ffb52e", "#ff3a5a"
local LEGS = 4

local shin = metal(blob "-8,-6 9,-8 15,30 3,96! -7,34", STEEL, line("M-10 30H16", VIOLET, 6)) .. metal(oval(0, 0, 10), BRASS)
local thigh = metal(ink.limb(64, 13, 9, 2), VIOLET, line("M-8 20H9M-7 34H8", ink.dark(VIOLET), 3))

local function crawl()
  local motion = { seconds = 2, loops = true, rig.sway("body", 4, { channel = "y", pace = 4 }) }
  for i = 1, LEGS do
    for side, phase in pairs { R = 0, L = 0.5 } do
      motion[#motion + 1] = rig.sway("leg" .. i .. side, 9, { pace = 2, phase = phase + i / 2 })
      motion[#motion + 1] = rig.sway("shin" .. i .. side, 12, { pace = 2, phase = phase + i / 2 + 0.25 })
    end
  end
  return motion
end

local reared = { body = { y = -30, grow = 0.08 }, eye = { grow = 0.5 } }
for i = 1, 2 do
  for _, side in ipairs { "R", "L" } do reared["leg" .. i .. side] = -40 end
end

return machine { colour = "#ff5a7a", seconds = 2.4, hidden = 15,
  id = 1204, name = "哨兵蜘蛛", about = "八条腿守着八条流水线，一只眼盯着你。", score = 120,
  figure = rig.figure { hit = { -105, -80, 105, 80 },
    motions = { swim0 = crawl(), standby0 = { seconds = 1.8, rig.stance(crawl()), rig.hold(reared, 0.25, 0.75), rig.tremble(2) } },
    each(LEGS, function(i)
      return { gear.pair("leg" .. i, { on = "body", at = { 46 - i * 3, i * 10 - 26 }, turn = i * 20 - 152, z = -2 + i / 10, art = thigh }),
        each({ "R", "L" }, function(side) return { name = "shin" .. i .. side, on = "leg" .. i .. side, at = { 0, 62 }, turn = 104 - i * 14, z = -1.5 + i / 10, art = shin } end) }
    end),
    { name = "tail", on = "body", at = { 0, -34 }, z = -1, art = metal(even "0,-66 46,-54 56,-8 0,16", VIOLET, line("M-50 -20Q0 -4 50 -20M-46 -42Q0 -26 46 -42", STEEL, 5)) .. ink.jewel(0, -36, 12, "#5ff5ff"), sway = { 0.04, channel = "grow", pace = 2 } },
    { name = "body", art = metal(even "0,-42 46,-32 58,8 34,38! 0,46", VIOLET, both(line("M16 -36L28 10L52 14", ink.dark(VIOLET), 4))) .. both(ink.gem(34, -16, 6, EYE) .. ink.gem(42, 2, 4.5, EYE))
      .. both(at(16, 40, -8, metal(blob "-8,-6! 9,-6! 12,14 -2,34! -8,14", BRASS))) },
    { name = "eye", on = "body", at = { 0, 2 }, z = 1, art = metal(oval(0, 0, 25), STEEL) .. fill(oval(0, 0, 18), "#240810") .. ink.glow(0, 0, 24, EYE, 0.9) .. ink.gem(0, 0, 11, EYE), sway = { 0.08, channel = "grow", pace = 2 } },
  },
}
