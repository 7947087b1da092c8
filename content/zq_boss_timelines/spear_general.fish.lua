-- The general of the silver spear. He charges through the enemy's lines from either side, and the dragon of his spear has
-- the last thrust.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local person = require "person"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local cue = show.cue

local ID, SILVER, COURAGE = 1589, "#bfe6ff", "#3a8cff"

local LEVEL = { armR = -64, forearmR = 16, heldR = -42, armL = 24, body = { turn = 12 }, head = -6, cape = { turn = 26 }, legR = -26, legL = 22 }
local HIGH = { armR = -112, forearmR = 8, heldR = 124, armL = -50, body = 9, whole = { y = -20, grow = 0.06 } }
local DOWN = { armR = 44, forearmR = 92, heldR = -200, body = -12, whole = { y = 28, grow = 0.14 } }

local general = person { dress = "armour", cloth = "#f2f6ff", plate = "#dfe9f8", trim = "#ffc533", sash = COURAGE, under = "#eaf0fc", accent = COURAGE, right = gear.spear "#eef4ff",
  head = { hat = "helmet", hatColour = "#e4ecf8", eyes = "fierce", iris = "#3a6ad8", brows = "stern", mouth = "stern", accent = COURAGE },
  gear.cape("#3a7af0", "#1a3a9a"), gear.flags "#3a7af0", gear.aura("#4a9aff", 170),
  motions = {
    charge = { seconds = 1, loops = true, rig.poses { { 0, LEVEL } }, rig.sway("whole", 5, { channel = "y", pace = 4 }), rig.sway("legR", 24, { pace = 4 }), rig.sway("legL", -24, { pace = 4 }) },
    whirl = { seconds = 1.6, rig.poses { { 0, {} }, { 0.15, { armR = -70 } }, { 0.85, { armR = -70, heldR = 1080, whole = { grow = 0.1 } } }, { 1, { heldR = 1080 } } } },
    slam = { seconds = 2.4, rig.poses { { 0, {} }, { 0.4, HIGH }, { 0.52, DOWN }, { 0.85, DOWN }, { 1, { whole = { y = 20, grow = 0.1 } } } } },
  },
}

local dragon = creatures.dragon { skin = "#e4f0ff", belly = "#ffffff", mane = "#5fb8ff", horn = "#ffd24a", iris = "#35a0ff" }

local function charge(name, side, height)
  local lance = with(fx.beam(SILVER, 760, 34), { rotation = side > 0 and 0 or 180 })
  return { name, 2, cue.play(0, "general", "charge"), cue.sound(0, "spear_charge"), cue.animate(0, "general", "scale", { { 0, side * 1.35, 1.35, 1 }, { 0.05, side * 1.35, 1.35, 1 } }),
    cue.move(0, "general", { { 0, -side * 820, height }, { 0.3, -side * 520, height }, { 0.75, side * 60, height }, { 1.3, side * 330, height }, { 1.8, side * 900, height } }, "Linear"), cue.effect(0.5, lance, { at = { -side * 160, height + 30 }, seconds = 0.5 }),
    cue.blast(0.75), cue.sound(0.75, "show_boom"), cue.shake(0.75, 0.6, 3.2), cue.effect(0.7, fx.slash(SILVER, 620), { at = { side * 160, height } }), cue.effect(0.78, fx.explosion(460), { at = { side * 300, height + 20 } }),
    cue.effect(0.85, fx.goldBurst(560), { at = { side * 420, height } }), cue.effect(1, fx.goldBurst(480), { at = { -side * 300, -height } }), cue.effect(1.15, fx.sparks(SILVER, 420, 60), { at = { 0, height } }) }
end

