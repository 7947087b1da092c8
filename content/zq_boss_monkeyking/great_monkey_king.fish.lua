-- The great monkey king in red armour. When he is caught, he fights the bull demon king for the win: the blows count up
-- on a panel of their own, and a great win takes further rounds, up to his awakening.

local duel = require "duel"
local figure = require "figure"
local fx = require "fx"
local lettering = require "lettering"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local cue = show.cue

local ID, FLAME, RAGE = duel.KING, duel.FLAME, duel.RAGE
local king, awakened, rival = duel.king(), duel.awakened(), duel.rival()
local APART, GROUND = 270, 18 -- where they stand, from the middle
local BLOWS = { "guard", "chop", "thrust", "whirl", "reel", "smash", "cheer", "appear0", "leave0" }

-- A step of the score, of the round "A", "B", "B1", "B2" or "CG". The class counts on 16, 6, 2, 2 and 1 of them, with
-- the loop played as often as "gameExtraConfig_json" says.
local function step(time, round, seconds) return cue.custom(time, ("%s_step_%g"):format(round, seconds)) end

local function spark(time, x, y, size, colour)
  return { cue.sound(time, "swk_clang"), cue.shake(time, 0.3, size / 240), cue.effect(time, fx.burst(colour or FLAME, size), { at = { x, y } }) }
end

local function blast(time, x, y, size)
  return { cue.sound(time, "show_boom"), cue.shake(time, 0.8, size / 190), cue.effect(time, fx.explosion(size), { at = { x, y } }), cue.effect(time + 0.08, fx.goldBurst(size), { at = { x, y } }) }
end

local function stands(name, side) return cue.move(0, name, { { 0, side * APART, GROUND }, { 0.05, side * APART, GROUND } }) end
local function rush(time, name, side, reach)
  local near = side * (APART - reach)
  return cue.move(time, name, { { 0, side * APART, GROUND }, { 0.25, near, GROUND + 10 }, { 0.5, near, GROUND + 10 }, { 0.75, side * APART, GROUND } })
end

-- The winner of a round beats the other down with all his might.
local function addition(round, winner, loser, side, colour)
  return { "swk_" .. round:lower(), 4.8, cue.play(0, winner, "guard"), cue.play(0, loser, "guard"), cue.effect(0.2, fx.gather(colour, 480), { at = { side * APART, GROUND }, seconds = 1.2 }), cue.sound(0.3, "show_charge"),
    cue.play(0.9, winner, "smash"), cue.move(0.9, winner, { { 0, side * APART, GROUND }, { 0.9, side * 60, 150 }, { 1.25, -side * 120, GROUND }, { 2, -side * 120, GROUND }, { 2.6, side * APART, GROUND } }),
    cue.play(2.1, loser, "reel"), cue.effect(2, fx.slash(colour, 900), { at = { -side * 100, 40 } }), blast(2.12, -side * 240, -10, 760), cue.effect(2.3, fx.coinRain(60), { seconds = 2.4 }),
    cue.on(round, { step(2.15, round, 0.5), step(2.8, round, 0.5), cue.custom(3.5, "interval_" .. round) }), cue.sound(2.5, "show_coins"),
  }
end

