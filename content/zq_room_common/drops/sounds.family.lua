-- What a win sounds like.

-- Metal rings with a second, unrelated pitch.
local function clink(notes, time, hertz, gain, seconds)
  for ratio, share in pairs { [1] = 1, [2.76] = 0.35 } do
    notes[#notes + 1] = { time, ("synth %g sine %g fade l 0.001 %g %g"):format(seconds, hertz * ratio, seconds, seconds - 0.005), gain * share }
  end
  table.sort(notes, function(a, b) return a[1] < b[1] or a[1] == b[1] and a[2] < b[2] end)
  return notes
end

-- Coins that tumble out, at uneven times and pitches.
local function shower(notes, count, seconds)
  for i = 0, count - 1 do
    clink(notes, seconds * (i + 0.4 * math.sin(i * 7.3)) / count, 2600 + 800 * math.sin(i * 2.4), 0.26 * (1 - 0.5 * i / count), 0.22)
  end
  return notes
end

local function chime(notes, pitches, pace, gain)
  for i, pitch in ipairs(pitches) do
    notes[#notes + 1] = { (i - 1) * pace, "synth 0.55 triangle " .. pitch .. " fade l 0.003 0.55 0.54", gain }
  end
  return notes
end

local function ringing(notes, length) return { notes = notes, length = length, effects = "reverb 30" } end

return {
  ["game_coin.ogg.sound"] = { notes = clink(clink({}, 0, 1976, 0.2, 0.09), 0.05, 2637, 0.24, 0.24) },
  ["gold_appear_B.ogg.sound"] = ringing(shower({}, 5, 0.3), 0.7),
  ["gold_appear_A.ogg.sound"] = ringing(shower({}, 16, 0.85), 1.3),
  ["getbox.ogg.sound"] = ringing(chime(shower({
    { 0, "synth 0.3 sine 170/50 fade l 0.003 0.3 0.28", 0.55 },
    { 0, "synth 0.35 pinknoise highpass 2500 fade l 0.004 0.35 0.34", 0.2 },
  }, 9, 0.6), { "C5", "E5", "G5", "C6", "E6" }, 0.06, 0.24), 1.2),
  ["zq_ruby.ogg.sound"] = ringing(chime({}, { "B6", "E7" }, 0.06, 0.22), 0.8),
  ["zq_gold.ogg.sound"] = ringing(shower({}, 7, 0.4), 0.8),
  ["game_item_diamond_M.ogg.sound"] = ringing(chime({}, { "E6", "G#6", "B6", "E7" }, 0.05, 0.24), 0.9),
  ["game_item_otheritem_M.ogg.sound"] = ringing(chime({ { 0, "synth 0.1 sine 380/900 fade l 0.003 0.1 0.09", 0.4 } }, { "G5", "D6", "G6" }, 0.07, 0.28), 0.9),
}
