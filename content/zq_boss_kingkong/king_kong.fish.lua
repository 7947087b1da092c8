-- King Kong holds the temple's court by night. Its class places it; only the length of its track counts.

local figure = require "figure"
local fx = require "fx"
local kong = require "king_kong"
local layers = require "layers"

local FAR = 2.4 -- of the boss's view; see "depth"
local FEET = 9.2 -- units below its waist

-- The hammer's last flight, for which the class looks on the body itself.
local function flight(scale)
  return node "eff_cz_xs" { active = false, component "FaceCamera" { worldOffset = { 4, FEET, 0 } }, scale = { scale, scale },
    fx.sunburst("#ffd24a", 420), fx.gather("#5ff5d8", 340), with(fx.goldBurst(460), { at = { 0, 0, -0.2 } }) }
end

local function template(body)
  local scale = body.children[1].scale[1]
  return with(body, { layer = layers.Fish3, flight(scale),
    component "ClipPlayer" { clips = { { name = "hammer", tracks = { { path = "790/790_weapon", property = "scale", ease = "InBack", keys = { { 0, 1 }, { 0.5, 0.05 } } } } } } },
    component "ZQ_FishEffControl" {
      lisAppearEff = { "790/appear" }, lisSwimEff = { "790/swim" }, lisStandbyEff = { "790/slam", "790/sweep" }, lisDeadEff = { "790/dead" }, lisOtherEff = { "790/leave" } },
  })
end

local function at(x, y, effect, name) return with(effect, { name = name, at = { x, y, -0.4 }, active = false }) end

return figure.fish {
  id = 790, name = "吞天猿", about = "遗迹宫殿的守护者，夜幕降临时现身。击败它，它的神锤将被拍卖。",
  score = 200, maxScore = 12000, row = { NeedChangeBgm = 0, LocalTrackFish = true },
  rooms = { 14 }, comes = "sent", tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 0.004 } } },
  figure = kong.figure, size = 1.55, far = FAR, direct = true, offset = { 0, FEET, 0 }, template = template,
  clips = { "swim0", "appear0", "standby0", "standby1", "dead0", lichang = "leave0" },
  effects = {
    at(0, -120, fx.group("landing", { fx.smoke("#c8b0a0", 260), fx.ring("#ffd890", 620, 2) }), "appear"),
    at(0, -100, fx.glitter("#ffd24a", 420, 300, 6), "swim"),
    at(120, -110, fx.explosion(300), "slam"),
    at(-60, -40, fx.slash("#5ff5d8", 520), "sweep"),
    at(0, -110, fx.smoke("#c8b0a0", 240), "leave"),
    at(0, 0, fx.group("blaze", { fx.burst("#ffb52e", 620), fx.glitter("#ff6a1a", 420, 300, 20) }), "dead"),
  },
}
