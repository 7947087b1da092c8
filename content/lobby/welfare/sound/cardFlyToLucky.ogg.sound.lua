return { notes = { { 0, "synth 0.45 sine 500-1300 fade q 0.05 0.45 0.3", 0.22 }, { 0, "synth 0.45 pinknoise bandpass 1500 900 fade q 0.15 0.45 0.2", 0.25 } }, length = 0.5, effects = "reverb 25" }
