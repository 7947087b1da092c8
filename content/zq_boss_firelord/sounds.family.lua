-- The fire lord's voice, his claw's game, and the music of his rising.

local score = require "score"

local sound = score.soundsIn(45)
local function rumble(start, seconds, gain) return { { start, ("synth %g brownnoise lowpass 260 tremolo 7 40 fade q 0.2 %g %g"):format(seconds, seconds, seconds * 0.5), gain } } end
local function boom(start, gain) return { { start, "synth 0.8 sine 90/28 fade l 0.002 0.8 0.7", gain }, { start, "synth 0.6 brownnoise lowpass 700 fade l 0.002 0.6 0.55", gain * 0.8 } } end
local function growl(start, seconds, pitch, gain)
  return { { start, ("synth %g sawtooth %d/%d tremolo 19 70 lowpass 560 fade q 0.1 %g %g"):format(seconds, pitch, pitch * 3 // 5, seconds, seconds * 0.5), gain },
    { start, ("synth %g square %d lowpass 300 tremolo 31 50 fade q 0.1 %g %g"):format(seconds, pitch // 2, seconds, seconds * 0.5), gain * 0.5 } }
end
local function fire(start, seconds, gain) return { { start, ("synth %g pinknoise lowpass 2400 highpass 300 fade q 0.15 %g %g"):format(seconds, seconds, seconds * 0.6), gain } } end
local function bell(start, pitch, gain) return { { start, ("synth 0.9 triangle %s fade l 0.002 0.9 0.89"):format(pitch), gain } } end
local function run(pitches, step, gain) return merge(table.unpack(each(pitches, function(pitch, i) return bell((i - 1) * step, pitch, gain) end))) end

local files = {
  ["bgm_19_boss.ogg.sound"] = score.loop { voice = "squeezebox", step = 0.15, reverb = 45, bass = { 0, 1, 3, 4, 6 }, drum = { 0, 3, 4, 6, 7 }, shaker = { 1, 2, 5 }, bars = {
    "Em E4 . G4 . B4 A4 G4 .", "Em E4 . E5 . D5 B4 G4 .", "F  F4 . A4 . C5 A4 F4 .", "Em E4 B4 . G4 . E4 F4 .",
    "Am A4 . C5 E5 . C5 A4 .", "F  F5 . E5 C5 . A4 F4 .", "Bm B4 . D5 F#5 . D5 B4 .", "Em E5 . B4 . G4 F4 E4 .",
  } },
  ["diamond_fly.ogg.sound"] = sound(merge(rumble(0, 3, 0.6), table.unpack(each(7, function(i) return merge(fire(i * 0.36, 0.5, 0.16), boom(0.3 + i * 0.36, 0.22)) end))), 3.6, 60),
  ["fishappear_fireLord.ogg.sound"] = sound(merge(growl(0.4, 1.9, 96, 0.34), fire(0.4, 1.8, 0.25), boom(0.45, 0.6)), 2.8),
  ["fishstandby0.ogg.sound"] = sound(merge(growl(0.2, 0.8, 120, 0.22), fire(0.35, 0.5, 0.4), fire(0.75, 0.5, 0.4), boom(0.8, 0.5)), 2),
  ["fishstandby1.ogg.sound"] = sound(merge(growl(0, 0.7, 80, 0.22), fire(0.7, 1.4, 0.5), boom(0.8, 0.6)), 2.4),
  ["fishleave.ogg.sound"] = sound(merge(growl(0.2, 1.2, 84, 0.26), rumble(0.4, 1.8, 0.6)), 2.4),
  ["fishdead.ogg.sound"] = sound(merge(growl(0, 2.2, 110, 0.32), boom(1.4, 0.9), fire(1.4, 1.8, 0.4), rumble(1.5, 2.4, 0.6)), 4),
  -- The claw
  ["zhuazi_star.ogg.sound"] = sound({ { 0, "synth 0.8 sawtooth 620/180 lowpass 1600 fade q 0.02 0.8 0.3", 0.16 }, { 0.85, "synth 0.2 square 140 lowpass 900 fade l 0.001 0.2 0.19", 0.4 } }, 1.2, 25),
  ["zhuazi_back.ogg.sound"] = { length = 0.8, loop = true, notes = { { 0, "synth 0.9 sawtooth 110 lowpass 700 tremolo 20 70 fade t 0.1 0.9 0.1", 0.12 }, { 0, "synth 0.9 square 220 lowpass 900 tremolo 10 60 fade t 0.1 0.9 0.1", 0.05 } } },
  ["num_add.ogg.sound"] = { length = 0.4, loop = true, notes = each(4, function(i) return { (i - 1) * 0.1, "synth 0.08 triangle 1568 fade l 0.001 0.08 0.07", 0.16 } end) },
  ["bomb_stone.ogg.sound"] = sound(merge(boom(0, 0.5), run({ "E6", "G#6", "B6" }, 0.05, 0.16)), 1.2),
  ["bomb_common.ogg.sound"] = sound(run({ "C5", "E5", "G5", "C6" }, 0.06, 0.2), 1.2),
  ["bomb_diamond.ogg.sound"] = sound(run({ "E5", "G#5", "B5", "E6", "G#6", "B6", "E7" }, 0.07, 0.18), 1.8),
}

local function cries(name, count, make)
  for voice = 1, count do files[("%s_%d.mp3.sound"):format(name, voice)] = make(70 + voice * 14) end
end
cries("fishappear_1090", 3, function(pitch) return sound(merge(growl(0, 1.8, pitch, 0.34), rumble(0, 2, 0.4)), 2.6, 60) end)
cries("fishstandby_1090", 3, function(pitch) return sound(growl(0, 0.9, pitch + 20, 0.28), 1.6, 50) end)
cries("fishdead_1090", 2, function(pitch) return sound(growl(0.3, 2.4, pitch + 30, 0.3), 3.4, 65) end)
return files
