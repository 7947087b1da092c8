-- The opera's percussion, its music, and the sounds of the board.

local score = require "score"

local sound = score.soundsIn(30)
local function tone(start, kind, pitch, seconds, gain) return { start, ("synth %g %s %s fade l 0.002 %g %g"):format(seconds, kind, pitch, seconds, seconds * 0.8), gain } end
local function run(pitches, step, seconds, gain) return each(pitches, function(pitch, i) return tone((i - 1) * step, "triangle", pitch, seconds, gain) end) end

-- The great gong falls, the small one rises.
local function gong(start, gain) return { tone(start, "sine", "330/250", 1.3, gain), tone(start, "sine", "498/380", 0.9, gain * 0.6), tone(start, "triangle", "812/640", 0.5, gain * 0.3), { start, "synth 0.9 whitenoise bandpass 2600 1800 fade l 0.002 0.9 0.88", gain * 0.35 } } end
local function smallGong(start, gain) return { tone(start, "sine", "620/860", 0.42, gain), tone(start, "triangle", "1240/1700", 0.2, gain * 0.35) } end
local function cymbals(start, gain) return { { start, "synth 0.35 whitenoise highpass 4200 fade l 0.001 0.35 0.33", gain } } end
local function drum(start, gain) return { tone(start, "sine", "260/150", 0.12, gain), tone(start, "square", "900", 0.015, gain * 0.3) } end
local function clapper(start, gain) return { tone(start, "sine", "1350", 0.05, gain), tone(start, "square", "2100", 0.012, gain * 0.3) } end

-- A pattern of drum words: "d" drum, "t" small gong, "q" cymbals, "C" all at once, "." a rest.
local STROKES = { d = function(at) return drum(at, 0.45) end, t = function(at) return smallGong(at, 0.22) end, q = function(at) return cymbals(at, 0.2) end,
  C = function(at) return merge(gong(at, 0.4), cymbals(at, 0.2), drum(at, 0.5)) end }
local function beaten(pattern, step, start)
  local notes = {}
  for i = 1, #pattern do
    local stroke = STROKES[pattern:sub(i, i)]
    if stroke then notes = merge(notes, stroke((start or 0) + (i - 1) * step)) end
  end
  return notes
end

return {
  ["bgm_wukongkun_task.ogg.sound"] = score.loop { voice = "squeezebox", step = 0.165, reverb = 25, bass = { 0, 4 }, strum = { 2, 6 }, drum = { 0, 3, 4, 6 }, shaker = { 1, 2, 5, 7 }, bars = {
    "G  D5 . D5 E5 G5 . E5 D5", "G  B4 . D5 . E5 D5 B4 A4", "Em G4 . A4 B4 D5 . B4 A4", "D  A4 . . B4 A4 . . .",
    "G  D5 . G5 . A5 G5 E5 D5", "C  E5 . G5 . E5 D5 B4 D5", "Em B4 D5 E5 D5 B4 A4 G4 A4", "G  G4 . . . D5 E5 G5 A5",
    "C  B5 . A5 G5 A5 . G5 E5", "G  D5 . E5 G5 D5 . . .", "Em E5 . D5 B4 D5 . B4 A4", "D  A4 B4 D5 E5 D5 . A4 .",
    "C  G5 . E5 . D5 E5 G5 .", "G  B5 A5 G5 E5 D5 . . B4", "D  A4 . D5 . B4 A4 G4 A4", "G  G4 . G4 . G4 . . .",
  } },
  ["kun_entrance.ogg.sound"] = sound(merge(beaten("d.d.dddddtdtdtdtqtqtqtqt", 0.115), beaten("C..C.C", 0.2, 2.8)), 5.4, 45),
  ["kun_pose.ogg.sound"] = sound(merge(beaten("dddt", 0.09), beaten("C", 1, 0.46)), 2.2, 40),
  ["fishdead_890.ogg.sound"] = sound(merge(beaten("C.C.C", 0.2), { { 0.1, "synth 1.5 sine 640/170 tremolo 7 30 fade q 0.05 1.5 1", 0.26 }, { 0.1, "synth 1.5 triangle 320/90 fade q 0.05 1.5 1", 0.2 } }), 2.8, 45),
  ["kun_openpanel.ogg.sound"] = sound(merge(beaten("dddtqtC", 0.12), run({ "G5", "A5", "B5", "D6", "E6", "D6", "G6" }, 0.13, 0.4, 0.12)), 2.4, 40),
  ["kun_result_ding.ogg.sound"] = sound(clapper(0, 0.32), 0.15, 8),
  ["kun_pitchon.ogg.sound"] = sound(merge(smallGong(0, 0.34), gong(0.02, 0.22), cymbals(0, 0.12)), 1.4),
  ["kun_fly_1.ogg.sound"] = sound({ { 0, "synth 0.35 pinknoise bandpass 1800 900 fade q 0.08 0.35 0.15", 0.3 }, tone(0, "sine", "420/1500", 0.3, 0.12) }, 0.5, 15),
  ["kun_fly_2.ogg.sound"] = sound(merge(drum(0, 0.5), run({ "D6", "G6", "B6", "D7" }, 0.06, 0.4, 0.14)), 1),
}
