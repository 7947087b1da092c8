-- Master Taiyi, a merry immortal with a gourd of wine. When he is caught, he duels with the leopard mage on the stage of
-- `ZQ_TaiyiPanel`.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local layers = require "layers"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"

local TAIYI, RIVAL = 1527, 1521
local JADE, GOLD, STORM = "#4ff0b0", "#ffd24a", "#b78bff"

local DRINKING = { armL = -50, forearmL = -64, heldL = 150, head = -10, body = -5 }
local CASTING = { armR = -96, forearmR = 24, heldR = 60, armL = -70, forearmL = 20, heldL = 30, whole = { y = -34, grow = 0.14 }, halo = { grow = 0.25 } }

local taiyi = person { dress = "belly", skin = "#ffd6b0", cloth = "#15a37c", trim = GOLD, sash = "#f0503c", under = "#f7f0d8", accent = JADE, bulk = 1.08,
  right = gear.fan "#7af0c8", left = gear.gourd(),
  head = { face = "plump", eyes = "laughing", hair = "topknot", hairColour = "#2a2740", beard = "moustache", brows = "bushy", mouth = "grin", headSize = 1.12 },
  gear.cloud "#f2fff8", gear.halo("trigrams", JADE), gear.aura(JADE, 200), gear.ribbon "#ffb04a",
  motions = {
    standby0 = { seconds = 2.5, rig.hold(DRINKING, 0.3, 0.8), rig.sway("whole", 4, { pace = 2 }) },
    show1 = { seconds = 1.4, rig.poses { { 0, {} }, { 0.3, { armR = -110, heldR = 90, body = 10, whole = { x = -20 } } }, { 0.55, { armR = 30, forearmR = 60, heldR = -150, body = -12, whole = { x = 46, grow = 0.12 } } }, { 0.75, { armR = 30, forearmR = 60, heldR = -150 } }, { 1, {} } } },
    show2 = { seconds = 2.2, rig.poses { { 0, {} }, { 0.25, DRINKING }, { 0.45, merge(DRINKING, { whole = { grow = 0.18 } }) }, { 0.6, { head = 10, body = 10, whole = { x = 30, grow = 0.22 } } }, { 0.85, { head = 10, body = 8 } }, { 1, {} } } },
    show3 = { seconds = 3, rig.tremble(2), rig.poses { { 0, {} }, { 0.2, CASTING }, { 0.85, merge(CASTING, { whole = { y = -50, grow = 0.24 } }) }, { 1, {} } } },
  },
}

