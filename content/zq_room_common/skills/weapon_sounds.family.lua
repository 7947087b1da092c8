local ordnance = require "ordnance"

local function sound(length, notes) return { length = length, notes = notes, effects = "reverb 35" } end

-- Deeper and longer the farther it reaches.
local function blast(start, reach)
  local seconds = 0.8 + reach / 6
  return {
    { start, ("synth %g brownnoise fade l 0.004 %g %g"):format(seconds, seconds, seconds - 0.05), 0.5 },
    { start, "synth 0.3 pinknoise fade l 0.002 0.3 0.28", 0.3 },
    { start, ("synth 0.8 sine %d/30 fade l 0.004 0.8 0.7"):format(math.floor(170 - 8 * reach)), 0.45 },
  }
end

local function whistle(seconds) return { 0, ("synth %g sine 1900/520 fade q 0.1 %g 0.1"):format(seconds, seconds), 0.14 } end

local function chime(pitches, step)
  return each(pitches, function(pitch, i) return { (i - 1) * step, ("synth 0.4 sine %s fade l 0.003 0.4 0.39"):format(pitch), 0.25 } end)
end

local nuke = ordnance.nuke
local sounds = {
  zq_support_net = sound(0.9, chime({ "A5", "E6", "A5", "E6" }, 0.11)),
  prop_368_center = sound(4.6, { whistle(nuke.flight), table.unpack(blast(nuke.flight, nuke.reach)) }),
  prop_608_cx = sound(1.1, { whistle(0.9) }),
  game_use_hulu_bullet_ST = sound(1, { { 0, "synth 0.8 sine 380/1500 tremolo 18 50 fade q 0.05 0.8 0.3", 0.22 } }),
  game_use_hulu_ST = sound(1.1, chime({ "D5", "G5", "A5", "D6", "G6", "A6" }, 0.06)),
  shot_lighting = sound(0.4, {
    { 0, "synth 0.22 whitenoise highpass 1800 tremolo 70 90 fade l 0.002 0.22 0.2", 0.2 },
    { 0, "synth 0.16 sawtooth 900/110 fade l 0.002 0.16 0.14", 0.12 } }),
  shot_laser = { length = 2, loop = true, notes = { -- for as long as the beam shines
    { 0, "synth 2 triangle 220 tremolo 22 45", 0.15 },
    { 0, "synth 2 triangle 660 tremolo 11 60", 0.05 } } },
  zhuanpanshow = sound(0.9, chime({ "C6", "E6", "G6", "C7" }, 0.07)),
}
for _, warhead in ipairs(ordnance.warheads) do
  sounds[("prop_%d_center"):format(warhead.id)] = sound(2.6, blast(0, warhead.reach))
  for variant, gain in ipairs { 0.4, 0.25 } do -- the other side of the table is farther away
    sounds[("prop_%d_%d"):format(warhead.id, variant)] = sound(1.1, {
      { 0, "synth 0.9 pinknoise lowpass 2400 fade q 0.05 0.9 0.7", gain },
      { 0, ("synth 0.8 triangle %d/900 fade q 0.05 0.8 0.5"):format(math.floor(260 - 16 * warhead.reach)), gain / 2 } })
  end
end

local files = {}
for name, recipe in pairs(sounds) do files[name .. ".ogg.sound"] = recipe end
return files
