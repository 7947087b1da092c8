local function note(start, gain, recipe, ...) return { start, recipe:format(...), gain } end
local function chime(start, pitch) return note(start, 0.2, "synth 0.7 sine %s fade l 0.002 0.7 0.69", pitch) end
local function knock(start) return note(start, 0.55, "synth 0.09 sine 210/90 fade l 0.001 0.09 0.085") end
local function swish(start, seconds) return note(start, 0.3, "synth %g whitenoise bandpass 3800 3000 fade q %g %g %g", seconds, seconds * 0.3, seconds, seconds * 0.65) end

-- Chips that fall on each other.
local function clatter(count, step)
  return each(count, function(i)
    return note((i - 1) * step + i * 7 % 5 * 0.004, 0.2, "synth 0.04 triangle %d fade l 0.0005 0.04 0.039", 2600 + i * 613 % 1500)
  end)
end

local function run(pitches, step) return each(pitches, function(pitch, i) return chime((i - 1) * step, pitch) end) end

local sounds = {
  kxdz_sound_btn = { length = 0.12, notes = { note(0, 0.3, "synth 0.08 triangle 620:930 fade q 0.002 0.08 0.06") } },
  kxdz_sound_chips_1 = { length = 0.4, notes = merge({ swish(0, 0.1) }, clatter(5, 0.055)) },
  kxdz_sound_chips_2 = { length = 0.8, notes = merge({ swish(0, 0.35) }, clatter(16, 0.04)) },
  kxdz_sound_clock = { length = 0.6, notes = each({ 1800, 1350 }, function(pitch, i) return note(i * 0.25 - 0.25, 0.3, "synth 0.04 sine %d fade l 0.001 0.04 0.039", pitch) end) },
  kxdz_sound_deal = { length = 0.16, notes = { swish(0, 0.12) } },
  kxdz_sound_pass = { length = 0.3, notes = { knock(0), knock(0.15) } },
  kxdz_sound_show_card = { length = 0.4, notes = { swish(0, 0.09), knock(0.07), swish(0.14, 0.09) } },
  kxdz_eff_gold_pool = { length = 1.8, effects = "reverb 40", notes = merge(run({ "C6", "E6", "G6", "C7", "G6", "C7", "E7" }, 0.11), clatter(24, 0.05)) },
  kxdz_sound_win = { length = 1.5, effects = "reverb 40", notes = run({ "F5", "A5", "C6", "F6", "C6", "F6", "A6" }, 0.09) },
}

local assets = {}
for name, made in pairs(sounds) do assets[name .. ".ogg.sound"] = made end
return assets
