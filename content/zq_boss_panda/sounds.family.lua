-- The sounds of the panda's product. A number grows 2.8 seconds into each step.

local sound = require("score").soundsIn(50)
local function gong(start, pitch, gain) return { start, ("synth 2.6 sine %d fade l 0.004 2.6 2.58"):format(pitch), gain }, { start, ("synth 1.6 triangle %g fade l 0.004 1.6 1.58"):format(pitch * 2.76), gain * 0.3 } end
local function breath(start, seconds, gain) return { start, ("synth %g pinknoise bandpass 700 500 fade q %g %g 0.1"):format(seconds, seconds * 0.8, seconds), gain } end
local function plucks(start, step, pitches, gain) return each(pitches, function(pitch, i) return { start + (i - 1) * step, ("synth 1 pluck %s lowpass 3400 fade q 0.002 1 0.8"):format(pitch), gain } end) end

local RISING = { "D4", "F4", "G4", "A4", "C5", "D5" }
local function push(pitches, low) return sound(merge({ breath(0.3, 2.3, 0.3), gong(2.8, low, 0.3) }, plucks(0.4, 0.3, pitches, 0.14), plucks(2.8, 0.06, pitches, 0.24)), 5) end

return {
  ["panda_fish_panel_show.ogg.sound"] = sound(merge({ gong(0, 147, 0.34) }, plucks(0.3, 0.09, RISING, 0.22)), 3),
  ["panda_fish_panel_left.ogg.sound"] = push({ "A4", "C5", "D5", "F5", "A5" }, 294),
  ["panda_fish_panel_right.ogg.sound"] = push({ "D3", "F3", "G3", "A3", "D4" }, 98),
  ["panda_fish_panel_double.ogg.sound"] = push({ "D4", "A4", "D5", "F5", "A5", "D6" }, 147),
  ["panda_fish_panel_blank.ogg.sound"] = sound(merge({ breath(0.4, 2.9, 0.5), gong(3.35, 73, 0.5), gong(3.35, 147, 0.3) }, plucks(0.5, 0.11, { "D4", "F4", "G4", "A4", "C5", "D5", "F5", "G5", "A5", "C6", "D6", "F6", "G6", "A6" }, 0.12)), 6),
  ["panda_fish_panel_hide.ogg.sound"] = sound(plucks(0, 0.08, { "D5", "A5", "D6", "F6", "A6", "D7" }, 0.24), 2),
}
