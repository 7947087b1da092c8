-- The sounds that the shows of bosses share.

local function boom(seconds, pitch)
  return { length = seconds, notes = {
    { 0, ("synth %g brownnoise lowpass 700 fade t 0.004 %g %g"):format(seconds, seconds, seconds * 0.95), 0.5 },
    { 0, ("synth 0.6 sine %d/34 fade t 0.004 0.6 0.55"):format(pitch), 0.35 },
    { 0, "synth 0.18 whitenoise lowpass 4000 fade l 0.002 0.18 0.17", 0.14 },
  } }
end

local function jingle(count, gap)
  local pitches = { "B6", "E7", "G#6", "C#7", "F#7" }
  return { length = count * gap + 0.4, notes = each(count, function(i) return { (i - 1) * gap, ("synth 0.3 sine %s fade l 0.002 0.3 0.29"):format(pitches[i * 3 % 5 + 1]), 0.17 } end) }
end

return {
  ["perform_bomb_A.ogg.sound"] = boom(0.9, 150),
  ["show_boom.ogg.sound"] = boom(1.8, 110),
  ["show_coins.ogg.sound"] = jingle(12, 0.06),
  ["show_whoosh.ogg.sound"] = { length = 0.6, notes = { { 0, "synth 0.55 pinknoise bandpass 1100 900 fade q 0.25 0.55 0.28", 0.7 } } },
  ["show_charge.ogg.sound"] = { length = 1.3, notes = {
    { 0, "synth 1.2 sine 180/1400 tremolo 18 50 fade q 0.3 1.2 0.08", 0.25 }, { 0, "synth 1.2 sawtooth 90/700 lowpass 1500 fade q 0.5 1.2 0.08", 0.1 } } },
  ["show_thunder.ogg.sound"] = { length = 1.5, notes = {
    { 0, "synth 0.22 whitenoise highpass 1500 tremolo 60 90 fade l 0.001 0.22 0.2", 0.3 }, { 0.04, "synth 1.4 brownnoise lowpass 420 tremolo 9 55 fade t 0.01 1.4 1.3", 0.6 } } },
  ["show_splash.ogg.sound"] = { length = 1.1, notes = {
    { 0, "synth 1 pinknoise highpass 500 lowpass 5000 fade q 0.03 1 0.9", 0.5 }, { 0, "synth 0.16 sine 420/110 fade q 0.004 0.16 0.1", 0.3 },
    { 0.3, "synth 0.07 sine 500/1200 fade q 0.004 0.07 0.04", 0.15 }, { 0.45, "synth 0.07 sine 650/1500 fade q 0.004 0.07 0.04", 0.12 } } },
  ["show_gong.ogg.sound"] = { length = 2.2, notes = each({ 146, 221, 309, 467, 733 }, function(pitch, i)
    return { 0, ("synth 2.1 sine %d-%d tremolo %d 25 fade l 0.004 2.1 2.05"):format(pitch, pitch - 5, 3 + i), 0.3 / i }
  end) },
}
