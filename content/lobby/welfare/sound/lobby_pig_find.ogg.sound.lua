-- Another one appears.
local notes = {}
for i, pitch in ipairs { "C5", "E5", "G5", "C6", "E6" } do notes[i] = { (i - 1) * 0.07, "synth 0.5 sine " .. pitch .. " fade l 0.004 0.5 0.48", 0.28 } end
return { notes = notes, length = 1, effects = "reverb 35" }