local function timeline()
  local function fighter(name, id, puppet, side) return figure.actor(name, id, puppet, BLOWS, { at = { side * APART, GROUND }, scale = { -side * 1.25, 1.25 } }) end
  local function quick(first, count, gap) return each(count, function(i) return step(first + (i - 1) * gap, "A", gap * 0.8) end) end
  return show.timeline { veil = "#2a0a1c",
    cast = { with(fx.seal("#ff7a3a", 760), { at = { 0, 40 } }), fighter("rival", "bull_rival", rival, 1), fighter("king", ID, king, -1),
      with(figure.actor("awakened", "awakened_king", awakened, BLOWS, { at = { 0, 66 }, scale = { 1.17, 1.17 } }), { active = false }), fx.glitter(FLAME, 1240, 660, 14) },
    { "swk_start_1", 2.6, stands("king", -1), stands("rival", 1), cue.play(0, "king", "appear0"), cue.play(0.2, "rival", "appear0"), cue.sound(0, "show_gong"), cue.effect(0.1, fx.burst(FLAME, 620), { at = { -APART, GROUND }, behind = true }), cue.effect(0.3, fx.burst(RAGE, 620), { at = { APART, GROUND }, behind = true }),
      cue.play(1.5, "king", "thrust"), cue.play(1.5, "rival", "chop"), rush(1.5, "king", -1, 130), rush(1.5, "rival", 1, 130), spark(1.88, 0, 80, 560), step(1.9, "A", 0.3), step(2.3, "A", 0.25) },
    { "swk_loop", 2.4, cue.play(0, "king", "chop"), cue.play(0, "rival", "thrust"), rush(0, "king", -1, 150), rush(0, "rival", 1, 110), spark(0.4, 20, 110, 480), cue.play(0.8, "king", "whirl"), cue.play(0.8, "rival", "chop"), rush(0.8, "rival", 1, 160),
      spark(1.2, -30, 40, 520, RAGE), cue.play(1.6, "rival", "reel"), cue.play(1.9, "king", "chop"), rush(1.6, "king", -1, 190), spark(1.9, 120, 90, 560), cue.sound(1, "show_whoosh"), quick(0.3, 5, 0.42) },
    { "swk_start_2", 1.8, cue.play(0, "king", "whirl"), cue.play(0, "rival", "whirl"), rush(0.3, "king", -1, 140), rush(0.3, "rival", 1, 140), spark(0.6, 0, 60, 600), spark(1, 0, 130, 640, RAGE), quick(0.45, 3, 0.42), cue.sound(0, "show_whoosh") },
    { "A_End", 2.4, cue.play(0, "king", "smash"), cue.play(0, "rival", "smash"), rush(0.7, "king", -1, 120), rush(0.7, "rival", 1, 120), blast(1.1, 0, 50, 820), step(1.12, "A", 0.4), cue.sound(1.2, "show_coins"), cue.custom(1.6, "interval_A") },
    { "swk_zc", 1.8, cue.custom(0.05, "resetTrans"), cue.play(0, "king", "guard"), cue.play(0, "rival", "guard"), cue.sound(0, "show_charge"), cue.effect(0, fx.gather(FLAME, 420), { at = { -APART, GROUND }, seconds = 1.6 }), cue.effect(0, fx.gather(RAGE, 420), { at = { APART, GROUND }, seconds = 1.6 }),
      cue.on("UI", { cue.effect(0.1, fx.stamp("swk_second_round", 620), { at = { 0, 70 }, seconds = 1.6 }) }) },
    { "swk_b", 1.5, cue.play(0, "king", "thrust"), cue.play(0, "rival", "reel"), rush(0.1, "king", -1, 240), cue.effect(0.3, fx.slash(FLAME, 700), { at = { 90, 80 } }), spark(0.42, 160, 80, 620), cue.play(0.8, "king", "whirl"), cue.on("B", { step(0.45, "B", 0.6) }) },
    { "swk_b_loop", 1.3, cue.play(0, "king", "whirl"), cue.play(0, "rival", "whirl"), rush(0.1, "king", -1, 170), rush(0.1, "rival", 1, 170), cue.sound(0, "show_whoosh"), spark(0.4, 0, 90, 640), spark(0.7, 10, 40, 560, RAGE),
      cue.effect(0.45, fx.goldBurst(420), { at = { 0, 60 } }), cue.on("B", { step(0.45, "B", 0.6) }) },
    { "swk_b_end", 4.8, cue.play(0, "king", "thrust"), cue.play(0, "rival", "thrust"), rush(0, "king", -1, 140), rush(0, "rival", 1, 140), spark(0.38, 0, 80, 700), cue.play(0.9, "king", "guard"), cue.play(0.9, "rival", "guard"),
      cue.on("B", { step(0.4, "B", 0.5), step(1.3, "B", 0), cue.custom(3.9, "interval_B") }) },
    addition("B2", "king", "rival", -1, FLAME), addition("B1", "rival", "king", 1, RAGE),
    { "swk_cg", 10.4, cue.on("CG", {
        cue.custom(0.05, "interval_CG"), cue.move(0, "king", { { 0, -APART, GROUND }, { 0.5, -APART, GROUND + 30 }, { 1.1, 0, 760 } }), cue.move(1.9, "rival", { { 0, APART, GROUND }, { 0.5, 1100, 320 } }), cue.animate(1.9, "rival", "rotation.z", { { 0, 0 }, { 0.5, -320 } }),
        cue.effect(0.2, fx.gather("#ffd24a", 700), { at = { 0, 90 }, seconds = 1.5 }), cue.sound(0.3, "show_charge"), cue.show(1.6, "awakened"), cue.play(1.6, "awakened", "smash"), cue.effect(1.6, fx.sunburst("#ffb52e", 1500), { at = { 0, 90 }, behind = true, seconds = 8.8 }),
        step(1.9, "CG", 5), blast(2, 0, 0, 1000), cue.effect(2.1, fx.lightning("#ffd24a", 760), { at = { -430, -170 } }), cue.effect(2.3, fx.lightning("#ffd24a", 760), { at = { 430, -170 } }), cue.play(4.1, "awakened", "whirl"), cue.effect(4.5, fx.goldBurst(900), { at = { -330, 60 } }),
        cue.effect(2.4, fx.coinRain(90), { seconds = 8 }), cue.play(5.4, "awakened", "whirl"), cue.effect(5.8, fx.goldBurst(900), { at = { 330, 60 } }), cue.sound(4.5, "show_coins"), cue.sound(5.8, "show_coins"), cue.play(6.8, "awakened", "smash"), blast(7.95, 0, -30, 1000), cue.play(9.2, "awakened", "cheer") }) },
    { "swk_end", 2, cue.play(0, "king", "cheer"), cue.play(0.9, "king", "leave0"), cue.play(0.7, "rival", "leave0"), cue.effect(0, fx.coinRain(60), { seconds = 1.9 }), cue.on("CG", { cue.show(0, "awakened"), cue.play(0.8, "awakened", "leave0") }),
      cue.animate(1.2, "veil", "alpha", { { 0, 1 }, { 0.6, 0 } }), cue.animate(1.2, "seal", "alpha", { { 0, 1 }, { 0.5, 0 } }), cue.finish(1.9) },
  }
