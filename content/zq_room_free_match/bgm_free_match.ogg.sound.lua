-- A sports day.
return require("score").loop {
  voice = "steelDrum", step = 0.18, reverb = 20,
  bass = { 0, 2, 4, 6 }, strum = { 1, 3, 5, 7 }, drum = { 0, 4 }, shaker = { 2, 3, 6, 7 },
  bars = {
    "G  G5 .  B5 D6 .  B5 G5 .", "C  E5 .  G5 C6 .  G5 E5 .", "D  F#5 A5 D6 .  C6 .  A5 .", "G  B5 .  G5 .  D5 .  .  .",
    "G  G5 .  B5 D6 .  G6 D6 .", "C  E6 .  C6 G5 .  C6 E6 .", "D  D6 C6 B5 A5 F#5 .  A5 .", "G  G5 .  .  .  G5 A5 B5 .",
    "Em B5 B5 .  B5 G5 .  E5 .", "Am C6 C6 .  C6 A5 .  E5 .", "C  E6 .  D6 .  C6 .  B5 .", "D  A5 .  D6 .  D5 E5 F#5 .",
    "G  G5 B5 D6 .  G6 .  D6 .", "C  E6 C6 G5 .  E6 .  C6 .", "D  A5 B5 C6 .  A5 .  F#5 .", "G  G5 .  D5 .  G5 .  .  .",
  },
}
