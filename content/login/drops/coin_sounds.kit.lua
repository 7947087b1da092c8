-- What coins and gems sound like.

local sounds = {}

-- Metal rings with a second, unrelated pitch.
function sounds.clink(notes, time, hertz, gain, seconds)
  for ratio, share in pairs { [1] = 1, [2.76] = 0.35 } do
    notes[#notes + 1] = { time, ("synth %g sine %g fade l 0.001 %g %g"):format(seconds, hertz * ratio, seconds, seconds - 0.005), gain * share }
  end
  table.sort(notes, function(a, b) return a[1] < b[1] or a[1] == b[1] and a[2] < b[2] end)
  return notes
end

-- Coins that tumble out, at uneven times and pitches.
function sounds.shower(notes, count, seconds)
  for i = 0, count - 1 do
    sounds.clink(notes, seconds * (i + 0.4 * math.sin(i * 7.3)) / count, 2600 + 800 * math.sin(i * 2.4), 0.26 * (1 - 0.5 * i / count), 0.22)
  end
  return notes
end

function sounds.chime(notes, pitches, pace, gain)
  for i, pitch in ipairs(pitches) do
    notes[#notes + 1] = { (i - 1) * pace, "synth 0.55 triangle " .. pitch .. " fade l 0.003 0.55 0.54", gain }
  end
  return notes
end

function sounds.ringing(notes, length) return { notes = notes, length = length, effects = "reverb 30" } end

return sounds
