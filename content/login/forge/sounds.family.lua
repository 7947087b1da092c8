-- The hammer, the fire and the stars of the forges and the collection.

local shop = require "shop_kit"

local function strike(at, gain)
  return { at, "synth 0.5 sine 2350 sine 3520 sine 1180 fade l 0.001 0.5 0.48", 0.22 * gain },
    { at, "synth 0.12 pinknoise highpass 1800 fade l 0.001 0.12 0.11", 0.5 * gain }, { at, "synth 0.16 sine 160-70 fade l 0.002 0.16 0.14", 0.6 * gain }
end

local function fire(from, seconds) return { from, ("synth %g brownnoise lowpass 900 tremolo 7 60 fade q 0.3 %g 0.6"):format(seconds, seconds), 0.5 } end
local function fanfare(from)
  return each({ "C5", "E5", "G5", "C6" }, function(pitch, i)
    local length = i == 4 and 1.1 or 0.22
    return { from + (i - 1) * 0.14, ("synth %g triangle %s trapezium %s fade l 0.01 %g %g"):format(length, pitch, pitch, length, length * 0.7), 0.24 }
  end)
end
local function sinking(from) return { from, "synth 0.7 triangle 420-150 fade q 0.01 0.7 0.5", 0.4 } end

local HAMMER = merge({ strike(0, 1) }, { strike(0.5, 0.9) }, { strike(1.4, 1) }, { strike(1.9, 0.9) }, { strike(2.8, 1.1) })

return {
  ["forge_show.ogg.sound"] = { length = 1.4, effects = "reverb 30", notes = merge({ fire(0, 1.2) }, { strike(0.1, 0.7) }) },
  ["duan_zao.ogg.sound"] = shop.chimes({ "G4", "C5", "E5" }, 0.12),
  ["forge_success.ogg.sound"] = { length = 5, effects = "reverb 40", notes = merge(HAMMER, { fire(0, 3.6) }, fanfare(3.5)) },
  ["forge_faild.ogg.sound"] = { length = 4.4, effects = "reverb 30", notes = merge(HAMMER, { fire(0, 3.6) }, { sinking(3.5) }) },
  ["forge_common.ogg.sound"] = { length = 2.2, effects = "reverb 40", notes = { { 0, "synth 2 sine 220-880 tremolo 9 50 fade q 0.2 2 0.3", 0.3 }, { 0, "synth 2 pinknoise band 1400 500 fade q 0.6 2 0.3", 0.3 } } },
  ["forge_sucess.ogg.sound"] = { length = 1.8, effects = "reverb 40", notes = fanfare(0) },
  ["forge_fail.ogg.sound"] = { length = 0.9, notes = { sinking(0) } },
  ["upgrade_start.ogg.sound"] = { length = 1.5, effects = "reverb 35", notes = { { 0, "synth 1.3 sine 300-1600 fade q 0.1 1.3 0.2", 0.26 }, { 0, "synth 1.3 whitenoise highpass 5000 tremolo 12 70 fade q 0.5 1.3 0.3", 0.16 } } },
  ["upgrade_star.ogg.sound"] = shop.chimes({ "C6", "G6", "C7" }, 0.07),
  ["decompose_sound.ogg.sound"] = { length = 0.8, effects = "reverb 25", notes = merge({ strike(0, 0.6) }, { { 0.05, "synth 0.5 sine 2600 sine 3900 sine 5200 tremolo 18 80 fade l 0.01 0.5 0.45", 0.14 } }) },
}
