-- Bellows that quicken, a tone that climbs, and the burst after three seconds.
local BURST = 3
local notes = {
  { 0, "synth 3.05 sawtooth 70-420 lowpass 900 fade q 0.3 3.05 0.05", 0.1 },
  { 0, "synth 3.05 brownnoise bandpass 300 250 fade q 0.5 3.05 0.08", 0.3 },
}
for i = 0, 21 do
  local start = BURST * (1 - 0.91 ^ i) / (1 - 0.91 ^ 22)
  notes[#notes + 1] = { start, ("synth 0.14 triangle %g fade l 0.002 0.14 0.13"):format(220 * 2 ^ (i / 12)), 0.16 + i * 0.006 }
end
notes[#notes + 1] = { BURST, "synth 1.1 whitenoise lowpass 5000 fade q 0.002 1.1 1.05", 0.3 }
notes[#notes + 1] = { BURST, "synth 0.9 sine 130-45 fade l 0.002 0.9 0.85", 0.5 }
for i, pitch in ipairs { "C5", "E5", "G5", "C6", "E6", "G6" } do
  notes[#notes + 1] = { BURST + (i - 1) * 0.05, "synth 1.3 triangle " .. pitch .. " fade l 0.004 1.3 1.28", 0.2 }
end
return { notes = notes, length = 4.6, effects = "reverb 35" }
