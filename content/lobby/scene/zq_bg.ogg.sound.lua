-- The lobby's music: an easy island tune on a marimba, over a plucked bass, soft chords and a shaker.
local BEAT = 0.56
local BAR = 4 * BEAT

local chords = {
  C = { bass = { "C2", "G2" }, "E4", "G4", "C5" },
  Am = { bass = { "A2", "E2" }, "E4", "A4", "C5" },
  F = { bass = { "F2", "C3" }, "F4", "A4", "C5" },
  G = { bass = { "G2", "D3" }, "D4", "G4", "B4" },
  Em = { bass = { "E2", "B2" }, "E4", "G4", "B4" },
  Dm = { bass = { "D2", "A2" }, "D4", "F4", "A4" },
}

-- A chord and eight half beats of the tune; a dot is a rest.
local bars = {
  "C  E5 .  G5 A5 .  G5 E5 . ", "Am C5 .  E5 .  .  D5 C5 A4", "F  C5 .  D5 F5 .  A5 G5 . ", "G  D5 .  .  .  .  G4 C5 D5",
  "C  E5 .  G5 A5 .  C6 A5 G5", "Am E5 .  A5 .  .  G5 E5 . ", "Dm D5 .  F5 A5 .  G5 E5 D5", "C  C5 .  .  .  .  .  E5 G5",
  "F  A5 .  .  C6 .  A5 G5 A5", "G  B5 .  .  G5 .  .  D5 . ", "Em G5 .  .  B5 .  G5 E5 G5", "Am A5 .  .  E5 .  .  C5 . ",
  "Dm D5 .  F5 A5 .  D6 C6 A5", "F  C6 .  A5 .  G5 F5 .  . ", "G  G5 .  E5 D5 .  E5 D5 B4", "C  C5 .  .  .  .  G4 C5 D5",
}

local notes = {}
local function play(start, gain, recipe, ...) notes[#notes + 1] = { start, recipe:format(...), gain } end

local function marimba(start, pitch)
  play(start, 0.3, "synth 1.4 sine %s fade l 0.003 1.4 1.39", pitch)
  play(start, 0.07, "synth 0.3 sine %s%d fade l 0.002 0.3 0.29", pitch:sub(1, 1), tonumber(pitch:sub(2)) + 2)
end

local function accompany(start, chord)
  for i, beat in ipairs { 0, 1.5, 2, 3.5 } do
    play(start + beat * BEAT, 0.2, "synth 0.5 triangle %s fade q 0.008 0.5 0.42", chord.bass[2 - i % 2])
  end
  for i, pitch in ipairs(chord) do
    play(start, 0.025, "synth %g sine %s tremolo 4 25 fade h 0.6 %g 0.9", BAR + 0.5, pitch, BAR + 0.5)
    for _, beat in ipairs { 1, 2.5, 3 } do
      play(start + beat * BEAT + i * 0.012, 0.05, "synth 0.4 pluck %s lowpass 2400 fade q 0.002 0.4 0.3", pitch)
    end
  end
  for half = 0, 7 do
    play(start + half * BEAT / 2, half % 2 == 1 and 0.05 or 0.025, "synth 0.07 whitenoise highpass 6500 fade q 0.012 0.07 0.055")
  end
end

for number, bar in ipairs(bars) do
  local start = (number - 1) * BAR
  local chord, tune = bar:match "(%S+)(.*)"
  accompany(start, chords[chord])
  local half = 0
  for pitch in tune:gmatch "%S+" do
    if pitch ~= "." then marimba(start + half * BEAT / 2, pitch) end
    half = half + 1
  end
  if number % 4 == 0 then -- bubbles rise where the tune takes a breath
    for i = 1, 3 do play(start + (1 + i / 3) * BEAT, 0.06, "synth 0.08 sine %d/%d fade q 0.01 0.08 0.05", 350 + 130 * i, 800 + 260 * i) end
  end
end

return { notes = notes, length = #bars * BAR, loop = true, effects = "reverb 30" }
