return { notes = { { 0, "synth 0.6 sine 1300-500 fade q 0.05 0.6 0.4", 0.2 }, { 0, "synth 0.6 pinknoise bandpass 1100 900 fade q 0.2 0.6 0.3", 0.28 } }, length = 0.7, effects = "reverb 25" }
