-- The fire lord rises from the crater of his cave. His class stands him far behind it; the offset brings him into it.

local depth = require "depth"
local figure = require "figure"
local fx = require "fx"
local layers = require "layers"
local lord = require "fire_lord"

local view = depth.lava
local FAR = 2.12 -- just before the crater
local CONTAINER, CLASS_PLACE = { 0, -84.3, -17 }, { 15, -111.4, 588.1 }
local CRATER = { 800, 505 } -- a pixel of the painting

local function inCrater()
  local unit = FAR / 86
  local place = offset(view.eye, view:step((CRATER[1] - 800) * unit, (450 - CRATER[2]) * unit, view.distance * FAR))
  return each(3, function(axis) return place[axis] - CONTAINER[axis] - CLASS_PLACE[axis] end)
end

-- The effects of a timeline: { name, from, seconds }.
local function timeline(seconds, effects)
  return { duration = seconds, tracks = each(effects, function(effect)
    return { type = "SwitchTrack", name = effect[1], binding = "1090/" .. effect[1], clips = { { start = effect[2], duration = effect[3] } }, markers = {} }
  end) }
end

local TIMELINES = {
  timeline(2.6, { { "roar", 0.45, 1.6 }, { "embers", 0.45, 2 } }),
  timeline(4, { { "blaze", 0, 1.2 }, { "blast", 1.4, 1.4 }, { "embers", 1.4, 2.6 }, { "gold", 2, 1.6 } }),
  timeline(2, { { "roar", 0.3, 1 }, { "embers", 0.8, 1.2 } }),
  timeline(1.8, { { "slashRight", 0.4, 0.7 }, { "slashLeft", 0.75, 0.7 } }),
  timeline(2.4, { { "breath", 0.8, 1.2 }, { "embers", 0.8, 1.6 } }),
}

-- `embers` glow around him for those who come while he stands there.
local function template(body)
  local scale = body.children[1].scale[1]
  local embers = node "eff" { component "FaceCamera" { worldOffset = inCrater() }, scale = { scale, scale },
    node "eff_ry_ct_fire" { active = false, at = { 0, -60, -0.6 }, fx.fire("#ff8a2a", 420, 60) } }
  return with(body, { layer = layers.BottomFish, -- before the heat
    component "TimelinePlayer" { timeline = TIMELINES[1] },
    component "PlayableAssetList" { mPlayableAsset = TIMELINES },
    embers,
  })
end

local function hidden(name, x, y, effect) return with(effect, { name = name, at = { x, y, -0.6 }, active = false }) end

return figure.fish {
  id = 1090, name = "炎魔领主", about = "被锁链镇压在熔岩深处的领主。击败它，操纵火爪从火山口抓取宝藏。",
  score = 150, maxScore = 12000, row = { NeedChangeBgm = 0, LocalTrackFish = true, ConvertAnimTime = 160 },
  rooms = { 19 }, comes = "sent", tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 120 } } },
  figure = lord.figure, size = 1.2, far = FAR, direct = true, offset = inCrater(), template = template,
  clips = { "swim0", "appear0", "appear1", "standby0", "standby1", "dead0", lichang = "leave0" },
  effects = {
    hidden("roar", 0, 120, fx.group("roar", { fx.rays("#ffb52e", 620), fx.ring("#ff6a1a", 640, 3) })),
    hidden("embers", 0, -20, fx.glitter("#ff8a2a", 460, 320, 40)),
    hidden("slashRight", 130, 40, fx.slash("#ffb52e", 460)), hidden("slashLeft", -130, 40, fx.slash("#ff6a1a", 460)),
    hidden("breath", 0, 40, fx.group("breath", { fx.explosion(320), fx.flash("#ff8a2a", 420) })),
    hidden("blaze", 0, 40, fx.gather("#ffd24a", 420)), hidden("blast", 0, 40, fx.explosion(560)), hidden("gold", 0, 30, fx.goldBurst(620)),
  },
}
