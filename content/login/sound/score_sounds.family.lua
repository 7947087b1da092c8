-- The wheels' and score panels' sounds: their start and end, rolling numbers, and a rising chime for each gear.

local LONGEST_ROLL, LONGEST_SPIN = 6, 10 -- seconds

local function note(start, pitch, seconds, gain)
  return { start, ("synth %g triangle %s fade l 0.003 %g %g"):format(seconds, pitch, seconds, seconds * 0.9), gain }
end

local function run(pitches, step, seconds, gain)
  local notes = each(pitches, function(pitch, i) return note((i - 1) * step, pitch, seconds, gain) end)
  return { notes = notes, length = #pitches * step + seconds + 0.2, effects = "reverb 25" }
end

-- Rises for some seconds, and ticks on for as long as the longest roll takes.
local function ticking(seconds, rate, from, to)
  return { length = LONGEST_ROLL, notes = each(LONGEST_ROLL * rate, function(i)
    return note((i - 1) / rate, from + (to - from) * math.min(i / (seconds * rate), 1) // 1, 0.035, 0.1)
  end) }
end

local sounds = {
  game_playercount_wheel_a_star_ST = run({ "C5", "E5", "G5", "C6" }, 0.06, 0.35, 0.18),
  game_playercount_wheel_a_loop_ST = run(each(LONGEST_SPIN / 0.17 // 1, function(i) return ({ "E6", "G6", "C7", "G6" })[(i - 1) % 4 + 1] end), 0.17, 0.15, 0.05),
  game_playercount_wheel_a_end_ST = run({ "G5", "C5" }, 0.07, 0.2, 0.08),
  game_bar_show = run({ "E5", "A5" }, 0.07, 0.25, 0.16),
  gold_appear = run({ "B6", "E7" }, 0.03, 0.1, 0.06),
  com_number_roll_a_M = ticking(1, 24, 1100, 1500),
  com_number_roll_b_M = ticking(2.4, 20, 800, 1600),
  com_number_roll_stop_a_M = run({ "C6" }, 0, 0.3, 0.18),
  com_number_roll_stop_b_M = run({ "G4" }, 0, 0.25, 0.2),
}
for gear, pitch in ipairs { "C5", "D5", "E5", "G5", "A5", "C6", "D6", "E6" } do sounds["numpause" .. gear] = run({ pitch, pitch }, 0.09, 0.45, 0.16) end

local files = {}
for name, sound in pairs(sounds) do files[name .. ".ogg.sound"] = sound end
return files
