-- A boss's fanfare, which lasts two seconds, and the loop that follows it.
local score = require "score"

local style = {
  voice = "squeezebox", step = 0.17, reverb = 30,
  bass = { 0, 1, 2, 3, 4, 5, 6, 7 }, drum = { 0, 2, 4, 6, 7 }, shaker = { 1, 3, 5, 7 },
  chords = { Dm = { "D2", "A2", "D4", "F4", "A4" }, Bb = { "A#1", "F2", "D4", "F4", "A#4" }, A = { "A1", "E2", "C#4", "E4", "A4" } },
}

return {
  ["bgm_boss_appear_intro.ogg.sound"] = score.loop(merge(style, { bars = { "A A3 A3 A3 C#4 C#4 E4 E4 G4 A4 C#5 E5 A5" } })),
  ["bgm_boss_loop.ogg.sound"] = score.loop(merge(style, { bars = {
    "Dm D5 . D5 F5 . D5 A5 .", "Dm G5 F5 E5 F5 . D5 A4 .", "Bb D5 . D5 F5 . D5 A#5 .", "A A5 G5 F5 E5 . C#5 A4 .",
    "Dm D6 . A5 . F5 A5 D6 .", "Bb D6 . A#5 . F5 A#5 D6 .", "A C#6 . A5 . E5 G5 F5 E5", "Dm D5 . . D5 . A4 A#4 C#5",
  } })),
}
