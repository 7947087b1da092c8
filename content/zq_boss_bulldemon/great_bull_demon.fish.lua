-- The great bull demon: a giant of glowing rock with a spiked maul. When he is caught, he beats the win out of a boulder
-- full of gold.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local lettering = require "lettering"
local person = require "person"
local rig = require "rig"
local show = require "show"
local tracks = require "tracks"
local cue, solid, metal, line, blob, even, both, at = show.cue, ink.solid, ink.metal, ink.line, ink.blob, ink.even, ink.both, ink.at

local ID, LAVA, GLOW, ROCK = 189, "#ff5a1a", "#ffd24a", "#7c2f2a"

-- His figure

local function crack(path) return line(path, LAVA, 7, 0.35) .. line(path, "#ff9a2a", 3.4) .. line(path, "#fff0a0", 1.4) end

local horn = solid(blob "18,-36! 56,-34 92,-52 104,-92 84,-138! 136,-104 140,-40 94,-4 34,-12!", "#3a2432",
    line("M52 -32l6 26M78 -42l16 26M98 -62l28 10M102 -88l30 -12", "#8a5a52", 3, 0.8) .. ink.spot(92, -132, 34, 30, LAVA, 0.7) .. ink.spot(88, -138, 18, 16, GLOW, 0.9))
  .. metal(blob "40,-37! 54,-35! 58,-8! 44,-9!", ink.GOLD)

local spikes = ink.all(4, function(i) return both(at(22, -190 + i * 24, 90, metal(ink.tongue(24, 15), ink.SILVER))) end)
local maul = ink.cord("M0 -70V84", "#5a2a22", 10) .. at(0, -176, 0, metal(ink.tongue(34, 18), ink.SILVER)) .. spikes
  .. metal(even "0,-186! 22,-180 32,-150 26,-92 14,-72! 0,-70!", "#5c566e", crack "M-14 -160L-2 -146L-10 -130L8 -112M14 -168L6 -154M16 -126L4 -100" .. line("M-30 -150H30M-27 -98H27", ink.GOLD, 6))
  .. metal(ink.oval(0, 88, 12), ink.GOLD)

local shoulder = solid(blob "-24,12! -22,-12 4,-30 28,-14 26,14!", "#4a2a30", crack "M-12 -4L2 -12L10 2L20 -4") .. at(2, -22, 0, metal(ink.tongue(34, 17, 5), ink.BONE)) .. at(18, -14, 38, metal(ink.tongue(26, 14, 3), ink.BONE))

local function pauldron(side) return { name = "pauldron" .. side, on = "arm" .. side, at = { 4, 2 }, z = 3, art = shoulder } end

local HIGH = { armR = -112, forearmR = 10, heldR = 120, armL = -64, body = 10, head = 8, whole = { y = -24 } }
local LOW = { armR = 48, forearmR = 92, heldR = -205, armL = 10, body = -18, head = -4, whole = { y = 12, x = 22, grow = 0.08 } }
local PROUD = { armR = -96, forearmR = 6, heldR = 96, armL = -100, forearmL = 20, head = -8, whole = { y = -10, grow = 0.12 }, halo = { grow = 0.3 } }

local demon = person { hit = { -130, -230, 130, 135 }, dress = "bare", lower = "legs", skin = ROCK, under = "#3e2030", plate = "#6a4a3a", sash = "#ffb52e", trim = ink.GOLD, accent = LAVA, bulk = 1.2,
  right = maul, badge = both(crack "M8 -52L16 -40L10 -28L24 -18M34 -46L26 -38" .. crack "M4 -16L12 -8L6 2"),
  head = { face = "bull", eyes = "glowing", iris = "#ffe14a", hair = "wild", hairColour = "#ff7a1a", horns = both(horn), headSize = 1.04 },
  gear.halo("flames", LAVA), gear.aura("#ff3a0a", 210), gear.cape("#4a1420", "#a3261a"), pauldron "R", pauldron "L",
  gear.wisps(LAVA, { { -112, -72 }, { 120, -96 }, { -96, 34 } }),
  motions = {
    flurry = { seconds = 0.9, loops = true, rig.poses { { 0, HIGH }, { 0.2, LOW }, { 0.5, HIGH }, { 0.7, LOW }, { 1, HIGH } } },
    smash = { seconds = 0.6, rig.poses { { 0, HIGH }, { 0.3, merge(HIGH, { whole = { y = -60, grow = 0.1 } }) }, { 0.5, merge(LOW, { whole = { y = 16, x = 30, grow = 0.2 } }) }, { 0.8, LOW }, { 1, HIGH } } },
    leap = { seconds = 2, rig.poses { { 0, HIGH }, { 0.2, { body = 12, whole = { y = 26, stretch = -0.14 } } }, { 0.42, merge(HIGH, { whole = { y = -230, grow = 0.4 } }) }, { 0.5, merge(HIGH, { whole = { y = -220, grow = 0.45 } }) },
      { 0.6, merge(LOW, { whole = { y = 24, x = 40, grow = 0.4 } }) }, { 1, merge(LOW, { whole = { y = 20, x = 30, grow = 0.3 } }) } } },
    triumph = { seconds = 1.2, loops = true, rig.poses { { 0, PROUD } }, rig.sway("whole", 10, { channel = "y", pace = 2 }), rig.sway("armR", 8, { pace = 2 }), rig.sway("head", 5, { pace = 2 }) },
    roar = { seconds = 2.6, rig.tremble(1.6), rig.hold(PROUD, 0.2, 0.8) },
  },
}

