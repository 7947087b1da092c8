-- The seal's voice, and the circus band.

local score = require "score"

local sound = score.soundsIn(35)

-- A seal barks in short, hoarse notes that fall.
local function bark(start, pitch, gain)
  return { { start, ("synth 0.2 sawtooth %g/%g tremolo 38 60 lowpass 1700 fade q 0.015 0.2 0.12"):format(pitch * 1.25, pitch * 0.8), gain },
    { start, "synth 0.16 brownnoise bandpass 900 500 fade q 0.01 0.16 0.12", gain * 0.6 } }
end
local function barks(starts, pitch, gain) return merge(table.unpack(each(starts, function(start, i) return bark(start, pitch + i % 2 * 40, gain) end))) end
local function brass(start, pitch, seconds, gain) return { start, ("synth %g sawtooth %s lowpass 2100 fade h 0.02 %g %g"):format(seconds, pitch, seconds, seconds * 0.4), gain } end
local function cymbal(start, gain) return { start, "synth 1.4 whitenoise highpass 5200 fade l 0.002 1.4 1.38", gain } end

local function drumRoll(from, to)
  local hits, time = {}, from
  while time < to do
    hits[#hits + 1] = { time, "synth 0.07 pinknoise bandpass 1500 1200 fade l 0.001 0.07 0.06", 0.1 + 0.3 * (time - from) / (to - from) }
    time = time + 0.055
  end
  return hits
end

return {
  ["sound_monster_hurt_175.ogg.sound"] = sound(barks({ 0, 0.24 }, 330, 0.34), 0.8),
  ["sound_monster_dead_175.ogg.sound"] = sound(merge(barks({ 0, 0.2, 0.4, 0.72 }, 300, 0.34), { cymbal(0, 0.1) }), 1.8),
  ["sound_game_monster_175.ogg.sound"] = sound(merge({ brass(0, "G4", 0.16, 0.14), brass(0.18, "G4", 0.16, 0.14), brass(0.36, "C5", 0.9, 0.16), brass(0.36, "E4", 0.9, 0.1), brass(0.36, "G4", 0.9, 0.1), cymbal(0.36, 0.14) },
    barks({ 1.1, 1.35 }, 340, 0.26)), 2.2, 55),
  -- It is played 2.5 seconds into the game: the ball comes out after 3.4, and reaches the coins after 5.2.
  ["sound_perform_monster_175_1.ogg.sound"] = sound(merge(drumRoll(0, 3.35), { cymbal(3.4, 0.26), brass(3.4, "C5", 0.7, 0.16), brass(3.4, "E5", 0.7, 0.12), { 4.3, "synth 0.4 sine 1400/500 fade q 0.01 0.4 0.2", 0.2 },
    { 4.75, "synth 0.2 sine 190/70 fade l 0.001 0.2 0.19", 0.8 }, { 4.75, "synth 0.4 sine 500/1500 fade q 0.01 0.4 0.2", 0.2 }, cymbal(5.2, 0.2) }, barks({ 5.4, 5.65, 5.9 }, 340, 0.24)), 7.2, 45),
  ["sound_game_bgm_175.ogg.sound"] = score.loop { voice = "squeezebox", step = 0.115, reverb = 25, bass = { 0, 4 }, strum = { 2, 6 }, drum = { 0, 4 }, shaker = { 2, 3, 6 }, bars = {
    "C  G5 F#5 F5 F#5 F5 E5 D#5 E5", "C  C5 . G4 . E4 . G4 .", "G  D5 C#5 D5 E5 D5 . B4 .", "C  C5 . E5 . G5 . . .",
    "C  G5 F#5 F5 F#5 F5 E5 D#5 E5", "A  A4 . C#5 . E5 . G5 .", "D  F#5 E5 D5 . A4 . D5 .", "G  G5 . G5 . G4 . . .",
  } },
}
