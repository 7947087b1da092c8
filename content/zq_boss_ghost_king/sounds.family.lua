-- The sounds of the ghost king's table: temple bells, wood blocks, a low gong, and voices from below.

local score = require "score"

local sound = score.soundsIn(45)
local function gong(start, gain) return { { start, "synth 2.6 sine 98 tremolo 5 20 fade l 0.004 2.6 2.5", gain }, { start, "synth 2.2 triangle 147 tremolo 7 30 fade l 0.004 2.2 2.1", gain * 0.5 }, { start, "synth 0.5 brownnoise lowpass 900 fade l 0.002 0.5 0.48", gain * 0.5 } } end
local function block(start, pitch, gain) return { start, ("synth 0.09 sine %d fade l 0.001 0.09 0.085"):format(pitch), gain } end
local function chime(start, pitch, gain, seconds) return { start, ("synth %g triangle %s fade l 0.002 %g %g"):format(seconds or 0.9, pitch, seconds or 0.9, (seconds or 0.9) * 0.95), gain } end
local function string(start, pitch, gain) return { start, ("synth 1.2 pluck %s lowpass 3000 fade q 0.002 1.2 0.9"):format(pitch), gain } end
local function wail(start, seconds, from, to, gain) return { start, ("synth %g sine %d/%d tremolo 6 35 fade h %g %g %g"):format(seconds, from, to, seconds * 0.3, seconds, seconds * 0.5), gain } end
local function whoosh(start, seconds, gain) return { start, ("synth %g pinknoise bandpass 1400 900 fade q %g %g %g"):format(seconds, seconds * 0.4, seconds, seconds * 0.5), gain } end
local function run(make, pitches, step, gain, start) return each(pitches, function(pitch, i) return make((start or 0) + (i - 1) * step, pitch, gain) end) end

local files = {
  ["1604_UI_Intro.ogg.sound"] = sound(merge(gong(0, 0.5), { wail(0.1, 1.6, 220, 330, 0.2), wail(0.4, 1.5, 330, 247, 0.16), whoosh(0, 0.9, 0.3) }, run(string, { "A3", "C4", "D4", "E4", "G4", "A4" }, 0.09, 0.3, 0.7)), 3, 60),
  ["1604_UI_Loop_bgm.ogg.sound"] = score.loop { voice = "zither", step = 0.15, reverb = 50, bass = { 0, 3, 6 }, harp = { 2, 5 }, drum = { 0, 4 }, shaker = { 2, 6 }, bars = {
    "Am A4 . C5 D5 E5 . D5 C5", "Am A4 . G4 . E4 . G4 A4", "Dm D5 . E5 . D5 C5 A4 .", "Em E5 . D5 C5 B4 . G4 .",
    "Am A4 C5 E5 . G5 E5 . D5", "F  C5 . A4 . C5 D5 C5 A4", "G  B4 . D5 . G5 . E5 D5", "Am C5 A4 . G4 A4 . . .",
    "Dm D4 . F4 . A4 . D5 .", "Am C5 . A4 . E4 . . .", "Dm F5 E5 D5 . A4 . D5 .", "Em B4 . E5 . G5 . . .",
    "F  A5 . G5 . E5 . D5 C5", "G  D5 . E5 . G5 . D5 .", "Em E5 D5 B4 . G4 . B4 .", "Am A4 . . E4 A4 . . .",
  } },
  ["1604_UI_End_bgm.ogg.sound"] = sound(merge(run(string, { "A4", "G4", "E4", "D4", "C4", "A3" }, 0.1, 0.34), gong(0.6, 0.3)), 2.2, 60),
  ["1604_flip.ogg.sound"] = sound(merge(table.unpack(each(16, function(i) return { { (i - 1) * 0.05, "synth 0.05 whitenoise highpass 2600 fade l 0.001 0.05 0.045", 0.3 }, block((i - 1) * 0.05, 620 + i * 32, 0.16) } end))), 1.2, 20),
  ["1604_line.ogg.sound"] = sound(merge({ whoosh(0, 0.8, 0.24) }, run(chime, { "A4", "C5", "D5", "E5", "G5", "A5", "C6" }, 0.1, 0.18)), 1.7),
  ["1604_grandSlam.ogg.sound"] = sound(merge(gong(0, 0.44), run(chime, { "C5", "E5", "G5", "C6", "E6", "G6" }, 0.08, 0.22), run(string, { "C4", "G4", "C5", "E5" }, 0.02, 0.4, 0.1), { whoosh(0, 1.2, 0.3) }), 2.8, 60),
  ["1604_rightChoose.ogg.sound"] = { notes = { block(0, 760, 0.34), block(0.1, 900, 0.26) }, length = 0.2, loop = true },
  ["1604_bigBomb.ogg.sound"] = sound(merge({ { 0, "synth 0.6 sine 150/45 fade l 0.001 0.6 0.55", 0.8 }, { 0, "synth 0.5 brownnoise lowpass 1400 fade l 0.002 0.5 0.45", 0.4 } }, run(chime, { "E5", "A5", "C6", "E6" }, 0.06, 0.22)), 1.5),
  ["1604_reward.ogg.sound"] = sound(merge(gong(0, 0.4), run(string, { "A3", "E4", "A4", "C5", "E5", "A5" }, 0.07, 0.36), run(chime, { "A5", "C6", "D6", "E6", "G6", "A6" }, 0.12, 0.2, 0.5), { wail(1.3, 1.4, 440, 660, 0.1) }), 3.3, 55),
}

-- One for each card that flies, ever higher.
local SCALE = { "A3", "C4", "D4", "E4", "G4", "A4", "C5", "D5", "E5", "G5", "A5", "C6", "D6", "E6", "G6", "A6" }
for i, pitch in ipairs(SCALE) do files[("1604_bomb%d.ogg.sound"):format(i - 1)] = sound({ whoosh(0, 0.3, 0.2), chime(0, pitch, 0.3, 0.5), { 0, "synth 0.2 sine 210/90 fade l 0.001 0.2 0.19", 0.4 } }, 0.8, 30) end

return files
