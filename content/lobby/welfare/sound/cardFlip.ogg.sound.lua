return { notes = { { 0, "synth 0.09 whitenoise bandpass 3200 2400 fade q 0.02 0.09 0.06", 0.4 }, { 0.05, "synth 0.06 pinknoise lowpass 1400 fade l 0.002 0.06 0.05", 0.35 } }, length = 0.2 }
