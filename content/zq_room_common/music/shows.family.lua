-- The music of a boss's show: its opening, the faster loop of a long one, and the closing flourish.
local score = require "score"

local style = {
  voice = "steelDrum", step = 0.15, reverb = 35, bass = { 0, 2, 4, 6 }, drum = { 0, 3, 4, 6 }, shaker = { 1, 3, 5, 7 }, strum = { 2, 6 },
  chords = { G = { "G2", "D3", "G4", "B4", "D5" }, Em = { "E2", "B2", "E4", "G4", "B4" }, C = { "C2", "G2", "E4", "G4", "C5" }, D = { "D2", "A2", "F#4", "A4", "D5" } },
}

return {
  ["showFishBgmStart.ogg.sound"] = score.loop(merge(style, { bars = {
    "G G5 . G5 A5 B5 . D6 .", "Em E6 . D6 B5 A5 . G5 .", "C E5 . G5 A5 G5 . E5 G5", "D A5 . A5 B5 A5 . D5 .",
    "G G5 . G5 A5 B5 . D6 .", "Em E6 . G6 E6 D6 . B5 .", "C C6 . E6 C6 A5 . G5 A5", "D D6 . A5 . D6 A5 F#5 A5",
  } })),
  ["showFishBgm_2.ogg.sound"] = score.loop(merge(style, { step = 0.125, drum = { 0, 1, 2, 4, 5, 6, 7 }, bars = {
    "Em E6 B5 E6 G6 E6 B5 G5 B5", "C E6 C6 E6 G6 E6 C6 G5 C6", "G D6 B5 D6 G6 D6 B5 G5 B5", "D D6 A5 D6 F#6 A6 F#6 D6 A5",
    "Em G6 . E6 . G6 A6 B6 .", "C G6 . E6 . G6 A6 C7 .", "D A6 F#6 D6 F#6 A6 . D7 .", "D D7 . A6 . F#6 . D6 .",
  } })),
  ["showFishBgmEnd.ogg.sound"] = score.loop(merge(style, { bars = { "G D5 G5 B5 D6 G6 . D6 G6 . . . . . ." } })),
}
