-- A panda with a straw hat and two swords. In his fury he wears another coat, and flames.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"
local rig = require "rig"
local tracks = require "tracks"

local ID, BAMBOO, FURY = 172, "#6fe06a", "#ff6a2a"

local HIGH = { armR = -110, forearmR = 10, heldR = 120, armL = -110, forearmL = 10, heldL = 120, whole = { y = -50 } }
local CROSSED = { armR = 40, forearmR = 96, heldR = -200, armL = 40, forearmL = 96, heldL = -200, body = -10, whole = { y = 8, grow = 0.16 } }
local FLURRY = { seconds = 1.6, loops = true, rig.poses { { 0, HIGH }, { 0.2, CROSSED }, { 0.4, HIGH }, { 0.6, CROSSED }, { 0.8, { whole = { turn = 360 } } }, { 1, merge(HIGH, { whole = { turn = 360 } }) } } }

local function panda(spec)
  return person(merge({ dress = "belly", skin = "#ffffff", trim = "#ffc533", right = gear.sword(), left = gear.sword(), head = { face = "panda", eyes = "round", iris = "#3a2a20", hat = "straw" } }, spec))
end

local puppet = panda { cloth = "#2f9a4a", sash = "#c21f2a" }
local furious = panda { cloth = "#c21f2a", sash = "#ffc533", head = { face = "panda", eyes = "glowing", iris = FURY, hat = "straw", hatColour = "#ffb04a" }, gear.cape "#e0402a",
  motions = { dead1 = { seconds = 4, rig.tremble(3), rig.poses { { 0, { whole = { grow = -0.3, fade = 1 } } }, { 0.12, merge(HIGH, { whole = { y = 0, grow = 0.25 } }) }, { 0.7, merge(HIGH, { whole = { y = 10, grow = 0.32 } }) }, { 0.78, CROSSED }, { 1, CROSSED } } }, dead2 = FLURRY } }

return figure.fish {
  id = ID, name = "熊猫侠", title = "双剑竹影", about = "戴斗笠的双剑侠客。捕获后怒火中烧，剑光所到之处金币纷飞。",
  score = 180, maxScore = 1000, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120, SwimLayer = 1, PerformLayer = 1 },
  rooms = { 25 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, -2, -4, 3, 4, -2, 11, 2 }, speed = 0.62 } }, { { tracks.bezier { 11, 3, 4, -2, -4, 3, -11, -1 }, speed = 0.62 } } },
  figure = puppet, size = 0.95, largest = 1.6, direct = true, named = true,
  moreClips = rig.clips(furious, { "dead1", "dead2" }, "fury"),
  inModel = { node "172_wuqi_1" {}, node "172_wuqi_2" {},
    node "aura" { at = { 0, 0, 2 }, with(fx.veil(), { at = { 0, 0, 1 } }), fx.glow(FURY, 520) }, with(fx.fire(FURY, 260, 200), { name = "flames", at = { 0, -110, 1 } }), with(fx.glitter("#ffd24a", 360, 360, 14), { name = "sparks" }),
    rig.nodes(furious, { atlas = "figure_fury_" .. ID, name = "fury" }) },
  beside = { fx.moment("eff_dead", fx.group("dead", { fx.burst(BAMBOO, 560), fx.ring(BAMBOO, 700, 3) })),
    fx.moment("eff_tx", fx.group("cut", { with(fx.slash(FURY, 900), { rotation = 30 }), with(fx.slash("#ffffff", 900), { rotation = 200 }),
      with(fx.explosion(380), { at = { -400, 20 } }), with(fx.explosion(380), { at = { 400, 20 } }), with(fx.goldBurst(520), { at = { -380, 30 } }), with(fx.goldBurst(520), { at = { 380, 30 } }) })) },
  files = function()
    return {
      ["figure_fury_172.atlas"] = rig.atlas(furious, 1.6),
      ["172_attack.ogg.sound"] = { length = 1.2, notes = merge(each({ 0, 0.18 }, function(start) return { start, "synth 0.4 pinknoise bandpass 2400 1600 fade q 0.06 0.4 0.28", 0.5 } end),
        { { 0.2, "synth 0.9 brownnoise lowpass 1200 fade t 0.004 0.9 0.85", 0.5 } }) },
    }
  end,
}
