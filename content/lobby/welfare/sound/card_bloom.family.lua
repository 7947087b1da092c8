-- The numbers light up one after another, each higher than the last.
local files = {}
for i, pitch in ipairs { "G5", "B5", "D6" } do
  files[("cardBloom%d.ogg.sound"):format(i)] = { length = 0.6, effects = "reverb 25", notes = {
    { 0, ("synth 0.5 sine %s fade l 0.004 0.5 0.48"):format(pitch), 0.3 }, { 0.02, ("synth 0.3 triangle %s fade l 0.004 0.3 0.28"):format(pitch), 0.12 } } }
end
return files
