-- A boss bursts into gold: a thud, and a hail of coins.
local notes = each(22, function(i)
  return { 0.05 + i * 0.045, ("synth 0.16 sine %d fade l 0.002 0.16 0.15"):format(1700 + i * 613 % 1700), 0.14 - i * 0.004 }
end)
notes[#notes + 1] = { 0, "synth 0.5 sine 160/40 fade q 0.002 0.5 0.45", 0.5 }
notes[#notes + 1] = { 0, "synth 0.4 brownnoise fade q 0.002 0.4 0.38", 0.35 }

return { notes = notes, length = 1.5, effects = "reverb 35" }
