-- A war hammer full of lightning. At its death it is hurled through the whole sea.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local tracks = require "tracks"
local weapon = require "weapon"

local ID, STORM = 1515, "#8ad8ff"

local puppet = weapon.figure(ink.at(0, 110, 0, gear.hammer(), { 1.9, 1.9 }), STORM, { { name = "sparks", on = "blade", at = { 0, -50 }, z = 2, carries = fx.crackle(STORM, 150, 110) } })

local THROWS = { { 2.6, -420, 170 }, { 5, 430, -130 }, { 6.3, -430, -140 }, { 7, 420, 170 }, { 7.8, 0, 20 } } -- when and where it lands
local path = { { 0, 0, 900, 0, 0.5 }, { 1.8, 0, 60, 0, 2.2 } }
for i, throw in ipairs(THROWS) do path[#path + 1] = { throw[1], throw[2], throw[3], i * 720, i == #THROWS and 2.5 or 1.8 } end
path[#path + 1] = { 9, 0, 50, #THROWS * 720, 2.7 }
path[#path + 1] = { 12, 0, 900, #THROWS * 720, 2 }

local impacts = { { 1.7, 0, 0, fx.burst(STORM, 900) } }
for i, throw in ipairs(THROWS) do
  impacts[#impacts + 1] = { throw[1], throw[2], throw[3], with(fx.lightning(STORM, 560), { at = { 0, -20 } }) }
  impacts[#impacts + 1] = { throw[1] + 0.05, throw[2], throw[3], i == #THROWS and fx.goldBurst(900) or fx.explosion(420) }
end
impacts[#impacts + 1] = { 9, 0, 0, fx.group("end", { fx.explosion(800), fx.goldBurst(1000), fx.ring(STORM, 1400, 4) }) }

local function clash(seconds, pitch) return { length = seconds + 0.2, notes = {
  { 0, ("synth %g triangle %d fade l 0.002 %g %g"):format(seconds, pitch, seconds, seconds * 0.95), 0.2 }, { 0, "synth 0.22 whitenoise highpass 1500 tremolo 60 90 fade l 0.001 0.22 0.2", 0.3 },
  { 0.03, ("synth %g brownnoise lowpass 500 fade t 0.004 %g %g"):format(seconds, seconds, seconds * 0.95), 0.6 } } } end

return figure.fish {
  id = ID, name = "雷神之锤", title = "雷锤碎浪", about = "蓄满雷电的战锤。捕获后在海中来回飞掷，落处雷光四起。",
  score = 160, maxScore = 900, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100, PerformLayer = 1 },
  rooms = { 27 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { 11, 3, 4, -3, -4, 3, -11, -2 }, speed = 0.65 } }, { { tracks.bezier { -11, 0, -4, 3, 4, -3, 11, 2 }, speed = 0.65 } } },
  figure = puppet, size = 0.85, largest = 2.6,
  files = function()
    return {
      ["eff_1515_dead.prefab"] = weapon.stroke(ID, puppet, path, impacts), ["ZQ_ui_1515.prefab"] = figure.frame(STORM),
      ["showfish_1515_a0_1.ogg.sound"] = { length = 1.8, notes = { { 0, "synth 1.7 pinknoise bandpass 700 600 tremolo 6 70 fade q 1.2 1.7 0.2", 0.5 } } },
      ["showfish_1515_a0_2.ogg.sound"] = clash(1.2, 330), ["showfish_1515_a1_1.ogg.sound"] = { length = 0.8, notes = { { 0, "synth 0.7 pinknoise bandpass 1300 900 tremolo 14 80 fade q 0.3 0.7 0.1", 0.5 } } },
      ["showfish_1515_a1_2.ogg.sound"] = clash(0.9, 440), ["showfish_1515_end.ogg.sound"] = clash(2.4, 220),
    }
  end,
}
