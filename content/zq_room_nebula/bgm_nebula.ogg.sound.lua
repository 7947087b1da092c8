-- Signals from far away.
return require("score").loop {
  voice = "chip", step = 0.19, reverb = 85,
  bass = { 0, 3, 6 }, drum = { 0, 4 }, shaker = { 2, 6 },
  bars = {
    "Am A4 E5 A5 B5 C6 .  E5 .", "Am A4 E5 A5 B5 E6 .  B5 .", "F  F4 C5 A5 B5 C6 .  A5 .", "F  F4 C5 A5 C6 E6 .  .  .",
    "C  C5 G5 C6 D6 E6 .  G5 .", "C  C5 G5 C6 D6 G6 .  E6 .", "G  G4 D5 B5 C6 D6 .  B5 .", "E  E5 G#5 B5 E6 B5 .  G#5 .",
    "Dm F6 .  .  D6 .  .  A5 .", "Am E6 .  .  C6 .  .  A5 .", "Bb D6 .  .  A#5 .  .  F5 A5", "E  G#5 .  B5 .  E6 .  .  .",
    "F  A5 C6 F6 E6 C6 .  A5 .", "G  B5 D6 G6 F6 D6 .  B5 .", "Am A5 .  E6 .  C6 .  B5 .", "Am A5 .  .  .  E5 .  C5 .",
  },
}
