-- The music of the bosses that have a room to themselves.

local score = require "score"

return {
  ["bg_special_boss.ogg.sound"] = score.loop { voice = "horn", step = 0.16, reverb = 40, bass = { 0, 2, 3, 6 }, drum = { 0, 2, 3, 5, 6 }, shaker = { 1, 4, 7 }, bars = {
    "Dm D4 . D4 F4 . A4 G4 .", "Dm D4 . D4 F4 . A4 C5 .", "Bb D5 . A#4 F4 . D4 F4 .", "A  E4 . C#4 E4 . G4 A4 .",
    "Dm D5 . D5 C5 . A4 F4 .", "Gm G4 . A#4 D5 . C5 A#4 .", "A  A4 . G4 E4 . C#4 E4 .", "Dm D4 . . D4 D4 . D4 .",
  } },
}
