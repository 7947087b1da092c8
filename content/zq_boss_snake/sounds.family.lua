-- The fly snake's voice, and its board's.

local sound = require("score").soundsIn(45)
local function hiss(start, seconds, gain)
  return { { start, ("synth %g pinknoise highpass 2600 tremolo 31 60 fade q %g %g %g"):format(seconds, seconds * 0.2, seconds, seconds * 0.6), gain },
    { start, ("synth %g sawtooth 150/74 tremolo 26 70 lowpass 620 fade q %g %g %g"):format(seconds, seconds * 0.2, seconds, seconds * 0.5), gain * 0.8 } }
end
local function wings(start, gain) return each(3, function(i) return { start + (i - 1) * 0.22, "synth 0.24 brownnoise bandpass 420 300 fade q 0.09 0.24 0.14", gain } end) end
local function chime(pitches, step, length, gain)
  return each(pitches, function(pitch, i) return { (i - 1) * step, ("synth %g triangle %s fade l 0.003 %g %g"):format(length, pitch, length, length * 0.95), gain } end)
end

return {
  ["fishappear_691_1.ogg.sound"] = sound(merge(hiss(0, 1.6, 0.5), wings(0.9, 0.6)), 2.6, 60),
  ["fishappear_691_2.ogg.sound"] = sound(merge(wings(0, 0.6), hiss(0.6, 1.9, 0.5)), 3, 60),
  ["fishdead_691.ogg.sound"] = sound(merge(hiss(0, 1.1, 0.45), { { 0.2, "synth 1 sine 200/38 fade l 0.002 1 0.9", 0.6 }, { 0.3, "synth 0.9 brownnoise lowpass 700 fade l 0.002 0.9 0.8", 0.5 } }), 2.2, 60),
  ["ladder_up.ogg.sound"] = sound(chime({ "C5", "D5", "E5", "G5", "A5", "C6" }, 0.11, 0.3, 0.24), 1.2, 30),
  ["ladder_down.ogg.sound"] = sound(merge(hiss(0, 0.6, 0.35), { { 0.3, "synth 1.5 sine 720/110 tremolo 7 40 fade l 0.02 1.5 0.4", 0.3 }, { 1.9, "synth 0.3 sine 130/60 fade l 0.002 0.3 0.28", 0.6 } }), 2.5, 40),
  ["normal_box.ogg.sound"] = sound(merge(each(6, function(i) return { 0.3 + i * 0.09, "synth 0.06 square 210/150 lowpass 900 fade l 0.001 0.06 0.05", 0.2 } end),
    each({ "G5", "C6", "E6" }, function(pitch, i) return { 0.95 + i * 0.06, ("synth 0.8 triangle %s fade l 0.003 0.8 0.78"):format(pitch), 0.22 } end)), 2.1, 35),
  ["golden_box.ogg.sound"] = sound(merge(each(6, function(i) return { 0.3 + i * 0.09, "synth 0.06 square 210/150 lowpass 900 fade l 0.001 0.06 0.05", 0.2 } end),
    each({ "C5", "E5", "G5", "C6", "E6", "G6" }, function(pitch, i) return { 0.95 + i * 0.08, ("synth 1.4 triangle %s fade l 0.003 1.4 1.38"):format(pitch), 0.2 } end)), 3, 50),
  ["Roller_bet_result_show.ogg.sound"] = sound({ { 0, "synth 0.2 triangle A5 fade l 0.002 0.2 0.19", 0.35 }, { 0.09, "synth 0.5 triangle D6 fade l 0.002 0.5 0.48", 0.35 } }, 0.9, 25),
  ["snake_result.ogg.sound"] = sound(chime({ "G4", "C5", "E5", "G5" }, 0.1, 0.7, 0.24), 1.5, 35),
  ["snake_advance_result.ogg.sound"] = sound(merge(chime({ "C5", "E5", "G5", "C6", "G5", "C6", "E6" }, 0.12, 0.8, 0.2),
    each({ "C4", "E4", "G4", "C5" }, function(pitch) return { 0.84, ("synth 1.6 sawtooth %s lowpass 1800 fade q 0.04 1.6 0.9"):format(pitch), 0.09 } end)), 3, 45),
}
