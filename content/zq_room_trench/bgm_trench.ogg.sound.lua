-- Far bells, and a heartbeat.
return require("score").loop {
  voice = "bell", step = 0.4, reverb = 90,
  bass = { 0 }, harp = { 2, 5 }, drum = { 0, 1 },
  bars = {
    "Em B4 .  .  .  E5 .  G5 .", "C  G5 .  .  E5 .  .  .  .", "Am A4 .  .  C5 .  .  E5 .", "Bm F#5 .  .  .  D5 .  B4 .",
    "Em G5 .  .  .  B5 .  .  A5", "C  G5 .  E5 .  .  .  C5 .", "Am E5 .  .  A4 .  C5 .  .", "Bm B4 .  .  .  .  .  F#4 .",
  },
}
