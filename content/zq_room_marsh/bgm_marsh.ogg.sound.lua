-- The outlaws' drinking song.
return require("score").loop {
  voice = "squeezebox", step = 0.21, reverb = 30,
  bass = { 0, 3, 4 }, strum = { 2, 6 }, drum = { 0, 3, 4, 6 }, shaker = { 1, 5, 7 },
  bars = {
    "Am A5 .  A5 G5 E5 .  G5 A5", "Am C6 A5 G5 E5 A5 .  .  .", "G  D5 .  D5 E5 G5 .  E5 D5", "Am C5 D5 E5 C5 A4 .  .  .",
    "Am A5 A5 .  C6 D6 .  C6 A5", "C  G5 .  E5 G5 C6 .  .  .", "G  D6 C6 A5 G5 D5 E5 G5 .", "Am A5 .  .  .  A5 .  A5 .",
    "F  C6 .  .  A5 C6 .  D6 .", "C  E6 .  D6 C6 G5 .  .  .", "Dm A5 .  D6 .  A5 G5 E5 D5", "Em E5 .  G5 .  E5 .  E5 G5",
    "Am A5 .  A5 G5 E5 .  G5 A5", "F  C6 A5 G5 A5 C6 .  D6 .", "G  D6 C6 A5 G5 E5 .  G5 .", "Am A5 .  .  .  A4 .  .  .",
  },
}
