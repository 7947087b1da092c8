-- A giant of embers with horns and an axe. He falls, rises at one side of the table, and strikes three times.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local layers = require "layers"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"

local ID, FIRE = 1516, "#ff6a1a"
local VANISHES = 2.5 -- seconds after his last blow begins

local HIGH = { armR = -110, forearmR = 10, heldR = 120, armL = -70, body = 8, whole = { y = -50 } }
local LOW = { armR = 46, forearmR = 96, heldR = -210, body = -14, whole = { y = 14, grow = 0.16 } }
local function blow(seconds, size) return { seconds = seconds, rig.poses { { 0, {} }, { 0.3, merge(HIGH, { whole = { grow = size / 2 } }) }, { 0.42, merge(LOW, { whole = { grow = size } }) }, { 0.8, merge(LOW, { whole = { grow = size } }) }, { 1, {} } } } end

local puppet = person { dress = "armour", skin = "#5a2420", cloth = "#2a1418", plate = "#8a3a20", trim = FIRE, accent = "#ffc533", bulk = 1.1, right = gear.axe(),
  head = { face = "demon", eyes = "glowing", iris = "#ffb52e", horns = "demon", hornColour = "#ffc533", hair = "wild", hairColour = FIRE },
  gear.cape("#c2301a", "#ffb52e"), gear.halo("flames", FIRE),
  motions = { dead_1 = blow(3, 0.2), dead_2 = blow(3, 0.3), dead_3 = blow(5, 0.36),
    fallen = { seconds = 2, rig.tremble(4), rig.poses { { 0, {} }, { 0.3, { body = 30, head = 24, armR = 40, whole = { y = 30, stretch = -0.12 } } }, { 1, { body = 34, head = 30, armR = 44, whole = { y = 34, stretch = -0.14 } } } } } } }

local function effect(parts) return node { layer = layers.GameFish, node "view" { rotation = { 90, 0, 0 }, scale = { 1 / figure.PIXELS_PER_UNIT, 1 / figure.PIXELS_PER_UNIT }, component "FaceCamera" {}, fx.group("effects", parts) } } end

local function blaze(width) return with(fx.particles("blaze", "flame", { startColor = "#e8481a", loop = true, rate = 22, area = { width, 8 }, direction = 90, spread = 20, speed = { 120, 240 }, life = { 0.5, 0.8 },
  size = { 70, 130 }, sizeOverLife = { 0.4, 1, 0.7, 0.2 }, alphaOverLife = { 0, 0.8, 0.5, 0 } }), { at = { 0, -130 } }) end

local function roar(seconds, low) return { length = seconds + 0.2, notes = {
  { 0, ("synth %g sawtooth %d/%d lowpass 700 tremolo 19 70 fade q 0.06 %g %g"):format(seconds, low * 2, low, seconds, seconds * 0.5), 0.34 },
  { seconds * 0.35, "synth 1 brownnoise lowpass 900 fade t 0.004 1 0.95", 0.6 } } } end

return figure.fish {
  id = ID, name = "火焰巨人", title = "烈焰三击", about = "浑身火焰的巨人。捕获后立在一侧，三斧劈向另一边的鱼群。",
  score = 180, maxScore = 1000, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120, PerformLayer = 1 },
  rooms = { 27 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 2, -4, -2, 4, 3, 11, 0 }, speed = 0.6 } }, { { tracks.bezier { 11, -1, 4, 3, -4, -2, -11, 2 }, speed = 0.6 } } },
  figure = puppet, size = 1.05, largest = 1.7, direct = true, named = true, clips = { "swim0", "standby0", "dead0", "dead_1", "dead_2", "dead_3" },
  moreClips = rig.clips(puppet, { eff_1516_dead0 = "fallen" }, "1516_dead"),
  inModel = figure.still("1516_dead", ID, puppet),
  files = function()
    return {
      ["eff_1516_dead0.prefab"] = effect { fx.explosion(460), fx.burst(FIRE, 620) },
      ["eff_1516_dead1.prefab"] = effect { with(fx.slash(FIRE, 620), { at = { 0, 30 } }), with(fx.explosion(420), { at = { 0, -90 } }), fx.goldBurst(460) },
      ["eff_1516_dead2.prefab"] = effect { fx.after(0, blaze(300), 3), fx.explosion(520), fx.goldBurst(560) },
      ["eff_1516_dead3.prefab"] = effect { fx.after(0, blaze(460), VANISHES), fx.after(0, fx.sunburst(FIRE, 1300), VANISHES), fx.explosion(700), fx.goldBurst(760), fx.after(VANISHES - 0.1, fx.burst(FIRE, 900)) },
      ["ZQ_ui_1516.prefab"] = figure.frame(FIRE),
      ["1516_attack1.ogg.sound"] = roar(1.4, 60), ["1516_attack2.ogg.sound"] = roar(1.8, 52), ["1516_attack3.ogg.sound"] = roar(2.6, 44),
    }
  end,
}
