local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local tracks = require "tracks"
local solid, line, fill = ink.solid, ink.line, ink.fill
local even, oval, at, both = ink.even, ink.oval, ink.at, ink.both

local ID, PEARL, SHELL = 1601, "#ffc8f0", "#b07aff"

local ribs = ink.all(5, function(i) return line(("M0 6Q%g -40 %g -96"):format((i - 3) * 22, (i - 3) * 40), ink.light(SHELL), 5, 0.7) end)
local upper = solid(even "0,-108! 26,-98! 54,-102! 76,-84! 102,-76! 112,-40 92,4! 0,14", SHELL, ribs)
local lower = solid(even "0,-8! 96,-6! 112,22 70,54 0,64", ink.dark(SHELL, 0.25), both(line("M10 10Q40 36 70 40M30 0Q62 20 92 22", ink.light(SHELL), 4, 0.6)))
local OPEN = { lid = { y = -46, stretch = 0.08 }, pearl = { grow = 0.35, y = -26 } }

local puppet = rig.figure { hit = { -105, -100, 105, 64 },
  motions = {
    swim0 = { seconds = 2, loops = true, rig.sway("whole", 8, { channel = "y" }), rig.poses { { 0, {} }, { 0.3, { lid = { y = -12 } } }, { 0.6, {} }, { 0.8, { lid = { y = -8 } } }, { 1, {} } } },
    standby0 = { seconds = 2.4, rig.hold(OPEN, 0.25, 0.8) },
    strike = { seconds = 1, rig.poses { { 0, {} }, { 0.2, { whole = { stretch = -0.12 } } }, { 0.45, merge(OPEN, { whole = { y = -20 } }) }, { 0.75, OPEN }, { 1, {} } } },
    cheer = { seconds = 1, loops = true, rig.poses { { 0, OPEN } }, rig.sway("whole", 12, { channel = "y", pace = 2 }) },
  },
  { name = "flesh", z = -1, art = fill(even "0,-30 84,-22 88,12 0,20", "#ff8ab8") },
  { name = "pearl", at = { 0, -16 }, z = 0, art = ink.glow(0, 0, 62, PEARL) .. solid(oval(0, 0, 34), "#fff4fc", ink.spot(-10, -12, 11, 8, ink.WHITE)), sway = { 0.06, channel = "grow", pace = 2 } },
  { name = "lid", z = 1, art = upper .. both(solid(oval(34, -44, 15, 17), ink.WHITE, ink.gem(32, -41, 9, "#3a8af0")) .. line("M20 -66Q34 -74 48 -64", ink.LINE, 5)) .. ink.jewel(0, -86, 9, "#ffd24a") },
  { name = "bowl", z = 2, art = lower .. line("M-14 22Q0 32 14 22", ink.LINE, 4) },
}

local function pearls(x, y)
  return { x, y, fx.group("pearls", { fx.bubbles(240, 200), fx.particles("pearls", "glow", { startColor = PEARL, bursts = { { 0, 26 } }, speed = { 120, 520 }, drag = 3, life = { 0.7, 1.2 }, size = { 30, 70 }, alphaOverLife = { 1, 1, 0 } }) }) }
end

return figure.fish {
  id = ID, name = "千年珠蚌", about = "含了一千年的珍珠，张口就是满堂彩。捕获后连吐五颗大珠。", score = 100, maxScore = 520,
  row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 }, rooms = { 5 }, comes = "sent", announced = "banner", figure = puppet, size = 1.1, largest = 1.5,
  tracks = { { { tracks.bezier { -10.5, -2, -4, 1, 4, -3, 10.5, 1 }, speed = 0.6 } }, { { tracks.bezier { 10.5, 2, 4, -1, -4, 3, -10.5, -1 }, speed = 0.6 } } },
  beside = { fx.waiting("eff_standby", { fx.glitter(PEARL, 300, 240, 30), fx.bubbles(220, 200) }), fx.waiting("eff_dead", { fx.burst(PEARL, 460) }) },
  files = function()
    return { ["pearl_mussel_title.svg"] = lettering.word("珠光宝气", 100, "violet"),
      ["1601_GamePlay.prefab"] = require "win_show" { id = ID, figure = puppet, colour = PEARL, veil = "#1c0a30e0", title = "pearl_mussel_title", strike = "strike", final = "cheer", size = 1.45, sound = "show_splash",
        blows = { pearls(-380, 60), pearls(380, 60), pearls(-260, 220), pearls(260, 220), pearls(0, 260) } } }
  end,
}
