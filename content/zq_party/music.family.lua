local score = require "score"

return {
  ["bgm_party_stage.ogg.sound"] = score.loop {
    voice = "chip", step = 0.24, reverb = 25,
    bass = { 0, 1, 3, 4, 5, 7 }, strum = { 1, 3, 5, 7 }, drum = { 0, 2, 4, 6 }, shaker = { 1, 3, 5, 7 },
    bars = {
      "Am A5 .  A5 C6 .  A5 G5 E5", "Am A5 .  .  E5 G5 A5 .  .", "Dm D6 .  D6 C6 .  A5 F5 A5", "Em B5 .  G5 .  E5 G5 B5 .",
      "Am A5 .  A5 C6 .  A5 G5 E5", "Am A5 C6 E6 .  D6 C6 A5 .", "F  F5 A5 C6 .  A5 C6 D6 .", "E  E6 .  E6 .  B5 .  G#5 .",
      "F  C6 C6 .  C6 .  A5 C6 .", "G  D6 D6 .  D6 .  B5 D6 .", "C  E6 .  G6 E6 .  D6 C6 .", "Am C6 A5 .  E5 A5 .  .  .",
      "F  C6 C6 .  C6 .  A5 C6 .", "G  D6 D6 .  B5 G5 B5 D6 .", "E  E6 .  B5 .  G#5 .  B5 .", "Am A5 .  .  .  E5 G5 G#5 .",
    },
  },
  ["bgm_party_lagoon.ogg.sound"] = score.loop {
    voice = "steelDrum", step = 0.2, reverb = 30,
    bass = { 0, 3, 6 }, strum = { 2, 5, 7 }, drum = { 0, 3, 4, 6 }, shaker = { 1, 2, 5, 7 },
    bars = {
      "F  A5 .  .  C6 .  A5 F5 .", "Bb A#5 .  .  D6 .  A#5 F5 .", "C  G5 G5 .  E5 G5 .  C6 .", "F  A5 .  F5 .  .  .  C5 F5",
      "F  A5 .  .  C6 .  F6 C6 .", "Bb D6 .  .  A#5 .  D6 F6 .", "C  E6 .  C6 G5 .  A#5 A5 G5", "F  F5 .  .  .  F5 F5 .  .",
      "Dm D6 .  A5 D6 .  A5 F5 .", "Gm G5 A#5 .  D6 .  A#5 G5 .", "C  C6 .  G5 C6 .  D6 E6 .", "F  F6 .  C6 .  A5 .  C6 .",
    },
  },
}
