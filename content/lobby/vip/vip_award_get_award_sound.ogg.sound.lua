-- Gifts that fly away, with a peal behind them.
local notes = { { 0, "synth 0.5 whitenoise bandpass 2400 1600 fade q 0.1 0.5 0.3", 0.16 } }
for i, pitch in ipairs { "E5", "G5", "C6", "E6", "G6" } do
  notes[#notes + 1] = { 0.05 + (i - 1) * 0.06, "synth 0.8 triangle " .. pitch .. " fade l 0.004 0.8 0.78", 0.22 }
end
return { notes = notes, length = 1.2, effects = "reverb 30" }
