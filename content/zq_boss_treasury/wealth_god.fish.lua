-- The god of wealth, with an ingot in one hand and a coin tree's fruit in the other. Gold rains when he is caught.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local layers = require "layers"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"

local ID, GOLD = 162, "#ffc533"

local puppet = person { dress = "robe", skin = "#ffd9b8", cloth = "#d8262e", trim = GOLD, accent = "#35c86a", right = gear.ingot(), left = gear.pagoda(),
  head = { face = "plump", eyes = "laughing", beard = "long", beardColour = "#2a2430", hat = "official", hatColour = "#d8262e" }, gear.halo("rays", GOLD), gear.aura(GOLD) }

local function rain(name, size, place, scale, items)
  local god = node "god" { at = { 0, place, -2 }, scale = { scale, scale }, component "ClipPlayer" { playOnEnable = true, clips = rig.clips(puppet, { "cheer" }) }, rig.nodes(puppet, { atlas = "figure_" .. ID }) }
  return node(name) { active = false, fx.sunburst(GOLD, size * 1.4), fx.coinRain(40), with(fx.goldBurst(size), { at = { 0, 0, -1 } }), god, items }
end

local shared = node { layer = layers.TopFish, node "eff_82_zilizi" { rotation = { 90, 0, 0 }, scale = { 1 / figure.PIXELS_PER_UNIT, 1 / figure.PIXELS_PER_UNIT }, component "FaceCamera" { worldScale = { 0, 1, 0 } },
  rain("Once", 700, 14, 1.36, each({ { -380, 150 }, { 390, 140 }, { -360, -150 }, { 380, -160 } }, function(place, i) return with(fx.goldBurst(360), { name = "burst" .. i, at = place }) end)),
  rain("Final", 1000, 10, 1.5, { fx.explosion(700), fx.coins(80, 640) }) } }

local function bells(pitches, step) return { length = #pitches * step + 1, effects = "reverb 30", notes = each(pitches, function(pitch, i) return { (i - 1) * step, ("synth 0.9 sine %s fade l 0.002 0.9 0.87"):format(pitch), 0.2 } end) } end

return figure.fish {
  id = ID, name = "财神爷", title = "财源滚滚", about = "笑口常开的财神。捕获后撒下漫天金雨，一阵比一阵大。",
  score = 200, maxScore = 1200, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120, PerformLayer = 1 },
  rooms = { 29 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 1, -4, 3, 4, -2, 11, 1 }, speed = 0.6 } }, { { tracks.bezier { 11, -1, 4, 2, -4, -3, -11, 2 }, speed = 0.6 } } },
  figure = puppet, size = 0.95, largest = 1.4, fitted = 0.65,
  beside = { with(fx.burst(GOLD, 620), { name = "eff_dead", active = false }) },
  template = function(body) return with(body, { component "ClipPlayer" { clips = { { name = "eff_162_dead_101", tracks = { { path = "eff_dead", property = "position.y", keys = { { 0, 0 }, { 1, 0 } } } } } } } }) end,
  files = function()
    return {
      ["eff_162_dead.prefab"] = shared, ["ZQ_ui_162.prefab"] = figure.frame(GOLD),
      ["caishen_1.ogg.sound"] = bells({ "C5", "E5", "G5", "C6" }, 0.09), ["caishen_2.ogg.sound"] = bells({ "G5", "C6", "E6", "G6", "E6", "C7" }, 0.06), ["caishen_3.ogg.sound"] = bells({ "C5", "E5", "G5", "C6", "E6", "G6", "C7", "E7" }, 0.07),
      ["caishen_OS_1.ogg.sound"] = { length = 1.2, notes = each({ 0, 0.25, 0.5 }, function(start) return { start, "synth 0.24 sawtooth 170/130 lowpass 900 fade q 0.04 0.24 0.1", 0.3 } end) },
    }
  end,
}
