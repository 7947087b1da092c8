-- The two daughters of the dragon king.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"

local function whisk(colour)
  return node "eff_fuchen_01" { active = false, node "tip" { component "TrailRenderer" { time = 0.5, startWidth = 0.36, endWidth = 0, startColor = colour, endColor = "#ffffff00" },
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "wave", length = 1.2, wrap = "Loop", tracks = { { property = "position", ease = "InOutSine",
      keys = { { 0, 90, 40, -0.2 }, { 0.3, 150, 130, -0.2 }, { 0.6, 40, 170, -0.2 }, { 0.9, -60, 90, -0.2 }, { 1.2, 90, 40, -0.2 } } } } } } } } }
end

-- `spec` is that of `figure.fish`, with the colours of her `robe`, her `hair` and her `light`.
return function(spec)
  local robe, hair, light = spec.robe, spec.hair, spec.light
  spec.robe, spec.hair, spec.light = nil, nil, nil
  return figure.fish(merge({
    rooms = { 26 }, turnsAround = true, clips = { "swim0", standby0 = "cast", dead0 = { "dead0", seconds = 2 } },
    figure = person { dress = "robe", lower = "fishtail", cloth = robe, under = light, sash = "#ffffff", trim = "#ffd24a", accent = light, right = gear.orb(light),
      head = { face = "girl", eyes = "sparkling", iris = robe, hair = "waves", hairColour = hair, hat = "circlet", horns = "antlers", hornColour = "#fff0c0" }, gear.ribbon(light), gear.waves(light) },
    standby = { fx.waiting("eff_standby", { fx.seal(light, 420), fx.bubbles(300, 260) }) },
    beside = { fx.waiting("eff_dead", { fx.splash(light, 520), fx.goldBurst(500) }), whisk(light),
      fx.group("eff_fish", { fx.glitter(light, 220, 240, 6) }) },
  }, spec))
end
