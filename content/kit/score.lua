-- Writes a loop of music: a tune on one voice, over chords in one style.
local score = {}

local function octaveUp(pitch, by) return pitch:gsub("%d", function(octave) return octave + by end) end

-- Each gets `play(start, gain, recipe, ...)`, a start and a pitch.
score.voices = {
  steelDrum = function(play, start, pitch)
    play(start, 0.26, "synth 0.9 sine %s fade l 0.004 0.9 0.89", pitch)
    play(start, 0.11, "synth 0.5 sine %s fade l 0.012 0.5 0.48", (octaveUp(pitch, 1)))
  end,
  squeezebox = function(play, start, pitch)
    play(start, 0.075, "synth 0.36 sawtooth %s lowpass 1900 tremolo 6 25 fade h 0.03 0.36 0.14", pitch)
    play(start, 0.1, "synth 0.36 triangle %s fade h 0.03 0.36 0.14", pitch)
  end,
  marimba = function(play, start, pitch)
    play(start, 0.3, "synth 0.4 sine %s fade l 0.002 0.4 0.39", pitch)
    play(start, 0.06, "synth 0.1 sine %s fade l 0.001 0.1 0.09", (octaveUp(pitch, 2)))
  end,
  zither = function(play, start, pitch)
    play(start, 0.2, "synth 1.6 pluck %s lowpass 3200 fade q 0.002 1.6 1.2", pitch)
    play(start, 0.07, "synth 0.8 sine %s fade l 0.003 0.8 0.79", pitch)
  end,
  flute = function(play, start, pitch)
    play(start, 0.17, "synth 0.7 sine %s tremolo 5 18 fade h 0.07 0.7 0.35", pitch)
    play(start, 0.035, "synth 0.6 triangle %s fade h 0.09 0.6 0.3", (octaveUp(pitch, 1)))
  end,
  horn = function(play, start, pitch)
    play(start, 0.1, "synth 0.5 sawtooth %s lowpass 1300 fade h 0.04 0.5 0.22", pitch)
    play(start, 0.06, "synth 0.5 square %s lowpass 800 fade h 0.04 0.5 0.22", (octaveUp(pitch, -1)))
  end,
  chip = function(play, start, pitch) play(start, 0.07, "synth 0.2 square %s lowpass 3000 fade q 0.004 0.2 0.12", pitch) end,
  bell = function(play, start, pitch)
    play(start, 0.24, "synth 2.4 sine %s fade l 0.003 2.4 2.39", pitch)
    play(start, 0.05, "synth 1 sine %s fade l 0.002 1 0.99", (octaveUp(pitch, 2)))
  end,
}

-- The chords that a piece has without listing them.
score.chords = {
  C = { "C3", "G2", "G3", "C4", "E4" }, D = { "D3", "A2", "A3", "D4", "F#4" }, E = { "E2", "B2", "G#3", "B3", "E4" },
  F = { "F2", "C3", "A3", "C4", "F4" }, G = { "G2", "D3", "B3", "D4", "G4" }, A = { "A2", "E2", "A3", "C#4", "E4" },
  Bb = { "A#2", "F2", "A#3", "D4", "F4" }, Am = { "A2", "E2", "A3", "C4", "E4" }, Bm = { "B2", "F#2", "B3", "D4", "F#4" },
  Dm = { "D3", "A2", "A3", "D4", "F4" }, Em = { "E2", "B2", "G3", "B3", "E4" }, Gm = { "G2", "D3", "G3", "A#3", "D4" },
}

-- `chords` are {root, fifth, three higher notes}. A bar is a chord's name and a pitch or a dot for each step; `bass`,
-- `strum`, `harp`, `drum` and `shaker` list the steps of a bar, from 0, on which they sound.
function score.loop(piece)
  local notes, barStart = {}, 0
  local function play(start, gain, recipe, ...) notes[#notes + 1] = { start, recipe:format(...), gain } end
  local function on(steps, sound)
    for i, step in ipairs(steps or {}) do sound(barStart + step * piece.step, i) end
  end
  local function accompany(chord, seconds)
    on(piece.bass, function(start, i) play(start, 0.2, "synth 0.5 triangle %s fade q 0.008 0.5 0.42", chord[2 - i % 2]) end)
    on(piece.harp, function(start, i) play(start, 0.07, "synth 1 pluck %s lowpass 2000 fade q 0.002 1 0.8", chord[3 + i % 3]) end)
    on(piece.drum, function(start) play(start, 0.24, "synth 0.18 sine 130/45 fade q 0.002 0.18 0.16") end)
    on(piece.shaker, function(start) play(start, 0.04, "synth 0.07 whitenoise highpass 6500 fade q 0.01 0.07 0.055") end)
    for i = 3, 5 do
      play(barStart, 0.025, "synth %g sine %s tremolo 4 25 fade h 0.5 %g 0.8", seconds + 0.5, chord[i], seconds + 0.5)
      on(piece.strum, function(start) play(start + i * 0.008, 0.05, "synth 0.3 pluck %s lowpass 2600 fade q 0.002 0.3 0.24", chord[i]) end)
    end
  end
  for _, bar in ipairs(piece.bars) do
    local chord, tune = bar:match "(%S+)(.*)"
    local seconds = 0
    for pitch in tune:gmatch "%S+" do
      if pitch ~= "." then score.voices[piece.voice](play, barStart + seconds, pitch) end
      seconds = seconds + piece.step
    end
    accompany((piece.chords or score.chords)[chord], seconds)
    barStart = barStart + seconds
  end
  return { notes = notes, length = barStart, loop = true, effects = "reverb " .. piece.reverb }
end

-- Gives `sound(notes, length)` for a place that rings so much. A third argument names another.
function score.soundsIn(room)
  return function(notes, length, other) return { notes = notes, length = length, effects = "reverb " .. (other or room) } end
end

-- The notes of bells that are struck one after the other.
function score.peal(pitches, step, gain)
  return each(pitches, function(pitch, i) return { (i - 1) * step, ("synth 1 triangle %s fade l 0.003 1 0.98"):format(pitch), gain } end)
end

return score
