-- The foam of a crab that shows off, and the crabs' sounds.

local fx = require "fx"

local function click(start) return { start, "synth 0.05 square 1500/500 lowpass 3500 fade l 0.001 0.05 0.045", 0.25 } end

return {
  ["eff_crab_foam.prefab"] = node { at = { 0, -20, -0.4 }, fx.particles("foam", "bubble", { atlas = "Common_atlas", blend = "Alpha", rate = 26, area = { 40, 10 },
    direction = 90, spread = 140, speed = { 50, 150 }, drag = 1, life = { 0.3, 0.45 }, size = { 10, 28 }, alphaOverLife = { 1, 1, 0 } }) },
  ["crab_snap.ogg.sound"] = { length = 1, notes = each({ 0, 0.09, 0.4, 0.49, 0.8 }, click) },
  ["crab_fuse.ogg.sound"] = { length = 1.6, notes = { { 0, "synth 1.5 whitenoise highpass 4500 tremolo 34 70 fade q 0.05 1.5 0.1", 0.2 } } },
  ["crab_laser.ogg.sound"] = { length = 3.1, notes = {
    { 0, "synth 3 sawtooth 220-180 lowpass 2400 tremolo 42 60 fade q 0.02 3 0.5", 0.2 }, { 0, "synth 0.5 sine 2600/500 fade q 0.004 0.5 0.3", 0.25 },
    { 0, "synth 3 sine 880 tremolo 14 80 fade q 0.1 3 0.5", 0.08 } } },
  ["crab_drill.ogg.sound"] = { length = 1.3, notes = {
    { 0, "synth 1.2 sawtooth 130/330 lowpass 2600 tremolo 55 85 fade q 0.05 1.2 0.2", 0.26 }, { 0, "synth 1.2 pinknoise bandpass 2400 1200 tremolo 27 70 fade q 0.05 1.2 0.2", 0.3 } } },
}
