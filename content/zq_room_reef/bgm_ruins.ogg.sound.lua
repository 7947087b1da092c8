-- Bells over a harp.
return require("score").loop {
  voice = "bell", step = 0.3, reverb = 70,
  bass = { 0, 6 }, harp = { 0, 1, 2, 3, 4, 5, 6, 7 }, drum = { 0, 3 }, shaker = { 2, 6 },
  chords = {
    Am = { "A2", "E2", "A3", "C4", "E4" }, F = { "F2", "C3", "A3", "C4", "F4" }, G = { "G2", "D3", "B3", "D4", "G4" },
    Dm = { "D3", "A2", "A3", "D4", "F4" }, E = { "E2", "B2", "G#3", "B3", "E4" }, C = { "C3", "G2", "G3", "C4", "E4" },
  },
  bars = {
    "Am E5 .  .  A5 .  .  B5 C6", "F  A5 .  .  .  F5 .  E5 . ", "Dm D5 .  .  F5 .  .  A5 D6", "E  B5 .  .  .  G#5 . .  . ",
    "Am C6 .  .  B5 .  A5 E5 . ", "C  G5 .  .  E5 .  .  G5 C6", "G  B5 .  D6 .  B5 .  G5 . ", "Am A5 .  .  .  .  .  C6 D6",
    "F  E6 .  .  C6 .  .  A5 . ", "Dm D6 .  .  A5 .  F5 A5 . ", "E  B5 .  G#5 . E5 .  G#5 B5", "Am A5 .  .  .  .  .  .  . ",
  },
}
