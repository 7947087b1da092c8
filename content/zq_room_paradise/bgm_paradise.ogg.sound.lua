-- A waltz of bells and harps, above the clouds.
return require("score").loop {
  voice = "bell", step = 0.27, reverb = 80,
  bass = { 0 }, harp = { 0, 1, 2, 3, 4, 5 }, strum = { 2, 4 },
  bars = {
    "F  A5 .  C6 .  D6 C6", "Dm A5 .  .  G5 F5 .", "Bb D5 .  F5 .  G5 A5", "C  G5 .  .  .  C5 .",
    "F  A5 .  C6 .  F6 .", "Dm D6 .  C6 A5 D6 .", "C  C6 .  G5 .  A5 G5", "F  F5 .  .  .  .  .",
    "Bb D6 .  .  F6 D6 .", "F  C6 .  .  D6 C6 A5", "Gm G5 .  A5 .  D6 .", "C  C6 .  .  .  G5 .",
    "Dm A5 .  D6 C6 A5 .", "Bb F5 .  D5 .  F5 .", "C  G5 A5 C6 .  G5 .", "F  F5 .  .  .  F5 G5",
  },
}
