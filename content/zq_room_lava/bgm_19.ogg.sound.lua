-- The march of the forge.
return require("score").loop {
  voice = "horn", step = 0.2, reverb = 50,
  bass = { 0, 2, 3, 4, 6, 7 }, drum = { 0, 2, 4, 5, 6 }, shaker = { 3, 7 },
  bars = {
    "Gm G4 .  .  G4 A#4 .  D5 .", "Gm C5 A#4 A4 .  G4 .  .  .", "F  F4 .  .  F4 A4 .  C5 .", "D  D5 .  C5 .  A4 .  F#4 .",
    "Gm G4 .  .  G4 A#4 .  D5 .", "Bb F5 .  D5 .  A#4 .  D5 .", "F  C5 .  A4 C5 F5 .  C5 .", "D  D5 .  .  .  D5 D5 D5 .",
    "Gm G5 .  .  F5 D5 .  G5 .", "F  F5 .  .  C5 A4 .  F5 .", "Bb D5 .  F5 .  A#5 .  A5 G5", "D  F#5 .  .  .  A5 .  .  .",
    "Gm G5 .  D5 .  A#4 .  D5 .", "Dm F5 .  D5 .  A4 .  D5 .", "D  C5 A#4 A4 .  F#4 .  A4 .", "Gm G4 .  .  .  G4 G4 G4 .",
  },
}
