-- A tune for each hall: calm in the temple, mysterious in the cave, and driving in the vault.

local score = require "score"

local chords = {
  Am = { "A2", "E2", "A3", "C4", "E4" }, C = { "C3", "G2", "G3", "C4", "E4" }, G = { "G2", "D3", "G3", "B3", "D4" },
  F = { "F2", "C3", "A3", "C4", "F4" }, Em = { "E2", "B2", "G3", "B3", "E4" }, Dm = { "D3", "A2", "A3", "D4", "F4" },
  E = { "E2", "B2", "G#3", "B3", "E4" }, Bb = { "A#2", "F2", "A#3", "D4", "F4" }, A = { "A2", "E2", "A3", "C#4", "E4" },
}

return {
  ["lhdb_bg_1.ogg.sound"] = score.loop {
    voice = "steelDrum", step = 0.3, reverb = 50, chords = chords, bass = { 0, 4 }, harp = { 0, 1, 2, 4, 5, 6 }, shaker = { 2, 6 },
    bars = {
      "C  E5 .  G5 A5 G5 .  E5 D5", "Am C5 .  A4 .  C5 D5 E5 . ", "F  A5 .  G5 A5 C6 .  A5 G5", "G  D5 .  .  E5 G5 .  .  . ",
      "C  E5 .  G5 A5 C6 .  D6 C6", "Em G5 .  E5 .  G5 A5 G5 . ", "F  A5 G5 E5 D5 C5 .  D5 E5", "C  C5 .  .  .  .  .  G4 A4",
    },
  },
  ["lhdb_bg_2.ogg.sound"] = score.loop {
    voice = "bell", step = 0.34, reverb = 70, chords = chords, bass = { 0, 3 }, harp = { 0, 1, 2, 3, 4, 5 },
    bars = {
      "Am E5 .  A5 B5 C6 . ", "Em B5 .  G5 E5 .  . ", "F  A5 .  C6 F6 E6 C6", "E  B5 .  .  G#5 . . ",
      "Am A5 .  E6 D6 C6 . ", "Dm D6 .  A5 F5 .  A5", "F  C6 B5 A5 F5 .  A5", "E  G#5 . B5 E5 .  . ",
    },
  },
  ["lhdb_bg_3.ogg.sound"] = score.loop {
    voice = "squeezebox", step = 0.21, reverb = 35, chords = chords,
    bass = { 0, 3, 4, 6 }, strum = { 2, 5, 7 }, drum = { 0, 3, 4 }, shaker = { 1, 2, 5, 6, 7 },
    bars = {
      "Dm D5 .  D5 E5 F5 .  A5 . ", "C  G5 .  E5 C5 E5 .  G5 . ", "Bb F5 .  D5 F5 A#5 . A5 G5", "A  A5 .  E5 .  C#5 . A4 . ",
      "Dm D5 F5 A5 D6 .  C6 A5 . ", "F  C6 .  A5 F5 A5 .  C6 . ", "Bb D6 C6 A#5 A5 G5 . F5 G5", "A  A5 .  .  C#6 E6 . .  . ",
      "Bb D6 .  .  A#5 F5 . A#5 D6", "C  E6 .  .  C6 G5 .  C6 E6", "Dm F6 E6 D6 A5 F5 A5 D6 . ", "A  C#6 . A5 .  E5 .  C#5 . ",
    },
  },
}
