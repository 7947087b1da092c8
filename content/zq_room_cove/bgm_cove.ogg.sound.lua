-- A marimba skips over a ukulele.
return require("score").loop {
  voice = "marimba", step = 0.22, reverb = 25,
  bass = { 0, 4 }, strum = { 0, 2, 3, 5, 6, 7 }, shaker = { 2, 6 },
  bars = {
    "C  E5 .  G5 .  C6 .  G5 E5", "F  A5 .  A5 C6 .  A5 F5 .", "C  G5 .  E5 .  C5 E5 G5 .", "G  D5 E5 D5 B4 .  .  G4 .",
    "C  E5 .  G5 .  C6 .  D6 E6", "F  F6 .  C6 A5 .  C6 A5 .", "G  G5 A5 B5 .  D6 .  B5 .", "C  C6 .  .  G5 C6 .  .  .",
    "Am A5 .  C6 .  E6 .  C6 A5", "Em G5 .  B5 .  E5 .  .  G5", "F  F5 A5 C6 A5 F5 .  A5 .", "G  G5 .  .  D5 G5 A5 B5 .",
    "C  C6 .  G5 E5 .  G5 C6 .", "F  A5 .  F5 C5 .  F5 A5 .", "G  G5 F5 E5 .  D5 .  B4 .", "C  C5 .  .  .  .  C5 D5 .",
  },
}
