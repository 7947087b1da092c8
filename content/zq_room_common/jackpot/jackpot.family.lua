-- The pictures, the sounds and the small panels of the jackpot.

local art = require "art"
local god = require "god_of_wealth"
local ink = require "ink"
local lettering = require "lettering"
local rig = require "rig"
local wheel = require "prize_wheel"

local POOLS = { { "小奖", "blue" }, { "大奖", "violet" }, { "巨奖", "red" } }

local atlas = merge(lettering.vipBadges(), {
  jackpot_god = ink.picture(rig.still(god), 0.7),
  jackpot_0 = lettering.word("转盘奖", 26, "orange"),
  jackpot_plate = art.svg(330, 62, art.goldGradient .. art.down("body", { "#f4503f", "#a3151f", "#5c0812" }) .. art.box(330, 62, 2, 26, 'fill="url(#body)" stroke="url(#gold)" stroke-width="5"')
    .. '<rect x="22" y="8" width="286" height="14" rx="7" fill="#fff" opacity="0.16"/>', "60 0 60 0"),
  jackpot_small_wheel = wheel.picture(96, wheel.slices(40, 9, { "red", "orange", "violet" }) .. wheel.band(41, 6)
    .. wheel.around(41, 9, 0.5, function(x, y) return wheel.pearl(x, y, 3) end) .. '<g transform="scale(0.42) translate(-32 -32)">' .. art.coin .. "</g>"),
  jackpot_pointer = art.svg(64, 80, art.goldGradient .. art.fill [[<path d="M32 76L8 34Q-2 4 32 4Q66 4 56 34Z" fill="url(#gold)" stroke="$bronze" stroke-width="3" stroke-linejoin="round"/>
    <circle cx="32" cy="28" r="12" fill="#e2352f" stroke="#620b14" stroke-width="2"/><circle cx="28" cy="24" r="4" fill="#fff" opacity="0.8"/>]]),
  jackpot_lit_slice = wheel.picture(480, art.radial("lit", { { "#fff", 0.1 }, { "#ffe987", 0.75 } }) .. ('<path d="%s" fill="url(#lit)" stroke="#fff" stroke-width="5"/>'):format(wheel.slice(226, 40))),
})
for pool, about in ipairs(POOLS) do
  local name, gloss = table.unpack(about)
  atlas["jackpot_" .. pool] = lettering.word("财神" .. name, 26, gloss)
  atlas["text_spr_" .. pool] = lettering.word(name, 24, gloss)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  atlas["text_bg_" .. pool] = art.svg(120, 48, art.across("body", { { dark, 0.95 }, { middle, 0.6 }, { light, 0.12 } }) .. art.box(120, 48, 1, 22, ('fill="url(#body)" stroke="%s" stroke-width="1.5"'):format(edge)), "26 0 26 0")
end

local function tone(start, pitch, seconds, voice, gain) return { start, ("synth %g %s %s fade l 0.003 %g %g"):format(seconds, voice or "triangle", pitch, seconds, seconds * 0.9), gain or 0.28 } end
local function tune(pitches, step, seconds, voice)
  return { length = #pitches * step + seconds, effects = "reverb 25", notes = each(pitches, function(pitch, i) return tone((i - 1) * step, pitch, seconds, voice) end) }
end

-- The pointer's ticks over ten seconds, ever slower.
local function rolling()
  local notes, turned = {}, 0
  local function turnsBy(time) return 6 * (1 - (1 - time / 10) ^ 3) end
  for frame = 1, 1000 do
    local slices = math.floor(turnsBy(frame / 100) * 9)
    if slices > turned then turned, notes[#notes + 1] = slices, { frame / 100, "synth 0.08 triangle 1500/700 fade l 0.001 0.08 0.075", 0.5 } end
  end
  return { length = 10.2, notes = notes }
end

return {
  ["Jackpot.atlas"] = atlas,
  ["god_of_wealth.atlas"] = rig.atlas(god, 1.8),
  ["jackpot_wheel.svg"] = wheel.picture(500, wheel.slices(226, 9, { "red", "orange", "violet" }) .. wheel.band(232, 26)
    .. wheel.around(232, 18, 0.5, function(x, y) return wheel.pearl(x, y, 8) end)),
  ["star.ogg.sound"] = tune({ "C6", "G6", "E6", "C7" }, 0.06, 0.35, "sine"),
  ["Roll.ogg.sound"] = rolling(),
  ["Stop.ogg.sound"] = tune({ "C5", "E5", "G5", "C6" }, 0.09, 0.5),
  ["wheel_caishen.ogg.sound"] = { length = 3.4, effects = "reverb 40", notes = merge(
    { { 0, "synth 2.6 sine 98 tremolo 5 30 fade l 0.004 2.6 2.4", 0.4 }, { 0, "synth 1.6 brownnoise lowpass 900 fade l 0.004 1.6 1.5", 0.3 } },
    each({ "C5", "D5", "E5", "G5", "A5", "C6", "D6", "E6", "G6" }, function(pitch, i) return tone(0.35 + i * 0.13, pitch, 0.6) end)) },
  ["Click.ogg.sound"] = { length = 0.5, notes = { tone(0, "500/1400", 0.14, "sine", 0.6), tone(0.08, "E6", 0.4, "sine", 0.4) } },
  ["Close.ogg.sound"] = { length = 0.3, notes = { tone(0, "800/300", 0.16, "sine") } },
}
