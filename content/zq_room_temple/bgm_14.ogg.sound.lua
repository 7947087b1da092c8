-- Drums in the jungle.
return require("score").loop {
  voice = "marimba", step = 0.19, reverb = 45,
  bass = { 0, 3, 6 }, drum = { 0, 3, 4, 6, 7 }, shaker = { 1, 2, 5 },
  bars = {
    "Dm D5 .  F5 A5 .  F5 G5 .", "Dm A5 .  G5 F5 D5 .  .  .", "C  C5 .  E5 G5 .  E5 G5 A5", "Dm F5 .  E5 C5 D5 .  .  .",
    "Dm D6 .  C6 A5 .  C6 D6 .", "Bb F6 .  D6 A#5 .  D6 C6 .", "Gm A#5 A5 G5 D5 G5 .  A#5 .", "A  A5 .  .  E5 A5 .  C#6 .",
    "Dm D6 D6 .  A5 D6 .  F6 .", "C  E6 E6 .  C6 G5 .  C6 .", "Bb D6 .  A#5 F5 A#5 .  D6 .", "A  C#6 .  A5 .  E5 .  .  .",
    "Dm D5 .  F5 A5 .  F5 G5 .", "Gm A#5 .  A5 G5 D5 .  G5 .", "A  A5 G5 F5 E5 C#5 .  E5 .", "Dm D5 .  .  D5 D5 .  .  .",
  },
}