local function timeline()
  return show.timeline { veil = "#0a1a3c",
    cast = { figure.actor("dragon", "silver_dragon", dragon, { "swim0", "strike" }, { at = { -1300, 0 } }), figure.actor("general", ID, general, { "appear0", "charge", "whirl", "slam", "leave0" }, { at = { 0, 30 } }), fx.glitter(SILVER, 1240, 660, 12) },
    { "appear", 2.7, cue.play(0, "general", "appear0"), cue.animate(0, "general", "scale", { { 0, 1.3, 1.3, 1 }, { 0.1, 1.3, 1.3, 1 } }), cue.move(0, "general", { { 0, 0, 40 }, { 0.1, 0, 40 } }), cue.sound(0, "show_gong"),
      cue.effect(0.1, fx.burst(COURAGE, 800), { behind = true }), cue.effect(0.3, fx.stamp("general_title", 480), { at = { 0, -195 }, seconds = 1.6 }), cue.play(1, "general", "whirl"), cue.sound(1, "show_whoosh"), cue.sound(1.5, "show_whoosh"), cue.custom(1.9, "showSpecialUI") },
    charge("dead0", 1, 60), charge("dead1", -1, -20),
    { "dead2", 5.4, cue.animate(0, "general", "scale", { { 0, 1.3, 1.3, 1 }, { 0.1, 1.3, 1.3, 1 } }), cue.move(0, "general", { { 0, 0, 40 }, { 0.1, 0, 40 } }), cue.play(0, "general", "slam"), cue.sound(0, "show_charge"), cue.effect(0, fx.gather(SILVER, 560), { seconds = 0.9 }),
      cue.effect(0.2, fx.sunburst(COURAGE, 1400), { behind = true, seconds = 4.6 }), cue.sound(0.4, "dragon_roar"), cue.play(0, "dragon", "swim0"), cue.animate(0, "dragon", "scale", { { 0, 1.9, 1.9, 1 }, { 0.1, 1.9, 1.9, 1 } }),
      cue.move(0, "dragon", { { 0, -1300, -140 }, { 1.25, -100, 100 }, { 2.6, 1400, 220 } }, "Linear"), cue.animate(0, "dragon", "rotation.z", { { 0, 16 }, { 1.3, 8 }, { 2.6, 2 } }),
      cue.last(1.1), cue.blast(1.25), cue.sound(1.25, "show_boom"), cue.sound(1.25, "show_thunder"), cue.shake(1.25, 1.1, 5), each({ -420, 0, 420 }, function(x, i) return cue.effect(1.2 + i * 0.08, fx.lightning(SILVER, 760), { at = { x, -170 } }) end),
      cue.effect(1.3, fx.explosion(800), { at = { 0, -60 }, behind = true }), cue.effect(1.4, fx.goldBurst(1000), { behind = true }), cue.effect(1.6, fx.coinRain(90), { seconds = 2.7 }), cue.sound(1.8, "show_coins"), cue.sound(2.6, "show_coins"),
      cue.play(4, "general", "leave0"), cue.animate(4.8, "veil", "alpha", { { 0, 1 }, { 0.5, 0 } }), cue.finish(5.35) },
  }
end

local function shout(low, seconds) return { length = seconds + 0.3, effects = "reverb 25", notes = { { 0, ("synth %g sawtooth %d-%d lowpass 1100 tremolo 8 35 fade q 0.05 %g %g"):format(seconds, low, low * 3 // 2, seconds, seconds * 0.5), 0.3 } } } end

return figure.fish {
  id = ID, name = "银枪赵云", about = "白袍银甲的常胜将军。捕获后七进七出，枪枪见金，最后银龙出海一击定乾坤。",
  score = 200, maxScore = 1400, row = { IsPerformFish = true, LocalTrackFish = true, NeedChangeBgm = 1, ConvertAnimTime = 110 },
  rooms = { 18 }, comes = "sent", announced = "banner", tracks = { { { tracks.line(0, 0, 0, 1), speed = 1 / 61 } } }, -- two of his ways, of 30 seconds each
  figure = general, size = 1.05, largest = 1.7, clips = { "swim0", "dead0", "standby0", standby1 = "whirl" },
  effects = with(fx.sparks(SILVER, 220, 30), { name = "eff_standby", active = false }),
  files = function()
    return {
      ["eff_dead_1589_timeline.prefab"] = timeline(), ["ZQ_ui_1589.prefab"] = figure.frame(COURAGE), ["figure_silver_dragon.atlas"] = rig.atlas(dragon, 2), ["general_title.svg"] = lettering.word("七进七出", 100, "blue"),
      ["1589_voice_0.ogg.sound"] = shout(190, 0.8), ["1589_voice_1.ogg.sound"] = shout(150, 1.1),
      ["spear_charge.ogg.sound"] = { length = 1.2, notes = merge(each(6, function(i) return { i * 0.1 - 0.1, "synth 0.09 brownnoise lowpass 900 fade l 0.002 0.09 0.08", 0.6 } end), { { 0.4, "synth 0.6 triangle 1700/900 fade q 0.02 0.6 0.4", 0.14 } }) },
      ["dragon_roar.ogg.sound"] = { length = 1.6, effects = "reverb 30", notes = { { 0, "synth 1.5 sawtooth 70/190 lowpass 800 tremolo 23 70 fade q 0.2 1.5 0.6", 0.4 } } },
    }
  end,
}
