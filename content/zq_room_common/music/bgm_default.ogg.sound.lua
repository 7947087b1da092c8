-- The rooms' own music, which the reef keeps: a calypso.
return require("score").loop {
  voice = "steelDrum", step = 0.24, reverb = 30,
  bass = { 0, 3, 4, 6 }, strum = { 1, 3, 5, 7 }, drum = { 0, 4 }, shaker = { 0, 2, 3, 4, 6, 7 },
  chords = {
    F = { "F2", "C3", "F4", "A4", "C5" }, Bb = { "A#2", "F2", "F4", "A#4", "D5" }, C = { "C3", "G2", "E4", "G4", "C5" },
    Dm = { "D3", "A2", "D4", "F4", "A4" }, Gm = { "G2", "D3", "D4", "G4", "A#4" },
  },
  bars = {
    "F  A5 .  C6 A5 .  F5 .  C5", "Bb D5 .  F5 A#5 . A5 G5 . ", "C  G5 .  E5 G5 .  C6 .  A#5", "F  A5 .  .  F5 .  .  C5 F5",
    "F  A5 .  C6 A5 .  F5 .  A5", "Gm A#5 . D6 A#5 . G5 .  F5", "C  E5 G5 .  C6 .  A#5 G5 E5", "F  F5 .  .  .  .  F5 G5 A5",
    "Bb D6 .  .  D6 .  C6 A#5 . ", "F  C6 .  .  C6 .  A#5 A5 . ", "Gm A#5 . .  G5 .  A5 A#5 D6", "C  C6 .  G5 .  E5 .  C5 . ",
    "Dm D5 F5 .  A5 .  D6 C6 A5", "Bb A#5 . F5 .  .  D5 F5 G5", "C  G5 .  A5 G5 .  E5 D5 E5", "F  F5 .  .  F5 .  .  C5 F5",
  },
}
