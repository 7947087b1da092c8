-- The cloak draws a prop in, and chimes when it has turned into magic stones.
local notes = { { 0, "synth 1.1 sine 180/1400 tremolo 18 60 fade q 0.2 1.1 0.2", 0.22 }, { 0, "synth 1.1 pinknoise bandpass 1800 900h fade q 0.7 1.1 0.3", 0.25 } }
for i, pitch in ipairs { "E6", "G#6", "B6", "E7" } do
  notes[#notes + 1] = { 1 + i * 0.06, ("synth 0.7 sine %s fade l 0.003 0.7 0.69"):format(pitch), 0.2 }
end
return { notes = notes, length = 2.1, effects = "reverb 40" }
