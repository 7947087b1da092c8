-- A hammer on china.
return { notes = { { 0, "synth 0.12 pinknoise lowpass 900 fade l 0.002 0.12 0.11", 0.5 }, { 0.005, "synth 0.35 triangle 620 fade l 0.002 0.35 0.34", 0.28 }, { 0.005, "synth 0.3 sine 1710 fade l 0.002 0.3 0.29", 0.16 } },
  length = 0.5, effects = "reverb 15" }
