-- The fanfare of a new level.
local function horn(start, pitch, seconds)
  return { start, ("synth %g square %s lowpass 2600 fade q 0.01 %g %g"):format(seconds, pitch, seconds, seconds * 0.6), 0.13 }
end

return { length = 1.6, effects = "reverb 35", notes = {
  horn(0, "G4", 0.12), horn(0.12, "C5", 0.12), horn(0.24, "E5", 0.12), horn(0.36, "G5", 0.2),
  horn(0.6, "E5", 0.8), horn(0.6, "G5", 0.8), horn(0.6, "C6", 0.8) } }
