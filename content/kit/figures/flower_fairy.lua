-- The butterfly fairies of the paradise and of the forest.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local person = require "person"

-- `spec` is that of `figure.fish`, with the two colours of her `wing`, and those of her `robe` and her `hair`.
return function(spec)
  local wing, robe, hair = spec.wing, spec.robe, spec.hair
  spec.wing, spec.robe, spec.hair = nil, nil, nil
  return figure.fish(merge({
    turnsAround = true, size = 0.85, clips = { "swim0", standby0 = "cheer", dead0 = { "dead0", seconds = 1.5 } },
    figure = person { dress = "robe", cloth = robe, under = "#ffffff", sash = wing[1], trim = wing[2], accent = wing[1],
      head = { face = "girl", eyes = "sparkling", iris = wing[1], hair = "buns", hairColour = hair }, gear.wings("butterfly", wing[1], wing[2]), gear.lotus(wing[1]) },
    beside = { fx.waiting("eff_dead", { fx.burst(wing[1], 460), fx.glitter(wing[2], 360, 300, 60) }), fx.waiting("eff_dead_high", { fx.goldBurst(420) }) },
  }, spec))
end
