-- A bubble that sinks, and two notes that fall.
return {
  notes = {
    { 0, "synth 0.16 sine 700/280 fade l 0.004 0.16 0.15", 0.4 },
    { 0, "synth 0.35 sine E6 fade l 0.004 0.35 0.34", 0.24 },
    { 0.06, "synth 0.42 sine G5 fade l 0.004 0.42 0.41", 0.34 },
  },
  length = 0.55,
  effects = "reverb 20",
}