-- The boulder, which shows more of its gold with each crack

local BOULDER = blob "-150,60! -160,0 -120,-70 -66,-96 -20,-140 40,-126 84,-84 138,-50 158,14 148,60! 70,78 -80,78"
local function vein(path, width) return line(path, "#7a3a0a", width + 7) .. line(path, ink.GOLD, width) .. line(path, "#fff3a8", width * 0.35) end
local function fissure(name, path, width) return { name = name, on = "rock", z = 1, hidden = true, art = vein(path, width) } end
local function crystals(x, y, turn, size)
  local function shard(lean, length, width) return at(0, 0, lean, metal(even(("0,%g! %g,%g! %g,0! 0,6!"):format(-length, width, -length * 0.72, width * 0.8)), ink.GOLD, line(("M0 %gV0"):format(-length), "#fff3a8", 1.6))) end
  return at(x, y, turn, shard(-34, 34, 8) .. shard(32, 38, 8) .. shard(-4, 56, 11), size)
end
local facets = ink.fill("M-120 -70L-66 -96L-34 -84L-84 -24L-150 -6Z", "#b79ad0", 0.5) .. ink.fill("M-20 -140L40 -126L20 -60L-34 -84Z", "#c9b0e0", 0.55) .. ink.fill("M40 -126L84 -84L76 -30L20 -60Z", "#8a6aa8", 0.6)
  .. ink.fill("M138 -50L158 14L90 20L76 -30Z", "#3a2450", 0.5) .. ink.fill("M-84 -24L20 -60L76 -30L90 20L0 60L-96 30Z", "#7a5a9a", 0.35) .. ink.fill("M-96 30L0 60L90 20L148 60L70 78L-80 78L-150 60Z", "#2a1840", 0.5)
local OPEN1, OPEN2 = { crack1 = { show = 1 } }, { crack1 = { show = 1 }, crack2 = { show = 1 } }
local OPEN3 = merge(OPEN2, { crack3 = { show = 1 }, shine = { grow = 0.6 } })

local boulder = rig.figure { hit = { -150, -130, 150, 70 },
  { name = "rock", art = crystals(-96, -78, -26, 1) .. crystals(66, -104, 22, 1.15) .. solid(BOULDER, "#7a5c92", facets) .. crystals(-112, 44, -20, 0.9) .. crystals(118, 40, 18, 1) .. crystals(22, 70, 4, 0.8) },
  { name = "shine", z = -3, at = { 0, -20 }, light = true, art = ink.glow(0, 0, 230, GLOW, 0.75), sway = { 0.07, channel = "grow", pace = 2 } },
  fissure("crack1", "M-20 -134L-34 -84L0 -50L-22 -6", 7), fissure("crack2", "M-22 -6L16 24L-4 70M0 -50L62 -34L88 -78", 8), fissure("crack3", "M-22 -6L-84 10L-128 -14M16 24L80 30L128 4M-84 10L-96 60", 10),
  motions = {
    struck1 = { seconds = 1, loops = true, rig.poses { { 0, OPEN1 } }, rig.tremble(3) }, struck2 = { seconds = 1, loops = true, rig.poses { { 0, OPEN2 } }, rig.tremble(5) }, struck3 = { seconds = 1, loops = true, rig.poses { { 0, OPEN3 } }, rig.tremble(8) },
    burst = { seconds = 0.3, rig.poses { { 0, OPEN3 }, { 1, merge(OPEN3, { whole = { grow = 0.7, fade = 1 } }) } } },
  },
}

-- The show

local ROCK_X, ROCK_Y = 130, -172
local BEAT = 0.45 -- seconds between two small blows

