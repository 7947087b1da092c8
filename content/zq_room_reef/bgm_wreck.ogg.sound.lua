-- A shanty.
return require("score").loop {
  voice = "squeezebox", step = 0.22, reverb = 35,
  bass = { 0, 3 }, strum = { 2, 5 }, drum = { 0, 3 }, shaker = { 1, 2, 4, 5 },
  chords = {
    Em = { "E2", "B2", "E4", "G4", "B4" }, D = { "D3", "A2", "D4", "F#4", "A4" }, G = { "G2", "D3", "D4", "G4", "B4" },
    C = { "C3", "G2", "E4", "G4", "C5" }, B = { "B2", "F#2", "D#4", "F#4", "B4" }, Am = { "A2", "E2", "E4", "A4", "C5" },
  },
  bars = {
    "Em E5 .  B4 E5 .  F#5", "Em G5 F#5 E5 B5 .  G5", "D  F#5 . D5 A4 .  D5", "D  F#5 G5 A5 F#5 . D5",
    "C  E5 .  G5 C6 .  B5", "Am A5 G5 F#5 E5 .  C5", "B  B4 D#5 F#5 A5 G5 F#5", "Em E5 .  .  .  G5 A5",
    "G  B5 .  B5 D6 .  B5", "G  G5 A5 B5 G5 .  D5", "D  A5 .  A5 D6 .  A5", "D  F#5 G5 A5 F#5 . D5",
    "C  G5 .  E5 C5 E5 G5", "Am A5 .  C6 B5 A5 G5", "B  F#5 . B5 F#5 E5 D#5", "Em E5 .  .  .  .  B4",
  },
}
