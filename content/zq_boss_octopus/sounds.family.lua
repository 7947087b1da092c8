-- The sounds of the marquee: a fairground organ, and the ticking of its lamps.

local sound = require("score").soundsIn(35)
local function bell(start, pitch, gain, seconds) return { start, ("synth %g triangle %s fade l 0.002 %g %g"):format(seconds or 0.5, pitch, seconds or 0.5, (seconds or 0.5) * 0.9), gain } end
local function pipe(start, pitch, seconds, gain) return { start, ("synth %g square %s lowpass 2400 tremolo 6 25 fade h 0.02 %g %g"):format(seconds, pitch, seconds, seconds * 0.3), gain } end
local function run(pitches, step, gain, seconds) return each(pitches, function(pitch, i) return bell((i - 1) * step, pitch, gain, seconds) end) end
local function chord(start, pitches, seconds, gain) return each(pitches, function(pitch) return pipe(start, pitch, seconds, gain) end) end
local function cymbal(start, gain) return { start, "synth 1.3 whitenoise highpass 5200 fade l 0.002 1.3 1.28", gain } end

return {
  ["sound_ui_octopus_appear.ogg.sound"] = sound(merge(chord(0, { "C4", "E4", "G4" }, 0.18, 0.08), chord(0.22, { "C4", "E4", "G4" }, 0.18, 0.08), chord(0.44, { "F4", "A4", "C5" }, 0.3, 0.08),
    chord(0.8, { "G4", "B4", "D5", "G5" }, 0.9, 0.08), run({ "G5", "A5", "B5", "C6", "D6", "E6", "F6", "G6" }, 0.07, 0.1), { cymbal(0.8, 0.14) }), 2.4, 50),
  ["sound_ui_octopus_rotate.ogg.sound"] = sound({ bell(0, "E6", 0.14, 0.07), { 0, "synth 0.03 whitenoise highpass 3000 fade l 0.001 0.03 0.028", 0.1 } }, 0.15, 10),
  ["sound_ui_octopus_rotatestop.ogg.sound"] = sound({ bell(0, "C6", 0.26), bell(0.07, "G6", 0.26, 0.7), { 0, "synth 0.16 sine 210/80 fade l 0.001 0.16 0.15", 0.5 } }, 1),
  ["sound_ui_octopus_iconeff.ogg.sound"] = sound(merge(run({ "E5", "G5", "C6", "E6" }, 0.05, 0.2, 0.6), { cymbal(0, 0.06) }), 1.1),
  ["sound_ui_octopus_fly.ogg.sound"] = sound({ { 0, "synth 0.45 sine 420/1700 fade q 0.02 0.45 0.2", 0.2 }, { 0, "synth 0.4 pinknoise bandpass 2400 900 fade q 0.1 0.4 0.2", 0.12 } }, 0.7),
  ["sound_ui_octopus_goldeff.ogg.sound"] = sound(merge(run({ "B5", "E6", "B6" }, 0.06, 0.2, 0.6), run({ "E7", "G7", "E7", "G7" }, 0.05, 0.06, 0.12)), 1),
  ["sound_ui_octopus_speevent.ogg.sound"] = sound(merge(chord(0, { "G3", "D4", "G4" }, 0.5, 0.08), chord(0.5, { "A3", "E4", "A4" }, 0.5, 0.08), chord(1, { "B3", "F#4", "B4", "D5" }, 0.9, 0.08), run({ "G5", "B5", "D6", "G6", "B6", "D7" }, 0.11, 0.12), { cymbal(1, 0.14) }), 2.6, 55),
  ["sound_ui_octopus_speres.ogg.sound"] = sound(merge(chord(0, { "C4", "G4", "C5" }, 0.14, 0.09), chord(0.18, { "C4", "G4", "C5" }, 0.14, 0.09), chord(0.36, { "C4", "E4", "G4", "C5", "E5" }, 1.4, 0.08), run({ "C6", "E6", "G6", "C7", "G6", "C7", "E7" }, 0.1, 0.13), { cymbal(0.36, 0.22) }), 3, 60),
  ["sound_ui_octopus_bomb.ogg.sound"] = sound({ { 0, "synth 1.1 brownnoise lowpass 900 fade l 0.002 1.1 1.05", 0.9 }, { 0, "synth 0.6 sine 130/38 fade l 0.002 0.6 0.55", 0.7 }, { 0.02, "synth 0.3 whitenoise highpass 1800 fade l 0.002 0.3 0.28", 0.2 } }, 1.6, 50),
  ["sound_ui_octopus_award.ogg.sound"] = sound(merge(run({ "G5", "C6", "E6", "G6", "C7" }, 0.08, 0.16, 0.8), chord(0, { "C4", "E4", "G4", "C5" }, 0.9, 0.07),
    each(16, function(i) return bell(0.3 + i * 0.065, i % 2 == 0 and "E7" or "B6", 0.05, 0.1) end)), 2.4, 50),
}
