local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"

local LEAF, MIST = "#9aff7a", "#c0fff0"

local function mist(name) return node(name) { active = false, component "TrailRenderer" { time = 0.8, startWidth = 1.2, endWidth = 0, startColor = MIST .. "80", endColor = MIST .. "00" },
  fx.group("parting", { fx.smoke(MIST .. "90", 240), fx.burst(LEAF, 520), fx.goldBurst(500) }) } end

return figure.fish {
  id = 670, name = "精灵公主", about = "森林为她编了王冠，她却更喜欢赤脚跑。", score = 280, rooms = { 13 }, turnsAround = true, named = true, row = { ConvertAnimTime = 200 },
  figure = person { dress = "robe", cloth = "#3ab86a", under = "#f0ffe0", sash = "#ffd24a", trim = "#ffe9a0", accent = LEAF, right = gear.staff "#b07a3a",
    head = { face = "girl", eyes = "sparkling", iris = "#3ab86a", hair = "waves", hairColour = "#ffe08a", hat = "crown", hatColour = "#ffe9a0" }, gear.wings("butterfly", "#7aff9a", "#fff8b0"), gear.halo("rays", "#d0ff9a") },
  clips = { "swim0", standby0 = "cast", dead0 = { "dead0", seconds = 2.5 } },
  -- Her charm stays on while she swims, so it isn't among what fades with `standby`.
  beside = { fx.waiting("swimming", { fx.glitter(LEAF, 240, 260, 8) }), fx.waiting("charm", { fx.runes(LEAF, 440), fx.glitter("#fff8b0", 320, 300, 30) }), mist "vanishing" },
  template = function(body) return with(body, { component "ZQ_FishEffControl" { lisSwimEff = { "swimming" }, lisStandbyEff = { "charm" }, lisDeadEff = { "vanishing" } } }) end,
}
