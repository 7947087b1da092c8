-- A slow sway under water: pads, a harp that rises like bubbles, and a bell's tune, over eight bars.

local BEAT = 0.7
local BAR = 4 * BEAT

-- In semitones from the A of 440 Hz.
local CHORDS = {
  { -21, -14, -9, -5, 2 }, { -24, -17, -12, -9, -2 }, { -28, -16, -12, -9, -5 }, { -26, -14, -10, -7, 0 },
  { -21, -14, -9, -5, 2 }, { -17, -14, -10, -7, -2 }, { -28, -16, -12, -9, -5 }, { -26, -14, -9, -7, -2 },
}
local HARP = { 2, 3, 4, 5, 4, 5, 4, 3 }
-- {beat, semitone}
local TUNE = {
  { 0, 7 }, { 1.5, 10 }, { 2, 12 }, { 3, 10 }, { 4, 7 }, { 6, 3 }, { 7, 5 }, { 8, 7 }, { 9.5, 12 }, { 10, 15 }, { 11, 12 }, { 12, 10 }, { 14, 5 },
  { 16, 7 }, { 17.5, 10 }, { 18, 15 }, { 19, 17 }, { 20, 14 }, { 22, 10 }, { 23, 7 }, { 24, 12 }, { 25.5, 10 }, { 26, 7 }, { 27, 3 }, { 28, 5 }, { 30, 10 },
}

local notes = {}
local function play(start, wave, semitone, length, fade, gain)
  notes[#notes + 1] = { start, ("synth %g %s %%%d fade %s"):format(length, wave, semitone, fade), gain }
end

for bar, chord in ipairs(CHORDS) do
  local start = (bar - 1) * BAR
  play(start, "sine", chord[1] - 12, 3, "q 0.05 3 2", 0.16)
  for voice = 2, 4 do play(start, "triangle", chord[voice], 3.8, "h 1 3.8 1.4", 0.04) end
  for step, voice in ipairs(HARP) do play(start + (step - 1) * BEAT / 2, "sine", chord[voice] + 12, 1.6, "l 0.005 1.6 1.59", 0.13) end
end
for _, note in ipairs(TUNE) do
  play(note[1] * BEAT, "sine", note[2], 3.5, "l 0.008 3.5 3.49", 0.24)
  play(note[1] * BEAT + 0.75 * BEAT, "sine", note[2], 3.5, "l 0.008 3.5 3.49", 0.07)
  play(note[1] * BEAT, "sine", note[2] + 19, 1, "l 0.004 1 0.99", 0.03)
end

return { notes = notes, length = #CHORDS * BAR, loop = true }
