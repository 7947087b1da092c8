-- New Year's music. The game asks for it by this name.
return require("score").loop {
  voice = "zither", step = 0.19, reverb = 30,
  bass = { 0, 2, 4, 6 }, strum = { 1, 3, 5, 7 }, drum = { 0, 2, 4, 5, 6 }, shaker = { 0, 3, 4, 7 },
  bars = {
    "C  G5 G5 A5 G5 E5 .  G5 .", "C  C6 C6 D6 C6 A5 .  G5 .", "F  A5 C6 A5 G5 A5 .  C6 .", "G  G5 .  D5 E5 G5 .  .  .",
    "C  E6 E6 D6 C6 D6 .  E6 .", "Am C6 D6 C6 A5 E5 .  A5 .", "G  G5 A5 C6 D6 E6 D6 A5 .", "C  C6 .  G5 .  C6 .  .  .",
    "F  A5 .  A5 C6 D6 .  C6 A5", "C  G5 .  G5 A5 C6 .  G5 E5", "Dm D5 E5 G5 A5 D6 .  A5 .", "G  G5 G5 .  G5 G5 .  A5 G5",
    "C  E5 G5 C6 G5 E6 .  C6 .", "F  A5 C6 D6 C6 A5 .  C6 .", "G  D6 E6 D6 A5 G5 A5 D6 .", "C  C6 .  C6 .  C6 .  .  .",
  },
}
