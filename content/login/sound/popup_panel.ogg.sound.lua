-- A swell of water, and a chime that climbs.
local notes = { { 0, "synth 0.22 pinknoise bandpass 1400 900 fade q 0.12 0.22 0.1", 0.25 } }
for i, pitch in ipairs { "G5", "C6", "E6", "G6" } do
  notes[#notes + 1] = { (i - 1) * 0.045, "synth 0.6 sine " .. pitch .. " fade l 0.004 0.6 0.59", 0.36 }
end
return { notes = notes, length = 0.8, effects = "reverb 25" }
