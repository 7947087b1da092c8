-- A wheel that clicks past its pins: fast, and slower towards its end.
local notes, time = {}, 0
while time < 7.8 do
  notes[#notes + 1] = { time, "synth 0.03 triangle 1900 fade l 0.001 0.03 0.028", 0.3 }
  local progress = time / 8
  time = time + (progress < 0.5 and 0.16 - 0.22 * progress or 0.05 + (progress - 0.5) ^ 2 * 1.6)
end
return { notes = notes, length = 8.2, effects = "reverb 12" }
