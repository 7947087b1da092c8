-- The elves' waltz.
return require("score").loop {
  voice = "flute", step = 0.27, reverb = 65,
  bass = { 0 }, harp = { 1, 2, 3, 4, 5 }, shaker = { 2, 4 },
  bars = {
    "Em B5 .  E6 G6 .  F#6", "D  F#6 .  D6 A5 .  .", "C  G5 .  C6 E6 .  D6", "Bm B5 .  .  F#5 .  .",
    "Em G5 A5 B5 E6 .  B5", "G  D6 .  B5 G5 .  B5", "Am C6 B5 A5 E6 .  C6", "Bm B5 .  .  .  .  .",
    "C  E6 .  G6 E6 .  C6", "G  D6 .  G6 D6 .  B5", "Am C6 .  E6 A5 B5 C6", "D  D6 .  F#6 A6 .  .",
    "Em G6 .  F#6 E6 .  B5", "C  C6 .  E6 G6 .  E6", "D  F#6 E6 D6 A5 .  D6", "Em E6 .  .  .  .  .",
  },
}
