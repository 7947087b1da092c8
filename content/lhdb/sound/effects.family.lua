local function note(start, gain, recipe, ...) return { start, recipe:format(...), gain } end
local function chime(start, pitch, gain) return note(start, gain or 0.22, "synth 0.6 sine %s fade l 0.002 0.6 0.59", pitch) end
local function horn(start, pitch, seconds)
  return note(start, 0.11, "synth %g square %s lowpass 2400 fade q 0.01 %g %g", seconds, pitch, seconds, seconds * 0.6)
end
local function flick(start, gain) return note(start, gain, "synth 0.07 whitenoise highpass 2200 fade q 0.01 0.07 0.05") end
local function rumble(seconds, gain) return note(0, gain, "synth %g brownnoise lowpass 600 fade q 0.01 %g %g", seconds, seconds, seconds * 0.85) end
local glass = note(0, 0.2, "synth 0.25 whitenoise highpass 4500 fade l 0.001 0.25 0.24")

local function run(pitches, step, start)
  return each(pitches, function(pitch, i) return chime((start or 0) + (i - 1) * step, pitch) end)
end

-- Short notes that lead to a held chord.
local function fanfare(lead, chord)
  return merge(each(lead, function(pitch, i) return horn((i - 1) * 0.11, pitch, 0.12) end),
    each(chord, function(pitch) return horn(#lead * 0.11, pitch, 0.9) end), run({ "C7", "E7", "G7" }, 0.07, #lead * 0.11))
end

local function sound(length, ...) return { length = length, notes = merge(...), effects = "reverb 30" } end

local sounds = {
  btn = { length = 0.12, notes = { note(0, 0.3, "synth 0.08 triangle 700/1100 fade q 0.002 0.08 0.06") } },
  drop = { length = 0.12, notes = { note(0, 0.2, "synth 0.07 sine 420/170 fade l 0.001 0.07 0.065"), note(0, 0.07, "synth 0.1 sine 2900 fade l 0.001 0.1 0.095") } },
  bomb_0 = sound(0.6, { note(0, 0.16, "synth 0.4 sine 700/2100 tremolo 28 60 fade h 0.08 0.4 0.2") }),
  bomb_100 = sound(1.3, { glass, rumble(0.7, 0.45) }, run({ "C6", "E6", "G6", "C7", "E7" }, 0.05)),
  clean_table = sound(1, { note(0, 0.3, "synth 0.6 pinknoise highpass 700 fade h 0.12 0.6 0.45") },
    each(7, function(i) return chime(i * 0.05, 3300 - i * 230, 0.06) end)),
  kill_fly = sound(0.9, { note(0, 0.3, "synth 0.8 pinknoise bandpass 1400 900 tremolo 9 90 fade h 0.15 0.8 0.2"),
    note(0, 0.08, "synth 0.8 sine 500/1500 fade h 0.1 0.8 0.2") }),
  kill_bomb = sound(1, { rumble(0.8, 0.6), note(0, 0.2, "synth 0.3 square 1750 lowpass 5000 fade l 0.001 0.3 0.29"), flick(0.12, 0.15), flick(0.23, 0.1) }),
  result_great = sound(1.4, fanfare({ "G4", "C5" }, { "E5", "G5" })),
  result_excellent = sound(1.7, fanfare({ "G4", "C5", "E5", "G5" }, { "E5", "G5", "C6" })),
  result_perfect = sound(2, fanfare({ "C5", "E5", "G5", "D5", "F5", "A5", "B5" }, { "C5", "G5", "C6", "E6" })),
  pass_all = sound(2.4, { rumble(1, 0.3) }, fanfare({ "C5", "C5", "C5", "G4", "C5", "E5", "E5", "E5", "C5", "E5" }, { "C5", "E5", "G5", "C6" })),
  money_fly = sound(2.4, each(22, function(i) return chime(i * 0.08, 2300 + i * 377 % 1300, 0.08) end)),
  baohe_move = sound(1.5, { rumble(1.3, 0.55) }, each(5, function(i) return note(0.7 + i * 0.12, 0.25, "synth 0.1 sine 180/80 fade l 0.002 0.1 0.09") end)),
  baohe_show_card = sound(1.5, run({ "C5", "E5", "G5", "B5", "D6", "G6", "B6", "D7" }, 0.09)),
  baohe_fan = sound(0.7, { flick(0, 0.3), chime(0.08, "A6", 0.12) }),
  baohe_cuo_card = sound(2, each(24, function(i) return flick(0.2 + i * 0.065, 0.14 + i % 3 * 0.05) end)),
  baohe_open_card = sound(1.4, { flick(0, 0.3) }, fanfare({ "G5" }, { "C5", "G5", "C6" })),
}
-- Each further group of a play breaks a step higher.
for step, pitches in ipairs { { "C6", "G6" }, { "D6", "A6" }, { "E6", "B6" }, { "G6", "D7" }, { "A6", "E7" } } do
  sounds["bomb_" .. step] = sound(0.8, { glass }, run(pitches, 0.06))
end

local assets = {}
for name, made in pairs(sounds) do assets["lhdb_" .. name .. ".ogg.sound"] = made end
return assets