local function sparkle(time, i, size)
  local places = { { -30, 60 }, { 60, 20 }, { 10, 100 }, { 90, 70 } }
  local place = places[i % #places + 1]
  return cue.effect(time, fx.goldBurst(size), { at = { ROCK_X + place[1], ROCK_Y + place[2] } })
end

local function opening(cuts)
  return { cue.play(0, "demon", "appear0"), cue.play(0, "boulder", "appear0"), cue.sound(0, "show_gong"), cue.sound(0.5, "NMW_CX"), cue.effect(0.1, fx.explosion(620), { at = { -180, -150 }, behind = true }), cue.shake(0.2, 0.7, 3),
    cue.effect(0.2, fx.stamp(cuts, 520), { at = { 0, 190 }, seconds = 1.25 }), cue.custom(1.5, "show") }
end

-- From 1.7 seconds on.
local function smallBlows(count)
  local first = 1.75
  return { cue.play(first - 0.18, "demon", "flurry"), cue.play(first, "boulder", "struck1"), each(count, function(i)
    local time = first + (i - 1) * BEAT
    return { cue.custom(time, "small_0.4"), cue.sound(time, "NMW_hit"), cue.shake(time, 0.2, 1.2), sparkle(time, i, 260), i % 3 == 0 and cue.effect(time, fx.slash(LAVA, 360), { at = { ROCK_X - 20, ROCK_Y + 60 } }) or cue.effect(time, fx.ring(GLOW, 300), { at = { ROCK_X, ROCK_Y + 30 } }) }
  end) }, first + count * BEAT
end

local function bigBlow(time, i)
  local slight = i % 2 == 0
  return { cue.play(time - 0.3, "demon", "smash"), cue.custom(time, slight and "big_small" or "big"), cue.sound(time, slight and "NMW_hit" or "NMW_smash"), cue.shake(time, 0.35, slight and 2 or 3.6),
    cue.effect(time, fx.explosion(slight and 300 or 440), { at = { ROCK_X, ROCK_Y + 40 } }), sparkle(time + 0.03, i, slight and 380 or 560), slight and cue.effect(time, fx.slash(GLOW, 460), { at = { ROCK_X, ROCK_Y + 60 }, rotation = i * 40 }) or cue.effect(time, fx.ring(LAVA, 700, 2), { at = { ROCK_X, ROCK_Y + 30 } }) }
end

local function lastBlow(time, seconds)
  return { cue.play(time - 1.2, "demon", "leap"), cue.play(time - 1.2, "boulder", "struck3"), cue.sound(time - 1.2, "show_charge"), cue.effect(time - 1.2, fx.gather(GLOW, 420), { at = { ROCK_X, ROCK_Y + 30 }, seconds = 1.1 }),
    cue.custom(time, "bigFinal_" .. seconds), cue.play(time, "boulder", "burst"), cue.sound(time, "show_boom"), cue.sound(time, "NMW_smash"), cue.shake(time, 1, 5), cue.effect(time, fx.explosion(820), { at = { ROCK_X, ROCK_Y + 60 } }),
    cue.effect(time + 0.05, fx.goldBurst(960), { at = { ROCK_X - 40, ROCK_Y + 120 } }), cue.effect(time, fx.ring(GLOW, 1300, 3), { at = { ROCK_X, ROCK_Y + 60 } }) }
end

local shortBlows, afterShort = smallBlows(7)
local longBlows, afterLong = smallBlows(9)
local PAUSE, STRIDE = 0.4, 0.65

local function timeline()
  return show.timeline { veil = "#240406",
    cast = { with(fx.seal(LAVA, 820), { at = { -60, 0 } }), with(fx.fire(LAVA, 1280, 130), { at = { 0, -350 } }),
      figure.actor("boulder", "gold_boulder", boulder, { "appear0", "struck1", "struck2", "struck3", "burst" }, { at = { ROCK_X, ROCK_Y }, scale = { 1.1, 1.1 } }),
      figure.actor("demon", ID, demon, { "appear0", "flurry", "smash", "leap", "triumph" }, { at = { -180, -98 }, scale = { 1.12, 1.12 } }), with(fx.glitter(GLOW, 1200, 640, 12), { at = { 0, 0 } }) },
    { "Step1", afterLong + 0.1, cue.on("Step1", { opening "demon_rage", longBlows }) },
    { "Step2", afterShort + PAUSE + 3 * STRIDE + 1.7, cue.on("Step2", { opening "demon_title", shortBlows, cue.play(afterShort, "boulder", "struck2"), each(3, function(i) return bigBlow(afterShort + PAUSE + (i - 1) * STRIDE, i) end), lastBlow(afterShort + PAUSE + 3 * STRIDE + 0.8, 1.8) }) },
    { "Step3", PAUSE + 10 * STRIDE + 1.7, cue.on("Step1", { cue.play(0, "boulder", "struck2"), cue.effect(0, fx.sunburst(LAVA, 1300), { behind = true, seconds = 8 }), each(10, function(i) return bigBlow(PAUSE + (i - 1) * STRIDE, i) end), lastBlow(PAUSE + 10 * STRIDE + 0.8, 3.2) }) },
    { "StepEnd", 5.2, cue.play(0, "demon", "triumph"), cue.animate(0, "boulder", "scale", { { 0, 0, 0, 1 }, { 0.1, 0, 0, 1 } }), cue.effect(0, fx.sunburst(GLOW, 1400), { behind = true, seconds = 5 }), cue.effect(0, fx.coinRain(80), { seconds = 4.6 }),
      each(4, function(i) return { cue.sound(i - 0.9, "show_coins"), cue.effect(i * 0.9 - 0.6, fx.goldBurst(460), { at = { (i % 2 * 2 - 1) * (300 + i * 40), i * 60 - 200 } }) } end),
      cue.animate(4.4, "demon", "alpha", { { 0, 1 }, { 0.6, 0 }, { 0.79, 0 } }), cue.animate(4.4, "seal", "alpha", { { 0, 1 }, { 0.6, 0 } }), cue.animate(4.6, "veil", "alpha", { { 0, 1 }, { 0.5, 0 } }), cue.finish(5.15) },
  }
end

-- Sounds

local function growl(low, seconds)
  return { length = seconds + 0.4, effects = "reverb 30", notes = { { 0, ("synth %g sawtooth %d/%d lowpass 520 tremolo 17 80 fade q 0.08 %g %g"):format(seconds, low * 2, low, seconds, seconds * 0.5), 0.42 },
    { 0, ("synth %g brownnoise lowpass 700 tremolo 17 60 fade q 0.08 %g %g"):format(seconds, seconds, seconds * 0.6), 0.35 } } }
end

local function clang(pitch, seconds, weight)
  return { length = seconds, notes = { { 0, ("synth %g brownnoise lowpass 1100 fade t 0.003 %g %g"):format(seconds * 0.8, seconds * 0.8, seconds * 0.76), weight }, { 0, ("synth 0.4 sine %d/46 fade t 0.003 0.4 0.38"):format(pitch), 0.4 },
    { 0, ("synth %g sine %d fade l 0.002 %g %g"):format(seconds, pitch * 11, seconds, seconds * 0.98), 0.07 }, { 0, ("synth %g sine %d fade l 0.002 %g %g"):format(seconds * 0.7, pitch * 17, seconds * 0.7, seconds * 0.68), 0.05 } } }
end

local PEAL = { "A4", "C5", "E5", "A5", "C6", "E6", "A6", "E6", "C6", "E6", "A6", "C7" }

return figure.fish {
  id = ID, name = "平天大圣", about = "熔岩铸成的平天大圣。捕获后抡起狼牙巨锤，连击金矿巨岩，连击越多，金币越多。",
  score = 200, maxScore = 5000, row = { IsUIFish = true, LocalTrackFish = true, NeedChangeBgm = 1, ConvertAnimTime = 160 },
  rooms = { 7 }, comes = "sent", announced = "banner",
  -- Half a leg and two whole ones of 25 seconds each. Only the length counts.
  tracks = { { { tracks.line(0, 0, 0, 1), speed = 1 / 64 } } },
  figure = demon, size = 0.92, largest = 2, clips = { "appear0", "swim0", "dead0", standby0 = "roar" },
  effects = { with(fx.explosion(420), { name = "appear", at = { 0, -60, -0.4 }, active = false }), with(fx.fire(LAVA, 170, 60), { name = "swim", at = { 0, -116, -0.4 } }), with(fx.gather(GLOW, 260), { name = "standby", active = false }) },
  template = function(body) return with(body, { component "ZQ_FishEffControl" { lisAppearEff = { "root/appear" }, lisSwimEff = { "root/swim" }, lisStandbyEff = { "root/standby" } } }) end,
  files = function()
    return {
      ["189All.prefab"] = timeline(), ["figure_gold_boulder.atlas"] = rig.atlas(boulder, 1.4),
      ["demon_title.svg"] = lettering.word("力劈金山", 100, "orange"), ["demon_rage.svg"] = lettering.word("大圣狂怒", 100, "red"),
      ["NMW_CX.ogg.sound"] = growl(44, 2), ["NMW_hit.ogg.sound"] = clang(110, 0.5, 0.45), ["NMW_smash.ogg.sound"] = clang(82, 1, 0.65),
      ["NMW_GOLD.ogg.sound"] = { length = 4, effects = "reverb 40", notes = merge(each(PEAL, function(pitch, i) return { i * 0.22 - 0.2, ("synth 0.9 sine %s fade l 0.002 0.9 0.88"):format(pitch), 0.16 } end),
        each(PEAL, function(pitch, i) return { i * 0.22 - 0.09, ("synth 0.5 triangle %s fade l 0.002 0.5 0.48"):format(pitch), 0.06 } end)) },
    }
  end,
}
