-- The heroes, pandas and gods who swim among the plain fish of their rooms, and now and then show what they can do. Their
-- class, `ZQ_StandbyEffFish`, switches the effects.

local figure = require "figure"
local fx = require "fx"

-- `spec` is that of `figure.fish`, with the colour of its `light` and the effects of its `trick`.
return function(spec)
  local light, trick = spec.light, spec.trick
  spec.light, spec.trick = nil, nil
  return figure.fish(merge({ turnsAround = true, size = 0.8, row = { ConvertAnimTime = 110 }, clips = { "swim0", "standby0", dead0 = { "dead0", seconds = 1.7 } },
    standby = { fx.waiting("eff_standby", trick) },
    beside = { fx.waiting("eff_dead", { fx.burst(light, 520), fx.goldBurst(480) }) } }, spec))
end
