-- The sounds of the thunder god's board.

local sound = require("score").soundsIn(35)
local function crack(start, gain) return { start, "synth 0.2 whitenoise highpass 1600 tremolo 60 90 fade l 0.001 0.2 0.18", gain } end
local function rumble(start, seconds, gain) return { start, ("synth %g brownnoise lowpass 420 tremolo 9 50 fade t 0.01 %g %g"):format(seconds, seconds, seconds * 0.9), gain } end
local function ring(start, pitch, gain) return { start, ("synth 0.5 triangle %s fade l 0.002 0.5 0.48"):format(pitch), gain } end
local function coins(count, step, from, by) return each(count, function(i) return { (i - 1) * step, ("synth 0.14 sine %d fade l 0.001 0.14 0.13"):format(from + i * by), 0.2 } end) end
local function horn(start, pitch, seconds) return { start, ("synth %g sawtooth %s lowpass 1100 fade h 0.08 %g %g"):format(seconds, pitch, seconds, seconds * 0.4), 0.12 } end

return {
  ["panelShow.ogg.sound"] = sound({ crack(0, 0.3), rumble(0.05, 2, 0.6), horn(0.3, "D3", 1.6), horn(0.3, "A3", 1.6), horn(0.7, "D4", 1.3) }, 2.6, 60),
  ["fanGold1.ogg.sound"] = sound(coins(8, 0.045, 1500, 90), 0.8),
  ["fanGold2.ogg.sound"] = sound(coins(8, 0.045, 2200, -90), 0.8),
  ["goldFly.ogg.sound"] = sound({ { 0, "synth 0.5 sine 500/1900 fade q 0.02 0.5 0.25", 0.2 }, { 0, "synth 0.5 pinknoise highpass 2400 fade q 0.2 0.5 0.2", 0.14 } }, 0.9),
  ["betRolling.ogg.sound"] = sound(coins(11, 0.045, 900, 60), 0.8, 10),
  ["betLightningEff.ogg.sound"] = sound({ crack(0, 0.26), ring(0, "D5", 0.2), ring(0.05, "A5", 0.2), ring(0.1, "D6", 0.2) }, 1),
  ["gasFly.ogg.sound"] = sound({ { 0, "synth 0.6 pinknoise bandpass 1500 700 fade q 0.2 0.6 0.3", 0.34 }, { 0.45, "synth 0.3 sine 240/80 fade l 0.001 0.3 0.28", 0.4 } }, 1),
  ["leftEff.ogg.sound"] = sound({ ring(0, "A4", 0.2), ring(0.08, "D5", 0.22), rumble(0, 0.5, 0.2) }, 0.8),
}
