-- The sounds of the shell shop: harp, bells and water.

local sound = require("score").soundsIn(45)
local function harp(start, pitch, gain) return { start, ("synth 1.2 pluck %s lowpass 3400 fade q 0.002 1.2 0.9"):format(pitch), gain or 0.24 } end
local function bell(start, pitch, gain) return { start, ("synth 1 sine %s fade l 0.003 1 0.98"):format(pitch), gain or 0.18 } end
local function run(make, pitches, step, start, gain) return table.unpack(each(pitches, function(pitch, i) return make((start or 0) + (i - 1) * step, pitch, gain) end)) end
local function bubbles(start, count, gain)
  return table.unpack(each(count, function(i) return { start + i * 0.07 + i % 3 * 0.03, ("synth 0.09 sine %d/%d fade q 0.01 0.09 0.05"):format(340 + i * 83 % 400, 800 + i * 131 % 700), gain or 0.16 } end))
end
local function wave(start, seconds, gain) return { start, ("synth %g pinknoise bandpass 900 800 fade t %g %g %g"):format(seconds, seconds * 0.5, seconds, seconds * 0.45), gain } end
local function knock(start, gain) return { start, "synth 0.12 sine 420/210 fade l 0.001 0.12 0.11", gain } end

-- It flies to the middle, rattles, and springs open after so many seconds.
local function opening(seconds, pitches)
  local rattle = each(14, function(i) return knock(0.9 + (seconds - 1.6) * (i - 1) / 13, 0.12 + 0.02 * i) end)
  return sound(merge({ wave(0, 0.9, 0.3), { 0.1, "synth 0.7 sine 300/900 fade q 0.1 0.7 0.3", 0.14 } }, rattle,
    { knock(seconds - 0.4, 0.6), { seconds - 0.4, "synth 0.4 whitenoise highpass 3000 fade l 0.002 0.4 0.38", 0.16 } }, { run(bell, pitches, 0.07, seconds - 0.35, 0.2) }, { bubbles(seconds - 0.3, 8) }), seconds + 1.2)
end

return {
  ["ry_uiOpen.ogg.sound"] = sound(merge({ wave(0, 1.2, 0.3) }, { run(harp, { "A3", "C4", "E4", "G4", "A4", "C5", "E5", "A5" }, 0.09) }, { bubbles(0.3, 9, 0.1) }), 2.4, 60),
  ["ry_uiClose.ogg.sound"] = sound(merge({ wave(0, 0.8, 0.24) }, { run(harp, { "A5", "E5", "C5", "A4" }, 0.08) }), 1.5, 60),
  ["ShellOpen_0.ogg.sound"] = opening(2.88, { "C5", "E5", "G5" }),
  ["ShellOpen_1.ogg.sound"] = opening(2.58, { "D5", "F#5", "A5", "D6" }),
  ["ShellOpen_2.ogg.sound"] = opening(2.68, { "E5", "G#5", "B5", "E6", "G#6" }),
  -- The pearl shows what it is worth; foam is heard from the start, and comes after 1.3 s.
  ["BetLevel_0.ogg.sound"] = sound(merge({ run(harp, { "E5", "C5" }, 0.2, 0.7, 0.18) }, { run(harp, { "A4", "G4", "E4", "C4" }, 0.16, 1.3, 0.2) }, { bubbles(1.3, 16, 0.2) }), 3.2, 60),
  ["BetLevel_2.ogg.sound"] = sound(merge({ run(bell, { "A5", "C6", "E6", "A6" }, 0.08) }, { run(harp, { "A3", "E4", "A4", "C5" }, 0.02) }), 1.8),
  ["BetLevel_3.ogg.sound"] = sound(merge({ run(bell, { "E5", "G#5", "B5", "E6", "G#6", "B6" }, 0.07) }, { run(harp, { "E3", "B3", "E4", "G#4", "B4" }, 0.02) }, { { 0.4, "synth 1.4 whitenoise highpass 6000 fade l 0.002 1.4 1.38", 0.1 } }), 2.4),
  ["betFly.ogg.sound"] = sound({ { 0, "synth 0.26 sine 500/1800 fade q 0.02 0.26 0.1", 0.24 }, { 0, "synth 0.26 pinknoise highpass 2400 fade q 0.1 0.26 0.1", 0.14 } }, 0.6),
  ["getBet.ogg.sound"] = sound(merge({ knock(0, 0.5) }, { run(bell, { "C6", "E6", "G6" }, 0.03, 0, 0.2) }), 1.1),
  ["judge_uiOpen.ogg.sound"] = sound({ run(harp, { "C4", "G4", "C5", "E5" }, 0.07) }, 1.4),
  ["judge_result2.ogg.sound"] = sound(merge({ run(bell, { "C6", "E6", "G6", "C7" }, 0.06) }, each(10, function(i) return { 0.1 + i * 0.05, ("synth 0.14 sine %d fade l 0.001 0.14 0.13"):format(1500 + i * 90), 0.14 } end)), 1.6),
}
