-- A fanfare that keeps running.
return require("score").loop {
  voice = "horn", step = 0.19, reverb = 40,
  bass = { 0, 1, 3, 4, 6 }, harp = { 0, 2, 4, 6 }, drum = { 0, 2, 4, 6 }, shaker = { 1, 3, 5, 7 },
  bars = {
    "D  D5 .  .  A4 D5 .  F#5 .", "A  E5 .  .  A4 E5 .  A5 .", "Bm F#5 .  E5 D5 B4 .  D5 .", "G  G5 .  .  .  D5 .  .  .",
    "D  F#5 .  .  D5 F#5 .  A5 .", "G  B5 .  A5 G5 D5 .  G5 .", "A  A5 .  G5 F#5 E5 .  C#5 .", "D  D5 .  .  .  D5 D5 D5 .",
    "Bb F5 .  .  D5 F5 .  A#5 .", "C  G5 .  .  E5 G5 .  C6 .", "D  A5 .  .  .  F#5 .  D5 .", "D  A5 .  A5 A5 A5 .  .  .",
    "G  B5 .  .  G5 D5 .  B4 .", "Em E5 .  G5 .  B5 .  G5 .", "A  A5 .  E5 .  C#5 .  E5 .", "D  D5 .  .  .  A4 .  A4 .",
  },
}
