-- The 1. number lights up.
return { notes = { { 0, "synth 0.5 sine G5 fade l 0.004 0.5 0.48", 0.3 }, { 0.02, "synth 0.3 triangle G5 fade l 0.004 0.3 0.28", 0.12 } }, length = 0.6, effects = "reverb 25" }
