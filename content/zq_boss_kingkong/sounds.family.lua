-- King Kong's voice, his hammer's, and the auction's.

local sound = require("score").soundsIn(45)
local function thud(start, gain) return { { start, "synth 0.7 sine 110/32 fade l 0.002 0.7 0.6", gain }, { start, "synth 0.5 brownnoise lowpass 500 fade l 0.002 0.5 0.45", gain } } end
local function roar(start, seconds, gain)
  return { { start, ("synth %g sawtooth 92/58 tremolo 24 60 lowpass 700 fade q 0.08 %g %g"):format(seconds, seconds, seconds * 0.5), gain },
    { start, ("synth %g brownnoise lowpass 900 tremolo 17 50 fade q 0.1 %g %g"):format(seconds, seconds, seconds * 0.5), gain * 0.8 } }
end
local function clang(start, gain) return { { start, "synth 1.4 sine 340 fade l 0.001 1.4 1.39", gain }, { start, "synth 1 sine 914 fade l 0.001 1 0.99", gain * 0.5 } } end
local function swish(start, gain) return { { start, "synth 0.5 pinknoise highpass 700 fade q 0.22 0.5 0.24", gain } } end

return {
  ["fishappear_790.ogg.sound"] = sound(merge(roar(0.2, 1.8, 0.28), thud(1.6, 0.4), thud(2.3, 0.5)), 3.4, 70),
  ["kingkong_chuchang.ogg.sound"] = sound(merge(swish(0, 0.3), thud(0.5, 0.8), clang(0.52, 0.1), roar(1.3, 1.8, 0.4), each(5, function(i) return { 1.5 + i * 0.2, "synth 0.16 sine 130/70 fade l 0.002 0.16 0.15", 0.45 } end)), 3.6),
  ["kingkong_chuidi.ogg.sound"] = sound(merge(roar(0, 0.7, 0.2), swish(0.6, 0.3), thud(1, 0.85), clang(1, 0.16)), 2.2),
  ["kingkong_suiping.ogg.sound"] = sound(merge(swish(0.6, 0.45), swish(0.85, 0.4), roar(0.7, 0.8, 0.22)), 2),
  ["kingkong_lichang.ogg.sound"] = sound(merge(roar(0, 1, 0.3), thud(1, 0.5), swish(1.2, 0.4)), 2.2),
  ["kingkong_dead_daodi.ogg.sound"] = sound(merge(thud(0, 0.9), thud(0.22, 0.4), roar(0, 1.4, 0.2)), 2),
  ["kingkong_chuizi_ld.ogg.sound"] = sound(merge(clang(0, 0.3), clang(0.28, 0.16), thud(0, 0.5)), 1.8),
  ["panel_jiaojia.ogg.sound"] = sound({ { 0, "synth 0.25 triangle G5 fade l 0.002 0.25 0.24", 0.3 }, { 0.07, "synth 0.4 triangle C6 fade l 0.002 0.4 0.39", 0.3 } }, 0.7, 25),
  ["panel_end.ogg.sound"] = sound({ { 0, "synth 0.12 square 180/90 lowpass 1200 fade l 0.001 0.12 0.11", 0.5 }, { 0.25, "synth 0.12 square 180/90 lowpass 1200 fade l 0.001 0.12 0.11", 0.6 },
    { 0.5, "synth 1.2 triangle C5 fade l 0.003 1.2 1.19", 0.2 }, { 0.5, "synth 1.2 triangle E5 fade l 0.003 1.2 1.19", 0.2 }, { 0.5, "synth 1.2 triangle G5 fade l 0.003 1.2 1.19", 0.2 } }, 2),
  ["panel_sui.ogg.sound"] = sound(merge(each(9, function(i) return { 0.05 * i * i / 4, ("synth 0.3 sine %d fade l 0.001 0.3 0.29"):format(900 + i * 371 % 1400), 0.14 } end), thud(0, 0.5)), 1.6),
}
