-- The medusa. Her class looks for her eye's effects, and for where its lightning starts, directly under the body.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"
local solid, line, spot, cord = ink.solid, ink.line, ink.spot, ink.cord
local at, both, even = ink.at, ink.both, ink.even
local poses, sway = rig.poses, rig.sway

local SKIN, SNAKE, TIP, GLARE = "#a8e0b8", "#2fae6a", "#b8f060", "#c07aff"

-- One of the snakes that are her hair. It points up from its root.
local function lock(length, bend)
  local way = ("M0 0C%g %g %g %g %g %g"):format(bend, -length * 0.3, -bend, -length * 0.6, bend * 0.6, -length)
  local eyes = both(spot(5, -8, 2.6, 3, "#ffe040") .. spot(5, -8, 1, 2.6, ink.LINE))
  return cord(way, SNAKE, 13) .. line(way, TIP, 3.5, 0.8) .. at(bend * 0.6, -length, bend * 0.4, line("M0 -18V-28l-4 -5m4 5l4 -5", "#ff4a6a", 2) .. solid(even "0,-22 9,-16 12,-4 7,8 0,10", SNAKE) .. eyes)
end

local LOCKS = 11
local locks = each(LOCKS, function(i)
  local turn = (i - 6) * 24
  return { name = "lock" .. i, on = "head", at = { math.sin(math.rad(turn)) * 26, -46 - math.cos(math.rad(turn)) * 26 }, turn = turn, z = i % 2 == 0 and 3 or 2.6,
    art = lock(62 + i % 3 * 12, i % 2 == 0 and 16 or -16), sway = { 13, pace = 2, phase = i * 0.37 } }
end)

local LOOK_UP = { head = { y = -16, grow = 0.2 }, body = { stretch = 0.06 }, armR = -66, armL = -66, forearmR = -30, forearmL = -30 }

local medusa = person { dress = "robe", skin = SKIN, lower = "fishtail", under = SNAKE, cloth = "#7a3ad0", trim = ink.GOLD, sash = "#e0405a", accent = GLARE, plate = ink.GOLD,
  head = { face = "human", eyes = "fierce", iris = GLARE, mouth = "lips", hat = "circlet", hair = "long", hairColour = "#1d7a4a", headSize = 1.12 },
  motions = {
    taitou = { seconds = 1.6, poses { { 0, {} }, { 0.2, { head = 14, armR = 20, armL = 20 } }, { 0.6, LOOK_UP }, { 1, LOOK_UP } } },
    jitter = { seconds = 1, loops = true, rig.tremble(3), poses { { 0, LOOK_UP }, { 1, LOOK_UP } } },
  },
  gear.aura(GLARE, 250), locks,
}

local function hidden(name, effect) return with(effect, { name = name, at = { 0, 0, -0.5 }, active = false }) end
local function control(body) return with(body, { node "electricPos" {}, component "ZQ_FishEffControl" { lisSwimEff = { "root/swim" }, lisStandbyEff = { "root/standby" }, lisDeadEff = { "root/dead" } } }) end

local EYE = { 0, 96, -0.6 }
local function bolt(name, width, colour)
  return node(name) { component "LineRenderer" { atlas = "Shots_atlas", sprite = "arc_", framesPerSecond = 18, blend = "Additive", startWidth = width, endWidth = width * 0.7, color = colour } }
end

return figure.fish {
  id = 627, name = "美杜莎", about = "被她凝视过的一切都会化为石像。击败她，最后的凝视会石化周围的鱼。",
  score = 310, maxScore = 1060, row = { ConvertAnimTime = 160 }, rooms = { 13 }, comes = "sent",
  tracks = { { { tracks.bezier { -12, -1.2, -4, 0.4, 4, -1.6, 12, -0.8 }, speed = 0.55 } }, { { tracks.bezier { 12, -0.6, 4, -1.6, -4, 0.2, -12, -1.2 }, speed = 0.55 } } }, -- near the middle
  figure = medusa, size = 0.9, template = control,
  clips = { "swim0", standby0 = "cast", "taitou", "jitter", "dead0" },
  effects = { hidden("swim", fx.glitter(GLARE, 220, 240, 8)), hidden("standby", fx.group("charm", { fx.runes(GLARE, 380), fx.glitter("#b8f060", 300, 260, 24) }, fx.fading(2))),
    hidden("dead", fx.group("end", { fx.burst(GLARE, 460), fx.smoke("#a8b8b0", 180) })) },
  beside = { node "eff_special_dead" { active = false,
    with(fx.group("opens", { fx.gather(GLARE, 330), fx.glow(GLARE, 260), fx.runes("#b8f060", 420) }), { name = "eff_627_dead_eye01_1", at = EYE, active = false }),
    with(fx.group("strikes", { fx.rays("#ffffff", 900), fx.flash(GLARE, 620), fx.glow("#ffffff", 200) }), { name = "eff_627_dead_eye01_2", at = EYE, active = false }),
    with(fx.group("closes", { fx.ring(GLARE, 700, 3), fx.glow(GLARE, 160) }), { name = "eff_627_dead_eye01_3", at = EYE, active = false }) } },
  files = function()
    return {
      ["shandianlian_627.prefab"] = node { layer = require("layers").GameFish, active = false,
        node "shandian_scale" { bolt("shandian01", 0.95, GLARE), bolt("shandian02", 0.4, "#ffffff") }, node "net_wei_gd" {} },
      ["net_wei_627.prefab"] = node { layer = require("layers").GameFish, active = false, component "FaceCamera" {}, scale = { 1 / 72, 1 / 72 }, fx.glow(GLARE, 130), fx.crackle("#ffffff", 90, 90) },
    }
  end,
}
