-- A number drops into its place.
return { notes = { { 0, "synth 0.18 sine 880 fade l 0.002 0.18 0.17", 0.3 }, { 0.03, "synth 0.3 sine 1320 fade l 0.002 0.3 0.29", 0.3 } }, length = 0.4, effects = "reverb 18" }