local SPOTS = { { -30, -22 }, { -34, -4 }, { -22, -34 }, { 30, -22 }, { 34, -4 }, { 22, -34 }, { -40, 14 }, { 40, 14 }, { 0, -36 } }
local rosettes = ink.all(#SPOTS, function(i) return ink.line(("M%g %ga4 4 0 1 1 5 3"):format(SPOTS[i][1], SPOTS[i][2]), "#5a2a10", 3) end)

local STRUCK = { body = -14, head = -16, armR = -60, armL = -60, whole = { x = 40, turn = 10 } }

local rival = person { dress = "armour", skin = "#f2a93a", cloth = "#4a2a8a", plate = "#8a6ae0", trim = GOLD, sash = "#2a1660", accent = STORM, right = gear.sabre "#d8c8ff",
  head = { face = "fox", eyes = "glowing", iris = "#c9ff4a", paint = rosettes, brows = "stern", hat = "circlet" },
  gear.cape("#2a1660", "#7a3ae0"), gear.cloud "#8a84c0", gear.halo("flames", STORM), { name = "tail", on = "body", at = { 20, 30 }, z = -3, sway = { 12 }, art = ink.cord("M0 0C70 24 50 -50 104 -46", "#f2a93a", 11) },
  motions = {
    show1 = { seconds = 1.4, rig.poses { { 0, {} }, { 0.3, { armR = -110, heldR = 120, body = -8 } }, { 0.6, STRUCK }, { 0.8, STRUCK }, { 1, {} } } },
    show2 = { seconds = 1.6, rig.tremble(3), rig.poses { { 0, {} }, { 0.5, merge(STRUCK, { whole = { x = 30, y = -50, turn = 380 } }) }, { 0.9, { whole = { turn = 360 } } }, { 1, { whole = { turn = 360 } } } } },
    show3 = { seconds = 2.6, rig.tremble(7), rig.poses { { 0, {} }, { 0.15, STRUCK }, { 0.85, merge(STRUCK, { whole = { x = 60, y = 30, turn = 24, grow = -0.12 } }) }, { 1, {} } } },
  },
}

local PIXELS_PER_UNIT = 72
local STAGE, EFFECTS = { 0, -127, 17.2 }, { 0, -124, 15.5 } -- before the slanted camera of the plane room
local WIDER = { 2, 1, 1 } -- they wait ten units to the left, where the screen wouldn't hide them

local function actor(id, puppet, x, clips)
  local double = figure.double(id, puppet, { size = 1.35, clips = clips, squeeze = WIDER })
  return node(id) { at = offset(STAGE, { x / 2, 0, 0 }), component "PositionTween" { duration = 0.8, method = "EaseOut", enabled = false }, double.children[1] }
end

local function effect(number, x, effects)
  return node("eff_tx_" .. number) { active = false, scale = { 1 / PIXELS_PER_UNIT, 1 / PIXELS_PER_UNIT }, component "FaceCamera" { worldOffset = offset(EFFECTS, { x, 0, 0 }) }, fx.group("skill", effects) }
end

-- One that lasts must be gone when the two leave the stage and it grows light again.
local function fading(thing)
  return node "fading" { with(thing, { name = "thing" }), component "ClipPlayer" { playOnEnable = true, clips = { { name = "play", wrap = "Hold", tracks = { { path = "thing", property = "alpha", keys = { { 0, 1 }, { 4.4, 1 }, { 5, 0 } } } } } } } }
end

local function bolts(places) return each(places, function(it) return fx.after(it[3], with(fx.lightning(it[4] or GOLD, 560), { at = { it[1], it[2] } })) end) end

local function stage()
  return node { layer = layers.TopFish,
    actor(TAIYI, taiyi, -3.5, { swim0 = "swim0", show1 = "show1", show2 = "show2", show3 = "show3" }),
    actor(RIVAL, rival, 3.5, { idle = "swim0", show1 = "show1", show2 = "show2", show3 = "show3" }),
    effect(1, 2.8, { fx.after(0.5, with(fx.slash(JADE, 620), { rotation = 20 })), fx.after(0.7, fx.burst(JADE, 520)), fx.after(0.85, fx.goldBurst(520)) }),
    effect(2, 3.4, { fx.after(0, with(fx.gather("#ff9a3a", 300), { at = { -440, 50 } }), 1.1), fx.after(1, with(fx.beam("#ff7a2a", 520, 60), { at = { -430, 50 } }), 1.9), fx.after(1.1, fx.explosion(420)), fx.after(1.9, fx.goldBurst(620)) }),
    effect(3, 0, { fading(with(fx.seal(GOLD, 760), { at = { 250, 0 } })), fading(with(fx.sunburst(GOLD, 1100), { at = { 250, 0 } })),
      table.unpack(merge(bolts { { 250, -150, 0.5 }, { 120, -110, 0.9, STORM }, { 390, -110, 1.2, STORM }, { 250, -160, 1.6 }, { 90, -150, 2, STORM }, { 420, -150, 2.2, STORM }, { 250, -150, 2.5 } },
        { fx.after(2.6, with(fx.goldBurst(1000), { at = { 250, 0 } })), fx.after(2.6, fx.coinRain(60)) })) }),
  }
end

return figure.fish {
  id = TAIYI, name = "太乙真人", about = "爱喝酒的胖仙人，随身带着火葫芦。捕获后与豹妖斗法，七式连击，式式生金。",
  score = 160, maxScore = 980, row = { NeedChangeBgm = 1, ConvertAnimTime = 120, PerformLayer = 2 },
  rooms = { 11 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 1, -4, 3, 4, -2, 11, 0 }, speed = 0.42 } }, { { tracks.bezier { 11, -1, 4, 2, -4, -2, -11, 1 }, speed = 0.42 } } },
  figure = taiyi, size = 1, largest = 1.6, clips = { "swim0", "standby0", "dead0" },
  effects = { with(fx.glitter(JADE, 240, 240, 8), { name = "eff_swim" }) },
  files = function() return { ["figure_1521.atlas"] = rig.atlas(rival, 1.6), ["eff_1527_show.prefab"] = stage() } end,
}
