-- The robot's noises, those of its bombs, and the music of its stay.

local score = require "score"

local sound = score.soundsIn(35)
local function tone(start, kind, pitch, seconds, gain) return { start, ("synth %g %s %s fade l 0.002 %g %g"):format(seconds, kind, pitch, seconds, seconds * 0.9), gain } end
local function motor(start, seconds, from, to, gain)
  return { { start, ("synth %g sawtooth %d/%d lowpass 1400 tremolo 30 50 fade q 0.08 %g 0.1"):format(seconds, from, to, seconds), gain },
    { start, ("synth %g square %d/%d lowpass 700 fade q 0.08 %g 0.1"):format(seconds, from // 2, to // 2, seconds), gain * 0.7 } }
end
local function boom(start, gain) return { { start, "synth 0.8 sine 100/28 fade l 0.002 0.8 0.7", gain }, { start, "synth 0.7 brownnoise lowpass 900 fade l 0.002 0.7 0.65", gain * 0.8 } } end
local function clank(start, gain) return { { start, "synth 0.3 sine 410 fade l 0.001 0.3 0.29", gain }, { start, "synth 0.2 square 1130 lowpass 3000 fade l 0.001 0.2 0.19", gain * 0.3 } } end
local function hiss(start, seconds, gain) return { { start, ("synth %g whitenoise highpass 2500 fade q %g %g %g"):format(seconds, seconds * 0.15, seconds, seconds * 0.8), gain } } end
local function run(pitches, step, seconds, gain) return each(pitches, function(pitch, i) return tone((i - 1) * step, "triangle", pitch, seconds, gain) end) end
local function speech(pitches, start) return each(pitches, function(pitch, i)
  return { (start or 0) + i * 0.13, ("synth 0.12 square %d tremolo 70 60 lowpass 2200 fade l 0.004 0.12 0.03"):format(pitch), 0.3 } end) end

local files = {
  ["zq_bg_attackfish.ogg.sound"] = score.loop { voice = "chip", step = 0.13, reverb = 25, bass = { 0, 2, 4, 6 }, drum = { 0, 2, 4, 6 }, shaker = { 1, 3, 5, 7 }, bars = {
    "Am A4 . C5 . E5 . C5 A4", "Am A5 . G5 . E5 . C5 E5", "F  F4 . A4 . C5 . A4 F4", "E  E4 . G#4 . B4 . G#4 E4",
    "Am C5 . B4 . A4 . E4 A4", "Dm D5 . C5 . A4 . F4 A4", "E  B4 . G#4 . E4 . G#4 B4", "Am A4 . E4 . A4 . E4 G#4",
  } },
  -- The robot
  ["swim0_9.mp3.sound"] = sound(merge(motor(0, 0.9, 90, 110, 0.12), hiss(0.7, 0.4, 0.08)), 1.4),
  ["standby0.mp3.sound"] = sound(merge(motor(0.3, 1.7, 180, 620, 0.24), hiss(0.6, 1.2, 0.14)), 2.4),
  ["standby1.mp3.sound"] = sound(merge(motor(0, 0.8, 120, 260, 0.2), boom(1.1, 0.8), clank(1.1, 0.3)), 2.2),
  ["standby2.mp3.sound"] = sound(merge(motor(0.3, 0.4, 300, 420, 0.14), motor(0.8, 0.5, 420, 300, 0.14), clank(1.6, 0.2)), 2),
  ["standby3.mp3.sound"] = sound(merge(clank(0.5, 0.25), hiss(0.75, 0.9, 0.4), hiss(0.95, 0.9, 0.4), boom(0.8, 0.5), boom(1, 0.5)), 2.6),
  ["dead0_20.mp3.sound"] = sound(merge(motor(0, 1.3, 500, 60, 0.24), boom(0.1, 0.5), boom(0.5, 0.6), boom(0.9, 0.6)), 2.4),
  ["dead0_21.mp3.sound"] = sound(merge(boom(0.7, 1), clank(0.75, 0.4), clank(0.95, 0.25), hiss(1, 1.2, 0.25)), 2.8),
  ["robot_appears.mp3.sound"] = sound(merge(speech({ 180, 240, 320, 240 }, 0.1), speech({ 150, 150, 120 }, 0.9)), 2, 60),
  ["robot_attacks.mp3.sound"] = sound(speech { 260, 200, 300, 160 }, 1.2, 60),
  -- The bombs
  ["di.mp3.sound"] = { length = 1, notes = { tone(0, "sine", 1800, 0.07, 0.3) } },
  ["panel_pop_up.mp3.sound"] = sound(merge(motor(0, 0.5, 160, 380, 0.16), clank(0.5, 0.35)), 1.1),
  ["cut_line.mp3.sound"] = sound(merge(hiss(0, 0.08, 0.5), clank(0.1, 0.3), hiss(0.14, 0.1, 0.3)), 0.6, 15),
  ["success.mp3.sound"] = sound(run({ "C5", "E5", "G5", "C6" }, 0.07, 0.4, 0.24), 1.1),
  ["final_success.mp3.sound"] = sound(merge(run({ "C5", "E5", "G5", "C6", "E6", "G6", "C7" }, 0.07, 0.7, 0.24), boom(0, 0.3)), 1.9),
  ["failure.mp3.sound"] = sound(run({ "G4", "F#4", "F4", "E4" }, 0.14, 0.3, 0.3), 1.2),
  ["big_prize_bgm.mp3.sound"] = sound(merge(run({ "C5", "C5", "C5", "E5", "G5", "E5", "G5", "C6", "C6" }, 0.16, 0.5, 0.2), run({ "C4", "G4", "C4", "G4", "C4", "G4", "C5" }, 0.2, 0.4, 0.16)), 2.8),
  ["score_counting.mp3.sound"] = { length = 2, notes = each(24, function(i) return tone((i - 1) * 0.08, "triangle", 1100 + i * 18, 0.06, 0.14) end) },
  ["score_stop.mp3.sound"] = sound({ tone(0, "triangle", "G5", 0.5, 0.24), tone(0, "triangle", "C6", 0.5, 0.24) }, 0.9),
  ["charge.mp3.sound"] = sound({ { 0, "synth 1.2 sine 240/1300 tremolo 22 50 fade q 0.2 1.2 0.1", 0.24 } }, 1.4),
  ["battery.mp3.sound"] = sound({ tone(0, "square", 880, 0.08, 0.12), tone(0.1, "square", 1320, 0.2, 0.12) }, 0.6),
  ["charge_final_bomb.mp3.sound"] = sound(merge(motor(0, 1.4, 120, 900, 0.2), run({ "C5", "D5", "E5", "G5", "A5", "C6" }, 0.2, 0.3, 0.12)), 1.8),
  ["charge_loop.mp3.sound"] = { length = 1.8, notes = { { 0, "synth 1.7 sine 220 tremolo 12 60 fade q 0.2 1.7 0.4", 0.1 } } },
  ["all_explode.mp3.sound"] = sound(merge(boom(0, 0.9), boom(0.15, 0.6), boom(0.32, 0.7), hiss(0.1, 1.2, 0.2)), 2.2),
  ["final_score.mp3.sound"] = sound(merge(run({ "C6", "E6", "G6" }, 0.02, 1, 0.2), boom(0, 0.4)), 1.6),
}
for voice = 1, 3 do files[("fishdead_1290_%d.mp3.sound"):format(voice)] = sound(speech({ 320 - voice * 20, 260, 200, 150, 110, 80 }, 0.2), 2, 60) end
for voice = 1, 2 do files[("fishstandby_1290_%d.mp3.sound"):format(voice)] = sound(speech(voice == 1 and { 220, 300, 220, 260 } or { 260, 180, 260, 330, 260 }), 1.4, 60) end

-- Two of its cries are templates that play as soon as they are there.
local function cry(name) return node { component "PlaySoundItem" { AudioItemKey = name } } end
files["fishappear_1290_.prefab"], files["fishattack_1290_.prefab"] = cry "robot_appears", cry "robot_attacks"
return files