end

local function shout(low, high, seconds) return { length = seconds + 0.4, effects = "reverb 30", notes = { { 0, ("synth %g sawtooth %d/%d lowpass 1500 tremolo 13 45 fade q 0.06 %g %g"):format(seconds, low, high, seconds, seconds * 0.5), 0.26 },
  { 0.02, ("synth %g triangle %d/%d fade q 0.05 %g %g"):format(seconds * 0.8, low * 2, high * 2, seconds * 0.8, seconds * 0.5), 0.16 } } } end

return figure.fish {
  id = ID, name = "斗战圣王", title = "大闹天宫", about = "红甲白猿，火眼金睛。捕获后大战牛魔王，连击越多奖励越高，觉醒时金光普照。",
  score = 200, maxScore = 2000, row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 },
  rooms = { 26 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 2, -4, -3, 4, 3, 11, -1.5 }, speed = 0.62 } }, { { tracks.bezier { 11, -2, 4, 3, -4, -3, -11, 1.5 }, speed = 0.62 } } },
  figure = king, size = 1.12, largest = 1.9, clips = { "appear0", "swim0", "dead0", "standby0", standby1 = "whirl", "leave0" },
  effects = {
    with(fx.burst("#ff7a1a", 620), { name = "appear", active = false }), with(fx.fire("#ff8a2a", 190, 70), { name = "swim", at = { 0, -120, -0.4 } }),
    with(fx.gather(FLAME, 280), { name = "standby0", active = false }), with(fx.group("whirl", { fx.slash(FLAME, 460), fx.ring("#ff5a1a", 560, 3) }), { name = "standby1", active = false }),
  },
  template = function(body)
    return with(body, { component "ZQ_FishEffControl" { lisAppearEff = { "root/appear" }, lisSwimEff = { "root/swim" }, lisStandbyEff = { "root/standby0", "root/standby1" } } })
  end,
  files = function()
    return {
      ["190All.prefab"] = timeline(), ["figure_bull_rival.atlas"] = rig.atlas(rival, 1.9), ["figure_awakened_king.atlas"] = rig.atlas(awakened, 2.2),
      ["swk_second_round.svg"] = lettering.word("激战第二回合", 100, "red"),
      ["swk_appear.ogg.sound"] = shout(260, 620, 1.1), ["swk_standby0.ogg.sound"] = shout(340, 520, 0.7), ["swk_a.ogg.sound"] = shout(220, 780, 1.5),
      ["swk_clang.ogg.sound"] = { length = 0.7, notes = { { 0, "synth 0.6 triangle 1480 fade l 0.001 0.6 0.58", 0.16 }, { 0, "synth 0.5 triangle 2230 fade l 0.001 0.5 0.48", 0.1 }, { 0, "synth 0.1 whitenoise highpass 2500 fade l 0.001 0.1 0.09", 0.22 } } },
      ["swk_b_end.ogg.sound"] = { length = 2, effects = "reverb 30", notes = { { 0, "synth 0.9 sawtooth 110/900 lowpass 2200 fade q 0.4 0.9 0.05", 0.16 }, { 0.85, "synth 1 brownnoise lowpass 900 fade t 0.003 1 0.95", 0.5 }, { 0.85, "synth 0.9 triangle D6 fade l 0.002 0.9 0.88", 0.18 }, { 0.85, "synth 0.9 triangle A6 fade l 0.002 0.9 0.88", 0.12 } } },
      ["swk_awakening.ogg.sound"] = { length = 4, effects = "reverb 40", notes = merge({ { 0, "synth 3.6 brownnoise lowpass 260 tremolo 5 40 fade t 0.3 3.6 3", 0.4 } },
        each({ "D4", "A4", "D5", "F#5", "A5", "D6", "F#6" }, function(pitch, i) return { i * 0.16 - 0.16, ("synth 2.2 triangle %s tremolo 5 15 fade q 0.02 2.2 1.6"):format(pitch), 0.12 } end)) },
    }
  end,
}
