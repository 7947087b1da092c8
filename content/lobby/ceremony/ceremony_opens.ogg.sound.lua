-- A short fanfare over a roll of drums.
local notes = { { 0, "synth 0.7 pinknoise lowpass 900 tremolo 22 80 fade q 0.1 0.7 0.4", 0.2 } }
for i, call in ipairs { { 0, "C4" }, { 0.14, "C4" }, { 0.28, "G4" }, { 0.56, "E5" }, { 0.56, "C5" } } do
  local length = i < 4 and 0.3 or 1.1
  notes[#notes + 1] = { call[1], ("synth %g sawtooth %s lowpass 2200 fade q 0.015 %g %g"):format(length, call[2], length, length * 0.6), 0.16 }
end
return { notes = notes, length = 1.8, effects = "reverb 35" }
