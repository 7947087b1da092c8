-- The strategist of thunder stands on a storm cloud. Each bolt of his show adds a piece of the win.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local person = require "person"
local show = require "show"
local cue = show.cue

local ID, STORM = 1587, "#b06bff"

local puppet = person { cloth = "#5a2cc0", sash = "#ffb52e", under = "#2a1660", accent = "#ffe14a", right = gear.sword "#e8d8ff", left = gear.fan(STORM),
  head = { hair = "long", hairColour = "#f0ecff", hat = "scholar", hatColour = "#3a1a8a", beard = "long", eyes = "glowing", iris = "#ffe14a", brows = "stern", mouth = "none",
    paint = ink.fill("M2 -24L-5 -12H0L-2 -3L6 -15H1Z", "#ffb52e") },
  gear.cloud "#8a84c0", gear.halo("drums", STORM), gear.cape("#2a1660", "#8a3ae0"), gear.aura "#7a30e0",
}

-- The gameplay counts on two bolts in "dead1" and "dead3", and on three in "dead2".
local function bolt(time, x, y, height)
  return { cue.custom(time, "score"), cue.sound(time, "show_thunder"), cue.shake(time, 0.5, height / 220),
    cue.effect(time, fx.group("bolt", { fx.lightning(STORM, height), fx.coins(height // 26, height * 0.32) }), { at = { x, y } }) }
end

local function timeline()
  local behind = { at = { 0, 50 }, behind = true, seconds = 9 }
  return show.timeline {
    cast = { with(fx.seal(STORM, 720), { at = { 0, 50 } }), figure.actor("sage", ID, puppet, { "strike", "cast", "leave0" }, { at = { 0, 20 }, scale = { 1.3, 1.3 } }), fx.crackle(STORM, 420, 420) },
    { "dead1", 2.2, cue.play(0, "sage", "strike"), cue.play(1, "sage", "strike", 1.4), cue.sound(0.2, "show_whoosh"), bolt(0.45, 380, -130, 560), bolt(1.3, -380, -130, 560) },
    { "dead2", 3.4, cue.play(0, "sage", "cast", 0.7), cue.sound(0, "show_charge"), cue.effect(0, fx.gather(STORM, 440), { seconds = 1.1 }),
      cue.effect(0.1, fx.stamp("thunder_strategist_title", 460), { at = { 0, 205 }, seconds = 2.4 }), bolt(1.1, -470, -180, 640), bolt(1.6, 470, -180, 640), bolt(2.2, 0, -230, 760) },
    { "dead3", 3.8, cue.play(0, "sage", "cast", 0.6), cue.sound(0, "show_charge"), cue.effect(0, fx.sunburst("#ffd24a", 1200), behind), bolt(1, -260, -240, 900), bolt(1.8, 260, -240, 900),
      cue.effect(1.9, fx.goldBurst(1000), behind), cue.effect(1.9, fx.coinRain(70), { seconds = 1.9 }) },
    -- Longer than the show, whose stage is taken away half a second after its end.
    { "leave", 2.2, cue.custom(0, "end"), cue.play(0, "sage", "leave0"), cue.effect(0.2, fx.burst(STORM, 800)), cue.animate(0.5, "seal", "alpha", { { 0, 1 }, { 0.6, 0 } }),
      cue.animate(0.5, "crackle", "alpha", { { 0, 1 }, { 0.3, 0 } }), cue.finish(1.55) },
  }
end

local function rumble(seconds, pitch)
  return { length = seconds + 0.2, notes = { { 0, ("synth %g brownnoise lowpass %d tremolo 8 55 fade t 0.05 %g %g"):format(seconds, pitch, seconds, seconds * 0.9), 0.5 } } }
end

return require "strategist" {
  id = ID, name = "震雷诸葛", about = "驾着雷云的军师。捕获后仗剑引雷，雷落得越多，奖励越丰厚。", score = 200, maxScore = 1200,
  figure = puppet, effects = with(fx.crackle(STORM, 240, 260), { name = "eff_fish", at = { 0, 30, -0.4 } }),
  files = function()
    return {
      ["1587_GamePlay.prefab"] = node { component "LeiZhuGeGameplay" {} },
      ["1587_Timeline.prefab"] = timeline(),
      ["eff_dead_1587_timeline.prefab"] = timeline(), -- of `ZQ_LeiZhuGeTimeLine`, as are the four sounds
      ["1587_appear.ogg.sound"] = rumble(1.6, 420), ["1587_disappear.ogg.sound"] = rumble(1.8, 300),
      ["1587_standby0.ogg.sound"] = rumble(1.1, 520), ["1587_standby1.ogg.sound"] = rumble(1.3, 360),
      ["thunder_strategist_title.svg"] = lettering.word("五雷轰顶", 100, "violet"),
      ["1587_dead4.ogg.sound"] = { length = 2.2, notes = merge({ { 0, "synth 2.1 brownnoise lowpass 300 tremolo 6 50 fade t 0.05 2.1 2", 0.5 } },
        each({ "D5", "G5", "A5", "D6" }, function(pitch, i) return { i * 0.12, ("synth 1.2 pluck %s fade q 0.002 1.2 1"):format(pitch), 0.25 } end)) },
    }
  end,
}
