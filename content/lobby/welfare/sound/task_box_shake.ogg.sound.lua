-- Coins that rattle in a box.
local notes = {}
for i = 0, 5 do notes[#notes + 1] = { i * 0.055, ("synth 0.07 triangle %d fade l 0.002 0.07 0.065"):format(1500 + i * 37 % 5 * 260), 0.14 } end
return { notes = notes, length = 0.45, effects = "reverb 12" }
