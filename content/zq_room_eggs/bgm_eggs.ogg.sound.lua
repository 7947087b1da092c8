-- The egg folk march, on short legs.
return require("score").loop {
  voice = "marimba", step = 0.2, reverb = 35,
  bass = { 0, 2, 4, 6 }, strum = { 1, 3, 5, 7 }, drum = { 0, 3, 4 }, shaker = { 2, 6, 7 },
  bars = {
    "Dm D5 .  D5 F5 A5 .  F5 .", "Gm G5 .  G5 A#5 D6 .  A#5 .", "Dm A5 G5 F5 G5 A5 .  D5 .", "A  E5 .  C#5 .  A4 .  .  .",
    "Dm D5 .  D5 F5 A5 .  D6 .", "Bb D6 C6 A#5 .  F5 .  A#5 .", "A  A5 G5 F5 E5 A5 .  C#5 .", "Dm D5 .  A4 .  D5 .  .  .",
    "F  F5 .  A5 .  C6 C6 A5 .", "C  E5 .  G5 .  C6 C6 G5 .", "Gm D5 G5 A#5 G5 D6 .  A#5 .", "A  A5 .  E5 .  A5 G5 F5 E5",
    "Dm D5 .  D5 F5 A5 .  F5 .", "Bb F5 .  F5 A#5 D6 .  A#5 .", "A  C#6 .  A5 .  E5 F5 E5 C#5", "Dm D5 .  .  .  D5 .  A4 .",
  },
}
