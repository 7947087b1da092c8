-- The salon's band: a slow swing on the vibraphone, with three steps to a beat.
return require("score").loop {
  voice = "bell", step = 0.2, reverb = 45, bass = { 0, 3, 6, 9 }, strum = { 3, 8 }, shaker = { 0, 3, 5, 6, 9, 11 },
  chords = {
    F = { "F2", "C3", "A3", "C4", "E4" }, Dm = { "D3", "A2", "A3", "C4", "F4" }, Gm = { "G2", "D3", "A#3", "D4", "F4" },
    C = { "C3", "G2", "A#3", "D4", "E4" }, Am = { "A2", "E2", "G3", "C4", "E4" }, Bb = { "A#2", "F2", "A3", "D4", "F4" },
  },
  bars = {
    "F  A4 . C5 E5 . .  .  . D5 C5 . . ", "Dm F5 . .  .  . E5 D5 . A4 .  . . ", "Gm A#4 . D5 F5 . . .  . E5 D5 . . ", "C  E5 . .  G5 . .  .  . .  .  . . ",
    "Am C5 . E5 G5 . .  A5 . G5 E5 . . ", "Dm F5 . .  D5 . .  .  . A4 C5 . D5", "Gm F5 . D5 A#4 . . G4 . .  .  . A4", "C  A#4 . . D5 . C5 .  . .  .  . . ",
    "Bb D5 . F5 A5 . .  .  . G5 F5 . . ", "Am E5 . .  C5 . .  G5 . .  .  . . ", "Gm F5 . .  D5 . A#4 E5 . . G4 . . ", "F  F4 . A4 C5 . F5 .  . .  .  . . ",
  },
}
