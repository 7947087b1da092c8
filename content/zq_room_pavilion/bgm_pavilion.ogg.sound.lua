-- A zither by the pond.
return require("score").loop {
  voice = "zither", step = 0.32, reverb = 60,
  bass = { 0 }, harp = { 0, 2, 3, 4, 6 },
  bars = {
    "G  D5 .  E5 G5 A5 .  G5 .", "Em E5 .  D5 B4 D5 .  .  .", "C  E5 .  G5 .  A5 B5 A5 G5", "D  A5 .  .  .  D5 .  .  .",
    "G  B5 .  A5 G5 A5 .  B5 D6", "Em B5 .  G5 .  E5 .  G5 .", "Am A5 G5 E5 D5 E5 .  A4 B4", "G  G4 .  .  .  .  .  D5 E5",
    "C  G5 .  .  E5 G5 A5 .  .", "G  B5 D6 B5 A5 G5 .  D5 .", "D  E5 .  D5 .  A4 B4 D5 .", "G  G5 .  .  .  G4 .  .  .",
  },
}
