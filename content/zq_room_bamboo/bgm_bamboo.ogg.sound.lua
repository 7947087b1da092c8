-- A bamboo flute.
return require("score").loop {
  voice = "flute", step = 0.28, reverb = 55,
  bass = { 0, 4 }, harp = { 1, 3, 5, 6 }, shaker = { 2, 6 },
  bars = {
    "D  F#5 .  A5 .  B5 A5 F#5 .", "Bm D5 .  E5 F#5 B4 .  .  .", "G  D5 .  B4 D5 E5 .  F#5 A5", "A  E5 .  .  .  A4 .  .  .",
    "D  A5 .  B5 D6 B5 .  A5 .", "Bm F#5 A5 F#5 E5 D5 .  B4 .", "A  E5 .  F#5 .  A5 F#5 E5 .", "D  D5 .  .  .  .  .  A5 B5",
    "G  D6 .  .  B5 D6 .  E6 .", "D  D6 B5 A5 .  F#5 .  A5 .", "Em B5 .  A5 F#5 E5 .  B4 .", "D  D5 .  .  .  .  .  D5 E5",
  },
}
