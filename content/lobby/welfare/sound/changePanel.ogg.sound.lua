-- A strip slides past.
return { notes = { { 0, "synth 0.3 pinknoise bandpass 900 700 fade q 0.12 0.3 0.16", 0.4 } }, length = 0.35, effects = "reverb 15" }
