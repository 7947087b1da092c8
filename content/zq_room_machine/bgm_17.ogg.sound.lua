-- The night shift.
return require("score").loop {
  voice = "chip", step = 0.16, reverb = 25,
  bass = { 0, 2, 3, 5, 6 }, drum = { 0, 4 }, shaker = { 1, 2, 3, 5, 6, 7 },
  bars = {
    "Am A4 E5 A5 E5 C6 .  A5 E5", "Am A4 E5 A5 E5 B5 .  G5 .", "F  F4 C5 F5 C5 A5 .  F5 C5", "G  G4 D5 G5 D5 B5 .  D6 .",
    "Am E6 .  C6 A5 E6 .  D6 C6", "Em B5 .  G5 E5 B5 .  .  .", "F  A5 C6 F6 .  E6 C6 A5 .", "E  G#5 .  B5 .  E6 .  E5 E5",
    "Dm D5 A5 D6 A5 F6 .  D6 A5", "Am C6 .  A5 E5 C6 .  E6 .", "Dm F6 E6 D6 .  A5 .  D6 .", "E  B5 B5 .  G#5 E5 .  B5 .",
    "Am A4 E5 A5 E5 C6 .  A5 E5", "F  F5 A5 C6 .  F6 .  E6 .", "G  D6 B5 G5 .  D6 .  B5 .", "Am A5 .  A5 .  A4 .  .  .",
  },
}
