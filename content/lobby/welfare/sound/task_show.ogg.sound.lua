-- Paper that unrolls, and a bright third.
return { notes = { { 0, "synth 0.25 whitenoise bandpass 2600 1600 fade q 0.05 0.25 0.2", 0.16 }, { 0.05, "synth 0.4 sine E5 fade l 0.004 0.4 0.38", 0.3 }, { 0.13, "synth 0.5 sine G5 fade l 0.004 0.5 0.48", 0.3 } },
  length = 0.7, effects = "reverb 20" }
