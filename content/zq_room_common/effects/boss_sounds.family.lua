-- The music of the bosses that have a room to themselves, and what several fish sound like.

local score = require "score"

return {
  ["bg_special_boss.ogg.sound"] = score.loop { voice = "horn", step = 0.16, reverb = 40, bass = { 0, 2, 3, 6 }, drum = { 0, 2, 3, 5, 6 }, shaker = { 1, 4, 7 }, bars = {
    "Dm D4 . D4 F4 . A4 G4 .", "Dm D4 . D4 F4 . A4 C5 .", "Bb D5 . A#4 F4 . D4 F4 .", "A  E4 . C#4 E4 . G4 A4 .",
    "Dm D5 . D5 C5 . A4 F4 .", "Gm G4 . A#4 D5 . C5 A#4 .", "A  A4 . G4 E4 . C#4 E4 .", "Dm D4 . . D4 D4 . D4 .",
  } },
  ["hit_lightning.ogg.sound"] = { length = 0.6, notes = { { 0, "synth 0.5 whitenoise highpass 1800 tremolo 70 90 fade l 0.001 0.5 0.45", 0.22 }, { 0, "synth 0.4 sawtooth 900/200 lowpass 2400 fade l 0.002 0.4 0.38", 0.12 } } },
}
