-- Horns and war drums.
return require("score").loop {
  voice = "horn", step = 0.23, reverb = 45,
  bass = { 0, 2, 4, 6 }, drum = { 0, 2, 3, 4, 6, 7 }, shaker = { 4 }, strum = { 0, 4 },
  bars = {
    "Dm D4 .  .  D4 A4 .  .  .", "Dm G4 A4 C5 A4 G4 .  F4 .", "C  G4 .  .  G4 C5 .  A4 G4", "Dm A4 .  .  .  .  .  A4 C5",
    "Bb D5 .  .  D5 F5 .  D5 .", "F  C5 .  A4 .  C5 .  D5 C5", "Gm G4 .  A4 G4 F4 .  C4 .", "Dm D4 .  .  .  D4 .  D4 .",
    "Gm G4 .  G4 A4 D5 .  .  .", "Dm F5 .  D5 C5 A4 .  .  .", "Bb F4 G4 A4 C5 D5 .  F5 .", "A  E5 .  .  .  A4 .  .  .",
    "Dm D5 .  .  C5 A4 .  G4 .", "Bb F4 .  G4 A4 D5 .  .  .", "C  C5 .  A4 G4 C4 .  F4 .", "Dm D4 .  .  .  .  .  A3 .",
  },
}
