-- The wheel takes the points in.
local notes = {}
for i, pitch in ipairs { "G4", "D5", "G5", "B5" } do notes[i] = { 0.02 * i, "synth 0.9 sine " .. pitch .. " fade l 0.004 0.9 0.88", 0.2 } end
return { notes = notes, length = 1, effects = "reverb 40" }
