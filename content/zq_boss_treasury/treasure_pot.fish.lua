-- A golden bowl heaped with treasure. When it is caught it swells until it bursts.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local layers = require "layers"
local rig = require "rig"
local tracks = require "tracks"

local ID, GOLD = 176, "#ffc533"

local coin = ink.metal(ink.oval(0, 0, 19, 19), ink.GOLD, ink.fill("M-6 -6H6V6H-6Z", "#8a4a10"))
local heap = ink.all(9, function(i) return ink.at(i * 21 - 105, -34 - (5 - math.abs(i - 5)) * 9, i * 37 % 50 - 25, coin) end)
  .. ink.at(-44, -52, -12, gear.ingot()) .. ink.at(46, -50, 14, gear.ingot()) .. ink.at(0, -74, 0, gear.ingot(), { 1.2, 1.2 }) .. ink.gem(-78, -38, 13, ink.RUBY) .. ink.gem(80, -40, 12, "#35c8ff") .. ink.gem(18, -40, 10, ink.JADE)
local handle = ink.both(ink.cord("M108 6C164 -14 158 56 104 46", ink.GOLD, 11) .. ink.jewel(146, 16, 7, ink.RUBY))
local bowl = ink.metal(ink.even "0,-10! 106,-10! 116,10 100,58 56,90! 0,94!", ink.GOLD, ink.line("M-104 22Q0 44 104 22", "#c47a12", 5) .. ink.both(ink.line("M40 34q14 12 30 2q-6 22 -26 18", "#c47a12", 4)))
  .. ink.solid(ink.oval(0, 46, 30, 30), "#d8262e", ink.text(0, 46, 44, "宝", "#ffe08a")) .. ink.metal(ink.even "0,-28! 118,-28! 124,-8! 0,-6!", ink.GOLD, ink.line("M-112 -18H112", "#ffffff", 3, 0.6))
local foot = ink.both(ink.metal(ink.blob "34,84! 62,78! 58,112! 38,114!", ink.GOLD))

local puppet = rig.figure { hit = { -115, -90, 115, 105 },
  motions = {
    standby1 = { seconds = 2, rig.poses { { 0, {} }, { 0.3, { whole = { turn = -14 } } }, { 0.6, { whole = { turn = 14 } } }, { 1, {} } }, rig.hold { heap = { grow = 0.2, y = -14 } } },
    standby0 = { seconds = 2, rig.hold { whole = { y = -26, grow = 0.1 }, heap = { grow = 0.15 } } },
    brim = { seconds = 1, loops = true, rig.sway("whole", 4, { pace = 2 }), rig.sway("heap", 0.1, { channel = "grow", pace = 4 }), rig.sway("whole", 8, { channel = "y", pace = 4 }) },
  },
  { name = "shine", z = -4, light = true, art = ink.glow(0, -50, 170, GOLD, 0.7), sway = { 0.08, channel = "grow" } },
  { name = "heap", z = -1, art = heap, sway = { 0.03, channel = "grow" } }, { name = "bowl", art = foot .. handle .. bowl },
}

local UPRIGHT = { rotation = { 90, 0, 0 }, scale = { 1 / figure.PIXELS_PER_UNIT, 1 / figure.PIXELS_PER_UNIT }, component "FaceCamera" {} }

local function spray(stage)
  return fx.particles("eff_tx_jibipenyong_" .. stage, "gold_", { atlas = "Drops_atlas", blend = "Alpha", loop = true, rate = 14 * stage, direction = 90, spread = 50, speed = { 260 + 40 * stage, 420 + 70 * stage },
    gravity = { 0, -620 }, life = { 1, 1.4 }, size = { 26, 46 }, rotation = { -60, 60 }, framesPerSecond = 24, randomFrame = true })
end

local function off(thing, name) return with(thing, { name = name, active = false }) end

local pot = node { layer = layers.TopFish,
  node "176_sf" {
    with(node "176" { component "ClipPlayer" { clips = rig.clips(puppet, { standy2 = "brim" }) }, rig.nodes(puppet, { atlas = "figure_" .. ID }) }, UPRIGHT),
    with(node "eff_tx" {
      node "176_tx" { node "Bone001" { at = { 0, 50 }, with(fx.glow(GOLD, 300), { name = "eff_tx_ct" }), each({ 2, 3, 4 }, function(stage) return off(spray(stage), "eff_tx_jibipenyong_" .. stage) end) } },
      node "eff_tx_jinbi" { each(4, function(stage) return off(fx.goldBurst(300 + 90 * stage), "eff_jinbi_" .. stage) end) },
    }, UPRIGHT),
  },
  with(node "eff_jinbi_dead" { fx.explosion(800), fx.goldBurst(1000), fx.coins(80, 620), fx.sunburst(GOLD, 1400) }, merge(UPRIGHT, { active = false })),
}

-- Keeps the other banners waiting while the pot's own shows, which the script `PotBanner` brings when this has its turn.
local turn = panel { component "FixedTimeSmallFishComingPanel" {}, component "ClipPlayer" { clips = { { name = "pass", length = 3.5, tracks = {} } } } }

local function chime(stage) return { length = 1.4, notes = each(4 + stage, function(i) return { (i - 1) * 0.07, ("synth 0.6 sine %d fade l 0.002 0.6 0.58"):format(700 * 1.122 ^ (i * 2 + stage) // 1), 0.16 } end) } end

return figure.fish {
  id = ID, name = "聚宝盆", title = "聚宝生财", about = "盛满财宝的金盆。捕获后越涨越大，最后爆出全部金币。",
  score = 180, maxScore = 1100, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100, PerformLayer = 1 },
  rooms = { 29 }, comes = "sent", announced = "own",
  tracks = { { { tracks.bezier { 11, 2, 4, -2, -4, 3, -11, -1 }, speed = 0.6 } }, { { tracks.bezier { -11, -2, -4, 3, 4, -2, 11, 2 }, speed = 0.6 } } },
  figure = puppet, size = 1, largest = 2.4, clips = { "swim0", "standby0", "standby1", "dead0" },
  inModel = node "Bone001" { with(fx.glitter(GOLD, 220, 120, 10), { name = "eff_tx_ct", at = { 0, 50 } }) },
  effects = node "176_tx" { node "Bone001" { off(fx.glitter("#ffffff", 260, 200, 24), "eff_tx_standy0"), off(fx.group("light", { fx.sunburst(GOLD, 420) }, fx.fading(2)), "eff_tx_standy1") } },
  files = function()
    return merge({
      ["ZQ_176ComingPanel.prefab"] = turn, ["eff_176_dead.prefab"] = pot, ["ZQ_ui_176.prefab"] = figure.frame(GOLD),
      ["176_appear.ogg.sound"] = chime(1), ["176_bg.ogg.sound"] = { length = 14, notes = { { 0, "synth 14 sine 262 tremolo 5 50 fade q 0.4 14 0.5", 0.12 }, { 0, "synth 14 triangle 392 tremolo 3 60 fade q 0.4 14 0.5", 0.07 } } },
    }, { ["176_1.ogg.sound"] = chime(1), ["176_2.ogg.sound"] = chime(2), ["176_3.ogg.sound"] = chime(3), ["176_4.ogg.sound"] = chime(4),
      ["176_5.ogg.sound"] = { length = 2, notes = { { 0, "synth 1.8 brownnoise lowpass 800 fade t 0.004 1.8 1.7", 0.6 }, { 0, "synth 1 sine 110/40 fade t 0.004 1 0.95", 0.35 } } } })
  end,
}
