local function note(start, gain, recipe, ...) return { start, recipe:format(...), gain } end
local function flick(start, gain) return note(start, gain, "synth 0.06 whitenoise highpass 2000 fade q 0.005 0.06 0.05") end
local function knock(start, hertz, gain) return note(start, gain, "synth 0.1 sine %d/%d fade l 0.001 0.1 0.095", hertz, hertz // 2) end
local function gong(start) return note(start, 0.26, "synth 1.4 sine 196/185 synth 1.4 sine amod 311 fade l 0.004 1.4 1.39") end

-- Notes one after the other, on a zither or on bells.
local function run(recipe, gain)
  return function(pitches, step, start)
    local notes = {}
    for pitch in pitches:gmatch "%S+" do notes[#notes + 1] = note((start or 0) + #notes * step, gain, recipe, pitch) end
    return notes
  end
end
local zither = run("synth 0.8 pluck %s fade q 0.002 0.8 0.6", 0.24)
local bells = run("synth 0.6 sine %s fade l 0.002 0.6 0.59", 0.18)

local function dry(length, ...) return { length = length, notes = merge(...) } end
local function sound(length, ...) return { length = length, notes = merge(...), effects = "reverb 30" } end

local sounds = {
  sound_0 = dry(0.09, { flick(0, 0.25) }),                                                                        -- a card is dealt
  sound_1 = dry(0.16, { flick(0, 0.35), knock(0.02, 210, 0.35) }),                                                -- cards are played
  sound_2 = sound(1.8, { note(0, 0.1, "synth 0.35 sine 1800/700 fade h 0.05 0.35 0.05"), knock(0.35, 120, 0.5),   -- a bomb
    note(0.35, 0.6, "synth 1.3 brownnoise lowpass 900 fade q 0.005 1.3 1.2") }),
  sound_3 = sound(1.7, { note(0, 0.2, "synth 1.6 sawtooth 150/85 lowpass 1100 tremolo 32 70 fade h 0.6 1.6 0.8"), -- the plane
    note(0, 0.2, "synth 1.6 pinknoise bandpass 1300 900 fade h 0.7 1.6 0.8") }),
  sound_4 = sound(2.4, zither("D4 E4 G4 A4 B4 D5 E5 G5 A5 B5 D6", 0.07), bells("G6 E6 G6 B6", 0.16, 0.9)),        -- spring
  sound_6 = dry(0.16, { knock(0, 330, 0.5), flick(0, 0.12) }),                                                    -- an item of the result
  sound_7 = dry(0.3, { note(0, 0.25, "synth 0.2 sine 1570 fade l 0.002 0.2 0.19"), knock(0, 900, 0.15) }),        -- another base point
  sound_8 = dry(0.3, { knock(0, 1300, 0.3), note(0, 0.18, "synth 0.28 triangle 1300 fade q 0.002 0.28 0.25") }),   -- the clock
  sound_10 = sound(1.7, each(3, function(i)                                                                       -- the police car
    return note((i - 1) * 0.5, 0.13, "synth 0.52 square 620/1050 lowpass 2400 fade h 0.04 0.52 0.08")
  end)),
  sound_11 = sound(1.6, zither("G4 B4 D5 G5", 0.1), bells("B5 D6 G6", 0.06, 0.45)),                               -- a task is done
  sound_12 = sound(2, { gong(0) }, bells("G7 E7 D7 B6 A6 G6 E6 D6 G6 B6 D7", 0.08, 0.1)),                         -- the surprise
  sound_13 = sound(2.4, { gong(0), gong(0.8) }, zither("G4 G4 B4 D5 D5 E5 G5 B5", 0.11)),                         -- a big win
  sound_14 = dry(0.12, { note(0, 0.3, "synth 0.08 triangle 620/980 fade q 0.002 0.08 0.06") }),                   -- a button
  sound_16 = sound(2.4, each(20, function(i) return note(i * 0.09, 0.08, "synth 0.3 sine %d fade l 0.001 0.3 0.29", 2100 + i * 437 % 1400) end)),
  sound_17 = sound(0.9, bells("E6 B6 E7", 0.06)),                                                                 -- a star
  sound_19 = sound(1.2, zither("D5 E5 G5 A5 B5 D6", 0.06)),                                                       -- the draw begins
  sound_20 = sound(1.6, { knock(0, 160, 0.4), knock(0.14, 160, 0.4), gong(0.28) }),                               -- the landlord
  sound_25 = sound(0.9, { flick(0, 0.3) }, bells("A6 E7", 0.08, 0.06)),                                           -- a card turns
  shunzi = sound(1.8, each(12, function(i) return note(i * 0.115, 0.3 - i % 2 * 0.12, "synth 0.09 pinknoise bandpass 900 900 fade q 0.01 0.09 0.07") end),
    each({ "E5", "G5", "A#5" }, function(pitch) return note(0, 0.07, "synth 0.7 triangle %s fade h 0.06 0.7 0.25", pitch) end)),
  win_title = sound(1.5, { gong(0) }, zither("D5 G5 B5", 0.08)),
  wanmei_title = sound(1.9, { gong(0) }, zither("G4 B4 D5 G5 B5 D6", 0.06), bells("G6 B6 D7 G7", 0.07, 0.4)),
  lose_title = sound(1.2, { knock(0, 110, 0.5), note(0.05, 0.2, "synth 0.8 triangle 294/175 tremolo 7 40 fade h 0.03 0.8 0.4") }),
  BgMusic_3 = sound(2.6, zither("D5 E5 G5 E5 G5 A5 B5 D6 B5 D6", 0.14), zither("G3 D4 G5 G6", 0.02, 1.5)),        -- won
  BgMusic_2 = sound(2.6, zither("B4 A4 G4 E4 D4", 0.28), zither("E3 B3 E4", 0.04, 1.5)),                          -- lost
}

local assets = {}
for name, made in pairs(sounds) do assets["zvddz_" .. name .. ".ogg.sound"] = made end
return assets
