-- The strategist of water rides a wave, and floods the sea with gold.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local lettering = require "lettering"
local person = require "person"
local show = require "show"
local cue = show.cue

local ID, WATER = 1586, "#35c8ff"
local SPOUTS = { { -420, -120 }, { 420, -120 }, { -260, 90 }, { 260, 90 }, { -500, 150 }, { 500, 150 } }

local puppet = person { cloth = "#f2f6ff", trim = "#2d9cf2", sash = "#1660cf", under = "#8fe4ff", accent = WATER, right = gear.fan(WATER), left = gear.orb(WATER),
  head = { hair = "long", hat = "scholar", hatColour = "#1d5fd0", beard = "goatee" },
  gear.waves "#2aa6ee", gear.halo("trigrams", "#5fd8ff"), gear.aura "#1a70e0",
}

local function spout(place, i)
  local time = 2 + i * 0.5
  return { i % 2 == 1 and cue.play(time - 0.45, "sage", "strike"), cue.custom(time, "score"), cue.sound(time, "show_splash"), cue.shake(time, 0.4, 2),
    cue.effect(time, fx.group("spout", { fx.splash(WATER, 340), fx.coins(22, 200) }), { at = place }) }
end

local function gameplay()
  return show.scripted { colour = WATER, veil = "#03204a",
    cast = { figure.actor("sage", ID, puppet, { "appear0", "strike", "cast", "leave0" }, { at = { 0, 50 }, scale = { 1.3, 1.3 } }) },
    { "all", 9, cue.play(0, "sage", "appear0"), cue.sound(0, "show_gong"), cue.effect(0.2, fx.splash(WATER, 700), { at = { 0, -130 }, behind = true }),
      cue.effect(0.3, fx.seal(WATER, 700), { at = { 0, 60 }, behind = true, seconds = 7.4 }), cue.effect(0.3, fx.bubbles(1200, 600), { seconds = 8 }),
      cue.effect(0.6, fx.stamp("water_strategist_title", 460), { at = { 0, -200 }, seconds = 1.6 }), each(SPOUTS, spout),
      cue.play(5.3, "sage", "cast"), cue.sound(5.3, "show_charge"), cue.effect(5.3, fx.gather(WATER, 480), { seconds = 1.1 }),
      cue.custom(6.4, "score"), cue.sound(6.4, "show_boom"), cue.sound(6.4, "show_splash"), cue.shake(6.4, 1, 5),
      cue.effect(6.4, fx.splash(WATER, 1100), { at = { 0, -140 }, behind = true }), cue.effect(6.4, fx.goldBurst(900), { behind = true }), cue.effect(6.5, fx.coinRain(), { seconds = 2.2 }),
      cue.play(7.6, "sage", "leave0"), cue.finish(8.9) },
  }
end

-- A wave that comes near and runs out, with `drops` behind it.
local function surf(seconds, drops)
  return { length = seconds + 0.3, notes = merge(
    { { 0, ("synth %g pinknoise lowpass 1500 fade h %g %g %g"):format(seconds, seconds * 0.3, seconds, seconds * 0.65), 0.5 } },
    each(drops, function(pitch, i) return { seconds * 0.3 + i * 0.11, ("synth 0.4 pluck %s fade q 0.002 0.4 0.36"):format(pitch), 0.25 } end)) }
end

return require "strategist" {
  id = ID, name = "御水诸葛", about = "踏浪而来的军师。捕获后羽扇一挥，水柱卷起满海金币。", score = 200, maxScore = 800,
  figure = puppet, effects = with(fx.bubbles(220, 120), { name = "eff_fish", at = { 0, -70, -0.4 } }),
  files = function()
    return {
      ["1586_GamePlay.prefab"] = gameplay(), ["water_strategist_title.svg"] = lettering.word("水漫白河", 100, "blue"),
      -- of `ZQ_WaterZhuGeLiang`
      ["1586_fishAppear.ogg.sound"] = surf(1.9, { "D5", "A5", "F5", "D6" }),
      ["1586_standby0.ogg.sound"] = surf(1.1, { "A5", "D6" }), ["1586_standby1.ogg.sound"] = surf(1.4, { "F5", "A5", "F6" }),
    }
  end,
}
