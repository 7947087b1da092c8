return { notes = { { 0, "synth 0.5 sine C6 fade l 0.003 0.5 0.49", 0.32 }, { 0, "synth 0.4 sine G6 fade l 0.003 0.4 0.39", 0.18 } }, length = 0.6, effects = "reverb 25" }
