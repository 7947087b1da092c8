local gear = require "gear"
local ink = require "ink"
local machine = require "machine_beast"
local rig = require "rig"
local solid, metal, line, fill = ink.solid, ink.metal, ink.line, ink.fill
local even, oval, at, both = ink.even, ink.oval, ink.at, ink.both

local BRASS, STEEL, RED = "#ffb52e", "#b0c0d4", "#ff4a3a"

local propeller = ink.fan(4, metal(ink.tongue(40, 22, 8), STEEL), 45, 315) .. metal(oval(0, 0, 10), RED)
local spikes = ink.fan(14, at(0, -76, 0, metal(ink.tongue(28, 17), STEEL)), 0, 334)
local grin = fill("M-28 24Q0 34 28 24Q22 50 0 50Q-22 50 -28 24Z", ink.LINE) .. ink.all(5, function(i) return fill(("M%g 27h9v9h-9Z"):format(i * 11 - 38), ink.WHITE) end)

return machine { colour = "#ffb070", seconds = 2.2, hidden = 15,
  id = 1205, name = "蒸汽河豚", about = "一生气就加压，压力表从来没有准过。", score = 90,
  figure = rig.figure { hit = { -90, -90, 90, 90 },
    motions = {
      standby0 = { seconds = 2, rig.hold({ body = { grow = 0.34 }, spikes = { grow = 0.42 } }, 0.2, 0.7), rig.tremble(3) },
      dead0 = { seconds = 2, rig.tremble(6), rig.poses { { 0, {} }, { 0.6, { body = { grow = 0.5 }, spikes = { grow = 0.6 } } } } },
    },
    { name = "spikes", z = -1, art = spikes, sway = { 5 } },
    gear.pair("fin", { on = "body", at = { 84, 12 }, z = -0.5, art = propeller, spin = 720 }),
    { name = "body", sway = { 0.03, channel = "grow", pace = 2 }, art = metal(oval(0, 0, 80), BRASS, fill(even "0,12 78,16 50,74 0,84", "#fff0c8") .. line("M-80 12Q0 26 80 12M0 -80V-40", ink.dark(BRASS), 4)
        .. ink.all(9, function(i) return ink.gem(i * 17 - 85, 17 + 6 * math.cos((i - 5) / 2), 3, STEEL) end)) .. grin
      .. both(metal(oval(32, -18, 25), STEEL) .. solid(oval(32, -18, 19), ink.WHITE, ink.gem(28, -16, 11, "#35c8ff") .. ink.spot(28, -16, 5, 6, ink.LINE)) .. line("M12 -48L54 -38", ink.LINE, 7)) },
    { name = "gauge", on = "body", at = { 0, -78 }, z = 1, art = metal("M-9 -10H9V16H-9Z", STEEL) .. metal(oval(0, -18, 19), RED) .. solid(oval(0, -18, 13), ink.WHITE, line("M0 -18L7 -26", RED, 3)) },
  },
}
