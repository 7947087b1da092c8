-- A gust of cold, and ice that cracks as it spreads.
local notes = { { 0, "synth 1.1 pinknoise highpass 2200 fade q 0.2 1.1 0.85", 0.4 }, { 0, "synth 0.5 sine 900/160 fade l 0.01 0.5 0.48", 0.25 } }
for i, pitch in ipairs { "E7", "B6", "G7", "D7", "A6", "E7", "B6", "F#6" } do
  notes[#notes + 1] = { i * 0.09, "synth 0.5 sine " .. pitch .. " fade l 0.002 0.5 0.49", 0.2 }
  notes[#notes + 1] = { i * 0.09, "synth 0.03 whitenoise highpass 3500 fade l 0.001 0.03 0.028", 0.3 }
end
return { notes = notes, length = 1.6, effects = "reverb 45" }
