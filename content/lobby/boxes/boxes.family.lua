-- The sounds of a box: it falls, opens, counts, and bursts at each amount and at the last.

local function note(start, recipe, gain) return { start, recipe, gain } end
local function chime(pitches, step, gain)
  return each(pitches, function(pitch, i) return note((i - 1) * step, ("synth 0.9 triangle %s fade l 0.003 0.9 0.88"):format(pitch), gain) end)
end

local counting = each(30, function(i)
  return note((i - 1) * 0.05, ("synth 0.05 triangle %g fade l 0.002 0.05 0.045"):format(700 * 2 ^ (i / 24)), 0.14)
end)

return {
  ["baoxiang_luodi.ogg.sound"] = { length = 0.7, effects = "reverb 20", notes = {
    note(0, "synth 0.28 whitenoise bandpass 900 700 fade q 0.2 0.28 0.06", 0.1),
    note(0.28, "synth 0.35 sine 120-48 fade l 0.002 0.35 0.33", 0.8), note(0.28, "synth 0.12 brownnoise fade l 0.001 0.12 0.11", 0.5) } },
  ["baoxiang_dakai.ogg.sound"] = { length = 1.4, effects = "reverb 35", notes = {
    note(0, "synth 0.3 sawtooth 90-240 lowpass 800 fade q 0.05 0.3 0.1", 0.16), note(0.22, "synth 0.7 whitenoise highpass 3000 fade q 0.02 0.7 0.6", 0.12),
    table.unpack(chime({ "G5", "C6", "E6", "G6", "C7" }, 0.05, 0.2)) } },
  ["baoxiang_szsz.ogg.sound"] = { length = 1.6, notes = counting },
  ["baoxiang_szzttd.ogg.sound"] = { length = 1.2, effects = "reverb 30", notes = chime({ "C6", "G6" }, 0.07, 0.26) },
  ["baoxiang_sszztd.ogg.sound"] = { length = 2.2, effects = "reverb 40", notes = chime({ "C5", "E5", "G5", "C6", "E6", "G6", "C7" }, 0.07, 0.24) },
}
