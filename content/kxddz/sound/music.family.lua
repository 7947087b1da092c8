-- A tea-house tune on five notes, and a hurried one for when the stakes have doubled or somebody is about to go out.

local score = require "score"

local chords = {
  G = { "G2", "D3", "G3", "B3", "D4" }, Em = { "E2", "B2", "G3", "B3", "E4" }, C = { "C3", "G2", "G3", "C4", "E4" },
  D = { "D3", "A2", "A3", "D4", "E4" }, Am = { "A2", "E2", "A3", "C4", "E4" },
}

return {
  ["zvddz_BgMusic_0.ogg.sound"] = score.loop {
    voice = "steelDrum", step = 0.25, reverb = 40, chords = chords, bass = { 0, 4 }, strum = { 2, 6 }, shaker = { 3, 7 },
    bars = {
      "G  B4 D5 E5 D5 G5 .  E5 D5", "Em B4 .  D5 B4 A4 G4 E4 . ", "C  G4 A4 B4 D5 E5 .  G5 E5", "D  D5 .  .  E5 D5 B4 A4 . ",
      "G  B4 D5 E5 G5 A5 .  B5 A5", "Em G5 .  E5 G5 E5 D5 B4 . ", "Am A4 B4 D5 E5 D5 B4 A4 B4", "G  G4 .  D5 .  G4 .  .  . ",
      "C  E5 .  E5 G5 A5 G5 E5 . ", "G  D5 .  D5 E5 G5 E5 D5 . ", "Am A4 .  B4 D5 E5 G5 E5 D5", "D  A4 B4 D5 .  .  .  A4 . ",
    },
  },
  ["zvddz_game_bg_boom.ogg.sound"] = score.loop {
    voice = "squeezebox", step = 0.17, reverb = 25, chords = chords, bass = { 0, 2, 4, 6 }, strum = { 1, 3, 5, 7 }, drum = { 0, 3, 4, 6 }, shaker = { 1, 2, 5, 7 },
    bars = {
      "Em E5 E5 .  G5 E5 D5 B4 . ", "Em E5 E5 .  G5 A5 G5 E5 . ", "Am A5 A5 .  B5 A5 G5 E5 G5", "D  D5 E5 D5 B4 A4 .  B4 D5",
      "Em B5 .  A5 B5 G5 .  E5 G5", "C  A5 G5 E5 G5 E5 D5 B4 D5", "D  A4 B4 D5 E5 G5 A5 B5 D6", "Em E6 .  B5 .  E5 .  .  . ",
    },
  },
}
