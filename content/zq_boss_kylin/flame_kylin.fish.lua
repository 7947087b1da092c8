-- The flame kylin. When it is caught, burning stones rain on the room, and `ZQ_KirinUIPanel` counts their hits.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local rig = require "rig"
local tracks = require "tracks"

local ID, FIRE, EMBER = 173, "#ff7a1f", "#ffd24a"

local function flameAt(name, on, place, length, phase)
  return { name = name, on = on, at = place, z = 5, art = ink.glow(0, -length * 0.3, length * 0.8, FIRE, 0.6) .. ink.flame(length, length * 0.55, FIRE), sway = { 0.16, channel = "stretch", phase = phase, pace = 4 } }
end

local kylin = creatures.beast { skin = "#d92f2a", belly = "#ffdf9a", mane = "#ff9a1f", horn = ink.GOLD, iris = "#fff04a", head = "dragon", marks = "scales", markColour = EMBER, hooves = true,
  gear.aura(FIRE, 210),
  flameAt("flameBack1", "body", { -46, -34 }, 62, 0.1), flameAt("flameBack2", "body", { -10, -34 }, 76, 0.4), flameAt("flameBack3", "body", { 28, -42 }, 62, 0.7),
  flameAt("flameTail", "tail", { -54, -50 }, 78, 0.2),
  flameAt("flameFore", "foreShin", { -8, 44 }, 40, 0.3), flameAt("flameHind", "hindShin", { -8, 44 }, 40, 0.6), flameAt("flameFarFore", "farForeShin", { -8, 44 }, 34, 0.8), flameAt("flameFarHind", "farHindShin", { -8, 44 }, 34, 0.5),
}

local REARED = { head = -22, headJaw = 32, body = { turn = -24, y = -22 }, fore = -50, foreShin = 70, farFore = -30, farForeShin = 70, hind = 24, farHind = 24 }

local rising = rig.figure { kylin, motions = { rise = { seconds = 2.7, rig.poses {
  { 0, { whole = { y = 130, grow = -0.75, fade = 1 } } }, { 0.1, { whole = { x = -60, y = 50, grow = -0.3 } } }, { 0.26, merge(REARED, { whole = { x = -262, y = 62, grow = 0.04 } }) },
  { 0.8, merge(REARED, { whole = { x = -270, y = 56, grow = 0.08 } }) }, { 1, { whole = { x = -60, y = -230, grow = 0.2, fade = 1 } } } } } } }

local PIXELS_PER_UNIT, REACH = 72, 0.6 -- the panel strews the stones over 30 by 16 units, and the screen has 17.8 by 10
local FALL = 0.42

local function upright(name, scale, ...) return node(name) { rotation = { 90, 0, 0 }, scale = { scale / PIXELS_PER_UNIT, scale / PIXELS_PER_UNIT, 1 }, ... } end

-- It comes from the upper right, and bursts.
local function burningStone()
  local trail = fx.particles("trail", "flame", { palette = { EMBER, FIRE, "#ff4a1a" }, loop = true, rate = 34, radius = { 0, 14 }, direction = 62, spread = 26, speed = { 160, 340 }, life = { 0.15, 0.32 }, size = { 46, 86 }, sizeOverLife = { 1, 0.7, 0.2 }, alphaOverLife = { 1, 0.7, 0 } })
  local blaze = fx.particles("blaze", "smoke", { blend = "Alpha", bursts = { { 0, 9 } }, speed = { 30, 190 }, drag = 4, life = { 0.4, 0.7 }, size = { 50, 92 }, rotation = { 0, 360 }, colorOverLife = { "#fffbd0", "#ffc533", "#ff6a1a", "#8a1a10" }, sizeOverLife = { 0.5, 1, 1.1 }, alphaOverLife = { 1, 1, 0.7, 0 } })
  return node "eff_huoqiu" {
    upright("stone", 1 / REACH,
      component "ClipPlayer" { playOnEnable = true, clips = { { name = "fall", wrap = "Hold", tracks = {
        { path = "ball", property = "position", ease = "Linear", keys = { { 0, 230, 470, 0 }, { FALL, 0, 0, 0 } } }, { path = "ball", property = "active", keys = { { 0, 1 }, { FALL, 0 } } },
        { path = "hit", property = "active", keys = { { 0, 0 }, { FALL, 1 } } } } } } },
      node "ball" { trail, with(fx.picture("shine", "glow", { 120, 120 }, FIRE), { at = { 0, 0, -0.01 } }), with(fx.picture("core", "glow", { 58, 58 }, "#fff6c0"), { at = { 0, 0, -0.02 } }) },
      with(fx.group("hit", { fx.ring(FIRE, 210), blaze, fx.flash("#ff9a3a", 230), fx.sparks(EMBER, 130, 12) }), { active = false })),
  }
end

-- The kylin itself leaps out of it, and roars at the left of the counters.
local function pillar()
  return upright("eff_huozhu", 1, component "CameraShakeTrigger" { ShakeData = { duration = 0.9, Magnitude = 4 } }, fx.group("pillar", { fx.sunburst(FIRE, 1300), fx.explosion(620), fx.ring(EMBER, 1250, 3), with(fx.fire(FIRE, 420, 520), { at = { 0, -160 } }), fx.goldBurst(760) }),
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "end", wrap = "Hold", tracks = { { path = "pillar", property = "active", keys = { { 0, 1 }, { 1.6, 0 } } } } } } },
    node "kylin" { at = { 0, 0, -0.2 }, scale = { 1.4, 1.4 }, component "ClipPlayer" { playOnEnable = true, clips = rig.clips(rising, { "rise" }) }, (rig.nodes(rising, { atlas = "figure_173" })) })
end

return figure.fish {
  id = ID, name = "火麒麟", about = "踏火而行的神兽。捕获后天降流火，四次爆燃轰遍全屏。",
  score = 160, maxScore = 920, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120, PerformLayer = 2 },
  rooms = { 10 }, comes = "sent", announced = "banner", turnsAround = true,
  tracks = { { { tracks.bezier { -12, 1, -4, -2, 4, 3, 12, 0 }, speed = 0.5 } }, { { tracks.bezier { 12, 0, 4, 3, -4, -2, -12, 1 }, speed = 0.5 } } },
  figure = kylin, size = 1.2, largest = 1.6, clips = { "swim0", "standby0", "dead0" },
  effects = { with(fx.glitter(FIRE, 320, 200, 14), { name = "eff_swim" }), with(fx.fire(FIRE, 240, 120), { name = "eff_standby", at = { 0, -90 }, active = false }) },
  files = function() return { ["eff_173_dead_0_new.prefab"] = node { node "eff_Root" { at = { 0, -50, 0 }, with(upright("dark", 1, fx.veil()), { at = { 0, -5, 0 } }), pillar(), node "huoqiu" { at = { 0, 2, 0 }, scale = { REACH, 1, REACH }, burningStone() } } } } end,
}
