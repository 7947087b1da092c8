-- It bursts, and the coins pour out.
local notes = { { 0, "synth 0.4 whitenoise bandpass 1800 2200 fade l 0.002 0.4 0.39", 0.5 }, { 0, "synth 0.3 sine 110-60 fade l 0.002 0.3 0.28", 0.6 } }
for i = 0, 15 do notes[#notes + 1] = { 0.12 + i * 0.06, ("synth 0.16 sine %d fade l 0.002 0.16 0.15"):format(1900 + i * 53 % 7 * 240), 0.16 } end
return { notes = notes, length = 1.5, effects = "reverb 30" }
