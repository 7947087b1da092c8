-- The squadron's march.
return require("score").loop {
  voice = "horn", step = 0.19, reverb = 35,
  bass = { 0, 2, 4, 6 }, strum = { 1, 3, 5, 7 }, drum = { 0, 4, 7 }, shaker = { 2, 3, 6 },
  bars = {
    "D  D5 .  .  A4 D5 .  F#5 .", "D  A5 .  .  .  F#5 .  D5 .", "G  G5 .  .  F#5 G5 .  B5 .", "A  A5 .  .  .  .  .  A4 A4",
    "D  D5 .  .  A4 D5 .  F#5 .", "Bm B5 .  .  A5 F#5 .  D5 .", "Em E5 .  G5 .  F#5 E5 D5 E5", "A  E5 .  .  .  A5 .  A5 A5",
    "G  B5 .  .  .  G5 A5 B5 .", "D  A5 .  F#5 .  D5 .  F#5 A5", "Bb A#5 .  .  .  F5 .  A#5 .", "C  C6 .  .  .  G5 .  C6 .",
    "D  D6 .  .  A5 F#5 .  A5 .", "G  B5 .  G5 .  E5 .  G5 .", "A  A5 .  E5 .  C#5 .  E5 .", "D  D5 .  .  .  .  .  A4 A4",
  },
}
